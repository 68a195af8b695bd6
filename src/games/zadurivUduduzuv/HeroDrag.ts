import type { DisplayObject, PointerEvent } from '#engine';
import { clamp, Script } from '#engine';
import type { scene } from './ui/ZadurivUduduzuv.gen.ts';

/** Whoever drags nothing for so long has not understood, or forgotten. */
const HINT_DELAY_MS = 8000;

/** Up and down the hero goes with the finger, wherever on the scene that is. */
export class HeroDrag extends Script<scene> {
  /** The finger that drags the hero; others change nothing. */
  private draggingFinger: number | null = null;
  private lastY = 0;
  private idleMs = 0;

  /** Who drags needs no `hint`. */
  constructor(private readonly hint: DisplayObject) {
    super();
  }

  override update(ms: number): void {
    this.idleMs += ms;
    if (this.idleMs > HINT_DELAY_MS) this.hint.visible = true;
  }

  override pointerDown({ id, y }: PointerEvent): void {
    if (this.draggingFinger !== null) return;
    this.draggingFinger = id;
    this.lastY = y;
    this.resetIdleTime();
  }

  override pointerMove({ id, y }: PointerEvent): void {
    if (id !== this.draggingFinger) return;
    const { m_superhuman1: hero, height } = this.owner;
    hero.y = clamp(hero.y + y - this.lastY, 0, height - hero.height);
    this.lastY = y;
    this.resetIdleTime();
  }

  private resetIdleTime(): void {
    this.idleMs = 0;
    this.hint.visible = false;
  }

  override pointerUp({ id }: PointerEvent): void {
    if (id === this.draggingFinger) this.draggingFinger = null;
  }

  override pointerLeave(event: PointerEvent): void {
    this.pointerUp(event);
  }
}
