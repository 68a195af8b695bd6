import { loader } from '#engine';
import type { DownloadProgress } from '../runtime/FileRuntime.ts';
import { FileSysMgr } from './FileSysMgr.ts';
import { isSafeName } from './isSafeName.ts';
import { unpack } from './unpack.ts';
import { ZipPackLoader } from './ZipPackLoader.ts';

/** Told once: where the file lies now, or null when it could not be had. */
type OnPlaced = (path: string | null) => void;
type OnProgress = (report: DownloadProgress) => void;

/** Single files of the content server, kept in the player's storage under the path that they have there. */
export class ResLoader {
  static readonly Inst = new ResLoader();

  /** Where a file can be read without the net: at its own path or in the player's storage. */
  isResInLocal(path: string): string | null {
    const files = FileSysMgr.getInstance();
    return [path, storedAt(path)].find((place) => files?.AccessSync(place)) ?? null;
  }

  resInLocalUrls(paths: readonly string[]): string[] {
    return paths.map((path) => this.isResInLocal(path)).filter((place) => place !== null);
  }

  /** Where the engine has loaded a file from. */
  loadedUrl(path: string): string | null {
    return [path, storedAt(path)].find((place) => loader.get(place) !== null) ?? null;
  }

  /** Fetches a file unless it is here. */
  loadLocal(path: string, done: OnPlaced, progress?: OnProgress): void {
    const place = this.isResInLocal(path);
    if (place) done(place);
    else this.fetch(path, done, progress);
  }

  /** Fetches a file anew. */
  loadUpList(path: string, done: OnPlaced): void {
    const files = FileSysMgr.getInstance();
    if (files && isSafeName(path)) files.RemoveFile(storedAt(path), () => this.fetch(path, done));
    else done(null);
  }

  /** Has a file here, and in the engine too if that is wanted. */
  sgLoad(path: string, create: boolean, done: OnPlaced): void {
    const loaded = this.loadedUrl(path);
    if (loaded) {
      done(loaded);
      return;
    }
    this.loadLocal(path, (place) => {
      if (!place || !create) done(place);
      else
        loader.load([{ url: place, type: 'bytes' }], {
          done: (failed) => done(failed.length > 0 ? null : place),
        });
    });
  }

  /** Has all of them here. It ends in any case, and tells whether every file came. */
  loadList(
    paths: readonly string[],
    create: boolean,
    done: (ok: boolean) => void,
    progress?: (part: number) => void,
  ): void {
    let finished = 0;
    let ok = true;
    if (paths.length === 0) done(true);
    for (const path of paths)
      this.sgLoad(path, create, (place) => {
        finished++;
        ok &&= place !== null;
        progress?.(finished / paths.length);
        if (finished === paths.length) done(ok);
      });
  }

  /** Fetches an archive and unpacks it into the player's storage. */
  loadResFolder(path: string, done: (ok: boolean) => void, progress?: OnProgress): void {
    const files = FileSysMgr.getInstance();
    if (!files || !isSafeName(path)) {
      done(false);
      return;
    }
    const open = (zip: string | null): void => {
      if (zip) unpack(files, zip, files.GetUserData(), done);
      else done(false);
    };
    files.DownloadFile(remote(path), open, progress);
  }

  private fetch(path: string, done: OnPlaced, progress?: OnProgress): void {
    const files = FileSysMgr.getInstance();
    if (!files || !isSafeName(path)) {
      done(null);
      return;
    }
    const place = storedAt(path);
    files.MkDirSync(place.slice(0, place.lastIndexOf('/')));
    const save = (tempPath: string | null): void => {
      if (tempPath) files.SaveFile(tempPath, place, (...[ok]) => done(ok ? place : null));
      else done(null);
    };
    files.DownloadFile(remote(path), save, progress);
  }
}

function storedAt(path: string): string {
  return `${FileSysMgr.getInstance()?.GetUserData() ?? ''}${path}`;
}

function remote(path: string): string {
  return `${ZipPackLoader.BATH_PATH}/${path}`;
}
