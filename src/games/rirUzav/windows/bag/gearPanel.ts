import { GameData } from '#savedata/GameData';
import { spend } from '#savedata/spend';
import { showAffordability } from '#shell/controls/showAffordability';
import type { Gear } from '../../gear.ts';
import { levelUpGear, unlockGear } from '../../gear.ts';
import { formatRequirementProgress, parseRequirements, tryToPay } from '../../requirements.ts';
import type { RodComp, SkillComp } from '../../ui/GameRirUzav.gen.ts';

/** The pages of the panels for rods and skills. */
enum PanelPage {
  Owned = 0,
  Locked = 1,
  MaxLevel = 2,
}

/** The level of a locked rod or skill is 0. Its panel shows the values of level 1. */
export const shownLevelOf = ({ level }: Gear): number => Math.max(1, level);

/** Shows what a rod or a skill does, and the price for unlocking or upgrading it. */
export function showGear(panel: RodComp | SkillComp, gear: Gear): void {
  const shownLevel = shownLevelOf(gear);
  const levelUpCost = gear.levelUpCostAt(shownLevel);
  panel.m_unlock.selectedIndex = panelPageFor(gear);
  panel.m_levelTF.text = `${shownLevel}/${gear.maxLevel}`;
  panel.m_atkTF.text = `${gear.powerAt(shownLevel)}`;
  panel.m_costTF.text = `升级消耗：${levelUpCost}`;
  showAffordability(panel.m_purse, levelUpCost, GameData.inst.RirUzavCoin);
  panel.m_needTF.text = formatRequirements(gear.unlockPrice);
}

function panelPageFor({ level, maxLevel }: Gear): PanelPage {
  if (level === 0) return PanelPage.Locked;
  return level < maxLevel ? PanelPage.Owned : PanelPage.MaxLevel;
}

/** Returns a text with two requirements per line. */
const formatRequirements = (flatPairs: readonly number[]): string =>
  parseRequirements(flatPairs)
    .map((requirement, i) => `${formatRequirementProgress(requirement)}${i % 2 ? '\n' : '　'}`)
    .join('')
    .trim();

/** Unlocks a rod or skill. If the player can't pay the price, `offerVideo` lets them watch a video instead. */
export function unlockOrOfferVideo(gear: Gear, offerVideo: () => void): void {
  if (tryToPay(gear.unlockPrice)) unlockGear(gear);
  else offerVideo();
}

export function levelUpOrOfferVideo(gear: Gear, offerVideo: (coin: number) => void): void {
  const coin = gear.levelUpCostAt(gear.level);
  if (spend(GameData.inst, 'RirUzavCoin', coin)) levelUpGear(gear);
  else offerVideo(coin);
}
