import { plans } from '../../raid/maps/index.ts';

/** Names of the raid maps. The index is the number of the map. */
export const mapNames = plans.map(({ name }) => name);
