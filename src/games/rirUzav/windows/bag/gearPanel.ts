import { GameData } from '#savedata/GameData';
import { spend } from '#savedata/spend';
import { showAffordability } from '#shell/controls/showAffordability';
import type { Gear } from '../../gear.ts';
import { raise, unlock } from '../../gear.ts';
import { needsOf, pay, tellProgress } from '../../requirements.ts';
import type { RodComp, SkillComp } from '../../ui/GameRirUzav.gen.ts';

/** The pages of the panels for rods and skills. */
enum Owned {
  Yes = 0,
  No = 1,
  /** At its highest level. */
  Top = 2,
}

/** What a rod or a skill does, and what it takes to get further with it. */
export function showGear(panel: RodComp | SkillComp, gear: Gear): void {
  const { id, level, maxLevel } = gear;
  const shown = Math.max(1, level);
  panel.m_unlock.selectedIndex = level === 0 ? Owned.No : level < maxLevel ? Owned.Yes : Owned.Top;
  panel.m_levelTF.text = `${shown}/${maxLevel}`;
  panel.m_atkTF.text = `${gear.powerAt(id, shown)}`;
  const cost = gear.costAt(id, shown);
  panel.m_costTF.text = `升级消耗：${cost}`;
  showAffordability(panel.m_purse, cost, GameData.inst.RirUzavCoin);
  panel.m_needTF.text = tellNeeds(gear.needs);
}

/** Two on a line. */
const tellNeeds = (list: readonly number[]): string =>
  needsOf(list)
    .map((need, i) => `${tellProgress(need)}${i % 2 ? '\n' : '　'}`)
    .join('')
    .trim();

/** Who lacks something hears of a video instead. */
export function buy(gear: Gear, offerVideo: () => void): void {
  if (pay(gear.needs)) unlock(gear);
  else offerVideo();
}

export function buyLevel(gear: Gear, offerVideo: (coin: number) => void): void {
  const coin = gear.costAt(gear.id, gear.level);
  if (spend(GameData.inst, 'RirUzavCoin', coin)) raise(gear);
  else offerVideo(coin);
}
