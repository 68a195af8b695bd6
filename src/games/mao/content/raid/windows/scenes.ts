import type { Art, PartSource } from '#kit';
import {
  artAt,
  at,
  box,
  city,
  component,
  compose,
  cover,
  desert,
  dizzyStars,
  figureArt,
  groundShadow,
  hudPanel,
  line,
  mirrored,
  moved,
  palettes,
  picture,
  place,
  scaled,
  seaside,
  snowfield,
  uiIcon,
} from '#kit';
import { backdropView, framedScene, scene } from '#shell/content/scenes/Scene';
import { SceneBackground } from '#shell/content/scenes/SceneBackground';
import { flag, flagpole } from '../../base/camp/things.ts';
import { ruins } from '../../base/start/mapScenes.ts';
import { cat, catPicture } from '../../goods/cat.ts';
import { ownFur } from '../../goods/skins.ts';
import { warePictures } from '../../goods/wares.ts';
import { camp } from '../../palette.ts';
import { soldierBody, soldiers } from '../people/soldiers.ts';

export const SCENE = { width: 520, height: 144 } as const;
const frame = { ...SCENE, corner: 16, groundHeight: 22, visibleWidth: 780 } as const;

const quay = artAt(
  -200,
  -44,
  800,
  140,
  box(-200, -40, 800, 140, 0, '#aeb7c0') +
    box(-200, -40, 800, 9, 0, '#dfe6ec') +
    line(
      'M-200 -8 H600 M-60 -31 V-8 M120 -31 V-8 M300 -31 V-8 M480 -31 V-8 M30 -8 V60 M390 -8 V60',
      '#98a2ac',
      3,
    ),
);

/** By the ids of the maps. Far away it is soft, and drawn at half its size. */
const places = [
  [backdropView(desert(palettes.desert), 800, 590)],
  [backdropView(seaside(palettes.sea), 800, 480), quay],
  [backdropView(snowfield(palettes.snow), 800, 590)],
  [backdropView(city(ruins, 3), 800, 590)],
].map((place) => scaled(0.5, framedScene(scene(place), frame)));

/** The map on which the raid was. */
const raidPlace = component('RaidPlace', SCENE.width, SCENE.height, {
  clickThrough: true,
  controllers: { map: places.map((_, id) => String(id)) },
  parts: [
    picture(places[0]!, {
      ...SCENE,
      fit: 'stretch',
      pages: { map: Object.fromEntries(places.map((art, id) => [String(id), { art }])) },
    }),
  ],
});
const ground = new SceneBackground(place(raidPlace, { name: 'place' }), frame);

/** On its back, with the head to the left. */
const lying = artAt(
  -96,
  -110,
  192,
  130,
  groundShadow(72, 12, -2, 2) + moved(60, -38, cat({ ...ownFur, isDown: true }).svg, -84),
);

const shadow = artAt(-44, -12, 88, 24, groundShadow(38, 8));
const fallenSoldier = (name: keyof typeof soldiers): Art =>
  compose(shadow, figureArt(soldierBody, soldiers[name], { move: 'die', moment: 1 }));

const fallen = [ground.actor(lying, 260, 2), ground.actor(dizzyStars(), 220, -61)];

/** Down, but not yet out: help lies beside it. */
export const fallenCat = ground.scene(
  'RaidFallen',
  ...fallen,
  ground.actor(
    compose(artAt(-50, -12, 100, 24, groundShadow(44, 9)), at(-42, -74, warePictures['yp-4']!)),
    380,
  ),
);

/** Nobody has come in time. */
export const lostCat = ground.scene('RaidLost', ground.duskOverlay(0.36), ...fallen);

/** Over the lower right corner of the victory: the mecha's pieces, and beside them room for how many. */
export const PLATE = { x: 336, y: 66, width: 172, height: 66 } as const;

/** It has raised its flag at this place. */
const winner = (x: number): PartSource[] => [
  ground.actor(scaled(0.62, flagpole), x - 46, 2),
  ground.actor(scaled(0.62, flag), x - 44, -102),
  ground.actor(catPicture(groundShadow(44, 10) + cat(ownFur).svg), x, 6),
];
const spoils = [
  cover(hudPanel(camp), PLATE.x, PLATE.y, PLATE.width, PLATE.height),
  picture(scaled(0.66, warePictures.piece!), { x: PLATE.x + 10, y: PLATE.y + 5 }),
];

export const victory = ground.scene(
  'RaidVictory',
  ground.actor(fallenSoldier('sergeant'), 104, -4),
  ground.actor(mirrored(fallenSoldier('ox')), 228, 2),
  ...winner(172),
  ...spoils,
);

const POSTER = { x: 24, y: 14, width: 146, height: 118 } as const;

/** Whoever was wanted is crossed off: "icon" is his picture. */
export const bossDown = ground.scene(
  'RaidBossDown',
  picture(null, { name: 'icon', ...POSTER, angle: -4 }),
  picture(uiIcon('check', 84, '#3fae5a'), { x: POSTER.x + 88, y: POSTER.y + 46 }),
  ...winner(262),
  ...spoils,
);
