/*
 * Merges what both games show into one pack of components and pictures; where two picture keys are
 * equal, the villager duel's wins, as it is spread last.
 */
import { pack } from '#kit';
import { cardBattleComponents, cardBattlePictures } from './cardBattle/index.ts';
import { sharedComponents } from './shared.ts';
import { villagerDuelComponents, villagerDuelPictures } from './villagerDuel/index.ts';

export default pack({
  name: 'Game',
  id: '6laopsuc',
  folder: 'subpack2/fgui',
  components: [...sharedComponents, ...cardBattleComponents, ...villagerDuelComponents],
  pictures: { ...cardBattlePictures, ...villagerDuelPictures },
});
