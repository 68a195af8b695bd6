import type { PersonLook } from '#kit';
import { at, dazed, icon, person, rays, schoolyard, still } from '#kit';
import { stances } from '#shell/content/cast/stances';
import type { Actor } from '#shell/content/scenes/Scene';
import { actor, view, who } from '#shell/content/scenes/Scene';
import { SceneGround } from '#shell/content/scenes/SceneGround';
import { looks } from '../../home/skins.ts';
import { campus } from '../../palette.ts';

export const ENDING_WIDTH = 540;
const frame = { width: ENDING_WIDTH, height: 116, corner: 16, ground: 20, span: 800 } as const;

const hero = looks.pf_1!;
const yard = new SceneGround(view(schoolyard(campus), 800, 590), frame);
/** Whoever stands fits under the upper edge, with his hat. */
const upright = { size: 0.76 } as const;
const lying = (look: PersonLook, x: number) =>
  actor(still(person(), look, { move: 'die', moment: 1 }), x, 8, 'bobs');
const lies = (thing: Parameters<typeof icon>[0], x: number): Actor => ({
  ...actor(at(-36, -68, icon(thing, 72)), x, 0, 'bobs'),
  stands: true,
});

/** Down, but not yet out. Any of the guards can have got him: nobody else is seen. */
export const fallen = yard.scene(
  'SceneFallen',
  ...yard.cast(lying(hero, 243), actor(dazed(), 163, -62, 'sways')),
);

/** He goes home with empty hands, and the bag stays behind. */
export const robbed = yard.scene(
  'SceneRobbed',
  ...yard.cast(lies('noto:backpack', 84), who({ ...hero, mood: 'sad' }, 278, {}, upright)),
);

/** The boss is gone, and the diamonds are free to take. */
export const won = yard.scene(
  'SceneWon',
  yard.actor(rays(170, '#fff3a0'), ENDING_WIDTH / 2, -38),
  ...yard.cast(
    lies('noto:gem-stone', 39),
    who(hero, 203, stances.cheers, upright),
    lies('noto:gem-stone', 367),
  ),
);
