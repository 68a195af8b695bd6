import { DOMAdapter } from 'pixi.js';
import { loader, soundPlayer } from '#engine';
import { guarded } from '#platform/guarded';
import { PlatformType } from '#platform/PlatformType';
import { detectRuntime } from '#platform/runtime/detectRuntime';
import { createCanvas } from './canvases.ts';
import { HostFiles } from './HostFiles.ts';
import { HostSounds } from './HostSounds.ts';
import type { MiniGameHost } from './MiniGameHost.ts';

/** Huawei's runtime plays at most this number of sounds at the same time, including the music. */
const MAX_HUAWEI_SOUNDS = 5;

/** Connects the engine to the runtime: files, sounds and canvases. */
export function tieEngine(runtime: MiniGameHost): void {
  const host = guarded(runtime);
  loader.source = new HostFiles(host);
  DOMAdapter.set({
    ...DOMAdapter.get(),
    // Some runtimes reject an undefined size.
    createCanvas: (width = 1, height = 1) => Object.assign(createCanvas(host), { width, height }),
  });
  const isHuawei = detectRuntime()?.platform === PlatformType.HwRpk;
  soundPlayer.useOutput(new HostSounds(host, isHuawei ? MAX_HUAWEI_SOUNDS : undefined));
}
