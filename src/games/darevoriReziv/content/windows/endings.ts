import type { Art, PartSource, TransitionSource } from '#kit';
import {
  component,
  dazed,
  hitStar,
  hop,
  meadow,
  mirrored,
  picture,
  rays,
  scaled,
  shape,
  spin,
  still,
  sway,
} from '#kit';
import { posed } from '#shell/content/cast/posed';
import { stances } from '#shell/content/cast/stances';
import { boy, foes, walker } from '../figures.ts';
import { dusk } from '../palette.ts';

/** How large a view of the land before the gate is, and where one stands in it. */
const VIEW = { width: 560, height: 190, feet: 166 } as const;
const SIZE = 0.74;

const standing = (name: string, art: Art, x: number, up = 0): PartSource =>
  picture(scaled(SIZE, art), { name, x, y: VIEW.feet - up });

function view(
  name: string,
  parts: readonly PartSource[],
  transitions: Readonly<Record<string, TransitionSource>>,
) {
  return component(name, VIEW.width, VIEW.height, {
    mask: 'window',
    parts: [
      picture(meadow(dusk, 1), { x: -86, y: -90, width: 731, height: 329, fit: 'stretch' }),
      ...parts,
      shape('rect', { name: 'window', width: VIEW.width, height: VIEW.height, radius: 16, color: '#ffffff' }),
    ],
    transitions,
  });
}

const zombie = (move: string, moment: number): Art => still(walker('zombie'), foes.zombie, { move, moment });
const fallen = zombie('die', 0.95);

/** They lie, the boy stands. */
export const held = view(
  'GateHeld',
  [
    // Soft anyway, and a tenth of the bytes.
    picture(rays(200, '#ffe08a'), { name: 'rays', x: 280, y: 100, scaleX: 3.1, scaleY: 3.1 }),
    standing('foe0', mirrored(fallen), 132),
    standing('foe1', fallen, 428),
    standing('hero', posed(boy, stances.cheers), 280),
  ],
  { shines: spin('rays', 16_000), cheers: hop('hero', VIEW.feet, 14, 260) },
);

const coming = mirrored(zombie('walk', 0.2));
/** They come on, and he sees stars. */
export const beaten = view(
  'GateLost',
  [
    standing('blow', hitStar(150), 190, 66),
    standing('hero', posed(boy, { lean: 10, head: 14, face: 'hurt', farArm: [30, -20] }), 190),
    standing('stars', dazed(), 196, 124),
    standing('foe0', coming, 350),
    standing('foe1', coming, 440),
  ],
  { reels: sway('stars', 8, 500), comes0: sway('foe0', 4, 420), comes1: sway('foe1', 4, 520) },
);
