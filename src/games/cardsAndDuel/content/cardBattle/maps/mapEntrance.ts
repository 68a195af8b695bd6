import {
  artAt,
  box,
  circularPavingLines,
  component,
  darker,
  disc,
  fineline,
  lighter,
  line,
  moved,
  outlined,
  oval,
  picture,
  pulse,
  radialGradient,
  shape,
  text,
  whiteTextOn,
} from '#kit';
import { arenaPalette } from '../../palette.ts';

const glowingRing = artAt(
  -86,
  -44,
  172,
  88,
  oval(0, 0, 80, 38, radialGradient('#eafcff', '#3fb4f0'), outlined) +
    oval(0, 0, 58, 26, 'none', ' stroke="#ffffff" stroke-width="5" opacity=".8"') +
    oval(0, 0, 32, 13, '#ffffff', ' opacity=".85"'),
);

const STONE_COLOR = '#b8b4ac';
/** The round paved area around a glowing ring. It covers the ends of the roads. */
const PLAZA_RADIUS = { rx: 106, ry: 78 } as const;
const SLAB_COUNT = 14;

/** A stone post with a lamp. The origin is at its base. */
const lampPost =
  box(-10, -34, 20, 36, 5, lighter(STONE_COLOR, 0.2), outlined) +
  line('M5 -28 V-4', darker(STONE_COLOR, 0.18), 4) +
  disc(0, -40, 9, '#8fe4ff', fineline) +
  disc(-2, -43, 3, '#ffffff');

const plaza = artAt(
  -PLAZA_RADIUS.rx - 12,
  -PLAZA_RADIUS.ry - 30,
  2 * PLAZA_RADIUS.rx + 24,
  2 * PLAZA_RADIUS.ry + 44,
  oval(0, 6, PLAZA_RADIUS.rx, PLAZA_RADIUS.ry, darker(STONE_COLOR, 0.3), outlined) +
    oval(0, 0, PLAZA_RADIUS.rx, PLAZA_RADIUS.ry, STONE_COLOR, outlined) +
    line(
      circularPavingLines(PLAZA_RADIUS.rx, PLAZA_RADIUS.ry, SLAB_COUNT, 0.6),
      darker(STONE_COLOR, 0.24),
      4,
    ) +
    [-1, 1].map((side) => moved(side * 84, -30, lampPost) + moved(side * 84, 48, lampPost)).join(''),
);

/** The name of each map and the level of its weakest enemies. The index is the id of the map. */
const MAP_TITLES = [
  '青草原 · 1级起',
  '幽暗森林 · 4级起',
  '烈日沙漠 · 8级起',
  '寒冰雪原 · 13级起',
  '巨龙洞窟 · 20级起',
];

/** A glowing ring that takes the hero to another map. Its name is above the ring. */
export const mapEntrance = component('MapEntrance', 172, 88, {
  anchor: [0.5, 0.5],
  clickThrough: true,
  controllers: { ID: MAP_TITLES.map((_, id) => String(id)) },
  parts: [
    picture(plaza, { x: 86, y: 44 }),
    picture(glowingRing, { name: 'ring', x: 86, y: 44 }),
    text(MAP_TITLES[0]!, {
      x: -54,
      y: -76,
      width: 280,
      height: 40,
      ...whiteTextOn(arenaPalette.hud, 26),
      pages: { ID: Object.fromEntries(MAP_TITLES.map((text, id) => [String(id), { text }])) },
    }),
    // The guide's hand points at this part, so that it doesn't cover the name.
    shape('none', { name: 'step', x: 71, y: 74, width: 30, height: 16 }),
  ],
  transitions: { shine: { ...pulse('ring', 1.08, 900), autoplay: -1 } },
});
