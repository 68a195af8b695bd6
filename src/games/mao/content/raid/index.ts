import type { ComponentSource } from '#kit';
import { shootGameWnd } from './shootGameWnd.ts';

/** Raid maps, fighters, shots and the screens of a raid. */
export const raidComponents: ComponentSource[] = [shootGameWnd];
export const raidPictures = {};
