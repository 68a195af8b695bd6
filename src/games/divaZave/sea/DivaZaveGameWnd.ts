import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { Tips } from '#core/Tips';
import type { DisplayObject } from '#engine';
import { gameClock, interfaceClock } from '#engine';
import { canShowMoreGames } from '#platform/gates';
import { PlatMgr } from '#platform/PlatMgr';
import { GameData } from '#savedata/GameData';
import { attackWhileHeld } from '#shell/controls/attackWhileHeld';
import type { ButtonWithKey } from '#shell/controls/trackHeldButton';
import { trackHeldButton } from '#shell/controls/trackHeldButton';
import { StayBelowTips } from '#shell/effects/StayBelowTips';
import { setUpClearDataButton, setUpPlatformButtons } from '#shell/launch/platformButtons';
import { HiddenPanelTrigger } from '#shell/launcher/HiddenPanelTrigger';
import { UIHelper } from '#shell/UIHelper';
import { GameScreen } from '#shell/window/GameScreen';
import { DivaZaveDirection } from '../data/constants.ts';
import { DivaZaveMapFishLists } from '../data/DivaZaveMapFishLists.ts';
import { knifeLevel } from '../toolLevels.ts';
import type { GameUI } from '../ui/GameDivaZave.gen.ts';
import { GameWnd } from '../ui/GameDivaZave.gen.ts';
import { payUnpaidCoins, unpaidCoins } from '../unpaidCoins.ts';
import { actionsByDeckButton } from './actionsByDeckButton.ts';
import { addDeckKeys } from './addDeckKeys.ts';
import { BoatMotion } from './BoatMotion.ts';
import type { LastVisitors } from './BoatVisitors.ts';
import { Camera } from './Camera.ts';
import { Darkness } from './Darkness.ts';
import { playSeaMusic, stopWavesSound } from './music.ts';
import { recoverBait } from './recoverBait.ts';
import { Sailor } from './Sailor.ts';
import { SailorGuide } from './SailorGuide.ts';
import { SeaSession } from './SeaSession.ts';
import { showCatch } from './showCatch.ts';
import { updateBadges } from './updateBadges.ts';

/**
 * Interval at which the game checks whether bait has recovered. Recovery uses the device's clock, so that time in the
 * background counts.
 */
const BAIT_CHECK_INTERVAL_MS = 1000;

const FIRST_MAP_ID = 0;

/**
 * The deck of the boat. The player dives at the bow, cuts fish in the middle, and feeds or cleans
 * visiting animals at the stern.
 */
export class DivaZaveGameWnd extends GameScreen<GameWnd, { readonly mapId: number }> {
  private session!: SeaSession;
  private sailor!: Sailor;
  private camera!: Camera;
  private guide!: SailorGuide;
  /**
   * Rows of the latest animal and monster, by map. Each new visitor is from the next row, so the first ones are from
   * row 1.
   */
  private readonly lastVisitors = DivaZaveMapFishLists.map(
    (): LastVisitors => ({ animalIndex: 0, monsterIndex: 0 }),
  );

  constructor() {
    super(GameWnd, { isLoopNative: true });
  }

  protected override onConstruct(): void {
    const { m_game: scene, m_gameUI: ui, m_c1: availableAction } = this.view;
    this.sailor = scene.m_player.addScript(new Sailor());
    scene.m_boat.addScript(new BoatMotion(scene.m_boat, scene.m_player));
    scene.m_dark.addScript(new Darkness(scene.m_hook));
    this.setUpButtons(ui);
    ui.m_diveInfo.addScript(new StayBelowTips());
    availableAction.onChange(this, this.showAvailableAction);
    ui.m_fishing.onChange(this, ({ selectedPage }) => playSeaMusic({ isDiving: selectedPage === 'depths' }));
    this.setUpSteering(ui);
    PlatMgr.AdSdk.showLoopBanner();
  }

  private setUpButtons(ui: GameUI): void {
    const deckActions = actionsByDeckButton(ui, this, () => this.session);
    for (const [button, action] of deckActions) this.addButton(button, action);
    addDeckKeys(ui);
    attackWhileHeld(ui.m_feedBtn, 'J', (isFirstPress) => this.session.visitors.feedAnimal(isFirstPress));
    this.setUpLauncherButtons(ui);
  }

