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

/** Distance at which the player notices loot. */
const LOOT_SIGHT_PX = 300;
/** The player walks to a point this far below the loot, because there may be a wall right above the loot. */
const PICK_UP_OFFSET_PX = 30;
/** Range of an attack in front of the player, behind them, and above or below. */
const [ATTACK_RANGE_PX, RANGE_BEHIND_PX, RANGE_ABOVE_BELOW_PX] = [170, 40, 70];

export const game = () => WindowMgr.Instance.getOpenWindow(DouLuoGameWnd)!.view;
export const map = () => game().m_game.childrenOf(ArenaMap)[0]!;
export const regions = () => Array.from({ length: 9 }, (_, i) => map().getChild(`map${i}`)!.boundsInParent());
export const player = () => game().m_game.childrenOf(PlayerComp)[0]!;
export const monsters = () => game().m_game.childrenOf(MonsterComp);
export const steer = (angle: number) => EventBus.Send(EventNames.MVC_JOYSTICK_MOVE, [angle]);
export const stopWalking = () => steer(RELEASED);
export const attack = () => EventBus.Send(EventNames.MVC_DL_ATK_TOUCH);
export const selectProp = (prop: Prop | null | undefined) =>
  EventBus.Send(EventNames.MVC_SELECT_PROP, [prop ?? null]);
export const selectFirstProp = () => selectProp(propsInBag()[0]);

/**
 * Takes one action that the hints recommend: buys weapons, fights, picks up loot or uses souls. `actShare` is the
 * probability of attacking when it is possible.
 */
export function followHints(actShare = 1): void {
  if (!(WindowMgr.Instance.stack.at(-1) instanceof DouLuoGameWnd)) {
    if (!tapWhereHandPoints()) clickFirstAvailable('closeBtn', 'noBtn');
    return;
  }
  const { m_handBtn, m_hint } = game().m_gameUI;
  const [arrow] = game().m_game.childrenOf(WayArrow);
  const nearestLoot = nearest([...game().m_game.childrenOf(CoinComp), ...game().m_game.childrenOf(HunComp)]);
  if (m_handBtn.visible && m_handBtn.text === '捡魂') {
    stopWalking();
    click('DouLuoGameWnd/handBtn');
  } else if (nearestLoot && distanceFrom(player().position)(nearestLoot) < LOOT_SIGHT_PX)
    goTo({ x: nearestLoot.x, y: nearestLoot.y + PICK_UP_OFFSET_PX });
  else if (arrow?.visible) steer(arrow.rotation);
  else if (m_hint.text.includes('打')) fight(actShare);
  else {
    stopWalking();
    tapWhereHandPoints();
  }
}

/** Attacks the nearest monster of the current region. */
function fight(actShare: number): void {
  const currentRegion = regions().find((region) => overlap(player().boundsInParent(), region));
  const nearestMonster =
    currentRegion && nearest(monsters().filter((monster) => overlap(pointBoxAt(monster), currentRegion)));
  if (nearestMonster && !isInRange(nearestMonster)) goTo(nearestMonster);
  else {
    stopWalking();
    if (nearestMonster && Math.random() < actShare) attack();
  }
}

function isInRange({ x, y }: PointData): boolean {
  const forwardDistance = (x - player().x) * player().scaleX;
  return (
    forwardDistance > -RANGE_BEHIND_PX &&
    forwardDistance < ATTACK_RANGE_PX &&
    Math.abs(y - player().y) < RANGE_ABOVE_BELOW_PX
  );
}

// ---- Movement

const goTo = ({ x, y }: PointData) => steer(Math.atan2(y - player().y, x - player().x));

const distanceFrom =
  (from: PointData) =>
  ({ x, y }: PointData) =>
    Math.hypot(x - from.x, y - from.y);

function nearest<T extends PointData>(objects: readonly T[]): T | undefined {
  const distance = distanceFrom(player().position);
  return [...objects].sort((a, b) => distance(a) - distance(b))[0];
}
