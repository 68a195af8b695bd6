import type { FigureBody, Move } from '#kit';
import { beast, crawler, dragon, figures, monster, person } from '#kit';
import { ATTACK_HIT_DELAY_MS } from '../../cardBattle/Fighter.ts';
import { attackMove } from '../attackMove.ts';
import { heroLooks } from './heroLooks.ts';

/** The animation is shorter than the time between two attacks. */
const ATTACK_TIMING = { hitMs: ATTACK_HIT_DELAY_MS, durationMs: 700 } as const;

export const heroBody = person({ carries: 'blade' });

/** The face doesn't change, because the sheet has no space for fifty more faces. */
const deathMove: Move = { ...heroBody.moves.die!, lookChanges: {} };

function enemyFigure<Look>(name: string, body: FigureBody<Look>, look: Look, walkMove: string) {
  return figures({
    path: `game/${name}`,
    body,
    skins: { [name]: look },
    actions: { daiji: 'stand', yidong: walkMove, gongji: attackMove(body, 'bite', ATTACK_TIMING) },
  });
}

export const cardBattleFigures = [
  figures({
    path: 'game/hero',
    body: heroBody,
    skins: Object.fromEntries(heroLooks.map((look, i) => [`card${i + 1}`, look])),
    actions: {
      daiji: 'stand',
      yidong: 'run',
      gongji: attackMove(heroBody, 'blade', ATTACK_TIMING),
      daodi: deathMove,
    },
    scale: 0.85,
  }),
  enemyFigure('slime', monster('slime'), {}, 'walk'),
  enemyFigure('mushroom', monster('mushroom'), { angry: true }, 'walk'),
  enemyFigure('wolf', beast('wolf'), { angry: true }, 'run'),
  enemyFigure('scorpion', crawler('scorpion'), { angry: true }, 'walk'),
  enemyFigure('ghost', monster('ghost'), { color: '#bfe0f6', angry: true }, 'walk'),
  enemyFigure('dragon', dragon(), { angry: true }, 'walk'),
  // The strongest enemy has its own colours, so that players recognise it.
  enemyFigure(
    'dragonKing',
    dragon(),
    {
      color: '#b8343f',
      bellyColor: '#ffd98a',
      crestColor: '#ffc23a',
      hornColor: '#ffe9a8',
      wingColor: '#5b2a6e',
      angry: true,
    },
    'walk',
  ),
];
