/*
 * Keeps the list of obstacles in flight and takes each one from a random start on the right to its
 * removal. The caller makes two separate calls: `createObstacleWhenDue` counts down and adds,
 * `moveUntilHit` moves and checks. An obstacle leaves the list on a hit, beyond the left edge or
 * through `removeAll`. After a hit, it stays in the scene until its explosion has played.
 */
import { SoundMgr } from '#core/SoundMgr';
import { Utils } from '#core/Utils';
import { Figure } from '#shell/Figure';
import type { Quad } from './QuadCollision.ts';
import { QuadCollision } from './QuadCollision.ts';
import type { scene } from './ui/ZadurivUduduzuv.gen.ts';
import { explosives } from './ui/ZadurivUduduzuv.gen.ts';

// Limits for random values.
const FIRST_OBSTACLE_DELAY_MS = [150, 600] as const;
const NEXT_OBSTACLE_DELAY_MS = [400, 800] as const;
const OBSTACLE_SPEED_PX_PER_SECOND = [600, 1000] as const;
/**
 * Added once per call of `moveUntilHit`, whatever its `ms`, unlike the speed. The limits don't go
 * above 0, so obstacles don't spin the other way.
 */
const OBSTACLE_SPIN_DEGREES_PER_STEP = [-5, 0] as const;
const EXPLOSION_SOUND_COUNT = 7;
const EXPLODING_OBSTACLE_PAGE = 1;

/**
 * The limits are stored as [min, max], but `MakeRandomInt` takes the maximum first.
 */
const randomBetween = ([min, max]: readonly [number, number]) => Utils.MakeRandomInt(max, min);

interface FlyingObstacle {
  readonly obstacle: explosives;
  readonly speedPxPerSecond: number;
  readonly spinDegreesPerStep: number;
}

/** The obstacles, which fly from right to left and explode when they hit the hero. */
export class Obstacles {
  private obstacleSummonTime = randomBetween(FIRST_OBSTACLE_DELAY_MS);
  private flyingObstacles: FlyingObstacle[] = [];

  constructor(private readonly view: scene) {}

  createObstacleWhenDue(ms: number): void {
    this.obstacleSummonTime -= ms;
    if (this.obstacleSummonTime > 0) return;
    // The new delay replaces the overshoot: with 30 ms left and a step of 50, the timer reaches
    // -20, one obstacle appears and a full new delay begins.
    this.obstacleSummonTime = randomBetween(NEXT_OBSTACLE_DELAY_MS);
    this.summonObstacle();
  }

  /** Moves the obstacles and returns whether one has hit the hero. After a hit, the others don't move in this step. */
  moveUntilHit(ms: number, hero: Quad): boolean {
    for (const flyingObstacle of [...this.flyingObstacles]) {
      const { obstacle, speedPxPerSecond, spinDegreesPerStep } = flyingObstacle;
      obstacle.x -= (speedPxPerSecond * ms) / 1000;
      obstacle.angle += spinDegreesPerStep;

      // Tested after the move, with fresh corners. `hero` must come from `getQuadPoints` too,
      // because those coordinates are doubled.
      const hasHitHero = QuadCollision.isQuadOverlap(hero, QuadCollision.getQuadPoints(obstacle));
      if (hasHitHero) {
        // Off the list first, so that the exploding obstacle no longer moves or hits, and
        // `removeAll` leaves it alone.
        this.removeObstacle(flyingObstacle);
        explodeObstacle(obstacle);
        return true;
      }
      const hasLeftScene = obstacle.x <= -obstacle.width;
      if (hasLeftScene) {
        this.removeObstacle(flyingObstacle);
        obstacle.dispose();
      }
    }
    return false;
  }

  /** Removes all obstacles and restarts the delay before the first one. */
  removeAll(): void {
    for (const { obstacle } of this.flyingObstacles) obstacle.dispose();
    this.flyingObstacles = [];
    this.obstacleSummonTime = randomBetween(FIRST_OBSTACLE_DELAY_MS);
  }

  /** Adds a random obstacle beyond the right edge of the scene. */
  private summonObstacle(): void {
    const { view } = this;
    const obstacle = explosives.createInstance();
    obstacle.m_prop.selectedIndex = Utils.MakeRandomInt(obstacle.m_prop.pages.length);
    obstacle.pivotAround(0.5, 0.5);
    // With a scene 1000 wide and an obstacle 100 wide, x starts at 1100.
    obstacle.moveTo(obstacle.width + view.width, Utils.MakeRandomInt(view.height - obstacle.height));
    view.m_explosivesScene.addChild(obstacle);
    this.flyingObstacles.push({
      obstacle,
      speedPxPerSecond: randomBetween(OBSTACLE_SPEED_PX_PER_SECOND),
      spinDegreesPerStep: randomBetween(OBSTACLE_SPIN_DEGREES_PER_STEP),
    });
  }

  private removeObstacle(flyingObstacle: FlyingObstacle): void {
    this.flyingObstacles = this.flyingObstacles.filter((other) => other !== flyingObstacle);
  }
}

function explodeObstacle(obstacle: explosives): void {
  SoundMgr.instance.playSound(`Superman/bang${Utils.MakeRandomInt(EXPLOSION_SOUND_COUNT) + 1}`);
  obstacle.m_state.selectedIndex = EXPLODING_OBSTACLE_PAGE;
  // The page picked in `summonObstacle` also selects the explosion, so each page needs a figure
  // with its index.
  const explosion = new Figure(`Superman/bang${obstacle.m_prop.selectedIndex}`);
  explosion.play(0, false, () => obstacle.dispose());
  obstacle.m_Templet.addChild(explosion);
}
