import { arena, at, component, dazed, icon, place, rays, turned } from '#kit';
import { stances } from '#shell/content/cast/stances';
import { PAUSE, view } from '#shell/content/scenes/Scene';
import { SceneGround } from '#shell/content/scenes/SceneGround';
import { sceneByPage } from '#shell/content/scenes/sceneByPage';
import { fighters } from './cast.ts';
import { ring } from './palette.ts';

// Any role may have fought: the window puts its figure into the picture.

const frame = { width: 600, height: 238, corner: 18, ground: 40, span: 600 } as const;
const hall = new SceneGround(view(arena(ring), 800, 590), frame);
/** Where a scene lies in its window, and where the one who has fought stands there. */
export const ENDING = { x: 40, y: 104 } as const;
export const FIGHTER = { x: 270, y: 310 } as const;

const won = hall.scene(
  'SceneWon',
  hall.actor(rays(300, '#ffe08a'), 300, -80),
  hall.actor(at(-75, -140, icon('noto:trophy', 150)), 404, 12),
  hall.actor(at(-34, -60, icon('noto:party-popper', 72)), 104, 4),
  hall.actor(at(-34, -60, icon('noto:confetti-ball', 72)), 526, 4),
);

export const beaten = hall.scene(
  'SceneBeaten',
  hall.actor(at(-40, -68, turned(24, icon('noto:boxing-glove', 80))), 430, 12),
  hall.actor(dazed(), 166, -80),
);

/** The one or the other. */
export const ending = sceneByPage('Ending', 'result', { won, lost: beaten });

const drinks = { ...stances.eats, other: -64 };
const pauseOfBoth = hall.scene(
  'SceneBreak',
  hall.who({ ...fighters.boxer.look, other: 'bottle' }, drinks, 220),
  hall.who({ ...fighters.ox.look, other: 'bottle' }, drinks, 380),
);

const SMALL = PAUSE.width / frame.width;
/** Between two rounds nobody is anybody's enemy. */
export const rest = component('SceneRest', frame.width * SMALL, Math.round(frame.height * SMALL), {
  hollow: true,
  parts: [place(pauseOfBoth, { scaleX: SMALL, scaleY: SMALL })],
});
