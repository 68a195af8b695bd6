import type { DisplayObject } from '#engine';
import { driver, runFor } from '#engine';
import { middleOf } from '#shell/map/boxes';
import { WindowMgr } from '#shell/window/WindowMgr';
import { click, clickFirst } from '#tests/harness/fingers';
import { followHand } from '#tests/harness/followHand';
import { holdOnly } from '#tests/harness/keys';
import { Component } from '#toolkit';
import { goodsOfType, rowOf, wornOfType } from '../../../src/games/school/goods.ts';
import { SchoolGoodsType } from '../../../src/games/school/kinds.ts';
import { roomOf } from '../../../src/games/school/scene/doors.ts';
import { SchoolGoodsBoxWindow } from '../../../src/games/school/windows/SchoolGoodsBoxWindow.ts';
import { game, hand, map, monsters, player } from '../../node/games/schoolHero.ts';
import type { Diary, Habits } from '../Diary.ts';
import { playFor } from '../Diary.ts';

const [A, D, J] = [65, 68, 74];
const NEAR = 30;
const PIXELS_A_MS = 0.3;

interface Player extends Habits {
  /** What he makes of it. */
  readonly night: 'shoots' | 'runs past monsters' | 'searches where none are';
}

/** Where he has been tonight. */
const seen = new Set<string>();

/** Searches all that glints, room by room, and does at home what the hand shows. */
export function look(habits: Player): void {
  if (Math.random() > habits.zeal) return;
  const [window = ''] = driver.windows().slice(-1);
  const [monster] = habits.night === 'shoots' ? monsters() : [];
  const isAtHome = map().name === 'HomeMap';
  if (isAtHome) seen.clear();
  const place = nextPlace();
  if (window !== 'SchoolGameWnd') answer(habits);
  else if (isAtHome && !game().m_gameUI.m_goal.text.includes('门')) followHand();
  else if (monster) shoot(monster);
  else if (!place || game().m_gameUI.m_goal.text.includes('去交任务')) click('SchoolGameWnd/backBtn');
  else goTo(place, habits);
}

function nextPlace(): DisplayObject | undefined {
  const glints = (place: Component) => place.name.includes('Goods') && place.getChild('glint')?.visible;
  const isNew = ({ name }: DisplayObject) => !name.includes('Ct') && !seen.has(roomOf(name));
  return map().childrenOf(Component).find(glints) ?? map().childrenNamed('door').find(isNew);
}

/** Lets go of the stick when he has arrived, even between two looks. */
function goTo(place: DisplayObject, { looksEveryMs }: Player): void {
  const way = middleOf(place).x - player().x;
  const ms = Math.abs(way) / PIXELS_A_MS;
  holdOnly(way < 0 ? A : D);
  if (ms > looksEveryMs) return;
  runFor(ms);
  holdOnly();
  // He may have fallen on his way.
  if (Math.abs(way) > NEAR || driver.windows().at(-1) !== 'SchoolGameWnd') return;
  if (hand() === 'enter') seen.add(roomOf(place.name));
  click('SchoolGameWnd/handBtn');
}

function shoot(monster: DisplayObject): void {
  const way = Math.sign(monster.x - player().x);
  if (way === player().scaleX) holdOnly(J);
  else holdOnly(way < 0 ? A : D, J);
}

/** Takes what lies there; else presses what the hand shows, or what leads on. */
function answer({ night }: Player): void {
  holdOnly();
  if (followHand()) return;
  const [found] = WindowMgr.Instance.getOpenWindow(SchoolGoodsBoxWindow)?.uiOpenData?.goods ?? [];
  clickFirst(
    ...(found ? [`boxList/${rowOf(found)?.Name}`] : []),
    'getBtn',
    night === 'searches where none are' ? 'mode0Btn' : 'mode1Btn',
    'submitBtn',
    'closeBtn',
    'noBtn',
  );
}

export const has = () =>
  [SchoolGoodsType.Goods_Gun, SchoolGoodsType.Goods_Dress].flatMap((type) => wornOfType(type)?.Name ?? []);

export const play = (habits: Player, minutes = 60): Diary =>
  playFor(minutes, { ...habits, act: () => look(habits), has });

export const gun = (number: number) => goodsOfType(SchoolGoodsType.Goods_Gun)[number - 1]!.Name;
