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
import { palette } from './palette.ts';

// The scenes of the result windows. The code adds the figure of the player's role.

const sceneFrame = { width: 600, height: 238, corner: 18, groundHeight: 40, visibleWidth: 600 } as const;
const hallBackground = new SceneBackground(backdropView(arena(palette), 800, 590), sceneFrame);
const sceneObject = (name: string, size: number) => sceneIcon(`noto:${name}`, size, 3);
const random = new Chance(3);
const confettiShapes = ['l10 5 l-4 7 l-10 -5z', 'l11 -3 l2 7 l-11 3z', 'l6 9 l-7 4 l-6 -9z'];
const confetti = (['#ffd24a', '#ff6a55', '#6fb4ff', '#7ee08a'] as const).map((color) => {
  const randomPiece = () =>
    `M${Math.round(random.between(14, 570))} ${Math.round(random.between(8, 180))} ${random.pick(confettiShapes)}`;
  return filledPath(color, Array.from({ length: 12 }, randomPiece).join(' '));
});

/** Position of the scene in a result window. */
export const SCENE_POSITION = { x: 40, y: 104 } as const;
/** Position and size of the player's figure in a result window. */
export const FIGHTER_PLACEMENT = { x: 260, y: 306, scaleX: 0.9, scaleY: 0.9 } as const;

const victoryScene = hallBackground.scene(
  'SceneWon',
  hallBackground.actor(rays(230, '#ffe08a'), 300, -80),
  hallBackground.actor(at(-75, -140, sceneObject('trophy', 150)), 404, 12),
  shape('drawing', { paths: confetti }),
);

export const defeatScene = hallBackground.scene(
  'SceneBeaten',
  hallBackground.actor(at(-40, -68, turned(24, sceneObject('boxing-glove', 80))), 430, 12),
  hallBackground.actor(dizzyStars(), 166, -80),
);

/** Shows the scene for a win or for a defeat. */
export const endingScenes = sceneByPage('Ending', 'result', { won: victoryScene, lost: defeatScene });

const drinkingStance = { ...stances.eats, other: -64 };
const drinkingFighters = hallBackground.scene(
  'SceneBreak',
  hallBackground.character({ ...fighters.boxer.look, heldInOtherHand: 'bottle' }, drinkingStance, 220),
  hallBackground.character({ ...fighters.ox.look, heldInOtherHand: 'bottle' }, drinkingStance, 380),
);

const PAUSE_SCALE = PAUSE_FRAME.width / sceneFrame.width;
/** The scene of the pause window: two fighters drink water together. */
export const pauseScene = component(
  'SceneRest',
  sceneFrame.width * PAUSE_SCALE,
  Math.round(sceneFrame.height * PAUSE_SCALE),
  {
    clickThrough: true,
    parts: [place(drinkingFighters, { scaleX: PAUSE_SCALE, scaleY: PAUSE_SCALE })],
  },
);
