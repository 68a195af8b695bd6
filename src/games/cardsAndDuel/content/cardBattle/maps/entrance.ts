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
import { arena } from '../../palette.ts';

const ring = artAt(
  -86,
  -44,
  172,
  88,
  oval(0, 0, 80, 38, radialGradient('#eafcff', '#3fb4f0'), outlined) +
    oval(0, 0, 58, 26, 'none', ' stroke="#ffffff" stroke-width="5" opacity=".8"') +
    oval(0, 0, 32, 13, '#ffffff', ' opacity=".85"'),
);

const STONE = '#b8b4ac';
/** Roads end beneath it. */
const PLAZA = { across: 106, down: 78 } as const;
const SLABS = 14;

/** A stone with a light on it, held at its foot. */
const post =
  box(-10, -34, 20, 36, 5, lighter(STONE, 0.2), outlined) +
  line('M5 -28 V-4', darker(STONE, 0.18), 4) +
  disc(0, -40, 9, '#8fe4ff', fineline) +
  disc(-2, -43, 3, '#ffffff');

const plaza = artAt(
  -PLAZA.across - 12,
  -PLAZA.down - 30,
  2 * PLAZA.across + 24,
  2 * PLAZA.down + 44,
  oval(0, 6, PLAZA.across, PLAZA.down, darker(STONE, 0.3), outlined) +
    oval(0, 0, PLAZA.across, PLAZA.down, STONE, outlined) +
    line(circularPavingLines(PLAZA.across, PLAZA.down, SLABS, 0.6), darker(STONE, 0.24), 4) +
    [-1, 1].map((side) => moved(side * 84, -30, post) + moved(side * 84, 48, post)).join(''),
);

/** By the id of the map: its name, and who waits there. */
const PLACES = [
  '青草原 · 1级起',
  '幽暗森林 · 4级起',
  '烈日沙漠 · 8级起',
  '寒冰雪原 · 13级起',
  '巨龙洞窟 · 20级起',
];

/** A shining ring that leads to another map, whose name stands over it. */
export const entrance = component('MapEntrance', 172, 88, {
  anchor: [0.5, 0.5],
  clickThrough: true,
  controllers: { ID: PLACES.map((_, id) => String(id)) },
  parts: [
    picture(plaza, { x: 86, y: 44 }),
    picture(ring, { name: 'ring', x: 86, y: 44 }),
    text(PLACES[0]!, {
      x: -54,
      y: -76,
      width: 280,
      height: 40,
      ...whiteTextOn(arena.hud, 26),
      pages: { ID: Object.fromEntries(PLACES.map((text, id) => [String(id), { text }])) },
    }),
    // A hand that points here leaves the name free.
    shape('none', { name: 'step', x: 71, y: 74, width: 30, height: 16 }),
  ],
  transitions: { shine: { ...pulse('ring', 1.08, 900), autoplay: -1 } },
});
