import { EventBus } from '#core/EventBus';
import type { KeyedButton } from '#shell/controls/holdOneOf';
import { holdOneOf } from '#shell/controls/holdOneOf';
import { ZuriDevoEvents } from './ZuriDevoEvents.ts';

/** Lets a friend walk while one of its arrows is held. */
export function holdToWalk(player: number, left: KeyedButton, right: KeyedButton): void {
  holdOneOf([left, right], (held, before) => {
    const isLeft = (held ?? before) === left[0];
    EventBus.Send(isLeft ? ZuriDevoEvents.MVC_LEFT : ZuriDevoEvents.MVC_RIGHT, [held !== null, player]);
  });
}
