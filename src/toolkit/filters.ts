import type { Filter } from 'pixi.js';
import { ColorMatrixFilter } from 'pixi.js';
import { AdjustmentFilter } from 'pixi-filters/adjustment';
import { GlowFilter } from 'pixi-filters/glow';
import type { DisplayObject } from '#engine';

/** Four rows, for red, green, blue and alpha. Each has a factor for each of these channels and an offset. */
export type ColorMatrix = ColorMatrixFilter['matrix'];

/** Describes a filter as plain data. The renderer's filter is created only in a browser, so this also works in Node. */
export type FilterData =
  | { readonly kind: 'matrix'; readonly matrix: ColorMatrix }
  | { readonly kind: 'glow'; readonly color: number; readonly blur: number }
  | {
      readonly kind: 'adjust';
      readonly brightness?: number;
      readonly contrast?: number;
      readonly saturation?: number;
    };

export const GREY_FILTER: FilterData = {
  kind: 'matrix',
  matrix: [
    0.3086, 0.6094, 0.082, 0, 0, 0.3086, 0.6094, 0.082, 0, 0, 0.3086, 0.6094, 0.082, 0, 0, 0, 0, 0, 1, 0,
  ],
};

/** Replaces all filters of an object. */
export function setFilters(object: DisplayObject, filters: readonly FilterData[]): void {
  if ('document' in globalThis) object.filters = filters.map(createFilter);
}

function createFilter(source: FilterData): Filter {
  switch (source.kind) {
    case 'matrix': {
      const filter = new ColorMatrixFilter();
      filter.matrix = source.matrix;
      return filter;
    }
    case 'glow':
      return new GlowFilter({ color: source.color, distance: source.blur, outerStrength: 2, quality: 0.2 });
    case 'adjust':
      return new AdjustmentFilter({
        brightness: 1 + (source.brightness ?? 0),
        contrast: 1 + (source.contrast ?? 0),
        saturation: 1 + (source.saturation ?? 0),
      });
  }
}
