import type { Art, ComponentSource, PartSource, PersonLook } from '#kit';
import { component, groundShadow, picture, scaled, shape } from '#kit';
import type { Stance } from '../cast/posed.ts';
import { posed } from '../cast/posed.ts';
import { stances } from '../cast/stances.ts';
import type { Actor, SceneFrame } from './Scene.ts';
import { framedScene, positionInFrame, scene, sceneScale } from './Scene.ts';

/** Eating characters are small and stand near the lower edge, so that even a crown fits into the frame. */
const EATING_CHARACTER = { size: 0.93, distanceBelowGround: 8 } as const;

/**
 * A background for several scenes of the same size. The package stores the background only once and the figures
 * separately.
 */
export class SceneBackground {
  private readonly background: PartSource;

  /** `background` is a backdrop, or a part that is as large as the frame. */
  constructor(
    background: Art | PartSource,
    private readonly frame: Required<SceneFrame>,
  ) {
    this.background = 'svg' in background ? picture(framedScene(scene([background]), frame)) : background;
  }

  /** Creates a scene from the background and the parts in front of it. */
  scene(name: string, ...parts: readonly PartSource[]): ComponentSource {
    const { width, height } = this.frame;
    return component(name, width, height, { clickThrough: true, parts: [this.background, ...parts] });
  }

  /** Places a figure with its feet on the ground, or `y` pixels below. */
  actor(art: Art, x: number, y = 0): PartSource {
    const { height, groundHeight } = this.frame;
    const scale = sceneScale(this.frame);
    const scaledArt = scale === 1 ? art : scaled(scale, art);
    return picture(scaledArt, { x, y: height - groundHeight + y });
  }

  /** Places a character with a shadow. */
  character(look: PersonLook, stance: Stance, x: number): PartSource {
    return this.actor(withShadow(posed(look, stance)), x);
  }

  /** A character that eats, for the pause window. It has put its weapon away. */
  eatingCharacter(look: PersonLook, x: number): PartSource {
    const { size, distanceBelowGround } = EATING_CHARACTER;
    const character = withShadow(posed({ ...look, held: undefined, heldInOtherHand: 'food' }, stances.eats));
    return this.actor(scaled(size, character), x, distanceBelowGround);
  }

  /** Places actors at the positions that they would have in a `Scene`. */
  actors(...actors: readonly Actor[]): PartSource[] {
    return actors.map((actor) => {
      const figure = actor.castsShadow ? withShadow(actor.art) : actor.art;
      return picture(scaled(sceneScale(this.frame), figure), positionInFrame(actor, this.frame));
    });
  }

  /** Darkens the scene after a defeat. `strength` is from 0 to 1. */
  duskOverlay(strength: number): PartSource {
    const { width, height, corner } = this.frame;
    return shape('rect', { width, height, radius: corner, color: '#2a2450', alpha: strength });
  }
}

const withShadow = (person: Art): Art => ({ ...person, svg: groundShadow(42, 9, 0, 2) + person.svg });
