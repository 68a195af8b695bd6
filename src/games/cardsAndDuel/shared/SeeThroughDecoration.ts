import type { DisplayObject } from '#engine';
import { Script } from '#engine';
import type { Actor } from '#shell/map/Actor';

type Fighter = Actor<DisplayObject> & { readonly isDead: boolean };

/** Opacity while the decoration covers a fighter. */
const SEE_THROUGH_ALPHA = 0.55;
/** Share of the remaining change that is applied per step. */
const ALPHA_LERP = 0.15;

/** Makes a tree, a tent or another tall decoration transparent while a fighter is behind it. */
export class SeeThroughDecoration extends Script {
  constructor(
    private readonly hero: Fighter,
    private readonly enemies: readonly Fighter[],
  ) {
    super();
  }

  override update(): void {
    const { owner, hero, enemies } = this;
    const coversHero = coversFighter(owner, hero);
    const coversEnemy = enemies.some((enemy) => !enemy.isDead && coversFighter(owner, enemy));
    // The hero can have a higher z-index than everything else, so this decoration needs an even higher one to cover the
    // hero.
    owner.zIndex = coversHero ? Math.max(owner.y, hero.owner.zIndex + 1) : owner.y;
    const targetAlpha = coversHero || coversEnemy ? SEE_THROUGH_ALPHA : 1;
    owner.alpha += (targetAlpha - owner.alpha) * ALPHA_LERP;
  }
}

/** Whether a fighter is behind a decoration. The positions of both are at their lower edges. */
function coversFighter({ x, y, width, height }: DisplayObject, fighter: Fighter): boolean {
  const isBehind = fighter.Y < y && fighter.Y > y - height;
  return isBehind && Math.abs(fighter.X - x) < (width + fighter.Width) / 2;
}
