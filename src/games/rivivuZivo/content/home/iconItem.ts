/*
 * Defines a square item tile with two controllers: `Quality` picks the background and `kind` picks
 * the size and angle of the picture. The transition `t0` lets the picture pop up from nothing.
 */
import { colorPanel, colorsByQuality, cover, label, picture } from '#kit';

const ITEM_SIZE = 96;
/**
 * The anchor is in the middle, so both the tilt of weapons and the scaling in `t0` happen around
 * the centre of the tile.
 */
const CENTERED = { x: ITEM_SIZE / 2, y: ITEM_SIZE / 2, anchor: [0.5, 0.5], fit: 'contain' } as const;
/**
 * Gives each quality a page with its own panel. The controller's page names come from the same
 * object, so a new quality in `colorsByQuality` gets its page and its background together.
 */
const backgroundsByQuality = Object.fromEntries(
  Object.entries(colorsByQuality).map(([name, color]) => [name, { art: colorPanel(color) }]),
);

/**
 * Picture of goods or a weapon. The background colour shows the quality. Weapons are long, so they are placed
 * diagonally.
 */
export const iconItem = label('IconItem', ITEM_SIZE, ITEM_SIZE, {
  controllers: { Quality: Object.keys(colorsByQuality), kind: ['goods', 'weapon'] },
  parts: [
    cover(colorPanel(colorsByQuality.green), 0, 0, ITEM_SIZE, ITEM_SIZE, {
      name: 'field',
      pages: { Quality: backgroundsByQuality },
    }),
    picture(null, {
      name: 'icon',
      ...CENTERED,
      width: 76,
      height: 76,
      pages: { kind: { weapon: { width: 94, height: 51, angle: -35 } } },
    }),
  ],
  transitions: {
    t0: {
      steps: [
        {
          at: 0,
          part: 'icon',
          from: { scaleX: 0, scaleY: 0 },
          to: { scaleX: 1, scaleY: 1 },
          ms: 320,
          ease: 'backOut',
        },
      ],
    },
  },
});
