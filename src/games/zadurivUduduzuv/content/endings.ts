import type { Art } from '#kit';
import { at, city, dazed, hitStar, line, rays } from '#kit';
import { cast } from '#shell/content/cast/cast';
import { stances } from '#shell/content/cast/stances';
import { drawn } from '#shell/content/scenes/pieces';
import { actor, cut, PAUSE, scene, view, who } from '#shell/content/scenes/Scene';
import { night } from './palette.ts';

const frame = { width: 680, height: 276, corner: 20, ground: 44, span: 680 } as const;

/** Caught, and dizzy from it. */
export const beaten: Art = cut(
  scene(
    [view(city(night), 800, 548), at(110, -90, rays(560, '#ffe08a'))],
    who(cast.superman, 110, stances.cheers),
    who({ ...cast.villain, mood: 'calm' }, 290, { lean: 10, head: 14, face: 'hurt', farArm: [30, -20] }),
    actor(at(290, -172, dazed()), 0, 0, 'sways'),
    actor(at(200, -90, hitStar(90)), 0, 0, 'sways'),
  ),
  frame,
);

const rush = line('M120 -170 h120 M60 -60 h100 M210 -110 h70 M230 -30 h90', '#ffffff', 5, 0.6);

/** Too slow this time. */
export const escaped: Art = cut(
  scene(
    [view(city(night), 1040, 440), drawn(rush)],
    who(cast.superman, 20, stances.flies, { y: -40 }),
    who(cast.villain, 400, { ...stances.flies, face: 'happy' }, { y: -90, size: 0.8 }),
  ),
  frame,
);

/** Neither of them can go on just now. */
export const breather: Art = cut(
  scene(
    [view(city(night), 800, 548)],
    who(cast.superman, 120, { nearArm: [-20, -30], farArm: [-30, -30], lean: 14, face: 'happy' }),
    who(cast.villain, 290, { nearArm: [-24, -30], farArm: [-34, -30], lean: 18, face: 'shout' }),
  ),
  { ...PAUSE, ground: 22, span: 700 },
);
