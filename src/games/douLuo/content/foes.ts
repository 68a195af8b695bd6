import type { Art, Color } from '#kit';
import {
  artAt,
  beast,
  boundsOf,
  crawler,
  disc,
  dragon,
  faded,
  figureArt,
  frog,
  lighter,
  monster,
  moved,
  outlined,
  path,
  radialGradient,
} from '#kit';

interface Foe {
  readonly drawn: Art;
  /** Of the soul that it leaves. */
  readonly soul: Color;
  /** How large it stands beside the others. */
  readonly size: number;
}
const stands = { move: 'stand', without: ['shadow'] };

/** From the meadow to the lair, by the ids of the tables. */
const foes: readonly Foe[] = [
  { drawn: figureArt(monster('slime'), {}, stands), soul: '#6fd66a', size: 1.1 },
  { drawn: figureArt(monster('mushroom'), { angry: true }, stands), soul: '#ff8fb0', size: 1.1 },
  { drawn: figureArt(frog(), { angry: true }, stands), soul: '#4fd0c8', size: 1.1 },
  { drawn: figureArt(crawler('scorpion'), { angry: true }, stands), soul: '#ffc83a', size: 0.95 },
  { drawn: figureArt(crawler('spider'), { angry: true }, stands), soul: '#b98bff', size: 1.35 },
  { drawn: figureArt(beast('wolf'), { color: '#cfe0ee', angry: true }, stands), soul: '#8fd8ff', size: 1.05 },
  { drawn: figureArt(monster('ghost'), { angry: true }, stands), soul: '#dfe6ff', size: 1.5 },
  { drawn: figureArt(monster('flame'), { angry: true }, stands), soul: '#ff7a3a', size: 1.6 },
  { drawn: figureArt(dragon(), { color: '#5a4a9a' }, stands), soul: '#ff5ad0', size: 1.05 },
  { drawn: figureArt(dragon(), { color: '#d9483a', angry: true }, stands), soul: '#ffb03a', size: 1.3 },
];

/** Cut to its own edges: as large as a picture is, so large is the monster. */
function cut({ drawn, size }: Foe): Art {
  const { x, y, width, height } = boundsOf(drawn.svg);
  const [w, h] = [Math.ceil(width * size) + 6, Math.ceil(height * size) + 6];
  return artAt(0, 0, w, h, moved(3 - x * size, 3 - y * size, drawn.svg, 0, size));
}

const FLAME =
  'M0 -34 Q6 -22 16 -14 Q26 -4 22 10 Q16 26 0 26 Q-16 26 -22 10 Q-25 -2 -15 -10 Q-14 -2 -8 -2 Q-12 -18 0 -34z';

/** A little light that has kept its eyes. */
const soulPicture = (color: Color): Art =>
  artAt(
    0,
    0,
    80,
    80,
    moved(
      40,
      42,
      disc(0, 0, 38, radialGradient(faded(color, 0.75), faded(color, 0))) +
        path(FLAME, color, outlined) +
        path('M0 -12 Q12 0 10 10 Q6 19 0 19 Q-6 19 -10 10 Q-10 0 0 -12z', lighter(color, 0.65)) +
        disc(-5, 8, 2.6, '#2d2340') +
        disc(5, 8, 2.6, '#2d2340'),
    ),
  );

export const foePictures: Readonly<Record<string, Art>> = Object.fromEntries(
  foes.flatMap((foe, i) => [
    [`g${i + 1}`, cut(foe)],
    [`h${i + 1}`, soulPicture(foe.soul)],
  ]),
);
