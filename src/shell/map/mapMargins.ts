/** How much of the area beyond a map's edges is visible, px: as much as joysticks, buttons and bars cover there. */
export interface MapMargins {
  readonly above: number;
  readonly below: number;
  readonly side: number;
}

/** Suits the controls of all games. */
export const MAP_MARGINS: MapMargins = { above: 230, below: 170, side: 320 };
