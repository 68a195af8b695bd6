/*
 * Draws the houses of the raid maps in two layers of equal size: the room inside, and a cover of
 * front and roof for each look. `raidMap` puts the room at the bottom, then the layer with crates
 * and objects, then the cover, so fading the cover reveals what lies inside. The helpers for roof,
 * front, door and windows measure from the eaves, so the looks share one geometry.
 */
import type { Art, Color, ComponentSource } from '#kit';
import {
  art,
  box,
  component,
  darker,
  disc,
  fineline,
  lighter,
  line,
  outlined,
  oval,
  path,
  picture,
  times,
} from '#kit';

/**
 * Five by four squares of 80 pixels, the same block that a plan fills with "0" and "h". Another
 * size would no longer match the squares kept free in the plans.
 */
export const HOUSE_SIZE = { width: 400, height: 320 } as const;
/** Height of the front. The roof covers the rest of the house. */
const FRONT_HEIGHT = 122;
/**
 * 320 - 122 = 198, the line where roof and front meet.
 */
const EAVES_Y = HOUSE_SIZE.height - FRONT_HEIGHT;

/**
 * Reaches down to y = 205, while the front begins at 188. The roof has to be drawn after the front
 * to hide the front's upper edge.
 */
const roof = (color: Color, cornerRadius: number) =>
  box(3, 3, HOUSE_SIZE.width - 6, EAVES_Y + 4, cornerRadius, color, outlined) +
  box(19, 19, HOUSE_SIZE.width - 38, EAVES_Y - 30, cornerRadius / 2, darker(color, 0.1)) +
  line(`M22 12 H${HOUSE_SIZE.width * 0.6}`, lighter(color, 0.5), 6);

/**
 * The darker band under the eaves starts at y = 202, and the roof covers its first pixels, so it
 * looks like a shadow. The second band marks the foot of the wall.
 */
const front = (color: Color) =>
  box(8, EAVES_Y - 10, HOUSE_SIZE.width - 16, FRONT_HEIGHT + 4, 6, color, outlined) +
  box(10, EAVES_Y + 4, HOUSE_SIZE.width - 20, 12, 0, darker(color, 0.24)) +
  box(10, HOUSE_SIZE.height - 18, HOUSE_SIZE.width - 20, 11, 0, darker(color, 0.16));

/**
 * Centred on x = 200 like the entrance in `roomArt`, so the way in stays in place when the cover
 * fades. It ends at y = 314, level with the front.
 */
const door = (color: Color) =>
  box(160, EAVES_Y + 18, 80, FRONT_HEIGHT - 24, 6, color, outlined) +
  line(`M176 ${EAVES_Y + 34} v58 M200 ${EAVES_Y + 34} v58`, darker(color, 0.25), 4) +
  disc(226, EAVES_Y + 66, 5, '#ffd65c', fineline);

/**
 * `x` is the left edge. The height is fixed, so all windows of a house are in line.
 */
const windowPane = (x: number, glass: Color = '#8fd0e8') =>
  box(x, EAVES_Y + 32, 62, 46, 5, glass, fineline) +
  line(`M${x + 12} ${EAVES_Y + 64} l20 -20`, '#ffffff', 4, 0.7);

