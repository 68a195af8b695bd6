import type { DisplayObject } from '#engine';
import { driver, runFor } from '#engine';
import { middleOf } from '#shell/map/boxes';
import { WindowMgr } from '#shell/window/WindowMgr';
import { click, clickFirstAvailable } from '#tests/harness/fingers';
import { setHeldKeys } from '#tests/harness/keys';
import { tapWhereHandPoints } from '#tests/harness/tapWhereHandPoints';
import { Component } from '#toolkit';
import { equippedOfType, goodsOfType, goodsRowOf } from '../../../src/games/school/goods.ts';
import { SchoolGoodsType } from '../../../src/games/school/kinds.ts';
import { roomBehind } from '../../../src/games/school/scene/doors.ts';
import { SchoolGoodsBoxWindow } from '../../../src/games/school/windows/SchoolGoodsBoxWindow.ts';
import { game, handAction, map, monsters, player } from '../../node/games/schoolHero.ts';
import type { Diary, PlayStyle } from '../Diary.ts';
import { playFor } from '../Diary.ts';

const [LEFT_KEY, RIGHT_KEY, SHOOT_KEY] = [65, 68, 74];
const ARRIVAL_DISTANCE_PX = 30;
const WALK_PX_PER_MS = 0.3;

interface SchoolPlayStyle extends PlayStyle {
  /** How the player deals with monsters. */
  readonly strategy: 'shoots' | 'runs past monsters' | 'chooses the task without monsters';
}

/** Names of the rooms visited during the current night. */
const visitedRooms = new Set<string>();

/** Searches all containers, room by room. At home, follows the guide. */
export function actOnce(style: SchoolPlayStyle): void {
  if (Math.random() > style.actShare) return;
  const isWindowOpen = driver.windows().at(-1) !== 'SchoolGameWnd';
  const { text: hint } = game().m_gameUI.m_goal;
  const [monster] = style.strategy === 'shoots' ? monsters() : [];
  const isAtHome = map().name === 'HomeMap';
  if (isAtHome) visitedRooms.clear();
  const target = nextTarget();
  if (isWindowOpen) handleWindow(style);
  else if (isAtHome && !hint.includes('门')) tapWhereHandPoints();
  else if (monster) shootAt(monster);
  else if (!target || hint.includes('去交任务')) click('SchoolGameWnd/backBtn');
  else walkToAndUseHand(target, style);
}

function nextTarget(): DisplayObject | undefined {
  const isUnsearched = (container: Component) =>
    container.name.includes('Goods') && container.getChild('glint')?.visible;
  const isUnvisited = ({ name }: DisplayObject) =>
    !name.includes('Ct') && !visitedRooms.has(roomBehind(name));
  return map().childrenOf(Component).find(isUnsearched) ?? map().childrenNamedLike('door').find(isUnvisited);
}

/**
 * Walks to a door or container and uses the hand button there. The player stops when they arrive, without waiting for
 * the next decision.
 */
function walkToAndUseHand(target: DisplayObject, { decisionIntervalMs }: SchoolPlayStyle): void {
  const dx = middleOf(target).x - player().x;
  const ms = Math.abs(dx) / WALK_PX_PER_MS;
  setHeldKeys(dx < 0 ? LEFT_KEY : RIGHT_KEY);
  if (ms > decisionIntervalMs) return;
  runFor(ms);
  setHeldKeys();
  // The player may have been defeated on the way.
  if (Math.abs(dx) > ARRIVAL_DISTANCE_PX || driver.windows().at(-1) !== 'SchoolGameWnd') return;
  if (handAction() === 'enter') visitedRooms.add(roomBehind(target.name));
  click('SchoolGameWnd/handBtn');
}

function shootAt(monster: DisplayObject): void {
  const direction = Math.sign(monster.x - player().x);
  if (direction === player().scaleX) setHeldKeys(SHOOT_KEY);
  else setHeldKeys(direction < 0 ? LEFT_KEY : RIGHT_KEY, SHOOT_KEY);
}

/**
 * Presses what the hand points to. Otherwise, takes the goods that were found, or presses a button that continues the
 * game.
 */
function handleWindow({ strategy }: SchoolPlayStyle): void {
  setHeldKeys();
  if (tapWhereHandPoints()) return;
  const [firstFound] = WindowMgr.Instance.getOpenWindow(SchoolGoodsBoxWindow)?.uiOpenData?.goods ?? [];
  clickFirstAvailable(
    ...(firstFound ? [`boxList/${goodsRowOf(firstFound)?.Name}`] : []),
    'getBtn',
    strategy === 'chooses the task without monsters' ? 'mode0Btn' : 'mode1Btn',
    'submitBtn',
    'closeBtn',
    'noBtn',
  );
}

export const milestones = () =>
  [SchoolGoodsType.Goods_Gun, SchoolGoodsType.Goods_Dress].flatMap(
    (type) => equippedOfType(type)?.Name ?? [],
  );

export const play = (style: SchoolPlayStyle, minutes: number): Diary =>
  playFor(minutes, { ...style, act: () => actOnce(style), milestones });

export const gunName = (number: number) => goodsOfType(SchoolGoodsType.Goods_Gun)[number - 1]!.Name;
