import type { Art, PartSource } from '#kit';
import { mistyMountains, picture, pinnedCenter } from '#kit';
import { ink } from './palette.ts';

const mountains: Art = mistyMountains(ink, 3);

/** The background of all full-screen windows of this game. */
export const mountainPainting: PartSource = picture(mountains, { x: -160, ...pinnedCenter });
