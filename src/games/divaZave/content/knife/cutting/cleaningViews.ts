import type { Art, ComponentSource } from '#kit';
import { artAt, Chance, component, disc, fineline, line, outlined, picture } from '#kit';
import { DivaZaveCleanFishList } from '../../../data/DivaZaveSeaMonsters.ts';
import type { Species } from '../fish/species.ts';
import { layOutBoardFish } from './boardFish.ts';

/** Width and height of a barnacle's picture, px. */
const BARNACLE_SIZE = 60;

export const barnacle: Art = artAt(
  -BARNACLE_SIZE / 2,
  -BARNACLE_SIZE / 2,
  BARNACLE_SIZE,
  BARNACLE_SIZE,
  disc(0, 0, 25, '#efe4cf', outlined) +
    line(
      'M-20 -9 L-9 -4 M-8 -20 L-4 -9 M10 -19 L5 -9 M20 -7 L9 -3 M18 11 L8 5 M4 21 L2 10 M-12 18 L-6 8',
      '#bfa98c',
      3.5,
    ) +
    disc(0, 0, 9, '#6c5a4c', fineline) +
    line('M-4 -3 L4 4', '#d9c6aa', 3),
);

/** A barnacle. The game tints it when the knife has only knocked it loose. */
const barnaclePiece = component('Barnacle', BARNACLE_SIZE, BARNACLE_SIZE, {
  anchor: [0.5, 0.5],
  parts: [picture(barnacle, { x: BARNACLE_SIZE / 2, y: BARNACLE_SIZE / 2 })],
});

/** Appearance of each monster, by row of its table. The length is 0, because only fish in the sea need it. */
const monsters: readonly (Species & { readonly barnacleCount: number })[] = [
  {
    form: 'turtle',
    length: 0,
    color: '#a9713e',
    bellyColor: '#e8c49a',
    finColor: '#8cc66a',
    barnacleCount: 24,
  },
  { form: 'whale', length: 0, color: '#5a8fd6', bellyColor: '#e4f0fa', barnacleCount: 34 },
  { form: 'shark', length: 0, color: '#7f9db5', bellyColor: '#f4f8fa', angry: true, barnacleCount: 42 },
];

/** Largest distance by which a barnacle is moved away from its place in the row, px. */
const MAX_BARNACLE_OFFSET = 9;

/** Sea monsters on the cutting board: the body, then its barnacles. */
export const cleaningViews: readonly ComponentSource[] = DivaZaveCleanFishList.map(({ KillComp, Level }) => {
  const { barnacleCount, ...monster } = monsters[Level]!;
  const random = new Chance(Level);
  const { view, pieceSpacing, pieces } = layOutBoardFish(KillComp, monster, {
    length: 960,
    pieceCount: barnacleCount,
    isBareBelowPieces: false,
  });
  return {
    ...view,
    id: Level === 2 ? 'k4tfoj' : undefined,
    crowd: {
      item: barnaclePiece,
      scale: Math.min(1.1, (pieceSpacing * 0.8) / BARNACLE_SIZE),
      places: pieces.map(([x, y]) => [
        x + random.between(-MAX_BARNACLE_OFFSET, MAX_BARNACLE_OFFSET),
        y + random.between(-MAX_BARNACLE_OFFSET, MAX_BARNACLE_OFFSET),
        '#ffffff',
      ]),
    },
  };
});
