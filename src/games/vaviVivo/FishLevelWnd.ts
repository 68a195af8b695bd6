/*
 * Lists the ponds of the map table and opens the fishing window for one of them. A pond is chosen
 * either by the button on its row or by MVC_Open_Map with a map id, and both ways pass through
 * VideoBoxGate before goFishing runs.
 */
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { FishMap } from '#core/rows/vaviVivo';
import { TableMgr } from '#core/TableMgr';
import type { DisplayObject } from '#engine';
import { gameClock, Handler } from '#engine';
import { NativeAdType } from '#platform/ads/NativeAdType';
import { GameData } from '#savedata/GameData';
import { PointingHand } from '#shell/effects/PointingHand';
import { VideoBoxGate } from '#shell/launch/VideoBoxGate';
import { GameScreen } from '#shell/window/GameScreen';
import { WindowMgr } from '#shell/window/WindowMgr';
import { FishingGameWnd } from './FishingGameWnd.ts';
import { playPondMusic } from './music.ts';
import { pullPower } from './pullPower.ts';
import { LevelComp, FishLevelWnd as View } from './ui/VaviVivo.gen.ts';

/** Delay between closing one map and opening the next. */
const MAP_CHANGE_DELAY_MS = 50;

/** The list of ponds. It stays open behind the fishing window. */
export class FishLevelWnd extends GameScreen<View> {
  constructor() {
    super(View, { nativeAd: NativeAdType.Other });
  }

  protected override onConstruct(): void {
    const { m_backBtn, m_list, m_hand } = this.view;
    const maps = TableMgr.inst.sys_FishMap.getArr();
    this.setCloseButton(m_backBtn);
    m_list.setRenderer(LevelComp, (row, i) => this.renderListItem(row, maps[i]!));
    m_hand.addScript(new PointingHand(() => this.buttonForPointingHand));
  }

  /** Until the first catch, the hand points at the first pond. */
  private get buttonForPointingHand(): DisplayObject | null {
    if (GameData.inst.maxWeight !== 0) return null;
    const [firstRow] = this.view.m_list.rows;
    // The list may have no rows yet. The instanceof check covers that too, and the hand then has
    // no target.
    return firstRow instanceof LevelComp ? firstRow.m_okBtn : null;
  }

  /** Updates the list. The player may have become stronger at the last pond. */
  private redrawList(): void {
    this.view.m_list.count = TableMgr.inst.sys_FishMap.length;
  }

  private renderListItem(row: LevelComp, map: FishMap): void {
    row.m_mapIndex.selectedIndex = map.MapId;
    row.text = map.Name;
    row.m_power.text = `${map.Power} 以上`;
    // A power equal to the map's is enough: for a map with power 20, 19.9 shows 'short' and 20
    // shows 'enough'.
    row.m_strength.selectedPage = pullPower() < map.Power ? 'short' : 'enough';
    // Rows are rendered again on each redraw, so the handler is assigned, not added: it replaces
    // the previous one and belongs to the map that the row shows now.
    row.m_okBtn.onClick = () => this.onClickOk(map);
  }

  protected override onShow(): void {
    super.onShow();
    EventBus.On(EventNames.MVC_Open_Map, this, this.onOpenMap);
    this.redrawList();
    playPondMusic();
  }

  protected override onHide(): void {
    super.onHide();
    // Also drops a pending map change from onOpenMap, so that no fishing window opens once this
    // list is hidden.
    gameClock.clearAll(this);
  }

  override onReturn(): void {
    this.redrawList();
    playPondMusic();
  }

  private onClickOk(map: FishMap): void {
    VideoBoxGate.Instance.showWnd(Handler.create(this, () => this.goFishing(map)));
  }

  private onOpenMap(id: number): void {
    const map = TableMgr.inst.sys_FishMap.getData(id);
    if (!map) return;
    // FishingGameWnd sends the event from its own onHide, so it is still closing at this point.
    // The delay keeps the next one from opening in the middle of that. The timer is registered for
    // this window, which lets onHide clear it.
    const openNextMap = () => gameClock.once(MAP_CHANGE_DELAY_MS, this, this.goFishing, [map]);
    VideoBoxGate.Instance.showWnd(Handler.create(this, openNextMap));
  }

  private goFishing(map: FishMap): void {
    WindowMgr.Instance.openWindow(FishingGameWnd, map);
  }
}
