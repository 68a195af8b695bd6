import type { Art } from '#kit';
import { at, desert, still } from '#kit';
import { actor, cut, scene, still as stillScene, view, who } from '#shell/content/scenes/Scene';
import { role } from './figures.ts';
import { petBody, pets } from './goods.ts';
import { orePictures } from './ores.ts';
import { canyon } from './palette.ts';

const digger = still(petBody, pets[2]!, { move: 'dig', moment: 0.3 });

/** He has a bite, and his cat digs on. */
export const rest: Art = cut(
  stillScene(
    scene(
      [view(desert(canyon), 830, 600), at(330, 0, orePictures.m3!)],
      who(
        { ...role, other: 'food' },
        110,
        { farArm: [-50, -70], nearArm: [8, -14], face: 'happy' },
        { y: 4 },
      ),
      actor(digger, 230, 6, 'bobs'),
    ),
  ),
  { width: 500, height: 170, corner: 16, ground: 24, span: 620 },
);
