import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { DisplayObject } from '#engine';
import { runFor } from '#engine';
import { RELEASED } from '#shell/controls/stick';
import type { BaseWindow } from '#shell/window/BaseWindow';
import { WindowMgr } from '#shell/window/WindowMgr';
import { DuVuGameWnd } from '../../../src/games/duVu/DuVuGameWnd.ts';
import type { DuVuPlayer } from '../../../src/games/duVu/ui/GameDuVu.gen.ts';
import { DuVuBoss, DuVuEnemy } from '../../../src/games/duVu/ui/GameDuVu.gen.ts';
import { DuVuAttributeWnd } from '../../../src/games/duVu/windows/DuVuAttributeWnd.ts';
import { DuVuResultWnd } from '../../../src/games/duVu/windows/DuVuResultWnd.ts';
import { ReLifeWnd } from '../../../src/games/duVu/windows/ReLifeWnd.ts';

const STEP_MS = 1000 / 60;

/** The way through the yards of the mountain. */
const WAY = [
  [820, 980],
  [1120, 1000],
  [1130, 740],
  [1560, 660],
  [1600, 310],
  [1860, 310],
  [1880, 720],
  [2420, 720],
  [3300, 700],
] as const;
const [NEAR_PX, MELEE_PX, THIRSTY] = [230, 52, 0.4];

/** Who plays: how long he sees a blow coming before he steps aside, and how often he strikes when he could. */
export interface Habits {
  readonly dodgesAfter: number;
  readonly zeal: number;
}

export const isOpen = (type: new () => BaseWindow) => WindowMgr.Instance.getOpenWindow(type) !== undefined;
export const game = () => WindowMgr.Instance.getOpenWindow(DuVuGameWnd)!.view;
export const fighter = () => game().m_game.m_gameR.children[0] as DuVuPlayer;
export const foes = () => {
  const { m_gameE } = game().m_game;
  return [...m_gameE.childrenOf(DuVuEnemy), ...m_gameE.childrenOf(DuVuBoss)];
};
export const steer = (angle: number) => EventBus.Send(EventNames.MVC_JOYSTICK_MOVE, [angle]);

/** Fights his way up the mountain until some window ends the run, and tells how many seconds that took. */
export function climb({ dodgesAfter, zeal }: Habits, mostSeconds: number): number {
  const { m_gunBtn, m_SXComp } = game().m_gameUI;
  const hero = fighter();
  const far = ({ x, y }: { x: number; y: number }) => Math.hypot(x - hero.x, y - hero.y);
  const goTo = (x: number, y: number) => steer(Math.atan2(y - hero.y, x - hero.x));
  let [at, danger, flees, stuck] = [0, 0, 0, 0];

  const strike = () => {
    if (m_gunBtn.m_pn.selectedIndex === 0) EventBus.Send(EventNames.MVC_ATK_NORMAL);
    else for (const held of [true, false]) EventBus.Send(EventNames.MVC_ATK_SKILL, [held]);
  };
  const fight = (foe: DisplayObject) => {
    if (Math.sign(foe.x - hero.x) !== Math.sign(hero.scaleX)) goTo(foe.x, hero.y);
    else {
      steer(RELEASED);
      if (Math.random() < zeal) strike();
    }
  };
  const goOn = () => {
    const [x, y] = WAY[at] ?? WAY[WAY.length - 1]!;
    if (far({ x, y }) < 40) at++;
    goTo(x, y);
  };

  for (let ms = 0; ms < mostSeconds * 1000; ms += STEP_MS) {
    const lessons = WindowMgr.Instance.getOpenWindow(DuVuAttributeWnd);
    if ([DuVuResultWnd, ReLifeWnd].some(isOpen)) return ms / 1000;
    lessons?.close();
    const [foe] = foes().sort((a, b) => far(a) - far(b));
    const reach = (foe?.width ?? 0) / 2 + 90;
    const isInReach = foe && Math.abs(foe.x - hero.x) < reach && Math.abs(foe.y - hero.y) < 60;
    danger = foe && far(foe) <= MELEE_PX ? danger + STEP_MS : 0;
    if (danger > dodgesAfter) flees = foe instanceof DuVuBoss ? 700 : 420;
    if (m_SXComp.m_barH.share < THIRSTY) EventBus.Send(EventNames.MVC_USE_HULU);
    const [x, y] = [hero.x, hero.y];
    flees -= STEP_MS;
    if (foe && flees > 0) goTo(x * 2 - foe.x, y * 2 - foe.y);
    else if (foe && isInReach) fight(foe);
    else if (foe && far(foe) < NEAR_PX && stuck < 60) goTo(foe.x - Math.sign(foe.x - x) * 70, foe.y);
    else goOn();
    runFor(STEP_MS);
    stuck = hero.x === x && hero.y === y && !isInReach ? stuck + 1 : Math.max(0, stuck - 0.5);
  }
  return mostSeconds;
}
