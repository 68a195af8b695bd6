import type { Art } from '#kit';
import { arena, at, dazed, icon, rays } from '#kit';
import { stances } from '#shell/content/cast/stances';
import { actor, cut, scene, still, view, who } from '#shell/content/scenes/Scene';
import { fighters } from './cast.ts';
import { ring } from './palette.ts';

const frame = { width: 600, height: 238, corner: 18, ground: 40, span: 640 } as const;
const hall = view(arena(ring), 800, 590);
const { boxer, champion } = fighters;
const down = { lean: -64, head: -40, face: 'hurt', nearArm: [-60, -20], farArm: [-120, -20] } as const;

export const won: Art = cut(
  still(
    scene(
      [hall, at(200, -90, rays(560, '#ffe08a'))],
      who(boxer.look, 200, stances.cheers),
      actor(at(-40, -40, icon('noto:trophy', 80)), 316, -46, 'hops'),
    ),
  ),
  frame,
);

export const lost: Art = cut(
  still(
    scene(
      [hall],
      who(champion.look, 290, stances.cheers),
      who(boxer.look, 110, { lean: 12, head: 16, face: 'hurt' }),
    ),
  ),
  frame,
);

export const knockedOut: Art = cut(
  still(
    scene(
      [hall],
      who(boxer.look, 200, { ...down, lean: 14, head: 20 }),
      actor(at(206, -172, dazed()), 0, 0, 'sways'),
    ),
  ),
  { ...frame, height: 200 },
);
