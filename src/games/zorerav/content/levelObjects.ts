/*
 * Builds the components for the objects in a level: fires, posts, checkpoints, the goal and the
 * bodies of moving figures. `levelObjectsOf` combines them for one environment, whose palette and
 * fire colour tint the fires and the checkpoint, while the goal picture comes from the caller.
 * Most objects are layered from named pictures so that looping transitions can move one layer and
 * leave the rest still. The moving figures are bare sizes, shared by all environments.
 */
import type { Art, ComponentSource } from '#kit';
import {
  art,
  artAt,
  box,
  component,
  compose,
  darker,
  disc,
  fineline,
  fireFrames,
  glow,
  groundShadow,
  moved,
  outlined,
  path,
  picture,
  pingPong,
  place,
  scaled,
  slab,
  speechLabel,
  starPath,
} from '#kit';
import type { Environment } from './environments.ts';

/** Objects of the levels. The size of a component is the size of its physics body. The picture may be larger. */
export interface LevelObjects {
  /** Several fires, which are used alternately so that neighbours look different. */
  readonly fires: readonly ComponentSource[];
  /**
   * The same object for every environment, as it uses fixed colours.
   */
  readonly walkerPost: ComponentSource;
  readonly checkpoint: ComponentSource;
  readonly goal: ComponentSource;
}

/**
 * As wide as one square of a level plan, 40 pixels, but 10 pixels lower. The glow of 150 spreads
 * far beyond it without enlarging the body.
 */
const FIRE_SIZE = { width: 40, height: 30 } as const;

/** One flame of a fire. `offsetX` is its distance from the middle. */
interface Flame {
  readonly offsetX: number;
  readonly size: number;
}

/** The fire is so low that a player who is knocked back can fly over it. */
function fireObject(
  name: string,
  { fireColor: color, palette }: Environment,
  backFlame: Flame,
  frontFlame: Flame,
): ComponentSource {
  // Takes the first and the third frame and skips the second, so the two flames differ in shape.
  const [lowFlameArt, , highFlameArt] = fireFrames(78, color);
  // This gives 20 and 32. The flames stand at y 28 and the logs at 25, close to the lower edge of
  // the body at 30.
  const [centerX, baseY] = [FIRE_SIZE.width / 2, FIRE_SIZE.height + 2];
  // One log is drawn once and used twice, turned by 13 and by -13, so that the two cross.
  const logSvg = box(-18, -5, 36, 11, 5, darker(palette.wood, 0.25), fineline);
  const logsArt = artAt(-28, -14, 56, 24, moved(0, -3, logSvg, 13) + moved(0, -3, logSvg, -13));
  // The three loops have different durations, 410, 170 and 230 ms, so the fire doesn't visibly
  // repeat. `burns` keeps `scaleX` negative throughout, which mirrors the back flame; a change of
  // sign would flip it during the loop.
  return component(name, FIRE_SIZE.width, FIRE_SIZE.height, {
    parts: [
      picture(glow(150, color), { name: 'glow', x: centerX, y: 4 }),
      picture(scaled(backFlame.size, highFlameArt!), {
        name: 'back',
        x: centerX + backFlame.offsetX,
        y: baseY - 4,
      }),
      picture(scaled(frontFlame.size, lowFlameArt!), {
        name: 'flame',
        x: centerX + frontFlame.offsetX,
        y: baseY - 4,
      }),
      picture(logsArt, { x: centerX, y: baseY - 7 }),
    ],
    transitions: {
      glows: pingPong('glow', { alpha: 0.45 }, { alpha: 0.75 }, 410),
      flickers: pingPong('flame', { scaleX: 1, scaleY: 0.86 }, { scaleX: 0.9, scaleY: 1.12 }, 170),
      burns: pingPong('back', { scaleX: -1, scaleY: 1.15 }, { scaleX: -0.9, scaleY: 0.9 }, 230),
    },
  });
}

/** Walkers turn back at these posts, at both ends of a hollow. */
const walkerPost: ComponentSource = component('post', 40, 40, {
  parts: [
    picture(
      art(
        40,
        40,
        slab(2.25, 2.25, 35.5, 35.5, 5, '#f2efe8') +
          path('M5 26 L26 5 H36 V8 L8 36 H5z M18 36 L36 18 V30 L30 36z', '#e8483f') +
          box(2.25, 2.25, 35.5, 35.5, 5, 'none', outlined),
      ),
    ),
  ],
});

