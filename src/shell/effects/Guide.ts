import type { DisplayObject } from '#engine';
import { Script } from '#engine';
import { PointingHand } from './PointingHand.ts';

/** What to do next, and what to press or where to go for it. */
export type Advice = readonly [words: string, where?: DisplayObject | null];

/** Tells over a scene what to do next, and lets a hand point there. Each game's own guide knows what that is. */
export abstract class Guide<Panel extends DisplayObject = DisplayObject> extends Script<Panel> {
  private where: DisplayObject | null = null;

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
    this.hand.addScript(new PointingHand(() => this.where, this.across));
  }

  override update(_ms: number): void {
    const advice = this.advise();
    this.owner.visible = advice !== null;
    this.line.text = advice?.[0] ?? '';
    this.where = advice?.[1] ?? null;
  }
}
