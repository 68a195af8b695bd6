import '../environment.ts';
import { TextureSource } from 'pixi.js';
import { Dispatcher } from '../Dispatcher.ts';
import { isDisposed } from '../Handler.ts';
import { report } from '../report.ts';
import { interfaceClock } from '../time/clocks.ts';
import { DiskFiles } from './DiskFiles.ts';
import type { FileCallback, FileSource } from './FileSource.ts';
import { PageFiles } from './PageFiles.ts';

const MAX_ACTIVE_REQUESTS = 5;
const DEFAULT_PRIORITY = 1;
/** A scheme or a folder from the root. */
const HAS_SCHEME_OR_ROOT = /^([a-z][a-z\d+.-]*:|\/)/i;
const IS_WEB_PAGE = 'document' in globalThis;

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
  readonly onProgress?: (progress: number) => void;
  /** Runs when every file is through, with the urls of those that failed. */
  readonly done?: (failedUrls: readonly string[]) => void;
}

interface LoadGroup {
  readonly options: LoadOptions;
  readonly fileCount: number;
  filesLeft: number;
  readonly failedUrls: string[];
}

interface PendingFile {
  readonly item: FileItem;
  /** Who waits for it; a group that names a file twice waits twice. */
  readonly groups: LoadGroup[];
  /** It was released on its way: nobody keeps what comes. */
  isReleased: boolean;
}

/**
 * Loads files in groups, a few at a time over all groups, and keeps what came.
 *
 * Nobody is told anything inside the call, not even of files that are there already: the news come with the
 * next step, or before it when the page has a free moment.
 */
export class Loader {
  /** Stands before every url but those that begin with a place of their own. */
  root = IS_WEB_PAGE ? '' : 'dist/';
  source: FileSource = IS_WEB_PAGE ? new PageFiles() : new DiskFiles();

  private readonly contents = new Map<string, unknown>();
  private readonly pendingFiles = new Map<string, PendingFile>();
  private readonly queue: FileItem[] = [];
  private activeRequests = 0;
  private readonly changedGroups = new Set<LoadGroup>();
  private readonly unreportedFailures: string[] = [];
  private readonly events = new Dispatcher();

  load(items: readonly FileItem[], options: LoadOptions = {}): void {
    const group: LoadGroup = { options, fileCount: items.length, filesLeft: items.length, failedUrls: [] };
    for (const item of items) {
      if (this.contents.has(item.url)) group.filesLeft--;
      else this.request(item).groups.push(group);
    }
    this.changedGroups.add(group);
    this.scheduleNotify();
    this.startRequests();
  }

  /** Where a file lies. A browser that has kept one of an earlier package is asked for another address. */
  pathOf(url: string): string {
    return HAS_SCHEME_OR_ROOT.test(url) ? url : this.root + url + (globalThis.packageVersion ?? '');
  }

  /** What was loaded from a url, in the form that was asked for; null if nothing was. */
  get<Content>(url: string): Content | null {
    return (this.contents.get(url) as Content | undefined) ?? null;
  }

  /** Forgets a file, also one that is on its way. A picture that is still shown somewhere stays there. */
  release(url: string): void {
    const pendingFile = this.pendingFiles.get(url);
    if (pendingFile) pendingFile.isReleased = true;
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

  private request(item: FileItem): PendingFile {
    const pendingFile = this.pendingFiles.get(item.url);
    if (pendingFile) {
      pendingFile.isReleased = false;
      return pendingFile;
    }
    const newFile = { item, groups: [], isReleased: false };
    this.pendingFiles.set(item.url, newFile);
    const priority = priorityOf(item);
    const index = this.queue.findIndex((other) => priorityOf(other) > priority);
    this.queue.splice(index < 0 ? this.queue.length : index, 0, item);
    return newFile;
  }

  private startRequests(): void {
    while (this.activeRequests < MAX_ACTIVE_REQUESTS && this.queue.length > 0) {
      const item = this.queue.shift()!;
      this.activeRequests++;
      this.requestFile(item, (content, reason) => {
        this.activeRequests--;
        this.finishRequest(item, content, reason);
        this.startRequests();
      });
    }
  }

  private requestFile(item: FileItem, callback: FileCallback<unknown>): void {
    const path = this.pathOf(item.url);
    if (item.type === 'picture') this.source.picture(path, callback);
    else this.source.bytes(path, (bytes, reason) => callback(...parseContent(item, bytes, reason)));
  }

  private finishRequest({ url }: FileItem, content: unknown, reason: unknown): void {
    const { groups, isReleased } = this.pendingFiles.get(url)!;
    this.pendingFiles.delete(url);
    const hasFailed = content === null;
    if (hasFailed) {
      console.error('cannot load', url, reason);
      this.unreportedFailures.push(url);
    } else if (!isReleased) this.contents.set(url, content);
    for (const group of groups) {
      group.filesLeft--;
      if (hasFailed) group.failedUrls.push(url);
      this.changedGroups.add(group);
    }
    this.scheduleNotify();
  }

  private scheduleNotify(): void {
    interfaceClock.frameOnce(1, this, this.notify);
    setTimeout(this.notify);
  }

  private readonly notify = (): void => {
    interfaceClock.clear(this, this.notify);
    while (this.unreportedFailures.length > 0) this.events.send('error', this.unreportedFailures.shift());
    for (const group of this.changedGroups) {
      this.changedGroups.delete(group);
      const { options, fileCount, filesLeft, failedUrls } = group;
      if (options.owner && isDisposed(options.owner)) continue;
      try {
        options.onProgress?.(fileCount > 0 ? (fileCount - filesLeft) / fileCount : 1);
        if (filesLeft === 0) options.done?.(failedUrls);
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

function parseContent(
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
