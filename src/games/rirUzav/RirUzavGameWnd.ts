import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { RirUzavFish, RirUzavMap } from '#core/rows/rirUzav';
import { SoundMgr } from '#core/SoundMgr';
import { TableMgr } from '#core/TableMgr';
import { Tips } from '#core/Tips';
import { Utils } from '#core/Utils';
import { gameClock, Tween } from '#engine';
import { GameData } from '#savedata/GameData';
import { ButtonKey } from '#shell/controls/ButtonKey';
import { onPress } from '#shell/controls/onPress';
import { SteeringJoystick } from '#shell/controls/SteeringJoystick';
import { overlap } from '#shell/map/boxes';
import { GameScreen } from '#shell/window/GameScreen';
import { WindowMgr } from '#shell/window/WindowMgr';
import { catchesFor, RirUzavLineStrength, realmOf } from './formulas.ts';
import { Guide } from './Guide.ts';
import { Fishing, RodAction, SERPENT_ISLE } from './kinds.ts';
import { AutoReel } from './shore/AutoReel.ts';
import { Camera } from './shore/Camera.ts';
import { FishingLine } from './shore/FishingLine.ts';
import type { Zone } from './shore/maps.ts';
import { ShoreMap } from './shore/maps.ts';
import { RirUzavAnglerScript } from './shore/RirUzavAnglerScript.ts';
import { RirUzavFishScript } from './shore/RirUzavFishScript.ts';
import { RirUzavPlayerScript } from './shore/RirUzavPlayerScript.ts';
import { SkillPanel } from './shore/SkillPanel.ts';
import { Fish, Line, MainWnd, Player } from './ui/GameRirUzav.gen.ts';
import { ExchangeWnd } from './windows/ExchangeWnd.ts';
import { RirUzavCatchWindow } from './windows/RirUzavCatchWindow.ts';
import { RirUzavMapWindow } from './windows/RirUzavMapWindow.ts';
import { RirUzavPauseWindow } from './windows/RirUzavPauseWindow.ts';
import { RirUzavRodWindow } from './windows/RirUzavRodWindow.ts';
import { RirUzavSkinWindow } from './windows/RirUzavSkinWindow.ts';

/** From the throw on: the line flies, and something bites. */
const CAST_MS = 900;
const BITE_MS = 5000;
/** After a catch, until the next throw. */
const REST_MS = 1000;
/** Where the float lands, from the angler. */
const THROW = { x: 600, y: -100 } as const;

/** Fish are landed here. The line's tension counts from here, one for so many px, and it breaks beyond its strength. */
const LANDING_X = 1600;
const TENSION_PX = 40;
const BREAKS_AT = 1.1;
/** Pixels a millisecond. */
const LANDING_SPEED = 2;

/** One bite in twenty is a rare fish; after so many catches on one visit no other ones bite. */
const COMMON = 0.95;
const COMMON_CATCHES = 10;

const OTHERS = { least: 1, most: 4, x: 1500, y: 300 } as const;
const IN_FRONT = 2;
/** Whoever stands before the player hides neither him nor his rod. */
const SEEN_THROUGH = 0.35;
const GIFT = 10_000_000;

const zoneNames: Readonly<Record<Zone, string>> = {
  Car: '开车',
  Exchange: '换鱼',
  Skin: '换装',
  She: '骑蛇',
};

/** A walk along the water: throw, wait, hook, and pull until the fish is on land. */
export class RirUzavGameWnd extends GameScreen<MainWnd> {
  private m_nowMap: RirUzavMap | undefined;
  /** Landed since the map was entered. */
  private m_getFishNum = 0;
  private map!: ShoreMap;
  private m_player!: Player;
  private line!: FishingLine;
  private m_fish: Fish | null = null;
  private others: readonly Player[] = [];
  private camera!: Camera;
  private autoReel!: AutoReel;

  constructor() {
    super(MainWnd, { isLoopNative: true });
  }

