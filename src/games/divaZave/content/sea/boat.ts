/*
 * Draws the boat as a single picture and exports it with its place in the scene. Heights of the
 * deck, the water and the hook come from the scene layout and are converted to the picture's own
 * coordinates by subtracting its top left corner. The order of drawing matters: rail, cabin, rod
 * and table come first, and the hull then covers their lower ends.
 */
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
import { DECK_Y, HOOK_POINT, WATERLINE_Y } from './sceneLayout.ts';

/**
 * Top left corner of the picture in the scene. If it moves, deck, waterline and rod tip shift the
 * other way inside the picture and so stay where the scene expects them.
 */
const [BOAT_LEFT, BOAT_TOP] = [1140, 210];
const [BOAT_WIDTH, BOAT_HEIGHT] = [640, 420];

/** Heights of the deck and the waterline in the boat's picture. */
const deckY = DECK_Y - BOAT_TOP;
const waterY = WATERLINE_Y - BOAT_TOP;

/** Position of the boat in the scene: the middle of its waterline. */
export const BOAT_POSITION = { x: BOAT_LEFT + BOAT_WIDTH / 2, y: WATERLINE_Y } as const;
const { main, wood } = openSea;

/** The fishing rod at the bow, with its float in the water. */
const drawRod = (): string => {
  // The tip is straight above the scene's hook point, so the fishing line can drop vertically to
  // the float. The rod is drawn twice along the same curve, and the wider dark stroke remains
  // visible as its outline.
  const [tipX, tipY] = [HOOK_POINT.x - BOAT_LEFT, 112];
  return (
    line(`M128 ${deckY + 4} Q92 ${deckY - 90} ${tipX} ${tipY}`, '#3a2a28', 13) +
    line(`M128 ${deckY + 4} Q92 ${deckY - 90} ${tipX} ${tipY}`, '#d9a05a', 6) +
    disc(122, deckY - 26, 15, '#8fa3b8', outlined) +
    disc(122, deckY - 26, 5, '#e8eef4', fineline) +
    line(`M${tipX} ${tipY} V${waterY + 4}`, '#ffffff', 2.5, 0.9) +
    disc(tipX, waterY + 2, 11, '#ffffff', outlined) +
    path(`M${tipX - 11} ${waterY + 1} a11 11 0 0 1 22 0z`, '#ee4f3f', fineline)
  );
};

const drawCabin = (): string =>
  box(382, deckY - 142, 112, 150, 8, verticalGradient('#fff6e4', '#ecd9b8'), outlined) +
  path(`M366 ${deckY - 138} Q438 ${deckY - 176} 510 ${deckY - 138} V${deckY - 124} H366z`, main, outlined) +
  box(400, deckY - 112, 76, 50, 8, verticalGradient('#d6f2ff', '#8fcdf0'), outlined) +
  line(`M412 ${deckY - 74} l24 -26 M428 ${deckY - 72} l16 -18`, '#ffffff', 5, 0.8) +
  moved(415, deckY - 53, icon('noto:ring-buoy', 46).svg) +
  line(`M438 ${deckY - 160} V${deckY - 214}`, '#6e4a2c', 7) +
  path(`M441 ${deckY - 214} q26 -8 46 6 q-18 10 0 24 q-24 -8 -46 2z`, '#ffd23c', outlined);

/**
 * The gap between x 340 and 520 leaves room for the cabin, whose roof spans 366 to 510.
 */
const drawRail = (): string =>
  line(`M150 ${deckY - 34} H340 M520 ${deckY - 34} H572`, '#fff6e4', 8) +
  times(5, (i) => line(`M${156 + i * 45} ${deckY - 32} V${deckY}`, '#fff6e4', 7)) +
  line(`M526 ${deckY - 32} V${deckY} M568 ${deckY - 32} V${deckY}`, '#fff6e4', 7);

/** The boat behind the player: cabin, rail, cutting table and hull. */
const boatArt: Art = art(
  BOAT_WIDTH,
  BOAT_HEIGHT,
  drawRail() +
    drawCabin() +
    drawRod() +
    moved(300, deckY - 2, drawTable()) +
    path(
      `M74 ${deckY - 22} Q104 ${deckY - 4} 150 ${deckY - 2} H588 Q606 ${deckY - 2} 612 ${deckY - 12} L606 ${waterY + 20} Q600 ${waterY + 56} 560 ${waterY + 58} H190 Q120 ${waterY + 54} 74 ${deckY - 22}z`,
      verticalGradient(lighter(main, 0.08), darker(main, 0.22)),
      outlined,
    ) +
    path(
      `M78 ${deckY - 16} Q106 ${deckY + 2} 150 ${deckY + 4} H610 L609 ${deckY + 20} H150 Q104 ${deckY + 16} 86 ${deckY + 4}z`,
      '#fff6e4',
      fineline,
    ) +
    path(`M118 ${waterY + 12} H606 L604 ${waterY + 30} H130z`, faded('#ffffff', 0.3)) +
    times(
      3,
      (i) =>
        disc(240 + i * 110, deckY + 46, 12, '#3a5a78', outlined) +
        disc(237 + i * 110, deckY + 43, 4, '#d6f2ff'),
    ),
);

/**
 * Must stay a function declaration: boatArt calls it further up while the module loads, when a
 * const would not be initialised yet. The origin is between the feet of the table, at deck level.
 */
function drawTable(): string {
  return (
    line('M-38 0 V-36 M38 0 V-36', darker(wood, 0.3), 9) +
    box(-56, -50, 112, 16, 6, lighter(wood, 0.2), outlined) +
    `<g transform="translate(-26 -92)">${icon('noto:kitchen-knife', 50).svg}</g>`
  );
}

/**
 * The anchor is the same point as BOAT_POSITION, the middle of the waterline, so placing the boat
 * there puts the picture's corner back at BOAT_LEFT and BOAT_TOP.
 */
export const boat = component('Boat', BOAT_WIDTH, BOAT_HEIGHT, {
  anchor: [0.5, waterY / BOAT_HEIGHT],
  clickThrough: true,
  parts: [picture(boatArt)],
});
