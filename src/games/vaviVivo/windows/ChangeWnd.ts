/*
 * Lists all rods or all anglers and lets the player switch to one they own. The base class draws
 * the rows and handles clicks through the category, while the subclasses supply the view, the row
 * class and the event. A click on an owned item stores its ID, redraws the list and then announces
 * the change, in that order.
 */
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { FishRod, FishRole } from '#core/rows/vaviVivo';
import { Tips } from '#core/Tips';
import { NativeAdType } from '#platform/ads/NativeAdType';
import type { ViewClass } from '#shell/window/BaseWindow';
import { BaseWindow } from '#shell/window/BaseWindow';
import type { ShopCategory } from '../shopCategories.ts';
import { rods, roles } from '../shopCategories.ts';
import { RodItem, ChangeRodWnd as RodView, RoleItem, ChangeRoleWnd as RoleView } from '../ui/VaviVivo.gen.ts';

/** Whether the player has a rod or an angler. The values are the pages of its card. */
enum Ownership {
  InUse = 0,
  Owned = 1,
  NotOwned = 2,
}

/** The player selects a rod or an angler here. Items that the player doesn't own are shown, too. */
abstract class ChangeWnd<ItemRow extends FishRod | FishRole> extends BaseWindow<RodView | RoleView> {
  protected abstract readonly category: ShopCategory<ItemRow>;
  protected abstract readonly notOwnedMessage: string;
  protected abstract sendChangeEvent(): void;

  constructor(view: ViewClass<RodView | RoleView>) {
    super(view, { isFullWindow: true, nativeAd: NativeAdType.Other });
  }

  protected override onConstruct(): void {
    this.setCloseButton(this.view.m_backBtn);
  }

  protected override onShow(): void {
    super.onShow();
    this.redrawList();
  }

  /**
   * Assigning the count makes the list draw its rows, even when the number stays the same, so this
   * also refreshes the ownership pages.
   */
  private redrawList(): void {
    this.view.m_list.count = this.category.itemRows().length;
  }

  /** Players can look at all items, but they can only select those that they own. */
  protected renderListItem(item: RodItem | RoleItem, i: number): void {
    const { category } = this;
    // The index is always valid because the row count comes from the length of this same array.
    const itemRow = category.itemRows()[i]!;
    item.text = itemRow.Name;
    item.icon = category.pictureUrlOf(itemRow);
    item.m_about.text = category.descriptionOf(itemRow);
    const ownership = this.ownershipOf(itemRow);
    item.m_c1.selectedIndex = ownership;
    // The handler keeps the ownership found while drawing. The list must therefore be redrawn
    // after a selection, or the item used before would still count as in use and ignore clicks.
    item.onClick = () => this.selectItem(ownership, itemRow);
  }

  private ownershipOf({ ID }: ItemRow): Ownership {
    // Use is tested before ownership, so the selected item gets the InUse page and not Owned.
    if (ID === this.category.selectedId()) return Ownership.InUse;
    return this.category.isOwned(ID) ? Ownership.Owned : Ownership.NotOwned;
  }

  private selectItem(ownership: Ownership, { ID }: ItemRow): void {
    if (ownership === Ownership.NotOwned) Tips.showTips(this.notOwnedMessage);
    // An item in use ends here silently, and one that isn't owned ends here after its message.
    if (ownership !== Ownership.Owned) return;
    this.category.selectItem(ID);
    this.redrawList();
    this.sendChangeEvent();
  }
}

export class ChangeRodWnd extends ChangeWnd<FishRod> {
  protected readonly category = rods;
  protected readonly notOwnedMessage = '商店可购买！';

  constructor() {
    super(RodView);
  }

  protected override onConstruct(): void {
    super.onConstruct();
    // The renderer is set in the subclass because rods and anglers use different row classes.
    this.view.m_list.setRenderer(RodItem, (item, i) => this.renderListItem(item, i));
  }

  protected sendChangeEvent(): void {
    EventBus.Send(EventNames.MVC_Change_Rod);
  }
}

export class ChangeRoleWnd extends ChangeWnd<FishRole> {
  protected readonly category = roles;
  protected readonly notOwnedMessage = '去商店邀请这位钓友吧！';

  constructor() {
    super(RoleView);
  }

  protected override onConstruct(): void {
    super.onConstruct();
    this.view.m_list.setRenderer(RoleItem, (item, i) => this.renderListItem(item, i));
  }

  protected sendChangeEvent(): void {
    // Carries the new ID, because selectItem has already run. The rod event carries no data.
    EventBus.Send(EventNames.MVC_Change_Role, [roles.selectedId()]);
  }
}
