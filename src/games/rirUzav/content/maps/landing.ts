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
import type { Place } from './places.ts';
import { MAP, SHORE_X } from './size.ts';

// The landing place is built of boards or of slabs. One drawing serves all maps: each lays its colour over it.

const WHITE: Color = '#ffffff';
const BEAM = { width: 32, height: 240 } as const;
/** Goes around the landing place, and on in the next tile. */
const beam = art(
  BEAM.width,
  BEAM.height,
  box(0, 0, BEAM.width, BEAM.height, 0, OUTLINE) +
    box(4, 0, BEAM.width - 8, BEAM.height, 0, '#dcdcdc') +
    box(4, 0, 13, BEAM.height, 0, WHITE) +
    line(`M4 2 H${BEAM.width - 4}`, OUTLINE, 4) +
    line('M11 30 v60 M21 130 v46', '#bdbdbd', 3),
);

const POST_APART = 240;
/** Stands in the water, and boats could be tied to it. */
const post = artAt(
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

const STEP = { width: 78, height: 116, boards: 3 } as const;
const step = artAt(
  -STEP.width,
  -STEP.height / 2 - 4,
  STEP.width + 8,
  STEP.height + 14,
  box(-STEP.width + 4, -STEP.height / 2 + 8, STEP.width, STEP.height, 8, faded(OUTLINE, 0.25)) +
    times(STEP.boards, (i) => {
      const [width, low] = [STEP.width / STEP.boards, (STEP.boards - 1 - i) * 4];
      return slab(-STEP.width + i * width, -STEP.height / 2 + low, width, STEP.height - low * 2, 5, WHITE);
    }),
);

const colorOf = ({ shore, palette }: Place): Color =>
  shore === 'planks' ? lighter(palette.wood, 0.16) : lighter(palette.stone, 0.14);

/** Its edge on the land, at `x`, and the step up to it from the way whose middle is at `y`. */
export function landing(place: Place, x: number, y: number): PartSource[] {
  const color = colorOf(place);
  return [
    picture(dyed(color, beam), { x: x - BEAM.width / 2, width: BEAM.width, height: MAP.height, tiled: true }),
    picture(dyed(color, step), { x: x + BEAM.width / 2, y }),
  ];
}

/** Its edge over the water. */
export function quay(place: Place): PartSource[] {
  const color = colorOf(place);
  const x = SHORE_X - BEAM.width / 2;
  return [
    shape('rect', { x: x + BEAM.width, width: 12, height: MAP.height, color: OUTLINE, alpha: 0.22 }),
    picture(dyed(color, beam), { x, width: BEAM.width, height: MAP.height, tiled: true }),
    ...Array.from({ length: Math.floor(MAP.height / POST_APART) }, (_, i) =>
      picture(dyed(color, post), { x: SHORE_X + 26, y: (i + 0.75) * POST_APART }),
    ),
  ];
}
