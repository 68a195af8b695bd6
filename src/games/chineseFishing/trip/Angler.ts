import { Script } from '#engine';
import { Figure } from '#shell/Figure';
import type { Ship } from '../ui/GameChineseFishing.gen.ts';

/** Position of the rod's tip, relative to the hand that holds the rod. */
const ROD_TIP_OFFSET = { x: 124 * 0.62, y: 14 * 0.62 } as const;

/** Position of the angler's feet, relative to the middle of the boat's waterline. */
const FEET_OFFSET = { x: 63, y: -14 } as const;

/** The angler in the boat. He stays upright when the boat tilts, and the line hangs from the tip of his rod. */
export class Angler extends Script<Ship> {
  private readonly figure = new Figure('ChineseFish/angler');

  override awake(): void {
    this.owner.m_angler.addChild(this.figure);
  }

  override update(): void {
    const { owner, figure } = this;
    const { x, y, rotation } = owner.m_ship;
    owner.m_angler.moveTo(
      x + FEET_OFFSET.x * Math.cos(rotation),
      y + FEET_OFFSET.y + FEET_OFFSET.x * Math.sin(rotation),
    );
    figure.play(owner.m_hookState.selectedPage === 'taken' ? 'reel' : 'wait');
    if (figure.skeleton)
      owner.m_line.position.copyFrom(
        figure.bonePositionIn(owner, 'held', ROD_TIP_OFFSET.x, ROD_TIP_OFFSET.y),
      );
  }
}