/** The outside of the houses. */
const houseDrawings = {
  /** A house of mud bricks with an awning. */
  adobe: () =>
    front('#e0ad74') +
    times(7, (i) => disc(40 + i * 53, EAVES_Y + 8, 6, '#8a5a34', fineline)) +
    windowPane(60, '#5b4234') +
    windowPane(280, '#5b4234') +
    door('#4f9c94') +
    roof('#f2cd95', 20) +
    box(52, 50, 84, 66, 8, '#c98f58', fineline) +
    line('M64 66 h60 M64 82 h60 M64 98 h60', darker('#c98f58', 0.25), 4) +
    oval(298, 96, 44, 30, '#d97a4a', fineline) +
    oval(298, 90, 34, 20, '#5b4234') +
    times(5, (i) =>
      path(`M${150 + i * 20} ${EAVES_Y - 6} h20 v20 q-10 12 -20 0z`, i % 2 ? '#fff6e6' : '#e2603f', fineline),
    ),
  /** A warehouse of corrugated iron. */
  iron: () =>
    front('#3f6f94') +
    box(120, EAVES_Y + 16, 160, FRONT_HEIGHT - 22, 4, '#c8d3dc', outlined) +
    times(4, (i) => line(`M128 ${EAVES_Y + 32 + i * 20} h144`, '#8fa0ae', 4)) +
    windowPane(38) +
    windowPane(302) +
    roof('#5c9bc4', 8) +
    times(11, (i) => line(`M${38 + i * 32} 26 V${EAVES_Y - 18}`, darker('#5c9bc4', 0.24), 5)) +
    times(11, (i) => line(`M${44 + i * 32} 26 V${EAVES_Y - 18}`, lighter('#5c9bc4', 0.25), 3)) +
    box(70, 70, 74, 50, 6, '#e9eef2', fineline) +
    disc(107, 95, 17, '#8fa0ae', fineline) +
    box(254, 64, 84, 84, 42, '#ffc83d', outlined) +
    line('M280 86 v40 M312 86 v40 M280 106 h32', '#ffffff', 10),
  /** A hut covered with snow. */
  snowy: () =>
    front('#7a8ea3') +
    line(`M14 ${EAVES_Y + 92} H${HOUSE_SIZE.width - 14}`, '#ff8a3d', 8) +
    windowPane(56, '#ffe79a') +
    windowPane(284, '#ffe79a') +
    door('#d9603f') +
    roof('#ffffff', 34) +
    path(
      `M8 ${EAVES_Y - 6} H392 V${EAVES_Y + 8} q-14 20 -28 0 q-16 12 -30 0 q-12 26 -28 0 q-20 12 -40 0 q-14 24 -30 0 q-18 14 -36 0 q-14 22 -30 0 q-20 12 -38 0 q-14 26 -30 0 q-18 12 -34 0 q-10 18 -26 0 q-14 14 -30 0z`,
      '#ffffff',
      fineline,
    ) +
    line('M60 70 q40 22 90 4 M70 150 q26 12 56 4', '#c4dcec', 6) +
    oval(292, 84, 50, 36, '#9fb4c6', outlined) +
    oval(292, 76, 40, 24, '#dfeaf2', fineline) +
    line('M292 76 v-40', '#5a6b7c', 6) +
    disc(292, 34, 7, '#ff5a4a', fineline),
  /** A concrete house with a hole in its roof. */
  ruin: () =>
    front('#7d8088') +
    windowPane(52, '#2f3440') +
    windowPane(288, '#2f3440') +
    box(164, EAVES_Y + 16, 72, FRONT_HEIGHT - 22, 2, '#2f3440', outlined) +
    line(`M120 ${EAVES_Y + 20} l14 22 -10 18 12 20`, '#50545e', 4) +
    roof('#a5a8b0', 4) +
    path('M210 44 L262 36 L330 62 L344 118 L300 152 L236 140 L200 96z', '#33363f', outlined) +
    line('M222 60 L330 128 M250 44 L244 140 M300 52 L296 150', '#7a5a48', 5) +
    line('M200 96 L150 120 L128 166 M344 118 L376 140', '#6d7078', 5) +
    box(48, 44, 78, 54, 4, '#8d9098', fineline) +
    line('M58 58 h58 M58 72 h58 M58 86 h58', '#6a6d76', 4) +
    path('M40 168 q16 -26 34 -4 q18 -18 30 6z', '#6f9a58', fineline),
} as const;

/**
 * A new drawing extends this type by itself, but it also has to be added to `looksInOrder`. The
 * cast on `houses` hides a forgotten look from the compiler, and `houses[look]` would then be
 * undefined.
 */
