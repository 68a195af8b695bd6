import type { MouseProp } from '#core/rows/zovaraZuz';
import { TableMgr } from '#core/TableMgr';
import { watchVideo } from '#shell/watchVideo';
import { GrowthShopWnd } from '../shared/GrowthShopWnd.ts';
import type { BagEntry } from '../shared/GrowthStore.ts';
import { GoodsType } from '../shared/GrowthStore.ts';
import { pictureUrl } from '../shared/pictureUrl.ts';
import { ShopState } from '../shared/ShopState.ts';
import { VadidUziraItemWnd as ItemView, ShopItem2 } from '../ui/ZovaraZuz.gen.ts';
import { goodsRowOf, pictureUrlOf, qualityPageOf } from './goods.ts';
import { VadidUziraData } from './VadidUziraData.ts';

/**
 * Shows the weapons (computer mice) that the player owns, can get by watching a video, or must unlock with more clicks.
 * The game continues behind the window.
 */
export class VadidUziraItemWnd extends GrowthShopWnd<ItemView> {
  private readonly mouseData = TableMgr.inst.mouseProp.getArr();
  /** Number of clicks when the window was opened. */
  private readonly clickCount = VadidUziraData.inst.clickNum;

  constructor() {
    super(ItemView, VadidUziraData.inst, { pictureUrlOf, qualityPageOf });
  }

  protected override onConstruct(): void {
    super.onConstruct();
    this.view.m_listMouse.setRenderer(ShopItem2, (item, index) =>
      this.renderWeapon(item, this.mouseData[index]!),
    );
  }

  protected override onUpdateGoods(): void {
    super.onUpdateGoods();
    this.view.m_listMouse.count = this.mouseData.length;
  }

  protected override onClickItem(entry: BagEntry): void {
    const row = goodsRowOf(entry);
    if (row) this.view.m_title.text = `${row.Name}: ${row.Info}`;
  }

  /** The button works only for weapons that the player has unlocked with enough clicks and doesn't own yet. */
  private renderWeapon(item: ShopItem2, mouse: MouseProp): void {
    const state = this.stateOf(mouse);
    item.icon = pictureUrl(mouse.Res);
    item.text = mouse.Name;
    item.m_worth.selectedIndex = qualityPageOf({ id: mouse.ID, type: GoodsType.Weapon });
    item.m_about.text = shopTextOf(mouse, state);
    item.m_active.selectedIndex = state;
    item.m_btn.onClick = state === ShopState.ForSale ? () => this.onClickbuy(mouse) : null;
  }

  private stateOf({ ID, ClickCount }: MouseProp): ShopState {
    if (VadidUziraData.inst.owns(GoodsType.Weapon, ID)) return ShopState.Owned;
    const hasEnoughClicks = this.clickCount > ClickCount;
    return hasEnoughClicks ? ShopState.ForSale : ShopState.Locked;
  }

  /** Gives the player the mouse after a video. */
  private onClickbuy({ ID }: MouseProp): void {
    watchVideo(this, () => VadidUziraData.inst.addProp(ID, GoodsType.Weapon));
  }
}

function shopTextOf({ Info, ClickCount }: MouseProp, state: ShopState): string {
  if (state === ShopState.Owned) return '已拥有';
  if (state === ShopState.Locked) return `点击超过\n${ClickCount}次解锁`;
  return Info;
}
