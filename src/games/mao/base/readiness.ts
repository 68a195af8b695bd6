import { packageLoad, pictureOf } from '../goods/goods.ts';
import type { MapWnd } from '../ui/DovaVev.gen.ts';
import { carriedBullets, heldArms, nextNeed } from './supplies.ts';

const warnings = {
  gun: '还没有枪！先去军火店挑一把吧',
  wear: '枪还在仓库里，先去装备上',
  bullets: '子弹不够！先去军火店买一些',
  pack: '子弹还在仓库里，先放进背包',
} as const;

/** What the cat goes with, and what it had better fetch first. */
export function showReadiness({ m_gun, m_gunIcon, m_bullets, m_load, m_warning, m_ready }: MapWnd): void {
  const need = nextNeed();
  const [arm] = heldArms();
  m_gunIcon.icon = pictureOf(arm?.Icon);
  m_gun.text = arm?.Name ?? '空手';
  m_bullets.text = String(arm ? carriedBullets(arm) : 0);
  m_load.text = packageLoad();
  m_ready.selectedPage = need ? 'no' : 'yes';
  m_warning.text = need ? warnings[need] : '';
}
