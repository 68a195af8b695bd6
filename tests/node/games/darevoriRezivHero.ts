import { WindowMgr } from '#shell/window/WindowMgr';
import { DarevoriRezivGameWnd } from '../../../src/games/darevoriReziv/DarevoriRezivGameWnd.ts';
import { Battle } from '../../../src/games/darevoriReziv/scene/Battle.ts';
import { Player } from '../../../src/games/darevoriReziv/ui/GameDarevoriReziv.gen.ts';

export const [A, D, J, K, L] = [65, 68, 74, 75, 76] as const;

export const view = () => WindowMgr.Instance.getOpenWindow(DarevoriRezivGameWnd)!.view;
export const player = () => view().m_game.childrenOf(Player)[0]!;
export const battle = () =>
  view()
    .m_game.children.map((map) => map.getScript(Battle))
    .find((fight) => fight) ?? null;
