/*
 * Runs the fishing game: it builds a map with its player and decorative anglers, connects the
 * buttons to the current fishing session and keeps level and guide up to date. Controls and guide
 * are created once, in onConstruct, while map, player and session are replaced by initGame on each
 * visit. Each update moves the camera and then tells the zone button and the session where the
 * player stands. Catches come back through two callbacks, first when the fish is beaten and then
 * when it is landed.
 */
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { Tips } from '#core/Tips';
import { Utils } from '#core/Utils';
import { GameData } from '#savedata/GameData';
import { ButtonKey } from '#shell/controls/ButtonKey';
import { onPress } from '#shell/controls/onPress';
import { SteeringJoystick } from '#shell/controls/SteeringJoystick';
import { trackSingleButton } from '#shell/controls/trackHeldButton';
import { StayBelowTips } from '#shell/effects/StayBelowTips';
import { GameScreen } from '#shell/window/GameScreen';
import { WindowMgr } from '#shell/window/WindowMgr';
import { FIRST_MAP_ID, SERPENT_ISLAND_ID } from './constants.ts';
import { FishingGuide } from './FishingGuide.ts';
import { catchesForNextLevel, playerTitleAt } from './formulas.ts';
import { Angling } from './shore/Angling.ts';
import { AutoReel } from './shore/AutoReel.ts';
import { Camera } from './shore/Camera.ts';
import { RirUzavAnglerScript } from './shore/RirUzavAnglerScript.ts';
import { RirUzavPlayerScript } from './shore/RirUzavPlayerScript.ts';
import type { Zone } from './shore/ShoreMap.ts';
import { ShoreMap } from './shore/ShoreMap.ts';
import { SkillPanel } from './shore/SkillPanel.ts';
import type { GameUI } from './ui/GameRirUzav.gen.ts';
import { MainWnd, Player } from './ui/GameRirUzav.gen.ts';
import { ExchangeWnd } from './windows/ExchangeWnd.ts';
import { RirUzavCatchWindow } from './windows/RirUzavCatchWindow.ts';
import { RirUzavMapWindow } from './windows/RirUzavMapWindow.ts';
import { RirUzavPauseWindow } from './windows/RirUzavPauseWindow.ts';
import { RirUzavRodWindow } from './windows/RirUzavRodWindow.ts';
import { RirUzavSkinWindow } from './windows/RirUzavSkinWindow.ts';

const OTHER_ANGLERS = { minCount: 1, maxCount: 4, x: 1500, minY: 300 } as const;
const GIFT_COINS = 10_000_000;

const zoneButtonTexts: Readonly<Record<Zone, string>> = {
  Car: '开车',
  Exchange: '换鱼',
  Skin: '换装',
  She: '骑蛇',
};

/** The main window. The player walks on a map to the car, the traders and the water, and fishes there. */
export class RirUzavGameWnd extends GameScreen<MainWnd> {
  /**
   * Map, player and session are set by initGame and replaced with each map, so don't keep a
   * reference to them beyond a visit. Camera, auto reel and guide are set in onConstruct and stay.
   */
  private map!: ShoreMap;
  private m_player!: Player;
  private angling!: Angling;
  private camera!: Camera;
  private autoReel!: AutoReel;
  private guide!: FishingGuide;

  constructor() {
    super(MainWnd, { isLoopNative: true });
  }

  protected override onConstruct(): void {
    const { m_game, m_gameUI: ui } = this.view;
    this.camera = new Camera(m_game);
    ui.m_ctrl.addScript(new SteeringJoystick());
    ui.addScript(new SkillPanel());
    // No session exists yet at this point. The arrow function reads the field when it is called,
    // so it reaches the session of the current map; the button handlers below rely on the same
    // thing.
    this.autoReel = ui.m_autoBtn.addScript(new AutoReel(() => this.angling.pullFish()));
    this.setUpButtons(ui);
    this.setUpFishingButtons(ui);
    this.guide = ui.m_hint.addScript(new FishingGuide(ui));
    ui.m_hint.addScript(new StayBelowTips());
  }