export type HouseLook = keyof typeof houseDrawings;

/**
 * The position gives the component its name: "adobe" is "h0" and "ruin" is "h3". Add new looks at
 * the end, since a new order would rename existing components. Looks without an entry in
 * `componentIds` pass an undefined id.
 */
const looksInOrder: readonly HouseLook[] = ['adobe', 'iron', 'snowy', 'ruin'];
/** Fixed component ids that other code may use. */
const componentIds: Readonly<Record<string, string>> = { adobe: 'jq9z1fp', ruin: 'jq9z1fs' };
const FADE_MS = 260;

/**
 * The part "cover" is the single picture of a house, so roof and front fade together. Its name
 * here has to match the one given in `houses`.
 */
const fadeTransition = (from: number, to: number) => ({
  steps: [{ part: 'cover', from: { alpha: from }, to: { alpha: to }, ms: FADE_MS, ease: 'linear' as const }],
});

/** The components "h0" to "h3": roof and front of a house. They fade out while a fighter is inside. */
export const houses = Object.fromEntries(
  looksInOrder.map((look, i) => [
    look,
    component(`h${i}`, HOUSE_SIZE.width, HOUSE_SIZE.height, {
      id: componentIds[look],
      clickThrough: true,
      parts: [picture(art(HOUSE_SIZE.width, HOUSE_SIZE.height, houseDrawings[look]()), { name: 'cover' })],
      transitions: { out: fadeTransition(1, 0), in: fadeTransition(0, 1) },
    }),
  ]),
) as Readonly<Record<HouseLook, ComponentSource>>;

/**
 * The gaps between the boards are a darker shade of this colour. Their short joints are spread by
 * a remainder: for i = 3, 70 + (411 % 280) = 201, so they don't line up.
 */
const WOOD_COLOR = '#c08a56';

/** The inside of all houses. */
const roomArt: Art = art(
  HOUSE_SIZE.width,
  HOUSE_SIZE.height,
  // Smaller than the roof, so that nothing is visible at its round corners.
  box(10, 10, HOUSE_SIZE.width - 20, HOUSE_SIZE.height - 14, 20, '#6e5040', outlined) +
    box(20, 62, HOUSE_SIZE.width - 40, HOUSE_SIZE.height - 78, 4, WOOD_COLOR) +
    times(6, (i) => line(`M22 ${100 + i * 38} H${HOUSE_SIZE.width - 22}`, darker(WOOD_COLOR, 0.2), 3)) +
    times(6, (i) => line(`M${70 + ((i * 137) % 280)} ${64 + i * 38} v34`, darker(WOOD_COLOR, 0.2), 3)) +
    box(20, 20, HOUSE_SIZE.width - 40, 44, 8, '#e8cfa6') +
    box(20, 54, HOUSE_SIZE.width - 40, 10, 0, darker('#e8cfa6', 0.25)) +
    box(110, 138, 180, 110, 14, '#b8503f', fineline) +
    box(124, 152, 152, 82, 8, '#e8b45a') +
    box(134, 162, 132, 62, 6, '#c8604a') +
    // A cupboard and a bed
    box(30, 24, 84, 62, 5, '#8f5f3a', outlined) +
    line('M72 30 v50 M60 54 v8 M84 54 v8', darker('#8f5f3a', 0.35), 4) +
    box(296, 28, 78, 104, 8, '#f4f0e4', outlined) +
    box(298, 66, 74, 64, 6, '#5c86b8', fineline) +
    box(308, 36, 54, 22, 8, '#ffffff', fineline) +
    // The entrance
    box(166, HOUSE_SIZE.height - 16, 68, 13, 0, lighter(WOOD_COLOR, 0.15)),
);

/**
 * One component serves every look, because the room is the same behind all covers.
 */
export const roomFloor = component('RoomFloor', HOUSE_SIZE.width, HOUSE_SIZE.height, {
  clickThrough: true,
  parts: [picture(roomArt)],
});
