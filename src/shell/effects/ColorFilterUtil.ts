import type { DisplayObject } from '#engine';
import type { ColorMatrix, FilterData } from '#toolkit';
import { GREY_FILTER, setFilters } from '#toolkit';

const randomBit = () => Math.floor(Math.random() * 2);

/** Colour filters for objects in games. */
export const ColorFilterUtil = {
  setGlowFilter(target: DisplayObject, color: number, blur = 5): void {
    setFilters(target, [{ kind: 'glow', color, blur }]);
  },

  /** Returns a filter that mixes the colours at random. */
  SetColorFilterRnd(): FilterData {
    const row = () => [randomBit(), randomBit(), randomBit(), randomBit(), randomBit()] as const;
    const matrix: ColorMatrix = [...row(), ...row(), ...row(), ...row()];
    return { kind: 'matrix', matrix };
  },

  /** Returns a filter that dims each colour: 0 removes it, 255 keeps it. */
  SetColorFilterByColor(a = 1, r = 0, g = 0, b = 0): FilterData {
    const [red, green, blue] = [r / 255, g / 255, b / 255];
    return {
      kind: 'matrix',
      matrix: [red, 0, 0, 0, 0, 0, green, 0, 0, 0, 0, 0, blue, 0, 0, 0, 0, 0, a, 0],
    };
  },

  getGrayFilter(): FilterData {
    return GREY_FILTER;
  },

  setColorAdjust(target: DisplayObject, brightness = 0, contrast = 0, saturation = 0): void {
    setFilters(target, [{ kind: 'adjust', brightness, contrast, saturation }]);
  },
};
