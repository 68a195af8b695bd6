import type { ChineseFish } from '#core/rows/chineseFishing';
import { TableMgr } from '#core/TableMgr';
import { driver } from '#engine';
import { GameData } from '#savedata/GameData';
import { WindowMgr } from '#shell/window/WindowMgr';
import { clickFirstAvailable } from '#tests/harness/fingers';
import { setHeldKeys } from '#tests/harness/keys';
import { ChineseFishingGameWnd } from '../../../src/games/chineseFishing/ChineseFishingGameWnd.ts';
import { BONUS_ID, isFish, isTagged, pictureOf } from '../../../src/games/chineseFishing/catches.ts';
import { FishingLevelWnd } from '../../../src/games/chineseFishing/FishingLevelWnd.ts';
import { ToolType } from '../../../src/games/chineseFishing/tools.ts';
import { Fish } from '../../../src/games/chineseFishing/ui/GameChineseFishing.gen.ts';
import { FishResultWnd } from '../../../src/games/chineseFishing/windows/FishResultWnd.ts';
import { RewardWnd } from '../../../src/games/chineseFishing/windows/RewardWnd.ts';
import { playFor } from '../Diary.ts';

const [LEFT, RIGHT, LINE] = [65, 68, 83];
/** px of the lake */
const [BESIDE, STEEP] = [20, 60] as const;

/** How often somebody looks at the screen, and whether he sails to the best catch or only lets the line down. */
interface PlayStyle {
  readonly decisionIntervalMs: number;
  readonly sails: boolean;
}

const kindOf = ({ icon }: Fish): ChineseFish =>
  TableMgr.inst.sys_ChineseFish.getArr().find((kind) => pictureOf(kind) === icon)!;

/** What a fish brings, in yuan; a gourd is worth more than all of them. */
function worthOf(fish: Fish): number {
  const kind = kindOf(fish);
  if (kind.ID === BONUS_ID) return Number.MAX_SAFE_INTEGER;
  if (isTagged(kind)) return TableMgr.inst.sys_ChineseLevel.getData(lake())!.TargetReward;
  return isFish(kind) ? (kind.Price * (kind.MinWeight + kind.MaxWeight)) / 1000 : 0;
}

function fish({ sails }: PlayStyle): void {
  const { m_ship, m_fishView } = WindowMgr.Instance.getOpenWindow(ChineseFishingGameWnd)!.view.m_game;
  if (!sails) {
    setHeldKeys(LINE);
    return;
  }
  const hook = m_ship.m_hook.convertPointTo(m_fishView, { x: 0, y: 0 });
  const seen = m_fishView.childrenOf(Fish).filter(({ visible }) => visible);
  const appeal = (each: Fish) => worthOf(each) / (300 + Math.abs(each.x - hook.x) + 2 * each.y);
  const goal = seen.sort((a, b) => appeal(b) - appeal(a))[0];
  if (!goal) {
    setHeldKeys();
    return;
  }
  const aside = goal.x - hook.x;
  const isInWay = (other: Fish) =>
    worthOf(other) < worthOf(goal) / 3 &&
    Math.abs(other.x - hook.x) < other.width / 2 + BESIDE &&
    other.y > hook.y &&
    other.y - hook.y < other.height / 2 + STEEP;
  const isOver = Math.abs(aside) < STEEP + Math.max(0, goal.y - hook.y);
  const way = aside < -BESIDE ? [LEFT] : aside > BESIDE ? [RIGHT] : [];
  setHeldKeys(...way, ...(isOver && hook.y < goal.y && !seen.some(isInWay) ? [LINE] : []));
}

/** Goes to the dearest lake that he can pay. */
function chooseLake(): void {
  const { m_list } = WindowMgr.Instance.getOpenWindow(FishingLevelWnd)!.view;
  const lakes = TableMgr.inst.sys_ChineseLevel.getArr();
  m_list.selectedIndex = lakes.findLastIndex(({ Price }) => Price <= GameData.inst.CFishCoin);
}

/** Takes what saves him most time. */
function chooseTool(): void {
  const { view } = WindowMgr.Instance.getOpenWindow(RewardWnd)!;
  const typeOf = (name: string) =>
    TableMgr.inst.sys_ChineseProp.getArr().find(({ Name }) => Name === name)?.Type;
  const cards = [view.m_tool0, view.m_tool1, view.m_tool2];
  const best = [ToolType.FastLine, ToolType.SlowClock, ToolType.FastBoat].flatMap((type) =>
    cards.filter(({ text }) => typeOf(text) === type),
  );
  view.m_c1.selectedIndex = cards.indexOf(best[0] ?? cards[0]!) + 1;
}

export function actOnce(style: PlayStyle): void {
  const window = driver.windows().at(-1);
  if (window === 'ChineseFishingGameWnd') {
    fish(style);
    return;
  }
  setHeldKeys();
  if (window === 'FishingLevelWnd') chooseLake();
  if (window === 'RewardWnd') chooseTool();
  clickFirstAvailable('levelBtn', 'okBtn', 'closeBtn');
}

export const lake = () => WindowMgr.Instance.getOpenWindow(ChineseFishingGameWnd)?.uiOpenData?.level ?? 1;

/** The lake where he fishes, and what he has just sold. */
export function milestones(): readonly string[] {
  const { fishList = [] } = WindowMgr.Instance.getOpenWindow(FishResultWnd)?.uiOpenData ?? {};
  return [
    `lake ${lake()}`,
    ...fishList.map(({ fish }) => (isTagged(fish) ? `${fish.Name} ${lake()}` : fish.Name)),
  ];
}

export const steady = { decisionIntervalMs: 200, sails: true };
export const clumsy = { decisionIntervalMs: 600, sails: true };
export const idle = { decisionIntervalMs: 200, sails: false };

/** What a quarter of an hour on one lake brings, tickets paid. */
export function earnOn(ticket: number, style: PlayStyle): number {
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
