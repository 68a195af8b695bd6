import { interfaceClock, stage } from '#engine';
import { PlatMgr } from '#platform/PlatMgr';
import { VideoBackground } from '#platform/VideoBackground';
import type { VideoGate } from '#platform/VideoGate';
import { VideoOutcome } from '#platform/VideoGate';
import { tapAt } from '#tests/harness/fingers';
import { uiRoot } from '#toolkit';
import { pickRandom } from './buttons.ts';

const VIDEO_DURATION_MS = 15_000;

/** Shows a video that covers the game. Without an outcome, its end is never reported. */
const showVideo = (gate: VideoGate, outcome?: VideoOutcome) => {
  gate.expectVideo();
  interfaceClock.once(VIDEO_DURATION_MS / 10, {}, () => gate.reportVideoVisible());
  if (outcome === undefined) return;
  interfaceClock.once(VIDEO_DURATION_MS, {}, () => {
    gate.reportOutcome(outcome);
    gate.reportVideoClosed();
  });
};

/** All the ways in which a rewarded video can go. */
const videoBehaviours: readonly ((gate: VideoGate) => void)[] = [
  (gate) => gate.reportOutcome(VideoOutcome.Watched),
  (gate) => gate.reportOutcome(VideoOutcome.ClosedEarly),
  (gate) => gate.reportOutcome(VideoOutcome.Failed),
  (gate) => showVideo(gate, VideoOutcome.Watched),
  (gate) => showVideo(gate, VideoOutcome.ClosedEarly),
  (gate) => showVideo(gate),
];

/** Gives every later rewarded video a random outcome, at once, after some time, or never. */
export function randomizeVideos(): void {
  PlatMgr.AdSdk.playVideo = (gate) => pickRandom(videoBehaviours)?.(gate);
}

export const isVideoOn = () => uiRoot.childrenOf(VideoBackground).length > 0;

/** Touches the screen. This returns to the game if a video has never reported its end. */
export const touchVideo = () => tapAt({ x: stage.width / 2, y: stage.height / 2 });
