import type { AttackerRow } from '#core/rows/zezOzovud';
import { TableMgr } from '#core/TableMgr';
import type { DisplayObject } from '#engine';
import { GameData } from '#savedata/GameData';
import { GodGoodsType } from '#savedata/parts/ZezOzovud';
import type { TypedStack } from '#savedata/stacks';
import type { GuideHint } from '#shell/effects/Guide';
import { Guide } from '#shell/effects/Guide';
import { affordable, COIN_NAMES, goodsOf } from './goods.ts';
import { bestWeapon, busyPet, idlePet, nextWare } from './nextStep.ts';
import { OreMark } from './OreMark.ts';
import type { GameGodWnd, GoalPanel } from './ui/ZezOzovud.gen.ts';
import { Mineral, RoleComp } from './ui/ZezOzovud.gen.ts';
import { bestOre } from './yields.ts';
import { reaches } from './ZezOzovudMineralScript.ts';

/** Who has so many coins of any kind needs nobody to show him how to dig. */
const NEWCOMER_COINS = 5;

/** Tells over the scene what to do next, points there, and marks the ore that is worth most now. */
export class OreGuide extends Guide<GoalPanel> {
  private readonly mark: OreMark;

  constructor(
    private readonly view: GameGodWnd,
    private readonly inHand: () => TypedStack | null,
  ) {
    super(view.m_gameUI.m_goal.m_tf, view.m_gameUI.m_hand);
    this.mark = view.m_game.m_mark.addScript(new OreMark());
  }

  protected override nextHint(): GuideHint | null {
    const { owner } = this;
    this.mark.goal = null;
    const ware = nextWare();
    const use = this.useOfGoods();
    // How much is saved matters only while he is told to save.
    const isSaving = !use && ware !== undefined;
    owner.m_saving.selectedPage = isSaving ? 'yes' : 'no';
    if (isSaving) this.showSavings(ware);
    return use ?? this.wayTo(ware);
  }

  private showSavings(ware: AttackerRow): void {
    const { owner } = this;
    owner.m_coinType.selectedIndex = ware.CoinType;
    owner.m_bar.max = ware.CoinNum;
    owner.m_bar.value = Math.min(ware.CoinNum, GameData.inst.getCash(ware.CoinType));
  }

  /** What to do with a pet or a weapon that he has already. */
  private useOfGoods(): GuideHint | null {
    const { m_atkBtn } = this.view.m_gameUI;
    const hand = this.inHand();
    const held = strikingOf(hand);
    const [weapon, pet] = [bestWeapon(), idlePet()];
    if (held && hand?.type === GodGoodsType.Pet)
      return this.wayToOre(bestOre(held.Atk), held) ?? ['按一下，让它在这里挖矿', m_atkBtn];
    if (pet && pet.Atk > (busyPet()?.Atk ?? 0)) return this.take(GodGoodsType.Pet, pet);
    if (weapon && weapon.Atk > (held?.Atk ?? 0)) return this.take(GodGoodsType.WP, weapon);
    return null;
  }

  /** How to come by the next thing to buy. */
  private wayTo(ware: AttackerRow | undefined): GuideHint | null {
    if (!ware) return ['最强的武器和宠物都有了，尽情挖矿吧！'];
    const held = strikingOf(this.inHand());
    if (!held) return null;
    if (affordable(ware) > 0) return [`钱够了，去商店买${ware.Name}`, this.wayToShop(ware)];
    return this.wayToOre(bestOre(held.Atk, ware.CoinType), held) ?? this.dig(ware);
  }

  private take(type: GodGoodsType, goods: AttackerRow): GuideHint {
    const { ID, Name } = goods;
    const { m_bagList } = this.view.m_gameUI.m_bagList;
    const place = GameData.inst.getBag().findIndex((entry) => entry.type === type && entry.id === ID);
    const aim = type === GodGoodsType.Pet ? '带它去挖矿' : '拿在手上';
    return [`点背包里的${Name}，${aim}`, m_bagList.rowAt(place)];
  }

  private dig({ Name, CoinNum, CoinType }: AttackerRow): GuideHint {
    const isNew = COIN_NAMES.every((_, type) => GameData.inst.getCash(type) < NEWCOMER_COINS);
    // To the last coin: in ten thousands it would stand still for minutes.
    const saved = `${GameData.inst.getCash(CoinType)}/${CoinNum}`;
    return [`按住挖矿，攒钱买${Name} ${saved}`, isNew ? this.view.m_gameUI.m_atkBtn : null];
  }

  /** Nothing when what he holds can strike it from where he stands. A pet will look to the right there. */
  private wayToOre(place: number, { Atk, AtkDis }: AttackerRow): GuideHint | null {
    const { m_game, m_gameUI } = this.view;
    const [role] = m_game.childrenOf(RoleComp);
    const ores = m_game.childrenOf(Mineral);
    const ore = ores[place];
    if (!role || !ore) return null;
    this.mark.goal = ore;
    const isPet = this.inHand()?.type === GodGoodsType.Pet;
    if (reaches(ore, role.x, isPet ? 1 : role.scaleX, AtkDis)) return null;
    const way = ore.x - role.x;
    const goal = ores[TableMgr.inst.sys_Mineral.getArr().findIndex(({ Hp }) => isPet || Hp >= Atk)];
    const isFar = goal && Math.abs(goal.x - ore.x) + ore.width < Math.abs(way);
    const coins = COIN_NAMES[ore.m_coinType.selectedIndex];
    return [`${way > 0 ? '往右走' : '往左走'}，去挖${coins}`, isFar ? m_gameUI.m_goBtn : null];
  }

  private wayToShop(ware: AttackerRow): DisplayObject {
    const { m_game, m_gameUI } = this.view;
    const shop = TableMgr.inst.sys_Weapon.getArr().includes(ware) ? m_game.m_wpBtn : m_game.m_petBtn;
    const isInSight = shop.convertPointTo(m_gameUI, { x: 0, y: 0 }).x >= 0;
    return isInSight ? shop : m_gameUI.m_goHomeBtn;
  }
}

/** The weapon or the pet in hand. */
function strikingOf(hand: TypedStack | null): AttackerRow | undefined {
  const goods = hand ? goodsOf(hand) : undefined;
  return goods && 'Atk' in goods ? goods : undefined;
}
