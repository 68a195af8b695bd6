import type { Art } from '#kit';
import {
  art,
  box,
  component,
  darker,
  disc,
  faded,
  fineline,
  icon,
  lighter,
  line,
  moved,
  outlined,
  path,
  picture,
  times,
  verticalGradient,
} from '#kit';
import { openSea } from '../palette.ts';
import { DECK, HOOK_POINT, WATERLINE } from './places.ts';

const [LEFT, TOP] = [1140, 210];
const [WIDTH, HEIGHT] = [640, 420];

const deck = DECK - TOP;
const water = WATERLINE - TOP;

/** Where it floats in the scene, held by the middle of its waterline. */
export const BOAT = { x: LEFT + WIDTH / 2, y: WATERLINE } as const;
const { main, wood } = openSea;

/** The rod at the bow, with its float in the water. */
const rod = (): string => {
  const [tipX, tipY] = [HOOK_POINT.x - LEFT, 112];
  return (
    line(`M128 ${deck + 4} Q92 ${deck - 90} ${tipX} ${tipY}`, '#3a2a28', 13) +
    line(`M128 ${deck + 4} Q92 ${deck - 90} ${tipX} ${tipY}`, '#d9a05a', 6) +
    disc(122, deck - 26, 15, '#8fa3b8', outlined) +
    disc(122, deck - 26, 5, '#e8eef4', fineline) +
    line(`M${tipX} ${tipY} V${water + 4}`, '#ffffff', 2.5, 0.9) +
    disc(tipX, water + 2, 11, '#ffffff', outlined) +
    path(`M${tipX - 11} ${water + 1} a11 11 0 0 1 22 0z`, '#ee4f3f', fineline)
  );
};

const cabin = (): string =>
  box(382, deck - 142, 112, 150, 8, verticalGradient('#fff6e4', '#ecd9b8'), outlined) +
  path(`M366 ${deck - 138} Q438 ${deck - 176} 510 ${deck - 138} V${deck - 124} H366z`, main, outlined) +
  box(400, deck - 112, 76, 50, 8, verticalGradient('#d6f2ff', '#8fcdf0'), outlined) +
  line(`M412 ${deck - 74} l24 -26 M428 ${deck - 72} l16 -18`, '#ffffff', 5, 0.8) +
  moved(415, deck - 53, icon('noto:ring-buoy', 46).svg) +
  line(`M438 ${deck - 160} V${deck - 214}`, '#6e4a2c', 7) +
  path(`M441 ${deck - 214} q26 -8 46 6 q-18 10 0 24 q-24 -8 -46 2z`, '#ffd23c', outlined);

const rail = (): string =>
  line(`M150 ${deck - 34} H340 M520 ${deck - 34} H572`, '#fff6e4', 8) +
  times(5, (i) => line(`M${156 + i * 45} ${deck - 32} V${deck}`, '#fff6e4', 7)) +
  line(`M526 ${deck - 32} V${deck} M568 ${deck - 32} V${deck}`, '#fff6e4', 7);

/** Behind the player: cabin, rail, the table with its knife, and the hull. */
const boat: Art = art(
  WIDTH,
  HEIGHT,
  rail() +
    cabin() +
    rod() +
    moved(300, deck - 2, table()) +
    path(
      `M74 ${deck - 22} Q104 ${deck - 4} 150 ${deck - 2} H588 Q606 ${deck - 2} 612 ${deck - 12} L606 ${water + 20} Q600 ${water + 56} 560 ${water + 58} H190 Q120 ${water + 54} 74 ${deck - 22}z`,
      verticalGradient(lighter(main, 0.08), darker(main, 0.22)),
      outlined,
    ) +
    path(
      `M78 ${deck - 16} Q106 ${deck + 2} 150 ${deck + 4} H610 L609 ${deck + 20} H150 Q104 ${deck + 16} 86 ${deck + 4}z`,
      '#fff6e4',
      fineline,
    ) +
    path(`M118 ${water + 12} H606 L604 ${water + 30} H130z`, faded('#ffffff', 0.3)) +
    times(
      3,
      (i) =>
        disc(240 + i * 110, deck + 46, 12, '#3a5a78', outlined) +
        disc(237 + i * 110, deck + 43, 4, '#d6f2ff'),
    ),
);

function table(): string {
  return (
    line('M-38 0 V-36 M38 0 V-36', darker(wood, 0.3), 9) +
    box(-56, -50, 112, 16, 6, lighter(wood, 0.2), outlined) +
    `<g transform="translate(-26 -92)">${icon('noto:kitchen-knife', 50).svg}</g>`
  );
}

export const boatComp = component('Boat', WIDTH, HEIGHT, {
  anchor: [0.5, water / HEIGHT],
  clickThrough: true,
  parts: [picture(boat)],
});
