import { unzipSync } from 'fflate';
import type { FileSys } from './FileSys.ts';
import { isSafeFilePath } from './isSafeFilePath.ts';

/** Makes `ReadFile` return bytes instead of a text. */
const READ_AS_BYTES = null;

/** Unpacks a downloaded archive into a folder. Refuses archives with names that lead out of this folder. */
export function unpackArchive(
  files: FileSys,
  zipPath: string,
  folder: string,
  done: (ok: boolean) => void,
): void {
  files.ReadFile(zipPath, READ_AS_BYTES, (isRead, archive) => {
    const isSafe = isRead && hasOnlySafeFilePaths(archive);
    if (!isSafe) {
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
function hasOnlySafeFilePaths(archive: ArrayBuffer | string): boolean {
  // Some runtimes return a text in spite of `READ_AS_BYTES`. The file names in the archive can't be read from it.
  if (typeof archive === 'string') return false;
  try {
    return fileNamesInArchive(new Uint8Array(archive)).every(isSafeFilePath);
  } catch {
    return false;
  }
}

/** Returns the names of all files in an archive, without unpacking them. */
function fileNamesInArchive(archive: Uint8Array): string[] {
  const names: string[] = [];
  const refuseFile = ({ name }: { name: string }): boolean => {
    names.push(name);
    return false;
  };
  unzipSync(archive, { filter: refuseFile });
  return names;
}
