import { current } from '../current.ts';
import { FileSys } from './FileSys.ts';

/** The one file system of the run, where the runtime has one. */
export class FileSysMgr {
  private static FSDK: FileSys | null = null;

  static getInstance(): FileSys | null {
    const { runtime } = current;
    const files = FileSysMgr.FSDK ? null : runtime?.getFileSystemManager?.();
    if (runtime && files) FileSysMgr.FSDK = new FileSys(runtime, files);
    return FileSysMgr.FSDK;
  }

  static isSupportZip(): boolean {
    return FileSysMgr.getInstance()?.fs.unzip !== undefined;
  }
}
