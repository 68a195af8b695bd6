export * from './Body.ts';
export * from './Rope.ts';
export * from './units.ts';
export * from './World.ts';
