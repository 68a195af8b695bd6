import type { Art, ComponentSource, PartSource, TransitionSource } from '#kit';
import {
  component,
  dizzyStars,
  figureArt,
  hitStar,
  hop,
  mirrored,
  picture,
  rays,
  scaled,
  shape,
  spin,
  sway,
  text,
  whiteTextOn,
} from '#kit';
import { posed } from '#shell/content/cast/posed';
import { stances } from '#shell/content/cast/stances';
import { boy, foes, walker } from '../figures.ts';
import { lands } from '../lands.ts';

/** How large a view of the land before the gate is, and where one stands in it. */
const VIEW = { width: 560, height: 190, feet: 166 } as const;
const SIZE = 0.74;

const standing = (name: string, art: Art, x: number, up = 0): PartSource =>
  picture(scaled(SIZE, art), { name, x, y: VIEW.feet - up });

const levels = Object.entries(lands);
const LAST = levels.at(-1)![0];
type Foe = (typeof lands)[keyof typeof lands]['foe'];

/** Two who came in each level. */
const two = (drawn: (foe: Foe) => readonly [left: Art, right: Art], at: readonly [number, number]) =>
  levels.flatMap(([level, { foe }]) =>
    drawn(foe).map((art, i) => ({
      ...standing(`foe${level}${i}`, art, at[i]!),
      visibleOn: { level: [level], foes: ['two'] },
    })),
  );

/** Its pages are the levels. */
function view(
  name: string,
  parts: readonly PartSource[],
  transitions: Readonly<Record<string, TransitionSource>>,
): ComponentSource {
  return component(name, VIEW.width, VIEW.height, {
    mask: 'window',
    // Nobody else is seen where it was a boss.
    controllers: { level: levels.map(([level]) => level), foes: ['two', 'none'] },
    parts: [
      ...levels.map(([level, { far }]) =>
        picture(far, {
          x: -86,
          y: -100,
          width: 731,
          height: 329,
          fit: 'stretch',
          visibleOn: { level: [level] },
        }),
      ),
      ...parts,
      shape('rect', { name: 'window', width: VIEW.width, height: VIEW.height, radius: 16, color: '#ffffff' }),
    ],
    transitions,
  });
}

const seen = (foe: Foe, move: string, moment: number): Art =>
  figureArt(walker(foe), foes[foe], { move, moment });

const lastWords = {
  y: 30,
  width: 190,
  height: 44,
  visibleOn: { level: [LAST] },
  ...whiteTextOn('#7a3f8c', 32),
};

/** They lie, the boy stands. */
export const held = view(
  'GateHeld',
  [
    // Soft anyway, and a tenth of the bytes.
    picture(rays(200, '#ffe08a'), { name: 'rays', x: 280, y: 100, scaleX: 3.1, scaleY: 3.1 }),
    ...two(
      (foe) => {
        const fallen = seen(foe, 'die', 0.95);
        return [mirrored(fallen), fallen];
      },
      [132, 428],
    ),
    standing('hero', posed(boy, stances.cheers), 280),
    // Nothing comes after the last of them.
    text('最后的首领', { x: 14, ...lastWords }),
    text('也倒下了！', { x: 356, ...lastWords }),
  ],
  { shines: spin('rays', 16_000), cheers: hop('hero', VIEW.feet, 14, 260) },
);

/** In the middle when nobody comes. */
const reeling = (name: string, art: Art, x: number, up?: number): PartSource => ({
  ...standing(name, art, x, up),
  pages: { foes: { none: { x: x + 90 } } },
});

/** They come on, and he sees stars. */
export const beaten = view(
  'GateLost',
  [
    reeling('blow', hitStar(150), 190, 66),
    reeling('hero', posed(boy, { lean: 10, head: 14, face: 'hurt', farArm: [30, -20] }), 190),
    reeling('stars', dizzyStars(), 196, 124),
    ...two(
      (foe) => {
        const coming = mirrored(seen(foe, 'walk', 0.2));
        return [coming, coming];
      },
      [350, 450],
    ),
  ],
  {
    reels: sway('stars', 8, 500),
    ...Object.fromEntries(
      levels.flatMap(([level]) => [
        [`comes${level}0`, sway(`foe${level}0`, 4, 420)],
        [`comes${level}1`, sway(`foe${level}1`, 4, 520)],
      ]),
    ),
  },
);
