import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { DisplayObject } from '#engine';
import { gameClock, Script } from '#engine';
import { MAX_HEAT } from '../kinds.ts';
import { stageAreaOf } from '../table/areas.ts';
import type { TestTube } from '../ui/GameChemistry.gen.ts';

const COOLING_INTERVAL_MS = 1000;
/** A burning lamp heats the tubes above it once per second. A tube that was not heated for this time cools down. */
const TUBE_COOLING_DELAY_MS = 1100;

/** The temperature of a tube. It rises by one degree per second above a flame and falls by one per second elsewhere. */
export class TubeHeat extends Script<TestTube> {
  /** In degrees of this game, from 0 to `MAX_HEAT`. */
  m_heat = 0;
  private lastHeatedAtMs = Number.NEGATIVE_INFINITY;

  override awake(): void {
    EventBus.On(EventNames.MVC_FIRE, this, this.onFire);
    gameClock.loop(COOLING_INTERVAL_MS, this, this.coolDown);
  }

  /** A lamp has burnt for another second: heats the tube if it is above the flame. */
  private onFire(flame: DisplayObject): void {
    if (!stageAreaOf(this.owner.m_beFire).intersects(stageAreaOf(flame))) return;
    this.m_heat = Math.min(MAX_HEAT, this.m_heat + 1);
    this.lastHeatedAtMs = gameClock.now;
    this.owner.m_c1.selectedPage = 'inFlame';
  }

  private coolDown(): void {
    if (gameClock.now - this.lastHeatedAtMs < TUBE_COOLING_DELAY_MS) return;
    this.m_heat = Math.max(0, this.m_heat - 1);
    this.owner.m_c1.selectedPage = 'cool';
  }
}
