/*
 * Covers open ground with pictures, listed from back to front: wheel tracks, then scattered stones
 * and grass, then a gradient that darkens them all. `walledMap` adds the list after the ground
 * strip, except on stone.
 */
import type { Art, Palette, PartSource } from '#kit';
import {
  art,
  box,
  Chance,
  darker,
  faded,
  lighter,
  line,
  picture,
  rock,
  tuftOfGrass,
  verticalGradient,
} from '#kit';

/**
 * Also determines the count: a width of 1680 gives floor(1680 / 118) = 14 decorations.
 */
const DECORATION_SPACING_PX = 118;
/** Distances of the rows of stones and grass from the top of the ground. */
const ROW_OFFSETS_Y = [60, 120, 178] as const;
const CART_TRACKS_TILE = { y: 62, width: 320, height: 70 } as const;

/** Two parallel wheel tracks. */
function cartTracks({ soil }: Palette): Art {
  const [shadowColor, lightColor] = [darker(soil, 0.42), darker(soil, 0.02)];
  // Starts at -20 and ends at 340, so that the line ends lie outside the 320 wide tile.
  const cartTrack = (y: number) =>
    line(`M-20 ${y} q50 -5 100 0 t100 0 h160`, shadowColor, 11, 0.42) +
    line(`M-20 ${y + 8} q50 -5 100 0 t100 0 h160`, lightColor, 3, 0.5);
  return art(CART_TRACKS_TILE.width, CART_TRACKS_TILE.height, cartTrack(14) + cartTrack(52));
}

const darkeningGradient = ({ hud }: Palette, height: number): Art =>
  art(80, height, box(0, 0, 80, height, 0, verticalGradient(faded(hud, 0), faded(hud, 0.6))));

/** Wheel tracks, stones and grass on the ground, which gets darker towards the lower edge of the screen. */
export function groundDetails(palette: Palette, width: number, top: number, height: number): PartSource[] {
  // Each decoration draws its size first and then its x. Another draw in between would change all
  // that follow.
  const chance = new Chance(width);
  const stones = { ...palette, stone: darker(palette.stone, 0.2) };
  const grass = tuftOfGrass({ ...palette, ground: lighter(palette.ground, 0.3) });
  const decorations = [rock(stones, 1), grass, grass, rock(stones, 4), grass];
  return [
    picture(cartTracks(palette), { y: top + CART_TRACKS_TILE.y, width, tiled: true }),
    ...Array.from({ length: Math.floor(width / DECORATION_SPACING_PX) }, (_, i) => {
      const size = chance.between(0.55, 0.85);
      const decoration = decorations[i % decorations.length]!;
      // Low pictures are enlarged: 0.55 becomes 1.045.
      const scale = decoration.height < 40 ? size * 1.9 : size;
      // Neighbours stay at least 0.4 * 118, about 47, apart.
      const x = Math.round((i + chance.between(0.2, 0.8)) * DECORATION_SPACING_PX);
      // The row index runs 0, 2, 1, giving offsets 60, 178, 120.
      return picture(decoration, {
        x,
        y: top + ROW_OFFSETS_Y[(i * 2) % ROW_OFFSETS_Y.length]!,
        scaleX: scale,
        scaleY: scale,
      });
    }),
    picture(darkeningGradient(palette, height), { y: top, width, tiled: true }),
  ];
}
