import type { Art, Palette } from '#kit';
import {
  art,
  artAt,
  box,
  button,
  chest,
  circularPavingLines,
  component,
  darker,
  disc,
  faded,
  fineline,
  icon,
  lighter,
  line,
  moved,
  OUTLINE,
  outlined,
  oval,
  path,
  picture,
  place,
  pulse,
  scaled,
  spin,
  starPath,
  stroke,
  text,
  verticalGradient,
  videoBadge,
  whiteTextOn,
} from '#kit';
import { BEAST_CANVAS } from '../beasts.ts';
import { attackIcon, heartIcon } from '../controls.ts';
import { woods } from '../palettes.ts';

export const SPAWNER_SIZE = { width: 196, height: 190 } as const;

/** Caption below a circle: the name of the beast, its hit points and its attack. */
const CAPTION = { x: -54, y: 148, width: 304, height: 68 } as const;
const LINE_HEIGHT = CAPTION.height / 2 - 2;
const SYMBOL_SIZE = 28;

/** A stone circle that calls a beast when it is pressed. A picture of the beast floats above it. */
export const spawnerButton = button('TitleHpItem', SPAWNER_SIZE.width, SPAWNER_SIZE.height, {
  id: 'i4s1l',
  controllers: { active: ['0'] },
  parts: [
    picture(
      artAt(
        CAPTION.x,
        66,
        CAPTION.width,
        CAPTION.y - 62,
        oval(98, 112, 92, 38, '#3a2a28', ' opacity=".2"') +
          oval(98, 108, 90, 37, '#cfc6dd', outlined) +
          oval(98, 106, 72, 28, '#8d6fd8') +
          oval(98, 106, 58, 21, '#c9a8ff') +
          oval(98, 106, 34, 12, '#f4e8ff'),
      ),
      { index: 0 },
    ),
    text('', {
      name: 'titleHp',
      index: 1,
      x: CAPTION.x + SYMBOL_SIZE + 8,
      y: CAPTION.y + LINE_HEIGHT,
      width: CAPTION.width - 2 * SYMBOL_SIZE - 16,
      height: LINE_HEIGHT,
      ...whiteTextOn('#2b1f3d', 26),
    }),
    picture(null, {
      name: 'icon',
      x: SPAWNER_SIZE.width / 2,
      y: 116,
      anchor: [0.5, 1],
      width: BEAST_CANVAS.width * 0.85,
      height: BEAST_CANVAS.height * 0.85,
      // Half transparent, because the beast has not been called yet.
      alpha: 0.68,
    }),
    text('', {
      name: 'title',
      x: CAPTION.x,
      y: CAPTION.y + 3,
      width: CAPTION.width,
      height: LINE_HEIGHT,
      ...whiteTextOn('#7a4fc0', 26),
    }),
    // The game moves this background behind the text.
    picture(
      artAt(
        0,
        0,
        CAPTION.width,
        CAPTION.height,
        box(0, 0, CAPTION.width, CAPTION.height, 20, '#2b1f3d', ' opacity=".9"') +
          moved(9, LINE_HEIGHT + 1, scaled(SYMBOL_SIZE / 56, heartIcon).svg) +
          moved(CAPTION.width - SYMBOL_SIZE - 9, LINE_HEIGHT + 1, scaled(SYMBOL_SIZE / 56, attackIcon).svg),
      ),
      { name: 'plate', x: CAPTION.x, y: CAPTION.y },
    ),
  ],
  transitions: { calls: pulse('icon', 1.05, 700) },
});

/** A player who stops within this radius is offered the video. */
const VIDEO_RADIUS = 100;

/**
 * A chest on the ground. Some are free. For the others, the player has to watch a video; they are marked with a ring and
 * a symbol.
 */
