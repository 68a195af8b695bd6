/*
 * Builds the camp's trees and shrub from one palette: the camp colours with the leaf colour
 * replaced.
 */
import { bush, tree } from '#kit';
import { camp } from '../../palette.ts';

const plantPalette = { ...camp, leaf: '#6fa04a' } as const;

export const tallTree = tree(plantPalette, 'round', 1);
export const smallTree = tree(plantPalette, 'round', 4);
export const pine = tree(plantPalette, 'pine', 2);
export const shrub = bush(plantPalette, 1);
