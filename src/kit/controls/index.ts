export * from './bars.ts';
export * from './buttons.ts';
export * from './choices.ts';
export * from './counters.ts';
export * from './cover.ts';
export * from './joystick.ts';
export * from './letters.ts';
export * from './windows.ts';
