/*
 * Draws the picture of every enemy from a figure of the kit, a look, a scale and sometimes a
 * moment of a movement. One helper does this for all entries, so they share the same canvas and
 * the same ground line, and a lookup by picture name gives finished art.
 */
import type { Art, FigureBody } from '#kit';
import { art, beast, crawler, dragon, figureArt, flyer, monster, person, scaledAt, snake } from '#kit';

/** In all pictures, the enemy's feet are at the same position. */
export const ENEMY_PICTURE = { width: 150, height: 136, feetY: 126 } as const;

/**
 * The figure is centred at x 75 and stands at y 126. `flyingHeight` lifts it from there: the bat's
 * 52 puts it at y 74. `Look` ties the look to the body, so the compiler rejects options that the
 * body doesn't have.
 */
function enemyPicture<Look>(
  scale: number,
  body: FigureBody<Look>,
  look: Look,
  move?: string,
  moment = 0.2,
  flyingHeight = 0,
): Art {
  // Without `move`, the options stay empty and `moment` has no effect.
  const { svg } = figureArt(body, look, move ? { move, moment } : {});
  return art(
    ENEMY_PICTURE.width,
    ENEMY_PICTURE.height,
    scaledAt(ENEMY_PICTURE.width / 2, ENEMY_PICTURE.feetY - flyingHeight, scale, svg),
  );
}

/**
 * The keys are the picture names in the table: `e1_0` is the first enemy of battle 1. All enemies look to the right.
 */
export const enemyPictures: Readonly<Record<string, Art>> = {
  e0_0: enemyPicture(0.9, monster('mushroom'), { color: '#e8604a' }),
  e0_1: enemyPicture(0.7, snake('cobra'), { color: '#5fbf5a' }, 'walk'),
  e0_2: enemyPicture(0.72, beast('wolf'), {}),
  e0_3: enemyPicture(0.95, monster('stump'), { angry: true }),
  e0_4: enemyPicture(0.72, beast('bear'), {}),
  e1_0: enemyPicture(0.75, crawler('scorpion'), { color: '#d9803a' }, 'walk'),
  e1_1: enemyPicture(0.95, monster('rock'), { angry: true }),
  e1_2: enemyPicture(0.8, crawler('spider'), { color: '#c0403a' }, 'walk'),
  e1_3: enemyPicture(0.95, monster('flame'), {}),
  e1_4: enemyPicture(0.75, snake('worm'), { color: '#d8a860' }, 'walk'),
  e2_0: enemyPicture(0.95, monster('ghost'), {}),
  e2_1: enemyPicture(0.95, monster('eyeball'), { color: '#e86a8a' }),
  e2_2: enemyPicture(
    0.62,
    person({ carries: 'blade' }),
    { head: 'skull', clothes: 'rags', held: 'sword' },
    'walk',
  ),
  e2_3: enemyPicture(0.85, flyer('bat'), { color: '#7a4ac0' }, 'fly', 0.3, 52),
  e2_4: enemyPicture(0.56, dragon(), { color: '#c0404a' }),
};
