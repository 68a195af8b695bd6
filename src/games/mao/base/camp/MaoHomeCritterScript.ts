import { Utils } from '#core/Utils';
import { Script } from '#engine';
import type { SoldierView } from '../../raid/actors/SoldierView.ts';

const [MIN_HP, MAX_HP] = [200, 500];
const SOLDIER_SCALE = 0.72;
/** Soldiers stay within this distance of their starting point, along each axis. */
const WALK_RADIUS_PX = 400;
const WALK_PAUSE_MS = { min: 1000, randomExtra: 3000 } as const;

/** A soldier at the base: waits for a moment, walks to a point nearby, and repeats that. */
export class MaoHomeCritterScript extends Script<SoldierView> {
  private home = { x: 0, y: 0 };

  /** The soldier carries a random gun, but never uses it at the base. */
  override awake(): void {
    const { owner } = this;
    const { m_hpBar } = owner;
    this.home = { x: owner.x, y: owner.y };
    const hp = Utils.MakeRandomInt(MAX_HP, MIN_HP);
    m_hpBar.max = hp;
    m_hpBar.value = hp;
    owner.equipRandomGun();
    owner.scale.set(SOLDIER_SCALE);
    this.waitThenWalk();
  }

  private waitThenWalk(): void {
    this.owner.isWalking = false;
    const pauseMs = WALK_PAUSE_MS.min + Utils.MakeRandomInt(WALK_PAUSE_MS.randomExtra);
    this.owner.clock?.once(pauseMs, this, this.walk);
  }

  private walk(): void {
    this.owner.walkNear(this.home, WALK_RADIUS_PX, 'linear', () => this.waitThenWalk());
  }
}