/**
 * The pole grows upwards from y = 0, so its foot stays in place whatever the height, and the knob
 * sits on its upper end.
 */
const flagPole = (height: number): string =>
  box(-3.5, -height, 7, height, 3, '#f5e9d2', outlined) + disc(0, -height, 6, '#ffc83d', fineline);

function checkpointObject({ palette }: Environment): ComponentSource {
  const cloth = artAt(
    -2,
    -4,
    50,
    38,
    path('M0 0 Q12 -5 24 1 T46 1 L38 14 L46 28 Q34 32 24 28 T0 28z', '#35c46a', outlined) +
      path('M12 14 l6 7 L30 8', 'none', ' stroke="#fff" stroke-width="5" stroke-linecap="round"'),
  );
  // With a pole of 76 and a knob radius of 6, the flag reaches up to -82, where this picture
  // begins. Its height of 88 leaves 6 below the foot for the shadow.
  const flagBase = artAt(
    -24,
    -82,
    48,
    88,
    groundShadow(22, 6) + slab(-18, -12, 36, 14, 4, palette.stone) + flagPole(76),
  );
  // The foot of the pole is at the middle of the lower edge of the body. The cloth is a separate
  // picture 4 pixels further right, just outside the pole's half width of 3.5, so it can wave
  // while the pole stands still.
  return component('checkpoint', 40, 76, {
    parts: [picture(flagBase, { x: 20, y: 76 }), picture(cloth, { name: 'cloth', x: 24, y: 6 })],
    transitions: { waves: pingPong('cloth', { scaleX: 1 }, { scaleX: 0.84 }, 480) },
  });
}

/**
 * The picture is expected to have its origin at its foot, since it is placed at the middle of the
 * width and 2 pixels below the body.
 */
const goalObject = (goalArt: Art): ComponentSource =>
  component('goal', 90, 150, {
    parts: [
      picture(glow(330, '#fff3a0'), { name: 'light', x: 45, y: 70 }),
      picture(goalArt, { name: 'welcome', x: 45, y: 152 }),
    ],
    transitions: {
      shines: pingPong('light', { alpha: 0.5 }, { alpha: 1 }, 800),
      greets: pingPong('welcome', { scaleY: 1 }, { scaleY: 1.05 }, 600),
    },
  });

/**
 * Both pictures use the foot of the pole as their origin, so they fit together without offsets.
 */
export const summitFlag: Art = compose(
  artAt(-40, -150, 80, 156, groundShadow(40, 9) + flagPole(146)),
  artAt(
    -4,
    -146,
    96,
    70,
    path('M4 -142 Q26 -150 46 -140 T88 -142 L76 -112 L88 -84 Q66 -76 46 -84 T4 -84z', '#ff8a2b', outlined) +
      path(starPath(44, -113, 18), '#ffffff'),
  ),
);

/**
 * The second fire is smaller and its flames are further apart, at -10 and 8 instead of 5 and 0,
 * which makes neighbours easy to tell apart.
 */
export const levelObjectsOf = (environment: Environment, goalArt: Art): LevelObjects => ({
  fires: [
    fireObject('fire', environment, { offsetX: 5, size: 0.9 }, { offsetX: 0, size: 1 }),
    fireObject('lowFire', environment, { offsetX: -10, size: 0.66 }, { offsetX: 8, size: 0.8 }),
  ],
  walkerPost,
  checkpoint: checkpointObject(environment),
  goal: goalObject(goalArt),
});

/** Returns a component that has only a size. The game adds a figure. */
const emptyBody = (name: string, width: number, height: number): ComponentSource =>
  component(name, width, height, { parts: [] });

/**
 * Slightly more than two squares of 40 pixels high, so a gap of two squares is too low for the
 * player.
 */
export const player = emptyBody('player', 44, 88);
export const walker = emptyBody('walker', 40, 36);
export const hunter = emptyBody('hunter', 96, 116);
export const person = emptyBody('person', 36, 78);

export const screamBubble = ({ palette }: Environment): ComponentSource =>
  component('Aaaaa', 130, 70, {
    parts: [place(speechLabel('Shout', palette, 130, 70), { x: 30, y: 40, title: '啊啊啊！' })],
  });
