import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { DisplayObject } from '#engine';
import { input } from '#engine';
import { GameData } from '#savedata/GameData';
import type { ZavIrovEquipment } from '#savedata/parts/ZavIrov';
import { RELEASED } from '#shell/controls/joystickAngle';
import { middleOf } from '#shell/map/boxes';
import { WindowMgr } from '#shell/window/WindowMgr';
import type { Component } from '#toolkit';
import { ZavIrovGameWindow } from '../../../src/games/zavIrov/battle/ZavIrovGameWindow.ts';
import { recommendedBattleNumber } from '../../../src/games/zavIrov/constants.ts';
import { nextHomeStep } from '../../../src/games/zavIrov/home/nextHomeStep.ts';
import { ZavIrovHomeWnd } from '../../../src/games/zavIrov/home/ZavIrovHomeWnd.ts';
import { isStandingIn } from '../../../src/games/zavIrov/isStandingIn.ts';
import { BaoXXWnd } from '../../../src/games/zavIrov/items/BaoXXWnd.ts';
import * as items from '../../../src/games/zavIrov/items/items.ts';
import { Exp, Map0, PlayerXX, TreasureXX } from '../../../src/games/zavIrov/ui/GameZavIrov.gen.ts';
import { ZavIrovMapWindow } from '../../../src/games/zavIrov/ZavIrovMapWindow.ts';
import type { Diary, PlayStyle } from '../Diary.ts';
import { playFor } from '../Diary.ts';

interface ZavIrovPlayStyle extends PlayStyle {
  /** If false, the player runs past all enemies. */
  readonly isFighting: boolean;
  /** Share of full health below which the player goes home. */
  readonly goesHomeBelowHpShare: number;
}

export const gameData = GameData.inst;
const { isBagFull, isBetterThanWorn, itemRowOf, sellPriceOf, XianPropType } = items;
const E_KEY = 69;
const SKILL_KEYS = [74, 75, 76, 85, 79];
/** Average time to read a window before each press. */
const READING_TIME_MS = 1600;
/** The player picks up experience within this distance. */
const EXP_PICKUP_RANGE_PX = 350;
const EQUIPMENT_NAMES = ['sword', 'hat', 'robe', 'shoes', 'jade', 'ring', 'book 1', 'book 2', 'book 3'];
export const BEST_EQUIPMENT = EQUIPMENT_NAMES.map((name) => `${name}: ${name.startsWith('book') ? 3 : 4}`);

export const milestones = () => [
  `level ${gameData.xPlayerLevel}`,
  ...EQUIPMENT_NAMES.flatMap((name, i) => {
    const item = gameData.getBodyProp(i + 1);
    return item ? [`${name}: ${itemRowOf(item)?.Quality}`] : [];
  }),
];

export function actOnce(style: ZavIrovPlayStyle): void {
  for (const key of SKILL_KEYS) input.keyUp(key);
  if (Math.random() > style.actShare) return;
  const window = WindowMgr.Instance.stack.at(-1);
  if (window instanceof ZavIrovGameWindow) {
    fight(window, style);
    return;
  }
  if (window instanceof ZavIrovMapWindow) {
    const { m_map } = window.view;
    const doors = [m_map.m_door0, m_map.m_door1, m_map.m_door2];
    goTo(m_map, doors[recommendedBattleNumber(gameData.xPlayerLevel)]);
    return;
  }
  // In all other windows, the player has to read first.
  const hasReadWindow = Math.random() < style.decisionIntervalMs / READING_TIME_MS;
  if (!hasReadWindow) return;
  if (window instanceof BaoXXWnd) emptyBox(window);
  else if (window instanceof ZavIrovHomeWnd && !followHomeHint())
    goTo(window.view.m_map, window.view.m_map.m_door);
}

/** Walks to an area and presses the hand button there. */
function goTo(map: Component, area: DisplayObject | undefined): void {
  const [player] = map.childrenOf(PlayerXX);
  if (!player || !area) return;
  const { x, y } = middleOf(area);
  const isThere = isStandingIn(player, area);
  steer(isThere ? RELEASED : Math.atan2(y - player.y, x - player.x));
  if (!isThere) return;
  input.keyDown(E_KEY);
  input.keyUp(E_KEY);
}

