import { FileSysMgr } from './FileSysMgr.ts';
import { ZipPack } from './ZipPack.ts';

const DEFAULT_ZIP_NAME = 'res';

/** Downloads resource packs and keeps them on the device. */
export class ZipPackLoader {
  /** URL of the content server, without a slash at the end. */
  static BATH_PATH = '';

  /**
   * Makes a version of a pack available. Downloads it only if it is not on the device. `done` gets the folder in front of
   * the paths of its files, or '' if the pack can't be used. Other versions are never used, because they may not fit the
   * scripts.
   */
  static checkVersion(
    serverUrl: string,
    name: string,
    ver: string,
    done: (root: string) => void,
    onProgress?: (progress: number) => void,
    zipName = DEFAULT_ZIP_NAME,
  ): void {
    ZipPackLoader.BATH_PATH = serverUrl;
    const files = FileSysMgr.getInstance();
    if (!files || !FileSysMgr.isSupportZip()) {
      console.log('no resource pack: the runtime cannot unpack archives');
      done('');
      return;
    }
    const pack = new ZipPack(files, name);
    const folder = pack.folderOfVersion(ver);
    const finish = (isInstalled: boolean): void => done(isInstalled ? `${folder}/` : '');
    if (pack.currentVersionFolder === folder) {
      finish(true);
      return;
    }
    console.log(`版本需要下载${ver}`);
    pack.update(serverUrl, ver, zipName, finish, onProgress);
  }
}
