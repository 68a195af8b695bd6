import { TableMgr } from '#core/TableMgr';
import { driver, runFor } from '#engine';
import { GameData } from '#savedata/GameData';
import { MiningItemType } from '#savedata/parts/Mining';
import { WindowMgr } from '#shell/window/WindowMgr';
import { click, runUntilPressable, tapAt } from '#tests/harness/fingers';
import { setHeldKeys } from '#tests/harness/keys';
import { startGame } from '#tests/harness/startGame';
import { equippedTool, oreOf, toolOf } from '../../../src/games/mining/bag.ts';
import content from '../../../src/games/mining/content/mining.ts';
import { MiningGameWnd } from '../../../src/games/mining/MiningGameWnd.ts';
import { bestOpenMineForAttack } from '../../../src/games/mining/mines.ts';
import { nextUpgradeStep } from '../../../src/games/mining/nextStep.ts';
import type { Diary, PlayStyle } from '../Diary.ts';
import { playFor } from '../Diary.ts';

const [A, D, J] = [65, 68, 74] as const;
/** The player turns around after this number of decisions. */
const DECISIONS_PER_DIRECTION = 40;
/** After this time without ore, the player starts again in a new mine. */
const STUCK_TIMEOUT_MS = 10_000;

interface DiggerStyle extends PlayStyle {
  /** Starts by watching a video for the diamond pickaxe. */
  readonly hasVideoPickaxe?: boolean;
  /** A tool that the player has from the start, in addition to the first pickaxe. */
  readonly startTool?: string;
}

export const gameView = () => WindowMgr.Instance.getOpenWindow(MiningGameWnd)!.view;

/** Takes the lift. The player arrives at the surface of a new mine. */
function takeLiftTo(mine: number): void {
  click('MiningGameWnd/mapBtn');
  click(`MiningLevelWindow/lvBtn${mine}`);
  runFor(500);
}

const currentMine = () => gameView().m_mapCtrl.selectedIndex + 1;

/** Takes the lift to the surface. Walks to the left end to sell ore, or to the right end to open the shop. */
function walkToCounter(directionKey: typeof A | typeof D): void {
  takeLiftTo(currentMine());
  setHeldKeys(directionKey);
  runFor(1800);
  setHeldKeys();
  click('MiningGameWnd/jhBtn');
}

function sellOre(): void {
  walkToCounter(A);
  click('MiningSellConfirmWindow/yesBtn');
  click('MiningSellRewardWindow/okBtn');
}

function buyItem(name: string, button = 'buyBtn'): void {
  walkToCounter(D);
  runUntilPressable('MiningShopWindow/shop/closeBtn');
  const row = `MiningShopWindow/shopList/${name}`;
  // The shop lists each pass twice. Only the one for coins shows a price.
  const { x, y } = driver.find(`${row}/priceTF`) ?? driver.find(row)!;
  tapAt({ x: x + 9, y: y + 9 });
  click(`MiningToolBuyWindow/${button}`);
  click('MiningShopWindow/shop/closeBtn');
}

export function play(
  minutes: number,
  { decisionIntervalMs, actShare, hasVideoPickaxe, startTool }: DiggerStyle,
): Diary {
  startGame('Mining', content);
  const startToolRow = TableMgr.inst.sys_MiningTools.getArr().find(({ Name }) => Name === startTool);
  if (startToolRow) GameData.inst.addMiningBag(MiningItemType.Tools, startToolRow.ID, 1);
  if (hasVideoPickaxe) buyItem('纯钻石镐', 'videoBtn');
  const milestones = () => {
    const itemNames = GameData.inst.MiningBag.map((entry) => (toolOf(entry) ?? oreOf(entry))?.Name ?? '');
    return [...itemNames, `mine ${currentMine()}`];
  };
  return playFor(minutes, {
    decisionIntervalMs,
    act: createDigger({ decisionIntervalMs, actShare }),
    milestones,
  });
}

/**
 * Returns a function that makes one decision. The player digs down in a zigzag. They sell ore, buy tools and equip them
 * as soon as this is useful.
 */
export function createDigger({ decisionIntervalMs, actShare }: PlayStyle): () => void {
  let [decisions, msWithoutOre, lastItemCount] = [0, 0, 0];
  return () => {
    setHeldKeys();
    const step = nextUpgradeStep();
    if (step?.action === 'equip') click(`MiningGameWnd/bagList/${step.tool.Name}`);
    else if (step?.action === 'buy') buyItem(step.tool.Name);
    else if (step?.action === 'sell') sellOre();
    const mine = bestOpenMineForAttack(equippedTool()?.Atk ?? 0);
    const itemCount = GameData.inst.MiningBag.reduce((sum, { num }) => sum + num, 0);
    msWithoutOre = itemCount === lastItemCount ? msWithoutOre + decisionIntervalMs : 0;
    lastItemCount = itemCount;
    if (mine !== currentMine() || msWithoutOre > STUCK_TIMEOUT_MS) {
      takeLiftTo(mine);
      msWithoutOre = 0;
    }
    decisions++;
    const directionKey = Math.floor(decisions / DECISIONS_PER_DIRECTION) % 2 ? A : D;
    setHeldKeys(directionKey, ...(Math.random() < actShare ? [J] : []));
  };
}

export const steady: PlayStyle = { decisionIntervalMs: 200, actShare: 1 };
