/*
 * Stores texts through the runtime's synchronous calls; a failed write is logged and returned as
 * false, while errors from reading or removing reach the caller.
 */
import type { Storage } from '#engine';
import type { MiniGameHost } from './MiniGameHost.ts';

export class HostStorage implements Storage {
  constructor(private readonly host: MiniGameHost) {}

  read(key: string): string | null {
    const text = this.host.getStorageSync(key);
    // An empty text reads as null, like a value that isn't a text.
    return typeof text === 'string' && text ? text : null;
  }

  write(key: string, text: string): boolean {
    try {
      this.host.setStorageSync(key, text);
      return true;
    } catch (error) {
      console.error('storage write refused', key, error);
      return false;
    }
  }

  remove(key: string): void {
    this.host.removeStorageSync(key);
  }
}
