/*
 * Builds a framed notice for a defeated player: a panel with a ribbon title, an evening scene with
 * the figure on its back, and a line of text. One function makes it for both players from a
 * palette and a look. Its "show" fades the whole component in and out, and "swirls" sways the
 * stars independently.
 */
import type { ComponentSource, Palette, PersonLook } from '#kit';
import {
  artAt,
  component,
  cover,
  dazed,
  inked,
  moved,
  panel,
  person,
  picture,
  ribbonTitle,
  shape,
  still,
  sway,
  text,
} from '#kit';
import { cast } from '#shell/content/cast/cast';
import { neon, woods } from './palettes.ts';

const [WIDTH, HEIGHT] = [500, 330];
/** An evening in which somebody lies on his back. */
const EVENING = { x: 40, y: 102, width: WIDTH - 80, height: 150 } as const;
/**
 * The figure, the stars and the ellipse are placed relative to this line. It is 20 above the lower
 * edge of `EVENING`, which ends at 102 + 150 = 252, so both have to move together.
 */
const GROUND = 232;
/**
 * Start of the fade-out, measured from the beginning of "show". With 300 ms of fading, the notice
 * is gone after 2500 ms.
 */
const STAYS_MS = 2200;

const body = person({ carries: 'blade' });

/** Who has lost all life lies there for a moment, and hears that it is back. Play its "show". */
const fallen = (name: string, palette: Palette, look: PersonLook): ComponentSource =>
  component(name, WIDTH, HEIGHT, {
    anchor: [0.5, 0.5],
    hollow: true,
    parts: [
      cover(panel(palette), 0, 30, WIDTH, HEIGHT - 30),
      shape('rect', { ...EVENING, radius: 16, color: '#8c7fc4' }),
      shape('ellipse', { x: 100, y: GROUND - 36, width: WIDTH - 200, height: 48, color: '#6f62a6' }),
      picture(artAt(-110, -100, 220, 116, moved(58, 0, still(body, look, { move: 'die', moment: 1 }).svg)), {
        x: WIDTH / 2,
        y: GROUND,
      }),
      picture(dazed(), { name: 'stars', x: WIDTH / 2 - 14, y: GROUND - 84 }),
      ...ribbonTitle(palette, '你被打倒了！', { x: 90, y: 0, width: WIDTH - 180 }),
      text('体力已恢复，变强再来', { y: 258, width: WIDTH, height: 44, ...inked(palette, 28) }),
    ],
    transitions: {
      show: {
        steps: [
          { part: '', from: { alpha: 0 }, to: { alpha: 1 }, ms: 200 },
          { part: '', at: STAYS_MS, to: { alpha: 0 }, ms: 300 },
        ],
      },
      swirls: sway('stars', 8, 400),
    },
  });

export const eaterFallen = fallen('EaterFallen', woods, cast.king);
export const clickerFallen = fallen('ClickerFallen', neon, cast.gamer);
