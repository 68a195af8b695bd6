import '../environment.ts';
import { TextureSource } from 'pixi.js';
import { isDisposed } from '../Handler.ts';
import { report } from '../report.ts';
import { interfaceClock } from '../time/clocks.ts';
import { DiskFiles } from './DiskFiles.ts';
import type { FileCallback, FileSource } from './FileSource.ts';
import { WebFiles } from './WebFiles.ts';

const MAX_PARALLEL_REQUESTS = 5;
const DEFAULT_FILE_PRIORITY = 1;
/** Matches urls that start with a scheme or a slash. `root` is not added to these urls. */
const ABSOLUTE_URL = /^([a-z][a-z\d+.-]*:|\/)/i;
const IS_WEB_PAGE = 'document' in globalThis;

declare global {
  /** URL of the folder that contains the package, with a slash at the end. Set by the page. */
  var packageFolder: string | undefined;
}

/** How to read a file: as bytes (also for sounds), text, parsed JSON, or a picture for the renderer. */
export type FileType = 'bytes' | 'text' | 'json' | 'picture' | 'sound';

export interface FileItem {
  readonly url: string;
  readonly type: FileType;
  /** A property that the JSON must have. Some servers send another JSON object if a file is missing. */
  readonly requiredJsonKey?: string;
  /** Lower numbers are loaded first. Default: 1. */
  readonly priority?: number;
}

export interface LoadOptions {
  /** When this object has been disposed, the callbacks are no longer called. */
  readonly owner?: object;
  /** Receives the share of files that have been loaded or have failed, from 0 to 1. */
  readonly onProgress?: (progress: number) => void;
  /** Called when every file has been loaded or has failed, with the urls of the failed ones. */
  readonly done?: (failedUrls: readonly string[]) => void;
}

interface LoadGroup {
  readonly options: LoadOptions;
  readonly fileCount: number;
  pendingFileCount: number;
  readonly failedUrls: string[];
}

interface PendingFile {
  /** A group that contains the file twice is listed twice. */
  readonly waitingGroups: LoadGroup[];
  /** Whether the file was released while loading. Its contents are then dropped. */
  isReleased: boolean;
}

/**
 * Loads files in groups and keeps their contents. Only a few files are loaded at the same time.
 *
 * Callbacks never run inside `load()`, even if all files are already loaded. They run in the next step, or earlier if
 * the page is idle.
 */
export class Loader {
  /** Prefix of all urls, except those with a scheme or a leading slash. */
  root = '';
  source: FileSource = IS_WEB_PAGE ? new WebFiles() : new DiskFiles();

  private readonly contents = new Map<string, unknown>();
  private readonly pendingFiles = new Map<string, PendingFile>();
  private readonly queue: FileItem[] = [];
  private activeRequests = 0;
  /** The groups whose callbacks `sendNotifications` must call. */
  private readonly changedGroups = new Set<LoadGroup>();

  /** Loads files as a group. Files that are already loaded are not requested again. */
  load(items: readonly FileItem[], options: LoadOptions = {}): void {
    const group: LoadGroup = { options, fileCount: items.length, pendingFileCount: 0, failedUrls: [] };
    for (const item of items) {
      const isLoaded = this.contents.has(item.url);
      if (isLoaded) continue;
      const pendingFile = this.enqueue(item);
      pendingFile.waitingGroups.push(group);
      group.pendingFileCount++;
    }
    // The group is also notified if all of its files are already loaded.
    this.changedGroups.add(group);
    this.scheduleNotifications();
    this.startRequests();
  }

  /** Returns the path of a file, including `packageFolder` and `root`. */
  pathOf(url: string): string {
    return ABSOLUTE_URL.test(url) ? url : (globalThis.packageFolder ?? '') + this.root + url;
  }

  /** Returns the contents of a file, or null if it is not loaded. `Content` must match the `FileType` of the file. */
  get<Content>(url: string): Content | null {
    return (this.contents.get(url) as Content | undefined) ?? null;
  }

  /** Frees the contents of a file, even if it is still loading. Objects that already show a picture keep it. */
  release(url: string): void {
    const pendingFile = this.pendingFiles.get(url);
    if (pendingFile) pendingFile.isReleased = true;
    const content = this.contents.get(url);
    if (content instanceof TextureSource) content.unload();
    this.contents.delete(url);
  }

