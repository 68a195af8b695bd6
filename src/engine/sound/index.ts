export * from './SoundOutput.ts';
export * from './SoundPlayer.ts';
