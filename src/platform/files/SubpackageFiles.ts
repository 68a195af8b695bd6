import { gunzipSync } from 'fflate';
import type { FileCallback, FileSource } from '#engine';
import { loader } from '#engine';
import { guarded } from '../guarded.ts';
import { findRuntimeObject } from '../runtime/findRuntimeObject.ts';
import type { MiniGameRuntime } from '../runtime/MiniGameRuntime.ts';
import { subpackageArguments } from '../runtime/runtimeDifferences.ts';
import { isCompressedInSubpackage, pathInSubpackage, SHARED_SUBPACKAGE_NAME } from './pathInSubpackage.ts';
import { watchDownload } from './watchDownload.ts';

declare global {
  /** The files of each game that has its own subpackage, by game. Set by the package's first script. */
  var subpackages: Readonly<Record<string, readonly string[]>> | undefined;
  /** Some files are the same in several games and are stored only once. Maps the requested path to the stored one. */
  var twins: Readonly<Record<string, string>> | undefined;
}

/** Reads files of a package that is split into subpackages. The subpackage of a file is loaded first, if necessary. */
export class SubpackageFiles implements FileSource {
  private readonly gameByFile: ReadonlyMap<string, string>;
  private readonly pendingLoads = new Map<string, Promise<void>>();

  constructor(
    private readonly files: FileSource,
    private readonly runtime: MiniGameRuntime,
    games: Readonly<Record<string, readonly string[]>>,
    /** Maps requested paths to stored paths, for files that several games share. */
    private readonly sharedPaths: Readonly<Record<string, string>> = {},
  ) {
    const gameByFile = new Map<string, string>();
    for (const [game, filesOfGame] of Object.entries(games)) {
      for (const file of filesOfGame) gameByFile.set(file, game);
    }
    this.gameByFile = gameByFile;
  }

  readBytes(path: string, answer: FileCallback<Uint8Array>): void {
    this.locate(path, (storedPath, reason) => {
      if (storedPath === null) {
        answer(null, reason);
        return;
      }
      const isInGamePackage = this.gameByFile.has(path);
      // Only the subpackages of games contain compressed files.
      const isZipped = isInGamePackage && isCompressedInSubpackage(path);
      if (isZipped) this.files.readBytes(storedPath, unzippingCallback(answer));
      else this.files.readBytes(storedPath, answer);
    });
  }

  readPicture(path: string, answer: Parameters<FileSource['readPicture']>[1]): void {
    this.locate(path, (storedPath, reason) => {
      if (storedPath === null) answer(null, reason);
      else this.files.readPicture(storedPath, answer);
    });
  }

  /** The runtimes can't read compressed fonts. */
  loadFont(family: string, path: string, answer: FileCallback<string>): void {
    if (this.files.loadFont) this.files.loadFont(family, path.replace('.woff2', '.ttf'), answer);
    else answer(null, 'the runtime reads no fonts');
  }

  /** Calls back with the path under which a file is stored, when its subpackage has loaded. */
  locate(path: string, answer: FileCallback<string>): void {
    const subpackage = this.subpackageOf(path);
    const storedPath = this.storedPathOf(path);
    if (subpackage === null) {
      answer(storedPath);
      return;
    }
    this.loadSubpackage(subpackage).then(
      () => answer(storedPath),
      (reason: unknown) => answer(null, reason),
    );
  }

  /** Returns the subpackage that contains a file, or null if the file is in the main package. */
  private subpackageOf(path: string): string | null {
    const isShared = path.startsWith(`${SHARED_SUBPACKAGE_NAME}/`);
    return this.gameByFile.get(path) ?? (isShared ? SHARED_SUBPACKAGE_NAME : null);
  }

  private storedPathOf(path: string): string {
    const game = this.gameByFile.get(path);
    return game === undefined ? (this.sharedPaths[path] ?? path) : pathInSubpackage(game, path);
  }

  /** Loads a subpackage once. After a failure, the next call tries again. */
  private loadSubpackage(name: string): Promise<void> {
    const pending = this.pendingLoads.get(name);
    if (pending) return pending;
    const loading = requestSubpackage(this.runtime, name);
    this.pendingLoads.set(name, loading);
    loading.catch(() => this.pendingLoads.delete(name));
    return loading;
  }
}

/** Makes the runtime load a subpackage. Fails if there is no progress for some time. */
function requestSubpackage(runtime: MiniGameRuntime, name: string): Promise<void> {
  return new Promise((resolve, reject) => {
    if (!runtime.loadSubpackage) {
      reject('the runtime has no subpackages');
      return;
    }
    const download = runtime.loadSubpackage({
      ...subpackageArguments(name),
      success: () => resolve(),
      fail: reject,
    });
    // Has no effect if the subpackage has loaded by then.
    watchDownload(download, () => reject('the runtime does not answer'));
  });
}

/** Returns a callback that unzips the bytes before it passes them on. Damaged bytes count as a failure. */
function unzippingCallback(answer: FileCallback<Uint8Array>): FileCallback<Uint8Array> {
  return (zipped, reason) => {
    if (!zipped) {
      answer(null, reason);
      return;
    }
    let unzipped: Uint8Array;
    try {
      unzipped = gunzipSync(zipped);
    } catch (error) {
      answer(null, error);
      return;
    }
    // Outside of the try block, because it must not catch errors of the callback.
    answer(unzipped);
  };
}

/** Makes the loader find files in subpackages, if the package has any. */
export function useSubpackages(): void {
  const { subpackages, twins } = globalThis;
  const runtime = findRuntimeObject();
  if (subpackages && runtime)
    loader.source = new SubpackageFiles(loader.source, guarded(runtime), subpackages, twins);
}
