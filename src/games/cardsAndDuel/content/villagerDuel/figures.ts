import type { Move } from '#kit';
import { beast, figures, monster } from '#kit';
import { attackMove } from '../attackMove.ts';
import type { VillagerLook } from './villagers.ts';
import { bodyOf, villagers } from './villagers.ts';

/** The game counts a hit immediately after the button is pressed. */
const ATTACK_TIMING = { hitMs: 60, durationMs: 480 } as const;

/** Animations that all villagers have, by the names that the game and the table of skills use. */
const commonActions = {
  daiji: 'stand',
  yidong: 'run',
  touzhi: 'throw',
  chongci: 'stab',
  zadi: 'staff',
  shifa: 'cheer',
  daodi: 'die',
};

/** The animation for a pistol also works for a bow, but without the flash. */
const bowMove = (villager: VillagerLook): Move => ({ ...bodyOf(villager).moves.pistol!, lookChanges: {} });

export const villagerDuelFigures = [
  ...Object.entries(villagers).map(([name, villager]) =>
    figures({
      path: `duel/${name}`,
      body: bodyOf(villager),
      skins: { plain: villager.look },
      actions: {
        ...commonActions,
        gongji: attackMove(bodyOf(villager), 'blade', ATTACK_TIMING),
        sheji: bowMove(villager),
      },
    }),
  ),
  figures({
    path: 'duel/cactus',
    body: monster('cactus'),
    skins: { plain: {} },
    actions: { daiji: 'stand' },
  }),
  figures({ path: 'duel/ghost', body: monster('ghost'), skins: { plain: {} }, actions: { piao: 'walk' } }),
  figures({
    path: 'duel/bull',
    body: beast('cow'),
    skins: { plain: { angry: true } },
    actions: { chong: 'run', ding: 'ram' },
  }),
  figures({
    path: 'duel/dog',
    body: beast('dog'),
    skins: { plain: { angry: true } },
    actions: { pu: 'run' },
  }),
];
