import type { Art, PartSource } from '#kit';
import {
  artAt,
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
  sign,
  still,
} from '#kit';
import { view } from '#shell/content/scenes/Scene';
import { SceneGround } from '#shell/content/scenes/SceneGround';
import { flag, flagpole } from '../../base/camp/things.ts';
import { cat, catPicture } from '../../goods/cat.ts';
import { ownFur } from '../../goods/skins.ts';
import { warePictures } from '../../goods/wares.ts';
import { camp } from '../../palette.ts';
import { soldierBody, soldiers } from '../people/soldiers.ts';

export const SCENE = { width: 520, height: 144 } as const;
const sands = new SceneGround(view(desert(palettes.desert), 800, 590), {
  ...SCENE,
  corner: 16,
  ground: 22,
  span: 780,
});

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
export const surrounded = sands.scene(
  'RaidSurrounded',
  sands.actor(soldier('sergeant', 'stand'), 134),
  sands.actor(mirrored(soldier('ox', 'stand')), 386),
  sands.actor(lying, 260, 2),
  sands.actor(dazed(), 220, -61),
);

/** The evening is theirs. */
export const overrun = sands.scene(
  'RaidOverrun',
  sands.dusk(0.36),
  sands.actor(lying, 147, 2),
  sands.actor(dazed(), 107, -61),
  sands.actor(soldier('sergeant', 'cheer'), 280),
  sands.actor(mirrored(soldier('ox', 'cheer')), 373, 3),
);

/** Over the lower right corner of the victory: the mecha's pieces, and beside them room for how many. */
export const PLATE = { x: 336, y: 66, width: 172, height: 66 } as const;

/** It has raised its flag at this place. */
const winner = (x: number): PartSource[] => [
  sands.actor(scaled(0.62, flagpole), x - 46, 2),
  sands.actor(scaled(0.62, flag), x - 44, -102),
  sands.actor(catPicture(groundShadow(44, 10) + cat(ownFur).svg), x, 6),
];
const spoils = [
  cover(hudPanel(camp), PLATE.x, PLATE.y, PLATE.width, PLATE.height),
  picture(scaled(0.66, warePictures.piece!), { x: PLATE.x + 10, y: PLATE.y + 5 }),
];

export const victory = sands.scene(
  'RaidVictory',
  sands.actor(soldier('sergeant', 'die', 1), 104, -4),
  sands.actor(mirrored(soldier('ox', 'die', 1)), 228, 2),
  ...winner(172),
  ...spoils,
);

const POSTER = { x: 24, y: 14, width: 146, height: 118 } as const;

/** Whoever was wanted is crossed off: "icon" is his picture. */
export const bossDown = sands.scene(
  'RaidBossDown',
  picture(null, { name: 'icon', ...POSTER, angle: -4 }),
  picture(sign('check', 84, '#3fae5a'), { x: POSTER.x + 88, y: POSTER.y + 46 }),
  ...winner(262),
  ...spoils,
);
