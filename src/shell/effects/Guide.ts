import type { DisplayObject } from '#engine';
import { Rectangle, Script } from '#engine';
import { List } from '#toolkit';
import { PointingHand } from './PointingHand.ts';

/** What to do next, and for that a thing to press or a place to go to. */
export type GuideHint = readonly [words: string, where?: DisplayObject | Rectangle | null];

/** Nobody sees that advice comes a moment later, but some of it takes reckoning. */
const CHECK_INTERVAL_MS = 200;
/** Whoever scrolls away what he is to press is left alone for so long. */
const SCROLL_BACK_DELAY_MS = 8000;

/**
 * Tells over a scene what to do next. A hand points at what is to be pressed, and an arrow can lead to `goals`. Each
 * game's own guide knows what that is.
 */
export abstract class Guide<Panel extends DisplayObject = DisplayObject> extends Script<Panel> {
  private hintTarget: DisplayObject | Rectangle | null = null;
  /** The row that was last brought into view, until it is pressed. */
  private lastShownRow: DisplayObject | null = null;
  private msUntilCheck = 0;
  /** How long the row that is to be pressed has been out of view. */
  private hiddenMs = 0;
  private readonly handScript: PointingHand;

  constructor(
    private readonly textField: DisplayObject,
    private readonly hand: DisplayObject,
    /** Where along a thing's width the hand comes down. */
    xShare?: number,
  ) {
    super();
    this.handScript = new PointingHand(() => this.targetButton, { xShare });
  }

  /** The place to go to, where that comes next. */
  get destinations(): readonly Rectangle[] {
    return this.hintTarget instanceof Rectangle ? [this.hintTarget] : [];
  }

  private get targetButton(): DisplayObject | null {
    const { hintTarget } = this;
    return hintTarget instanceof Rectangle || hintTarget?.disposed ? null : hintTarget;
  }

  /** Null when there is nothing to say: then the panel is away. */
  protected abstract nextHint(): GuideHint | null;

  override awake(): void {
    this.hand.addScript(this.handScript);
  }

  /** The hand may serve a later guide. */
  override destroy(): void {
    this.hand.removeScript(this.handScript);
  }

  override update(ms: number): void {
    this.scrollBackIfHidden(ms);
    this.msUntilCheck -= ms;
    if (this.msUntilCheck <= 0) this.refresh();
  }

  /** At once, for whoever holds the game right after a change. */
  refresh(): void {
    this.msUntilCheck = CHECK_INTERVAL_MS;
    const hint = this.nextHint();
    this.owner.visible = hint !== null;
    this.textField.text = hint?.[0] ?? '';
    const newTarget = hint?.[1] ?? null;
    const hasChanged = newTarget !== this.hintTarget;
    this.hintTarget = newTarget;
    // Whoever has scrolled it away is left alone, also if something else was advised in between.
    if (hasChanged && newTarget !== this.lastShownRow) this.scrollToTarget();
  }

  /** The hand shows no row that is out of view. */
  private scrollBackIfHidden(ms: number): void {
    const { targetButton, hand } = this;
    this.hiddenMs = targetButton && !hand.visible ? this.hiddenMs + ms : 0;
    if (this.hiddenMs < SCROLL_BACK_DELAY_MS) return;
    this.hiddenMs = 0;
    this.scrollToTarget();
  }

  private scrollToTarget(): void {
    const { targetButton } = this;
    const list = targetButton?.parent?.parent;
    if (!targetButton || !(list instanceof List)) return;
    list.scrollTo(list.indexOf(targetButton), true);
    this.lastShownRow = targetButton;
    targetButton.listen('click', this, this.forgetLastShownRow);
  }

  private forgetLastShownRow(): void {
    this.lastShownRow = null;
  }
}