  protected override onConstruct(): void {
    const { m_game, m_gameUI: ui } = this.view;
    this.camera = new Camera(m_game);
    ui.m_ctrl.addScript(new SteeringJoystick());
    ui.addScript(new SkillPanel());
    this.autoReel = ui.m_autoBtn.addScript(new AutoReel(() => this.reel()));
    this.addButton(ui.m_hand, () => this.enter(ui.m_hand.data));
    this.addButton(ui.m_pauseBtn, () => WindowMgr.Instance.openWindow(RirUzavPauseWindow));
    this.addButton(ui.m_bagBtn, () => WindowMgr.Instance.openWindow(RirUzavRodWindow));
    this.addButton(ui.m_paoBtn, () => this.throwLine());
    this.addButton(ui.m_shouBtn, () => this.pullIn());
    this.addVideoButton(ui.m_flBtn, () => this.takeGift());
    // Who waits until the thumb lifts feels no fish.
    onPress(ui.m_shangBtn, 'J', () => this.hookFish());
    onPress(ui.m_xianBtn, 'J', () => this.reel());
    ui.m_paoBtn.addScript(new ButtonKey('J'));
    ui.m_shouBtn.addScript(new ButtonKey('K'));
    ui.m_hand.addScript(new ButtonKey('E'));
    ui.m_bagBtn.addScript(new ButtonKey('B'));
    ui.m_hint.addScript(
      new Guide(ui, () => ({
        mapId: this.m_nowMap?.ID ?? 1,
        isFishedOut: this.m_getFishNum >= COMMON_CATCHES,
      })),
    );
  }

  protected override onShow(): void {
    super.onShow();
    EventBus.On(EventNames.MVC_RIRUZAVCHANGE_MAP, this, this.initGame);
    EventBus.On(EventNames.MVC_FISH_GET, this, this.onGetFish);
    EventBus.On(EventNames.MVC_FISH_RUN, this, this.onFishRun);
    EventBus.On(EventNames.MVC_CHANGE_ROD, this, this.onChangeRod);
    EventBus.On(EventNames.MVC_ROD_LEVEL_UP, this, this.onChangeRod);
    EventBus.On(EventNames.MVC_SKILL_SUCCESS, this, () => this.camera.look(this.m_player));
    EventBus.On(EventNames.MVC_GO_HOME, this, this.close);
    this.initGame(1);
    this.autoReel.lock();
    SoundMgr.instance.playMusic('RirUzav/bgm');
  }

  protected override onHide(): void {
    super.onHide();
    this.clearScene();
    this.autoReel.lock();
  }

  override onReturn(): void {
    SoundMgr.instance.keepMusic('RirUzav/bgm');
  }

  protected override update(): void {
    this.camera.update();
    const body = this.m_player.boundsInParent();
    this.showZone(this.map.zoneAt(body));
    const isAtWater = this.map.isAtWater(body);
    if (isAtWater && this.state === Fishing.Away) this.state = Fishing.Ready;
    if (!isAtWater && this.state === Fishing.Ready) this.state = Fishing.Away;
    for (const other of this.others) {
      const isInFront = other.y > this.m_player.y;
      other.zIndex = isInFront ? IN_FRONT : 0;
      other.alpha = isInFront && overlap(other.boundsInParent(), body) ? SEEN_THROUGH : 1;
    }
    this.updateLineBar();
  }

  private get state(): Fishing {
    return this.view.m_gameUI.m_btnType.selectedIndex;
  }
  private set state(state: Fishing) {
    this.view.m_gameUI.m_btnType.selectedIndex = state;
  }

  // ---- Maps

  private initGame(mapId: number): void {
    const { m_game } = this.view;
    this.clearScene();
    this.m_nowMap = TableMgr.inst.sys_RirUzavMap.getData(mapId);
    this.map = new ShoreMap(mapId);
    m_game.addChild(this.map.view);
    m_game.setSize(this.map.view.width, this.map.view.height);
    this.createPlayer();
    this.createAnglers();
    this.line = m_game.addChild(Line.createInstance()).addScript(new FishingLine(this.m_player));
    this.showInfo();
    this.onChangeRod();
    this.state = Fishing.Away;
    this.m_getFishNum = 0;
    // The line that was coming in when the angler left has not told of its end.
    this.view.m_gameUI.m_paoBtn.visible = true;
  }

