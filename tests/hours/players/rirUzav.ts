/*
 * Plays the fishing game as a simulated player who follows the game's own guide. Each decision
 * asks for the next recommended step, looks at the window in front and presses a button there, or
 * steers the joystick on the shore. Steps other than fishing lead through the bag window, which
 * closes again once the guide recommends fishing. No plan is kept between decisions: the state
 * comes from the open windows and the saved data. The game window must be open before the hour of
 * play starts, because the milestones read the current map from it.
 */
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { TableMgr } from '#core/TableMgr';
import { driver } from '#engine';
import { GameData } from '#savedata/GameData';
import { RELEASED } from '#shell/controls/joystickAngle';
import { WindowMgr } from '#shell/window/WindowMgr';
import { click } from '#tests/harness/fingers';
import { startGame } from '#tests/harness/startGame';
import { Component } from '#toolkit';
import { FishingState, SERPENT_ISLAND_ID } from '../../../src/games/rirUzav/constants.ts';
import figures from '../../../src/games/rirUzav/content/figures.ts';
import content from '../../../src/games/rirUzav/content/rirUzav.ts';
import { canTradeFor } from '../../../src/games/rirUzav/fishTrades.ts';
import type { BagAction, RecommendedStep } from '../../../src/games/rirUzav/nextStep.ts';
import { nextStep } from '../../../src/games/rirUzav/nextStep.ts';
import { RirUzavGameWnd } from '../../../src/games/rirUzav/RirUzavGameWnd.ts';
import { fishName } from '../../../src/games/rirUzav/requirements.ts';
import { Angling } from '../../../src/games/rirUzav/shore/Angling.ts';
import { Player, SkillItem } from '../../../src/games/rirUzav/ui/GameRirUzav.gen.ts';
import { ALL_QUALITIES_PAGE } from '../../../src/games/rirUzav/windows/bag/entries.ts';
import { RirUzavRodWindow } from '../../../src/games/rirUzav/windows/RirUzavRodWindow.ts';
import { RirUzavSellWindow } from '../../../src/games/rirUzav/windows/RirUzavSellWindow.ts';
import { playFor } from '../Diary.ts';

const BAG = 'RirUzavRodWindow';

const gameView = () => WindowMgr.Instance.getOpenWindow(RirUzavGameWnd)!.view;
export const player = () =>
  gameView()
    .m_game.childrenOf(Player)
    .find(({ zIndex }) => zIndex === 1)!;
const mapId = () => player().getScript(Angling)!.mapId;

/** Height of the road to the water. The player walks on it, because there are obstacles beside the road. */
const ROAD_Y = 496;

/**
 * Steers towards the middle of a named place on the map. Returns null so that the caller can pass
 * the result on as "no button to press".
 */
function walkTo(name: string): null {
  const { x, y, width, height } = gameView()
    .m_game.childrenOf(Component)[0]!
    .getChild(name)!
    .boundsInParent();
  const targetY = name === 'water' ? ROAD_Y : y + height;
  // Angle in radians from the player to the target, where 0 points along positive x. With the
  // player at (100, 496) and water whose middle is at x = 400, this is atan2(0, 300) = 0.
  const angle = Math.atan2(targetY - player().y, x + width / 2 - player().x);
  EventBus.Send(EventNames.MVC_JOYSTICK_MOVE, [angle]);
  return null;
}

/** Returns the button to press next to use the best skill. While the skill cools down, returns the reel button. */
function skillOrReelButton(): string {
  const { m_skillType, m_skillList1, m_skillList2 } = gameView().m_gameUI;
  const skills = TableMgr.inst.sys_RirUzavSkill.getArr();
  // The best skill is the last owned one in table order.
  const bestSkill = skills.findLast(({ ID }) => GameData.inst.hasRirUzavSkill(ID));
  if (!bestSkill) return 'xianBtn';
  // Page 0 lists the skill types. Types count from 1 and rows from 0, so a skill of type 2 is
  // behind row 1.
  if (m_skillType.selectedIndex === 0) return `skillList1/${m_skillList1.rowAt(bestSkill.type - 1)!.name}`;
  const item = m_skillList2.rows.find(({ name }) => name === bestSkill.Name);
  // The open list belongs to another type if the skill isn't in it, so the player goes back to the
  // types first. The check also covers an undefined item.
  if (!(item instanceof SkillItem)) return 'backBtn';
  return item.m_mask.fillAmount > 0 ? 'xianBtn' : `skillList2/${item.name}`;
}

