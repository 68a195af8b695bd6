/*
 * Passes on the card battle's figures as a new array.
 */
import { cardBattleFigures } from './cardBattle/figures.ts';

export default [...cardBattleFigures];
