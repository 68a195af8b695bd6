import type { DisplayObject } from '#engine';
import { Tween } from '#engine';
import { Picture } from '#toolkit';

const REWARD_SIZE_PX = 52;
const FLIGHT_DURATION_MS = 520;

/**
 * Shows a picture of a reward that flies from `from` to the counter that it increases, in front of everything in
 * `view`.
 */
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
  // Different easing for x and y makes the path a curve.
  Tween.to(reward, { x }, FLIGHT_DURATION_MS, { ease: 'quadIn' });
  Tween.to(reward, { y }, FLIGHT_DURATION_MS, { ease: 'backIn', done: () => reward.dispose() });
}
