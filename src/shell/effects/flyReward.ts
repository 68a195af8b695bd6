import type { DisplayObject } from '#engine';
import { Tween } from '#engine';
import { Picture } from '#toolkit';

const REWARD_SIZE_PX = 52;
const FLIGHT_DURATION_MS = 520;

/** Sends a picture of what was won from where it was won to the counter that grows by it, over everything in `view`. */
export function flyReward(
  view: DisplayObject,
  picture: string,
  from: DisplayObject,
  counter: DisplayObject,
): void {
  const reward = new Picture();
  reward.icon = picture;
  reward.setSize(REWARD_SIZE_PX, REWARD_SIZE_PX);
  reward.setAnchor(0.5, 0.5);
  reward.position.copyFrom(from.middleIn(view));
  view.addChild(reward);
  const { x, y } = counter.middleIn(view);
  Tween.to(reward, { x }, FLIGHT_DURATION_MS, { ease: 'quadIn' });
  Tween.to(reward, { y }, FLIGHT_DURATION_MS, { ease: 'backIn', done: () => reward.dispose() });
}
