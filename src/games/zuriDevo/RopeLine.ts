import { Utils } from '#core/Utils';
import { Script } from '#engine';
import type { line } from './ui/zuriDevo.gen.ts';
import type { ZuriDevoPlayer } from './ZuriDevoPlayer.ts';

/** A slack rope hangs down so many pixels at most: not into the ground on which the two stand. */
const DEEPEST = 34;
const SAG_FOR_SLACK = 0.4;
const RIM = { width: 12, color: 0x3a2a28, cap: 'round' } as const;
const HEMP = { width: 6, color: 0xf7d98a, cap: 'round' } as const;
/** Under strain it glows. */
const TAUT_FROM = 0.97;
const TAUT = { ...HEMP, color: 0xff9d5c } as const;

/** The rope that is seen: from the middle of one friend, or of the door behind which it waits, to that of the other. */
export class RopeLine extends Script<line> {
  constructor(
    private readonly one: ZuriDevoPlayer,
    private readonly other: ZuriDevoPlayer,
    private readonly length: number,
  ) {
    super();
  }

  override update(): void {
    const { owner, length } = this;
    const [one, other] = [endOf(this.one), endOf(this.other)];
    const distance = Utils.GetDistance(one.x, one.y, other.x, other.y);
    owner.moveTo(one.x, one.y);
    owner.width = distance;
    owner.rotation = Utils.GetAngle(other.x, other.y, one.x, one.y);

    const sag = Math.min(DEEPEST, Math.max(0, length - distance) * SAG_FOR_SLACK);
    // Down, as the turned rope sees it.
    const x = distance / 2 + Math.sin(owner.rotation) * sag * 2;
    const y = Math.cos(owner.rotation) * sag * 2;
    const { pen } = owner.m_line;
    pen.clear();
    for (const look of [RIM, distance > length * TAUT_FROM ? TAUT : HEMP]) {
      pen.moveTo(0, 0).quadraticCurveTo(x, y, distance, 0).stroke(look);
    }
  }
}

const endOf = ({ ropeEnd }: ZuriDevoPlayer) => ({
  x: ropeEnd.x + ropeEnd.width / 2,
  y: ropeEnd.y + ropeEnd.height / 2,
});
