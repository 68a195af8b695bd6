import type { Instrument } from './instruments.ts';

/** Music as notes; the builder has it played. */
export interface MusicSource {
  readonly kind: 'music';
  /** Beats a minute. */
  readonly tempo: number;
  readonly beats: number;
  /** Whether it goes round: its end then rings on into its beginning. */
  readonly loop: boolean;
  readonly parts: readonly Part[];
  /** Decibels against other music. */
  readonly gain: number;
}

/** What one instrument plays. */
export interface Part {
  readonly instrument: Instrument | 'drums';
  /** The length of the pattern, which is repeated to the end of the piece. */
  readonly beats: number;
  readonly notes: readonly Note[];
  /** From 0 to 1. */
  readonly volume: number;
  /** From -1, left, to 1, right. */
  readonly pan: number;
  /** How far away it stands, from 0 to 1. */
  readonly reverb: number;
}

export interface Note {
  /** In beats from the beginning. */
  readonly at: number;
  readonly beats: number;
  /** In semitones; 60 is the middle C. */
  readonly pitch: number;
  /** From 0 to 1. */
  readonly strength: number;
}

export interface MusicOptions {
  readonly tempo: number;
  readonly parts: readonly Part[];
  /** The longest part's length if left out. */
  readonly beats?: number;
  /** False for a jingle, which ends. */
  readonly loop?: boolean;
  /** Where the second half of each beat begins: 0.5 is straight, 0.66 swings. */
  readonly swing?: number;
  readonly gain?: number;
}

/**
 * A piece written by hand:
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

/** The pattern again and again until the end, swinging. */
function repeatPattern(part: Part, beats: number, swing: number): Part {
  const notes: Note[] = [];
  for (let start = 0; start < beats; start += part.beats) {
    for (const note of part.notes) {
      const at = start + note.at;
      if (at < beats) notes.push({ ...note, at: withSwing(at, swing) });
    }
  }
  return { ...part, beats, notes };
}

function withSwing(at: number, swing: number): number {
  const beat = Math.floor(at);
  const beatShare = at - beat;
  return beat + (beatShare < 0.5 ? beatShare * 2 * swing : swing + (beatShare - 0.5) * 2 * (1 - swing));
}
