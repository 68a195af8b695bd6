import type { SheetFormat } from '../draw/drawSheets.ts';
import type { SoundFormat } from '../sound/encode.ts';

/** File types and quality of the content in a package. */
export interface ContentFormat {
  readonly sheets: SheetFormat;
  readonly sounds: readonly SoundFormat[];
}

/** Sharp on screens that are 1080 pixels high. The design has a height of 720. */
export const highQualityFormat: ContentFormat = {
  sheets: { type: 'webp', resolution: 1.5 },
  sounds: ['mp3', 'ogg'],
};

/** For tests, which use small pages. Fewer pixels and shorter files save time. */
export const lowQualityFormat: ContentFormat = {
  sheets: { type: 'webp', resolution: 0.5 },
  sounds: ['small.mp3'],
};

/** For mini-game packages, whose size is limited. The difference is not noticeable on a phone. */
export const miniGameFormat: ContentFormat = {
  sheets: { type: 'png', resolution: 1.125 },
  sounds: ['small.mp3'],
};
