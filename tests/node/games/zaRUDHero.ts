/*
 * Gives tests the objects in the open game window and controls the player through events on the
 * event bus. The getters look everything up again on each call, and they throw while the window
 * isn't open.
 */
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { RELEASED } from '#shell/controls/joystickAngle';
import { WindowMgr } from '#shell/window/WindowMgr';
import { Map as LandMap, Monster, Role } from '../../../src/games/zaRUD/ui/GameZaRUD.gen.ts';
import { ZaRudGameWnd } from '../../../src/games/zaRUD/ZaRudGameWnd.ts';

export const gameView = () => WindowMgr.Instance.getOpenWindow(ZaRudGameWnd)!.view;
export const landMap = () => gameView().m_game.childrenOf(LandMap)[0]!;
export const player = () => gameView().m_game.childrenOf(Role)[0]!;
/** Returns the first monster of a kind. */
export const firstMonster = (id: number) =>
  gameView()
    .m_game.childrenOf(Monster)
    .find(({ m_c1 }) => m_c1.selectedIndex === id - 1)!;
export const steer = (angle: number) => EventBus.Send(EventNames.MVC_JOYSTICK_MOVE, [angle]);
/**
 * A release travels as an ordinary joystick move, with `RELEASED` in place of an angle.
 */
export const stopMoving = () => steer(RELEASED);
export const attack = () => EventBus.Send(EventNames.MVC_ZARUD_TOUCH_ATTACK);
