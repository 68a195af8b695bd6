import { FileSysMgr } from './FileSysMgr.ts';
import { ZipPack } from './ZipPack.ts';

const DEFAULT_ZIP_NAME = 'res';

export interface ResourcePackState {
  /** Whether the requested version is available. */
  readonly isUpToDate: boolean;
  /**
   * Folder in front of the paths of the pack's files. '' means that the package's own files are used. Null means that
   * the files are not available. After a failed update, this is the folder of the older version.
   */
  readonly root: string | null;
}

/** Downloads resource packs and keeps them on the device. */
export class ZipPackLoader {
  /** URL of the content server, without a slash at the end. */
  static BATH_PATH = '';

  /** Makes a version of a pack available. Downloads it only if it is not on the device. */
  static checkVersion(
    serverUrl: string,
    name: string,
    ver: string,
    done: (state: ResourcePackState) => void,
    onProgress?: (progress: number) => void,
    zipName = DEFAULT_ZIP_NAME,
  ): void {
    ZipPackLoader.BATH_PATH = serverUrl;
    const files = FileSysMgr.getInstance();
    if (!files || !FileSysMgr.isSupportZip()) {
      console.log('no resource pack: the runtime cannot unpack archives');
      done({ isUpToDate: true, root: '' });
      return;
    }
    const pack = new ZipPack(files, name);
    const finish = (isUpToDate: boolean): void =>
      done({ isUpToDate, root: pack.currentVersionFolder && `${pack.currentVersionFolder}/` });
    if (pack.ver === ver && pack.currentVersionFolder) {
      finish(true);
      return;
    }
    console.log(`版本需要下载${ver}`);
    pack.update(serverUrl, ver, zipName, finish, onProgress);
  }
}
