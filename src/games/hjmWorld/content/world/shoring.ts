/*
 * Draws one section of wooden supports and repeats it down both sides of a shaft. The number of
 * sections is rounded up, so a depth of 1500 gives three sections that cover 1920, and the last
 * one may reach below the depth. A depth of 0 gives none. Sections on the right are mirrored,
 * which is why they are placed one section width beyond the edge: from there they extend back to
 * the shaft.
 */
import type { PartSource } from '#kit';
import { component, darker, filledPath, lighter, OUTLINE, picture, place, shape, strokedPath } from '#kit';
import { itemPictures } from '../goods/itemPictures.ts';
import { wild } from '../palette.ts';

/** Width of the wooden supports next to a shaft, and the height of one section. */
const [WIDTH, HEIGHT] = [150, 640] as const;
/**
 * The post ends at 142, 8 before the edge of the shaft. It fills the whole height and only its
 * long sides are outlined, so stacked sections join without a line across.
 */
const POST = { x: 112, width: 30 } as const;
const { wood } = wild;
const steelColor = darker(wild.stone, 0.35);
const [outlineWidth, thinLineWidth] = [4.5, 3] as const;

/**
 * Only the starting corner is absolute. For (38, 124, 26, 32), the path runs to (64, 124), (64,
 * 156) and (38, 156), and `z` closes it.
 */
const boxPath = (x: number, y: number, width: number, height: number) =>
  `M${x} ${y} h${width} v${height} h${-width}z`;
/**
 * `x` and `y` are the middle of the gem. `ore` must be a key of `itemPictures`, because the `!`
 * hides a missing one from the type check.
 */
const gemPicture = (ore: string, x: number, y: number, angle: number): PartSource =>
  picture(itemPictures[ore]!, { x, y, angle, scaleX: 0.55, scaleY: 0.55, anchor: [0.5, 0.5] });

/** Supports the earth to the left of a shaft. It is drawn with paths instead of a picture. */
const timberSection = component('Shoring', WIDTH, HEIGHT, {
  clickThrough: true,
  parts: [
    gemPicture('ks_11', 34, 300, 20),
    gemPicture('ks_9', 64, 332, -24),
    gemPicture('ks_12', 40, 566, 8),
    ...[58, 44, 30].map((radius) =>
      shape('ellipse', {
        x: 51 - radius,
        y: 142 - radius,
        width: 2 * radius,
        height: 2 * radius,
        color: '#ffd977',
        alpha: 0.16,
      }),
    ),
    shape('drawing', {
      width: WIDTH,
      height: HEIGHT,
      paths: [
        [boxPath(POST.x, 0, POST.width, HEIGHT), wood],
        strokedPath(OUTLINE, outlineWidth, `M${POST.x} 0 V${HEIGHT} M${POST.x + POST.width} 0 V${HEIGHT}`),
        strokedPath(
          darker(wood, 0.28),
          thinLineWidth,
          `M${POST.x + 10} 150 v70 M${POST.x + 20} 260 v90 M${POST.x + 11} 480 v60`,
        ),
        ...[70, 400].flatMap((y) => [
          [boxPath(8, y, WIDTH - 8, 28), lighter(wood, 0.1), OUTLINE, outlineWidth] as const,
          strokedPath(darker(wood, 0.26), thinLineWidth, `M24 ${y + 10} h40 M50 ${y + 19} h36`),
        ]),
        strokedPath(OUTLINE, thinLineWidth, 'M51 98 v16'),
        [boxPath(38, 124, 26, 32), '#ffe58a', OUTLINE, outlineWidth],
        [`M33 126 Q51 102 69 126z`, steelColor, OUTLINE, outlineWidth],
        filledPath(steelColor, boxPath(35, 152, 32, 8)),
      ],
    }),
  ],
});

/** Returns supports for both sides of a shaft, from `top` downwards. */
export const shoring = (width: number, top: number, depth: number): PartSource[] =>
  Array.from({ length: Math.ceil(depth / HEIGHT) }, (_, i) => top + i * HEIGHT).flatMap((y) => [
    place(timberSection, { x: -WIDTH, y }),
    place(timberSection, { x: width + WIDTH, y, scaleX: -1 }),
  ]);
