import type { Art } from '#kit';
import { at, dazed, desert, groundShadow, mirrored, moved, palettes, rays, scaled, still } from '#kit';
import { actor, cut, dusk, scene, still as stillScene, view } from '#shell/content/scenes/Scene';
import { flag, flagpole } from '../../base/camp/things.ts';
import { cat, catPicture } from '../../goods/cat.ts';
import { ownFur } from '../../goods/skins.ts';
import { soldierBody, soldiers } from '../people/soldiers.ts';

export const SCENE = { width: 520, height: 144 } as const;
const frame = { ...SCENE, corner: 16, ground: 22, span: 780 } as const;

const sands = view(desert(palettes.desert), 800, 590);
const evening = dusk(0.36);

/** On its back, with the head to the left. */
const lying = catPicture(
  groundShadow(72, 12, -2, 2) + moved(60, -38, cat({ ...ownFur, isDown: true }).svg, -84),
);

const soldier = (name: keyof typeof soldiers, move: string, moment = 0): Art =>
  still(soldierBody, { ...soldiers[name], ...(move === 'stand' && { held: 'rifle' }) }, { move, moment });

/** Down, but not yet out: they keep their guns on it. */
export const surrounded: Art = cut(
  stillScene(
    scene(
      [sands],
      actor(soldier('sergeant', 'stand'), 10, 0, 'bobs'),
      actor(mirrored(soldier('ox', 'stand')), 390, 0, 'bobs'),
      actor(lying, 200, 2, 'bobs'),
      actor(dazed(), 140, -92, 'sways'),
    ),
  ),
  frame,
);

/** The evening is theirs. */
export const overrun: Art = cut(
  stillScene(
    scene(
      [sands, evening],
      actor(lying, 30, 2, 'bobs'),
      actor(dazed(), -30, -92, 'sways'),
      actor(soldier('sergeant', 'cheer'), 230, 0, 'hops'),
      actor(mirrored(soldier('ox', 'cheer')), 370, 4, 'hops'),
    ),
  ),
  frame,
);

const beaten = (name: keyof typeof soldiers): Art =>
  still(soldierBody, soldiers[name], { move: 'die', moment: 1 });

/** It has raised its flag over them; on the right there is room for what that brings. */
export const victory: Art = cut(
  stillScene(
    scene(
      [sands, at(66, -70, rays(620, '#fff3a0'))],
      actor(beaten('sergeant'), -44, -6, 'bobs'),
      actor(scaled(0.62, flagpole), -2, 2, 'bobs'),
      actor(scaled(0.62, flag), 2, -154, 'sways'),
      actor(mirrored(beaten('ox')), 150, 2, 'bobs'),
      actor(catPicture(groundShadow(44, 10) + cat(ownFur).svg), 68, 8, 'hops'),
    ),
  ),
  frame,
);
