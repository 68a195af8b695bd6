/*
 * Fills a list with one row for each entry of the villager table while the window is shown, and
 * passes the index of the clicked row to the duel window.
 */
import { TableMgr } from '#core/TableMgr';
import { NativeAdType } from '#platform/ads/NativeAdType';
import { UIHelper } from '#shell/UIHelper';
import { GameScreen } from '#shell/window/GameScreen';
import { WindowMgr } from '#shell/window/WindowMgr';
import { VillagerSelectRoleWnd as View, VillagerRoleItem } from '../ui/Game.gen.ts';
import { VillagerGameWnd } from './VillagerGameWnd.ts';

/** The player chooses a villager for the duel. All villagers are available from the start. */
export class VillagerSelectRoleWnd extends GameScreen<View> {
  constructor() {
    super(View, { nativeAd: NativeAdType.Other });
  }

  protected override onConstruct(): void {
    const { m_list, m_backBtn } = this.view;
    this.setCloseButton(m_backBtn);
    m_list.setRenderer(VillagerRoleItem, this.renderListItem);
    // The index becomes the role id unchanged, so a click on the third row opens the duel with
    // roleId 2. Sorting or filtering the rows would need a mapping here and in renderListItem.
    m_list.onClickRow = (_row, index) => this.onClickItem(index);
  }

  protected override onShow(): void {
    super.onShow();
    // Needed on each show, because onHide sets the count to 0.
    this.view.m_list.count = TableMgr.inst.sys_roleVillager.length;
  }

  private readonly renderListItem = (item: VillagerRoleItem, index: number): void => {
    const role = TableMgr.inst.sys_roleVillager.getData(index);
    // Without table data for this index, the item keeps its current content.
    if (!role) return;
    item.name = role.name;
    item.text = role.name;
    item.icon = UIHelper.getIconResource(role.icon);
    item.m_has.selectedPage = 'owned';
  };

  /** The player has chosen a villager. */
  private onClickItem(roleId: number): void {
    this.close();
    WindowMgr.Instance.openWindow(VillagerGameWnd, { roleId });
  }

  protected override onHide(): void {
    super.onHide();
    this.view.m_list.count = 0;
  }
}
