import { Utils } from '#core/Utils';
import { Script } from '#engine';
import type { line } from './ui/zuriDevo.gen.ts';
import type { ZuriDevoPlayer } from './ZuriDevoPlayer.ts';

/** Maximum sag of a loose rope. With more, it would hang into the ground. */
const MAX_ROPE_SAG_PX = 34;
const ROPE_SAG_PER_SLACK_PX = 0.4;
const ROPE_OUTLINE_STROKE = { width: 12, color: 0x3a2a28, cap: 'round' } as const;
const ROPE_STROKE = { width: 6, color: 0xf7d98a, cap: 'round' } as const;
/** From this share of its length on, the rope is taut and changes its colour. */
const TAUT_ROPE_LENGTH_SHARE = 0.97;
const TAUT_ROPE_STROKE = { ...ROPE_STROKE, color: 0xff9d5c } as const;

/** Draws the rope between the two players. If a player has gone through the door, the rope ends at the door. */
export class RopeLine extends Script<line> {
  constructor(
    private readonly player1: ZuriDevoPlayer,
    private readonly player2: ZuriDevoPlayer,
    private readonly ropeLengthPx: number,
  ) {
    super();
  }

  override update(): void {
    const { owner } = this;
    const [end1, end2] = [middleOfRopeEnd(this.player1), middleOfRopeEnd(this.player2)];
    const distance = Utils.GetDistance(end1.x, end1.y, end2.x, end2.y);
    owner.moveTo(end1.x, end1.y);
    owner.width = distance;
    owner.rotation = Utils.GetAngle(end2.x, end2.y, end1.x, end1.y);
    this.drawRope(distance);
  }

  /** Draws a curve that sags between the two ends. */
  private drawRope(distance: number): void {
    const { rotation, m_line } = this.owner;
    const slackPx = Math.max(0, this.ropeLengthPx - distance);
    const sagPx = Math.min(MAX_ROPE_SAG_PX, slackPx * ROPE_SAG_PER_SLACK_PX);
    // The curve reaches only half the way to its control point.
    const controlDistance = 2 * sagPx;
    // The rope sags straight down, although this object is rotated.
    const controlX = distance / 2 + Math.sin(rotation) * controlDistance;
    const controlY = Math.cos(rotation) * controlDistance;

    const isTaut = distance > this.ropeLengthPx * TAUT_ROPE_LENGTH_SHARE;
    m_line.pen.clear();
    for (const strokeStyle of [ROPE_OUTLINE_STROKE, isTaut ? TAUT_ROPE_STROKE : ROPE_STROKE])
      m_line.pen.moveTo(0, 0).quadraticCurveTo(controlX, controlY, distance, 0).stroke(strokeStyle);
  }
}

const middleOfRopeEnd = ({ ropeEnd }: ZuriDevoPlayer) => ({
  x: ropeEnd.x + ropeEnd.width / 2,
  y: ropeEnd.y + ropeEnd.height / 2,
});
