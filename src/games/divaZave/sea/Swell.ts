import type { DisplayObject } from '#engine';
import { Script } from '#engine';

/** Up and down by so much, px, and to each side by so much, degrees; each in its own time. */
const LIFT = { by: 4, ms: 3600 };
const TILT = { by: 0.9, ms: 5200 };

const swing = ({ by, ms }: typeof LIFT, now: number) => by * Math.sin((now / ms) * 2 * Math.PI);

/** The sea rocks the boat, and with it whoever stands on its deck. */
export class Swell extends Script {
  private now = 0;
  private readonly restY: number;
  private readonly deckY: number;

  constructor(
    boat: DisplayObject,
    private readonly sailor: DisplayObject,
  ) {
    super();
    this.restY = boat.y;
    this.deckY = sailor.y;
  }

  override update(ms: number): void {
    this.now += ms;
    const { owner, sailor } = this;
    const lift = swing(LIFT, this.now);
    owner.angle = swing(TILT, this.now);
    owner.y = this.restY + lift;
    sailor.y = this.deckY + lift + (sailor.x - owner.x) * Math.sin(owner.rotation);
  }
}
