import type { Art, ComponentSource, PackageSource, PersonLook } from '#kit';
import { pack } from '#kit';
import { portrait } from '#shell/content/cast/portrait';
import type { Actor, SceneFrame } from '#shell/content/scenes/Scene';
import { PAUSE_FRAME } from '#shell/content/scenes/Scene';
import { SceneBackground } from '#shell/content/scenes/SceneBackground';
import { backTrail } from './backTrail.ts';
import { checkpointScene } from './checkpointScene.ts';
import type { Environment } from './environments.ts';
import { hintBoardsOf } from './hintBoards.ts';
import { hud } from './hud.ts';
import { levelObjectsOf, screamBubble } from './levelObjects.ts';
import type { DecorationLayer } from './levels/groundDecorations.ts';
import { level } from './levels/level.ts';
import { terraces } from './levels/terraces.ts';
import { valley } from './levels/valley.ts';
import { windows } from './windows.ts';

/** Both packages have the same id. */
const PACKAGE_ID = 'mm060iyv';
/** Number of blocks in each level. */
const BLOCK_COUNTS = [87, 50] as const;
const RESULT_FRAME: Required<SceneFrame> = {
  width: 620,
  height: 250,
  corner: 20,
  groundHeight: 50,
  visibleWidth: 620,
};

/** The text and picture of a result window or the pause window. */
interface SceneWithText {
  readonly text: string;
  readonly actors: readonly Actor[];
}

/** Everything that is drawn differently in the two games. */
interface PlatformerSource {
  readonly name: string;
  readonly environment: Environment;
  readonly backdrop: ComponentSource;
  readonly runner: PersonLook;
  /** As small as the player's face, with its origin in the middle. */
  readonly hunterFace: Art;
  /** The goal at the end of each level. */
  readonly goalArt: Art;
  /** Trees and buildings along the way. */
  readonly scenery: readonly Art[];
  /** Decorations in and in front of the ground. */
  readonly groundDecorations: readonly DecorationLayer[];
  /** Returns water in front of the ground, for a level of the given width. */
  readonly water?: (width: number) => ComponentSource;
  readonly hasPeople: boolean;
  /** The player's task in a few words. */
  readonly task: string;
  /** The icon next to the text in the upper corner. */
  readonly counterIcon: Art;
  /** Background of the pictures in the result and pause windows. */
  readonly sceneBackground: Art;
  readonly won: SceneWithText;
  /** Shown instead of `won` after the last level. */
  readonly wonLastLevel: SceneWithText;
  readonly lost: SceneWithText;
  readonly pause: SceneWithText;
  /** Ids of components that differ between the two packages. */
  readonly ids: { readonly [name in 'Map0' | 'BarPanel' | 'TransitionPanel' | 'SaveWnd']?: string };
  readonly arm?: ComponentSource;
}

export function platformerPackage(source: PlatformerSource): PackageSource {
  const { name, environment, runner, hasPeople, ids, sceneBackground, arm } = source;
  const levelLook = {
    environment,
    objects: levelObjectsOf(environment, source.goalArt),
    scenery: source.scenery,
    groundDecorations: source.groundDecorations,
    water: source.water,
    hintBoards: hintBoardsOf(environment, runner),
    hasPeople,
  };
  const [resultBackground, pauseBackground] = [
    new SceneBackground(sceneBackground, RESULT_FRAME),
    new SceneBackground(sceneBackground, PAUSE_FRAME),
  ];
  const sceneWithText = (name: string, { text, actors }: SceneWithText, background = resultBackground) => ({
    text,
    scene: background.scene(name, ...background.actors(...actors)),
  });
  const { GameWnd, GameUI, BarPanel, TransitionPanel, btn1 } = hud({
    ...source,
    palette: environment.palette,
    runnerFace: portrait(runner, '#ffe2a0', {}, 22),
  });
  const checkpointPanel = checkpointScene(pauseBackground, environment, runner, levelLook.objects.checkpoint);
  const { ResultWnd, SaveWnd, ToSaveWnd, PauseWnd } = windows({
    palette: environment.palette,
    won: sceneWithText('Won', source.won),
    wonLastLevel: sceneWithText('Finished', source.wonLastLevel),
    lost: sceneWithText('Lost', source.lost),
    pause: sceneWithText('Rest', source.pause, pauseBackground),
    checkpointScene: checkpointPanel,
    offerWindowId: ids.SaveWnd,
  });
  // The order in which the package lists its components.
  const components = [
    level(valley, { ...levelLook, blockCount: BLOCK_COUNTS[0] }, ids.Map0),
    BarPanel,
    TransitionPanel,
    ...(arm ? [arm] : []),
    ResultWnd,
    PauseWnd,
    GameWnd,
    GameUI,
    checkpointPanel,
    level(terraces, { ...levelLook, blockCount: BLOCK_COUNTS[1] }),
    backTrail(runner),
    btn1,
    SaveWnd,
    ToSaveWnd,
    screamBubble(environment),
  ];
  return pack({ name, id: PACKAGE_ID, folder: 'subpack2/fgui', components });
}
