import { parseRecord } from '../records.ts';
import type { FileSys } from './FileSys.ts';
import { isSafeName } from './isSafeName.ts';
import { unpack } from './unpack.ts';

const PACKS_PATH = 'packs/';

interface UpdateListener {
  readonly done: (ok: boolean) => void;
  readonly onProgress?: (progress: number) => void;
}

/** Callbacks of each running update, by the folder that it fills. */
const pendingUpdates = new Map<string, UpdateListener[]>();

/**
 * The stored files of one resource pack. Every version has its own folder. 'versions.json' contains the version in use,
 * and is only written when that version is complete.
 */
export class ZipPack {
  private readonly packFolder: string;

  constructor(
    private readonly files: FileSys,
    /** Empty for the main pack. */
    private readonly name: string,
  ) {
    this.packFolder = files.GetUserData() + this.relativePath;
  }

  /** Folder of the version in use, or null. */
  get folder(): string | null {
    const { ver } = this;
    // An empty folder is left over from an update that was interrupted.
    return ver && this.files.ReaddirSync(this.folderOf(ver)).length > 0 ? this.folderOf(ver) : null;
  }

  get ver(): string | null {
    const { ver } = parseRecord(this.files.ReadfileSync(this.versionFile));
    return typeof ver === 'string' && ver !== '' && isSafeName(ver) ? ver : null;
  }

  /**
   * Downloads a version and replaces the current one, which stays in use if anything fails. A second call for the same
   * version waits for the same download.
   */
  update(
    serverUrl: string,
    ver: string,
    zipName: string,
    done: (ok: boolean) => void,
    onProgress?: (progress: number) => void,
  ): void {
    if (!ver || ![this.name, ver, zipName].every(isSafeName)) {
      console.error('refused pack name', this.name, ver, zipName);
      done(false);
      return;
    }
    const folder = this.folderOf(ver);
    const runningUpdate = pendingUpdates.get(folder);
    if (runningUpdate) {
      runningUpdate.push({ done, onProgress });
      return;
    }
    const listeners: UpdateListener[] = [{ done, onProgress }];
    pendingUpdates.set(folder, listeners);
    const finish = (ok: boolean): void => {
      // Deleted first, because a listener may start another update.
      pendingUpdates.delete(folder);
      for (const { done } of listeners) done(ok);
    };
    const reportProgress = (progress: number): void => {
      for (const { onProgress } of listeners) onProgress?.(progress);
    };
    const url = `${serverUrl}/${this.relativePath}${ver}/${zipName}.zip`;
    this.download(url, ver, finish, reportProgress);
  }

  private download(
    url: string,
    ver: string,
    done: (ok: boolean) => void,
    onProgress: (progress: number) => void,
  ): void {
    const installDownload = (zipPath: string | null): void => {
      if (zipPath === null) done(false);
      else this.install(zipPath, ver, done);
    };
    this.files.DownloadFile(url, installDownload, (report) => onProgress(report.progress / 100));
  }

  /** Unpacks a downloaded version, and then removes the previous one. */
  private install(zipPath: string, ver: string, done: (ok: boolean) => void): void {
    const { files, ver: previousVer } = this;
    const folder = this.folderOf(ver);
    // If this version is installed again, its folder is incomplete for a while. 'versions.json' must not name it then.
    if (previousVer === ver) files.UnlinkSync(this.versionFile);
    files.RemoveDirSync(folder);
    files.MkDirSync(folder);
    unpack(files, zipPath, folder, (isUnpacked) => {
      const isInUse = isUnpacked && this.useVersion(ver);
      if (!isInUse) {
        files.RemoveDirSync(folder);
        done(false);
        return;
      }
      const hasOlderVersion = previousVer && previousVer !== ver;
      if (hasOlderVersion) files.RemoveDirSync(this.folderOf(previousVer));
      done(true);
    });
  }

  /** Writes 'versions.json'. Returns false if that fails. */
  private useVersion(ver: string): boolean {
    return this.files.WriteFileSync(this.versionFile, JSON.stringify({ ver }));
  }

  private get relativePath(): string {
    return this.name && `${PACKS_PATH}${this.name}/`;
  }

  private get versionFile(): string {
    return `${this.packFolder}versions.json`;
  }

  private folderOf(ver: string): string {
    return `${this.packFolder}${ver}`;
  }
}
