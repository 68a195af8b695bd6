export * from './Effect.ts';
export * from './layers.ts';
export * from './presets/index.ts';
