import { PlatMgr } from '#platform/PlatMgr';

/** Shows a rewarded video. The reward comes if it was watched to its end, and finds the game as it was at the press. */
export function watchVideo(caller: object, reward: () => void): void {
  const onEnd = ({ code }: { readonly code: number }) => {
    if (code === 0) reward();
  };
  PlatMgr.AdSdk.showRewardVideo(caller, onEnd, true);
}
