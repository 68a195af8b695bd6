export * from './art/index.ts';
export * from './describe.ts';
