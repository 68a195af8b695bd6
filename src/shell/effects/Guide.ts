import type { DisplayObject } from '#engine';
import { Rectangle, Script } from '#engine';
import { List } from '#toolkit';
import { PointingHand } from './PointingHand.ts';

/** What to do next, and for that a thing to press or a place to go to. */
export type GuideHint = readonly [words: string, where?: DisplayObject | Rectangle | null];

/** Nobody sees that advice comes a moment later, but some of it takes reckoning. */
const LOOK_MS = 200;
/** Whoever scrolls away what he is to press is left alone for so long. */
const BROWSES_MS = 8000;

/**
 * Tells over a scene what to do next. A hand points at what is to be pressed, and an arrow can lead to `goals`. Each
 * game's own guide knows what that is.
 */
export abstract class Guide<Panel extends DisplayObject = DisplayObject> extends Script<Panel> {
  private where: DisplayObject | Rectangle | null = null;
  /** The row that was last brought into view, until it is pressed. */
  private shownRow: DisplayObject | null = null;
  private lookIn = 0;
  /** How long the row that is to be pressed has been out of view. */
  private awayMs = 0;
  private readonly pointing: PointingHand;

  constructor(
    private readonly line: DisplayObject,
    private readonly hand: DisplayObject,
    /** Where along a thing's width the hand comes down. */
    xShare?: number,
  ) {
    super();
    this.pointing = new PointingHand(() => this.button, { xShare });
  }

  /** The place to go to, where that comes next. */
  get goals(): readonly Rectangle[] {
    return this.where instanceof Rectangle ? [this.where] : [];
  }

  private get button(): DisplayObject | null {
    const { where } = this;
    return where instanceof Rectangle || where?.disposed ? null : where;
  }

  /** Null when there is nothing to say: then the panel is away. */
  protected abstract nextHint(): GuideHint | null;

  override awake(): void {
    this.hand.addScript(this.pointing);
  }

  /** The hand may serve a later guide. */
  override destroy(): void {
    this.hand.removeScript(this.pointing);
  }

  override update(ms: number): void {
    this.bringBack(ms);
    this.lookIn -= ms;
    if (this.lookIn <= 0) this.refresh();
  }

  /** At once, for whoever holds the game right after a change. */
  refresh(): void {
    this.lookIn = LOOK_MS;
    const advice = this.nextHint();
    this.owner.visible = advice !== null;
    this.line.text = advice?.[0] ?? '';
    const where = advice?.[1] ?? null;
    const isNew = where !== this.where;
    this.where = where;
    // Whoever has scrolled it away is left alone, also if something else was advised in between.
    if (isNew && where !== this.shownRow) this.bringIntoView();
  }

  /** The hand shows no row that is out of view. */
  private bringBack(ms: number): void {
    const { button, hand } = this;
    this.awayMs = button && !hand.visible ? this.awayMs + ms : 0;
    if (this.awayMs < BROWSES_MS) return;
    this.awayMs = 0;
    this.bringIntoView();
  }

  private bringIntoView(): void {
    const { button } = this;
    const list = button?.parent?.parent;
    if (!button || !(list instanceof List)) return;
    list.scrollTo(list.indexOf(button), true);
    this.shownRow = button;
    button.listen('click', this, this.forgetRow);
  }

  private forgetRow(): void {
    this.shownRow = null;
  }
}
