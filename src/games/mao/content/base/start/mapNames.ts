import { plans } from '../../raid/maps/index.ts';

/** The places for raids, in their order. */
export const mapNames = plans.map(({ name }) => name);
