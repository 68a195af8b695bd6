import type { DisplayObject } from '#engine';
import { driver, runFor } from '#engine';
import { middleOf } from '#shell/map/boxes';
import { WindowMgr } from '#shell/window/WindowMgr';
import { click, clickFirstAvailable } from '#tests/harness/fingers';
import { setHeldKeys } from '#tests/harness/keys';
import { tapWhereHandPoints } from '#tests/harness/tapWhereHandPoints';
import { Component } from '#toolkit';
import { goodsOfType, rowOf, wornOfType } from '../../../src/games/school/goods.ts';
import { SchoolGoodsType } from '../../../src/games/school/kinds.ts';
import { roomOf } from '../../../src/games/school/scene/doors.ts';
import { SchoolGoodsBoxWindow } from '../../../src/games/school/windows/SchoolGoodsBoxWindow.ts';
import { game, hand, map, monsters, player } from '../../node/games/schoolHero.ts';
import type { Diary, PlayStyle } from '../Diary.ts';
import { playFor } from '../Diary.ts';

const [A, D, J] = [65, 68, 74];
const NEAR = 30;
const PIXELS_A_MS = 0.3;

interface Player extends PlayStyle {
  /** What he makes of it. */
  readonly night: 'shoots' | 'runs past monsters' | 'searches where none are';
}

/** Where he has been tonight. */
const seen = new Set<string>();

/** Searches all that glints, room by room, and does at home what the hand shows. */
export function actOnce(style: Player): void {
  if (Math.random() > style.actShare) return;
  const [window = ''] = driver.windows().slice(-1);
  const [monster] = style.night === 'shoots' ? monsters() : [];
  const isAtHome = map().name === 'HomeMap';
  if (isAtHome) seen.clear();
  const place = nextPlace();
  if (window !== 'SchoolGameWnd') answer(style);
  else if (isAtHome && !game().m_gameUI.m_goal.text.includes('门')) tapWhereHandPoints();
  else if (monster) shoot(monster);
  else if (!place || game().m_gameUI.m_goal.text.includes('去交任务')) click('SchoolGameWnd/backBtn');
  else goTo(place, style);
}

function nextPlace(): DisplayObject | undefined {
  const glints = (place: Component) => place.name.includes('Goods') && place.getChild('glint')?.visible;
  const isNew = ({ name }: DisplayObject) => !name.includes('Ct') && !seen.has(roomOf(name));
  return map().childrenOf(Component).find(glints) ?? map().childrenNamed('door').find(isNew);
}

/** Lets go of the stick when he has arrived, even between two looks. */
function goTo(place: DisplayObject, { decisionIntervalMs }: Player): void {
  const way = middleOf(place).x - player().x;
  const ms = Math.abs(way) / PIXELS_A_MS;
  setHeldKeys(way < 0 ? A : D);
  if (ms > decisionIntervalMs) return;
  runFor(ms);
  setHeldKeys();
  // He may have fallen on his way.
  if (Math.abs(way) > NEAR || driver.windows().at(-1) !== 'SchoolGameWnd') return;
  if (hand() === 'enter') seen.add(roomOf(place.name));
  click('SchoolGameWnd/handBtn');
}

function shoot(monster: DisplayObject): void {
  const way = Math.sign(monster.x - player().x);
  if (way === player().scaleX) setHeldKeys(J);
  else setHeldKeys(way < 0 ? A : D, J);
}

/** Takes what lies there; else presses what the hand shows, or what leads on. */
function answer({ night }: Player): void {
  setHeldKeys();
  if (tapWhereHandPoints()) return;
  const [found] = WindowMgr.Instance.getOpenWindow(SchoolGoodsBoxWindow)?.uiOpenData?.goods ?? [];
  clickFirstAvailable(
    ...(found ? [`boxList/${rowOf(found)?.Name}`] : []),
    'getBtn',
    night === 'searches where none are' ? 'mode0Btn' : 'mode1Btn',
    'submitBtn',
    'closeBtn',
    'noBtn',
  );
}

export const milestones = () =>
  [SchoolGoodsType.Goods_Gun, SchoolGoodsType.Goods_Dress].flatMap((type) => wornOfType(type)?.Name ?? []);

export const play = (style: Player, minutes = 60): Diary =>
  playFor(minutes, { ...style, act: () => actOnce(style), milestones });

export const gun = (number: number) => goodsOfType(SchoolGoodsType.Goods_Gun)[number - 1]!.Name;
