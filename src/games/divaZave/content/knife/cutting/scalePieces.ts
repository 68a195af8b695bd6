import type { Art, ComponentSource } from '#kit';
import { artAt, component, line, outlined, path, picture, starPath } from '#kit';

/** Width and height of a piece's picture, px. */
export const PIECE_SIZE = 48;

/**
 * Scales and other pieces that cover a fish, by their fixed component names. They point to its tail, and are white, so
 * that each fish can tint them.
 */
const piecePaths = {
  yln1: 'M16 -20 Q20 0 16 20 Q-20 18 -20 0 Q-20 -18 16 -20 Z', // Round scales
  yln2: 'M18 -17 Q20 0 18 17 L-4 15 L-21 0 L-4 -15 Z', // Pointed scales
  yln3: 'M14 -18 L14 18 L-8 20 L-20 8 L-20 -8 L-8 -20 Z', // Plates of hard skin
  yln4: starPath(0, 0, 22, 0.5, 8), // Spines
  yln5: 'M19 0 Q19 19 0 19 Q-19 19 -19 0 Q-19 -19 0 -19 Q19 -19 19 0 Z', // Suckers
  yln7: 'M18 -12 Q20 0 18 12 L0 18 L-6 11 L-21 9 L-14 0 L-21 -9 L-6 -11 L0 -18 Z', // Feathers
  yln8: 'M18 -16 Q22 0 18 16 L2 14 L-2 20 L-22 0 L-2 -20 L2 -14 Z', // Dragon armour
} as const;

export type PieceForm = keyof typeof piecePaths;

const HALF_SIZE = PIECE_SIZE / 2;
const pieceArt = (svg: string): Art => artAt(-HALF_SIZE, -HALF_SIZE, PIECE_SIZE, PIECE_SIZE, svg);

function pieceComponent(name: PieceForm): ComponentSource {
  const d = piecePaths[name];
  const shine = line('M8 -11 Q-6 -11 -10 -4', '#ffffff', 4);
  const whole = pieceArt(path(d, '#dcdcdc', outlined) + shine);
  const crack = line('M10 -12 L-2 -2 L4 4 L-10 12', '#8a5a50', 3.5);
  const hit = pieceArt(path(d, '#ffffff', outlined) + crack);
  const cracked = pieceArt(path(d, '#c4c4c4', outlined) + crack);
  return component(name, PIECE_SIZE, PIECE_SIZE, {
    anchor: [0.5, 0.5],
    controllers: { ny: ['whole', 'hit', 'loose', 'cracked'] },
    parts: [
      picture(whole, {
        x: HALF_SIZE,
        y: HALF_SIZE,
        pages: {
          ny: {
            hit: { art: hit },
            loose: { alpha: 0.45, angle: -38, scaleX: 0.8, scaleY: 0.8 },
            cracked: { art: cracked },
          },
        },
      }),
    ],
  });
}

export const pieceComponents = Object.fromEntries(
  Object.keys(piecePaths).map((name) => [name, pieceComponent(name as PieceForm)]),
) as Record<PieceForm, ComponentSource>;
