import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { TableMgr } from '#core/TableMgr';
import { Script } from '#engine';
import { blockTouchedSpot } from '#shell/window/blockTouchedSpot';
import { isWeaponType, itemRowOf, pictureUrl, showItem } from '../../items.ts';
import { RivivuZivoItemType } from '../../kinds.ts';
import { RunBagItem } from '../../ui/GameRivivuZivo.gen.ts';
import { hasBetterWeaponInBag, recommendedWeapon } from '../../weapons.ts';
import type { Role } from '../Role.ts';
import type { Hud } from './Hud.ts';

const EMPTY_HAND_PICTURE = 'wq_0';

/** Shows a player's bag, the value of its goods, and the held weapon on the attack button. */
export class BagView extends Script<Hud> {
  /** Size of each stack at the last update. Shows which goods are new. */
  private lastStackSizes: readonly number[] = [];
  private lastHeldWeaponId: number | null = null;

  constructor(private readonly role: Role) {
    super();
  }

  override awake(): void {
    const { m_bagList } = this.owner;
    m_bagList.setRenderer(RunBagItem, (item, i) => this.onBagItemRender(item, i));
    m_bagList.onClickRow = (_item, i) => this.onBagItemClick(i);
    EventBus.On(EventNames.MVC_RivivuZivo_BAG, this, this.onRivivuZivoBag);
    EventBus.On(EventNames.MVC_RivivuZivo_WEAPON, this, this.onRivivuZivoWeapon);
    // Shows the weapon and the bag.
    this.onRivivuZivoWeapon();
  }

  /** Scrolls to the weapon that the hint recommends. This can also be the held one. */
  private scrollToRecommendedWeapon(): void {
    const { own } = this.role;
    const weaponId = recommendedWeapon(own)?.ID;
    const weaponIndex = own.bag.findIndex(({ id }) => id === weaponId);
    this.owner.m_bagList.scrollTo(Math.max(0, weaponIndex));
  }

  /** The contents of a bag have changed. If a stack has grown, the list scrolls there. */
  private onRivivuZivoBag(): void {
    const { bag } = this.role.own;
    const grownStackIndex = bag.findLastIndex(({ num }, i) => num > (this.lastStackSizes[i] ?? 0));
    this.lastStackSizes = bag.map(({ num }) => num);
    this.owner.m_bagList.count = bag.length;
    if (grownStackIndex >= 0) this.scrollToNewGoods(grownStackIndex);
    this.owner.m_bagValue.text = String(this.valueOfGoodsInBag);
  }

  /** If the bag contains a better weapon, scrolls there instead, because the player should take it. */
  private scrollToNewGoods(index: number): void {
    if (hasBetterWeaponInBag(this.role.own)) this.scrollToRecommendedWeapon();
    else this.owner.m_bagList.scrollTo(index);
  }

  private get valueOfGoodsInBag(): number {
    const priceOf = (id: number) => TableMgr.inst.sys_RivivuZivoGoods.getData(id)?.Price ?? 0;
    return this.role.own.bag
      .filter(({ type }) => type === RivivuZivoItemType.Sell)
      .reduce((sum, { id, num }) => sum + num * priceOf(id), 0);
  }

  /** A player has equipped a weapon. */
  private onRivivuZivoWeapon(): void {
    const { heldWeaponId } = this.role.own;
    const heldWeapon = TableMgr.inst.sys_RivivuZivoEq.getData(heldWeaponId);
    this.owner.m_atkBtn.icon = pictureUrl(heldWeapon?.Icon ?? EMPTY_HAND_PICTURE);
    // Draws the bag again, because it has a frame around the held weapon.
    this.onRivivuZivoBag();
    if (heldWeaponId !== this.lastHeldWeaponId) this.scrollToRecommendedWeapon();
    this.lastHeldWeaponId = heldWeaponId;
  }

  private onBagItemRender(item: RunBagItem, index: number): void {
    const stack = this.role.own.bag[index]!;
    showItem(item.m_item, itemRowOf(stack));
    item.text = stack.num > 1 ? String(stack.num) : '';
    item.selected = isWeaponType(stack.type) && stack.id === this.role.own.heldWeaponId;
  }

  /** The player has pressed an item in the bag. Weapons are equipped, other goods can't be used. */
  private onBagItemClick(index: number): void {
    const { bag } = this.role.own;
    const { id, type } = bag[index]!;
    const weapon = isWeaponType(type) ? TableMgr.inst.sys_RivivuZivoEq.getData(id) : undefined;
    if (weapon) {
      console.log('使用武器：', weapon);
      this.role.equipWeapon(weapon);
      // The bag may scroll, so a double tap would take another weapon.
      blockTouchedSpot();
    } else {
      // The press has selected the row like a held weapon. Rendering the list again removes the frame.
      this.owner.m_bagList.count = bag.length;
    }
  }
}
