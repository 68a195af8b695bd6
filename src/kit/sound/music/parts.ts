import type { Chord } from './harmony.ts';
import { pitchClass, voicing } from './harmony.ts';
import type { Drum, Instrument } from './instruments.ts';
import { DRUMS } from './instruments.ts';
import type { Note, Part } from './Music.ts';
import type { NotePattern } from './readPattern.ts';
import { readPattern } from './readPattern.ts';

export interface PartOptions {
  readonly volume?: number;
  readonly pan?: number;
  readonly reverb?: number;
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

export interface PatternSource extends PartOptions {
  readonly instrument: Instrument;
  readonly pattern: NotePattern;
}

/** Plays a pattern once with each reader, so that its names can stand for other pitches each time. */
function playRounds(source: PatternSource, pitchReaders: readonly PitchReader[]): Part {
  const { lengthShare = 0.95 } = source;
  const pattern = readPattern(source.pattern);
  const notes: Note[] = [];
  for (const [round, readPitch] of pitchReaders.entries()) {
    const roundStart = round * pattern.beats;
    for (const { at, beats, names, isAccented } of pattern.notes) {
      const strength = isAccented ? ACCENT_STRENGTH : NORMAL_STRENGTH;
      const timing = { at: roundStart + at, beats: beats * lengthShare };
      for (const name of names) notes.push({ ...timing, pitch: readPitch(name), strength });
    }
  }
  return part(source.instrument, pitchReaders.length * pattern.beats, notes, source);
}

/**
 * Plays written notes: `melody('flute', 'g4 - a c5 | d - c a4')`. A note without a number stays in the octave of the
 * note before.
 */
export function melody(instrument: Instrument, writtenNotes: string, options: PartOptions = {}): Part {
  const source = { ...options, instrument, pattern: writtenNotes };
  return playRounds(source, [createNoteReader()]);
}

/** Returns a function that reads the notes of a melody in their order: "g4", then "a" in the same octave. */
function createNoteReader(): PitchReader {
  let octave = 4;
  return (name) => {
    const note = name.replace(/\d$/, '');
    const octaveDigit = name.slice(note.length);
    if (octaveDigit) octave = Number(octaveDigit);
    return (octave + 1) * 12 + pitchClass(note);
  };
}

export interface ChordPatternSource extends PatternSource {
  /** The chords are built upwards from this pitch. */
  readonly lowestPitch?: number;
}

/**
 * Plays a pattern over the chords: '0 . 1+2 .'. A number is a note of the chord: 0 is the lowest one above `lowestPitch`,
 * 1 the next.
 */
export function playPattern(chords: readonly Chord[], source: ChordPatternSource): Part {
  const pitchReaders = chords.map((chord): PitchReader => {
    const tones = voicing(chord, source.lowestPitch ?? 55, 9);
    return (name) => tones[+name]!;
  });
  return playRounds(source, pitchReaders);
}

/** The lowest string of a bass guitar, E. */
const LOWEST_BASS_PITCH = 28;

/**
 * Plays a bass pattern over the chords: 'r . f . r . o f'. `r` is the root, `t` the third, `f` the fifth, `o` the
 * octave and `b` the fifth below the root.
 */
export function playBassPattern(chords: readonly Chord[], source: PatternSource): Part {
  return playRounds({ lengthShare: 0.85, reverb: 0.1, ...source }, chords.map(bassReader));
}

/** Returns a function that turns the letters of a bass pattern into pitches of a chord. */
function bassReader(chord: Chord): PitchReader {
  const root = voicing([chord[0]!], LOWEST_BASS_PITCH, 1)[0]!;
  const octaveShift = root - chord[0]!;
  const third = chord[1]! + octaveShift;
  // A chord of two notes has no third.
  const fifth = (chord[2] ?? chord[1]!) + octaveShift;
  const pitches: Readonly<Record<string, number>> = {
    r: root,
    t: third,
    f: fifth,
    o: root + 12,
    b: fifth - 12,
  };
  return (letter) => pitches[letter]!;
}

export type DrumPattern = Readonly<Partial<Record<Drum, string>>>;

const BEATS_PER_STROKE = 0.25;
const DRUM_KEYS: Readonly<Record<string, number>> = DRUMS;
const STRENGTH_BY_STROKE: Readonly<Record<string, number>> = { X: 0.95, x: 0.72, o: 0.42 };

/**
 * `drums({ kick: 'x...x...', hat: '..x.' })`: a character is a quarter of a beat. `X` is loud, `x` normal, `o` soft,
 * and `.` silent. Short rows are repeated.
 */
export function drums(pattern: DrumPattern, options: PartOptions = {}): Part {
  const strokeCount = Math.max(...Object.values(pattern).map((row) => strokesOf(row).length));
  const notes = Object.entries(pattern).flatMap(([drum, row]) => {
    const strokes = strokesOf(row);
    const repeatedStrokes = strokes.padEnd(strokeCount, strokes);
    return drumNotes(drum, repeatedStrokes);
  });
  return part('drums', strokeCount * BEATS_PER_STROKE, notes, { reverb: 0.15, ...options });
}

/** Removes spaces and bar lines, which only make a row easier to read. */
const strokesOf = (row: string): string => row.replace(/[\s|]/g, '');

/** Returns the notes of one drum. */
function drumNotes(drum: string, strokes: string): Note[] {
  const allNotes = [...strokes].map((stroke, i) => ({
    at: i * BEATS_PER_STROKE,
    beats: BEATS_PER_STROKE,
    pitch: DRUM_KEYS[drum]!,
    strength: STRENGTH_BY_STROKE[stroke] ?? 0,
  }));
  return allNotes.filter((note) => note.strength > 0);
}
