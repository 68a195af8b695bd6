import { desertVillage } from './desertVillage.ts';
import { harbour } from './harbour.ts';
import { raidMap } from './raidMap.ts';
import { ruinedCity } from './ruinedCity.ts';
import { snowBase } from './snowBase.ts';

/** The index is the number of the map. */
export const plans = [desertVillage, harbour, snowBase, ruinedCity] as const;

export const raidMaps = plans.map((plan, id) => raidMap(id, plan));
