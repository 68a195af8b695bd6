export * from './Body.ts';
export * from './curve.ts';
export * from './figures.ts';
export * from './Move.ts';
export type * from './person/PersonLook.ts';
export * from './person/person.ts';
export * from './sea/fish.ts';
