import { readFileSync } from 'node:fs';

/** The data of an icon, or an alias that names its `parent`. */
interface IconEntry {
  readonly body?: string;
  readonly width?: number;
  readonly height?: number;
  readonly parent?: string;
  readonly hFlip?: boolean;
}

/** An icon as it is drawn in its set. */
export interface IconDrawing {
  /** SVG markup. */
  readonly body: string;
  readonly width: number;
  readonly height: number;
  readonly isFlipped: boolean;
}

/**
 * Icons and aliases are objects of an object. The indentation shows where each of them starts and ends:
 *
 *     "icons": {
 *         "coin": {
 *             "body": "…"
 *         },
 *         …
 *     },
 *     "width": 128,
 */
const [ENTRY_START, ENTRY_END, ENTRIES_END] = ['\n\t\t"', '\n\t\t}', '\n\t},'];

type ByteRange = readonly [from: number, to: number];

/**
 * Reads the icons of an open icon set. A file has thousands of icons, and parsing it takes half a second, so each icon
 * is parsed only when it is requested.
 */
export class IconFile {
  private readonly bytes: Buffer;
  private readonly entryRanges: ReadonlyMap<string, ByteRange>;
  /** Size of all icons that don't have their own. */
  private readonly defaultSize: { readonly width: number; readonly height: number };

  constructor(file: string) {
    this.bytes = readFileSync(file);
    this.entryRanges = findEntries(this.bytes);
    const fieldsAfterEntries = this.bytes.lastIndexOf(ENTRIES_END) + ENTRIES_END.length;
    this.defaultSize = JSON.parse(`{${this.bytes.toString('utf8', fieldsAfterEntries)}`);
  }

  get names(): string[] {
    return [...this.entryRanges.keys()];
  }

  /** Finds an icon by its name or by an alias. */
  find(name: string): IconDrawing | null {
    const entry = this.parseEntry(name);
    const source = entry?.parent ? this.parseEntry(entry.parent) : entry;
    if (!source?.body) return null;
    const { body, width = this.defaultSize.width, height = this.defaultSize.height } = source;
    return { body, width, height, isFlipped: entry?.hFlip ?? false };
  }

  private parseEntry(name: string): IconEntry | null {
    const range = this.entryRanges.get(name);
    return range ? JSON.parse(this.bytes.toString('utf8', ...range)) : null;
  }
}

/** Returns where the object of each icon and alias is in the file, without parsing it. */
function findEntries(bytes: Buffer): Map<string, ByteRange> {
  const ranges = new Map<string, ByteRange>();
  let start = bytes.indexOf(ENTRY_START);
  while (start >= 0) {
    const nameStart = start + ENTRY_START.length;
    const nameEnd = bytes.indexOf('"', nameStart);
    const objectStart = bytes.indexOf('{', nameEnd);
    const objectEnd = bytes.indexOf(ENTRY_END, objectStart) + ENTRY_END.length;
    ranges.set(bytes.toString('utf8', nameStart, nameEnd), [objectStart, objectEnd]);
    start = bytes.indexOf(ENTRY_START, objectEnd);
  }
  return ranges;
}
