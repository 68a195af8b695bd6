/*
 * Describes the fort as data and leaves the building of the map to `walledMap`. The two buildings
 * are components of their own, passed as extra parts, while everything else is plain scenery.
 * Child indexes interlock: scenery gets 2, the floor 3, the shop 4, the end walls 5 and 6, the
 * gate 7. A new part must not take one of these.
 */
import type { Art } from '#kit';
import {
  art,
  barrel,
  box,
  campfire,
  component,
  crate,
  disc,
  fineline,
  line,
  marketStall,
  meadow,
  outlined,
  path,
  picture,
  place,
  sceneIcon,
  tent,
  text,
  times,
  torch,
  tower,
  verticalGradient,
  whiteTextOn,
} from '#kit';
import { dusk } from '../palette.ts';
import { FLOOR_Y, rampartTile, walledMap } from './walledMap.ts';

/**
 * The right tower and the length of the rampart follow this width. The other decorations have
 * fixed positions.
 */
const MAP_WIDTH = 1720;
const RAMPART_HEIGHT = 300;

/**
 * The paths in `gateArt` contain these measurements as plain numbers, so a new size also needs new
 * paths.
 */
const GATE_SIZE = { width: 250, height: 290 } as const;
/** An arch with a closed wooden gate. */
const gateArt: Art = art(
  GATE_SIZE.width,
  GATE_SIZE.height,
  path('M4 290 V110 Q4 4 125 4 Q246 4 246 110 V290z', '#8a7d94', outlined) +
    path(
      'M30 290 V118 Q30 32 125 32 Q220 32 220 118 V290z',
      verticalGradient('#9a623c', '#6e4228'),
      outlined,
    ) +
    line('M125 32 V290', '#3a2a28', 5) +
    times(4, (i) => line(`M${54 + i * 47} ${i === 0 || i === 3 ? 78 : 44} V290`, '#5a3420', 3, 0.7)) +
    [120, 220].map((y) => box(32, y, 186, 16, 3, '#4a4658', fineline)).join('') +
    disc(108, 182, 9, '#ffd23f', fineline) +
    disc(142, 182, 9, '#ffd23f', fineline),
);

/**
 * `x` is the middle of the name: the box is 220 wide and starts 110 to the left.
 */
const buildingName = (title: string, x: number, y: number) =>
  text(title, { x: x - 110, y, width: 220, height: 50, ...whiteTextOn('#6b4658', 34) });

/**
 * The stall stands at y 262, and the map places the house at `FLOOR_Y` - 262, so its foot meets
 * the floor. Change both together.
 */
const shopHouse = component('ShopHouse', 300, 270, {
  clickThrough: true,
  parts: [
    picture(marketStall(dusk), { x: 150, y: 262, scaleX: 1.45, scaleY: 1.45 }),
    picture(sceneIcon('noto:crossed-swords', 70), { name: 'way', x: 115, y: 108 }),
    buildingName('商店', 150, 0),
  ],
});
/**
 * The extra 56 at the top make room for the name. The map subtracts them again: 500 - 290 - 56 =
 * 154, and 154 + 56 + 290 is the floor.
 */
const levelGate = component('LevelGate', GATE_SIZE.width, GATE_SIZE.height + 56, {
  clickThrough: true,
  parts: [picture(gateArt, { name: 'way', y: 56 }), buildingName('城门', GATE_SIZE.width / 2, 0)],
});

/** The fort, where the player can shop and choose a level. */
export const BaseMap = walledMap('BaseMap', {
  id: 'rc5th',
  palette: dusk,
  width: MAP_WIDTH,
  background: meadow(dusk, 1),
  ground: 'stone',
  wallWidths: [110, 110],
  wallChildIndexes: [3, 5, 6],
  // The values of `UwBuilding` are the names of these parts.
  extraParts: [
    place(shopHouse, { name: 'jz_shop', index: 4, x: 420, y: FLOOR_Y - 262 }),
    place(levelGate, { name: 'jz_level', index: 7, x: 900, y: FLOOR_Y - GATE_SIZE.height - 56 }),
  ],
  decorations: [
    picture(rampartTile(dusk, RAMPART_HEIGHT), {
      y: FLOOR_Y - RAMPART_HEIGHT,
      width: MAP_WIDTH,
      tiled: true,
    }),
    picture(tower(dusk), { x: 70, y: FLOOR_Y, scaleX: 1.5, scaleY: 1.5 }),
    picture(tower(dusk), { x: MAP_WIDTH - 70, y: FLOOR_Y, scaleX: 1.5, scaleY: 1.5 }),
    picture(torch(dusk), { x: 360, y: FLOOR_Y - 90 }),
    picture(torch(dusk), { x: 846, y: FLOOR_Y - 90 }),
    picture(torch(dusk), { x: 1204, y: FLOOR_Y - 90 }),
    picture(barrel(dusk), { x: 770, y: FLOOR_Y + 2 }),
    picture(crate(dusk), { x: 1280, y: FLOOR_Y + 2 }),
    picture(tent(dusk), { x: 1410, y: FLOOR_Y, scaleX: 1.2, scaleY: 1.2 }),
    picture(campfire(dusk), { x: 1550, y: FLOOR_Y + 2 }),
  ],
});
