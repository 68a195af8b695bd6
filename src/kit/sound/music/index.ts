export * from './instruments.ts';
export * from './jingles.ts';
export * from './Music.ts';
export * from './musicStyle.ts';
export * from './parts.ts';
export * from './styles.ts';
