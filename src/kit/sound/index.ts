export * as sfx from './effect/index.ts';
export * as music from './music/index.ts';
export * from './sounds.ts';
