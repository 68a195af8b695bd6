import type { DisplayObject } from '#engine';
import { Script } from '#engine';
import type { Actor } from '#shell/map/Actor';

type Fighter = Actor<DisplayObject> & { readonly isDead: boolean };

/** So much of it is left while somebody stands behind it. */
const COVERING_ALPHA = 0.55;
/** So much of the way to that it goes in each step. */
const ALPHA_LERP = 0.15;

/** A tree, a tent or whatever else is so high that somebody can stand behind it. He shines through. */
export class SeeThroughDecoration extends Script {
  constructor(
    private readonly hero: Fighter,
    private readonly enemies: readonly Fighter[],
  ) {
    super();
  }

  override update(): void {
    const { owner, hero, enemies } = this;
    const hidesHero = hides(owner, hero);
    // The hero may be drawn over everybody, wherever they stand.
    owner.zIndex = hidesHero ? Math.max(owner.y, hero.owner.zIndex + 1) : owner.y;
    const hidesFighter = hidesHero || enemies.some((enemy) => !enemy.isDead && hides(owner, enemy));
    owner.alpha += ((hidesFighter ? COVERING_ALPHA : 1) - owner.alpha) * ALPHA_LERP;
  }
}

const hides = ({ x, y, width, height }: DisplayObject, { X, Y, Width }: Fighter): boolean =>
  Y < y && Y > y - height && Math.abs(X - x) < (width + Width) / 2;
