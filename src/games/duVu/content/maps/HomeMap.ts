/*
 * Lays out a 1760 by 1040 map as one flat list of parts. The sand and the woods come first, then
 * floors and circles, then the border walls, and after them the plants, markers and decorations,
 * because later parts lie over earlier ones. Unnamed parts are scenery, while named ones carry the
 * walls, areas and single positions that `layoutOf` tells apart by name.
 */
import type { ComponentSource } from '#kit';
import { component, picture, scaled, templeGate, tiledBeyondMap, trainingDummy, woodsAround } from '#kit';
import { temple } from '../palette.ts';
import { censer, decorationAt, drum, lantern, staffRack } from './decorations.ts';
import {
  matTile,
  pathArrow,
  pavedFloor,
  rakedSand,
  sandTile,
  scatteredLeaves,
  signpost,
  slabTile,
} from './ground.ts';
import { bushRow, greenBush, maples, plantAt } from './plants.ts';
import { stoneCircle, yinYang } from './stoneCircles.ts';
import { areaMarker, grassWall, positionMarker } from './walls.ts';

/**
 * The border walls, the woods and the bush row follow this size, but the other coordinates are
 * plain numbers chosen for it. The walls leave x 90 to 1670 and y 170 to 950 open.
 */
const HOME_SIZE = { width: 1760, height: 1040 } as const;
/**
 * The side walls run from y 100 to 1020, so they overlap the top wall, which ends at 170, and the
 * bottom wall, which starts at 950, and the corners have no gaps. The indices 0 to 3 become the
 * names `wall0` to `wall3`.
 */
export const homeMap: ComponentSource = component('HomeMap', HOME_SIZE.width, HOME_SIZE.height, {
  parts: [
    picture(sandTile, tiledBeyondMap(HOME_SIZE)),
    ...woodsAround(HOME_SIZE, maples),
    // The main path, and a branch towards the gate.
    ...pavedFloor(slabTile, [300, 500, 1300, 200], [940, 340, 320, 160]),
    ...pavedFloor(matTile, [340, 250, 480, 240]),
    ...scatteredLeaves(46, [110, 200, 1540, 760]),
    ...stoneCircle(1380, 400, 190, '#d8a15c'),
    ...stoneCircle(620, 830, 130, '#c9a877'),
    picture(yinYang, { x: 620, y: 830 }),
    picture(rakedSand, { x: 1240, y: 830 }),
    ...grassWall([0, 0, HOME_SIZE.width, 170], 0),
    ...grassWall([0, HOME_SIZE.height - 90, HOME_SIZE.width, 90], 1),
    ...grassWall([0, 100, 90, HOME_SIZE.height - 120], 2),
    ...grassWall([HOME_SIZE.width - 90, 100, 90, HOME_SIZE.height - 120], 3),
    ...[60, 210, 330, 900, 1060, 1180, 1620, 1720].map((x, i) =>
      plantAt(maples[i % 3]!, x, 104 + (i % 2) * 14),
    ),
    ...[480, 660, 790].map((x) => plantAt(greenBush, x, 104)),
    ...bushRow(HOME_SIZE.width, HOME_SIZE.height - 44),
    areaMarker('sx0', [380, 270, 400, 200]),
    areaMarker('gq0', [1230, 290, 300, 280]),
    decorationAt(staffRack, 230, 262),
    decorationAt(drum, 920, 262),
    ...[1030, 1215, 1590].map((x) => decorationAt(lantern, x, 262)),
    decorationAt(censer, 1122, 266),
    // To the right of the player's health and level, which would cover them at the start.
    ...[699, 804].map((x) => picture(scaled(0.78, trainingDummy(temple)), { x, y: 272 })),
    ...signpost('练功场', 580, 284),
    picture(scaled(1.3, templeGate(temple)), { x: 1380, y: 274 }),
    ...signpost('山门', 1380, 296),
    picture(pathArrow, { x: 1110, y: 420 }),
    positionMarker('player', 970, 440),
    // The hint points here. The middle of the area "gq0" can be behind the buttons.
    positionMarker('gate', 1380, 220),
  ],
});
