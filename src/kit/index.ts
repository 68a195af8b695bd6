export * from './art/index.ts';
export * from './controls/index.ts';
export * from './describe.ts';
export * from './figures/index.ts';
export * from './maps/index.ts';
export * from './StyledPath.ts';
export * from './skiesByTimeOfDay.ts';
export * from './sound/index.ts';
