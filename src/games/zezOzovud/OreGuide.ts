import type { AttackerRow } from '#core/rows/zezOzovud';
import { TableMgr } from '#core/TableMgr';
import type { DisplayObject } from '#engine';
import { GameData } from '#savedata/GameData';
import { GodGoodsType } from '#savedata/parts/ZezOzovud';
import type { TypedStack } from '#savedata/stacks';
import type { GuideHint } from '#shell/effects/Guide';
import { Guide } from '#shell/effects/Guide';
import { affordableCount, COIN_NAMES, goodsOf } from './goods.ts';
import { bestPetInBag, bestPlacedPet, bestWeapon, nextPurchase } from './nextPurchase.ts';
import { OreMarker } from './OreMarker.ts';
import type { GameGodWnd, GoalPanel } from './ui/ZezOzovud.gen.ts';
import { Mineral, RoleComp } from './ui/ZezOzovud.gen.ts';
import { bestOreIndex, goButtonOreIndex } from './yields.ts';
import { isInAttackRange } from './ZezOzovudMineralScript.ts';

/** With this number of coins of any type, players no longer need the pointing hand for mining. */
const BEGINNER_COIN_LIMIT = 5;

/** Shows the player what to do next, with a text, a pointing hand, and a marker above the best ore. */
export class OreGuide extends Guide<GoalPanel> {
  private readonly oreMarker: OreMarker;

  constructor(
    private readonly view: GameGodWnd,
    private readonly getHeldStack: () => TypedStack | null,
  ) {
    super(view.m_gameUI.m_goal.m_tf, view.m_gameUI.m_hand);
    this.oreMarker = view.m_game.m_mark.addScript(new OreMarker());
  }

  protected override nextHint(): GuideHint | null {
    // A hint that leads to an ore marks the ore again.
    this.oreMarker.targetOre = null;
    const hintToUse = this.hintToUseGoods();
    const purchase = hintToUse ? undefined : nextPurchase();
    this.showSavingProgress(purchase);
    return hintToUse ?? this.hintToBuy(purchase);
  }

  /** Shows how many coins the player has saved for a purchase. Without one, hides the progress bar. */
  private showSavingProgress(purchase: AttackerRow | undefined): void {
    const { owner } = this;
    owner.m_saving.selectedPage = purchase ? 'yes' : 'no';
    if (!purchase) return;
    owner.m_coinType.selectedIndex = purchase.CoinType;
    owner.m_bar.max = purchase.CoinNum;
    owner.m_bar.value = Math.min(purchase.CoinNum, GameData.inst.getCash(purchase.CoinType));
  }

  /** A pet in the hand comes first, because the player can't mine with it. */
  private hintToUseGoods(): GuideHint | null {
    const heldAttacker = attackerOf(this.getHeldStack());
    if (heldAttacker && this.isPetHeld) return this.hintToPlacePet(heldAttacker);
    return this.hintToHoldBetterPet() ?? this.hintToHoldBetterWeapon(heldAttacker);
  }

  private hintToHoldBetterPet(): GuideHint | null {
    const pet = bestPetInBag();
    const isBetter = pet && pet.Atk > (bestPlacedPet()?.Atk ?? 0);
    return isBetter ? this.hintToHold(GodGoodsType.Pet, pet) : null;
  }

  private hintToHoldBetterWeapon(heldWeapon: AttackerRow | undefined): GuideHint | null {
    const weapon = bestWeapon();
    const isBetter = weapon && weapon.Atk > (heldWeapon?.Atk ?? 0);
    return isBetter ? this.hintToHold(GodGoodsType.WP, weapon) : null;
  }

  private get isPetHeld(): boolean {
    return this.getHeldStack()?.type === GodGoodsType.Pet;
  }

  private hintToPlacePet(pet: AttackerRow): GuideHint {
    const ore = this.markOre(bestOreIndex(pet.Atk));
    return this.hintToReachOre(ore, pet) ?? ['按一下，让它在这里挖矿', this.view.m_gameUI.m_atkBtn];
  }

