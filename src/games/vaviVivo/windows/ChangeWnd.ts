import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { FishRod, FishRole } from '#core/rows/vaviVivo';
import { Tips } from '#core/Tips';
import { NativeAdType } from '#platform/ads/NativeAdType';
import type { ViewClass } from '#shell/window/BaseWindow';
import { BaseWindow } from '#shell/window/BaseWindow';
import { RodItem, ChangeRodWnd as RodView, RoleItem, ChangeRoleWnd as RoleView } from '../ui/VaviVivo.gen.ts';
import type { Wares } from '../wares.ts';
import { rods, roles } from '../wares.ts';

/** The pages of a card. */
enum Own {
  InUse = 0,
  Ready = 1,
  Foreign = 2,
}

/** Chooses among what the player has. The rest is shown as well, for the shop. */
abstract class ChangeWnd<Ware extends FishRod | FishRole> extends BaseWindow<RodView | RoleView> {
  protected abstract readonly wares: Wares<Ware>;
  protected abstract readonly hint: string;
  protected abstract tell(): void;

  constructor(view: ViewClass<RodView | RoleView>) {
    super(view, { isFullWindow: true, nativeAd: NativeAdType.Other });
  }

  protected override onConstruct(): void {
    this.setCloseButton(this.view.m_backBtn);
  }

  protected override onShow(): void {
    super.onShow();
    this.redraw();
  }

  private redraw(): void {
    this.view.m_list.count = this.wares.all().length;
  }

  protected renderListItem(item: RodItem | RoleItem, i: number): void {
    const { wares } = this;
    const ware = wares.all()[i]!;
    item.text = ware.Name;
    item.icon = wares.picture(ware);
    item.m_about.text = wares.about(ware);
    const own = wares.has(ware.ID) ? Own.Ready : Own.Foreign;
    item.m_c1.selectedIndex = ware.ID === wares.inUse() ? Own.InUse : own;
    item.onClick = () => this.choose(item.m_c1.selectedIndex, ware);
  }

  private choose(own: Own, { ID }: Ware): void {
    if (own === Own.Foreign) Tips.showTips(this.hint);
    if (own !== Own.Ready) return;
    this.wares.use(ID);
    this.redraw();
    this.tell();
  }
}

export class ChangeRodWnd extends ChangeWnd<FishRod> {
  protected readonly wares = rods;
  protected readonly hint = '商店可购买！';

  constructor() {
    super(RodView);
  }

  protected override onConstruct(): void {
    super.onConstruct();
    this.view.m_list.setRenderer(RodItem, (item, i) => this.renderListItem(item, i));
  }

  protected tell(): void {
    EventBus.Send(EventNames.MVC_Change_Rod);
  }
}

export class ChangeRoleWnd extends ChangeWnd<FishRole> {
  protected readonly wares = roles;
  protected readonly hint = '去商店邀请这位钓友吧！';

  constructor() {
    super(RoleView);
  }

  protected override onConstruct(): void {
    super.onConstruct();
    this.view.m_list.setRenderer(RoleItem, (item, i) => this.renderListItem(item, i));
  }

  protected tell(): void {
    EventBus.Send(EventNames.MVC_Change_Role, [roles.inUse()]);
  }
}
