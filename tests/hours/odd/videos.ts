import { interfaceClock, stage } from '#engine';
import { PlatMgr } from '#platform/PlatMgr';
import type { VideoGate } from '#platform/VideoGate';
import { VideoEnd } from '#platform/VideoGate';
import { VideoGround } from '#platform/VideoGround';
import { tapAt } from '#tests/harness/fingers';
import { uiRoot } from '#toolkit';
import { oneOf } from './buttons.ts';

const LATE_MS = 15_000;

/** Where it lies over the game, and tells of its end late or never. */
const begin = (gate: VideoGate, end?: VideoEnd) => {
  gate.begin();
  interfaceClock.once(LATE_MS / 10, {}, () => gate.show());
  if (end === undefined) return;
  interfaceClock.once(LATE_MS, {}, () => {
    gate.answer(end);
    gate.end();
  });
};

const WAYS: readonly ((gate: VideoGate) => void)[] = [
  (gate) => gate.answer(VideoEnd.Watched),
  (gate) => gate.answer(VideoEnd.ClosedEarly),
  (gate) => gate.answer(VideoEnd.Failed),
  (gate) => begin(gate, VideoEnd.Watched),
  (gate) => begin(gate, VideoEnd.ClosedEarly),
  (gate) => begin(gate),
];

/** From now on each rewarded video is watched, refused or broken, at once or late, or nobody tells how it went. */
export function anyVideos(): void {
  PlatMgr.AdSdk.playVideo = (gate) => oneOf(WAYS)?.(gate);
}

export const isVideoOn = () => uiRoot.childrenOf(VideoGround).length > 0;

/** Whoever sees that there is no video touches the screen. */
export const touchVideo = () => tapAt({ x: stage.width / 2, y: stage.height / 2 });
