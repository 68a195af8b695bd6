import { Point } from '#engine';
import { centerMapOnTarget } from '#shell/map/centerMapOnTarget';
import { SplitScreenCopy } from '#shell/map/SplitScreenCopy';
import type { Component } from '#toolkit';
import type { Player } from '../../ui/GameRivivuZivo.gen.ts';
import { GameWndDb } from '../../ui/GameRivivuZivo.gen.ts';
import { BattleWnd, MAP_MARGINS_PX } from '../BattleWnd.ts';
import { createMap } from '../createMap.ts';
import { Run } from '../Run.ts';
import type { RunData } from '../RunData.ts';
import { RivivuZivoDuoGameUi } from './RivivuZivoDuoGameUi.ts';

/** A run for two players on a split screen. Each half has its own view of the same map. */
export class RivivuZivoDuoBattleWnd extends BattleWnd<GameWndDb> {
  private m_gameUIs!: readonly [RivivuZivoDuoGameUi, RivivuZivoDuoGameUi];
  private m_mapComps: readonly Component[] = [];
  private readonly m_tempPoint = new Point();

  constructor() {
    super(GameWndDb);
  }

  protected override onConstruct(): void {
    this.m_gameUIs = [
      new RivivuZivoDuoGameUi(this.view.m_gameUI0, 0),
      new RivivuZivoDuoGameUi(this.view.m_gameUI1, 1),
    ];
  }

  override onStageResize(): void {
    super.onStageResize();
    for (const half of this.m_gameUIs) half.fitToScreen();
  }

  /** The rules run on the first player's map. The second map shows the same characters. */
  protected startRun(data: RunData): Run {
    const { m_gameUIs: halves } = this;
    this.m_mapComps = halves.map((half) => half.showMap(createMap(data.mapId)));
    const run = halves[0].map.addScript(new Run(data, halves));
    for (const half of halves) half.init(run);
    return run;
  }

  protected override update(): void {
    const players = this.run?.players ?? [];
    for (const [i, player] of players.entries()) this.scrollToPlayer(player, i);
  }

  /** Keeps a player in the middle of their half of the screen. The second half shows a copy of the player. */
  private scrollToPlayer(player: Player, halfIndex: number): void {
    const map = this.m_mapComps[halfIndex]!;
    const { m_game: screenHalf } = this.m_gameUIs[halfIndex]!.m_ui;
    const shownPlayer = SplitScreenCopy.of(player, map);
    centerMapOnTarget(shownPlayer, map, screenHalf, this.m_tempPoint, MAP_MARGINS_PX);
  }
}