  private createPlayer(): void {
    const { x, y } = this.map.start;
    this.m_player = this.view.m_game.addChild(Player.createInstance().moveTo(x, y));
    this.m_player.zIndex = 1;
    this.m_player.addScript(new RirUzavPlayerScript(this.map.walls));
    this.camera.begin(this.m_player);
  }

  /** Others fish here too. */
  private createAnglers(): void {
    const { m_game } = this.view;
    const count = Utils.MakeRandomInt(OTHERS.most + 1, OTHERS.least);
    this.others = Array.from({ length: count }, () => {
      const other = m_game.addChild(Player.createInstance());
      other.addScript(new RirUzavAnglerScript());
      return other.moveTo(OTHERS.x, Utils.MakeRandomInt(m_game.height, OTHERS.y));
    });
  }

  /** What was under way on this map ends with it. */
  private clearScene(): void {
    for (const later of [this.castLine, this.hasFish, this.getReady]) gameClock.clear(this, later);
    this.m_fish = null;
    this.view.m_game.disposeChildren();
  }

  private showZone(zone: Zone | null): void {
    const { m_hand } = this.view.m_gameUI;
    m_hand.visible = zone !== null;
    m_hand.data = zone;
    if (zone) m_hand.text = zoneNames[zone];
  }

  private enter(zone: unknown): void {
    if (zone === 'Car') WindowMgr.Instance.openWindow(RirUzavMapWindow);
    if (zone === 'Exchange') WindowMgr.Instance.openWindow(ExchangeWnd);
    if (zone === 'Skin') WindowMgr.Instance.openWindow(RirUzavSkinWindow);
    if (zone === 'She') EventBus.Send(EventNames.MVC_RIRUZAVCHANGE_MAP, [SERPENT_ISLE]);
  }

  // ---- Throw and wait

  private throwLine(): void {
    if (this.state !== Fishing.Ready) return;
    this.state = Fishing.Waiting;
    this.view.m_gameUI.m_shouBtn.visible = false;
    EventBus.Send(EventNames.MVC_ROD_ACTION, [RodAction.ThrowRod]);
    SoundMgr.instance.playSound('RirUzav/throw');
    gameClock.once(CAST_MS, this, this.castLine);
    gameClock.once(BITE_MS, this, this.hasFish);
  }

  private castLine(): void {
    const { x, y } = this.m_player;
    this.line.cast(x + THROW.x, y + THROW.y, () => {
      this.view.m_gameUI.m_shouBtn.visible = true;
    });
  }

  private hasFish(): void {
    this.state = Fishing.Bite;
    this.line.dip();
    SoundMgr.instance.playSound('RirUzav/bite');
  }

  private pullIn(): void {
    gameClock.clear(this, this.hasFish);
    this.state = Fishing.Ready;
    EventBus.Send(EventNames.MVC_ROD_ACTION, [RodAction.PullRod]);
    SoundMgr.instance.playSound('RirUzav/pull');
    this.shouLine();
  }

  /** The next throw comes when the line is in. */
  private shouLine(): void {
    const { m_paoBtn } = this.view.m_gameUI;
    m_paoBtn.visible = false;
    this.line.pullIn(() => {
      m_paoBtn.visible = true;
    });
  }

  // ---- The fight

  private hookFish(): void {
    if (this.state !== Fishing.Bite) return;
    this.spawnFish();
    this.state = Fishing.Fight;
    EventBus.Send(EventNames.MVC_ROD_ACTION, [RodAction.HookFish]);
  }

  private spawnFish(): void {
    const { m_game, m_gameUI } = this.view;
    const { x, y } = this.m_player;
    const id = this.nextFish();
    const record = TableMgr.inst.sys_RirUzav.getData(id);
    if (!record) return;
    console.log('上鱼了:', id);
    this.m_fish = m_game.addChild(Fish.createInstance().moveTo(x + THROW.x, y + THROW.y));
    this.m_fish.addScript(new RirUzavFishScript(record, m_gameUI.m_fishHpBar));
    this.line.hook(this.m_fish);
    m_gameUI.m_fishNameTF.text = record.Name;
  }

