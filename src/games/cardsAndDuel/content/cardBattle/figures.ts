import type { Body } from '#kit';
import { beast, crawler, dragon, figures, monster, person } from '#kit';
import { heroes } from './heroes.ts';

export const heroBody = person({ carries: 'blade' });

/** Who waits on the maps, with the blow that each of them has. */
function enemy<Look>(
  name: string,
  body: Body<Look>,
  look: Look,
  moves: readonly [way: string, blow: string],
) {
  const [way, blow] = moves;
  return figures({
    path: `game/${name}`,
    body,
    skins: { [name]: look },
    actions: { daiji: 'stand', yidong: way, gongji: blow },
  });
}

export const cardBattleFigures = [
  figures({
    path: 'game/hero',
    body: heroBody,
    skins: Object.fromEntries(heroes.map((look, i) => [`card${i + 1}`, look])),
    actions: { daiji: 'stand', yidong: 'run', gongji: 'blade' },
    scale: 0.86,
  }),
  enemy('slime', monster('slime'), {}, ['walk', 'bite']),
  enemy('mushroom', monster('mushroom'), { angry: true }, ['walk', 'bite']),
  enemy('wolf', beast('wolf'), { angry: true }, ['run', 'bite']),
  enemy('scorpion', crawler('scorpion'), { angry: true }, ['walk', 'bite']),
  enemy('ghost', monster('ghost'), { color: '#bfe0f6', angry: true }, ['walk', 'bite']),
  enemy('dragon', dragon(), { angry: true }, ['walk', 'bite']),
];