const steer = (angle: number) => EventBus.Send(EventNames.MVC_JOYSTICK_MOVE, [angle]);

/** Goes from box to box until the bag is full or health is low, then goes home. */
function fight({ view }: ZavIrovGameWindow, { isFighting, goesHomeBelowHpShare }: ZavIrovPlayStyle): void {
  const { m_game, m_gameUI } = view;
  const [player] = m_game.childrenOf(PlayerXX);
  const [map] = m_game.childrenOf(Map0);
  if (!player || !map) return;
  if (isFighting) for (const key of SKILL_KEYS) input.keyDown(key);

  const distanceTo = ({ x, y }: DisplayObject) => Math.hypot(x - player.x, y - player.y);
  const findNearest = (objects: readonly DisplayObject[]) =>
    [...objects].sort((a, b) => distanceTo(a) - distanceTo(b))[0];
  const exp = findNearest(m_game.childrenOf(Exp));
  if (isFighting && exp && distanceTo(exp) < EXP_PICKUP_RANGE_PX) {
    steer(Math.atan2(exp.y + 20 - player.y, exp.x - player.x));
    return;
  }

  const fullBoxes = map.childrenOf(TreasureXX).filter(({ m_state }) => m_state.selectedPage === 'full');
  const box = findNearest(fullBoxes);
  const isHpLow = m_gameUI.m_hpBar.value < m_gameUI.m_hpBar.max * goesHomeBelowHpShare;
  if (!box || isHpLow || isBagFull()) {
    goTo(m_game, map.m_home);
    return;
  }
  // While enemies are near, the guide says so. The player defeats them before opening the box.
  const mustFightFirst = isFighting && m_gameUI.m_hint.text.includes('妖兽');
  if (mustFightFirst && isStandingIn(player, box)) steer(RELEASED);
  else goTo(m_game, box);
}

/** Makes one decision of a player who doesn't fight and wants to go home. */
export const leaveBattle = (): void =>
  actOnce({
    decisionIntervalMs: 500,
    actShare: 1,
    isFighting: false,
    goesHomeBelowHpShare: Number.POSITIVE_INFINITY,
  });

/** Takes the best item out of a box, or closes the box. */
function emptyBox(box: BaoXXWnd): void {
  const valueOfItem = (item: ZavIrovEquipment) =>
    (isBetterThanWorn(item) ? 1e6 : 0) + (itemRowOf(item)?.Price ?? 0);
  const [bestItem] = [...(box.uiOpenData ?? [])].sort((a, b) => valueOfItem(b) - valueOfItem(a));
  if (!bestItem || isBagFull()) {
    box.close();
    return;
  }
  gameData.xAddBag(bestItem);
  EventBus.Send(EventNames.MVC_BOX_GET, bestItem);
  EventBus.Send(EventNames.MVC_BAG_CHANGED);
}

/** Follows the hint at home. Returns false if the player has nothing left to do there and should start a battle. */
function followHomeHint(): boolean {
  const { kind, itemToBuy } = nextHomeStep();
  const bag = gameData.xBagItems();
  const betterItem = bag.find(isBetterThanWorn);
  const itemToSell = bag.find((item) => itemRowOf(item)?.Type !== XianPropType.Potion) ?? bag[0];
  if (kind === 'train') gameData.addAttribute(gameData.xAttribute % 3);
  else if (kind === 'wear' && betterItem) gameData.eqProp(betterItem);
  else if (kind === 'sell' && itemToSell) {
    gameData.xCoin += sellPriceOf(itemRowOf(itemToSell)!);
    gameData.xDelBag(itemToSell);
  } else if (kind === 'buy' && itemToBuy && gameData.useXCoin(itemToBuy.Price))
    items.buyZavIrovEquipment(itemToBuy);
  return kind !== 'out';
}

export const play = (style: ZavIrovPlayStyle): Diary =>
  playFor(60, { ...style, act: () => actOnce(style), milestones });
