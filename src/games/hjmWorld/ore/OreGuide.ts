import type { HjmWorldOre, HjmWorldTool } from '#core/rows/hjmWorld';
import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import { countOf } from '#savedata/stacks';
import type { GuideHint } from '#shell/effects/Guide';
import { Guide } from '#shell/effects/Guide';
import { soloBelongings } from '../Belongings.ts';
import { HJMW_ORE_KEEP_KINDS, HJMW_ORE_KEEP_NUM } from '../constants.ts';
import { missingOresFor } from '../crafting.ts';
import { nextWeaponToCraft } from '../hud/nextStep.ts';
import { itemById } from '../items.ts';
import type { OreGameUI } from '../ui/GameHjmWorld.gen.ts';

const VISIBLE_LINES_BELOW = 4;

/** The player's position in a mine. */
export interface Depth {
  readonly mapId: number;
  readonly line: number;
  /** Whether the player has reached the bottom of the mine. */
  readonly isAtShaftBottom: boolean;
}

/** Hints in a mine: shows the progress towards the next weapon, and when to go home. */
export class OreGuide extends Guide {
  constructor(
    private readonly ui: OreGameUI,
    private readonly getDepth: () => Depth,
  ) {
    super(ui.m_hint, ui.m_hand);
  }

  protected override nextHint(): GuideHint | null {
    const { m_atkBtn, m_pauseBtn } = this.ui;
    if (GameData.inst.HjmMiningBag.length === 0) return ['按住镐头，挖开脚下的矿', m_atkBtn];
    const { mapId, line, isAtShaftBottom } = this.getDepth();
    if (isAtShaftBottom) return ['挖到矿底了！带着矿石回家结算', m_pauseBtn];
    const weapon = nextWeaponToCraft(soloBelongings);
    if (!weapon) return null;
    const goals = miningGoalsFor(weapon);
    const unmetGoals = goals.filter(({ owned, required }) => owned < required);
    // The player can't climb back up, so ores from lines above are out of reach.
    const passedOres = unmetGoals.filter(
      ({ oreId }) => oreId && line > lineRangeOfOre(oreId, mapId).DownLine,
    );
    if (passedOres.length === unmetGoals.length) {
      const text = passedOres[0] ? `再往下没有${passedOres[0].name}了，先回家结算` : '这趟挖够了，回家结算';
      return [text, m_pauseBtn];
    }
    const progress = goals.map(({ name, owned, required, oreId }) => {
      if (!oreId) return `${name} ${Math.min(owned, required)}/${required}`;
      const linesBelow = lineRangeOfOre(oreId, mapId).UpLine - line;
      return `${name} ${owned}${linesBelow > VISIBLE_LINES_BELOW ? `（再下${linesBelow}层）` : ''}`;
    });
    if (!goals.some(({ oreId }) => oreId)) return [`${weapon.Name}：${progress.join('　')}`];
    // Which ores the player may keep is random, so the hint doesn't promise them.
    return [`挖到：${progress.join('　')}　随机带回${HJMW_ORE_KEEP_KINDS[mapId - 1]}种`];
  }
}

interface MiningGoal {
  readonly name: string;
  readonly owned: number;
  readonly required: number;
  readonly oreId?: number;
}

/**
 * Returns the missing ores for a weapon, but never more than the player can keep from one trip. If no ore is missing,
 * the goal is money, because surplus ore is sold.
 */
function miningGoalsFor(weapon: HjmWorldTool): readonly MiningGoal[] {
  const mined = GameData.inst.HjmMiningBag;
  const missing = missingOresFor(weapon, soloBelongings);
  if (missing.length)
    return missing.map(({ material: { ID, Name }, required, owned: ownedCount }) => ({
      name: Name,
      owned: countOf(mined, ID),
      required: Math.min(HJMW_ORE_KEEP_NUM, required - ownedCount),
      oreId: ID,
    }));
  // Only the surplus is certain to be sold. The rest may be kept.
  const soldCount = (num: number) => Math.max(0, num - HJMW_ORE_KEEP_NUM);
  const coinsForOre = mined.reduce(
    (sum, { id, num }) => sum + soldCount(num) * (itemById(id)?.Price ?? 0),
    0,
  );
  return [{ name: '金币', owned: soloBelongings.coins + coinsForOre, required: weapon.MaterialCoin ?? 0 }];
}

/** Returns the first and the last line of a mine that contain an ore. */
function lineRangeOfOre(oreId: number, mapId: number): Pick<HjmWorldOre, 'UpLine' | 'DownLine'> {
  const matches = ({ MapId, Resource }: HjmWorldOre) => MapId === mapId && Resource.startsWith(`${oreId}&`);
  return TableMgr.inst.sys_HjmWorldOre.getArr().find(matches) ?? { UpLine: 0, DownLine: Infinity };
}
