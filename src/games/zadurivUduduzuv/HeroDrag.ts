import type { DisplayObject, PointerEvent } from '#engine';
import { clamp, Script } from '#engine';
import type { scene } from './ui/ZadurivUduduzuv.gen.ts';

/** Whoever drags nothing for so long has not understood, or forgotten. */
const HINT_AFTER_MS = 8000;

/** Up and down the hero goes with the finger, wherever on the scene that is. */
export class HeroDrag extends Script<scene> {
  /** The finger that drags the hero; others change nothing. */
  private finger: number | null = null;
  private lastY = 0;
  private restingMs = 0;

  /** Who drags needs no `hint`. */
  constructor(private readonly hint: DisplayObject) {
    super();
  }

  override update(ms: number): void {
    this.restingMs += ms;
    if (this.restingMs > HINT_AFTER_MS) this.hint.visible = true;
  }

  override pointerDown({ id, y }: PointerEvent): void {
    if (this.finger !== null) return;
    this.finger = id;
    this.lastY = y;
    this.rest();
  }

  override pointerMove({ id, y }: PointerEvent): void {
    if (id !== this.finger) return;
    const { m_superhuman1: hero, height } = this.owner;
    hero.y = clamp(hero.y + y - this.lastY, 0, height - hero.height);
    this.lastY = y;
    this.rest();
  }

  private rest(): void {
    this.restingMs = 0;
    this.hint.visible = false;
  }

  override pointerUp({ id }: PointerEvent): void {
    if (id === this.finger) this.finger = null;
  }

  override pointerLeave(event: PointerEvent): void {
    this.pointerUp(event);
  }
}
