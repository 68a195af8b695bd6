import type { Outcome } from '#platform/outcome';
import { PlatMgr } from '#platform/PlatMgr';
import { VideoOutcome } from '#platform/VideoGate';

/** Shows a rewarded video. The reward comes if it was watched to its end, and finds the game as it was at the press. */
export function watchVideo(caller: object, giveReward: () => void): void {
  const onEnd = ({ code }: Outcome) => {
    if (code === VideoOutcome.Watched) giveReward();
  };
  PlatMgr.AdSdk.showRewardVideo(caller, onEnd, true);
}
