import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import { carriedBulletsFor, equippedWeapons } from '../goods/ammunition.ts';
import { formatPackageWeight, pictureUrl } from '../goods/goods.ts';
import { damagePerSecondOf } from '../goods/guns.ts';
import { MaoConst } from '../goods/MaoConst.ts';
import { armourBonus, isMechaWorn } from '../goods/worn.ts';
import type { MapWnd } from '../ui/DovaVev.gen.ts';
import { nextFightRequirement } from './nextStep.ts';

/** The texts of the warnings, by what the player should get first. */
const warningTexts = {
  gun: '还没有枪！先去军火店挑一把吧',
  wear: '枪还没拿在手上，先去装备上',
  bullets: '子弹不够！先去军火店买一些',
  pack: '子弹还在仓库里，先放进背包',
  coins: '金币不够！卖掉战利品，或去战场开箱子',
  bare: '没穿护甲容易倒下！军火店有头盔和护甲',
  armour: '首领下手很重！先备好头盔和护甲',
  better: '首领下手很重！换上更好的头盔和护甲吧',
  medicine: '首领不好惹！背包里多带几个医疗包',
  firepower: '首领血量过万！换把火力更猛的枪吧',
} as const;

/**
 * With less than this, a boss is hard to defeat. `healing` is a multiple of the maximum hit points, `firepower` the
 * damage per second.
 */
const MIN_STRENGTH_FOR_BOSS = { defence: 0.25, healing: 3, firepower: 250 } as const;

/** Shows the cat's weapon, bullets and package weight, and warns if something important is missing. */
export function showReadiness(
  { m_gun, m_gunIcon, m_bullets, m_load, m_warning, m_ready }: MapWnd,
  isForBoss: boolean,
): void {
  const warning = nextFightRequirement() ?? (isForBoss ? bossWarning() : soldierWarning());
  const [weapon] = equippedWeapons();
  m_gunIcon.icon = pictureUrl(weapon?.Icon);
  m_gun.text = weapon?.Name ?? '空手';
  m_bullets.text = String(weapon ? carriedBulletsFor(weapon) : 0);
  m_load.text = formatPackageWeight();
  m_ready.selectedPage = warning ? 'no' : 'yes';
  m_warning.text = warning ? warningTexts[warning] : '';
}

function soldierWarning(): keyof typeof warningTexts | null {
  return isMechaWorn() || armourBonus().defence > 0 ? null : 'bare';
}

/** Warns about the first thing that is too weak for a boss. With the mecha, the cat is always strong enough. */
function bossWarning(): keyof typeof warningTexts | null {
  if (isMechaWorn()) return null;
  const { defence, healing, firepower } = MIN_STRENGTH_FOR_BOSS;
  if (armourBonus().defence < defence) return isFullyDressed() ? 'better' : 'armour';
  if (healingOfCarriedDrugs() < healing) return 'medicine';
  const areWeaponsTooWeak = equippedWeapons().every((weapon) => damagePerSecondOf(weapon) < firepower);
  return areWeaponsTooWeak ? 'firepower' : null;
}

function isFullyDressed(): boolean {
  const { HelmetID, ClothingID } = GameData.inst.WearEq;
  return Boolean(HelmetID && ClothingID);
}

/** Hit points that all drugs in the package can heal, as a multiple of the cat's basic hit points. */
function healingOfCarriedDrugs(): number {
  return GameData.inst.getPackageDrugs().reduce((sum, { id, num }) => {
    const { Hp = 0, HpR = 0 } = TableMgr.inst.sys_Drug.getData(id) ?? {};
    const healingPerPiece = HpR + Hp / MaoConst.BaseHp;
    return sum + num * healingPerPiece;
  }, 0);
}