  private hintToBuy(purchase: AttackerRow | undefined): GuideHint | null {
    if (!purchase) return ['最强的武器和宠物都有了，尽情挖矿吧！'];
    const heldWeapon = attackerOf(this.getHeldStack());
    if (!heldWeapon) return null;
    const canBuy = affordableCount(purchase) > 0;
    if (canBuy) return [`钱够了，去商店买${purchase.Name}`, this.buttonToReachShop(purchase)];
    return this.hintToSaveFor(purchase, heldWeapon);
  }

  /** Leads the player to the ore that pays best, and then tells them to mine there. */
  private hintToSaveFor(purchase: AttackerRow, heldWeapon: AttackerRow): GuideHint {
    const ore = this.markOre(bestOreIndex(heldWeapon.Atk, purchase.CoinType));
    return this.hintToReachOre(ore, heldWeapon) ?? this.hintToMine(purchase);
  }

  private hintToHold(type: GodGoodsType, goods: AttackerRow): GuideHint {
    const { ID, Name } = goods;
    const { m_bagList } = this.view.m_gameUI.m_bagList;
    const bagIndex = GameData.inst.getBag().findIndex((entry) => entry.type === type && entry.id === ID);
    const purpose = type === GodGoodsType.Pet ? '带它去挖矿' : '拿在手上';
    return [`点背包里的${Name}，${purpose}`, m_bagList.rowAt(bagIndex)];
  }

  private hintToMine({ Name, CoinNum, CoinType }: AttackerRow): GuideHint {
    const isBeginner = COIN_NAMES.every((_, type) => GameData.inst.getCash(type) < BEGINNER_COIN_LIMIT);
    // The exact number, because the counters' short format ("3万") would not change for minutes.
    const progress = `${GameData.inst.getCash(CoinType)}/${CoinNum}`;
    return [`按住挖矿，攒钱买${Name} ${progress}`, isBeginner ? this.view.m_gameUI.m_atkBtn : null];
  }

  /** The ores are in the scene in the order of their table. */
  private oreAt(tableIndex: number): Mineral | undefined {
    return this.view.m_game.childrenOf(Mineral)[tableIndex];
  }

  private markOre(tableIndex: number): Mineral | null {
    this.oreMarker.targetOre = this.oreAt(tableIndex) ?? null;
    return this.oreMarker.targetOre;
  }

  /** Returns null if the held weapon or pet can already hit the ore from here. */
  private hintToReachOre(ore: Mineral | null, { AtkDis: range }: AttackerRow): GuideHint | null {
    const [role] = this.view.m_game.childrenOf(RoleComp);
    if (!role || !ore) return null;
    // A pet always faces right when it is placed.
    const facing = this.isPetHeld ? 1 : role.scaleX;
    return isInAttackRange(ore, role.x, facing, range) ? null : this.hintToWalkTo(ore, role);
  }

  private hintToWalkTo(ore: Mineral, role: RoleComp): GuideHint {
    const direction = ore.x > role.x ? '往右走' : '往左走';
    const coinName = COIN_NAMES[ore.m_coinType.selectedIndex];
    const fasterButton = this.isGoButtonFaster(ore, role) ? this.view.m_gameUI.m_goBtn : null;
    return [`${direction}，去挖${coinName}`, fasterButton];
  }

  /** The "go" button leads to an ore of its own choice, which may be closer to the wanted one than the player. */
  private isGoButtonFaster(ore: Mineral, role: RoleComp): boolean {
    const goButtonOre = this.oreAt(goButtonOreIndex(this.getHeldStack()));
    if (!goButtonOre) return false;
    return Math.abs(goButtonOre.x - ore.x) + ore.width < Math.abs(ore.x - role.x);
  }

  private buttonToReachShop(purchase: AttackerRow): DisplayObject {
    const { m_game, m_gameUI } = this.view;
    const isWeapon = TableMgr.inst.sys_Weapon.getArr().includes(purchase);
    const shop = isWeapon ? m_game.m_wpBtn : m_game.m_petBtn;
    const isInSight = shop.convertPointTo(m_gameUI, { x: 0, y: 0 }).x >= 0;
    return isInSight ? shop : m_gameUI.m_goHomeBtn;
  }
}

/** Returns the table row of the held weapon or pet, or nothing for food. */
function attackerOf(heldStack: TypedStack | null): AttackerRow | undefined {
  const goods = heldStack ? goodsOf(heldStack) : undefined;
  return goods && 'Atk' in goods ? goods : undefined;
}
