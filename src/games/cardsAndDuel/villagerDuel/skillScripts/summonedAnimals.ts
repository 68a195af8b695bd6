import { gameClock, Tween } from '#engine';
import { addFigure } from './addFigure.ts';
import { VillagerSkillScript } from './VillagerSkillScript.ts';

const CACTUS_LIFETIME_MS = 10_000;

/** It runs through the place where it hits, then stands there and rams. */
const BULL = { runMs: 480, lifetimeMs: 1500 } as const;
/** So long the dog bites; afterwards it only stands there. */
const DOG = { biteMs: 500, lifetimeMs: 2500 } as const;
const PACK = { biteIntervalMs: 500, lifetimeMs: 2000 } as const;

/** Is left where its caster stood, and pricks once. */
export class Cactus extends VillagerSkillScript {
  override awake(): void {
    super.awake();
    // Its place is that of the feet.
    addFigure(this.owner, this.skill, 0).y = this.owner.height / 2;
    this.removeAfter(CACTUS_LIFETIME_MS);
  }

  protected override hit(): void {
    super.hit();
    this.becomeHarmless();
  }
}

/** Has no angle: that tells how large it is, and below 0 that it runs to the left. */
export class Bull extends VillagerSkillScript {
  override awake(): void {
    super.awake();
    const { owner, angle: size } = this;
    owner.scale.set(size, Math.abs(size));
    const bull = addFigure(owner, this.skill, 0).moveTo(0, owner.height / 2);
    Tween.to(bull, { x: owner.width }, BULL.runMs, { ease: 'linear', done: () => bull.play('ding') });
    this.removeAfter(BULL.lifetimeMs);
  }
}

export class Dog extends VillagerSkillScript {
  override awake(): void {
    super.awake();
    addFigure(this.owner, this.skill, this.angle);
    gameClock.once(DOG.biteMs, this, this.becomeHarmless);
    this.removeAfter(DOG.lifetimeMs);
  }

  protected override removeIfFinished(): void {
    if (!this.hasReachedRange) return;
    this.speed.x = 0;
    this.speed.y = 0;
  }
}

/** Bites whoever is in it, again and again. */
export class Pack extends VillagerSkillScript {
  override awake(): void {
    super.awake();
    // First: in the moment in which it goes it bites no more.
    this.removeAfter(PACK.lifetimeMs);
    gameClock.loop(PACK.biteIntervalMs, this, this.bite);
  }

  protected override tryToHit(): void {}

  private bite(): void {
    if (this.isTouchingTarget()) this.hit();
  }
}
