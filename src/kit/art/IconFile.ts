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
 * The file lists its icons and aliases as entries of JSON objects. The indentation shows where each entry starts and
 * ends:
 *
 *     "icons": {
 *         "coin": {
 *             "body": "…"
 *         },
 *         …
 *     },
 *     "width": 128,
 */
const ICON_ENTRY_PATTERN = /^\t\t"(.+)": (\{[\s\S]*?^\t\t\})/gm;
const ICON_ENTRIES_END = '\n\t},';

/**
 * Reads the icons of an open icon set. A file has thousands of icons, so each of them is parsed only when it is
 * requested.
 */
export class IconFile {
  /** The unparsed icons and aliases by their names. */
  private readonly unparsedEntries: ReadonlyMap<string, string>;
  /** Size of all icons that don't have their own. */
  private readonly defaultSize: { readonly width: number; readonly height: number };

  constructor(file: string) {
    const text = readFileSync(file, 'utf8');
    const entries = [...text.matchAll(ICON_ENTRY_PATTERN)];
    this.unparsedEntries = new Map(entries.map(([, name, json]) => [name!, json!]));
    const fieldsAfterEntries = text.slice(text.lastIndexOf(ICON_ENTRIES_END) + ICON_ENTRIES_END.length);
    this.defaultSize = JSON.parse(`{${fieldsAfterEntries}`);
  }

  get names(): string[] {
    return [...this.unparsedEntries.keys()];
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
    const json = this.unparsedEntries.get(name);
    return json ? JSON.parse(json) : null;
  }
}
