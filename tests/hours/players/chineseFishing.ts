import type { ChineseFish } from '#core/rows/chineseFishing';
import { TableMgr } from '#core/TableMgr';
import { driver } from '#engine';
import { GameData } from '#savedata/GameData';
import { WindowMgr } from '#shell/window/WindowMgr';
import { clickFirstAvailable } from '#tests/harness/fingers';
import { setHeldKeys } from '#tests/harness/keys';
import { ChineseFishingGameWnd } from '../../../src/games/chineseFishing/ChineseFishingGameWnd.ts';
import { GOURD_ID, isFish, isTagged, pictureUrlOf } from '../../../src/games/chineseFishing/catches.ts';
import { FishingLevelWnd } from '../../../src/games/chineseFishing/FishingLevelWnd.ts';
import { ToolType } from '../../../src/games/chineseFishing/tools.ts';
import { Fish } from '../../../src/games/chineseFishing/ui/GameChineseFishing.gen.ts';
import { FishResultWnd } from '../../../src/games/chineseFishing/windows/FishResultWnd.ts';
import { RewardWnd } from '../../../src/games/chineseFishing/windows/RewardWnd.ts';
import { playFor } from '../Diary.ts';

const [LEFT_KEY, RIGHT_KEY, LINE_KEY] = [65, 68, 83];
/** If an unwanted fish is closer than this to the path of the hook, the path counts as blocked. */
const [HORIZONTAL_TOLERANCE_PX, VERTICAL_TOLERANCE_PX] = [20, 60] as const;

/** How often the player makes a decision, and whether they steer to the best fish or only lower the line. */
export interface PlayStyle {
  readonly decisionIntervalMs: number;
  readonly steersToFish: boolean;
}

const fishRowOf = ({ icon }: Fish): ChineseFish =>
  TableMgr.inst.sys_ChineseFish.getArr().find((kind) => pictureUrlOf(kind) === icon)!;

/** Returns the price of a catch in yuan. A gourd is more valuable than any fish. */
function catchValueOf(fish: Fish): number {
  const fishRow = fishRowOf(fish);
  if (fishRow.ID === GOURD_ID) return Number.MAX_SAFE_INTEGER;
  if (isTagged(fishRow)) return TableMgr.inst.sys_ChineseLevel.getData(currentLake())!.TargetReward;
  return isFish(fishRow) ? (fishRow.Price * (fishRow.MinWeight + fishRow.MaxWeight)) / 1000 : 0;
}

function fishOnce({ steersToFish }: PlayStyle): void {
  const keys = steersToFish ? keysToBestFish() : [LINE_KEY];
  setHeldKeys(...keys);
}

/** Steers above the most attractive fish, and lowers the line if no cheaper fish is in the way. */
function keysToBestFish(): readonly number[] {
  const { m_ship, m_fishView } = WindowMgr.Instance.getOpenWindow(ChineseFishingGameWnd)!.view.m_game;
  const hook = m_ship.m_hook.convertPointTo(m_fishView, { x: 0, y: 0 });
  const visibleFish = m_fishView.childrenOf(Fish).filter(({ visible }) => visible);
  const attractivenessOf = (fish: Fish) =>
    catchValueOf(fish) / (300 + Math.abs(fish.x - hook.x) + 2 * fish.y);
  const [target] = visibleFish.sort((a, b) => attractivenessOf(b) - attractivenessOf(a));
  if (!target) return [];

  const isInTheWay = (other: Fish) =>
    catchValueOf(other) < catchValueOf(target) / 3 &&
    Math.abs(other.x - hook.x) < other.width / 2 + HORIZONTAL_TOLERANCE_PX &&
    other.y > hook.y &&
    other.y - hook.y < other.height / 2 + VERTICAL_TOLERANCE_PX;
  const offsetX = target.x - hook.x;
  const isNearTarget = Math.abs(offsetX) < VERTICAL_TOLERANCE_PX + Math.max(0, target.y - hook.y);
  const shouldLowerLine = isNearTarget && hook.y < target.y && !visibleFish.some(isInTheWay);
  return [...keysToSteer(offsetX), ...(shouldLowerLine ? [LINE_KEY] : [])];
}

function keysToSteer(offsetX: number): readonly number[] {
  if (Math.abs(offsetX) <= HORIZONTAL_TOLERANCE_PX) return [];
  return [offsetX < 0 ? LEFT_KEY : RIGHT_KEY];
}

/** Chooses the most expensive lake that the player can afford. */
function chooseLake(): void {
  const { m_list } = WindowMgr.Instance.getOpenWindow(FishingLevelWnd)!.view;
  const lakes = TableMgr.inst.sys_ChineseLevel.getArr();
  m_list.selectedIndex = lakes.findLastIndex(({ Price }) => Price <= GameData.inst.CFishCoin);
}

/** Chooses the tool that saves the most time. */
function chooseTool(): void {
  const { view } = WindowMgr.Instance.getOpenWindow(RewardWnd)!;
  const typeOf = (name: string) =>
    TableMgr.inst.sys_ChineseProp.getArr().find(({ Name }) => Name === name)?.Type;
  const cards = [view.m_tool0, view.m_tool1, view.m_tool2];
  const bestTools = [ToolType.FastLine, ToolType.SlowClock, ToolType.FastBoat].flatMap((type) =>
    cards.filter(({ text }) => typeOf(text) === type),
  );
  view.m_c1.selectedIndex = cards.indexOf(bestTools[0] ?? cards[0]!) + 1;
}

export function actOnce(style: PlayStyle): void {
  const window = driver.windows().at(-1);
  if (window === 'ChineseFishingGameWnd') {
    fishOnce(style);
    return;
  }
  setHeldKeys();
  if (window === 'FishingLevelWnd') chooseLake();
  if (window === 'RewardWnd') chooseTool();
  clickFirstAvailable('levelBtn', 'okBtn', 'closeBtn');
}

export const currentLake = () =>
  WindowMgr.Instance.getOpenWindow(ChineseFishingGameWnd)?.uiOpenData?.level ?? 1;

/** The current lake, and the kinds of fish that the player has just sold. */
export function milestones(): readonly string[] {
  const { fishList = [] } = WindowMgr.Instance.getOpenWindow(FishResultWnd)?.uiOpenData ?? {};
  return [
    `lake ${currentLake()}`,
    ...fishList.map(({ fish }) => (isTagged(fish) ? `${fish.Name} ${currentLake()}` : fish.Name)),
  ];
}

export const steady = { decisionIntervalMs: 200, steersToFish: true };
export const clumsy = { decisionIntervalMs: 600, steersToFish: true };
export const passive = { decisionIntervalMs: 200, steersToFish: false };

/** Plays for 15 minutes on the lake with this ticket price. Returns the earned money minus the cost of the tickets. */
export function earningsWithTicket(ticket: number, style: PlayStyle): number {
  let earned = 0;
  const fishHere = () => {
    if (driver.windows().at(-1) === 'FishingLevelWnd') {
      earned += GameData.inst.CFishCoin - ticket;
      GameData.inst.CFishCoin = ticket;
    }
    actOnce(style);
  };
  playFor(15, { ...style, act: fishHere, milestones: () => [] });
  return earned;
}
