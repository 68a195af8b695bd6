import type { Outcome } from '#platform/outcome';
import { PlatMgr } from '#platform/PlatMgr';
import { VideoOutcome } from '#platform/VideoGate';

/**
 * Shows a rewarded video and calls `giveReward` if the player has watched it to the end. The game is paused meanwhile.
 */
export function watchVideo(caller: object, giveReward: () => void): void {
  const onEnd = ({ code }: Outcome) => {
    if (code === VideoOutcome.Watched) giveReward();
  };
  const resumesMusic = true;
  PlatMgr.AdSdk.showRewardVideo(caller, onEnd, resumesMusic);
}
