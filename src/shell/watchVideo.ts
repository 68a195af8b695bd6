import { PlatMgr } from '#platform/PlatMgr';

/** Shows a rewarded video. The reward comes only when it was watched to its end and the caller is still there. */
export function watchVideo(caller: object, reward: () => void): void {
  const onEnd = ({ code }: { readonly code: number }) => {
    if (code === 0) reward();
  };
  PlatMgr.AdSdk.showRewardVideo(caller, onEnd, true);
}
