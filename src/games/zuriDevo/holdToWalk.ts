import { EventBus } from '#core/EventBus';
import type { DisplayObject } from '#engine';
import { holdOneOf } from '#shell/controls/holdOneOf';
import { ZuriDevoEvents } from './ZuriDevoEvents.ts';

/** Lets a friend walk while a finger is on one of its arrows. */
export function holdToWalk(player: number, left: DisplayObject, right: DisplayObject): void {
  const eventOf = (arrow: DisplayObject) =>
    arrow === left ? ZuriDevoEvents.MVC_LEFT : ZuriDevoEvents.MVC_RIGHT;
  holdOneOf([left, right], (held, before) => {
    if (held) EventBus.Send(eventOf(held), [true, player]);
    else if (before) EventBus.Send(eventOf(before), [false, player]);
  });
}
