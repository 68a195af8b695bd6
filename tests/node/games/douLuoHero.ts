import type { PointData } from 'pixi.js';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { RELEASED } from '#shell/controls/joystickAngle';
import { overlap, pointBoxAt } from '#shell/map/boxes';
import { WindowMgr } from '#shell/window/WindowMgr';
import { click, clickFirstAvailable } from '#tests/harness/fingers';
import { tapWhereHandPoints } from '#tests/harness/tapWhereHandPoints';
import { DouLuoGameWnd } from '../../../src/games/douLuo/DouLuoGameWnd.ts';
import type { Prop } from '../../../src/games/douLuo/goods.ts';
import { propsInBag } from '../../../src/games/douLuo/goods.ts';
import {
  ArenaMap,
  CoinComp,
  HunComp,
  MonsterComp,
  PlayerComp,
  WayArrow,
} from '../../../src/games/douLuo/ui/GameDouLuo.gen.ts';

/** So far away he sees what lies on the ground. */
const SIGHT = 300;
/** What lies at the foot of a wall he takes without running into it. */
const SHIN = 30;
/** So far his blow reaches: before him, behind him, and to the sides. */
const [REACH, BACK, STRIP] = [170, 40, 70];

export const game = () => WindowMgr.Instance.getOpenWindow(DouLuoGameWnd)!.view;
export const map = () => game().m_game.childrenOf(ArenaMap)[0]!;
export const places = () => Array.from({ length: 9 }, (_, i) => map().getChild(`map${i}`)!.boundsInParent());
export const player = () => game().m_game.childrenOf(PlayerComp)[0]!;
export const monsters = () => game().m_game.childrenOf(MonsterComp);
export const steer = (angle: number) => EventBus.Send(EventNames.MVC_JOYSTICK_MOVE, [angle]);
export const stand = () => steer(RELEASED);
export const strike = () => EventBus.Send(EventNames.MVC_DL_ATK_TOUCH);
export const take = (prop: Prop | null | undefined) =>
  EventBus.Send(EventNames.MVC_SELECT_PROP, [prop ?? null]);
export const takeFirst = () => take(propsInBag()[0]);

/** Does what he is told and shown, as far as he is zealous: buys, hunts, gathers, and uses his souls. */
export function followHints(actShare = 1): void {
  if (!(WindowMgr.Instance.stack.at(-1) instanceof DouLuoGameWnd)) {
    if (!tapWhereHandPoints()) clickFirstAvailable('closeBtn', 'noBtn');
    return;
  }
  const { m_handBtn, m_hint } = game().m_gameUI;
  const [arrow] = game().m_game.childrenOf(WayArrow);
  const lying = nearest([...game().m_game.childrenOf(CoinComp), ...game().m_game.childrenOf(HunComp)]);
  if (m_handBtn.visible && m_handBtn.text === '捡魂') {
    stand();
    click('DouLuoGameWnd/handBtn');
  } else if (lying && farFrom(player().position)(lying) < SIGHT) goTo({ x: lying.x, y: lying.y + SHIN });
  else if (arrow?.visible) steer(arrow.rotation);
  else if (m_hint.text.includes('打')) fight(actShare);
  else {
    stand();
    tapWhereHandPoints();
  }
}

/** Strikes the nearest one of the place where he is. */
function fight(actShare: number): void {
  const here = places().find((place) => overlap(player().boundsInParent(), place));
  const foe = here && nearest(monsters().filter((monster) => overlap(pointBoxAt(monster), here)));
  if (foe && !isInReach(foe)) goTo(foe);
  else {
    stand();
    if (foe && Math.random() < actShare) strike();
  }
}

function isInReach({ x, y }: PointData): boolean {
  const before = (x - player().x) * player().scaleX;
  return before > -BACK && before < REACH && Math.abs(y - player().y) < STRIP;
}

// ---- Ways

const goTo = ({ x, y }: PointData) => steer(Math.atan2(y - player().y, x - player().x));

const farFrom =
  (from: PointData) =>
  ({ x, y }: PointData) =>
    Math.hypot(x - from.x, y - from.y);

function nearest<T extends PointData>(all: readonly T[]): T | undefined {
  const far = farFrom(player().position);
  return [...all].sort((a, b) => far(a) - far(b))[0];
}