  /** These buttons don't belong to the game itself. Some platforms hide them. */
  private setUpLauncherButtons(ui: GameUI): void {
    setUpPlatformButtons(ui);
    setUpClearDataButton(ui.m_zxBtn, this, () => this.changeSea(FIRST_MAP_ID));
    ui.m_gamesBtn.visible = canShowMoreGames();
    ui.m_cdBtn.addScript(new HiddenPanelTrigger());
  }

  protected override onShow(): void {
    super.onShow();
    EventBus.On(EventNames.MVC_FISH_CATCH, this, this.onFishCatch);
    EventBus.On(EventNames.MVC_CASH_CHANGE, this, this.onCashChange);
    EventBus.On(EventNames.MVC_FISH_CLEAR_FISH, this, this.onClearFishEnd);
    EventBus.On(EventNames.MVC_KILLLFISH_CHANGE_MAP, this, this.onChangeMap);
    EventBus.On(EventNames.MVC_GO_HOME, this, this.close);
    this.initGame(this.uiOpenData?.mapId ?? FIRST_MAP_ID);
    this.recoverBait();
    interfaceClock.loop(BAIT_CHECK_INTERVAL_MS, this, this.recoverBait);
  }

  protected override onHide(): void {
    super.onHide();
    interfaceClock.clear(this, this.recoverBait);
    this.clearGame();
    stopWavesSound();
  }

  override onReturn(): void {
    const { mapId, dive } = this.session;
    playSeaMusic({ isDiving: dive.isHookOut });
    updateBadges(this.view.m_gameUI, mapId);
    // The game clock stops during videos, so the coins are cleared only when a video for more coins is over.
    gameClock.frameOnce(1, this, this.clearUnpaidCoins);
  }

  /** If the player has stopped the video for more coins, they get no coins for the monster, but can clean it again. */
  private clearUnpaidCoins(): void {
    const { mapId, dive } = this.session;
    if (!dive.isHookOut) unpaidCoins[mapId]!.clear();
  }

  protected override update(): void {
    const { dive, visitors } = this.session;
    this.updateDiveDisplay();
    if (dive.isHookSinking) {
      this.sailor.direction = DivaZaveDirection.None;
      return;
    }
    this.sailor.movePlayer();
    this.view.m_c1.selectedIndex = this.sailor.availableAction(visitors.visitorKind);
  }

  /** Shows the button and the sign for what the player can do at their position on deck. */
  private showAvailableAction(): void {
    const { m_game, m_gameUI, m_c1: availableAction } = this.view;
    m_gameUI.m_post.selectedIndex = availableAction.selectedIndex;
    m_game.m_signs.m_post.selectedIndex = availableAction.selectedIndex;
  }

  // ---- The seas

  /** Shows a sea with its own visitors and dives. */
  private initGame(mapId: number): void {
    const { view } = this;
    this.showSea(mapId);
    this.session = new SeaSession(view, mapId, this.lastVisitors[mapId]!);
    this.camera = view.addScript(new Camera(() => this.session.cameraTarget));
    this.guide = view.m_gameUI.m_hand.addScript(new SailorGuide(view.m_gameUI, this.sailor, this.session));
    this.updateDiveDisplay();
    playSeaMusic({ isDiving: false });
    // Pays for a dive or a cleaning that was interrupted when the page was closed.
    payUnpaidCoins(mapId);
    this.updateLabels(mapId);
  }

  /** Each sea has its own coins, meat, fish and bait. */
  private updateLabels(mapId: number): void {
    this.onCashChange();
    EventBus.Send(EventNames.MVC_FISH_MEAT_CHANGE, [mapId]);
    EventBus.Send(EventNames.MVC_FISH_NUM_CHANGE, [mapId]);
    EventBus.Send(EventNames.MVC_BAIT_NUM_CHANGE, [mapId]);
  }

