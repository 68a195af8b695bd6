/*
 * Composes the pictures for winning, pausing and losing. In each one, a list of still drawings
 * comes first, followed by the characters and by actors with a named motion, and framedScene then
 * crops the result. The scenes are arranged around x 200: the two players stand equally far from
 * it, for example at 88 and 312, with the door, key or ring buoy in the middle.
 */
import type { Art } from '#kit';
import { at, bush, door, icon, lighter, line, meadow, rays, scaled, seaside, tree } from '#kit';
import { cast } from '#shell/content/cast/cast';
import { stances } from '#shell/content/cast/stances';
import { sceneDrawing } from '#shell/content/scenes/pieces';
import { actor, backdropView, character, framedScene, PAUSE_FRAME, scene } from '#shell/content/scenes/Scene';
import { islands } from './palette.ts';
import { waveTile } from './water.ts';

/**
 * Shared by the won and lost scenes, so a change here affects both. The pause scene starts from
 * PAUSE_FRAME instead.
 */
const RESULT_FRAME = { width: 680, height: 276, corner: 20, groundHeight: 52, visibleWidth: 680 } as const;

/** Both players are happy in front of the open door. */
export const wonScene: Art = framedScene(
  scene(
    [
      backdropView(meadow(islands), 900, 470),
      at(200, -70, rays(620, '#fff3a0')),
      at(200, 4, scaled(1.5, door(islands, true))),
      at(-70, 6, bush(islands, 2)),
      at(470, 6, bush(islands, 4, true)),
    ],
    character(cast.red, 88, stances.cheers),
    character(cast.blue, 312, stances.cheers),
    actor(at(-35, -35, icon('noto:key', 70)), 200, -176, 'hops'),
  ),
  RESULT_FRAME,
);

/** The players take a break, and the rope hangs loose. */
export const pauseScene: Art = framedScene(
  scene(
    [
      backdropView(meadow(islands), 560, 470),
      at(-40, 8, tree(islands, 'palm', 1)),
      at(30, 10, bush(islands, 4, true)),
      at(400, 10, bush(islands, 2)),
      sceneDrawing(
        line('M136 -42 Q200 26 262 -42', '#5a3424', 12) + line('M136 -42 Q200 26 262 -42', '#f2d27a', 6),
      ),
    ],
    character(cast.red, 120, { nearArm: [-20, -30], farArm: [-30, -30], lean: 8, face: 'happy' }),
    character(cast.blue, 280, stances.waves),
  ),
  { ...PAUSE_FRAME, groundHeight: 28, visibleWidth: 690 },
);

/**
 * Five tiles, 160 apart, start at -160 so that the row begins well to the left of the players. In
 * the lost scene, the lighter row at -38 is listed before the one at -6, and both follow the
 * players, who are moved down by 62 and 52. Each tile becomes an actor of its own.
 */
const waveRow = (y: number, color = islands.water): Art[] =>
  [-160, 0, 160, 320, 480].map((x) => at(x, y, waveTile(color, 6, 0.92)));

/** Both players are in the water. */
export const lostScene: Art = framedScene(
  scene(
    [backdropView(seaside(islands), 620, 500)],
    character(cast.red, 96, stances.calls, { y: 62 }),
    character(cast.blue, 304, stances.calls, { y: 52 }),
    actor(at(-46, -46, icon('noto:ring-buoy', 92)), 200, -36, 'sways'),
    ...[...waveRow(-38, lighter(islands.water, 0.2)), ...waveRow(-6)].map((wave) =>
      actor(wave, 0, 0, 'drifts'),
    ),
  ),
  RESULT_FRAME,
);
