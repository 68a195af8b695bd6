export * from './blocksOf.ts';
export * from './evenly.ts';
export * from './farFrom.ts';
export * from './patch.ts';
export * from './pond.ts';
export * from './stand.ts';
export * from './together.ts';
export * from './woods.ts';
