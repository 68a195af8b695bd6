import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import { packageLoad, pictureOf } from '../goods/goods.ts';
import { firepower } from '../goods/guns.ts';
import { MaoConst } from '../goods/MaoConst.ts';
import { carriedBullets, heldArms } from '../goods/supplies.ts';
import { armour } from '../goods/worn.ts';
import type { MapWnd } from '../ui/DovaVev.gen.ts';
import { nextNeed } from './nextStep.ts';

const warnings = {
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

/** With less than this a boss is hardly to be beaten. Healing is in whole lives. */
const FOR_BOSS = { defence: 0.25, healing: 3, firepower: 250 } as const;

/** What the cat goes with, and what it had better fetch first. */
export function showReadiness(
  { m_gun, m_gunIcon, m_bullets, m_load, m_warning, m_ready }: MapWnd,
  isForBoss: boolean,
): void {
  const need = nextNeed() ?? (isForBoss ? needForBoss() : needForSoldiers());
  const [arm] = heldArms();
  m_gunIcon.icon = pictureOf(arm?.Icon);
  m_gun.text = arm?.Name ?? '空手';
  m_bullets.text = String(arm ? carriedBullets(arm) : 0);
  m_load.text = packageLoad();
  m_ready.selectedPage = need ? 'no' : 'yes';
  m_warning.text = need ? warnings[need] : '';
}

function needForSoldiers(): keyof typeof warnings | null {
  return GameData.inst.wearJJ || armour().defence > 0 ? null : 'bare';
}

function needForBoss(): keyof typeof warnings | null {
  if (GameData.inst.wearJJ) return null;
  const { HelmetID, ClothingID } = GameData.inst.WearEq;
  if (armour().defence < FOR_BOSS.defence) return HelmetID && ClothingID ? 'better' : 'armour';
  if (carriedHealing() < FOR_BOSS.healing) return 'medicine';
  return Math.max(...heldArms().map(firepower)) < FOR_BOSS.firepower ? 'firepower' : null;
}

function carriedHealing(): number {
  return GameData.inst.getPackageDrugs().reduce((sum, { id, num }) => {
    const { Hp = 0, HpR = 0 } = TableMgr.inst.sys_Drug.getData(id) ?? {};
    return sum + num * (HpR + Hp / MaoConst.BaseHp);
  }, 0);
}
