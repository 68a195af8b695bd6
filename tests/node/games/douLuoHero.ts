import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { RELEASED } from '#shell/controls/stick';
import { WindowMgr } from '#shell/window/WindowMgr';
import { DouLuoGameWnd } from '../../../src/games/douLuo/DouLuoGameWnd.ts';
import type { Prop } from '../../../src/games/douLuo/goods.ts';
import { propsInBag } from '../../../src/games/douLuo/goods.ts';
import type { PlayerComp } from '../../../src/games/douLuo/ui/GameDouLuo.gen.ts';
import { ArenaMap, MonsterComp, PlayerComp as Player } from '../../../src/games/douLuo/ui/GameDouLuo.gen.ts';

export const game = () => WindowMgr.Instance.getOpenWindow(DouLuoGameWnd)!.view;
export const map = () => game().m_game.childrenOf(ArenaMap)[0]!;
export const player = (): PlayerComp => game().m_game.childrenOf(Player)[0]!;
export const monsters = () => game().m_game.childrenOf(MonsterComp);
export const steer = (angle: number) => EventBus.Send(EventNames.MVC_JOYSTICK_MOVE, [angle]);
export const stand = () => steer(RELEASED);
export const strike = () => EventBus.Send(EventNames.MVC_DL_ATK_TOUCH);
export const take = (prop: Prop | null | undefined) =>
  EventBus.Send(EventNames.MVC_SELECT_PROP, [prop ?? null]);
export const takeFirst = () => take(propsInBag()[0]);
