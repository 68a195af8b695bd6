import { gameClock, Tween } from '#engine';
import { addFigure } from './addFigure.ts';
import { VillagerSkillScript } from './VillagerSkillScript.ts';

const CACTUS_LIFETIME_MS = 10_000;

/** The bull runs through its hit area, then stops and rams. */
const BULL_TIMING = { runMs: 480, lifetimeMs: 1500 } as const;
const BULL_RAM_ACTION = 'ding';
/** After `biteMs`, the dog stays visible but no longer bites. */
const DOG_TIMING = { biteMs: 500, lifetimeMs: 2500 } as const;
const DOG_PACK_TIMING = { biteIntervalMs: 500, lifetimeMs: 2000 } as const;

/** A cactus that stays at its position and hits once. */
export class Cactus extends VillagerSkillScript {
  override awake(): void {
    super.awake();
    // The centre of the hit area is at the fighter's feet, so the cactus stands there.
    addFigure(this.owner, this.skill).y = this.owner.height / 2;
    this.removeAfter(CACTUS_LIFETIME_MS);
  }

  protected override hit(): void {
    super.hit();
    this.becomeHarmless();
  }
}

export class Bull extends VillagerSkillScript {
  override awake(): void {
    super.awake();
    this.scaleLikeVillager();
    const { owner: runningTrack } = this;
    const bull = addFigure(runningTrack, this.skill).moveTo(0, runningTrack.height / 2);
    const ram = () => bull.play(BULL_RAM_ACTION);
    Tween.to(bull, { x: runningTrack.width }, BULL_TIMING.runMs, { ease: 'linear', done: ram });
    this.removeAfter(BULL_TIMING.lifetimeMs);
  }

  /** In place of an angle, a bull has the horizontal scale of its villager, which is negative on the way to the left. */
  private scaleLikeVillager(): void {
    const { owner, direction: villagerScaleX } = this;
    owner.scale.set(villagerScaleX, Math.abs(villagerScaleX));
  }
}

export class Dog extends VillagerSkillScript {
  override awake(): void {
    super.awake();
    addFigure(this.owner, this.skill, this.direction);
    gameClock.once(DOG_TIMING.biteMs, this, this.becomeHarmless);
    this.removeAfter(DOG_TIMING.lifetimeMs);
  }

  protected override removeIfFinished(): void {
    if (!this.hasReachedRange) return;
    this.speed.x = 0;
    this.speed.y = 0;
  }
}

/** A pack of dogs that bites the opponent again and again. */
export class DogPack extends VillagerSkillScript {
  override awake(): void {
    super.awake();
    // Started before the loop, so that the pack doesn't bite again in the moment in which it disappears.
    this.removeAfter(DOG_PACK_TIMING.lifetimeMs);
    gameClock.loop(DOG_PACK_TIMING.biteIntervalMs, this, this.bite);
  }

  protected override tryToHit(): void {}

  private bite(): void {
    if (this.isTouchingTarget()) this.hit();
  }
}
