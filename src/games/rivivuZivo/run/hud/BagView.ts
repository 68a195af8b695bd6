import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { TableMgr } from '#core/TableMgr';
import { Script } from '#engine';
import { UIHelper } from '#shell/UIHelper';
import { RivivuZivoItemType } from '../../kinds.ts';
import { RunBagItem } from '../../ui/GameRivivuZivo.gen.ts';
import { isWeapon } from '../isWeapon.ts';
import type { Role } from '../Role.ts';
import type { Hud } from './Hud.ts';
import { showGoods } from './showGoods.ts';

const pictureOf = (icon: string) => UIHelper.getItemURL('GameRivivuZivo', icon);

/** What a role carries, what that is worth, and the weapon on its attack button. */
export class BagView extends Script<Hud> {
  constructor(private readonly role: Role) {
    super();
  }

  override awake(): void {
    const { m_bagList, m_atkBtn } = this.owner;
    m_bagList.setRenderer(RunBagItem, (item, i) => this.onBagItemRender(item, i));
    m_bagList.onClickRow = (_item, i) => this.onBagItemClick(i);
    m_atkBtn.onClick = () => this.role.tell(EventNames.MVC_RivivuZivo_ATTACK);
    EventBus.On(EventNames.MVC_RivivuZivo_BAG, this, this.onRivivuZivoBag);
    EventBus.On(EventNames.MVC_RivivuZivo_WEAPON, this, this.onRivivuZivoWeapon);
    this.onRivivuZivoWeapon();
  }

  private onRivivuZivoBag(): void {
    const { bag } = this.role;
    this.owner.m_bagList.count = bag.length;
    const worth = bag
      .filter(({ type }) => type === RivivuZivoItemType.Sell)
      .reduce(
        (sum, { id, num }) => sum + num * (TableMgr.inst.sys_RivivuZivoGoods.getData(id)?.Price ?? 0),
        0,
      );
    this.owner.m_bagValue.text = String(worth);
  }

  private onRivivuZivoWeapon(): void {
    const weapon = TableMgr.inst.sys_RivivuZivoEq.getData(this.role.weapon);
    this.owner.m_atkBtn.icon = pictureOf(weapon?.Icon ?? 'wq_0');
    // The list shows which one is held.
    this.onRivivuZivoBag();
  }

  private onBagItemRender(item: RunBagItem, index: number): void {
    const { id, num, type } = this.role.bag[index]!;
    const row = (isWeapon(type) ? TableMgr.inst.sys_RivivuZivoEq : TableMgr.inst.sys_RivivuZivoGoods).getData(
      id,
    );
    if (!row) return;
    showGoods(item.m_item, row);
    item.text = num > 1 ? String(num) : '';
    item.selected = isWeapon(type) && id === this.role.weapon;
  }

  /** A weapon is taken into the hand; everything else stays where it is. */
  private onBagItemClick(index: number): void {
    const { id, type } = this.role.bag[index]!;
    const weapon = isWeapon(type) ? TableMgr.inst.sys_RivivuZivoEq.getData(id) : undefined;
    if (weapon) this.role.wield(weapon);
  }
}
