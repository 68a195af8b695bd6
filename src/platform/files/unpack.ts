import { unzipSync } from 'fflate';
import type { FileSys } from './FileSys.ts';
import { isSafeName } from './isSafeName.ts';

/** Unpacks a downloaded archive into a folder. Refuses archives with names that lead out of this folder. */
export function unpack(files: FileSys, zipPath: string, folder: string, done: (ok: boolean) => void): void {
  // Without an encoding, the runtime returns bytes. If it returns a text anyway, the names can't be checked.
  const encoding = null;
  files.ReadFile(zipPath, encoding, (isRead, archive) => {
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
    unzipSync(archive, {
      filter: ({ name }) => {
        names.push(name);
        // Don't unpack the file.
        return false;
      },
    });
  } catch {
    return false;
  }
  return names.every(isSafeName);
}
