import type { Art, ComponentSource } from '#kit';
import { component, groundTile, picture } from '#kit';
import { campus } from '../palette.ts';

const ground = picture(groundTile(campus, 'tiles'), { width: 1280, height: 720, tiled: true });

/** Maps, people, boxes and the screens of a run. */
export const runComponents: ComponentSource[] = [
  component('GameWnd', 1280, 720, { id: 'nayu89', parts: [ground] }),
  component('GameWndDb', 1280, 720, { parts: [ground] }),
];
export const runPictures: Readonly<Record<string, Art>> = {};
