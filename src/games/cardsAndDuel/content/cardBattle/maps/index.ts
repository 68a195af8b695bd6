import { cardMap } from './cardMap.ts';
import { cave } from './cave.ts';
import { desert } from './desert.ts';
import { forest } from './forest.ts';
import { meadow } from './meadow.ts';
import { snowfield } from './snowfield.ts';

/** The index of a map is its id. */
export const cardMaps = [meadow, forest, desert, snowfield, cave].map((plan, id) => cardMap(id, plan));
