import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { ChineseFish, ChineseLevel, ChineseProp } from '#core/rows/chineseFishing';
import { SoundMgr } from '#core/SoundMgr';
import { TableMgr } from '#core/TableMgr';
import { Utils } from '#core/Utils';
import type { DisplayObject } from '#engine';
import { gameClock, STEP_MS } from '#engine';
import { GameData } from '#savedata/GameData';
import { BaseWindow } from '#shell/window/BaseWindow';
import { WindowMgr } from '#shell/window/WindowMgr';
import type { Landed } from './catches.ts';
import { BONUS_ID, isFish } from './catches.ts';
import { ToolType } from './tools.ts';
import { BoatRodScript } from './trip/BoatRodScript.ts';
import { FirstTrip } from './trip/FirstTrip.ts';
import { addBonus, fillLake } from './trip/fillLake.ts';
import { steer } from './trip/steer.ts';
import { GameWnd } from './ui/GameChineseFishing.gen.ts';
import { ChineseFishingAddTimeWnd } from './windows/ChineseFishingAddTimeWnd.ts';
import { ChineseFishingPauseWnd } from './windows/ChineseFishingPauseWnd.ts';
import { FishResultWnd } from './windows/FishResultWnd.ts';
import { RewardWnd } from './windows/RewardWnd.ts';

const GAME_TIME_MS = 120_000;
const MORE_TIME_MS = 30_000;
const BONUS_MS = 30_000;
/** From here on the time presses, and more of it is offered. */
const HURRY_MS = 10_000;
/** The clock may go slowly, but it never stands still. */
const SLOWEST_RATE = 0.2;

/** One trip: what the boat lands before the time is over can be sold. */
export class ChineseFishingGameWnd extends BaseWindow<GameWnd, { readonly level: number }> {
  private m_gameTime = 0;
  private m_timerRate = 1;
  private m_fishList: Landed[] = [];
  private m_maskInit_Y = 0;
  private m_ChineseLevel!: ChineseLevel;
  private boat!: BoatRodScript;
  private guide!: FirstTrip;

  constructor() {
    super(GameWnd);
    this.isFullWindow = true;
    this.covers = true;
    this.isLoopNative = true;
    this.showEffect = false;
  }

  protected override onConstruct(): void {
    const { m_game, m_gameUI } = this.view;
    this.addButton(m_gameUI.m_pauseBtn);
    steer(m_gameUI);
    this.boat = m_game.m_ship.addScript(new BoatRodScript(m_game));
    this.m_maskInit_Y = m_game.m_mask.y;
  }

  protected override onShow(): void {
    super.onShow();
    EventBus.On(EventNames.MVC_GO_HOME, this, this.close);
    EventBus.On(EventNames.MVC_FISH_TO_SHIP, this, this.onFishToShip);
    EventBus.On(EventNames.MVC_GET_TOOlS, this, this.onGetTools);
    EventBus.On(EventNames.MVC_ADD_GAME_TIME, this, this.onAddGameTime);
    this.initGame(this.uiOpenData?.level ?? 1);
  }

  protected override onHide(): void {
    super.onHide();
    EventBus.offAllCaller(this);
    gameClock.clear(this, this.spawnBonusItem);
    const { m_game, m_gameUI } = this.view;
    this.boat.rest();
    m_gameUI.m_hand.removeScript(this.guide);
    m_game.m_fishView.disposeChildren();
    m_game.m_mask.y = this.m_maskInit_Y;
  }

  protected override onClickButton(button: DisplayObject): void {
    if (button === this.view.m_gameUI.m_pauseBtn) WindowMgr.Instance.openWindow(ChineseFishingPauseWnd);
  }

  private initGame(level: number): void {
    const { sys_ChineseLevel } = TableMgr.inst;
    const { m_game, m_gameUI } = this.view;
    this.m_ChineseLevel = sys_ChineseLevel.getData(level) ?? sys_ChineseLevel.getArr()[0]!;
    this.m_timerRate = 1;
    this.m_fishList = [];
    this.m_gameTime = GAME_TIME_MS;
    fillLake(m_game, this.m_ChineseLevel);
    this.boat.init();
    this.guide = m_gameUI.m_hand.addScript(new FirstTrip(this.view, () => this.isFirstTrip));
    this.showBasket();
    gameClock.loop(BONUS_MS, this, this.spawnBonusItem);
  }

  /** Who has never sold anything, and has nothing to sell yet. */
  private get isFirstTrip(): boolean {
    const { m_ChineseLevel, m_fishList, m_gameTime } = this;
    const isNew = GameData.inst.CFishCoin === 0 && m_ChineseLevel.Price <= 0;
    return isNew && m_fishList.length === 0 && m_gameTime > 0;
  }

  private spawnBonusItem(): void {
    addBonus(this.view.m_game);
  }

  // ---- The time

  protected override update(): void {
    if (this.m_gameTime <= 0) return;
    const before = this.m_gameTime;
    this.m_gameTime = Math.max(0, before - STEP_MS * this.m_timerRate);
    this.showTime(before);
    if (before >= HURRY_MS && this.m_gameTime < HURRY_MS) {
      WindowMgr.Instance.openWindow(ChineseFishingAddTimeWnd);
    }
    if (this.m_gameTime === 0) this.endTrip();
  }

  private showTime(before: number): void {
    const { m_timeLabel } = this.view.m_gameUI;
    const now = this.m_gameTime;
    const isHurry = now < HURRY_MS;
    m_timeLabel.text = String(Utils.FomatFloat(now / 1000, 2));
    m_timeLabel.m_haste.selectedPage = isHurry ? 'hurry' : 'calm';
    if (isHurry && Math.ceil(now / 1000) < Math.ceil(before / 1000)) {
      SoundMgr.instance.playSound('ChineseFish/hurry');
    }
  }

  private endTrip(): void {
    this.boat.rest();
    const { Level: level } = this.m_ChineseLevel;
    // What has just begun to open comes too late.
    WindowMgr.Instance.closeAllWindows();
    WindowMgr.Instance.openWindow(FishResultWnd, { fishList: this.m_fishList, level });
  }

  private onAddGameTime(): void {
    this.m_gameTime += MORE_TIME_MS;
  }

  // ---- The catch

  private onFishToShip(fish: ChineseFish): void {
    if (this.m_gameTime <= 0) return;
    if (fish.ID === BONUS_ID) {
      WindowMgr.Instance.openWindow(RewardWnd);
    } else if (isFish(fish) && fish.Price !== 0) {
      const weight = Utils.MakeRandomInt(fish.MaxWeight, fish.MinWeight);
      this.m_fishList.push({ fish, weight });
      this.showBasket();
    }
  }

  private showBasket(): void {
    this.view.m_gameUI.m_basket.text = String(this.m_fishList.length);
  }

  private onGetTools(tools: readonly ChineseProp[]): void {
    const { m_mask } = this.view.m_game;
    for (const { Type, Value } of tools) {
      if (Type === ToolType.Light) m_mask.y += Value * m_mask.height;
      if (Type === ToolType.SlowClock) this.slowDown(Value);
    }
  }

  private slowDown(by: number): void {
    const rate = this.m_timerRate - by;
    this.m_timerRate = rate > 0 ? rate : SLOWEST_RATE;
  }
}
