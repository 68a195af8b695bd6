import { Script } from '#engine';
import { Figure } from '#shell/Figure';
import type { Ship } from '../ui/GameChineseFishing.gen.ts';

/** Position of the rod's tip, relative to the hand that holds the rod. */
const ROD_TIP_OFFSET = { x: 124 * 0.62, y: 14 * 0.62 } as const;

/** Position of the angler's feet, relative to the middle of the boat's waterline. */
const ANGLER_FEET_OFFSET = { x: 63, y: -14 } as const;

/** The angler, who stays upright when the boat tilts. The line hangs from the tip of the angler's rod. */
export class Angler extends Script<Ship> {
  private readonly figure = new Figure('ChineseFish/angler');

  override awake(): void {
    this.owner.m_angler.addChild(this.figure);
  }

  override update(): void {
    const { owner, figure } = this;
    this.keepFeetInBoat();
    const hasCatch = owner.m_hookState.selectedPage === 'taken';
    figure.play(hasCatch ? 'reel' : 'wait');
    if (!figure.skeleton) return;
    const rodTip = figure.bonePositionIn(owner, 'held', ROD_TIP_OFFSET.x, ROD_TIP_OFFSET.y);
    owner.m_line.position.copyFrom(rodTip);
  }

  /** Moves the angler's feet to their position in the tilted boat. */
  private keepFeetInBoat(): void {
    const { m_ship: boat, m_angler } = this.owner;
    m_angler.moveTo(
      boat.x + ANGLER_FEET_OFFSET.x * Math.cos(boat.rotation),
      boat.y + ANGLER_FEET_OFFSET.y + ANGLER_FEET_OFFSET.x * Math.sin(boat.rotation),
    );
  }
}
