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
import { flag, flagpole } from '../../base/camp/campObjects.ts';
import { ruinsPalette } from '../../base/start/mapScenes.ts';
import { cat, catPicture } from '../../goods/cat.ts';
import { itemPictures } from '../../goods/itemPictures.ts';
import { defaultCat } from '../../goods/skins.ts';
import { camp } from '../../palette.ts';
import { soldierBody, soldiers } from '../people/soldiers.ts';

export const SCENE_SIZE = { width: 520, height: 144 } as const;
const frame = { ...SCENE_SIZE, corner: 16, groundHeight: 22, visibleWidth: 780 } as const;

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

/** One scene per map. They are drawn at half their size, which makes the background look blurred. */
const mapScenes = [
  [backdropView(desert(palettes.desert), 800, 590)],
  [backdropView(seaside(palettes.sea), 800, 480), quay],
  [backdropView(snowfield(palettes.snow), 800, 590)],
  [backdropView(city(ruinsPalette, 3), 800, 590)],
].map((layers) => scaled(0.5, framedScene(scene(layers), frame)));

/** The map of the current raid. */
const mapScene = component('RaidPlace', SCENE_SIZE.width, SCENE_SIZE.height, {
  clickThrough: true,
  controllers: { map: mapScenes.map((_, id) => String(id)) },
  parts: [
    picture(mapScenes[0]!, {
      ...SCENE_SIZE,
      fit: 'stretch',
      pages: { map: Object.fromEntries(mapScenes.map((art, id) => [String(id), { art }])) },
    }),
  ],
});
const sceneBackground = new SceneBackground(place(mapScene, { name: 'place' }), frame);

/** The cat lies on its back, with its head to the left. */
const lyingCat = artAt(
  -96,
  -110,
  192,
  130,
  groundShadow(72, 12, -2, 2) + moved(60, -38, cat({ ...defaultCat, isDown: true }).svg, -84),
);

const shadow = artAt(-44, -12, 88, 24, groundShadow(38, 8));
const deadSoldier = (name: keyof typeof soldiers): Art =>
  compose(shadow, figureArt(soldierBody, soldiers[name], { move: 'die', moment: 1 }));

const dizzyCat = [sceneBackground.actor(lyingCat, 260, 2), sceneBackground.actor(dizzyStars(), 220, -61)];

/** Asks for a revival: the cat is down, and a medical kit is next to it. */
export const reviveScene = sceneBackground.scene(
  'RaidFallen',
  ...dizzyCat,
  sceneBackground.actor(
    compose(artAt(-50, -12, 100, 24, groundShadow(44, 9)), at(-42, -74, itemPictures['yp-4']!)),
    380,
  ),
);

/** The raid is lost. */
export const defeatScene = sceneBackground.scene('RaidLost', sceneBackground.duskOverlay(0.36), ...dizzyCat);

/** The panel in the corner of the victory scene. It shows the number of mecha pieces. */
export const PIECES_PANEL = { x: 336, y: 66, width: 172, height: 66 } as const;

/** The cat next to its flag. */
const catWithFlag = (x: number): PartSource[] => [
  sceneBackground.actor(scaled(0.62, flagpole), x - 46, 2),
  sceneBackground.actor(scaled(0.62, flag), x - 44, -102),
  sceneBackground.actor(catPicture(groundShadow(44, 10) + cat(defaultCat).svg), x, 6),
];
const piecesPanel = [
  cover(hudPanel(camp), PIECES_PANEL.x, PIECES_PANEL.y, PIECES_PANEL.width, PIECES_PANEL.height),
  picture(scaled(0.66, itemPictures.piece!), { x: PIECES_PANEL.x + 10, y: PIECES_PANEL.y + 5 }),
];

export const victoryScene = sceneBackground.scene(
  'RaidVictory',
  sceneBackground.actor(deadSoldier('sergeant'), 104, -4),
  sceneBackground.actor(mirrored(deadSoldier('ox')), 228, 2),
  ...catWithFlag(172),
  ...piecesPanel,
);

const POSTER_AREA = { x: 24, y: 14, width: 146, height: 118 } as const;

/** A defeated boss, crossed off on its poster. The portrait is the "icon". */
export const bossDefeatedScene = sceneBackground.scene(
  'RaidBossDown',
  picture(null, { name: 'icon', ...POSTER_AREA, angle: -4 }),
  picture(uiIcon('check', 84, '#3fae5a'), { x: POSTER_AREA.x + 88, y: POSTER_AREA.y + 46 }),
  ...catWithFlag(262),
  ...piecesPanel,
);
