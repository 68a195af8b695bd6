import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { TableMgr } from '#core/TableMgr';
import { Script } from '#engine';
import type { TypedStack } from '#savedata/stacks';
import { RivivuZivoItemType } from '../../kinds.ts';
import { RunBagItem } from '../../ui/GameRivivuZivo.gen.ts';
import { isWeapon, pictureOf, showWare, wareOf } from '../../wares.ts';
import type { Role } from '../Role.ts';
import type { Hud } from './Hud.ts';

/** What a role carries, what that is worth, and the weapon on its attack button. */
export class BagView extends Script<Hud> {
  /** Weapons first: in a fight nobody has time to look for them. Then what has come last, so that one sees it come. */
  private shown: readonly TypedStack[] = [];

  constructor(private readonly role: Role) {
    super();
  }

  override awake(): void {
    const { m_bagList } = this.owner;
    m_bagList.setRenderer(RunBagItem, (item, i) => this.onBagItemRender(item, i));
    m_bagList.onClickRow = (_item, i) => this.onBagItemClick(i);
    EventBus.On(EventNames.MVC_RivivuZivo_BAG, this, this.onRivivuZivoBag);
    EventBus.On(EventNames.MVC_RivivuZivo_WEAPON, this, this.onRivivuZivoWeapon);
    this.onRivivuZivoWeapon();
  }

  private onRivivuZivoBag(): void {
    const { bag } = this.role.own;
    const loot = bag.filter(({ type }) => !isWeapon(type)).reverse();
    this.shown = [...bag.filter(({ type }) => isWeapon(type)), ...loot];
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
    const weapon = TableMgr.inst.sys_RivivuZivoEq.getData(this.role.own.weapon);
    this.owner.m_atkBtn.icon = pictureOf(weapon?.Icon ?? 'wq_0');
    // The list shows which one is held.
    this.onRivivuZivoBag();
  }

  private onBagItemRender(item: RunBagItem, index: number): void {
    const stack = this.shown[index]!;
    showWare(item.m_item, wareOf(stack));
    item.text = stack.num > 1 ? String(stack.num) : '';
    item.selected = isWeapon(stack.type) && stack.id === this.role.own.weapon;
  }

  /** A weapon is taken into the hand; everything else stays where it is. */
  private onBagItemClick(index: number): void {
    const { id, type } = this.shown[index]!;
    const weapon = isWeapon(type) ? TableMgr.inst.sys_RivivuZivoEq.getData(id) : undefined;
    if (!weapon) return;
    console.log('使用武器：', weapon);
    this.role.wield(weapon);
  }
}
