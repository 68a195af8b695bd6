import type { PointData } from 'pixi.js';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { runFor } from '#engine';
import { GameData } from '#savedata/GameData';
import { DlGoodsType } from '#savedata/parts/DouLuo';
import { RELEASED } from '#shell/controls/stick';
import { WindowMgr } from '#shell/window/WindowMgr';
import { click } from '#tests/harness/fingers';
import { DouLuoGameWnd } from '../../../src/games/douLuo/DouLuoGameWnd.ts';
import type { Prop } from '../../../src/games/douLuo/goods.ts';
import { bestWeapon, propsInBag } from '../../../src/games/douLuo/goods.ts';
import {
  ArenaMap,
  CoinComp,
  HunComp,
  MonsterComp,
  PlayerComp,
  WayArrow,
} from '../../../src/games/douLuo/ui/GameDouLuo.gen.ts';

const LOOK_MS = 100;
/** So far away he sees what lies on the ground, and so near he strikes. */
const [SIGHT, REACH, STRIP] = [300, 170, 70];

export const game = () => WindowMgr.Instance.getOpenWindow(DouLuoGameWnd)!.view;
export const map = () => game().m_game.childrenOf(ArenaMap)[0]!;
export const player = () => game().m_game.childrenOf(PlayerComp)[0]!;
export const monsters = () => game().m_game.childrenOf(MonsterComp);
export const steer = (angle: number) => EventBus.Send(EventNames.MVC_JOYSTICK_MOVE, [angle]);
export const stand = () => steer(RELEASED);
export const strike = () => EventBus.Send(EventNames.MVC_DL_ATK_TOUCH);
export const take = (prop: Prop | null | undefined) =>
  EventBus.Send(EventNames.MVC_SELECT_PROP, [prop ?? null]);
export const takeFirst = () => take(propsInBag()[0]);

const farFrom =
  (from: PointData) =>
  ({ x, y }: PointData) =>
    Math.hypot(x - from.x, y - from.y);
function nearest<T extends PointData>(all: readonly T[]): T | undefined {
  const far = farFrom(player().position);
  return [...all].sort((a, b) => far(a) - far(b))[0];
}
const goTo = ({ x, y }: PointData) => steer(Math.atan2(y - player().y, x - player().x));

/** Does what a newcomer is told: follows the arrow, buys, hunts, gathers, and uses his souls. */
export function obey(seconds: number): void {
  for (let ms = 0; ms < seconds * 1000; ms += LOOK_MS) {
    obeyNow();
    runFor(LOOK_MS);
  }
}

function obeyNow(): void {
  const { m_handBtn } = game().m_gameUI;
  const soul = propsInBag().find((prop) => prop?.type === DlGoodsType.HH);
  const [arrow] = game().m_game.childrenOf(WayArrow);
  const lying = nearest([...game().m_game.childrenOf(CoinComp), ...game().m_game.childrenOf(HunComp)]);
  if (soul) {
    take(soul);
    strike();
    take(bestWeapon());
  } else if (m_handBtn.visible && (m_handBtn.text === '捡魂' || wantsToBuy())) {
    stand();
    click('DouLuoGameWnd/handBtn');
    if (m_handBtn.text === '进店') buyWhatIsShown();
  } else if (lying && farFrom(player())(lying) < SIGHT) goTo(lying);
  else if (arrow?.visible) steer(arrow.rotation);
  else fight();
}

const wantsToBuy = () => game().m_gameUI.m_hint.text.includes('武器铺');

function buyWhatIsShown(): void {
  const ware = GameData.inst.DlBag.length ? '铁匕首' : '木棒';
  click(`DouLuoWeaponShopWindow/${ware}/coinBtn`);
  click('DouLuoWeaponShopWindow/closeBtn');
  runFor(500);
  take(bestWeapon());
}

function fight(): void {
  const foe = nearest(monsters());
  if (!foe) return;
  const [dx, dy] = [foe.x - player().x, foe.y - player().y];
  if (Math.abs(dx) > REACH || Math.abs(dy) > STRIP) goTo({ x: foe.x - Math.sign(dx) * 90, y: foe.y });
  else if (Math.sign(dx) !== player().scaleX) steer(dx > 0 ? 0 : Math.PI);
  else {
    stand();
    strike();
  }
}
