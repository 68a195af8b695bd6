import { interfaceClock, stage } from '#engine';
import { PlatMgr } from '#platform/PlatMgr';
import { VideoBackground } from '#platform/VideoBackground';
import type { VideoGate } from '#platform/VideoGate';
import { VideoOutcome } from '#platform/VideoGate';
import { tapAt } from '#tests/harness/fingers';
import { uiRoot } from '#toolkit';
import { pickRandom } from './buttons.ts';

const LATE_MS = 15_000;

/** Where it lies over the game, and tells of its end late or never. */
const begin = (gate: VideoGate, end?: VideoOutcome) => {
  gate.reportStart();
  interfaceClock.once(LATE_MS / 10, {}, () => gate.reportVisible());
  if (end === undefined) return;
  interfaceClock.once(LATE_MS, {}, () => {
    gate.reportOutcome(end);
    gate.reportClosed();
  });
};

const WAYS: readonly ((gate: VideoGate) => void)[] = [
  (gate) => gate.reportOutcome(VideoOutcome.Watched),
  (gate) => gate.reportOutcome(VideoOutcome.ClosedEarly),
  (gate) => gate.reportOutcome(VideoOutcome.Failed),
  (gate) => begin(gate, VideoOutcome.Watched),
  (gate) => begin(gate, VideoOutcome.ClosedEarly),
  (gate) => begin(gate),
];

/** From now on each rewarded video is watched, refused or broken, at once or late, or nobody tells how it went. */
export function randomizeVideos(): void {
  PlatMgr.AdSdk.playVideo = (gate) => pickRandom(WAYS)?.(gate);
}

export const isVideoOn = () => uiRoot.childrenOf(VideoBackground).length > 0;

/** Whoever sees that there is no video touches the screen. */
export const touchVideo = () => tapAt({ x: stage.width / 2, y: stage.height / 2 });
