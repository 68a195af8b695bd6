import type { Art, ComponentSource, PackageSource, PersonLook } from '#kit';
import { pack } from '#kit';
import { portrait } from '#shell/content/cast/portrait';
import type { Actor, SceneFrame } from '#shell/content/scenes/Scene';
import { PAUSE_FRAME } from '#shell/content/scenes/Scene';
import { SceneBackground } from '#shell/content/scenes/SceneBackground';
import { adviceOf } from './advice.ts';
import { backTrail } from './backTrail.ts';
import { flagScene } from './flagScene.ts';
import { hud } from './hud.ts';
import type { Layer } from './levels/depths.ts';
import { level } from './levels/level.ts';
import { terraces } from './levels/terraces.ts';
import { valley } from './levels/valley.ts';
import type { Place } from './places.ts';
import { shout, thingsOf } from './things.ts';
import { windows } from './windows.ts';

/** Both packages have it. */
const PACKAGE_ID = 'mm060iyv';
const BLOCKS = [87, 50] as const;
const PICTURE: Required<SceneFrame> = {
  width: 620,
  height: 250,
  corner: 20,
  groundHeight: 50,
  visibleWidth: 620,
};

/** An end of a run, as its window shows it. */
interface Ending {
  readonly text: string;
  readonly actors: readonly Actor[];
}

/** All in which the two games differ for the eye. */
interface TwinSource {
  readonly name: string;
  readonly place: Place;
  readonly backdrop: ComponentSource;
  readonly runner: PersonLook;
  /** As small as a face, around its middle. */
  readonly hunter: Art;
  /** What stands at the goal, and what grows along the way there. */
  readonly welcome: Art;
  readonly scenery: readonly Art[];
  /** What shows in the ground or before it, and what that stands in. */
  readonly depths: readonly Layer[];
  readonly tide?: (width: number) => ComponentSource;
  readonly hasPeople: boolean;
  /** What to do, in a few words. */
  readonly task: string;
  /** Beside the words in the upper corner. */
  readonly badge: Art;
  /** Where its endings play. */
  readonly stage: Art;
  readonly won: Ending;
  /** After the last level. */
  readonly finished: Ending;
  readonly lost: Ending;
  /** While the game stands still. */
  readonly rest: Ending;
  /** Items that have other ids than in the twin. */
  readonly ids: { readonly [name in 'Map0' | 'BarPanel' | 'TransitionPanel' | 'SaveWnd']?: string };
  readonly arm?: ComponentSource;
}

export function twin(source: TwinSource): PackageSource {
  const { name, place, runner, hasPeople, ids, stage, arm } = source;
  const dress = {
    place,
    things: thingsOf(place, source.welcome),
    scenery: source.scenery,
    depths: source.depths,
    tide: source.tide,
    advice: adviceOf(place, runner),
    hasPeople,
  };
  const [large, small] = [new SceneBackground(stage, PICTURE), new SceneBackground(stage, PAUSE_FRAME)];
  const ending = (name: string, { text, actors }: Ending, ground = large) => ({
    text,
    scene: ground.scene(name, ...ground.actors(...actors)),
  });
  const { GameWnd, GameUI, BarPanel, TransitionPanel, btn1 } = hud({
    ...source,
    palette: place.palette,
    face: portrait(runner, '#ffe2a0', {}, 22),
  });
  const flag = flagScene(small, place, runner, dress.things.save);
  const { ResultWnd, SaveWnd, ToSaveWnd, PauseWnd } = windows({
    palette: place.palette,
    won: ending('Won', source.won),
    finished: ending('Finished', source.finished),
    lost: ending('Lost', source.lost),
    rest: ending('Rest', source.rest, small),
    flag,
    saveId: ids.SaveWnd,
  });
  // In the order of their registration.
  const components = [
    level(valley, { ...dress, blocks: BLOCKS[0] }, ids.Map0),
    BarPanel,
    TransitionPanel,
    ...(arm ? [arm] : []),
    ResultWnd,
    PauseWnd,
    GameWnd,
    GameUI,
    flag,
    level(terraces, { ...dress, blocks: BLOCKS[1] }),
    backTrail(runner),
    btn1,
    SaveWnd,
    ToSaveWnd,
    shout(place),
  ];
  return pack({ name, id: PACKAGE_ID, folder: 'subpack2/fgui', components });
}
