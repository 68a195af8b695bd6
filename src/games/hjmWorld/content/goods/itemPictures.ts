/*
 * Draws a picture for each mineral by using its form to choose a drawing function and passing that
 * function the mineral's colour. The position in `minerals` gives the number in the key: the ninth
 * entry, a gem, becomes "ks_9", so reordering that list moves pictures to other keys.
 */
import type { Art, Color } from '#kit';
import { art, box, darker, gemStone, icon, lighter, line, moved, outlined, path } from '#kit';
import type { Mineral } from './minerals.ts';
import { minerals, withNumberedKeys } from './minerals.ts';

const ICON_SIZE = 72;

const lumpIcon = (color: Color): Art =>
  art(
    ICON_SIZE,
    ICON_SIZE,
    path('M8 44 L18 20 L42 12 L62 28 L64 50 L44 62 L18 60z', color, outlined) +
      path('M44 60 L40 36 L61 29 L62 49z', darker(color, 0.2)) +
      path('M20 22 L41 15 L52 24 L38 34 L20 32z', lighter(color, 0.35)),
  );

const ingotIcon = (color: Color): Art =>
  art(
    ICON_SIZE,
    ICON_SIZE,
    moved(
      0,
      4,
      path('M6 50 L16 24 H56 L66 50z', darker(color, 0.18), outlined) +
        path('M16 24 L22 12 H50 L56 24z', lighter(color, 0.35), outlined) +
        box(20, 30, 26, 6, 3, lighter(color, 0.5)) +
        line('M14 45 H58', darker(color, 0.3), 4),
    ),
  );

/**
 * The type requires a function for each form, so a new form in `Mineral` doesn't compile until it
 * has one here.
 */
const iconByForm: Readonly<Record<Mineral['form'], (color: Color) => Art>> = {
  clod: lumpIcon,
  stone: lumpIcon,
  ingot: ingotIcon,
  gem: (color) => gemStone(color, ICON_SIZE),
};

/** The pictures of ores ("ks_1" to "ks_12") and food, by their names in the table of items. */
export const itemPictures: Record<string, Art> = {
  ...withNumberedKeys(
    'ks_',
    minerals.map(({ form: as, color }) => iconByForm[as](color)),
  ),
  rou: icon('noto:meat-on-bone', ICON_SIZE),
};