export const treasureChest = component('treasureChest', 96, 84, {
  // The game measures the distance between the player and the middle of the chest.
  anchor: [0.5, 0.5],
  clickThrough: true,
  controllers: { kind: ['free', 'video'] },
  parts: [
    picture(chest(woods), { name: 'icon', index: 0, x: 48, y: 80 }),
    picture(
      art(
        2 * VIDEO_RADIUS,
        2 * VIDEO_RADIUS,
        disc(
          VIDEO_RADIUS,
          VIDEO_RADIUS,
          VIDEO_RADIUS - 4,
          '#ffb02c',
          ' fill-opacity=".14" stroke="#ffb02c" stroke-width="5" stroke-dasharray="18 14"',
        ),
      ),
      { x: 48 - VIDEO_RADIUS, y: 42 - VIDEO_RADIUS, visibleOn: { kind: ['video'] } },
    ),
    picture(videoBadge(84), {
      name: 'video',
      x: 48,
      y: -34,
      anchor: [0.5, 0.5],
      visibleOn: { kind: ['video'] },
    }),
    text('停下看视频', {
      x: -32,
      y: 82,
      width: 160,
      height: 30,
      ...whiteTextOn('#b3541c', 22),
      visibleOn: { kind: ['video'] },
    }),
  ],
  transitions: { beckons: pulse('icon', 1.08, 500) },
});

export const PORTAL_SIZE = 170;
const STONE_COLOR = '#a79cc4';
const [MIDDLE_X, WATER_Y] = [PORTAL_SIZE / 2, 82];

/** Seen at an angle, because the water is flat. `portal` squeezes the whirlpool. */
const whirlpool = component('Whirl', 0, 0, {
  clickThrough: true,
  parts: [picture(icon('noto:cyclone', 112, { outline: false }), { name: 'whirl', anchor: [0.5, 0.5] })],
  transitions: { whirls: spin('whirl', 3600) },
});
/** Light that rises out of the portal. */
const portalLight = artAt(
  -20,
  -30,
  210,
  150,
  path(
    `M14 ${WATER_Y} L-8 -26 H178 L156 ${WATER_Y} Q${MIDDLE_X} 134 14 ${WATER_Y}z`,
    verticalGradient(faded('#9fd4ff', 0), faded('#9fd4ff', 0.6)),
  ),
);

/** A stone well with a whirlpool. It leads to the other map. */
export const portal = component('Portal', PORTAL_SIZE, PORTAL_SIZE, {
  clickThrough: true,
  parts: [
    picture(
      artAt(
        -36,
        20,
        242,
        130,
        oval(MIDDLE_X, 98, 114, 48, OUTLINE, ' opacity=".2"') +
          oval(MIDDLE_X, 92, 106, 46, darker(STONE_COLOR, 0.28), outlined) +
          oval(MIDDLE_X, 84, 106, 46, STONE_COLOR, outlined) +
          moved(MIDDLE_X, 84, line(circularPavingLines(106, 46, 12, 0.8), darker(STONE_COLOR, 0.24), 3)) +
          oval(MIDDLE_X, WATER_Y, 84, 34, '#4a2f8f', outlined),
      ),
    ),
    place(whirlpool, { x: MIDDLE_X, y: WATER_Y, scaleX: 1.4, scaleY: 0.54 }),
    picture(portalLight),
  ],
});

const MOSS_POSITIONS = [
  [-142, 34],
  [-96, -58],
  [128, 42],
  [154, -22],
] as const;
/** The overgrown floor of an old temple. Characters can walk over it. */
export const templeFloor = ({ stone, leaf }: Palette): Art =>
  artAt(
    -190,
    -92,
    380,
    184,
    oval(0, 6, 182, 80, darker(stone, 0.3)) +
      oval(0, 0, 182, 80, stone, fineline) +
      line(circularPavingLines(182, 80, 12, 0.6), darker(stone, 0.24), 3) +
      oval(0, 0, 110, 48, lighter(stone, 0.24), fineline) +
      oval(0, 0, 84, 36, 'none', stroke(darker(stone, 0.2), 3)) +
      `<g transform="scale(1 .44)">${path(starPath(0, 0, 74, 0.5, 8), darker(stone, 0.14))}</g>` +
      MOSS_POSITIONS.map(
        ([x, y]) => oval(x, y, 26, 9, leaf) + oval(x + 8, y - 3, 12, 4, lighter(leaf, 0.24)),
      ).join(''),
  );
