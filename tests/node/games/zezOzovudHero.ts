/*
 * Gives tests three key codes and looks up the open game window, its first `RoleComp` and its
 * minerals anew on each call.
 */
import { WindowMgr } from '#shell/window/WindowMgr';
import { GameGodWnd } from '../../../src/games/zezOzovud/GameGodWnd.ts';
import { Mineral, RoleComp } from '../../../src/games/zezOzovud/ui/ZezOzovud.gen.ts';

export const [A, D, J] = [65, 68, 74] as const;

export const game = () => WindowMgr.Instance.getOpenWindow(GameGodWnd)!.view;
export const role = () => game().m_game.childrenOf(RoleComp)[0]!;
export const ores = () => game().m_game.childrenOf(Mineral);