/** Returns the button that the guide suggests on the map, or null while the player waits or walks. */
function buttonOnShore(): string | null {
  const { m_btnType, m_hand, m_hint } = gameView().m_gameUI;
  const state: FishingState = m_btnType.selectedIndex;
  const recommendedStep = nextStep();
  // Stops the walk of the previous decision. If the player still has to walk, walkTo sends a new
  // angle below.
  EventBus.Send(EventNames.MVC_JOYSTICK_MOVE, [RELEASED]);
  if (state === FishingState.Bite) return 'shangBtn';
  if (state === FishingState.Fight) return skillOrReelButton();
  if (state !== FishingState.Ready && state !== FishingState.AwayFromWater) return null;
  if (recommendedStep.kind !== 'fish') return 'bagBtn';
  // A possible trade comes before travelling and fishing. The hand is pressed only when its data
  // names the wanted place; until then the player keeps walking.
  if (canTradeFor(recommendedStep.missingFish))
    return m_hand.data === 'Exchange' ? 'hand' : walkTo('exchange');
  if (recommendedStep.map.ID !== mapId() || m_hint.text.includes('开车')) {
    const zone = recommendedStep.map.ID === SERPENT_ISLAND_ID ? 'She' : 'Car';
    return m_hand.data === zone ? 'hand' : walkTo(zone.toLowerCase());
  }
  return state === FishingState.AwayFromWater ? walkTo('water') : 'paoBtn';
}

/**
 * For each kind of bag action, the tab to open and then the button that carries it out. The type
 * check demands an entry for every kind.
 */
const bagButtons = {
  sell: ['fishTab', 'fishComp/sellBtn'],
  use: ['rodsTab', 'rodComp/useBtn'],
  unlock: ['rodsTab', 'rodComp/unlockBtn'],
  upgrade: ['rodsTab', 'rodComp/upBtn'],
  learn: ['skillsTab', 'skillComp/unlockBtn'],
} as const satisfies Record<BagAction['kind'], readonly string[]>;

function actInBag({ kind, id }: BagAction): void {
  const { m_list, m_clComp, m_dfComp } = WindowMgr.Instance.getOpenWindow(RirUzavRodWindow)!.view;
  const [tab, button] = bagButtons[kind];
  click(`${BAG}/${tab}`);
  // The filter may hide the item.
  m_clComp.m_cl.selectedIndex = ALL_QUALITIES_PAGE;
  // Skills are also filtered by type, and the filter pages count from 0 while types count from 1.
  if (kind === 'learn') m_dfComp.m_df.selectedIndex = TableMgr.inst.sys_RirUzavSkill.getData(id)!.type - 1;
  // The index is valid only for the rows shown now, so the tab and the filters must be set before
  // the search.
  const index = m_list.rows.findIndex(({ data }) => data === id);
  m_list.scrollTo(index);
  click(`${BAG}/list/${m_list.rowAt(index)!.name}`);
  click(`${BAG}/${button}`);
}

/** Trades grass carps for a missing fish, or leaves the old man. */
function buttonForTrade(step: RecommendedStep): string {
  const canTrade = step.kind === 'fish' && canTradeFor(step.missingFish);
  // Without a possible trade the array is empty, so fishToGet is undefined and the window gets
  // closed.
  const [fishToGet] = canTrade ? step.missingFish : [];
  return fishToGet ? `list/${fishName(fishToGet.id)}/tradeBtn` : 'closeBtn';
}

function sellAllFish(): void {
  const { m_bar: amountBar } = WindowMgr.Instance.getOpenWindow(RirUzavSellWindow)!.view;
  // The bar must be at its maximum before the click, because it holds the amount to sell.
  amountBar.value = amountBar.max;
  click('RirUzavSellWindow/sellBtn');
}

/** Does what the guide suggests in the front window. */
export function actOnce(): void {
  const step = nextStep();
  const window = driver.windows().at(-1);
  if (window === 'RirUzavGameWnd') {
    const button = buttonOnShore();
    if (button) click(`RirUzavGameWnd/gameUI/${button}`);
  } else if (window === 'RirUzavMapWindow' && step.kind === 'fish') click(`${window}/list/${step.map.Name}`);
  else if (window === 'ExchangeWnd') click(`${window}/${buttonForTrade(step)}`);
  else if (window === 'RirUzavSellWindow') sellAllFish();
  else if (window === BAG && step.kind !== 'fish') actInBag(step);
  else click(`${window}/${window === BAG ? 'closeBtn' : 'okBtn'}`);
}

export const milestones = (): readonly string[] => [
  `map ${mapId()}`,
  ...TableMgr.inst.sys_RirUzavRod.getArr().flatMap(({ ID, Name }) => {
    // The level is part of the text, so an upgrade counts as a new milestone. Rods that the player
    // doesn't own add nothing.
    const rod = GameData.inst.getRirUzavRod(ID);
    return rod ? `${Name} ${rod.level}` : [];
  }),
  ...TableMgr.inst.sys_RirUzavSkill
    .getArr()
    .flatMap(({ ID, Name }) => (GameData.inst.hasRirUzavSkill(ID) ? Name : [])),
];

export const startNewGame = () => startGame('RirUzav', content, figures);

export const LAST_ROD = '龙骨神竿 1';
export const playForAnHour = (decisionIntervalMs: number) =>
  playFor(60, { decisionIntervalMs, act: actOnce, milestones });
