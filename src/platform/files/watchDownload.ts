import { interfaceClock } from '#engine';
import { guarded } from '../guarded.ts';
import type { Download, DownloadProgress } from '../runtime/FileRuntime.ts';

/** A download has failed if there is no progress for this time. */
const STALL_TIMEOUT_MS = 30_000;

/**
 * Passes on the progress of a download. Calls `onStalled` after some time without progress, even if the download has
 * ended by then.
 */
export function watchDownload(
  download: Download | undefined,
  onStalled: () => void,
  onProgress?: (report: DownloadProgress) => void,
): void {
  const timerOwner = {};
  const restartTimer = (): void => interfaceClock.once(STALL_TIMEOUT_MS, timerOwner, onStalled);
  restartTimer();
  if (!download) return;
  // Some runtimes don't report the progress, so the method may be missing. Others may keep only one listener.
  guarded(download).onProgressUpdate((report) => {
    restartTimer();
    onProgress?.(report);
  });
}