  /** Adds a file to the queue, unless it is already pending. */
  private enqueue(item: FileItem): PendingFile {
    const pendingFile = this.pendingFiles.get(item.url);
    if (pendingFile) {
      // The file may have been released while it was loading, but now it is needed again.
      pendingFile.isReleased = false;
      return pendingFile;
    }
    const newFile = { waitingGroups: [], isReleased: false };
    this.pendingFiles.set(item.url, newFile);
    this.insertByPriority(item);
    return newFile;
  }

  /** Inserts a file before those that are less urgent. */
  private insertByPriority(item: FileItem): void {
    const priority = loadPriorityOf(item);
    const index = this.queue.findIndex((other) => loadPriorityOf(other) > priority);
    if (index < 0) this.queue.push(item);
    else this.queue.splice(index, 0, item);
  }

  private startRequests(): void {
    while (this.activeRequests < MAX_PARALLEL_REQUESTS && this.queue.length > 0) {
      const item = this.queue.shift()!;
      this.activeRequests++;
      this.requestFile(item, (content, reason) => {
        this.activeRequests--;
        this.finishRequest(item.url, content, reason);
        this.startRequests();
      });
    }
  }

  private requestFile(item: FileItem, callback: FileCallback<unknown>): void {
    const path = this.pathOf(item.url);
    if (item.type === 'picture') {
      this.source.readPicture(path, callback);
      return;
    }
    this.source.readBytes(path, (bytes, reason) => {
      if (bytes) parseAndPassOn(item, bytes, callback);
      else callback(null, reason);
    });
  }

  /** Keeps the content of a file, or records a failure if it is null. */
  private finishRequest(url: string, content: unknown, reason: unknown): void {
    const { waitingGroups, isReleased } = this.pendingFiles.get(url)!;
    this.pendingFiles.delete(url);
    if (content === null) this.recordFailure(url, waitingGroups, reason);
    else if (!isReleased) this.contents.set(url, content);
    for (const group of waitingGroups) {
      group.pendingFileCount--;
      this.changedGroups.add(group);
    }
    this.scheduleNotifications();
  }

  private recordFailure(url: string, waitingGroups: readonly LoadGroup[], reason: unknown): void {
    this.source.skipCacheOnce?.(this.pathOf(url));
    console.error('cannot load', url, reason);
    for (const group of waitingGroups) group.failedUrls.push(url);
  }

  /**
   * Runs `sendNotifications` in the next step or when the page is idle. The later one of the two calls finds nothing to
   * do.
   */
  private scheduleNotifications(): void {
    interfaceClock.frameOnce(1, this, this.sendNotifications);
    setTimeout(this.sendNotifications);
  }

  private readonly sendNotifications = (): void => {
    interfaceClock.clear(this, this.sendNotifications);
    for (const group of this.changedGroups) {
      this.changedGroups.delete(group);
      try {
        notifyGroup(group);
      } catch (error) {
        report(error);
      }
    }
  };
}

export const loader = new Loader();

function loadPriorityOf(item: FileItem): number {
  return item.priority ?? DEFAULT_FILE_PRIORITY;
}

function notifyGroup({ options, fileCount, pendingFileCount, failedUrls }: LoadGroup): void {
  if (options.owner && isDisposed(options.owner)) return;
  options.onProgress?.(fileCount > 0 ? (fileCount - pendingFileCount) / fileCount : 1);
  if (pendingFileCount === 0) options.done?.(failedUrls);
}

/** Passes the contents of a file to the callback, or an error if the bytes are damaged. */
function parseAndPassOn(item: FileItem, bytes: Uint8Array, callback: FileCallback<unknown>): void {
  let content: unknown;
  try {
    content = parseContent(item, bytes);
  } catch (error) {
    callback(null, error);
    return;
  }
  // Outside of `try`, because errors of the callback are not errors of the file.
  callback(content);
}

/** Converts the bytes of a file to its type. Throws an error if they are damaged. */
function parseContent({ type, requiredJsonKey }: FileItem, bytes: Uint8Array): unknown {
  if (type === 'bytes' || type === 'sound') return bytes;
  const text = new TextDecoder().decode(bytes);
  if (type === 'text') return text;
  const content: object = JSON.parse(text);
  if (requiredJsonKey && !(requiredJsonKey in content))
    throw new Error(`no ${requiredJsonKey} in ${text.slice(0, 100)}`);
  return content;
}
