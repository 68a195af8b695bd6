import type { GameDbUI1, GameDbUI2 } from '../ui/GameHjmWorld.gen.ts';

/** Half of the screen: for the first player or for the second one. */
export type DuoHud = GameDbUI1 | GameDbUI2;

/** What covers a half, as the pages of `m_winType`. */
export enum DuoPage {
  Play = 0,
  Workbench = 1,
  Shop = 2,
  Warehouse = 3,
  /** Its player has fallen. */
  Relife = 4,
}
