import { Utils } from '#core/Utils';
import { Script } from '#engine';
import type { SoldierView } from '../../raid/actors/SoldierView.ts';

const HP = [200, 500] as const;
const SIZE = 0.72;
/** How far from its home it goes, along each axis. */
const RADIUS_PX = 400;
const PAUSE_MS = { least: 1000, more: 3000 } as const;

/** Somebody who lives in the camp: stands a while, walks somewhere near, and so on. */
export class MaoHomeCritterScript extends Script<SoldierView> {
  private home = { x: 0, y: 0 };

  override awake(): void {
    const { owner } = this;
    const { m_hpBar } = owner;
    this.home = { x: owner.x, y: owner.y };
    const hp = Utils.MakeRandomInt(HP[1], HP[0]);
    m_hpBar.max = hp;
    m_hpBar.value = hp;
    owner.equipRandomGun();
    owner.scale.set(SIZE);
    this.pause();
  }

  private pause(): void {
    this.owner.isWalking = false;
    const ms = PAUSE_MS.least + Utils.MakeRandomInt(PAUSE_MS.more);
    this.owner.clock?.once(ms, this, this.walk);
  }

  private walk(): void {
    this.owner.walkNear(this.home, RADIUS_PX, 'linear', () => this.pause());
  }
}
