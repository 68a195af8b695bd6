import type { DisplayObject, PointerEvent } from '#engine';
import { clamp, Script } from '#engine';
import type { scene } from './ui/ZadurivUduduzuv.gen.ts';

/** The hint appears if the player hasn't dragged the hero for this time. */
const DRAG_HINT_DELAY_MS = 8000;

/** Moves the hero up and down with the finger, which can be anywhere on the scene. */
export class HeroDrag extends Script<scene> {
  /** Id of the finger that drags the hero. Other fingers are ignored. */
  private draggingFingerId: number | null = null;
  private lastY = 0;
  private msSinceLastDrag = 0;

  /** `hint` is hidden while the player drags. */
  constructor(private readonly hint: DisplayObject) {
    super();
  }

  override update(ms: number): void {
    this.msSinceLastDrag += ms;
    if (this.msSinceLastDrag > DRAG_HINT_DELAY_MS) this.hint.visible = true;
  }

  override pointerDown({ id, y }: PointerEvent): void {
    if (this.draggingFingerId !== null) return;
    this.draggingFingerId = id;
    this.lastY = y;
    this.resetDragHint();
  }

  override pointerMove({ id, y }: PointerEvent): void {
    if (id !== this.draggingFingerId) return;
    const { m_superhuman1: hero, height } = this.owner;
    hero.y = clamp(hero.y + y - this.lastY, 0, height - hero.height);
    this.lastY = y;
    this.resetDragHint();
  }

  private resetDragHint(): void {
    this.msSinceLastDrag = 0;
    this.hint.visible = false;
  }

  override pointerUp({ id }: PointerEvent): void {
    if (id === this.draggingFingerId) this.draggingFingerId = null;
  }

  override pointerLeave(event: PointerEvent): void {
    this.pointerUp(event);
  }
}
