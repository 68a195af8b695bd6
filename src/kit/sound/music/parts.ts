import { readCells } from './cells.ts';
import type { Chord } from './harmony.ts';
import { pitchClass, voicing } from './harmony.ts';
import type { Drum, Instrument } from './instruments.ts';
import { DRUMS } from './instruments.ts';
import type { Note, Part } from './Music.ts';

export interface PartOptions {
  readonly volume?: number;
  readonly pan?: number;
  readonly reverb?: number;
  /** The default is half a beat. */
  readonly beatsPerCell?: number;
  /** How much of its time a note sounds: 1 is legato, 0.5 is staccato. */
  readonly lengthShare?: number;
}

const NORMAL_STRENGTH = 0.7;
const ACCENT_STRENGTH = 0.92;

/** Describes what an instrument plays, with default values for missing options. */
export function part(
  instrument: Part['instrument'],
  beats: number,
  notes: readonly Note[],
  { volume = 0.7, pan = 0, reverb = 0.35 }: PartOptions = {},
): Part {
  return { instrument, beats, notes, volume, pan, reverb };
}

/** Returns the pitch for a name in a pattern. */
type PitchReader = (name: string) => number;

/**
 * Plays the pattern once with each reader. To play it once per chord, pass a reader for each chord, which turns the names
 * in the pattern into pitches of that chord.
 */
function playCells(
  instrument: Instrument,
  pattern: string,
  pitchReaders: readonly PitchReader[],
  options: PartOptions,
): Part {
  const { beatsPerCell = 0.5, lengthShare = 0.95 } = options;
  const { notes: cellNotes, cellCount } = readCells(pattern);
  const notes = pitchReaders.flatMap((pitchOf, index) =>
    cellNotes.flatMap(({ at, cells, names, isAccented }) =>
      names.map((name) => ({
        at: (index * cellCount + at) * beatsPerCell,
        beats: cells * beatsPerCell * lengthShare,
        pitch: pitchOf(name),
        strength: isAccented ? ACCENT_STRENGTH : NORMAL_STRENGTH,
      })),
    ),
  );
  return part(instrument, pitchReaders.length * cellCount * beatsPerCell, notes, options);
}

/**
 * Plays written notes: `melody('flute', 'g4 - a c5 | d - c a4')`. A note without a number stays in the octave of the
 * note before.
 */
export function melody(instrument: Instrument, writtenNotes: string, options: PartOptions = {}): Part {
  let octave = 4;
  /** Expects the notes in order, because it remembers the last octave. */
  const nextPitch = (name: string) => {
    const [, note = name, digit] = /^(\D+)(\d?)$/.exec(name) ?? [];
    if (digit) octave = Number(digit);
    return (octave + 1) * 12 + pitchClass(note);
  };
  return playCells(instrument, writtenNotes, [nextPitch], options);
}

export interface ChordOptions extends PartOptions {
  /** The chords are built upwards from this pitch. */
  readonly lowestPitch?: number;
}

/**
 * Plays a pattern over the chords: '0 . 1+2 .'. A number is a note of the chord: 0 is the lowest one above `lowestPitch`,
 * 1 the next.
 */
export function playPattern(
  instrument: Instrument,
  chords: readonly Chord[],
  pattern: string,
  options: ChordOptions = {},
): Part {
  const pitchReaders = chords.map((chord): PitchReader => {
    const tones = voicing(chord, options.lowestPitch ?? 55, 9);
    return (name) => tones[+name]!;
  });
  return playCells(instrument, pattern, pitchReaders, options);
}

/** The lowest string of a bass guitar, E. */
const LOWEST_BASS_PITCH = 28;

/**
 * Plays a bass pattern over the chords: 'r . f . r . o f'. `r` is the root, `t` the third, `f` the fifth, `o` the
 * octave and `b` the fifth below the root.
 */
export function bass(
  instrument: Instrument,
  chords: readonly Chord[],
  pattern: string,
  options: PartOptions = {},
): Part {
  const pitchReaders = chords.map((chord): PitchReader => {
    const semitonesAboveLowest = (chord[0]! - LOWEST_BASS_PITCH + 120) % 12;
    const root = LOWEST_BASS_PITCH + semitonesAboveLowest;
    // A chord of two notes has no third.
    const fifth = chord[chord.length > 2 ? 2 : 1]! - chord[0]!;
    const steps: Readonly<Record<string, number>> = {
      r: 0,
      t: chord[1]! - chord[0]!,
      f: fifth,
      o: 12,
      b: fifth - 12,
    };
    return (name) => root + steps[name]!;
  });
  return playCells(instrument, pattern, pitchReaders, { lengthShare: 0.85, reverb: 0.1, ...options });
}

export type DrumPattern = Readonly<Partial<Record<Drum, string>>>;

const DRUM_KEYS: Readonly<Record<string, number>> = DRUMS;
const STRENGTH_BY_STROKE: Readonly<Record<string, number>> = { X: 0.95, x: 0.72, o: 0.42 };

/**
 * `drums({ kick: 'x...x...', hat: '..x.' })`: a character is a quarter of a beat. `X` is loud, `x` normal, `o` soft,
 * and `.` silent. Short rows are repeated.
 */
export function drums(pattern: DrumPattern, options: PartOptions = {}): Part {
  const { beatsPerCell = 0.25 } = options;
  // Spaces and bar lines only make the text easier to read.
  const rows = Object.entries(pattern).map(([drum, text]) => ({ drum, strokes: text.replace(/[\s|]/g, '') }));
  const cellCount = Math.max(...rows.map(({ strokes }) => strokes.length));
  const notes: Note[] = [];
  for (const { drum, strokes } of rows) {
    for (let cell = 0; cell < cellCount; cell++) {
      // A short row starts again.
      const stroke = strokes[cell % strokes.length]!;
      const strength = STRENGTH_BY_STROKE[stroke];
      if (strength === undefined) continue;
      notes.push({ at: cell * beatsPerCell, beats: beatsPerCell, pitch: DRUM_KEYS[drum]!, strength });
    }
  }
  return part('drums', cellCount * beatsPerCell, notes, { reverb: 0.15, ...options });
}
