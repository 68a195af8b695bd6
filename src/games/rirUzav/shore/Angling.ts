import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { RirUzavFish } from '#core/rows/rirUzav';
import { SoundMgr } from '#core/SoundMgr';
import { TableMgr } from '#core/TableMgr';
import { Tips } from '#core/Tips';
import { Utils } from '#core/Utils';
import { gameClock, Script, Tween } from '#engine';
import { isTooStrong, RirUzavLineStrength, rodInHand, rodLevel } from '../formulas.ts';
import { Fishing, RodAction } from '../kinds.ts';
import type { GameUI, Player } from '../ui/GameRirUzav.gen.ts';
import { Fish, Line } from '../ui/GameRirUzav.gen.ts';
import type { Camera } from './Camera.ts';
import { FishingLine } from './FishingLine.ts';
import { RirUzavFishScript } from './RirUzavFishScript.ts';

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

/** Whoever keeps the button down for so long does not know that each pull is a press. */
const HOLDS_MS = 700;

/** What becomes of a fish: it is the player's as soon as it is beaten, and shown once it is on land. */
interface Catch {
  readonly book: (fishId: number) => void;
  readonly show: (fishId: number) => void;
}

/** The player's fishing on one visit to a map: throw, wait, hook, and pull until the fish is on land. */
export class Angling extends Script<Player> {
  private line!: FishingLine;
  private m_fish: Fish | null = null;
  /** Landed since the map was entered. */
  private m_getFishNum = 0;
  /** When the button went down, on the game's clock; null while it is up. */
  private pressedAt: number | null = null;

  constructor(
    readonly mapId: number,
    private readonly ui: GameUI,
    private readonly camera: Camera,
    private readonly onCatch: Catch,
  ) {
    super();
  }

  override awake(): void {
    EventBus.On(EventNames.MVC_FISH_GET, this, this.onGetFish);
    EventBus.On(EventNames.MVC_FISH_RUN, this, this.onFishRun);
    EventBus.On(EventNames.MVC_CHANGE_ROD, this, this.onChangeRod);
    EventBus.On(EventNames.MVC_ROD_LEVEL_UP, this, this.onChangeRod);
    EventBus.On(EventNames.MVC_SKILL_SUCCESS, this, () => this.camera.look(this.owner));
    this.line = this.owner.parent!.addChild(Line.createInstance()).addScript(new FishingLine(this.owner));
    this.onChangeRod();
    this.state = Fishing.Away;
    // The line that was coming in when the angler left has not told of its end.
    this.ui.m_paoBtn.visible = true;
  }

  /** Whether only rare fish still bite. */
  get isFishedOut(): boolean {
    return this.m_getFishNum >= COMMON_CATCHES;
  }

  /** Whether the button is kept down, which pulls only once. */
  get isHolding(): boolean {
    return this.pressedAt !== null && gameClock.now - this.pressedAt > HOLDS_MS;
  }

  private get state(): Fishing {
    return this.ui.m_btnType.selectedIndex;
  }
  private set state(state: Fishing) {
    this.ui.m_btnType.selectedIndex = state;
  }

  // ---- Throw and wait

  /** Only who stands at the water can throw. */
  stand(isAtWater: boolean): void {
    if (isAtWater && this.state === Fishing.Away) this.state = Fishing.Ready;
    if (!isAtWater && this.state === Fishing.Ready) this.state = Fishing.Away;
  }

  throwLine(): void {
    if (this.state !== Fishing.Ready) return;
    this.state = Fishing.Waiting;
    this.ui.m_shouBtn.visible = false;
    EventBus.Send(EventNames.MVC_ROD_ACTION, [RodAction.ThrowRod]);
    SoundMgr.instance.playSound('RirUzav/throw');
    gameClock.once(CAST_MS, this, this.castLine);
    gameClock.once(BITE_MS, this, this.hasFish);
  }

  private castLine(): void {
    const { x, y } = this.owner;
    this.line.cast(x + THROW.x, y + THROW.y, () => {
      this.ui.m_shouBtn.visible = true;
    });
  }

