import { DOMAdapter } from 'pixi.js';
import { loader, soundPlayer } from '#engine';
import { guarded } from '#platform/guarded';
import { HostFiles } from './HostFiles.ts';
import { HostSounds } from './HostSounds.ts';
import type { MiniGameHost } from './MiniGameHost.ts';

/** Lets the engine read, play and draw through the runtime. */
export function tieEngine(runtime: MiniGameHost): void {
  const host = guarded(runtime);
  loader.source = new HostFiles(host);
  DOMAdapter.set({
    ...DOMAdapter.get(),
    // A missing size is no number for every runtime.
    createCanvas: (width = 1, height = 1) => Object.assign(host.createCanvas(), { width, height }),
  });
  soundPlayer.useOutput(new HostSounds(host));
}
