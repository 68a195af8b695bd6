import { readFileSync } from 'node:fs';

/** The data of an icon, or an alias that names its `parent`. */
interface IconEntry {
  readonly body?: string;
  readonly width?: number;
  readonly height?: number;
  readonly parent?: string;
  readonly hFlip?: boolean;
}

const [ENTRY_START, ENTRY_END, ENTRIES_END] = ['\n\t\t"', '\n\t\t}', '\n\t}'];

/**
 * Reads the icons of an open icon set. A file has thousands of icons, and parsing it takes half a second, so each icon
 * is parsed only when it is requested.
 */
export class IconFile {
  /** Size of all icons that don't have their own. */
  readonly width: number;
  readonly height: number;
  private readonly bytes: Buffer;
  private readonly byteRanges = new Map<string, readonly [from: number, to: number]>();

  constructor(file: string) {
    const bytes = readFileSync(file);
    this.bytes = bytes;
    for (let start = bytes.indexOf(ENTRY_START); start >= 0; ) {
      const nameStart = start + ENTRY_START.length;
      const nameEnd = bytes.indexOf('"', nameStart);
      const end = bytes.indexOf(ENTRY_END, nameEnd) + ENTRY_END.length;
      this.byteRanges.set(bytes.toString('utf8', nameStart, nameEnd), [bytes.indexOf('{', nameEnd), end]);
      start = bytes.indexOf(ENTRY_START, end);
    }
    const remainingFields = bytes.toString('utf8', bytes.lastIndexOf(ENTRIES_END) + ENTRIES_END.length + 1);
    ({ width: this.width, height: this.height } = JSON.parse(`{${remainingFields}`));
  }

  get names(): string[] {
    return [...this.byteRanges.keys()];
  }

  findEntry(name: string): IconEntry | null {
    const byteRange = this.byteRanges.get(name);
    return byteRange ? JSON.parse(this.bytes.toString('utf8', ...byteRange)) : null;
  }
}
