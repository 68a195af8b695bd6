import type { Art, PartSource } from '#kit';
import {
  arrowMarker,
  artAt,
  at,
  campfire,
  component,
  compose,
  groundShadow,
  hop,
  marketStall,
  picture,
  pingPong,
  place,
  rock,
  scaled,
  sceneIcon,
  signpost,
} from '#kit';
import { camp } from '../../palette.ts';
import * as campObjects from './campObjects.ts';
import { campGroundParts, MAP_SIZE } from './ground.ts';
import { pine, shrub, smallTree, tallTree } from './plants.ts';

const campFire = component('CampFire', 124, 120, {
  clickThrough: true,
  anchor: [0.5, 0.84],
  parts: [picture(campfire(camp), { name: 'fire', x: 62, y: 102 })],
  transitions: { burns: pingPong('fire', { scaleY: 1, scaleX: 1 }, { scaleY: 1.08, scaleX: 0.96 }, 260) },
});

const campBanner = component('CampBanner', 140, 288, {
  clickThrough: true,
  anchor: [0.2, 0.96],
  parts: [
    picture(campObjects.flagpole, { x: 28, y: 276 }),
    picture(campObjects.flag, { name: 'flag', x: 32, y: 22 }),
  ],
  transitions: { waves: pingPong('flag', { scaleX: 1, angle: 0 }, { scaleX: 0.9, angle: 3 }, 700) },
});

const placedObjects: readonly (readonly [art: Art, x: number, y: number])[] = [
  // Sleeping area
  [campObjects.bigTent(camp.main), 300, 420],
  [campObjects.bigTent('#c99a5c'), 590, 400],
  [campObjects.sandbags, 420, 560],
  [campObjects.supplies, 690, 560],
  // Armoury and shooting range
  [scaled(1.25, marketStall(camp)), 1700, 430],
  [campObjects.ammunition, 1850, 440],
  [campObjects.shootingTarget, 1960, 380],
  [campObjects.shootingTarget, 2060, 400],
  [campObjects.sandbags, 1960, 540],
  // Around the campfire
  [campObjects.log, 850, 740],
  [campObjects.log, 1010, 770],
  [scaled(0.9, signpost(camp, 'right')), 1440, 560],
  // Workshop, airfield and football pitch
  [campObjects.workshop, 1120, 330],
  [campObjects.watchtower, 2070, 960],
  [campObjects.watchtower, 150, 760],
  [campObjects.supplies, 1540, 1060],
  [campObjects.footballGoal, 196, 1150],
  [campObjects.footballGoal, 704, 1150],
  [
    compose(at(-20, -34, sceneIcon('noto:soccer-ball', 40)), artAt(-24, -8, 48, 16, groundShadow(18, 5))),
    520,
    1090,
  ],
  [scaled(0.8, rock(camp, 2)), 930, 1260],
  // Trees and bushes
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

/** The arrow above the player's cat, which is hard to see between the soldiers. */
export const campArrow = component('CampArrow', 52, 56, {
  clickThrough: true,
  anchor: [0.5, 1],
  parts: [picture(arrowMarker('#ffc83d', 52), { name: 'arrow', x: 26, y: 54 })],
  transitions: { hops: hop('arrow', 54, 8, 450) },
});

/**
 * The map of the base, seen from above. The code moves parts with "stands" in their name into the layer of the soldiers
 * and sorts them by the y of their base.
 */
export const campMap = component('homeMap', MAP_SIZE.width, MAP_SIZE.height, {
  withoutFields: true,
  parts: [
    ...campGroundParts,
    ...placedObjects.map(([art, x, y], i): PartSource => picture(art, { name: `stands${i}`, x, y })),
    place(campFire, { name: 'standsFire', x: 940, y: 680 }),
    place(campBanner, { name: 'standsFlag', x: 880, y: 560 }),
  ],
});
