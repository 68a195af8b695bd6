import type { SheetFormat } from '../draw/drawSheets.ts';
import type { SoundFormat } from '../sound/encode.ts';

/** File types and quality of the content in a package. */
export interface ContentFormat {
  readonly sheetFormat: SheetFormat;
  readonly soundFormats: readonly SoundFormat[];
}

/** Sharp on screens that are 1080 pixels high. The design has a height of 720. */
export const highQualityFormat: ContentFormat = {
  sheetFormat: { type: 'webp', resolution: 1.5 },
  soundFormats: ['mp3', 'ogg'],
};

/** For tests, which use small pages. Fewer pixels and shorter files save time. */
export const lowQualityFormat: ContentFormat = {
  sheetFormat: { type: 'webp', resolution: 0.5 },
  soundFormats: ['small.mp3'],
};

/** For mini-game packages, whose size is limited. The difference is not noticeable on a phone. */
export const miniGameFormat: ContentFormat = {
  sheetFormat: { type: 'png', resolution: 1.125 },
  soundFormats: ['small.mp3'],
};
