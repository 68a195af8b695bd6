import type { Move } from '#kit';
import { beast, figures, monster } from '#kit';
import { attackMove } from '../attackMove.ts';
import type { VillagerLook } from './villagers.ts';
import { bodyOf, villagers } from './villagers.ts';

/** The rules count a blow as soon as the button goes down. */
const ATTACK_TIMING = { hitMs: 60, durationMs: 480 } as const;

/** What the skills of the table call for: everybody can do it all. */
const commonActions = {
  daiji: 'stand',
  yidong: 'run',
  touzhi: 'throw',
  chongci: 'stab',
  zadi: 'staff',
  shifa: 'cheer',
  daodi: 'die',
};

/** A bow is held as a pistol, but it does not flash. */
const bowMove = (villager: VillagerLook): Move => ({ ...bodyOf(villager).moves.pistol!, looks: {} });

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
