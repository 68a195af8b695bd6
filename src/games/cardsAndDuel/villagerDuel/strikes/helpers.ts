import { gameClock, Tween } from '#engine';
import { summon } from './summon.ts';
import { VillagerSkillScript } from './VillagerSkillScript.ts';

const CACTUS_LIFE_MS = 10_000;

/** It runs through the place where it hits, then stands there and rams. */
const BULL = { runsMs: 480, lifeMs: 1500 } as const;
/** So long the dog bites; afterwards it only stands there. */
const DOG = { bitesMs: 500, lifeMs: 2500 } as const;
const PACK = { bitesEveryMs: 500, lifeMs: 2000 } as const;

/** Is left where its caster stood, and pricks once. */
export class Cactus extends VillagerSkillScript {
  override awake(): void {
    super.awake();
    // Its place is that of the feet.
    summon(this.owner, this.skill, 0).y = this.owner.height / 2;
    this.endAfter(CACTUS_LIFE_MS);
  }

  protected override hit(): void {
    super.hit();
    this.tire();
  }
}

/** Has no angle: that tells how large it is, and below 0 that it runs to the left. */
export class Bull extends VillagerSkillScript {
  override awake(): void {
    super.awake();
    const { owner, angle: size } = this;
    owner.scale.set(size, Math.abs(size));
    const bull = summon(owner, this.skill, 0).moveTo(0, owner.height / 2);
    Tween.to(bull, { x: owner.width }, BULL.runsMs, { ease: 'linear', done: () => bull.play('ding') });
    this.endAfter(BULL.lifeMs);
  }
}

export class Dog extends VillagerSkillScript {
  override awake(): void {
    super.awake();
    summon(this.owner, this.skill, this.angle);
    gameClock.once(DOG.bitesMs, this, this.tire);
    this.endAfter(DOG.lifeMs);
  }

  protected override endIfSpent(): void {
    if (!this.isFar) return;
    this.speed.x = 0;
    this.speed.y = 0;
  }
}

/** Bites whoever is in it, again and again. */
export class Pack extends VillagerSkillScript {
  override awake(): void {
    super.awake();
    // First: in the moment in which it goes it bites no more.
    this.endAfter(PACK.lifeMs);
    gameClock.loop(PACK.bitesEveryMs, this, this.bite);
  }

  protected override tryToHit(): void {}

  private bite(): void {
    if (this.touches()) this.hit();
  }
}
