import {
  artAt,
  at,
  backdrop,
  clouds,
  compose,
  crystals,
  forest,
  mine,
  moved,
  outlined,
  palettes,
  path,
  peaks,
  scaled,
  scaledSvg,
  sky,
  sun,
} from '#kit';
import { cast } from '../cast/cast.ts';
import { posed } from '../cast/posed.ts';
import { stances } from '../cast/stances.ts';
import { centeredIcon, glowAt, glowingBackdrop, letters, orb, sceneDrawing, sparkle } from './pieces.ts';
import { actor, backdropView, character, scene } from './Scene.ts';

/** A king who grows by eating pearls, and a tiger. */
export const pearlEater = scene(
  [
    backdropView(forest(palettes.forest), 800, 620),
    sceneDrawing(
      orb(186, -20, 10, '#ffd23c') +
        orb(214, -62, 14, '#ff8a5c') +
        orb(196, -116, 18, '#ff6aa8') +
        orb(150, -172, 14, '#5ac8ff'),
    ),
  ],
  actor(centeredIcon('noto:tiger', 158), 300, -62, 'bobs'),
  character(
    { ...cast.king, heldInOtherHand: 'sword' },
    96,
    { ...stances.strikes, face: 'happy' },
    { motion: 'hops' },
  ),
);

const mousePointer = artAt(
  0,
  0,
  80,
  92,
  scaledSvg(1.1, path('M6 4 L6 66 L23 51 L35 77 L49 70 L37 46 L61 45z', '#ffffff', outlined)),
);

/** A game about clicking as fast as possible. */
export const clickingGame = scene(
  [
    glowingBackdrop('#3a2fb0', '#a85cf0', '#ffb8f0'),
    sceneDrawing(
      letters(286, -166, 46, '+1', '#ffe27a', '#a8451c') +
        letters(356, -110, 58, '+9', '#ffffff', '#d8416a') +
        letters(200, -132, 34, '+1', '#ffe27a', '#a8451c'),
    ),
  ],
  actor(centeredIcon('noto:computer-mouse', 150), 270, -76, 'hops'),
  actor(mousePointer, 290, -76, 'bobs'),
  character(cast.gamer, 96, { nearArm: [-60, -50], farArm: [-70, -40], face: 'happy' }),
);

/** A miner with a magic pickaxe. */
export const magicPickaxe = scene(
  [
    backdropView(mine(palettes.mine), 800, 640),
    sceneDrawing(glowAt(178, -132, 120, '#ffe27a')),
    at(272, 4, scaled(1.1, crystals('#4fd0ff'))),
    at(348, 4, scaled(0.9, crystals('#ff7ac8'))),
    sceneDrawing(sparkle(236, -150, 13) + sparkle(330, -110, 11)),
  ],
  character({ ...cast.miner, heldInOtherHand: 'pickaxe' }, 120, stances.strikes),
);

/** A figure that flies on a sword. The origin is in the middle of the sword. */
export const swordRider = compose(
  artAt(-140, -50, 300, 110, moved(-70, 6, sword(), -5)),
  at(6, 2, posed(cast.immortal, stances.surfs)),
);

/** A sword that points to the right. */
function sword(): string {
  const blade = path('M0 -11 L150 -11 L186 0 L150 11 L0 11z', '#d8f2ff', outlined);
  const hilt = path('M-12 -24 h14 v48 h-14z M-46 -7 h34 v14 h-34z', '#ffc531', outlined);
  return blade + hilt;
}

/** Mountain tops above a sea of clouds. */
const peaksAboveClouds = backdrop(
  (palette, chance) =>
    sky(palette, 620) +
    sun(930, 300, 60, '#fff6c8') +
    peaks(chance, 560, 260, '#8fb4e6', '#ffffff') +
    peaks(chance, 640, 230, '#6f9ad8', '#ffffff') +
    clouds(chance, 12, 560, 640) +
    clouds(chance, 14, 620, 700),
);

/** A flight above the clouds on a sword. */
export const swordFlight = scene(
  [backdropView(peaksAboveClouds({ ...palettes.snow, sky: '#4f8ef0', haze: '#ffe6d0' }), 786, 600)],
  actor(swordRider, 190, -34, 'drifts'),
);
