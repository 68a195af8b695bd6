import { loader, soundPlayer, useStorage } from '#engine';
import { HostFiles } from './HostFiles.ts';
import { HostSounds } from './HostSounds.ts';
import { HostStorage } from './HostStorage.ts';
import type { MiniGameHost } from './MiniGameHost.ts';

/** Lets the engine read, store and play through the runtime. */
export function tieEngine(host: MiniGameHost): void {
  loader.source = new HostFiles(host);
  useStorage(new HostStorage(host));
  soundPlayer.useOutput(new HostSounds(host));
}
