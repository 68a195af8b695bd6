/** How much of what lies beyond a map is seen at its edges, in px: as much as sticks, buttons and bars cover there. */
export interface MapMargins {
  readonly above: number;
  readonly below: number;
  readonly side: number;
}

/** Enough for the controls of all games. */
export const MAP_MARGINS: MapMargins = { above: 230, below: 170, side: 320 };
