import type { Art, ComponentSource, PartSource } from '#kit';
import { artAt, component, dazed, mirrored, picture, rays, shape, still, templeCourt } from '#kit';
import { cut, scene, still as stillScene, view } from '#shell/content/scenes/Scene';
import { body, monk } from './figures/fighter.ts';
import { bossPicture } from './figures/foes.ts';
import { temple } from './palette.ts';

export const ENDING = { width: 580, height: 244 } as const;
const CORNER = 18;
/** Where feet stand. */
const GROUND = 222;

/** All scenes have the same court: it is in the package once. */
const court = cut(stillScene(scene([view(templeCourt(temple), 800, 610, 0.62)])), {
  ...ENDING,
  corner: CORNER,
  ground: 44,
  span: ENDING.width,
});

const evening = shape('rect', { ...ENDING, radius: CORNER, color: '#2a2450', alpha: 0.42 });
const actor = (who: Art, x: number, y = GROUND): PartSource => picture(who, { x, y });
const fighter = (move: string, moment: number): Art => still(body, monk, { move, moment });

/** Who lies there needs more room to the sides than who stands. */
const lying = ({ svg }: Art): Art => artAt(-190, -130, 320, 160, svg);
const beaten = lying(fighter('die', 1));

const sceneOf = (name: string, ...parts: readonly PartSource[]): ComponentSource =>
  component(name, ENDING.width, ENDING.height, { hollow: true, parts: [picture(court), ...parts] });

/** The boss lies there, and the staff is up. */
export const won = sceneOf(
  'SceneWon',
  actor(rays(240, '#fff3a0'), 230, 122),
  actor(lying(bossPicture({ move: 'die', moment: 1 })), 496, 210),
  actor(fighter('cheer', 0.5), 230),
);

/** He lies there, and the boss laughs. */
export const lost = sceneOf(
  'SceneLost',
  evening,
  actor(mirrored(bossPicture({})), 490),
  actor(beaten, 220, 210),
  actor(dazed(), 158, 148),
);

/** Down, but not yet out. */
export const fallen = sceneOf('SceneFallen', evening, actor(beaten, 320, 210), actor(dazed(), 258, 148));

/** On his way, with the gate behind him. */
export const leaving = sceneOf('SceneLeaving', actor(fighter('walk', 0.2), 450));
