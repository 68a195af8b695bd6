import type { DisplayObject } from '#engine';
import { Tween } from '#engine';
import { Picture } from '#toolkit';

const SIZE = 52;
const FLIGHT_MS = 520;

/** Sends a picture of what was won from where it was won to the counter that grows by it, over everything in `view`. */
export function flyReward(
  view: DisplayObject,
  picture: string,
  from: DisplayObject,
  counter: DisplayObject,
): void {
  const reward = new Picture();
  reward.icon = picture;
  reward.setSize(SIZE, SIZE);
  reward.setAnchor(0.5, 0.5);
  reward.position.copyFrom(from.middleIn(view));
  view.addChild(reward);
  const { x, y } = counter.middleIn(view);
  Tween.to(reward, { x }, FLIGHT_MS, { ease: 'quadIn' });
  Tween.to(reward, { y }, FLIGHT_MS, { ease: 'backIn', done: () => reward.dispose() });
}
