import type { FileCallback, FileSource } from '#engine';
import { parseJsonObject } from '../records.ts';
import { FileSysMgr } from './FileSysMgr.ts';

/** Reads files from a resource pack. If one is missing there, reads it from the package itself, which contains all files. */
export class PackFiles implements FileSource {
  constructor(
    private readonly source: FileSource,
    /** Folder of the pack, with a slash at the end. All requested paths begin with it. */
    private readonly packFolder: string,
  ) {}

  readBytes(path: string, answer: FileCallback<Uint8Array>): void {
    this.source.readBytes(path, (bytes) => {
      if (bytes && hasAllSheets(path, bytes)) answer(bytes);
      else this.source.readBytes(this.ownPathOf(path), answer);
    });
  }

  readPicture(path: string, answer: Parameters<FileSource['readPicture']>[1]): void {
    this.source.readPicture(path, (picture) => {
      if (picture) answer(picture);
      else this.source.readPicture(this.ownPathOf(path), answer);
    });
  }

  locate(path: string, answer: FileCallback<string>): void {
    const ownPath = this.ownPathOf(path);
    if (isOnDevice(path)) answer(path);
    else if (this.source.locate) this.source.locate(ownPath, answer);
    else answer(ownPath);
  }

  /** Returns the path of the same file in the package itself. */
  private ownPathOf(path: string): string {
    return path.replace(this.packFolder, '');
  }
}

/**
 * Returns false if the resource pack lacks a sheet of a screen or figure. Then the description must also come from the
 * game's own files, because their sheets have another format and resolution.
 */
function hasAllSheets(path: string, bytes: Uint8Array): boolean {
  if (!path.endsWith('.json')) return true;
  const { sheets, sheet } = parseJsonObject(new TextDecoder().decode(bytes));
  const sheetNames = Array.isArray(sheets) ? sheets : [sheet];
  const folder = path.slice(0, path.lastIndexOf('/') + 1);
  return sheetNames.every((name) => isOnDevice(`${folder}${name}`));
}

function isOnDevice(path: string): boolean {
  return FileSysMgr.getInstance()?.AccessSync(path) ?? false;
}
