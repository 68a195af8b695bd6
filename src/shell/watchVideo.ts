import { PlatMgr } from '#platform/PlatMgr';
import type { RequestOutcome } from '#platform/requestOutcome';
import { VideoOutcome } from '#platform/VideoGate';

/**
 * Shows a rewarded video and calls `giveReward` if the player has watched it to the end. The game is paused meanwhile.
 */
export function watchVideo(caller: object, giveReward: () => void): void {
  const onEnd = ({ code }: RequestOutcome) => {
    if (code === VideoOutcome.Watched) giveReward();
  };
  const resumesMusic = true;
  PlatMgr.AdSdk.showRewardVideo(caller, onEnd, resumesMusic);
}
