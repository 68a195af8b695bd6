import type { DisplayObject, PointerEvent } from '#engine';
import { input } from '#engine';

/**
 * Tells which of some buttons a finger holds, whenever that changes. A thumb may slide from one to the next without
 * being lifted; beside them all it has let go.
 */
export function holdOneOf(
  buttons: readonly DisplayObject[],
  tell: (held: DisplayObject | null, before: DisplayObject | null) => void,
): void {
  const heldBy = new Map<number, DisplayObject | null>();
  const follow = (finger: PointerEvent) => {
    const before = heldBy.get(finger.id) ?? null;
    const held = input.isHeld(finger.id) ? (buttons.find((button) => isOn(button, finger)) ?? null) : null;
    if (held === before) return;
    heldBy.set(finger.id, held);
    tell(held, before);
  };
  for (const button of buttons) {
    button.listen('pointerDown', null, follow);
    button.listen('pointerMove', null, follow);
    button.listen('pointerUp', null, follow);
  }
}

function isOn(button: DisplayObject, { x, y }: PointerEvent): boolean {
  const point = button.toLocal({ x, y });
  return button.covers(point.x, point.y);
}