  private nextFish(): number {
    const { Fish1, Fish2 } = this.m_nowMap!;
    const isRare = this.m_getFishNum >= COMMON_CATCHES || Math.random() > COMMON;
    if (isRare) return Fish2[Utils.MakeRandomInt(Fish2.length)]!;
    return Utils.MakeRandomInt(Fish1[1] + 1, Fish1[0]);
  }

  private reel(): void {
    if (this.state !== Fishing.Fight || !this.m_fish) return;
    this.camera.look(this.m_fish);
    EventBus.Send(EventNames.MVC_ROD_ACTION, [RodAction.Atk]);
  }

  /** The farther out the fish, the more the line has to bear. */
  private updateLineBar(): void {
    if (!this.m_fish || this.state !== Fishing.Fight) return;
    const { m_lineBar } = this.view.m_gameUI;
    m_lineBar.value = Math.floor((this.m_fish.x - LANDING_X) / TENSION_PX);
    this.line.tension = m_lineBar.value / m_lineBar.max;
    if (this.line.tension <= BREAKS_AT) return;
    console.log('鱼跑了');
    EventBus.Send(EventNames.MVC_FISH_RUN);
  }

  private onChangeRod(): void {
    const { RirUzavRodId } = GameData.inst;
    this.view.m_gameUI.m_lineBar.max = RirUzavLineStrength(RirUzavRodId, GameData.inst.nowFishRodLevel());
  }

  private onFishRun(): void {
    this.state = Fishing.Ready;
    this.camera.look(this.m_player);
    this.removeFish();
    this.shouLine();
    SoundMgr.instance.playSound('RirUzav/lost');
    Tips.showTips('线断了，鱼跑了！收线别停手');
  }

  private removeFish(): void {
    this.m_fish?.dispose();
    this.m_fish = null;
  }

  // ---- The catch

  private onGetFish({ ID }: RirUzavFish): void {
    const fish = this.m_fish;
    if (!fish) return;
    this.state = Fishing.Landing;
    const ms = Math.max(0, fish.x - LANDING_X) / LANDING_SPEED;
    // Both end with the fish: nothing of it comes to another map.
    const land = () => {
      this.line.hide();
      SoundMgr.instance.playSound('RirUzav/splash');
      fish.m_land.play({ done: () => this.takeFish(ID) });
    };
    Tween.to(fish, { x: LANDING_X }, ms, { done: land });
  }

  private takeFish(fishId: number): void {
    this.removeFish();
    GameData.inst.RirUzavExp++;
    this.m_getFishNum++;
    GameData.inst.addFishBag(fishId);
    this.showInfo();
    SoundMgr.instance.playSound('RirUzav/catch');
    WindowMgr.Instance.openWindow(RirUzavCatchWindow, { fishId });
    this.camera.look(this.m_player);
    gameClock.once(REST_MS, this, this.getReady);
  }

  private getReady(): void {
    this.state = Fishing.Ready;
  }

  /** The angler's level; whoever has caught enough rises to the next one. */
  private showInfo(): void {
    const { m_levelTF, m_jjTF, m_barLevel } = this.view.m_gameUI.m_info;
    const { RirUzavLevel, RirUzavExp } = GameData.inst;
    m_levelTF.text = `${RirUzavLevel}`;
    m_jjTF.text = realmOf(RirUzavLevel);
    m_barLevel.max = catchesFor(RirUzavLevel);
    m_barLevel.value = RirUzavExp;
    if (RirUzavExp < m_barLevel.max) return;
    GameData.inst.RirUzavExp = 0;
    GameData.inst.RirUzavLevel++;
    this.showInfo();
    SoundMgr.instance.playSound('RirUzav/levelUp');
    EventBus.Send(EventNames.MVC_RIRUZAV_LEVEL_UP);
  }

  private takeGift(): void {
    GameData.inst.RirUzavCoin += GIFT;
    Tips.showTips(`得到${GIFT}金币`);
  }
}
