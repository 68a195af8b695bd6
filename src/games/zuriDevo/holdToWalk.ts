import { EventBus } from '#core/EventBus';
import type { DisplayObject, PointerEvent } from '#engine';
import { input } from '#engine';
import { ZuriDevoEvents } from './ZuriDevoEvents.ts';

/**
 * Lets a friend walk while a finger is on one of its arrows. A thumb may slide from one to the other without being
 * lifted; beside both it has let go.
 */
export function holdToWalk(player: number, left: DisplayObject, right: DisplayObject): void {
  const arrows = [
    { arrow: left, event: ZuriDevoEvents.MVC_LEFT },
    { arrow: right, event: ZuriDevoEvents.MVC_RIGHT },
  ];
  /** What each finger holds, by the event that tells it. */
  const held = new Map<number, string | undefined>();

  const follow = (finger: PointerEvent) => {
    const before = held.get(finger.id);
    const under = arrows.find(({ arrow }) => isOn(arrow, finger));
    const now = input.isHeld(finger.id) ? under?.event : undefined;
    if (now === before) return;
    held.set(finger.id, now);
    if (now) EventBus.Send(now, [true, player]);
    else if (before) EventBus.Send(before, [false, player]);
  };
  for (const { arrow } of arrows) {
    arrow.listen('pointerDown', null, follow);
    arrow.listen('pointerMove', null, follow);
    arrow.listen('pointerUp', null, follow);
  }
}

function isOn(arrow: DisplayObject, { x, y }: PointerEvent): boolean {
  const point = arrow.toLocal({ x, y });
  return arrow.covers(point.x, point.y);
}
