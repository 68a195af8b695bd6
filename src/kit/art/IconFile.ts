import { readFileSync } from 'node:fs';

/** An icon, or another name of one. */
interface Entry {
  readonly body?: string;
  readonly width?: number;
  readonly height?: number;
  readonly parent?: string;
  readonly hFlip?: boolean;
}

const [BEGIN, END, END_OF_ALL] = ['\n\t\t"', '\n\t\t}', '\n\t}'];

/**
 * The icons of an open set. Of thousands a drawing wants a few, and to parse all of them would take half a second of every
 * process that draws: each is parsed when it is asked for.
 */
export class IconFile {
  /** Of all icons that say nothing else. */
  readonly width: number;
  readonly height: number;
  private readonly bytes: Buffer;
  private readonly places = new Map<string, readonly [from: number, to: number]>();

  constructor(file: string) {
    const bytes = readFileSync(file);
    this.bytes = bytes;
    for (let at = bytes.indexOf(BEGIN); at >= 0; ) {
      const nameAt = at + BEGIN.length;
      const nameEnd = bytes.indexOf('"', nameAt);
      const end = bytes.indexOf(END, nameEnd) + END.length;
      this.places.set(bytes.toString('utf8', nameAt, nameEnd), [bytes.indexOf('{', nameEnd), end]);
      at = bytes.indexOf(BEGIN, end);
    }
    const rest = bytes.toString('utf8', bytes.lastIndexOf(END_OF_ALL) + END_OF_ALL.length + 1);
    ({ width: this.width, height: this.height } = JSON.parse(`{${rest}`));
  }

  get names(): string[] {
    return [...this.places.keys()];
  }

  entry(name: string): Entry | null {
    const place = this.places.get(name);
    return place ? JSON.parse(this.bytes.toString('utf8', ...place)) : null;
  }
}
