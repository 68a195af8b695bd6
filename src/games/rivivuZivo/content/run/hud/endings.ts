import type { PersonLook } from '#kit';
import { at, dizzyStars, figureArt, icon, person, rays, schoolyard } from '#kit';
import { stances } from '#shell/content/cast/stances';
import type { Actor } from '#shell/content/scenes/Scene';
import { actor, backdropView, character } from '#shell/content/scenes/Scene';
import { SceneBackground } from '#shell/content/scenes/SceneBackground';
import { looks } from '../../home/skins.ts';
import { campus } from '../../palette.ts';

export const ENDING_WIDTH = 540;
const frame = { width: ENDING_WIDTH, height: 116, corner: 16, groundHeight: 20, visibleWidth: 800 } as const;

const hero = looks.pf_1!;
/** Of two players. */
const second = looks.pf_2!;
const yard = new SceneBackground(backdropView(schoolyard(campus), 800, 590), frame);
/** Whoever stands fits under the upper edge, with his hat. */
const upright = { size: 0.76 } as const;
const lying = (look: PersonLook, x: number) =>
  actor(figureArt(person(), look, { move: 'die', moment: 1 }), x, 8, 'bobs');
const lies = (thing: Parameters<typeof icon>[0], x: number): Actor => ({
  ...actor(at(-36, -68, icon(thing, 72)), x, 0, 'bobs'),
  castsShadow: true,
});

/** Down, but not yet out. Any of the guards can have got him: nobody else is seen. */
const fallenAs = (name: string, look: PersonLook) =>
  yard.scene(name, ...yard.actors(lying(look, 243), actor(dizzyStars(), 163, -62, 'sways')));
export const fallen = fallenAs('SceneFallen', hero);
export const secondFallen = fallenAs('SceneSecondFallen', second);

/** He goes home with empty hands, and the bag stays behind. */
const robbedAs = (name: string, look: PersonLook) =>
  yard.scene(
    name,
    ...yard.actors(lies('noto:backpack', 84), character({ ...look, mood: 'sad' }, 278, {}, upright)),
  );
export const robbed = robbedAs('SceneRobbed', hero);
export const secondRobbed = robbedAs('SceneSecondRobbed', second);

/** The boss is gone, and the diamonds are free to take. */
export const won = yard.scene(
  'SceneWon',
  yard.actor(rays(170, '#fff3a0'), ENDING_WIDTH / 2, -38),
  ...yard.actors(
    lies('noto:gem-stone', 39),
    character(hero, 203, stances.cheers, upright),
    lies('noto:gem-stone', 367),
  ),
);
