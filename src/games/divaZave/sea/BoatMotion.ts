import type { DisplayObject } from '#engine';
import { Script } from '#engine';

/** Vertical movement in px and tilt in degrees. */
const VERTICAL_MOTION = { amplitude: 4, periodMs: 3600 };
const TILT_MOTION = { amplitude: 0.9, periodMs: 5200 };

const waveOffsetAt = ({ amplitude, periodMs }: typeof VERTICAL_MOTION, elapsedMs: number) =>
  amplitude * Math.sin((elapsedMs / periodMs) * 2 * Math.PI);

/** Moves the boat on the waves, and the player with it. */
export class BoatMotion extends Script {
  private elapsedMs = 0;
  private readonly boatRestY: number;
  private readonly sailorRestY: number;

  constructor(
    boat: DisplayObject,
    private readonly sailor: DisplayObject,
  ) {
    super();
    this.boatRestY = boat.y;
    this.sailorRestY = sailor.y;
  }

  /** The boat rises, sinks and tilts. The player moves with the part of the deck on which they stand. */
  override update(ms: number): void {
    this.elapsedMs += ms;
    const { owner, sailor } = this;
    const offsetY = waveOffsetAt(VERTICAL_MOTION, this.elapsedMs);
    owner.angle = waveOffsetAt(TILT_MOTION, this.elapsedMs);
    owner.y = this.boatRestY + offsetY;
    const deckHeightAtSailor = (sailor.x - owner.x) * Math.sin(owner.rotation);
    sailor.y = this.sailorRestY + offsetY + deckHeightAtSailor;
  }
}
