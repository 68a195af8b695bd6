import { FileSysMgr } from './FileSysMgr.ts';
import { ZipPack } from './ZipPack.ts';

const ZIP_NAME = 'res';

export interface PackState {
  /** Whether the requested version is available. */
  readonly ready: boolean;
  /**
   * Prefix for the paths of the files in the pack. After a failed update, it is the folder of the older version. Empty
   * if the package's own files are used, null if there is no pack.
   */
  readonly root: string | null;
}

/** Downloads resource packs and keeps them on the device. */
export class ZipPackLoader {
  /** URL of the content server. */
  static BATH_PATH = '';

  /** Makes a version of a pack available. Downloads it only if it is not on the device. */
  static checkVersion(
    serverUrl: string,
    name: string,
    ver: string,
    done: (state: PackState) => void,
    onProgress?: (progress: number) => void,
    zipName = ZIP_NAME,
  ): void {
    ZipPackLoader.BATH_PATH = serverUrl;
    const files = FileSysMgr.getInstance();
    if (!files || !FileSysMgr.isSupportZip()) {
      console.log('no resource pack: the runtime cannot unpack archives');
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
