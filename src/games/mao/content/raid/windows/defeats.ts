/*
 * Composes two desert pictures of a cat lying on its back with two soldiers beside it, one with
 * the soldiers standing armed and one with them cheering at dusk. Both share the same backdrop,
 * the same lying cat and the same frame, so a change to any of these shows in both.
 */
import type { Art } from '#kit';
import { dazed, desert, groundShadow, mirrored, moved, palettes, still } from '#kit';
import { actor, cut, dusk, scene, still as stillScene, view } from '#shell/content/scenes/Scene';
import { cat, catPicture } from '../../goods/cat.ts';
import { ownFur } from '../../goods/skins.ts';
import { soldierBody, soldiers } from '../people/soldiers.ts';

export const DEFEAT = { width: 520, height: 144 } as const;
const frame = { ...DEFEAT, corner: 16, ground: 22, span: 780 } as const;

const sands = view(desert(palettes.desert), 800, 590);
const evening = dusk(0.36);

/** On its back, with the head to the left. */
const lying = catPicture(
  groundShadow(72, 12, -2, 2) + moved(60, -38, cat({ ...ownFur, isDown: true }).svg, -84),
);

/**
 * Draws one soldier at a given moment of a move. Only `stand` forces a rifle into the hands; for
 * any other move the soldier's own settings stay as they are, since spreading `false` adds
 * nothing.
 */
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
