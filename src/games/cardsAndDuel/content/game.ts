/*
 * Bundles the components, pictures and clips of both games into one pack.
 */
import { pack } from '#kit';
import { cardBattleClips, cardBattleComponents, cardBattlePictures } from './cardBattle/index.ts';
import { sharedComponents } from './shared.ts';
import { villagerDuelComponents, villagerDuelPictures } from './villagerDuel/index.ts';

/**
 * The duel's pictures are spread last, so they win if a name occurs twice.
 */
export default pack({
  name: 'Game',
  id: '6laopsuc',
  folder: 'subpack2/fgui',
  components: [...sharedComponents, ...cardBattleComponents, ...villagerDuelComponents],
  clips: cardBattleClips,
  pictures: { ...cardBattlePictures, ...villagerDuelPictures },
});
