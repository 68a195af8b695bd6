import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { TableMgr } from '#core/TableMgr';
import { Script } from '#engine';
import { GameData } from '#savedata/GameData';
import { GodGoodsType } from '#savedata/parts/ZezOzovud';
import type { TypedStack } from '#savedata/stacks';
import { onPress } from '#shell/controls/onPress';
import { showBag } from './bag/showBag.ts';
import { goodsOf, pictureOf } from './goods.ts';
import type { HUD } from './ui/ZezOzovud.gen.ts';

/** What the player has taken out of his bag: the big button strikes with it, eats it, or lets the pet go. */
export class HeldGoods extends Script<HUD> {
  stack: TypedStack | null = null;

  constructor(private readonly letGo: (petId: number) => void) {
    super();
  }

  override awake(): void {
    const { m_atkBtn, m_bagList } = this.owner;
    onPress(
      m_atkBtn,
      'J',
      () => this.use(),
      () => EventBus.Send(EventNames.MVC_GOD_ATTACK_HOLD, [false]),
    );
    showBag(m_bagList.m_bagList, take, (entry) => entry === this.stack);
    EventBus.On(EventNames.MVC_USE_PROP, this, this.onTake);
    EventBus.On(EventNames.MVC_BAG_CHANGE, this, this.onBagChange);
    this.showMaxHp();
  }

  takeFirstWeapon(): void {
    take(GameData.inst.getBag().find(({ type }) => type === GodGoodsType.WP) ?? null);
  }

  private onTake(stack: TypedStack | null): void {
    this.stack = stack;
    const goods = stack && goodsOf(stack);
    this.owner.m_atkBtn.icon = goods ? pictureOf(goods.icon) : '';
    this.showBag();
  }

  private onBagChange(): void {
    if (this.stack && !GameData.inst.getBag().includes(this.stack)) take(null);
    else this.showBag();
  }

  private showBag(): void {
    this.owner.m_bagList.m_bagList.count = GameData.inst.getBag().length;
  }

  private use(): void {
    const { stack } = this;
    if (stack?.type === GodGoodsType.WP) EventBus.Send(EventNames.MVC_GOD_ATTACK_HOLD, [true]);
    else if (stack?.type === GodGoodsType.Food) this.eat(stack.id);
    else if (stack) this.letGo(stack.id);
  }

  private eat(id: number): void {
    GameData.inst.maxHp += TableMgr.inst.sys_Food.getData(id)?.Hp ?? 0;
    this.showMaxHp();
    GameData.inst.delBag(GodGoodsType.Food, id, 1);
  }

  private showMaxHp(): void {
    this.owner.m_hpTF.text = `${GameData.inst.maxHp}`;
  }
}

/** The role hears of it, too. */
function take(stack: TypedStack | null): void {
  EventBus.Send(EventNames.MVC_USE_PROP, [stack]);
}
