import { parseRecord } from '../records.ts';
import type { FileSys } from './FileSys.ts';
import { isSafeName } from './isSafeName.ts';
import { unpack } from './unpack.ts';

const PACKS_PATH = 'packs/';

interface UpdateListener {
  readonly done: (ok: boolean) => void;
  readonly onProgress?: (part: number) => void;
}

/** The updates on their way, by the folders that they fill, and who waits for each. */
const pendingUpdates = new Map<string, UpdateListener[]>();

/**
 * The files of one pack in the player's storage. Every version has a folder of its own, and 'versions.json'
 * beside them names the one in use: it changes only when the new one is whole.
 */
export class ZipPack {
  private readonly packFolder: string;

  constructor(
    private readonly files: FileSys,
    /** The empty name is the main pack's. */
    private readonly name: string,
  ) {
    this.packFolder = files.GetUserData() + this.relativePath;
  }

  /** The folder of the version in use, or null. */
  get folder(): string | null {
    const { ver } = this;
    // An empty folder is what an update has left that did not come to its end.
    return ver && this.files.ReaddirSync(this.folderOf(ver)).length > 0 ? this.folderOf(ver) : null;
  }

  /** The version in use. */
  get ver(): string | null {
    const { ver } = parseRecord(this.files.ReadfileSync(this.versionFile));
    return typeof ver === 'string' && ver !== '' && isSafeName(ver) ? ver : null;
  }

  /**
   * Fetches a version and puts it in the place of the one in use, which stays if anything fails. Who asks again
   * meanwhile waits for the same download.
   */
  update(
    serverUrl: string,
    ver: string,
    zipName: string,
    done: (ok: boolean) => void,
    onProgress?: (part: number) => void,
  ): void {
    if (!ver || ![this.name, ver, zipName].every(isSafeName)) {
      console.error('refused pack name', this.name, ver, zipName);
      done(false);
      return;
    }
    const folder = this.folderOf(ver);
    const pendingListeners = pendingUpdates.get(folder);
    if (pendingListeners) {
      pendingListeners.push({ done, onProgress });
      return;
    }
    const listeners: UpdateListener[] = [{ done, onProgress }];
    pendingUpdates.set(folder, listeners);
    const finish = (ok: boolean): void => {
      pendingUpdates.delete(folder);
      for (const { done } of listeners) done(ok);
    };
    const installDownload = (zipPath: string | null): void => {
      if (zipPath === null) finish(false);
      else this.install(zipPath, ver, finish);
    };
    const url = `${serverUrl}/${this.relativePath}${ver}/${zipName}.zip`;
    this.files.DownloadFile(url, installDownload, (report) => {
      for (const { onProgress } of listeners) onProgress?.(report.progress / 100);
    });
  }

  private install(zipPath: string, ver: string, done: (ok: boolean) => void): void {
    const { files, ver: oldVer } = this;
    const folder = this.folderOf(ver);
    // Until its folder is whole again, nothing may say that it is.
    if (oldVer === ver) files.UnlinkSync(this.versionFile);
    files.RemoveDirSync(folder);
    files.MkDirSync(folder);
    unpack(files, zipPath, folder, (unpacked) => {
      const ok = unpacked && files.WriteFileSync(this.versionFile, JSON.stringify({ ver }));
      if (!ok) files.RemoveDirSync(folder);
      else if (oldVer && oldVer !== ver) files.RemoveDirSync(this.folderOf(oldVer));
      done(ok);
    });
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
