import { SoundMgr } from '#core/SoundMgr';
import { Utils } from '#core/Utils';
import { Figure } from '#shell/Figure';
import type { Quad } from './QuadCollision.ts';
import { QuadCollision } from './QuadCollision.ts';
import type { scene } from './ui/ZadurivUduduzuv.gen.ts';
import { explosives } from './ui/ZadurivUduduzuv.gen.ts';

/** Milliseconds to the first obstacle, and then from one to the next. */
const FIRST_IN = [150, 600] as const;
const NEXT_IN = [400, 800] as const;
/** Pixels a second. */
const SPEEDS = [600, 1000] as const;
/** Degrees a step, to the left. */
const SPINS = [-5, 0] as const;
const SOUNDS = 7;
const EXPLODING = 1;

const draw = ([from, to]: readonly [number, number]) => Utils.MakeRandomInt(to, from);

interface Flight {
  readonly obstacle: explosives;
  readonly speed: number;
  readonly spin: number;
}

/** What flies at the hero from the right, and goes to pieces when it hits. */
export class Obstacles {
  private obstacleSummonTime = draw(FIRST_IN);
  private flights: Flight[] = [];

  constructor(private readonly view: scene) {}

  summon(ms: number): void {
    this.obstacleSummonTime -= ms;
    if (this.obstacleSummonTime > 0) return;
    this.obstacleSummonTime = draw(NEXT_IN);
    this.summonObstacle();
  }

  /** Moves them on, up to the first one that hits the hero; tells whether one did. */
  fly(ms: number, hero: Quad): boolean {
    for (const flight of [...this.flights]) {
      const { obstacle, speed, spin } = flight;
      obstacle.x -= (speed * ms) / 1000;
      obstacle.angle += spin;
      if (QuadCollision.isQuadOverlap(hero, QuadCollision.getQuadPoints(obstacle))) {
        this.forget(flight);
        explodeObstacle(obstacle);
        return true;
      }
      if (obstacle.x <= -obstacle.width) {
        this.forget(flight);
        obstacle.dispose();
      }
    }
    return false;
  }

  /** An empty sky, as at the beginning. */
  clear(): void {
    for (const { obstacle } of this.flights) obstacle.dispose();
    this.flights = [];
    this.obstacleSummonTime = draw(FIRST_IN);
  }

  private summonObstacle(): void {
    const { view } = this;
    const obstacle = explosives.createInstance();
    obstacle.m_prop.selectedIndex = Utils.MakeRandomInt(obstacle.m_prop.pages.length);
    obstacle.pivotAround(0.5, 0.5);
    obstacle.moveTo(obstacle.width + view.width, Utils.MakeRandomInt(view.height - obstacle.height));
    view.m_explosivesScene.addChild(obstacle);
    this.flights.push({ obstacle, speed: draw(SPEEDS), spin: draw(SPINS) });
  }

  private forget(flight: Flight): void {
    this.flights = this.flights.filter((other) => other !== flight);
  }
}

function explodeObstacle(obstacle: explosives): void {
  SoundMgr.instance.playSound(`Superman/bang${Utils.MakeRandomInt(SOUNDS) + 1}`);
  obstacle.m_state.selectedIndex = EXPLODING;
  const bang = new Figure(`Superman/bang${obstacle.m_prop.selectedIndex}`);
  bang.play(0, false, () => obstacle.dispose());
  obstacle.m_Templet.addChild(bang);
}
