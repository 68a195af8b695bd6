import { environment } from '../environment.ts';
import { FileSys } from './FileSys.ts';

/** Returns the runtime's file system, if there is one. */
export class FileSysMgr {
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
