/*
 * Looks up the open game window, its first player and its battle anew on each call, so tests hold
 * no stale view.
 */
import { WindowMgr } from '#shell/window/WindowMgr';
import { DarevoriRezivGameWnd } from '../../../src/games/darevoriReziv/DarevoriRezivGameWnd.ts';
import { Battle } from '../../../src/games/darevoriReziv/scene/Battle.ts';
import { Player } from '../../../src/games/darevoriReziv/ui/GameDarevoriReziv.gen.ts';

/** Key codes. */
export const [LEFT_KEY, RIGHT_KEY, ATTACK_KEY, JUMP_KEY, ROLL_KEY] = [65, 68, 74, 75, 76] as const;

export const gameView = () => WindowMgr.Instance.getOpenWindow(DarevoriRezivGameWnd)!.view;
export const player = () => gameView().m_game.childrenOf(Player)[0]!;
/**
 * Null as long as no child of the scene has a battle script.
 */
export const currentBattle = () =>
  gameView()
    .m_game.children.map((map) => map.getScript(Battle))
    .find((fight) => fight) ?? null;
