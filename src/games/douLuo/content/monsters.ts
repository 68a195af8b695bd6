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
  scaledAt,
} from '#kit';

interface MonsterArt {
  readonly figure: Art;
  /** Colour of the soul that the monster leaves. */
  readonly soulColor: Color;
  /** Adjusts the size of the figure to that of the other monsters. */
  readonly scale: number;
}
const standingPose = { move: 'stand', hiddenSlots: ['shadow'] };

/** From the weakest to the strongest, by their ids in the monster table. */
const monsters: readonly MonsterArt[] = [
  { figure: figureArt(monster('slime'), {}, standingPose), soulColor: '#6fd66a', scale: 1.1 },
  { figure: figureArt(monster('mushroom'), { angry: true }, standingPose), soulColor: '#ff8fb0', scale: 1.1 },
  { figure: figureArt(frog(), { angry: true }, standingPose), soulColor: '#4fd0c8', scale: 1.1 },
  {
    figure: figureArt(crawler('scorpion'), { angry: true }, standingPose),
    soulColor: '#ffc83a',
    scale: 0.95,
  },
  { figure: figureArt(crawler('spider'), { angry: true }, standingPose), soulColor: '#b98bff', scale: 1.35 },
  {
    figure: figureArt(beast('wolf'), { color: '#cfe0ee', angry: true }, standingPose),
    soulColor: '#8fd8ff',
    scale: 1.05,
  },
  { figure: figureArt(monster('ghost'), { angry: true }, standingPose), soulColor: '#dfe6ff', scale: 1.5 },
  { figure: figureArt(monster('flame'), { angry: true }, standingPose), soulColor: '#ff7a3a', scale: 1.6 },
  { figure: figureArt(dragon(), { color: '#5a4a9a' }, standingPose), soulColor: '#ff5ad0', scale: 1.05 },
  {
    figure: figureArt(dragon(), { color: '#d9483a', angry: true }, standingPose),
    soulColor: '#ffb03a',
    scale: 1.3,
  },
];

/** Removes empty space around the figure, because the game takes the size of a monster from its picture. */
function croppedPicture({ figure, scale }: MonsterArt): Art {
  const { x, y, width, height } = boundsOf(figure.svg);
  const [fullWidth, fullHeight] = [Math.ceil(width * scale) + 6, Math.ceil(height * scale) + 6];
  return artAt(0, 0, fullWidth, fullHeight, scaledAt(3 - x * scale, 3 - y * scale, scale, figure.svg));
}

const FLAME_PATH =
  'M0 -34 Q6 -22 16 -14 Q26 -4 22 10 Q16 26 0 26 Q-16 26 -22 10 Q-25 -2 -15 -10 Q-14 -2 -8 -2 Q-12 -18 0 -34z';

/** A small flame with eyes. */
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
        path(FLAME_PATH, color, outlined) +
        path('M0 -12 Q12 0 10 10 Q6 19 0 19 Q-6 19 -10 10 Q-10 0 0 -12z', lighter(color, 0.65)) +
        disc(-5, 8, 2.6, '#2d2340') +
        disc(5, 8, 2.6, '#2d2340'),
    ),
  );

/** Keys with "g" are monsters, keys with "h" are their souls. The number is the id in the monster table. */
export const monsterPictures: Readonly<Record<string, Art>> = Object.fromEntries(
  monsters.flatMap((monsterArt, i) => [
    [`g${i + 1}`, croppedPicture(monsterArt)],
    [`h${i + 1}`, soulPicture(monsterArt.soulColor)],
  ]),
);
