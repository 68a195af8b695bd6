import type { DisplayObject } from '#engine';
import type { Belongings } from '../../Belongings.ts';
import { ofTwo } from '../../Belongings.ts';
import { DuoHome } from '../../ui/GameRivivuZivo.gen.ts';
import type { Doors } from '../HomeWnd.ts';
import { HomeWnd, tell } from '../HomeWnd.ts';
import { canBuyBetterWeapon, countToSell } from '../news.ts';
import { RivivuZivoDuoSellWnd } from '../SellScreen.ts';
import { RivivuZivoDuoShopWnd } from '../ShopScreen.ts';
import { RivivuZivoDuoSkinWnd } from '../SkinScreen.ts';
import { RivivuZivoDuoUpgradeWnd } from '../UpgradeWnd.ts';
import { RivivuZivoDuoBagWnd } from '../WarehouseScreen.ts';
import { RivivuZivoDuoMapSelectWnd } from './RivivuZivoDuoMapSelectWnd.ts';

/** The home of two. Shop, bag, degree and skins are those of the one who is chosen. */
export class RivivuZivoDuoHomeWnd extends HomeWnd<DuoHome> {
  private m_roleIndex = 0;
  protected readonly doors: Doors = {
    run: RivivuZivoDuoMapSelectWnd,
    shop: RivivuZivoDuoShopWnd,
    sale: RivivuZivoDuoSellWnd,
    warehouse: RivivuZivoDuoBagWnd,
    degree: RivivuZivoDuoUpgradeWnd,
    skins: RivivuZivoDuoSkinWnd,
  };

  constructor() {
    super(DuoHome, 2);
  }

  protected override get whose() {
    return { roleIndex: this.m_roleIndex };
  }
  protected get owner(): Belongings {
    return ofTwo(this.m_roleIndex);
  }
  protected get levelButton() {
    return this.view.m_levelBtn;
  }
  protected get hiddenButton(): DisplayObject {
    return this.view.m_touchBtn;
  }

  protected override onConstruct(): void {
    super.onConstruct();
    this.view.m_roleBtn.onClick = () => this.choose(this.otherIndex);
    this.view.m_role0.onClick = () => this.choose(0);
    this.view.m_role1.onClick = () => this.choose(1);
  }

  protected override onShow(): void {
    this.m_roleIndex = 0;
    super.onShow();
  }

  private get otherIndex(): number {
    return 1 - this.m_roleIndex;
  }

  protected override showNews(): void {
    super.showNews();
    const other = ofTwo(this.otherIndex);
    tell(this.view.m_roleBtn, countToSell(other) > 0 || canBuyBetterWeapon(other));
  }

  /** Before they go, the other one sells and buys as well. */
  protected override nextForNewcomer(owner: Belongings): DisplayObject | null {
    const { m_startBtn, m_roleBtn } = this.view;
    const next = super.nextForNewcomer(owner);
    if (next && next !== m_startBtn) return next;
    const ofOther = super.nextForNewcomer(ofTwo(this.otherIndex));
    return ofOther && ofOther !== m_startBtn ? m_roleBtn : next;
  }

  private choose(role: number): void {
    this.m_roleIndex = role;
    this.showAll();
  }

  protected showRoles(): void {
    const { view } = this;
    view.m_roleIndex.selectedIndex = this.m_roleIndex;
    this.showRole(view.m_role0, ofTwo(0));
    this.showRole(view.m_role1, ofTwo(1));
  }
}
