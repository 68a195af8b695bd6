import type { DisplayObject } from '#engine';
import { Script } from '#engine';
import { PointingHand } from './PointingHand.ts';

/** What to do next, and what to press or where to go for it. */
export type Advice = readonly [words: string, where?: DisplayObject | null];

/** Nobody sees that advice comes a moment later, but some of it takes reckoning. */
const LOOK_MS = 200;

/** Tells over a scene what to do next, and lets a hand point there. Each game's own guide knows what that is. */
export abstract class Guide<Panel extends DisplayObject = DisplayObject> extends Script<Panel> {
  private where: DisplayObject | null = null;
  private lookIn = 0;

  constructor(
    private readonly line: DisplayObject,
    private readonly hand: DisplayObject,
    /** Where along a thing's width the hand comes down. */
    private readonly across?: number,
  ) {
    super();
  }

  /** Null when there is nothing to say: then the panel is away. */
  protected abstract advise(): Advice | null;

  override awake(): void {
    this.hand.addScript(new PointingHand(() => (this.where?.disposed ? null : this.where), this.across));
  }

  override update(ms: number): void {
    this.lookIn -= ms;
    if (this.lookIn > 0) return;
    this.lookIn = LOOK_MS;
    const advice = this.advise();
    this.owner.visible = advice !== null;
    this.line.text = advice?.[0] ?? '';
    this.where = advice?.[1] ?? null;
  }
}
