import { DOMAdapter } from 'pixi.js';
import { loader, soundPlayer } from '#engine';
import { guarded } from '#platform/guarded';
import { createCanvas } from './canvases.ts';
import { HostFiles } from './HostFiles.ts';
import { HostSounds } from './HostSounds.ts';
import type { MiniGameHost } from './MiniGameHost.ts';

/** Connects the engine to the runtime: files, sounds and canvases. */
export function tieEngine(runtime: MiniGameHost): void {
  const host = guarded(runtime);
  loader.source = new HostFiles(host);
  DOMAdapter.set({
    ...DOMAdapter.get(),
    // Some runtimes reject an undefined size.
    createCanvas: (width = 1, height = 1) => Object.assign(createCanvas(host), { width, height }),
  });
  soundPlayer.useOutput(new HostSounds(host));
}
