import { TableMgr } from '#core/TableMgr';
import { driver, runFor } from '#engine';
import { GameData } from '#savedata/GameData';
import { MiningItemType } from '#savedata/parts/Mining';
import { WindowMgr } from '#shell/window/WindowMgr';
import { click, runUntilPressable, tapAt } from '#tests/harness/fingers';
import { setHeldKeys } from '#tests/harness/keys';
import { startGame } from '#tests/harness/startGame';
import { oreOf, toolInHand, toolOf } from '../../../src/games/mining/bag.ts';
import content from '../../../src/games/mining/content/mining.ts';
import { MiningGameWnd } from '../../../src/games/mining/MiningGameWnd.ts';
import { bestOpenMine } from '../../../src/games/mining/mines.ts';
import { nextStep } from '../../../src/games/mining/nextStep.ts';
import type { Diary, PlayStyle } from '../Diary.ts';
import { playFor } from '../Diary.ts';

const [A, D, J] = [65, 68, 74] as const;
/** He turns around after so many looks. */
const TURN_AFTER = 40;
/** Who has got nothing for so long goes to another place. */
const STUCK_MS = 10_000;

interface Player extends PlayStyle {
  /** Watches a video for the diamond pickaxe. */
  readonly isSly?: boolean;
  /** What he had when he began, if not only the first pickaxe. */
  readonly began?: string;
}

export const game = () => WindowMgr.Instance.getOpenWindow(MiningGameWnd)!.view;

/** By the lift; there all begins at the surface. */
function rideTo(mine: number): void {
  click('MiningGameWnd/mapBtn');
  click(`MiningLevelWindow/lvBtn${mine}`);
  runFor(500);
}

const here = () => game().m_mapCtrl.selectedIndex + 1;

/** The counter that buys stands at the left end, the shop at the right one. */
function walkToCounter(way: typeof A | typeof D): void {
  rideTo(here());
  setHeldKeys(way);
  runFor(1800);
  setHeldKeys();
  click('MiningGameWnd/jhBtn');
}

function sell(): void {
  walkToCounter(A);
  click('MiningSellConfirmWindow/yesBtn');
  click('MiningSellRewardWindow/okBtn');
}

function buy(name: string, button = 'buyBtn'): void {
  walkToCounter(D);
  runUntilPressable('MiningShopWindow/shop/closeBtn');
  const row = `MiningShopWindow/shopList/${name}`;
  // Passes are there twice: only the one for coins shows a price.
  const { x, y } = driver.find(`${row}/priceTF`) ?? driver.find(row)!;
  tapAt({ x: x + 9, y: y + 9 });
  click(`MiningToolBuyWindow/${button}`);
  click('MiningShopWindow/shop/closeBtn');
}

export function play(minutes: number, { decisionIntervalMs, actShare, isSly, began }: Player): Diary {
  startGame('Mining', content);
  const first = TableMgr.inst.sys_MiningTools.getArr().find(({ Name }) => Name === began);
  if (first) GameData.inst.addMiningBag(MiningItemType.Tools, first.ID, 1);
  if (isSly) buy('纯钻石镐', 'videoBtn');
  const milestones = () => {
    const things = GameData.inst.MiningBag.map((entry) => (toolOf(entry) ?? oreOf(entry))?.Name ?? '');
    return [...things, `mine ${here()}`];
  };
  return playFor(minutes, { decisionIntervalMs, act: digger({ decisionIntervalMs, actShare }), milestones });
}

/** What somebody does at each look: digs down in a zigzag, and does what brings him further as soon as he can. */
export function digger({ decisionIntervalMs, actShare }: PlayStyle): () => void {
  let [looks, poor, worth] = [0, 0, 0];
  return () => {
    setHeldKeys();
    const step = nextStep();
    if (step?.act === 'equip') click(`MiningGameWnd/bagList/${step.tool.Name}`);
    else if (step?.act === 'buy') buy(step.tool.Name);
    else if (step?.act === 'sell') sell();
    const mine = bestOpenMine(toolInHand()?.Atk ?? 0);
    const bag = GameData.inst.MiningBag.reduce((sum, { num }) => sum + num, 0);
    poor = bag === worth ? poor + decisionIntervalMs : 0;
    worth = bag;
    if (mine !== here() || poor > STUCK_MS) {
      rideTo(mine);
      poor = 0;
    }
    looks++;
    const way = Math.floor(looks / TURN_AFTER) % 2 ? A : D;
    setHeldKeys(way, ...(Math.random() < actShare ? [J] : []));
  };
}

export const steady: PlayStyle = { decisionIntervalMs: 200, actShare: 1 };
