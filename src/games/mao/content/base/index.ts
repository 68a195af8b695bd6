import { campArrow, campMap } from './camp/campMap.ts';
import { equipmentWnd } from './equipment/equipmentWnd.ts';
import { homeWnd } from './home/homeWnd.ts';
import { gunShopWnd } from './shop/gunShopWnd.ts';
import { mapWnd } from './start/mapWnd.ts';

/** The home window, its map and the windows that belong to the base. */
export const baseComponents = [homeWnd, campMap, campArrow, mapWnd, gunShopWnd, equipmentWnd];
