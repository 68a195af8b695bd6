import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { ChineseFish, ChineseLevel, ChineseProp } from '#core/rows/chineseFishing';
import { TableMgr } from '#core/TableMgr';
import { Utils } from '#core/Utils';
import { gameClock } from '#engine';
import { GameScreen } from '#shell/window/GameScreen';
import { WindowMgr } from '#shell/window/WindowMgr';
import type { LandedFish } from './catches.ts';
import { GOURD_ID, isFish } from './catches.ts';
import { saleValueOf, unpaidYuan } from './money.ts';
import { ActiveTools } from './trip/ActiveTools.ts';
import { Boat } from './trip/Boat.ts';
import { connectControls } from './trip/connectControls.ts';
import { DarkWater } from './trip/DarkWater.ts';
import { FishingLine } from './trip/FishingLine.ts';
import { addGourd, fillLake, refillEmptyLake } from './trip/fillLake.ts';
import type { GuideStep } from './trip/nextGuideStep.ts';
import { nextGuideStep } from './trip/nextGuideStep.ts';
import { TripClock } from './trip/TripClock.ts';
import { TripGuide } from './trip/TripGuide.ts';
import { GameWnd } from './ui/GameChineseFishing.gen.ts';
import { ChineseFishingPauseWnd } from './windows/ChineseFishingPauseWnd.ts';
import { FishResultWnd } from './windows/FishResultWnd.ts';
import { RewardWnd } from './windows/RewardWnd.ts';

/** Interval at which a bonus item appears in the lake: another gourd with tools. */
const BONUS_ITEM_INTERVAL_MS = 30_000;

/** One fishing trip. The player can sell everything that is caught before the time is up. */
export class ChineseFishingGameWnd extends GameScreen<GameWnd, { readonly level: number }> {
  private m_fishList: LandedFish[] = [];
  private m_ChineseLevel!: ChineseLevel;
  /**
   * Whether the player has watched a video for more time, or for all three tools that a gourd offers. From then on, an
   * empty lake gets new fish.
   */
  private hasWatchedVideo = false;
  private boat!: Boat;
  private fishingLine!: FishingLine;
  private tripClock!: TripClock;
  private darkWater!: DarkWater;
  private activeTools!: ActiveTools;

  constructor() {
    super(GameWnd, { isLoopNative: true });
  }

  protected override onConstruct(): void {
    const { m_game, m_gameUI } = this.view;
    this.addButton(m_gameUI.m_pauseBtn, () => WindowMgr.Instance.openWindow(ChineseFishingPauseWnd));
    connectControls(m_gameUI);
    m_gameUI.m_hint.addScript(new TripGuide(this.view, () => this.guideStep));
    this.boat = m_game.m_ship.addScript(new Boat(m_game));
    this.fishingLine = m_game.m_ship.addScript(new FishingLine());
  }

  protected override onShow(): void {
    super.onShow();
    EventBus.On(EventNames.MVC_GO_HOME, this, this.goHome);
    EventBus.On(EventNames.MVC_FISH_TO_SHIP, this, this.onFishToShip);
    EventBus.On(EventNames.MVC_ADD_GAME_TIME, this, this.onVideoWatched);
    EventBus.On(EventNames.MVC_GET_TOOlS, this, this.onGetTools);
    this.initGame(this.uiOpenData?.level ?? 1);
  }

  protected override onHide(): void {
    super.onHide();
    gameClock.clear(this, this.spawnBonusItem);
    this.boat.stop();
    this.fishingLine.reset();
    this.removeTripScriptsAndFish();
  }

  // ---- The trip

  /** Starts a trip on the lake of a level. */
  private initGame(level: number): void {
    const { m_game } = this.view;
    const { sys_ChineseLevel: lakes } = TableMgr.inst;
    const lake = lakes.getData(level) ?? lakes.getArr()[0]!;
    this.m_ChineseLevel = lake;
    this.m_fishList = [];
    this.hasWatchedVideo = false;
    this.showCatchCount();
    m_game.m_bg.m_level.selectedPage = String(lake.Level);
    fillLake(m_game, lake);
    this.boat.init();
    this.fishingLine.init();
    this.addTripScripts();
    gameClock.loop(BONUS_ITEM_INTERVAL_MS, this, this.spawnBonusItem);
  }

  /** Adds the scripts that exist for one trip only. */
  private addTripScripts(): void {
    const { view } = this;
    this.tripClock = view.addScript(new TripClock(() => this.finishTrip()));
    this.darkWater = view.m_game.m_mask.addScript(new DarkWater());
    this.activeTools = view.m_gameUI.m_tools.addScript(new ActiveTools());
  }

  private removeTripScriptsAndFish(): void {
    const { view } = this;
    view.removeScript(this.tripClock);
    view.m_game.m_mask.removeScript(this.darkWater);
    view.m_gameUI.m_tools.removeScript(this.activeTools);
    view.m_game.m_fishView.disposeChildren();
  }

  private get guideStep(): GuideStep {
    if (this.tripClock.isOver) return null;
    const hasTools = this.activeTools.tools.length > 0;
    return nextGuideStep(this.m_ChineseLevel, this.m_fishList, hasTools);
  }

  /** Adds another gourd with tools to the lake. */
  private spawnBonusItem(): void {
    addGourd(this.view.m_game);
  }

  private finishTrip(): void {
    this.boat.stop();
    this.fishingLine.reset();
    const { Level: level } = this.m_ChineseLevel;
    WindowMgr.Instance.openWindow(FishResultWnd, { fishList: this.m_fishList, level });
  }

  /** A player who leaves during a trip gets no refund for the ticket and no money for the catch. */
  private goHome(): void {
    unpaidYuan.clear();
    this.close();
  }

  // ---- The catch

  /** The player has pulled a catch out of the water. */
  private onFishToShip(fish: ChineseFish): void {
    if (this.tripClock.isOver) return;
    if (this.hasWatchedVideo) refillEmptyLake(this.view.m_game);
    const canBeSold = isFish(fish) && fish.Price !== 0;
    if (fish.ID === GOURD_ID) WindowMgr.Instance.openWindow(RewardWnd);
    else if (canBeSold) this.keepForSale(fish);
  }

  private keepForSale(fish: ChineseFish): void {
    const weight = Utils.MakeRandomInt(fish.MaxWeight, fish.MinWeight);
    this.m_fishList.push({ fish, weight });
    const { priceByWeight, reward } = saleValueOf(this.m_fishList, this.m_ChineseLevel.Level);
    unpaidYuan.value = Math.max(unpaidYuan.value, priceByWeight + reward);
    this.showCatchCount();
  }

  private onVideoWatched(): void {
    this.hasWatchedVideo = true;
    refillEmptyLake(this.view.m_game);
  }

  /** The player has got tools from a gourd. A single one is free, but several cost a video. */
  private onGetTools(tools: readonly ChineseProp[]): void {
    const hasWatchedVideo = tools.length > 1;
    if (hasWatchedVideo) this.onVideoWatched();
  }

  private showCatchCount(): void {
    this.view.m_gameUI.m_basket.text = String(this.m_fishList.length);
  }
}
