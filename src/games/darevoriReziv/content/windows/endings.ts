import type { Art } from '#kit';
import { at, dazed, hitStar, meadow, mirrored, rays, scaled, still } from '#kit';
import { stances } from '#shell/content/cast/stances';
import { actor, cut, still as quiet, scene, view, who } from '#shell/content/scenes/Scene';
import { boy, foes, walker } from '../figures.ts';
import { dusk } from '../palette.ts';

const frame = { width: 560, height: 190, corner: 16, ground: 26, span: 760 } as const;
const land = view(meadow(dusk, 1), 800, 560);

const foe = (look: keyof typeof foes, moment: number): Art =>
  mirrored(still(walker(look), foes[look], { move: 'walk', moment }));

const fallen = still(walker('zombie'), foes.zombie, { move: 'die', moment: 0.95 });

/** They lie, the boy stands. */
export const held: Art = cut(
  quiet(
    scene(
      [land, at(200, -80, rays(620, '#ffe08a'))],
      who(boy, 200, stances.cheers),
      actor(fallen, 400, 0, 'sways'),
      actor(mirrored(fallen), 0, 0, 'sways'),
    ),
  ),
  frame,
);

/** They come on, and he is down. */
export const beaten: Art = cut(
  quiet(
    scene(
      [land, at(90, -90, hitStar(150))],
      who({ ...boy, mood: 'calm' }, 90, { lean: 10, head: 14, face: 'hurt', farArm: [30, -20] }),
      actor(scaled(0.8, dazed()), 96, -168, 'sways'),
      actor(foe('zombie', 0.2), 290, 0, 'bobs'),
      actor(foe('zombie', 0.7), 400, 0, 'bobs'),
    ),
  ),
  frame,
);