  private setUpButtons(ui: GameUI): void {
    this.addButton(ui.m_pauseBtn, () => WindowMgr.Instance.openWindow(RirUzavPauseWindow));
    this.addVideoButton(ui.m_flBtn, () => this.addGiftCoins());
    this.addButton(ui.m_hand, () => this.useZone());
    this.addButton(ui.m_bagBtn, () => WindowMgr.Instance.openWindow(RirUzavRodWindow));
    this.addButton(ui.m_shouBtn, () => this.angling.pullInLine());
    ui.m_hand.addScript(new ButtonKey('E'));
    ui.m_bagBtn.addScript(new ButtonKey('B'));
    ui.m_shouBtn.addScript(new ButtonKey('K'));
  }

  /** Only one of these buttons is visible at a time, so they share a key. */
  private setUpFishingButtons(ui: GameUI): void {
    this.addButton(ui.m_paoBtn, () => this.angling.throwLine());
    ui.m_paoBtn.addScript(new ButtonKey('J'));
    // These two react when they are pressed, not when they are released. Otherwise, pulling would feel slow.
    onPress(ui.m_shangBtn, 'J', () => this.angling.hookFish());
    trackSingleButton(ui.m_xianBtn, {
      key: 'J',
      // Holding and pulling are reported separately, which lets the guide tell a player who only
      // holds the button to press it repeatedly.
      onPress: () => this.angling.holdReelButton(),
      onNewPress: () => this.angling.pullFishByHand(),
      onRelease: () => this.angling.releaseReelButton(),
    });
  }

  protected override onShow(): void {
    super.onShow();
    // The map id sent with the event arrives as the argument of initGame, so a map change runs the
    // same steps as the first visit.
    EventBus.On(EventNames.MVC_RIRUZAVCHANGE_MAP, this, this.initGame);
    EventBus.On(EventNames.MVC_GO_HOME, this, this.close);
    // Each opening starts on the first map, whichever map was visited before.
    this.initGame(FIRST_MAP_ID);
    this.autoReel.endAutoReel();
    SoundMgr.instance.playMusic('RirUzav/bgm');
  }

  protected override onHide(): void {
    super.onHide();
    this.view.m_game.disposeChildren();
    this.autoReel.endAutoReel();
  }

  override onReturn(): void {
    SoundMgr.instance.ensureMusic('RirUzav/bgm');
    // The guide keeps its recommended step until told otherwise, and a window such as the bag may
    // have changed fish, coins or rods.
    this.guide.updateRecommendedStep();
  }

  protected override update(): void {
    this.camera.update();
    // One set of bounds, in the coordinates of the scene, decides both which zone button is shown
    // and whether the player is at the water.
    const body = this.m_player.boundsInParent();
    this.showZoneButton(this.map.zoneAt(body));
    this.angling.setAtWater(this.map.isAtWater(body));
  }

  // ---- Maps

  /** Starts a visit to a map. Fishing on the old map ends, because everything there is removed. */
  private initGame(mapId: number): void {
    // The order matters: the player needs the start position and walls of the new map, the anglers
    // need the player to make room for, and the session is attached to the player as a script.
    this.replaceMap(mapId);
    this.createPlayer();
    this.createAnglers();
    this.startAngling(mapId);
    this.guide.updateRecommendedStep();
    this.updateLevel();
  }

  private startAngling(mapId: number): void {
    const angling = new Angling(mapId, this.view.m_gameUI, this.camera, {
      onFishDefeated: (fishId) => this.onFishDefeated(fishId),
      onFishLanded: (fishId) => this.onFishLanded(fishId),
    });
    this.angling = this.m_player.addScript(angling);
    // The guide reads map id, rare fish and reel button from the session itself. Without this line
    // it would go on describing the previous visit.
    this.guide.angling = angling;
  }

  private replaceMap(mapId: number): void {
    const { m_game: scene } = this.view;
    scene.disposeChildren();
    this.map = new ShoreMap(mapId);
    const { mapComponent } = this.map;
    scene.addChild(mapComponent);
    // The scene takes the size of the map, and createAnglers later uses that height as the limit
    // for its random positions.
    scene.setSize(mapComponent.width, mapComponent.height);
  }

  private createPlayer(): void {
    const { x, y } = this.map.playerStartPosition;
    this.m_player = this.view.m_game.addChild(Player.createInstance().moveTo(x, y));
    this.m_player.zIndex = 1;
    this.m_player.addScript(new RirUzavPlayerScript(this.map.walls));
    this.camera.jumpTo(this.m_player);
  }

