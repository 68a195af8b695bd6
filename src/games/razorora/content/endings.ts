import {
  arena,
  at,
  Chance,
  component,
  dizzyStars,
  filledPath,
  place,
  rays,
  sceneIcon,
  shape,
  turned,
} from '#kit';
import { stances } from '#shell/content/cast/stances';
import { backdropView, PAUSE_FRAME } from '#shell/content/scenes/Scene';
import { SceneBackground } from '#shell/content/scenes/SceneBackground';
import { sceneByPage } from '#shell/content/scenes/sceneByPage';
import { fighters } from './cast.ts';
import { ring } from './palette.ts';

// Any role may have fought: the window puts its figure into the picture.

const frame = { width: 600, height: 238, corner: 18, groundHeight: 40, visibleWidth: 600 } as const;
const hall = new SceneBackground(backdropView(arena(ring), 800, 590), frame);
const thing = (name: string, size: number) => sceneIcon(`noto:${name}`, size, 3);
const chance = new Chance(3);
const bits = ['l10 5 l-4 7 l-10 -5z', 'l11 -3 l2 7 l-11 3z', 'l6 9 l-7 4 l-6 -9z'];
const confetti = (['#ffd24a', '#ff6a55', '#6fb4ff', '#7ee08a'] as const).map((color) => {
  const fall = () =>
    `M${Math.round(chance.between(14, 570))} ${Math.round(chance.between(8, 180))} ${chance.pick(bits)}`;
  return filledPath(color, Array.from({ length: 12 }, fall).join(' '));
});

/** Where a scene lies in its window, and where the one who has fought stands there. */
export const ENDING = { x: 40, y: 104 } as const;
export const FIGHTER = { x: 260, y: 306, scaleX: 0.9, scaleY: 0.9 } as const;

const won = hall.scene(
  'SceneWon',
  hall.actor(rays(230, '#ffe08a'), 300, -80),
  hall.actor(at(-75, -140, thing('trophy', 150)), 404, 12),
  shape('drawing', { paths: confetti }),
);

export const beaten = hall.scene(
  'SceneBeaten',
  hall.actor(at(-40, -68, turned(24, thing('boxing-glove', 80))), 430, 12),
  hall.actor(dizzyStars(), 166, -80),
);

/** The one or the other. */
export const ending = sceneByPage('Ending', 'result', { won, lost: beaten });

const drinks = { ...stances.eats, other: -64 };
const pauseOfBoth = hall.scene(
  'SceneBreak',
  hall.character({ ...fighters.boxer.look, other: 'bottle' }, drinks, 220),
  hall.character({ ...fighters.ox.look, other: 'bottle' }, drinks, 380),
);

const SMALL = PAUSE_FRAME.width / frame.width;
/** Between two rounds nobody is anybody's enemy. */
export const rest = component('SceneRest', frame.width * SMALL, Math.round(frame.height * SMALL), {
  clickThrough: true,
  parts: [place(pauseOfBoth, { scaleX: SMALL, scaleY: SMALL })],
});
