import { bush, tree } from '#kit';
import { camp } from '../../palette.ts';

const leaves = { ...camp, leaf: '#6fa04a' } as const;

export const tallTree = tree(leaves, 'round', 1);
export const smallTree = tree(leaves, 'round', 4);
export const pine = tree(leaves, 'pine', 2);
export const shrub = bush(leaves, 1);
