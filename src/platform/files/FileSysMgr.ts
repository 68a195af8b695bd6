import { environment } from '../environment.ts';
import { FileSys } from './FileSys.ts';

/** Access to the runtime's file system. */
export class FileSysMgr {
  /** Creates a new `FileSys` in each call. Returns null if the runtime has no file system. */
  static getInstance(): FileSys | null {
    const { runtime } = environment;
    const files = runtime?.getFileSystemManager?.();
    return runtime && files ? new FileSys(runtime, files) : null;
  }

  /** Whether the runtime can unpack archives. */
  static isSupportZip(): boolean {
    return FileSysMgr.getInstance()?.fs.unzip !== undefined;
  }
}