  private showSea(mapId: number): void {
    const { m_bgComp: background, m_game: scene } = this.view;
    const { m_c1: waveColor } = scene;
    const sky = UIHelper.getComp('GameDivaZave', `bg${mapId}`)!;
    sky.setSize(background.width, sky.height);
    background.addChild(sky);
    background.pin(sky, 'stretch', 'start');
    scene.m_map.m_bg.m_sea.selectedIndex = mapId;
    waveColor.selectedIndex = mapId;
  }

  private clearGame(): void {
    this.view.removeScript(this.camera);
    this.view.m_gameUI.m_hand.removeScript(this.guide);
    this.session.endSession();
    this.view.m_bgComp.disposeChildren();
  }

  /** The player has chosen a sea on the map. */
  private onChangeMap(mapId: number): void {
    if (mapId === this.session.mapId) return;
    this.changeSea(mapId);
    const startsWithNothing = GameData.inst.getCoinDivaZave(mapId) === 0 && knifeLevel(mapId) === 0;
    if (startsWithNothing) Tips.showTips('每片海的金币和刀具不通用，这里从头攒起！');
  }

  private changeSea(mapId: number): void {
    this.clearGame();
    this.initGame(mapId);
  }

  private recoverBait(): void {
    recoverBait(this.session.mapId);
  }

  // ---- Steering and diving

  /** For steering to the right, there is one button on deck and another one during a dive. */
  private setUpSteering({ m_leftBtn, m_rightBtn, m_rightBtn1 }: GameUI): void {
    const buttonsWithKeys: ButtonWithKey[] = [
      [m_leftBtn, 'A'],
      [m_rightBtn, 'D'],
      [m_rightBtn1, 'D'],
    ];
    trackHeldButton(buttonsWithKeys, (heldButton, previousButton) =>
      this.steer(this.directionOf(heldButton), this.directionOf(previousButton)),
    );
  }

  private directionOf(heldButton: DisplayObject | null): DivaZaveDirection {
    if (!heldButton) return DivaZaveDirection.None;
    const { m_leftBtn } = this.view.m_gameUI;
    return heldButton === m_leftBtn ? DivaZaveDirection.Left : DivaZaveDirection.Right;
  }

  /** Steers the hook while it sinks, otherwise the player. */
  private steer(direction: DivaZaveDirection, previousDirection: DivaZaveDirection): void {
    if (this.session.dive.isHookSinking) EventBus.Send(EventNames.MVC_DIRECTION, [direction]);
    // A button that is still held from the dive doesn't make the player walk.
    else if (direction !== previousDirection) this.sailor.direction = direction;
  }

  /** Shows the buttons of the deck, or those of the hook while it is out. */
  private updateDiveDisplay(): void {
    const { m_fishing, m_btnType } = this.view.m_gameUI;
    const { isHookOut } = this.session.dive;
    const page = isHookOut ? 'depths' : 'deck';
    m_fishing.selectedPage = page;
    m_btnType.selectedPage = page;
    if (isHookOut) this.showDiveProgress();
  }

  private showDiveProgress(): void {
    const { m_nowNum, m_bagNum, m_lineNum } = this.view.m_gameUI.m_diveInfo;
    const { mapId, dive } = this.session;
    const save = GameData.inst;
    m_nowNum.text = String(dive.caughtFishCount);
    m_bagNum.text = `${save.getFishListNum(mapId)}/${save.getFishMaxNum(mapId)}`;
    m_lineNum.text = `${dive.usedLineMetres}/${dive.wholeLineMetres}米`;
  }

  /** The hook has caught a fish or a treasure. */
  private onFishCatch(fishId: number): void {
    showCatch(this.view, fishId);
  }

  /** The player has left the cleaning result. */
  private onClearFishEnd(coins: number): void {
    this.session.visitors.onClearFishEnd(coins);
  }

  /** The player's coins have changed, or another sea with its own coins is shown. */
  private onCashChange(): void {
    const { m_gameUI } = this.view;
    const { mapId } = this.session;
    m_gameUI.m_coin.text = String(GameData.inst.getCoinDivaZave(mapId));
    updateBadges(m_gameUI, mapId);
  }
}
