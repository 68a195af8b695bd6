import type { Art, ComponentSource, PartSource, PersonLook } from '#kit';
import { component, groundShadow, picture, scaled, shape } from '#kit';
import type { Stance } from '../cast/posed.ts';
import { posed } from '../cast/posed.ts';
import { stances } from '../cast/stances.ts';
import type { Actor, Window } from './Scene.ts';
import { cut, SCENE_WIDTH, scene } from './Scene.ts';

/**
 * One place for several scenes, all seen through the same window: the package holds it once, and those in it by
 * themselves.
 */
export class SceneGround {
  private readonly ground: PartSource;

  /** `place` is a backdrop, or a part as large as the window. */
  constructor(
    place: Art | PartSource,
    private readonly window: Required<Window>,
  ) {
    this.ground = 'svg' in place ? picture(cut(scene([place]), window)) : place;
  }

  scene(name: string, ...parts: readonly PartSource[]): ComponentSource {
    const { width, height } = this.window;
    return component(name, width, height, { hollow: true, parts: [this.ground, ...parts] });
  }

  /** Somebody with his feet on the ground, or so far below it. */
  actor(art: Art, x: number, y = 0): PartSource {
    const { width, height, span, ground } = this.window;
    return picture(span === width ? art : scaled(width / span, art), { x, y: height - ground + y });
  }

  /** Somebody of the cast, with his shadow. */
  who(look: PersonLook, stance: Stance, x: number): PartSource {
    return this.actor(withShadow(posed(look, stance)), x);
  }

  /** Who rests has a bite. */
  eater(look: PersonLook, x: number): PartSource {
    return this.who({ ...look, other: 'food' }, stances.eats, x);
  }

  /** Actors at the places that they have in a `Scene`. */
  cast(...actors: readonly Actor[]): PartSource[] {
    const { width, height, ground, span } = this.window;
    const size = width / span;
    return actors.map(({ art, x, y, stands }) =>
      picture(scaled(size, stands ? withShadow(art) : art), {
        x: (x + (span - SCENE_WIDTH) / 2) * size,
        y: height - ground + y * size,
      }),
    );
  }

  /** Evening over the whole of it, from 0 to 1: where somebody has lost. */
  dusk(strength: number): PartSource {
    const { width, height, corner } = this.window;
    return shape('rect', { width, height, radius: corner, color: '#2a2450', alpha: strength });
  }
}

const withShadow = (person: Art): Art => ({ ...person, svg: groundShadow(42, 9, 0, 2) + person.svg });
