import type { SheetFormat } from '../draw/drawSheets.ts';
import type { SoundFormat } from '../sound/encode.ts';

/** In what form a package carries its content. */
export interface ContentFormat {
  readonly sheets: SheetFormat;
  readonly sounds: readonly SoundFormat[];
}

/** Sharp on a screen of 1080 lines, which shows 720 design pixels. */
export const fullFormat: ContentFormat = {
  sheets: { type: 'webp', resolution: 1.5 },
  sounds: ['mp3', 'ogg'],
};

/** For tests, which play on small pages: every pixel and every second of music takes its time. */
export const smallFormat: ContentFormat = {
  sheets: { type: 'webp', resolution: 0.5 },
  sounds: ['small.mp3'],
};

/** For the packages of mini-games, which may weigh little: on a phone nobody sees or hears the difference. */
export const miniGameFormat: ContentFormat = {
  sheets: { type: 'png', resolution: 1.125 },
  sounds: ['small.mp3'],
};
