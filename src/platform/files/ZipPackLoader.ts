import { FileSysMgr } from './FileSysMgr.ts';
import { ZipPack } from './ZipPack.ts';

const ZIP_NAME = 'res';

export interface PackState {
  /** Whether the version that was asked for is there. */
  readonly ready: boolean;
  /**
   * Stands before the path of what the pack holds: its folder, an older version's when an update failed, nothing
   * when the shipped package serves; null when there is no pack.
   */
  readonly root: string | null;
}

/** Packs of resources that are fetched once and kept. */
export class ZipPackLoader {
  /** Where all downloads come from. */
  static BATH_PATH = '';

  /** Makes a version of a pack ready: at once if it is there, otherwise from the content server. */
  static checkVersion(
    serverUrl: string,
    name: string,
    ver: string,
    done: (state: PackState) => void,
    onProgress?: (part: number) => void,
    zipName = ZIP_NAME,
  ): void {
    ZipPackLoader.BATH_PATH = serverUrl;
    const files = FileSysMgr.getInstance();
    if (!files || !FileSysMgr.isSupportZip()) {
      console.log('no unzip here: the shipped package serves');
      done({ ready: true, root: '' });
      return;
    }
    const pack = new ZipPack(files, name);
    const finish = (ready: boolean): void => done({ ready, root: pack.folder && `${pack.folder}/` });
    if (pack.ver === ver && pack.folder) {
      finish(true);
      return;
    }
    console.log(`版本需要下载${ver}`);
    pack.update(serverUrl, ver, zipName, finish, onProgress);
  }
}
