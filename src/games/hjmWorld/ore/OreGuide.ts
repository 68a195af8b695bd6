import type { HjmWorldOre, HjmWorldTool } from '#core/rows/hjmWorld';
import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import type { Stack } from '#savedata/stacks';
import { countOf } from '#savedata/stacks';
import type { GuideHint } from '#shell/effects/Guide';
import { Guide } from '#shell/effects/Guide';
import { soloBelongings } from '../Belongings.ts';
import { HJMW_ORE_KEEP_KINDS, HJMW_ORE_KEEP_NUM } from '../constants.ts';
import { missingOresFor } from '../crafting.ts';
import { nextWeaponToCraft } from '../hud/nextStep.ts';
import type { OreGameUI } from '../ui/GameHjmWorld.gen.ts';
import { totalPriceOf } from './miningReward.ts';

const VISIBLE_LINES_BELOW_PLAYER = 4;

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

  /** Sends the player home when they have enough ore for the next weapon, or when there is no more of it below. */
  protected override nextHint(): GuideHint | null {
    const { m_atkBtn, m_pauseBtn } = this.ui;
    if (GameData.inst.HjmMiningBag.length === 0) return ['按住镐头，挖开脚下的矿', m_atkBtn];
    const depth = this.getDepth();
    const weapon = nextWeaponToCraft(soloBelongings);
    const goals = weapon ? miningGoalsFor(weapon) : null;
    if (goals?.every(isReached)) return this.hintForReachedGoals(goals, depth.mapId);
    if (depth.isAtShaftBottom) return ['挖到矿底了！带着矿石回家结算', m_pauseBtn];
    if (!weapon || !goals) return null;
    const missingOre = findOreOutOfReach(goals, depth);
    return missingOre
      ? [`再往下没有${missingOre}了，先回家结算`, m_pauseBtn]
      : [describeProgress(weapon, goals, depth)];
  }

  /**
   * The player can bring home only a few kinds of ore from each mine, chosen at random. If they have dug more kinds than
   * that, the hint first sends them to the mine that allows the most kinds. They lose no ore in the lift.
   */
  private hintForReachedGoals(goals: readonly MiningGoal[], mapId: number): GuideHint {
    const { m_levelBtn: liftButton, m_pauseBtn } = this.ui;
    const keptKinds = HJMW_ORE_KEEP_KINDS[mapId - 1] ?? 0;
    const maxKeptKinds = Math.max(...HJMW_ORE_KEEP_KINDS);
    const canLoseNeededOre = !areAllMoney(goals) && GameData.inst.HjmMiningBag.length > keptKinds;
    if (!canLoseNeededOre) return ['这趟挖够了，回家结算', m_pauseBtn];
    if (keptKinds === maxKeptKinds) return [`挖够了！随机带回${keptKinds}种，回家结算`, m_pauseBtn];
    return [`挖够了！这里只带回${keptKinds}种，去高级矿洞能带回${maxKeptKinds}种`, liftButton];
  }
}

interface MiningGoal {
  readonly name: string;
  /** Ore from this trip, or coins. */
  readonly currentCount: number;
  readonly requiredCount: number;
  /** Missing if the goal is money. */
  readonly oreId?: number;
}

/**
 * Returns the missing ores for a weapon, but never more than the player can keep from one trip. If no ore is missing,
 * the goal is money, because surplus ore is sold.
 */
function miningGoalsFor(weapon: HjmWorldTool): readonly MiningGoal[] {
  const minedOres = GameData.inst.HjmMiningBag;
  const missingOres = missingOresFor(weapon, soloBelongings);
  if (missingOres.length === 0) return [moneyGoalFor(weapon, minedOres)];
  return missingOres.map(({ material, requiredCount, ownedCount }) => ({
    name: material.Name,
    currentCount: countOf(minedOres, material.ID),
    requiredCount: Math.min(HJMW_ORE_KEEP_NUM, requiredCount - ownedCount),
    oreId: material.ID,
  }));
}

/** Surplus ore counts as coins, because it is certain to be sold. The rest may be kept. */
function moneyGoalFor(weapon: HjmWorldTool, minedOres: readonly Stack[]): MiningGoal {
  const surplusOres = minedOres.map(({ id, num }) => ({ id, num: Math.max(0, num - HJMW_ORE_KEEP_NUM) }));
  return {
    name: '金币',
    currentCount: soloBelongings.coins + totalPriceOf(surplusOres),
    requiredCount: weapon.MaterialCoin ?? 0,
  };
}

const isReached = ({ currentCount, requiredCount }: MiningGoal) => currentCount >= requiredCount;
const areAllMoney = (goals: readonly MiningGoal[]) => goals.every(({ oreId }) => oreId === undefined);

/** Returns the name of a needed ore that this mine lacks, or null if the player can still get closer to a goal here. */
function findOreOutOfReach(goals: readonly MiningGoal[], depth: Depth): string | null {
  const unmetGoals = goals.filter((goal) => !isReached(goal));
  const areAllOutOfReach = unmetGoals.every((goal) => isOutOfReach(goal, depth));
  return areAllOutOfReach ? (unmetGoals[0]?.name ?? null) : null;
}

/** The player can't climb back up to ore in the lines above. Money can be earned in every line. */
function isOutOfReach({ oreId }: MiningGoal, { line, mapId }: Depth): boolean {
  const isMoney = oreId === undefined;
  return !isMoney && line > mineLinesWithOre(oreId, mapId).DownLine;
}

function describeProgress(weapon: HjmWorldTool, goals: readonly MiningGoal[], depth: Depth): string {
  const progress = goals.map((goal) => describeGoal(goal, depth)).join('　');
  if (areAllMoney(goals)) return `${weapon.Name}：${progress}`;
  // Which ores the player may keep is random, so the hint doesn't promise them.
  return `挖到：${progress}　随机带回${HJMW_ORE_KEEP_KINDS[depth.mapId - 1]}种`;
}

function describeGoal(
  { name, currentCount, requiredCount, oreId }: MiningGoal,
  { line, mapId }: Depth,
): string {
  const linesToOre = oreId ? mineLinesWithOre(oreId, mapId).UpLine - line : 0;
  const distanceText = linesToOre > VISIBLE_LINES_BELOW_PLAYER ? `（再下${linesToOre}层）` : '';
  // More isn't needed, or can't be kept.
  const usefulCount = Math.min(currentCount, requiredCount);
  // The no-break space keeps the name and the numbers on the same line.
  return `${name}\u00a0${usefulCount}/${requiredCount}${distanceText}`;
}

/** Returns the first and the last line of a mine that contain an ore. */
function mineLinesWithOre(oreId: number, mapId: number): Pick<HjmWorldOre, 'UpLine' | 'DownLine'> {
  const row = TableMgr.inst.sys_HjmWorldOre
    .getArr()
    .find(({ MapId, Resource }) => MapId === mapId && Resource.startsWith(`${oreId}&`));
  return row ?? { UpLine: 0, DownLine: Infinity };
}
