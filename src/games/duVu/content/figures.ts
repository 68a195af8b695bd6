/*
 * Joins the player's figure and the enemies' figures into one list.
 */
import { enemyFigures } from './figures/enemies.ts';
import { playerFigure } from './figures/player.ts';

export default [playerFigure, ...enemyFigures];
