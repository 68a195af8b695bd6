import { TableMgr } from '#core/TableMgr';
import { Utils } from '#core/Utils';
import { Script } from '#engine';
import { GameData } from '#savedata/GameData';
import { isWeapon } from '../../goods/ammunition.ts';
import { GunType } from '../../goods/guns.ts';
import type { ShootGameUI } from '../../ui/DovaVev.gen.ts';
import { canCarry, wouldLoseAccessories } from '../loot/pickUp.ts';
import type { Raid } from '../Raid.ts';

/** The hints tell the player to run from a boss that is closer. */
const BOSS_WARNING_RANGE_PX = 420;

/** With this many enemies or fewer, the hints suggest crates first, because the last kill ends the raid. */
const FEW_ENEMIES = 2;
/** With less free weight in the package, hardly any item fits. */
const MIN_FREE_WEIGHT = 5;

/** Share of the maximum hit points below which the hints suggest a drug. */
const LOW_HP_SHARE = 0.4;

/** The texts of the hints. The keys say which situation they belong to. */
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

/** Shows the number of enemies and a hint for the next action. */
export class RaidHints extends Script<ShootGameUI> {
  constructor(private readonly raid: Raid) {
    super();
  }

  override update(): void {
    this.owner.m_aliveNum.text = `${this.raid.m_enemyList.length}`;
    this.owner.m_hint.text = hintTexts[this.nextHint];
  }

  private get nextHint(): keyof typeof hintTexts {
    const { raid, owner } = this;
    const { shortage } = raid.hero.guns;
    if (this.canHeal) return 'heal';
    if (shortage === 'gun' && GameData.inst.Package.goods.some(isWeapon)) return 'packed';
    if (this.isBossNear) return 'flee';
    const nearCrate = raid.crates.m_nearGoods;
    const canFight = raid.hero.aim.m_aimEnemy !== null && (!shortage || shortage === 'rounds');
    if (owner.m_GoodsComp.visible && !(canFight && this.isHurt)) {
      if (nearCrate?.goods.some(canCarry)) return 'take';
      return nearCrate?.goods.length ? 'heavy' : 'close';
    }
    if (canFight && !this.canSpareLastSoldier)
      return shortage ?? (raid.hero.comp.m_sk.selectedPage === 'melee' ? 'strike' : 'fire');
    if (nearCrate && !nearCrate.wasOpened) return 'open';
    const isUnarmed = shortage === 'gun' || shortage === 'bullets';
    if (isUnarmed && !raid.crates.nearestUnopened) return canEquipCarriedBlade() ? 'packed' : 'home';
    return this.shouldLootFirst ? 'loot' : (shortage ?? 'search');
  }

  /** Whether few enemies are left and an unopened crate could still fill the package. */
  private get shouldLootFirst(): boolean {
    const { m_enemyList, crates } = this.raid;
    const { weightHas, weightMax } = GameData.inst.Package;
    return (
      m_enemyList.length <= FEW_ENEMIES &&
      weightMax - weightHas > MIN_FREE_WEIGHT &&
      crates.nearestUnopened !== null
    );
  }

  /** Whether the last enemy can wait until all crates are open: a soldier that hasn't hurt the cat much. */
  private get canSpareLastSoldier(): boolean {
    const [lastEnemy, ...otherEnemies] = this.raid.m_enemyList;
    return this.shouldLootFirst && otherEnemies.length === 0 && !lastEnemy?.BossData && !this.isHurt;
  }

  private get isHurt(): boolean {
    const { value, max } = this.owner.m_hpBar;
    return value < max * LOW_HP_SHARE;
  }

  private get canHeal(): boolean {
    return this.isHurt && GameData.inst.getPackageDrugs().length > 0;
  }

  private get isBossNear(): boolean {
    const { x, y } = this.raid.hero.comp;
    return this.raid.m_enemyList.some(
      ({ BossData, X, Y }) => BossData !== null && Utils.GetDistance(X, Y, x, y) < BOSS_WARNING_RANGE_PX,
    );
  }
}

/** Whether the package contains a melee weapon that can be equipped without losing accessories. */
function canEquipCarriedBlade(): boolean {
  const { goods } = GameData.inst.Package;
  const isBlade = (id: number) => TableMgr.inst.sys_MaoGun.getData(id)?.GunType === GunType.Melee;
  return !wouldLoseAccessories() && goods.some((entry) => isWeapon(entry) && isBlade(entry.id));
}
