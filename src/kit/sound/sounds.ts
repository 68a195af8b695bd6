import type { EffectSource } from './effect/Effect.ts';
import type { MusicSource } from './music/Music.ts';

export type SoundSource = EffectSource | MusicSource;

export interface SoundFolderSource {
  readonly content: 'sounds';
  /** Folder in "subpack2/sound/". Empty for sounds that all games share. */
  readonly folder: string;
  /** The sounds, by file name. */
  readonly sounds: Readonly<Record<string, SoundSource>>;
}

/** Describes the sounds of a game. A file in the game's `content/` folder exports them as its default. */
export function sounds(source: Omit<SoundFolderSource, 'content'>): SoundFolderSource {
  return { content: 'sounds', ...source };
}
