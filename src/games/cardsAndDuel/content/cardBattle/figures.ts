import type { Body, ByMoment, Move } from '#kit';
import { beast, crawler, dragon, figures, monster, person } from '#kit';
import { heroes } from './heroes.ts';

/** The rules count a blow so long after it began; it is over before the next one can follow. */
const BLOW = { landsMs: 500, endsMs: 700 } as const;

/** Draws back for longer than the body does elsewhere, so that it touches when it counts. */
function blow({ moves }: Body<never>, name: string): Move {
  const move = moves[name]!;
  const touches = Number(Object.keys(move.events ?? {})[0]);
  const lands = BLOW.landsMs / BLOW.endsMs;
  const late = (at: number) =>
    at < touches ? (at / touches) * lands : 1 - ((1 - at) / (1 - touches)) * (1 - lands);
  const lateKeys = <T>(byMoment: ByMoment<T>): ByMoment<T> =>
    Object.fromEntries(Object.entries(byMoment).map(([at, what]) => [late(Number(at)), what]));
  return {
    ...move,
    ms: BLOW.endsMs,
    poses: move.poses?.map(late),
    looks: Object.fromEntries(
      Object.entries(move.looks ?? {}).map(([slot, looks]) => [slot, lateKeys(looks)]),
    ),
    events: lateKeys(move.events ?? {}),
  };
}

export const heroBody = person({ carries: 'blade' });

/** Who waits on the maps. */
function enemy<Look>(name: string, body: Body<Look>, look: Look, way: string) {
  return figures({
    path: `game/${name}`,
    body,
    skins: { [name]: look },
    actions: { daiji: 'stand', yidong: way, gongji: blow(body, 'bite') },
  });
}

export const cardBattleFigures = [
  figures({
    path: 'game/hero',
    body: heroBody,
    skins: Object.fromEntries(heroes.map((look, i) => [`card${i + 1}`, look])),
    actions: { daiji: 'stand', yidong: 'run', gongji: blow(heroBody, 'blade') },
    scale: 0.86,
  }),
  enemy('slime', monster('slime'), {}, 'walk'),
  enemy('mushroom', monster('mushroom'), { angry: true }, 'walk'),
  enemy('wolf', beast('wolf'), { angry: true }, 'run'),
  enemy('scorpion', crawler('scorpion'), { angry: true }, 'walk'),
  enemy('ghost', monster('ghost'), { color: '#bfe0f6', angry: true }, 'walk'),
  enemy('dragon', dragon(), { angry: true }, 'walk'),
];
