import { tree } from '#kit';
import { peak } from '../palette.ts';

/** Trees outside the maps of the mountain. */
export const borderTrees = [tree(peak, 'pine'), tree(peak, 'blossom', 1), tree(peak, 'pine', 1)];
