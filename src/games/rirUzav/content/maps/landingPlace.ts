import type { Color, PartSource } from '#kit';
import {
  art,
  artAt,
  box,
  dyed,
  faded,
  lighter,
  line,
  OUTLINE,
  outlined,
  oval,
  picture,
  shape,
  slab,
  times,
} from '#kit';
import type { ShoreLook } from './shoreLooks.ts';
import { MAP_SIZE, SHORE_X } from './size.ts';

// Edges of the landing place. The drawings are white and grey, and each map gives them its own colour.

const WHITE: Color = '#ffffff';
const BEAM_SIZE = { width: 32, height: 240 } as const;
/** A piece of the beam along the edges. It is repeated as a tile. */
const beamTile = art(
  BEAM_SIZE.width,
  BEAM_SIZE.height,
  box(0, 0, BEAM_SIZE.width, BEAM_SIZE.height, 0, OUTLINE) +
    box(4, 0, BEAM_SIZE.width - 8, BEAM_SIZE.height, 0, '#dcdcdc') +
    box(4, 0, 13, BEAM_SIZE.height, 0, WHITE) +
    line(`M4 2 H${BEAM_SIZE.width - 4}`, OUTLINE, 4) +
    line('M11 30 v60 M21 130 v46', '#bdbdbd', 3),
);

const POST_SPACING = 240;
/** A post in the water, for tying up boats. */
const mooringPost = artAt(
  -26,
  -58,
  52,
  72,
  oval(0, 2, 20, 7, faded(OUTLINE, 0.25)) +
    box(-13, -46, 26, 50, 6, '#c4c4c4', outlined) +
    box(-10, -44, 9, 44, 3, '#e4e4e4') +
    box(-15, -28, 30, 9, 4, '#ffffff', outlined) +
    oval(0, -46, 13, 7, WHITE, outlined),
);

const STEPS_SIZE = { width: 78, height: 116, boards: 3 } as const;
const stepsArt = artAt(
  -STEPS_SIZE.width,
  -STEPS_SIZE.height / 2 - 4,
  STEPS_SIZE.width + 8,
  STEPS_SIZE.height + 14,
  box(
    -STEPS_SIZE.width + 4,
    -STEPS_SIZE.height / 2 + 8,
    STEPS_SIZE.width,
    STEPS_SIZE.height,
    8,
    faded(OUTLINE, 0.25),
  ) +
    times(STEPS_SIZE.boards, (i) => {
      const [width, inset] = [STEPS_SIZE.width / STEPS_SIZE.boards, (STEPS_SIZE.boards - 1 - i) * 4];
      return slab(
        -STEPS_SIZE.width + i * width,
        -STEPS_SIZE.height / 2 + inset,
        width,
        STEPS_SIZE.height - inset * 2,
        5,
        WHITE,
      );
    }),
);

const landingPlaceColor = ({ landingPlaceGround, palette }: ShoreLook): Color =>
  landingPlaceGround === 'planks' ? lighter(palette.wood, 0.16) : lighter(palette.stone, 0.14);

/** Returns the edge on the land side, at `x`, with steps from the road. `y` is the middle of the road. */
export function landingPlaceLandEdge(place: ShoreLook, x: number, y: number): PartSource[] {
  const color = landingPlaceColor(place);
  return [
    picture(dyed(color, beamTile), {
      x: x - BEAM_SIZE.width / 2,
      width: BEAM_SIZE.width,
      height: MAP_SIZE.height,
      tiled: true,
    }),
    picture(dyed(color, stepsArt), { x: x + BEAM_SIZE.width / 2, y }),
  ];
}

/** Returns the edge on the water side, with posts. */
export function landingPlaceWaterEdge(place: ShoreLook): PartSource[] {
  const color = landingPlaceColor(place);
  const x = SHORE_X - BEAM_SIZE.width / 2;
  return [
    shape('rect', {
      x: x + BEAM_SIZE.width,
      width: 12,
      height: MAP_SIZE.height,
      color: OUTLINE,
      alpha: 0.22,
    }),
    picture(dyed(color, beamTile), { x, width: BEAM_SIZE.width, height: MAP_SIZE.height, tiled: true }),
    ...Array.from({ length: Math.floor(MAP_SIZE.height / POST_SPACING) }, (_, i) =>
      picture(dyed(color, mooringPost), { x: SHORE_X + 26, y: (i + 0.75) * POST_SPACING }),
    ),
  ];
}
