/*
 * Keeps track of the bag stack in the player's hand and decides from its type what the big button
 * does. Every change of hand travels as an MVC_USE_PROP event, and the handler here stores the
 * stack, so senders never set the field themselves. The listeners are registered in awake, so a
 * weapon chosen before that would not be noted here. Bag changes empty the hand once the held
 * stack is gone.
 */
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { TableMgr } from '#core/TableMgr';
import { Script } from '#engine';
import { GameData } from '#savedata/GameData';
import { GodGoodsType } from '#savedata/parts/ZezOzovud';
import type { TypedStack } from '#savedata/stacks';
import { trackSingleButton } from '#shell/controls/trackHeldButton';
import { setUpBagList } from './bag/setUpBagList.ts';
import { goodsOf, pictureOf } from './goods.ts';
import type { HUD } from './ui/ZezOzovud.gen.ts';

/** The item in the player's hand. The big button attacks with a weapon, eats food, or places a pet in the scene. */
export class HeldGoods extends Script<HUD> {
  heldStack: TypedStack | null = null;

  constructor(private readonly placePet: (petId: number) => void) {
    super();
  }

  override awake(): void {
    const { m_atkBtn, m_bagList } = this.owner;
    trackSingleButton(m_atkBtn, {
      key: 'J',
      onPress: () => this.attackWithWeapon(),
      onNewPress: () => this.eatOrPlacePet(),
      onRelease: stopAttacking,
    });
    setUpBagList(m_bagList.m_bagList, holdInHand, (stack) => stack === this.heldStack);
    EventBus.On(EventNames.MVC_USE_PROP, this, this.onHandChange);
    EventBus.On(EventNames.MVC_BAG_CHANGE, this, this.onBagChange);
    this.showMaxHp();
  }

  holdFirstWeapon(): void {
    holdInHand(GameData.inst.getBag().find(({ type }) => type === GodGoodsType.WP) ?? null);
  }

  private onHandChange(stack: TypedStack | null): void {
    // Stored before the bag is refreshed, because the list's highlight test compares its stacks
    // with this field.
    this.heldStack = stack;
    const goods = stack && goodsOf(stack);
    this.owner.m_atkBtn.icon = goods ? pictureOf(goods.icon) : '';
    this.refreshBag();
  }

  private onBagChange(): void {
    // Compares objects, not type and id: another stack of the same goods doesn't count as the held
    // one.
    const isHeldStackGone = this.heldStack !== null && !GameData.inst.getBag().includes(this.heldStack);
    if (isHeldStackGone) holdInHand(null);
    else this.refreshBag();
  }

  private refreshBag(): void {
    this.owner.m_bagList.m_bagList.count = GameData.inst.getBag().length;
  }

  private attackWithWeapon(): void {
    if (this.heldStack?.type === GodGoodsType.WP) EventBus.Send(EventNames.MVC_GOD_ATTACK_HOLD, [true]);
  }

  private eatOrPlacePet(): void {
    // Read once, so that both checks judge the same item even if eating empties the hand in
    // between.
    const { heldStack } = this;
    if (heldStack?.type === GodGoodsType.Food) this.eat(heldStack.id);
    if (heldStack?.type === GodGoodsType.Pet) this.placePet(heldStack.id);
  }

  private eat(foodId: number): void {
    // Eating raises the maximum for good: with 100 and a food of 20 Hp it becomes 120. A food
    // without a table row adds 0 but is still used up.
    GameData.inst.maxHp += TableMgr.inst.sys_Food.getData(foodId)?.Hp ?? 0;
    this.showMaxHp();
    GameData.inst.delBag(GodGoodsType.Food, foodId, 1);
  }

  private showMaxHp(): void {
    this.owner.m_hpTF.text = `${GameData.inst.maxHp}`;
  }
}

/** Puts an item in the player's hand, or empties it. The player's figure and the bag receive the same event. */
function holdInHand(stack: TypedStack | null): void {
  EventBus.Send(EventNames.MVC_USE_PROP, [stack]);
}

/**
 * Sent on release whatever is in the hand, so an attack also ends if the weapon was swapped during
 * the press.
 */
function stopAttacking(): void {
  EventBus.Send(EventNames.MVC_GOD_ATTACK_HOLD, [false]);
}
