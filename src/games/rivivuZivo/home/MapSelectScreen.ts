/*
 * Turns a press on one of the map buttons into a run with the chosen difficulty. The danger shown
 * on a button depends on its map, the difficulty and the players, so a change of difficulty
 * redraws the buttons. A press closes this screen and passes the map and difficulty to
 * `openBattle`, which the subclasses supply.
 */
import type { RunData } from '../run/RunData.ts';
import type { SavedPlayer } from '../SavedPlayer.ts';
import { MapSelectWnd } from '../ui/GameRivivuZivo.gen.ts';
import { dangerLevelOf } from './danger.ts';
import { HomeSubScreen } from './HomeSubScreen.ts';

/** Lets the player choose a map and a difficulty. All of them are available from the start. */
export abstract class MapSelectScreen extends HomeSubScreen<MapSelectWnd> {
  constructor() {
    super(MapSelectWnd);
  }

  /** The players who take part in the run. */
  protected abstract readonly players: readonly SavedPlayer[];
  protected abstract openBattle(run: RunData): void;

  /**
   * The order matters: the button at index i stands for map i + 1, so `m_btnMap3` at index 2
   * starts map 3.
   */
  private get mapButtons() {
    const { view } = this;
    const { m_btnMap1, m_btnMap2, m_btnMap3, m_btnMap4, m_btnMap5, m_btnMap6, m_btnMap7, m_btnMap8 } = view;
    return [m_btnMap1, m_btnMap2, m_btnMap3, m_btnMap4, m_btnMap5, m_btnMap6, m_btnMap7, m_btnMap8];
  }

  private get difficulty(): number {
    return this.view.m_difficulty.selectedIndex + 1;
  }

  protected override onConstruct(): void {
    super.onConstruct();
    for (const [i, button] of this.mapButtons.entries()) button.onClick = () => this.startRun(i + 1);
    this.view.m_difficulty.onChange(this, this.updateContent);
  }

  protected updateContent(): void {
    for (const [i, button] of this.mapButtons.entries())
      button.m_danger.selectedPage = dangerLevelOf(
        { mapId: i + 1, difficulty: this.difficulty },
        this.players,
      );
  }

  private startRun(mapId: number): void {
    const { difficulty } = this;
    this.close();
    this.openBattle({ mapId, difficulty });
  }
}
