import type { Body, Move } from '#kit';
import { beast, crawler, dragon, figures, monster, person } from '#kit';
import { BLOW_LANDS_MS } from '../../cardBattle/Fighter.ts';
import { blow } from '../blow.ts';
import { heroes } from './heroes.ts';

/** It is over before the next one can follow. */
const BLOW = { landsMs: BLOW_LANDS_MS, endsMs: 700 } as const;

export const heroBody = person({ carries: 'blade' });

/** Fifty more faces would not fit on his sheet. */
const fall: Move = { ...heroBody.moves.die!, looks: {} };

/** Who waits on the maps. */
function enemy<Look>(name: string, body: Body<Look>, look: Look, way: string) {
  return figures({
    path: `game/${name}`,
    body,
    skins: { [name]: look },
    actions: { daiji: 'stand', yidong: way, gongji: blow(body, 'bite', BLOW) },
  });
}

export const cardBattleFigures = [
  figures({
    path: 'game/hero',
    body: heroBody,
    skins: Object.fromEntries(heroes.map((look, i) => [`card${i + 1}`, look])),
    actions: { daiji: 'stand', yidong: 'run', gongji: blow(heroBody, 'blade', BLOW), daodi: fall },
    scale: 0.85,
  }),
  enemy('slime', monster('slime'), {}, 'walk'),
  enemy('mushroom', monster('mushroom'), { angry: true }, 'walk'),
  enemy('wolf', beast('wolf'), { angry: true }, 'run'),
  enemy('scorpion', crawler('scorpion'), { angry: true }, 'walk'),
  enemy('ghost', monster('ghost'), { color: '#bfe0f6', angry: true }, 'walk'),
  enemy('dragon', dragon(), { angry: true }, 'walk'),
  // The strongest of all is known from afar.
  enemy(
    'dragonKing',
    dragon(),
    { color: '#b8343f', belly: '#ffd98a', crest: '#ffc23a', horns: '#ffe9a8', wings: '#5b2a6e', angry: true },
    'walk',
  ),
];
