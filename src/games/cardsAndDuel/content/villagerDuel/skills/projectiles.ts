import type { Art } from '#kit';
import { art, artAt, box, glow, icon, line, OUTLINE, outlined, path, picture, spin } from '#kit';
import { SkillId } from '../../../villagerDuel/SkillId.ts';
import { skillComponent } from './skillComponent.ts';

// All projectiles are drawn as if they flew to the right.

const HOOK_SIZE = 76;
const hookArt = artAt(
  -20,
  -34,
  60,
  68,
  line('M-14 0 H8', OUTLINE, 15) +
    line('M-14 0 H8', '#9fb0c0', 7) +
    path('M4 -8 Q10 -30 34 -26 L22 -16 Q16 -12 16 0 Q16 12 22 16 L34 26 Q10 30 4 8z', '#c3d0dc', outlined),
);

const ropeArt = art(
  16,
  12,
  box(0, 0, 16, 12, 0, OUTLINE) + box(0, 3, 16, 6, 0, '#d9a566') + line('M3 8 L9 4', '#a9713e', 3),
);

/** A hook that pulls its thrower. The game makes the rope longer while the hook flies. */
export const grapplingHook = skillComponent(SkillId.Hook, HOOK_SIZE, HOOK_SIZE, [
  picture(ropeArt, {
    name: 'rope',
    x: HOOK_SIZE / 2,
    y: HOOK_SIZE / 2,
    width: 16,
    tiled: true,
    anchor: [1, 0.5],
  }),
  picture(hookArt, { x: HOOK_SIZE / 2, y: HOOK_SIZE / 2 }),
]);

const arrowArt: Art = artAt(
  -44,
  -16,
  88,
  32,
  path('M-40 -12 L-22 -12 L-14 0 L-22 12 L-40 12 L-32 0z', '#e8503f', outlined) +
    line('M-30 0 H22', OUTLINE, 11) +
    line('M-30 0 H22', '#c98d4e', 4) +
    path('M16 -12 L40 0 L16 12 L21 0z', '#dfe8f0', outlined),
);
export const arrow = skillComponent(SkillId.Arrow, 70, 70, [picture(arrowArt, { x: 35, y: 35 })]);

const EGG_SIZE = 54;
export const egg = skillComponent(
  SkillId.Egg,
  EGG_SIZE,
  EGG_SIZE,
  [picture(icon('noto:egg', 50), { name: 'egg', x: EGG_SIZE / 2, y: EGG_SIZE / 2, anchor: [0.5, 0.5] })],
  { turn: spin('egg', 700) },
);

/** Only the glow around the ghost. The game adds the figure. */
export const ghost = skillComponent(SkillId.Ghost, 120, 146, [
  picture(glow(150, '#bfa8ff'), { x: 60, y: 80 }),
]);
