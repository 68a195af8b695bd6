/** How much of the area beyond a map's edges is visible, px: as much as joysticks, buttons and bars cover there. */
export interface MapMargins {
  readonly above: number;
  readonly below: number;
  readonly side: number;
}

/** Wide enough that the controls of no game cover a character at the edge of the map. */
export const MAP_MARGINS: MapMargins = { above: 230, below: 170, side: 320 };
