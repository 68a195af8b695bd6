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

/** Returns false for damaged archives, too. */
function hasOnlySafeNames(archive: Uint8Array): boolean {
  try {
    return namesIn(archive).every(isSafeName);
  } catch {
    return false;
  }
}

/** Returns the names of all files in an archive, without unpacking them. */
function namesIn(archive: Uint8Array): string[] {
  const names: string[] = [];
  const refuseFile = ({ name }: { name: string }): boolean => {
    names.push(name);
    return false;
  };
  unzipSync(archive, { filter: refuseFile });
  return names;
}
