/*
 * Joins the figures of both games into one exported list.
 */
import { cardBattleFigures } from './cardBattle/figures.ts';
import { villagerDuelFigures } from './villagerDuel/figures.ts';

export default [...cardBattleFigures, ...villagerDuelFigures];
