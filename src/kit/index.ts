export * from './art/Art.ts';
export * from './describe.ts';