  private hasFish(): void {
    this.state = Fishing.Bite;
    this.line.dip();
    SoundMgr.instance.playSound('RirUzav/bite');
  }

  pullIn(): void {
    gameClock.clear(this, this.hasFish);
    this.state = Fishing.Ready;
    EventBus.Send(EventNames.MVC_ROD_ACTION, [RodAction.PullRod]);
    SoundMgr.instance.playSound('RirUzav/pull');
    this.shouLine();
  }

  /** The next throw comes when the line is in. */
  private shouLine(): void {
    const { m_paoBtn } = this.ui;
    m_paoBtn.visible = false;
    this.line.pullIn(() => {
      m_paoBtn.visible = true;
    });
  }

  // ---- The fight

  hookFish(): void {
    if (this.state !== Fishing.Bite) return;
    this.spawnFish();
    this.state = Fishing.Fight;
    EventBus.Send(EventNames.MVC_ROD_ACTION, [RodAction.HookFish]);
  }

  private spawnFish(): void {
    const { ui } = this;
    const { x, y, parent } = this.owner;
    const id = this.nextFish();
    const record = TableMgr.inst.sys_RirUzav.getData(id);
    if (!record) return;
    console.log('上鱼了:', id);
    this.m_fish = parent!.addChild(Fish.createInstance().moveTo(x + THROW.x, y + THROW.y));
    this.m_fish.addScript(new RirUzavFishScript(record, ui.m_fishHpBar));
    this.line.hook(this.m_fish);
    ui.m_fishNameTF.text = record.Name;
  }

  private nextFish(): number {
    const { Fish1, Fish2 } = TableMgr.inst.sys_RirUzavMap.getData(this.mapId)!;
    const isRare = this.isFishedOut || Math.random() > COMMON;
    if (isRare) return Fish2[Utils.MakeRandomInt(Fish2.length)]!;
    return Utils.MakeRandomInt(Fish1[1] + 1, Fish1[0]);
  }

  /** By the button: one sees the fish. */
  reel(): void {
    this.pressedAt = gameClock.now;
    if (this.m_fish && this.state === Fishing.Fight) this.camera.look(this.m_fish);
    this.pull();
  }

  letGo(): void {
    this.pressedAt = null;
  }

  pull(): void {
    if (this.state === Fishing.Fight) EventBus.Send(EventNames.MVC_ROD_ACTION, [RodAction.Atk]);
  }

  /** The farther out the fish, the more the line has to bear. */
  override update(): void {
    if (!this.m_fish || this.state !== Fishing.Fight) return;
    const { m_lineBar } = this.ui;
    m_lineBar.value = Math.floor((this.m_fish.x - LANDING_X) / TENSION_PX);
    this.line.tension = m_lineBar.value / m_lineBar.max;
    if (this.line.tension <= BREAKS_AT) return;
    console.log('鱼跑了');
    EventBus.Send(EventNames.MVC_FISH_RUN);
  }

  private onChangeRod(): void {
    const rod = rodInHand();
    this.ui.m_lineBar.max = RirUzavLineStrength(rod.ID, rodLevel(rod));
  }

  private onFishRun(): void {
    this.state = Fishing.Ready;
    this.camera.look(this.owner);
    this.removeFish();
    this.shouLine();
    SoundMgr.instance.playSound('RirUzav/lost');
    Tips.showTips(`线断了，鱼跑了！${this.lesson()}`);
  }

  private lesson(): string {
    if (isTooStrong(this.ui.m_fishHpBar.value)) return '换片水域吧';
    return this.isHolding ? '要连点收线，不是按住' : '收线别停手';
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
    this.onCatch.book(ID);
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
    this.m_getFishNum++;
    this.onCatch.show(fishId);
    this.camera.look(this.owner);
    gameClock.once(REST_MS, this, this.getReady);
  }

  private getReady(): void {
    this.state = Fishing.Ready;
  }
}
