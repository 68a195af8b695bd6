import type { DisplayObject } from '#engine';
import { Rectangle, Script } from '#engine';
import { listWithRow, PointingHand } from './PointingHand.ts';

/** A hint to the player, and the button to press or the area to go to. */
export type GuideHint = readonly [text: string, target?: DisplayObject | Rectangle | null];

/** Some hints take time to calculate, and nobody notices this delay. */
const HINT_UPDATE_INTERVAL_MS = 200;
/** If the player scrolls the target out of view, the guide scrolls back to the target after this delay. */
const SCROLL_TO_TARGET_DELAY_MS = 8000;

/**
 * Shows what the player can do next: a text, a hand that points at the button to press, and `destinations` for an
 * arrow. Each game has a subclass that chooses the hints.
 */
export abstract class Guide<Panel extends DisplayObject = DisplayObject> extends Script<Panel> {
  private hintTarget: DisplayObject | Rectangle | null = null;
  /** The button in a list that the guide last scrolled to. Null when the player has clicked it. */
  private scrolledToButton: DisplayObject | null = null;
  private msUntilCheck = 0;
  /** How long the target has been scrolled out of view. */
  private hiddenMs = 0;
  private readonly handScript: PointingHand;

  constructor(
    private readonly textField: DisplayObject,
    private readonly hand: DisplayObject,
    /** Position of the fingertip, as a share of the target's width. */
    fingertipXShare?: number,
  ) {
    super();
    this.handScript = new PointingHand(() => this.targetButton, { fingertipXShare });
  }

  /** The area to go to, if the current hint has one. */
  get destinations(): readonly Rectangle[] {
    return this.hintTarget instanceof Rectangle ? [this.hintTarget] : [];
  }

  private get targetButton(): DisplayObject | null {
    const { hintTarget } = this;
    return hintTarget instanceof Rectangle || hintTarget?.disposed ? null : hintTarget;
  }

  /** Returns the current hint, or null to hide the panel. */
  protected abstract nextHint(): GuideHint | null;

  override awake(): void {
    this.hand.addScript(this.handScript);
  }

  /** Another guide may use the same hand later. */
  override destroy(): void {
    this.hand.removeScript(this.handScript);
  }

  override update(ms: number): void {
    this.scrollBackIfHidden(ms);
    this.msUntilCheck -= ms;
    if (this.msUntilCheck <= 0) this.refresh();
  }

  /** Updates the hint at once. Call this before a pause, because `update` doesn't run during it. */
  refresh(): void {
    this.msUntilCheck = HINT_UPDATE_INTERVAL_MS;
    const hint = this.nextHint();
    this.owner.visible = hint !== null;
    const [text = '', target = null] = hint ?? [];
    this.textField.text = text;
    this.pointAt(target);
  }

  private pointAt(target: DisplayObject | Rectangle | null): void {
    if (target === this.hintTarget) return;
    this.hintTarget = target;
    // If the player has scrolled this target away, leave it there, even if there was another hint in between.
    if (target !== this.scrolledToButton) this.scrollToTarget();
  }

  /** The hand is invisible while its target is scrolled out of view. */
  private scrollBackIfHidden(ms: number): void {
    const { targetButton, hand } = this;
    this.hiddenMs = targetButton && !hand.visible ? this.hiddenMs + ms : 0;
    if (this.hiddenMs < SCROLL_TO_TARGET_DELAY_MS) return;
    this.hiddenMs = 0;
    this.scrollToTarget();
  }

  /** Scrolls to the target button if it is in a list, and remembers this until the player clicks the button. */
  private scrollToTarget(): void {
    const { targetButton } = this;
    if (!targetButton) return;
    const list = listWithRow(targetButton);
    if (!list) return;
    list.scrollTo(list.indexOf(targetButton), true);
    this.scrolledToButton = targetButton;
    targetButton.listen('click', this, this.forgetScrolledToButton);
  }

  private forgetScrolledToButton(): void {
    this.scrolledToButton = null;
  }
}
