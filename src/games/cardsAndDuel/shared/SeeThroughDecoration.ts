import type { DisplayObject } from '#engine';
import { Script } from '#engine';
import type { Actor } from '#shell/map/Actor';

type Fighter = Actor<DisplayObject> & { readonly isDead: boolean };

/** Opacity while the decoration covers a fighter. */
const COVERING_ALPHA = 0.55;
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
    const hidesHero = coversFighter(owner, hero);
    // The hero can have a higher z-index than everything else, so this decoration needs an even higher one to cover the
    // hero.
    owner.zIndex = hidesHero ? Math.max(owner.y, hero.owner.zIndex + 1) : owner.y;
    const hidesFighter = hidesHero || enemies.some((enemy) => !enemy.isDead && coversFighter(owner, enemy));
    owner.alpha += ((hidesFighter ? COVERING_ALPHA : 1) - owner.alpha) * ALPHA_LERP;
  }
}

const coversFighter = ({ x, y, width, height }: DisplayObject, { X, Y, Width }: Fighter): boolean =>
  Y < y && Y > y - height && Math.abs(X - x) < (width + Width) / 2;
