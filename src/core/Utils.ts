/*
 * Merges the exports of the helper modules into one object, where a later spread would replace an
 * earlier export of the same name.
 */
import { DateUtil } from './DateUtil.ts';
import * as calendar from './utils/calendar.ts';
import * as chance from './utils/chance.ts';
import { copyProps } from './utils/copyProps.ts';
import * as geometry from './utils/geometry.ts';
import { getColorFilter } from './utils/getColorFilter.ts';
import { postAppId } from './utils/postAppId.ts';
import * as texts from './utils/texts.ts';

/** Helper functions for all games. They are grouped into the files in `utils/`. */
export const Utils = {
  ...calendar,
  ...chance,
  ...geometry,
  ...texts,
  copyProps,
  getColorFilter,
  postAppId,

  // As a getter, it asks `DateUtil` at each read instead of keeping the time of module loading.
  get Now(): number {
    return DateUtil.getCrtTime();
  },

  get isWXMiniGame(): boolean {
    return 'wx' in globalThis;
  },
};
