import { candyland, dazed, person, still } from '#kit';
import { cast } from '#shell/content/cast/cast';
import { actor, cut, dusk, scene, view } from '#shell/content/scenes/Scene';
import { sweets } from '../palette.ts';

export const GLIMPSE = { width: 480, height: 190 } as const;

const evening = dusk(0.22, '#5a2a7c');
const tamer = still(person({ carries: 'blade' }), { ...cast.tamer, held: 'bat' }, { move: 'die', moment: 1 });

/** Whoever has felled him is gone. */
export const fallen = cut(
  scene(
    [view(candyland(sweets), 760, 610, 0.5), evening],
    actor(tamer, 250, 8, 'bobs'),
    actor(dazed(), 180, -100, 'sways'),
  ),
  { ...GLIMPSE, corner: 16, ground: 36, span: GLIMPSE.width },
);
