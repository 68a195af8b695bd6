import type { GameDbUI1, GameDbUI2 } from '../ui/GameHjmWorld.gen.ts';

/** The controls in one half of the split screen. */
export type DuoHud = GameDbUI1 | GameDbUI2;

/** The panel that covers a half of the screen. The values are pages of `m_winType`. */
export enum HalfScreenPage {
  Play = 0,
  Workbench = 1,
  Shop = 2,
  Warehouse = 3,
  /** The player is dead. */
  Relife = 4,
}
