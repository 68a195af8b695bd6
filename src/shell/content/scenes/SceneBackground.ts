import type { Art, ComponentSource, PartSource, PersonLook } from '#kit';
import { component, groundShadow, picture, scaled, shape } from '#kit';
import type { Stance } from '../cast/posed.ts';
import { posed } from '../cast/posed.ts';
import { stances } from '../cast/stances.ts';
import type { Actor, SceneFrame } from './Scene.ts';
import { framedScene, SCENE_WIDTH, scene } from './Scene.ts';

/**
 * One place for several scenes, all seen through the same window: the package holds it once, and those in it by
 * themselves.
 */
export class SceneBackground {
  private readonly background: PartSource;

  /** `place` is a backdrop, or a part as large as the window. */
  constructor(
    background: Art | PartSource,
    private readonly frame: Required<SceneFrame>,
  ) {
    this.background = 'svg' in background ? picture(framedScene(scene([background]), frame)) : background;
  }

  scene(name: string, ...parts: readonly PartSource[]): ComponentSource {
    const { width, height } = this.frame;
    return component(name, width, height, { clickThrough: true, parts: [this.background, ...parts] });
  }

  /** Somebody with his feet on the ground, or so far below it. */
  actor(art: Art, x: number, y = 0): PartSource {
    const { width, height, visibleWidth, groundHeight } = this.frame;
    return picture(visibleWidth === width ? art : scaled(width / visibleWidth, art), {
      x,
      y: height - groundHeight + y,
    });
  }

  /** Somebody of the cast, with his shadow. */
  character(look: PersonLook, stance: Stance, x: number): PartSource {
    return this.actor(withShadow(posed(look, stance)), x);
  }

  /** Who rests has a bite. */
  eatingCharacter(look: PersonLook, x: number): PartSource {
    return this.character({ ...look, other: 'food' }, stances.eats, x);
  }

  /** Actors at the places that they have in a `Scene`. */
  actors(...actors: readonly Actor[]): PartSource[] {
    const { width, height, groundHeight, visibleWidth } = this.frame;
    const scale = width / visibleWidth;
    return actors.map(({ art, x, y, castsShadow }) =>
      picture(scaled(scale, castsShadow ? withShadow(art) : art), {
        x: (x + (visibleWidth - SCENE_WIDTH) / 2) * scale,
        y: height - groundHeight + y * scale,
      }),
    );
  }

  /** Evening over the whole of it, from 0 to 1: where somebody has lost. */
  duskOverlay(strength: number): PartSource {
    const { width, height, corner } = this.frame;
    return shape('rect', { width, height, radius: corner, color: '#2a2450', alpha: strength });
  }
}

const withShadow = (person: Art): Art => ({ ...person, svg: groundShadow(42, 9, 0, 2) + person.svg });
