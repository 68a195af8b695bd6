export * from './blocksOf.ts';
export * from './evenly.ts';
export * from './woods.ts';
