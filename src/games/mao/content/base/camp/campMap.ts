import type { Art, PartSource } from '#kit';
import {
  arrowMarker,
  artAt,
  campfire,
  component,
  compose,
  at as from,
  groundShadow,
  hop,
  picture,
  pingPong,
  place,
  rock,
  scaled,
  sceneIcon,
  signpost,
  stall,
} from '#kit';
import { camp } from '../../palette.ts';
import { ground, MAP } from './ground.ts';
import { pine, shrub, smallTree, tallTree } from './plants.ts';
import * as things from './things.ts';

const fire = component('CampFire', 124, 120, {
  clickThrough: true,
  anchor: [0.5, 0.84],
  parts: [picture(campfire(camp), { name: 'fire', x: 62, y: 102 })],
  transitions: { burns: pingPong('fire', { scaleY: 1, scaleX: 1 }, { scaleY: 1.08, scaleX: 0.96 }, 260) },
});

const banner = component('CampBanner', 140, 288, {
  clickThrough: true,
  anchor: [0.2, 0.96],
  parts: [picture(things.flagpole, { x: 28, y: 276 }), picture(things.flag, { name: 'flag', x: 32, y: 22 })],
  transitions: { waves: pingPong('flag', { scaleX: 1, angle: 0 }, { scaleX: 0.9, angle: 3 }, 700) },
});

const standing: readonly (readonly [what: Art, x: number, y: number])[] = [
  // Where the cats sleep
  [things.bigTent(camp.main), 300, 420],
  [things.bigTent('#c99a5c'), 590, 400],
  [things.sandbags, 420, 560],
  [things.stores, 690, 560],
  // The armoury and the range behind it
  [scaled(1.25, stall(camp)), 1700, 430],
  [things.ammunition, 1850, 440],
  [things.target, 1960, 380],
  [things.target, 2060, 400],
  [things.sandbags, 1960, 540],
  // Around the fire
  [things.log, 850, 740],
  [things.log, 1010, 770],
  [scaled(0.9, signpost(camp, 'right')), 1440, 560],
  // Workshop, airfield and pitch
  [things.workshop, 1120, 330],
  [things.watchtower, 2070, 960],
  [things.watchtower, 150, 760],
  [things.stores, 1540, 1060],
  [things.goal, 196, 1150],
  [things.goal, 704, 1150],
  [
    compose(from(-20, -34, sceneIcon('noto:soccer-ball', 40)), artAt(-24, -8, 48, 16, groundShadow(18, 5))),
    520,
    1090,
  ],
  [scaled(0.8, rock(camp, 2)), 930, 1260],
  // The wood around
  [tallTree, 90, 260],
  [pine, 860, 220],
  [tallTree, 1420, 240],
  [pine, 2150, 280],
  [smallTree, 2170, 700],
  [tallTree, 2160, 1280],
  [pine, 1380, 1340],
  [smallTree, 820, 1330],
  [tallTree, 90, 1010],
  [pine, 90, 1400],
  [shrub, 900, 1010],
  [shrub, 1500, 800],
  [shrub, 520, 780],
  [shrub, 1330, 1240],
  [shrub, 780, 880],
];

/** Hops over the player's cat: soldiers crowd around it. */
export const campArrow = component('CampArrow', 52, 56, {
  clickThrough: true,
  anchor: [0.5, 1],
  parts: [picture(arrowMarker('#ffc83d', 52), { name: 'arrow', x: 26, y: 54 })],
  transitions: { hops: hop('arrow', 54, 8, 450) },
});

/**
 * The base as seen from above. Parts named "stands" lie as deep as their feet, among those who walk there; code takes
 * them out for that.
 */
export const campMap = component('homeMap', MAP.width, MAP.height, {
  withoutFields: true,
  parts: [
    ...ground,
    ...standing.map(([what, x, y], i): PartSource => picture(what, { name: `stands${i}`, x, y })),
    place(fire, { name: 'standsFire', x: 940, y: 680 }),
    place(banner, { name: 'standsFlag', x: 880, y: 560 }),
  ],
});
