import type { Art, PersonLook } from '#kit';
import {
  artAt,
  component,
  dazed,
  moved,
  person,
  picture,
  ribbonTitle,
  rimmed,
  shape,
  still,
  sway,
  text,
} from '#kit';
import { cast } from '#shell/content/cast/cast';
import { woods } from './palettes.ts';

const [WIDTH, HEIGHT] = [520, 300];
const GROUND = 214;
const STAYS_MS = 2200;
const DARK = '#241a33';

const body = person({ carries: 'blade' });
/** On his back, with his middle at the origin. */
const lying = (look: PersonLook): Art =>
  artAt(-110, -100, 220, 116, moved(58, 0, still(body, look, { move: 'die', moment: 1 }).svg));

/** Who has lost all life lies there for a moment, and hears that it is back. Play its "show". */
export const fallen = component('Fallen', WIDTH, HEIGHT, {
  anchor: [0.5, 0.5],
  hollow: true,
  controllers: { who: ['king', 'gamer'] },
  parts: [
    shape('rect', { y: 30, width: WIDTH, height: HEIGHT - 30, radius: 30, color: DARK, alpha: 0.86 }),
    shape('ellipse', { x: 90, y: 116, width: WIDTH - 180, height: 124, color: '#6d5c94' }),
    picture(lying(cast.king), { x: WIDTH / 2, y: GROUND, only: { who: ['king'] } }),
    picture(lying(cast.gamer), { x: WIDTH / 2, y: GROUND, only: { who: ['gamer'] } }),
    picture(dazed(), { name: 'stars', x: WIDTH / 2 - 14, y: GROUND - 84 }),
    ...ribbonTitle(woods, '你被打倒了！', { x: 90, y: 0, width: WIDTH - 180 }),
    text('体力已恢复，变强再来', { y: GROUND + 24, width: WIDTH, height: 44, ...rimmed(DARK, 28) }),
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
