import '../environment.ts';
import { TextureSource } from 'pixi.js';
import { Dispatcher } from '../Dispatcher.ts';
import { isDisposed } from '../Handler.ts';
import { report } from '../report.ts';
import { interfaceClock } from '../time/clocks.ts';
import { DiskFiles } from './DiskFiles.ts';
import type { FileCallback, FileSource } from './FileSource.ts';
import { PageFiles } from './PageFiles.ts';

const MOST_AT_ONCE = 5;
const DEFAULT_PRIORITY = 1;
/** A scheme or a folder from the root. */
const HAS_PLACE = /^([a-z][a-z\d+.-]*:|\/)/i;
const IN_PAGE = 'document' in globalThis;

declare global {
  /** Left by a page whose files go by another address in each package: what their addresses end with. */
  var packageVersion: string | undefined;
}

/** What a file becomes: bytes (sounds too), a text, parsed JSON, a picture for the renderer. */
export type FileType = 'bytes' | 'text' | 'json' | 'picture' | 'sound';

export interface FileItem {
  readonly url: string;
  readonly type: FileType;
  /** A property of the JSON that is meant. Some servers answer with an object of their own where a file is missing. */
  readonly requiredKey?: string;
  /** Lower numbers come first; 1 if left out. */
  readonly priority?: number;
}

export interface LoadOptions {
  /** When this has been disposed, nobody is told any more. */
  readonly owner?: object;
  /** The part of the files that is through, from 0 to 1. */
  readonly onProgress?: (part: number) => void;
  /** Runs when every file is through, with the urls of those that failed. */
  readonly done?: (failed: readonly string[]) => void;
}

interface Group {
  readonly options: LoadOptions;
  readonly count: number;
  left: number;
  readonly failed: string[];
}

interface Wanted {
  readonly item: FileItem;
  /** Who waits for it; a group that names a file twice waits twice. */
  readonly groups: Group[];
  /** It was released on its way: nobody keeps what comes. */
  released: boolean;
}

/**
 * Loads files in groups, a few at a time over all groups, and keeps what came.
 *
 * Nobody is told anything inside the call, not even of files that are there already: the news come with the
 * next step, or before it when the page has a free moment.
 */
export class Loader {
  /** Stands before every url but those that begin with a place of their own. */
  root = IN_PAGE ? '' : 'dist/';
  source: FileSource = IN_PAGE ? new PageFiles() : new DiskFiles();

  private readonly contents = new Map<string, unknown>();
  private readonly wanted = new Map<string, Wanted>();
  private readonly queue: FileItem[] = [];
  private underWay = 0;
  private readonly groupsWithNews = new Set<Group>();
  private readonly failedLately: string[] = [];
  private readonly events = new Dispatcher();

  load(items: readonly FileItem[], options: LoadOptions = {}): void {
    const group: Group = { options, count: items.length, left: items.length, failed: [] };
    for (const item of items) {
      if (this.contents.has(item.url)) group.left--;
      else this.want(item).groups.push(group);
    }
    this.groupsWithNews.add(group);
    this.tellSoon();
    this.fetchNext();
  }

  /** Where a file lies. A browser that has kept one of an earlier package is asked for another address. */
  pathOf(url: string): string {
    return HAS_PLACE.test(url) ? url : this.root + url + (globalThis.packageVersion ?? '');
  }

  /** What was loaded from a url, in the form that was asked for; null if nothing was. */
  get<Content>(url: string): Content | null {
    return (this.contents.get(url) as Content | undefined) ?? null;
  }

  /** Forgets a file, also one that is on its way. A picture that is still shown somewhere stays there. */
  release(url: string): void {
    const wanted = this.wanted.get(url);
    if (wanted) wanted.released = true;
    const content = this.contents.get(url);
    if (content instanceof TextureSource) content.unload();
    this.contents.delete(url);
  }

  /** Hears the url of every file that fails. */
  onError(caller: object | null, listener: (url: string) => void): void {
    this.events.on('error', caller, listener);
  }

  offError(caller: object | null, listener: (url: string) => void): void {
    this.events.off('error', caller, listener);
  }

  private want(item: FileItem): Wanted {
    const known = this.wanted.get(item.url);
    if (known) {
      known.released = false;
      return known;
    }
    const wanted = { item, groups: [], released: false };
    this.wanted.set(item.url, wanted);
    const priority = priorityOf(item);
    const behind = this.queue.findIndex((other) => priorityOf(other) > priority);
    this.queue.splice(behind < 0 ? this.queue.length : behind, 0, item);
    return wanted;
  }

  private fetchNext(): void {
    while (this.underWay < MOST_AT_ONCE && this.queue.length > 0) {
      const item = this.queue.shift()!;
      this.underWay++;
      this.fetch(item, (content, reason) => {
        this.underWay--;
        this.settle(item, content, reason);
        this.fetchNext();
      });
    }
  }

  private fetch(item: FileItem, answer: FileCallback<unknown>): void {
    const path = this.pathOf(item.url);
    if (item.type === 'picture') this.source.picture(path, answer);
    else this.source.bytes(path, (bytes, reason) => answer(...read(item, bytes, reason)));
  }

  private settle({ url }: FileItem, content: unknown, reason: unknown): void {
    const { groups, released } = this.wanted.get(url)!;
    this.wanted.delete(url);
    const failed = content === null;
    if (failed) {
      console.error('cannot load', url, reason);
      this.failedLately.push(url);
    } else if (!released) this.contents.set(url, content);
    for (const group of groups) {
      group.left--;
      if (failed) group.failed.push(url);
      this.groupsWithNews.add(group);
    }
    this.tellSoon();
  }

  private tellSoon(): void {
    interfaceClock.frameOnce(1, this, this.tell);
    setTimeout(this.tell);
  }

  private readonly tell = (): void => {
    interfaceClock.clear(this, this.tell);
    while (this.failedLately.length > 0) this.events.send('error', this.failedLately.shift());
    for (const group of this.groupsWithNews) {
      this.groupsWithNews.delete(group);
      const { options, count, left, failed } = group;
      if (options.owner && isDisposed(options.owner)) continue;
      try {
        options.onProgress?.(count > 0 ? (count - left) / count : 1);
        if (left === 0) options.done?.(failed);
      } catch (error) {
        report(error);
      }
    }
  };
}

export const loader = new Loader();

function priorityOf(item: FileItem): number {
  return item.priority ?? DEFAULT_PRIORITY;
}

function read(
  { type, requiredKey }: FileItem,
  bytes: Uint8Array | null,
  reason: unknown,
): [content: unknown, reason: unknown] {
  if (!bytes || type === 'bytes' || type === 'sound') return [bytes, reason];
  try {
    // Not every runtime's decoder puts up with damaged bytes.
    const text = new TextDecoder().decode(bytes);
    if (type === 'text') return [text, reason];
    const content: object = JSON.parse(text);
    if (requiredKey && !(requiredKey in content))
      throw new Error(`no ${requiredKey} in ${text.slice(0, 100)}`);
    return [content, reason];
  } catch (error) {
    return [null, error];
  }
}
