/*
 * Composes the scenes of jumping and flying games. Platforms and ropes are background layers, and
 * nothing ties a figure to them: its `y` has to repeat the height of what it stands on. The girl,
 * for example, has `y: -40` because her rock is at -40. Whoever moves a platform has to move its
 * figure as well.
 */
import {
  at,
  city,
  door,
  figureArt,
  fireFrames,
  line,
  meadow,
  monster,
  OUTLINE,
  palettes,
  platform,
  scaled,
  seaside,
  snowfield,
} from '#kit';
import { cast } from '../cast/cast.ts';
import { stances } from '../cast/stances.ts';
import { centeredIcon, iconAt, sceneDrawing } from './pieces.ts';
import { actor, backdropView, character, scene } from './Scene.ts';

const { sea, snow, nightCity } = palettes;
/**
 * Draws the same path twice: the dark line is 13 wide and the light one on top is 7, so 3 units of
 * outline remain on each side. In the other order, the dark line would hide the light one.
 */
const rope = (d: string) => line(d, OUTLINE, 13) + line(d, '#f7d98a', 7);

/** Two players on one rope: if one falls, the other holds them. */
export const ropeClimbers = scene(
  [
    backdropView(meadow(sea), 900, 470),
    at(-120, -44, platform(sea, 'grass', 250, 130)),
    at(306, -24, platform(sea, 'grass', 240, 110)),
    at(362, -24, scaled(0.62, door(sea))),
    sceneDrawing(rope('M112 -108 Q170 -132 212 -62')),
  ],
  actor(centeredIcon('noto:key', 58), 292, -132, 'hops'),
  character(cast.blue, 216, stances.hangs, { y: 58, size: 0.94, motion: 'sways' }),
  character(cast.red, 78, stances.pulls, { y: -44, size: 0.94 }),
);

/**
 * The figure's own shadow is hidden, because it would sway along with the ghost instead of staying
 * on the ground.
 */
const ghost = figureArt(monster('ghost'), { color: '#a5dcff', angry: true }, { hiddenSlots: ['shadow'] });

/** A skier who flees from a ghost. */
export const ghostEscape = scene(
  [
    backdropView(snowfield(snow), 700, 560),
    at(-120, 0, platform(snow, 'snow', 290, 100)),
    at(246, -12, platform(snow, 'snow', 280, 110)),
    iconAt('noto:triangular-flag', 366, -54, 74),
  ],
  actor(scaled(1.2, ghost), 56, -36, 'sways'),
  actor(scaled(0.8, fireFrames(80)[1]!), 282, -12, 'sways'),
  character(cast.skier, 200, stances.jumps, { y: -34, motion: 'hops' }),
);

/** A rescuer on the way to a girl on a rock in the sea. */
export const seaRescue = scene(
  [
    backdropView(seaside(sea), 760, 430),
    at(-120, 0, platform(sea, 'stone', 270, 110)),
    at(284, -40, platform(sea, 'stone', 260, 150)),
    iconAt('noto:ring-buoy', 222, -44, 54, 14),
  ],
  actor(centeredIcon('noto:helicopter', 116), 176, -134, 'drifts'),
  character(cast.girl, 340, stances.calls, { y: -40, size: 0.86, motion: 'hops' }),
  character(
    {
      ...cast.miner,
      hatColor: '#f0453c',
      trimColor: '#f0453c',
      coatColor: '#ffb02e',
      trouserColor: '#ffb02e',
    },
    88,
    stances.runs,
  ),
);

/**
 * Each `M` starts a separate stroke, so one path holds five lines. As a background layer they stay
 * behind both flying figures, and they do not move with them.
 */
const speedLines = line(
  'M10 -210 h90 M250 -176 h70 M40 -40 h110 M300 -60 h80 M180 -226 h60',
  '#ffffff',
  5,
  0.55,
);

/** Superman chases a villain above a city at night. */
export const villainChase = scene(
  [backdropView(city(nightCity), 1120, 440), sceneDrawing(speedLines)],
  character(
    cast.villain,
    292,
    { ...stances.flies, face: 'shout', farArm: [-120, -20] },
    { y: -74, size: 0.85, motion: 'sways' },
  ),
  character(cast.superman, 118, stances.flies, { y: -36, size: 1.12, motion: 'drifts' }),
);
