import { interfaceClock } from '#engine';
import { parseJsonObject } from '../records.ts';
import type { FileSys } from './FileSys.ts';
import { isSafeFilePath } from './isSafeFilePath.ts';
import { unpackArchive } from './unpackArchive.ts';

const NAMED_PACKS_PATH = 'packs/';
/** The game starts without the pack if the runtime hasn't unpacked it by then. */
const UNPACK_TIMEOUT_MS = 30_000;

interface PackUpdateListener {
  readonly done: (ok: boolean) => void;
  readonly onProgress?: (progress: number) => void;
}

/** Callbacks of each running update, by the folder that it fills. */
const updateListenersByFolder = new Map<string, PackUpdateListener[]>();

/**
 * The stored files of one resource pack. Every version has its own folder. The version file contains the version in use,
 * and is only written when that version is complete.
 */
export class ZipPack {
  private readonly versionsFolder: string;

  constructor(
    private readonly files: FileSys,
    /** Empty for the main pack. */
    private readonly name: string,
  ) {
    this.versionsFolder = files.GetUserData() + this.relativePackPath;
  }

  /** Folder of the version in use, or null. */
  get currentVersionFolder(): string | null {
    const { ver } = this;
    // An empty folder is left over from an update that was interrupted.
    return ver && this.files.ReaddirSync(this.folderOfVersion(ver)).length > 0
      ? this.folderOfVersion(ver)
      : null;
  }

  get ver(): string | null {
    const { ver } = parseJsonObject(this.files.ReadfileSync(this.versionFile));
    return typeof ver === 'string' && ver !== '' && isSafeFilePath(ver) ? ver : null;
  }

  /**
   * Downloads a version and replaces the current one, which stays on the device if anything fails. A second call for the
   * same version waits for the same download.
   */
  update(
    serverUrl: string,
    ver: string,
    zipName: string,
    done: (ok: boolean) => void,
    onProgress?: (progress: number) => void,
  ): void {
    if (!ver || ![this.name, ver, zipName].every(isSafeFilePath)) {
      console.error('refused pack name', this.name, ver, zipName);
      done(false);
      return;
    }
    const folder = this.folderOfVersion(ver);
    const runningUpdate = updateListenersByFolder.get(folder);
    if (runningUpdate) {
      runningUpdate.push({ done, onProgress });
      return;
    }
    const listeners: PackUpdateListener[] = [{ done, onProgress }];
    updateListenersByFolder.set(folder, listeners);
    const finish = (ok: boolean): void => {
      // Unpacking may still end after its timeout.
      if (updateListenersByFolder.get(folder) !== listeners) return;
      // Deleted first, because a listener may start another update.
      updateListenersByFolder.delete(folder);
      for (const { done } of listeners) done(ok);
    };
    const reportProgress = (progress: number): void => {
      for (const { onProgress } of listeners) onProgress?.(progress);
    };
    const url = `${serverUrl}/${this.relativePackPath}${ver}/${zipName}.zip`;
    this.download(url, ver, finish, reportProgress);
  }

  private download(
    url: string,
    ver: string,
    done: (ok: boolean) => void,
    onProgress: (progress: number) => void,
  ): void {
    this.files.DownloadFile(
      url,
      (zipPath) => {
        if (zipPath === null) done(false);
        else this.installVersion(zipPath, ver, done);
      },
      (report) => onProgress(report.progress / 100),
    );
  }

  /** Unpacks a downloaded version and uses it instead of the previous one. After a timeout, only the next start uses it. */
  private installVersion(zipPath: string, ver: string, done: (ok: boolean) => void): void {
    interfaceClock.once(UNPACK_TIMEOUT_MS, this, done, [false]);
    const previousVer = this.ver;
    const folder = this.createEmptyFolder(ver);
    unpackArchive(this.files, zipPath, folder, (isUnpacked) => {
      const isInstalled = isUnpacked && this.switchToVersion(previousVer, ver);
      if (!isInstalled) this.files.RemoveDirSync(folder);
      done(isInstalled);
    });
  }

  /** Returns the folder for a version, without any files of an earlier installation. */
  private createEmptyFolder(newVer: string): string {
    const folder = this.folderOfVersion(newVer);
    // The version file must not name a version whose folder is incomplete.
    if (newVer === this.ver) this.files.UnlinkSync(this.versionFile);
    this.files.RemoveDirSync(folder);
    this.files.MkDirSync(folder);
    return folder;
  }

  /** Writes the new version to the version file, then removes the old one. Returns false if writing fails. */
  private switchToVersion(oldVer: string | null, newVer: string): boolean {
    const isWritten = this.files.WriteFileSync(this.versionFile, JSON.stringify({ ver: newVer }));
    if (!isWritten) return false;
    if (oldVer && oldVer !== newVer) this.files.RemoveDirSync(this.folderOfVersion(oldVer));
    return true;
  }

  private get relativePackPath(): string {
    return this.name && `${NAMED_PACKS_PATH}${this.name}/`;
  }

  private get versionFile(): string {
    return `${this.versionsFolder}versions.json`;
  }

  folderOfVersion(ver: string): string {
    return `${this.versionsFolder}${ver}`;
  }
}
