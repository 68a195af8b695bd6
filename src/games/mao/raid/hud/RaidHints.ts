import { TableMgr } from '#core/TableMgr';
import { Utils } from '#core/Utils';
import { Script } from '#engine';
import { GameData } from '#savedata/GameData';
import { isWeapon } from '../../goods/ammunition.ts';
import { isMelee } from '../../goods/guns.ts';
import type { ShootGameUI } from '../../ui/DovaVev.gen.ts';
import { canCarry, wouldNewGunDestroyAccessories } from '../loot/pickUp.ts';
import type { Raid } from '../Raid.ts';
import type { AttackProblem } from '../weapons/Guns.ts';

/** The hints tell the player to run from a boss that is closer. */
const BOSS_WARNING_RANGE_PX = 420;

/** With this many enemies or fewer, the hints suggest crates first, because the last kill ends the raid. */
const MAX_ENEMIES_FOR_LOOT_HINT = 2;
/** With less free weight in the package, hardly any item fits. */
const MIN_FREE_WEIGHT_FOR_LOOT_HINT = 5;

/** Share of the maximum hit points below which the hints suggest a drug. */
const LOW_HP_SHARE = 0.4;

/** The texts of the hints, by situation. */
const hintTexts = {
  heal: '血不多了，点绷带治疗',
  take: '点一下，装进背包',
  close: '没有能拿的了，关上箱子吧',
  heavy: '剩下的太重拿不动，关上箱子吧',
  flee: '首领逼近，边跑边打',
  open: '点小手，打开箱子',
  gun: '没有武器，跟着黄箭头找箱子',
  packed: '武器还在背包里，打开背包装备',
  bullets: '没子弹了，跟着黄箭头找箱子',
  change: '没子弹了，点一下另一件武器',
  rounds: '正在换弹，点一下枪就装好',
  fire: '敌人在射程内，按住开火',
  strike: '面朝敌人贴近，连点攻击键',
  home: '手里没武器可用，点暂停回家补给',
  search: '跟着红箭头找敌人',
  loot: '快打完了！先跟着黄箭头开箱子',
} as const;

type HintKey = keyof typeof hintTexts;

/** Shows the number of enemies and a hint for the next action. */
export class RaidHints extends Script<ShootGameUI> {
  constructor(private readonly raid: Raid) {
    super();
  }

  override update(): void {
    this.owner.m_aliveNum.text = `${this.raid.m_enemyList.length}`;
    this.owner.m_hint.text = hintTexts[this.nextHint];
  }

  private get nextHint(): HintKey {
    return this.emergencyHint ?? this.openCrateHint ?? this.fightHint ?? this.searchHint;
  }

  private get emergencyHint(): HintKey | null {
    const hasNoGun = this.attackProblem === 'gun';
    if (this.canHeal) return 'heal';
    if (hasNoGun && GameData.inst.Package.goods.some(isWeapon)) return 'packed';
    return this.isBossNear ? 'flee' : null;
  }

  /** What to do with the crate that the player is looking into, unless a fight is more urgent. */
  private get openCrateHint(): HintKey | null {
    const isPanelOpen = this.owner.m_GoodsComp.visible;
    if (!isPanelOpen || (this.canFight && this.hasLowHp)) return null;
    const goods = this.raid.crates.m_nearGoods?.goods ?? [];
    if (goods.some(canCarry)) return 'take';
    return goods.length ? 'heavy' : 'close';
  }

  private get fightHint(): HintKey | null {
    if (!this.canFight || this.canSpareLastSoldier) return null;
    return this.attackProblem ?? (this.raid.hero.comp.isHoldingBlade ? 'strike' : 'fire');
  }

  /** Where to go while the cat can't fight, or doesn't have to yet. */
  private get searchHint(): HintKey {
    const { m_nearGoods: nearCrate } = this.raid.crates;
    if (nearCrate && !nearCrate.wasOpened) return 'open';
    if (this.canFindNoWeapon) return canEquipCarriedBlade() ? 'packed' : 'home';
    if (this.shouldLootFirst) return 'loot';
    return this.attackProblem ?? 'search';
  }

  /** Whether the cat needs a gun or bullets, but all crates are open already. */
  private get canFindNoWeapon(): boolean {
    const { attackProblem } = this;
    const isUnarmed = attackProblem === 'gun' || attackProblem === 'bullets';
    return isUnarmed && !this.raid.crates.nearestUnopenedCrate;
  }

  /** For each problem, there is a hint with the same key. */
  private get attackProblem(): AttackProblem | null {
    return this.raid.hero.guns.attackProblem;
  }

  /** Whether an enemy is in range and the gun is ready, or will be after reloading. */
  private get canFight(): boolean {
    const hasTarget = this.raid.hero.aim.m_aimEnemy !== null;
    return hasTarget && (!this.attackProblem || this.attackProblem === 'rounds');
  }

  /** Whether few enemies are left and an unopened crate could still fill the package. */
  private get shouldLootFirst(): boolean {
    const { m_enemyList, crates } = this.raid;
    const { weightHas, weightMax } = GameData.inst.Package;
    const freeWeight = weightMax - weightHas;
    return (
      m_enemyList.length <= MAX_ENEMIES_FOR_LOOT_HINT &&
      freeWeight > MIN_FREE_WEIGHT_FOR_LOOT_HINT &&
      crates.nearestUnopenedCrate !== null
    );
  }

  /** Whether the last enemy can wait until all crates are open: a soldier that hasn't hurt the cat much. */
  private get canSpareLastSoldier(): boolean {
    const { m_enemyList } = this.raid;
    const isOnlySoldierLeft = m_enemyList.length <= 1 && !m_enemyList[0]?.BossData;
    return isOnlySoldierLeft && this.shouldLootFirst && !this.hasLowHp;
  }

  private get hasLowHp(): boolean {
    const { value, max } = this.owner.m_hpBar;
    return value < max * LOW_HP_SHARE;
  }

  private get canHeal(): boolean {
    return this.hasLowHp && GameData.inst.getPackageDrugs().length > 0;
  }

  private get isBossNear(): boolean {
    const { comp: cat } = this.raid.hero;
    const bosses = this.raid.m_enemyList.filter(({ BossData }) => BossData !== null);
    return bosses.some(({ X, Y }) => Utils.GetDistance(X, Y, cat.x, cat.y) < BOSS_WARNING_RANGE_PX);
  }
}

/** Whether the package contains a melee weapon that can be equipped without losing accessories. */
function canEquipCarriedBlade(): boolean {
  const carriedWeapons = GameData.inst.Package.goods
    .filter(isWeapon)
    .flatMap(({ id }) => TableMgr.inst.sys_MaoGun.getData(id) ?? []);
  return !wouldNewGunDestroyAccessories() && carriedWeapons.some(isMelee);
}
