import { tree } from '#kit';
import { peak } from '../palette.ts';

/** Grows around the mountain's maps. */
export const borderTrees = [tree(peak, 'pine'), tree(peak, 'blossom', 1), tree(peak, 'pine', 1)];
