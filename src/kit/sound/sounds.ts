import type { EffectSource } from './effect/Effect.ts';
import type { MusicSource } from './music/Music.ts';

export type SoundSource = EffectSource | MusicSource;

export interface SoundsSource {
  readonly content: 'sounds';
  /** The folder under "subpack2/sound/"; empty for sounds that all games share. */
  readonly folder: string;
  /** By file name. */
  readonly sounds: Readonly<Record<string, SoundSource>>;
}

/** The sounds of one game: the default export of a file in its `content/` folder. */
export function sounds(source: Omit<SoundsSource, 'content'>): SoundsSource {
  return { content: 'sounds', ...source };
}
