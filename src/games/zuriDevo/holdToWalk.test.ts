import { expect, test } from 'vitest';
import { EventBus } from '#core/EventBus';
import { DisplayObject, input, stage } from '#engine';
import { holdToWalk } from './holdToWalk.ts';
import { ZuriDevoEvents } from './ZuriDevoEvents.ts';

test('a thumb slides from one arrow to the other, and beside them lets go', () => {
  const arrowAt = (x: number) => {
    const arrow = stage.addChild(new DisplayObject().moveTo(x, 0));
    arrow.solid = true;
    arrow.setSize(100);
    return arrow;
  };
  const told: string[] = [];
  EventBus.On(ZuriDevoEvents.MVC_LEFT, null, (pressed: boolean) => told.push(`left ${pressed}`));
  EventBus.On(ZuriDevoEvents.MVC_RIGHT, null, (pressed: boolean) => told.push(`right ${pressed}`));
  holdToWalk(1, [arrowAt(0)], [arrowAt(100)]);

  input.down(1, 50, 50);
  input.move(1, 60, 50);
  input.move(1, 150, 50);
  input.move(1, 250, 50);
  input.move(1, 50, 50);
  input.up(1, 50, 50);
  expect(told).toEqual(['left true', 'right true', 'right false', 'left true', 'left false']);
});
