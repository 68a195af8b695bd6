/*
 * Describes the figures of the duel: one for each entry of `villagers`, built by the same recipe,
 * and four creatures. The villagers share one table of actions and differ in body and look, so a
 * new villager needs no change here. The creatures know just one action each.
 * `VillagerSkillScript` asks for a figure as `duel/` plus the skill's `skName`, so the paths must
 * keep that prefix.
 */
import { beast, figures, monster } from '#kit';
import { bodyOf, villagers } from './villagers.ts';

/** What the skills of the table call for: everybody can do it all. */
const actions = {
  daiji: 'stand',
  yidong: 'run',
  gongji: 'blade',
  touzhi: 'throw',
  chongci: 'stab',
  zadi: 'staff',
  shifa: 'cheer',
};

export const villagerDuelFigures = [
  ...Object.entries(villagers).map(([name, villager]) =>
    figures({
      path: `duel/${name}`,
      body: bodyOf(villager),
      skins: { plain: villager.look },
      actions,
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
    actions: { chong: 'ram' },
  }),
  figures({
    path: 'duel/dog',
    body: beast('dog'),
    skins: { plain: { angry: true } },
    actions: { pu: 'run' },
  }),
];
