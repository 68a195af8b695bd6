import { parseRecord } from '../records.ts';
import type { FileSys } from './FileSys.ts';
import { isSafeName } from './isSafeName.ts';
import { unpack } from './unpack.ts';

const PACKS_FOLDER = 'packs/';

interface Waiting {
  readonly done: (ok: boolean) => void;
  readonly progress?: (part: number) => void;
}

/** The updates on their way, by the folders that they fill, and who waits for each. */
const underWay = new Map<string, Waiting[]>();

/**
 * The files of one pack in the player's storage. Every version has a folder of its own, and 'versions.json'
 * beside them names the one in use: it changes only when the new one is whole.
 */
export class ZipPack {
  private readonly home: string;

  constructor(
    private readonly files: FileSys,
    /** The empty name is the main pack's. */
    private readonly name: string,
  ) {
    this.home = files.GetUserData() + this.path;
  }

  /** The folder of the version in use, or null. */
  get folder(): string | null {
    const { ver } = this;
    // An empty folder is what an update has left that did not come to its end.
    return ver && this.files.ReaddirSync(this.folderOf(ver)).length > 0 ? this.folderOf(ver) : null;
  }

  /** The version in use. */
  get ver(): string | null {
    const { ver } = parseRecord(this.files.ReadfileSync(this.record));
    return typeof ver === 'string' && ver !== '' && isSafeName(ver) ? ver : null;
  }

  /**
   * Fetches a version and puts it in the place of the one in use, which stays if anything fails. Who asks again
   * meanwhile waits for the same download.
   */
  update(
    base: string,
    ver: string,
    zipName: string,
    done: (ok: boolean) => void,
    progress?: (part: number) => void,
  ): void {
    if (!ver || ![this.name, ver, zipName].every(isSafeName)) {
      console.error('refused pack name', this.name, ver, zipName);
      done(false);
      return;
    }
    const folder = this.folderOf(ver);
    const others = underWay.get(folder);
    if (others) {
      others.push({ done, progress });
      return;
    }
    const waiting: Waiting[] = [{ done, progress }];
    underWay.set(folder, waiting);
    const end = (ok: boolean): void => {
      underWay.delete(folder);
      for (const { done } of waiting) done(ok);
    };
    const install = (zipPath: string | null): void => {
      if (zipPath === null) end(false);
      else this.install(zipPath, ver, end);
    };
    const url = `${base}/${this.path}${ver}/${zipName}.zip`;
    this.files.DownloadFile(url, install, (report) => {
      for (const { progress } of waiting) progress?.(report.progress / 100);
    });
  }

  private install(zipPath: string, ver: string, done: (ok: boolean) => void): void {
    const { files, ver: before } = this;
    const folder = this.folderOf(ver);
    // Until its folder is whole again, nothing may say that it is.
    if (before === ver) files.UnlinkSync(this.record);
    files.RemoveDirSync(folder);
    files.MkDirSync(folder);
    unpack(files, zipPath, folder, (unpacked) => {
      const ok = unpacked && files.WriteFileSync(this.record, JSON.stringify({ ver }));
      if (!ok) files.RemoveDirSync(folder);
      else if (before && before !== ver) files.RemoveDirSync(this.folderOf(before));
      done(ok);
    });
  }

  private get path(): string {
    return this.name && `${PACKS_FOLDER}${this.name}/`;
  }

  private get record(): string {
    return `${this.home}versions.json`;
  }

  private folderOf(ver: string): string {
    return `${this.home}${ver}`;
  }
}
