import { unzipSync } from 'fflate';
import type { FileSys } from './FileSys.ts';
import { isSafeName } from './isSafeName.ts';

/** Unpacks a downloaded archive into a folder, unless a name in it leads out of there. */
export function unpack(files: FileSys, zipPath: string, folder: string, done: (ok: boolean) => void): void {
  files.ReadFile(zipPath, null, (isRead, archive) => {
    if (!isRead || typeof archive === 'string' || !hasOnlySafeNames(new Uint8Array(archive))) {
      console.log('unzip refused', zipPath);
      done(false);
      return;
    }
    files.Unzip(zipPath, folder, (ok, failure) => {
      if (!ok) console.log('unzip fail', failure.errMsg);
      done(ok);
    });
  });
}

function hasOnlySafeNames(archive: Uint8Array): boolean {
  const names: string[] = [];
  try {
    // The filter sees every name and lets nothing be unpacked.
    unzipSync(archive, { filter: ({ name }) => names.push(name) === 0 });
  } catch {
    return false;
  }
  return names.every(isSafeName);
}
