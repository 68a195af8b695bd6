import { beast, candyland, scaled, still } from '#kit';
import { cast } from '#shell/content/cast/cast';
import { actor, cut, scene, still as stillScene, view, who } from '#shell/content/scenes/Scene';
import { foePictures } from '../foes.ts';
import { sweets } from '../palette.ts';

const chestnut = foePictures[6]!;
const cat = scaled(0.6, still(beast('cat'), {}, { move: 'stand' }));

/** Nobody comes after him: he has a bite beside the one who always sleeps. */
export const rest = cut(
  stillScene(
    scene(
      [view(candyland(sweets), 760, 610, 0.5)],
      who(
        { ...cast.tamer, other: 'food' },
        120,
        { farArm: [-56, -76], nearArm: [8, -14], face: 'happy' },
        { y: 4 },
      ),
      actor(cat, 205, 8, 'bobs'),
      actor(chestnut, 335, 4, 'bobs'),
    ),
  ),
  { width: 500, height: 170, corner: 16, ground: 24, span: 620 },
);