  /** Adds some other anglers as decoration. Each makes room for the player and for the anglers before it. */
  private createAnglers(): void {
    const { m_game: scene } = this.view;
    // The upper limit is the first argument and the lower one the second, here and for the
    // position below.
    const count = Utils.MakeRandomInt(OTHER_ANGLERS.maxCount + 1, OTHER_ANGLERS.minCount);
    const anglers: Player[] = [];
    for (let i = 0; i < count; i++) {
      const angler = scene.addChild(Player.createInstance());
      // The copy holds only the anglers made so far: the third gets the first two. If the array
      // itself were passed, each angler would later find itself and its successors in it.
      angler.addScript(new RirUzavAnglerScript(this.m_player, [...anglers]));
      angler.moveTo(OTHER_ANGLERS.x, Utils.MakeRandomInt(scene.height, OTHER_ANGLERS.minY));
      anglers.push(angler);
    }
  }

  private showZoneButton(zone: Zone | null): void {
    const { m_hand: zoneButton } = this.view.m_gameUI;
    zoneButton.visible = zone !== null;
    // The zone is stored on the button because useZone and the guide read it from there. Null
    // means that the player is in no zone.
    zoneButton.data = zone;
    if (zone) zoneButton.text = zoneButtonTexts[zone];
  }

  private useZone(): void {
    const { data: zone } = this.view.m_gameUI.m_hand;
    if (zone === 'Car') WindowMgr.Instance.openWindow(RirUzavMapWindow);
    if (zone === 'Exchange') WindowMgr.Instance.openWindow(ExchangeWnd);
    if (zone === 'Skin') WindowMgr.Instance.openWindow(RirUzavSkinWindow);
    // The snake has a single destination, so it skips the map window and sends the event that
    // initGame listens to.
    if (zone === 'She') EventBus.Send(EventNames.MVC_RIRUZAVCHANGE_MAP, [SERPENT_ISLAND_ID]);
  }

  // ---- Catching fish

  private onFishDefeated(fishId: number): void {
    // The catch is booked as soon as the fish is beaten. The level is checked on landing, or in
    // initGame if the map changes before that.
    GameData.inst.RirUzavExp++;
    GameData.inst.addFishBag(fishId);
  }

  private onFishLanded(fishId: number): void {
    this.updateLevel();
    SoundMgr.instance.playSound('RirUzav/catch');
    WindowMgr.Instance.openWindow(RirUzavCatchWindow, { fishId });
  }

  private updateLevel(): void {
    this.showInfo();
    const { RirUzavLevel: level, RirUzavExp: catchCount } = GameData.inst;
    // Reaching the number is enough: with 10 catches required, the tenth raises the level. A call
    // raises it by one level at most.
    if (catchCount >= catchesForNextLevel(level)) this.raiseLevel();
  }

  /** Shows the player's level and title, and the catches until the next level. */
  private showInfo(): void {
    const { m_levelTF, m_jjTF: titleField, m_barLevel: catchBar } = this.view.m_gameUI.m_info;
    const { RirUzavLevel: level, RirUzavExp: catchCount } = GameData.inst;
    m_levelTF.text = `${level}`;
    titleField.text = playerTitleAt(level);
    catchBar.max = catchesForNextLevel(level);
    catchBar.value = catchCount;
  }

  private raiseLevel(): void {
    // Catches are counted per level, so the count restarts at 0 and nothing is carried over.
    GameData.inst.RirUzavExp = 0;
    GameData.inst.RirUzavLevel++;
    // updateLevel has already shown the old level, so the display must be refreshed after the
    // change.
    this.showInfo();
    SoundMgr.instance.playSound('RirUzav/levelUp');
    EventBus.Send(EventNames.MVC_RIRUZAV_LEVEL_UP);
  }

  private addGiftCoins(): void {
    GameData.inst.RirUzavCoin += GIFT_COINS;
    // Coins can change which step is best, and the guide doesn't notice that by itself.
    this.guide.updateRecommendedStep();
    Tips.showTips(`得到${GIFT_COINS}金币`);
  }
}
