import { EventBus } from '#core/EventBus';
import type { MouseProp } from '#core/rows/zovaraZuz';
import { TableMgr } from '#core/TableMgr';
import type { DisplayObject } from '#engine';
import { NativeAdType } from '#platform/ads/NativeAdType';
import { PlatMgr } from '#platform/PlatMgr';
import { watchVideo } from '#shell/watchVideo';
import { BaseWindow } from '#shell/window/BaseWindow';
import { showBag } from '../shared/BagPanel.ts';
import { GoodsType } from '../shared/GrowthStore.ts';
import { ShopState } from '../shared/ShopState.ts';
import { ZovaraZuzEvents } from '../shared/ZovaraZuzEvents.ts';
import { VadidUziraItemWnd as ItemView, ShopItem2 } from '../ui/ZovaraZuz.gen.ts';
import { pictureNamed, pictureOf, rowOf } from './goods.ts';
import { VadidUziraData } from './VadidUziraData.ts';

/** The mice: owned, to be had for a video, or locked until there are enough clicks. */
export class VadidUziraItemWnd extends BaseWindow<ItemView> {
  private readonly mouseData = TableMgr.inst.mouseProp.getArr();
  /** As many as there were when the window opened. */
  private readonly clickCount = VadidUziraData.inst.clickNum;

  constructor() {
    super(ItemView);
    this.isFullWindow = true;
    this.covers = true;
    this.closeDispose = true;
  }

  protected override onConstruct(): void {
    const { m_list, m_listMouse, m_pauseBtn } = this.view;
    EventBus.On(ZovaraZuzEvents.MVC_UPDATE_EQUIPMENT_LIST, this.view, () => this.onUpdateGoods());
    m_listMouse.setRenderer(ShopItem2, (item, index) => this.renderWeapon(item, this.mouseData[index]!));
    m_list.onClickRow = (_row, index) => this.onClickItem(index);
    this.addButton(m_pauseBtn);
  }

  protected override onShow(): void {
    super.onShow();
    PlatMgr.AdSdk.showNative(NativeAdType.Other);
    this.onUpdateGoods();
  }

  protected override onClickButton(_button: DisplayObject): void {
    this.close();
  }

  private onUpdateGoods(): void {
    this.view.m_listMouse.count = this.mouseData.length;
    showBag(this.view.m_list, VadidUziraData.inst, pictureOf);
  }

  private onClickItem(index: number): void {
    const entry = VadidUziraData.inst.equipment[index];
    const row = entry && rowOf(entry);
    if (row) this.view.m_title.text = `${row.Name}: ${row.Info}`;
  }

  private renderWeapon(item: ShopItem2, mouse: MouseProp): void {
    const state = this.stateOf(mouse);
    item.icon = pictureNamed(mouse.Res);
    item.text = {
      [ShopState.Owned]: '已拥有',
      [ShopState.ForSale]: mouse.Info,
      [ShopState.Locked]: `点击超过\n${mouse.ClickCount}次解锁`,
    }[state];
    item.m_active.selectedIndex = state;
    item.m_btn.onClick = state === ShopState.ForSale ? () => this.onClickbuy(mouse) : null;
  }

  private stateOf({ ID, ClickCount }: MouseProp): ShopState {
    if (VadidUziraData.inst.owns(GoodsType.Weapon, ID)) return ShopState.Owned;
    return ClickCount < this.clickCount ? ShopState.ForSale : ShopState.Locked;
  }

  private onClickbuy({ ID }: MouseProp): void {
    watchVideo(this, () => VadidUziraData.inst.addProp(ID, GoodsType.Weapon));
  }
}
