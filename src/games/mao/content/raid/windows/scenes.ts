import type { Art, ComponentSource, PartSource } from '#kit';
import {
  artAt,
  component,
  compose,
  cover,
  dazed,
  desert,
  groundShadow,
  hudPanel,
  mirrored,
  moved,
  palettes,
  picture,
  scaled,
  shape,
  still,
} from '#kit';
import { cut, scene, still as stillScene, view } from '#shell/content/scenes/Scene';
import { flag, flagpole } from '../../base/camp/things.ts';
import { cat, catPicture } from '../../goods/cat.ts';
import { ownFur } from '../../goods/skins.ts';
import { warePictures } from '../../goods/wares.ts';
import { camp } from '../../palette.ts';
import { soldierBody, soldiers } from '../people/soldiers.ts';

export const SCENE = { width: 520, height: 144 } as const;
const CORNER = 16;
/** Where feet stand, and how large everybody is. */
const [GROUND, SIZE] = [122, 0.667] as const;

/** All scenes have the same sands: they are in the package once. */
const sands = cut(stillScene(scene([view(desert(palettes.desert), 800, 590)])), {
  ...SCENE,
  corner: CORNER,
  ground: SCENE.height - GROUND,
  span: SCENE.width / SIZE,
});

const actor = (who: Art, x: number, y = 0): PartSource => picture(scaled(SIZE, who), { x, y: GROUND + y });

const sceneOf = (name: string, ...parts: readonly PartSource[]): ComponentSource =>
  component(name, SCENE.width, SCENE.height, { hollow: true, parts: [picture(sands), ...parts] });

/** On its back, with the head to the left. */
const lying = artAt(
  -96,
  -110,
  192,
  130,
  groundShadow(72, 12, -2, 2) + moved(60, -38, cat({ ...ownFur, isDown: true }).svg, -84),
);

const shadow = artAt(-44, -12, 88, 24, groundShadow(38, 8));
const soldier = (name: keyof typeof soldiers, move: string, moment = 0): Art =>
  compose(
    shadow,
    still(soldierBody, { ...soldiers[name], ...(move === 'stand' && { held: 'rifle' }) }, { move, moment }),
  );

/** Down, but not yet out: they keep their guns on it. */
export const surrounded = sceneOf(
  'RaidSurrounded',
  actor(soldier('sergeant', 'stand'), 134),
  actor(mirrored(soldier('ox', 'stand')), 386),
  actor(lying, 260, 2),
  actor(dazed(), 220, -61),
);

/** The evening is theirs. */
export const overrun = sceneOf(
  'RaidOverrun',
  shape('rect', { ...SCENE, radius: CORNER, color: '#2a2450', alpha: 0.36 }),
  actor(lying, 147, 2),
  actor(dazed(), 107, -61),
  actor(soldier('sergeant', 'cheer'), 280),
  actor(mirrored(soldier('ox', 'cheer')), 373, 3),
);

/** Over the lower right corner of the victory: the mecha's pieces, and beside them room for how many. */
export const PLATE = { x: 336, y: 66, width: 172, height: 66 } as const;

/** It has raised its flag over them. */
export const victory = sceneOf(
  'RaidVictory',
  actor(soldier('sergeant', 'die', 1), 104, -4),
  actor(scaled(0.62, flagpole), 126, 2),
  actor(scaled(0.62, flag), 128, -102),
  actor(mirrored(soldier('ox', 'die', 1)), 228, 2),
  actor(catPicture(groundShadow(44, 10) + cat(ownFur).svg), 172, 6),
  cover(hudPanel(camp), PLATE.x, PLATE.y, PLATE.width, PLATE.height),
  picture(scaled(0.66, warePictures.piece!), { x: PLATE.x + 10, y: PLATE.y + 5 }),
);
