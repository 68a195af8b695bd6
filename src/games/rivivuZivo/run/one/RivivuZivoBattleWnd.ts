/*
 * Builds a run for one player in a fixed order, map, role, run and then HUD, because each step
 * needs the ones before it. Afterwards every update scrolls the map to the player.
 */
import { TouchJoystick } from '#shell/controls/TouchJoystick';
import { scrollMapTo } from '#shell/map/scrollMapTo';
import { singlePlayer } from '../../SavedPlayer.ts';
import { GameWnd } from '../../ui/GameRivivuZivo.gen.ts';
import { BattleWnd, MAP_MARGINS_PX } from '../BattleWnd.ts';
import { createMap } from '../createMap.ts';
import { startHud } from '../hud/startHud.ts';
import { Role } from '../Role.ts';
import { Run } from '../Run.ts';
import type { RunData } from '../RunData.ts';

/** A run for one player. */
export class RivivuZivoBattleWnd extends BattleWnd<GameWnd> {
  constructor() {
    super(GameWnd);
  }

  protected override onConstruct(): void {
    this.view.m_gameUI.m_ctrl.addScript(new TouchJoystick());
  }

  protected startRun(data: RunData): Run {
    const { m_game, m_gameUI } = this.view;
    const map = m_game.addChild(createMap(data.mapId));
    m_game.setSize(map.width, map.height);
    const role = new Role(0, singlePlayer);
    // The role has index 0 and must be first in this list, because startHud looks up the player by
    // the role's index.
    const run = map.addScript(new Run(data, [{ role, map, hpBar: m_gameUI.m_hpBar }]));
    startHud(m_gameUI, map, role, run);
    return run;
  }

  protected override update(): void {
    const player = this.run?.players[0];
    // Without a run there is nobody to follow, so the map stays where it is.
    if (player) scrollMapTo(this.view.m_game, player, MAP_MARGINS_PX);
  }
}
