import type { Instrument } from './instruments.ts';

/** Music as notes. The builder turns it into a sound file. */
export interface MusicSource {
  readonly kind: 'music';
  /** Beats per minute. */
  readonly tempo: number;
  readonly beats: number;
  /** Whether the music repeats. The last notes then fade out over its beginning. */
  readonly loop: boolean;
  readonly parts: readonly Part[];
  /** Decibels relative to other music. */
  readonly gain: number;
}

/** The notes of one instrument. */
export interface Part {
  readonly instrument: Instrument | 'drums';
  /** Length of the notes' pattern, which is repeated until the end of the piece. */
  readonly beats: number;
  readonly notes: readonly Note[];
  /** From 0 to 1. */
  readonly volume: number;
  /** From -1, left, to 1, right. */
  readonly pan: number;
  /** From 0 to 1. */
  readonly reverb: number;
}

export interface Note {
  /** Number of beats between the start of the piece and this note. */
  readonly startBeat: number;
  readonly beats: number;
  /** In semitones; 60 is middle C. */
  readonly pitch: number;
  /** From 0 to 1. */
  readonly strength: number;
}

export interface MusicOptions {
  readonly tempo: number;
  readonly parts: readonly Part[];
  /** By default, the length of the longest part. */
  readonly beats?: number;
  /** Whether the piece repeats. False for jingles. */
  readonly loop?: boolean;
  /** Where the second half of each beat starts: 0.5 is straight, 0.66 swings. */
  readonly swing?: number;
  readonly gain?: number;
}

/**
 * Creates music from written notes:
 *
 *     piece({
 *       tempo: 96,
 *       parts: [
 *         melody('flute', 'g4 - a c5 | d - c a4 | g - e g | a - - .'),
 *         melody('nylon guitar', 'c3 g e g | f a c4 a3 | a e c e | g b d b'),
 *         drums({ kick: 'x.......x.......', shaker: 'x.x.' }),
 *       ],
 *     })
 */
export function piece(options: MusicOptions): MusicSource {
  const { tempo, parts, loop = true, swing = 0.5, gain = 0 } = options;
  const beats = options.beats ?? Math.max(...parts.map((part) => part.beats));
  return {
    kind: 'music',
    tempo,
    beats,
    loop,
    gain,
    parts: parts.map((part) => repeatPattern(part, beats, swing)),
  };
}

/** Repeats a part's pattern until the end of the piece, with swing. */
function repeatPattern(part: Part, beats: number, swing: number): Part {
  const notes: Note[] = [];
  for (let start = 0; start < beats; start += part.beats) {
    for (const note of part.notes) {
      const startBeat = start + note.startBeat;
      if (startBeat < beats) notes.push({ ...note, startBeat: withSwing(startBeat, swing) });
    }
  }
  return { ...part, beats, notes };
}

/** Moves a note so that the second half of its beat starts at `swing` instead of 0.5. */
function withSwing(startBeat: number, swing: number): number {
  const beat = Math.floor(startBeat);
  const beatShare = startBeat - beat;
  if (beatShare < 0.5) return beat + beatShare * 2 * swing;
  return beat + (swing + (beatShare - 0.5) * 2 * (1 - swing));
}
