import { Utils } from '#core/Utils';
import { Script } from '#engine';
import type { EnemyD } from '../ui/Game.gen.ts';
import type { Fighter } from './Fighter.ts';

/** How far aside an enemy is drawn who stands where the hero stands, as a share of both their widths. */
const SHARE = 0.4;
/** So much of the way there it takes in each step. */
const PACE = 0.15;
/** For less than that it does not change sides. */
export const TURN_PX = 20;

/** The hero would hide an enemy who is near: it is drawn beside him. Blows reach it where it stands, not where it is seen. */
export class BesideHero extends Script<EnemyD> {
  private asidePx = 0;
  private side: 1 | -1 = 1;

  constructor(private readonly hero: Fighter) {
    super();
  }

  override update(): void {
    const { owner, hero } = this;
    const distance = Utils.GetDistance(owner.x, owner.y, hero.X, hero.Y);
    const px = Math.max(0, (owner.width + hero.Width) * SHARE - distance / 2);
    const fromHero = owner.x - hero.X;
    if (Math.abs(fromHero) > TURN_PX) this.side = fromHero > 0 ? 1 : -1;
    this.asidePx += (px * this.side - this.asidePx) * PACE;
    owner.pivot.x = owner.width / 2 - this.asidePx;
    // Whoever stands lower stands in front.
    owner.zIndex = owner.y;
  }
}
