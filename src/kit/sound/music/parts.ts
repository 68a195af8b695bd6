import type { Chord } from './harmony.ts';
import { pitchClass, voicing } from './harmony.ts';
import type { Drum, Instrument } from './instruments.ts';
import { DRUMS } from './instruments.ts';
import type { Note, Part } from './Music.ts';
import type { NotePattern, PatternNote } from './readPattern.ts';
import { readPattern } from './readPattern.ts';

export interface PartOptions {
  readonly volume?: number;
  readonly pan?: number;
  readonly reverb?: number;
  /** How much of its time a note sounds: 1 is legato, 0.5 is staccato. */
  readonly noteLengthShare?: number;
}

const NORMAL_NOTE_STRENGTH = 0.7;
const ACCENTED_NOTE_STRENGTH = 0.92;

/** Describes what an instrument plays, with default values for missing options. */
export function part(
  instrument: Part['instrument'],
  beats: number,
  notes: readonly Note[],
  { volume = 0.7, pan = 0, reverb = 0.35 }: PartOptions = {},
): Part {
  return { instrument, beats, notes, volume, pan, reverb };
}

/**
 * Plays written notes: `melody('flute', 'g4 - a c5 | d - c a4')`. A note without a number stays in the octave of the
 * note before.
 */
export function melody(instrument: Instrument, writtenNotes: string, options: PartOptions = {}): Part {
  const pattern = readPattern(writtenNotes);
  const notes = notesOfPattern(pattern.notes, createNoteReader(), options.noteLengthShare);
  return part(instrument, pattern.beats, notes, options);
}

/** Returns a function that reads the notes of a melody in their order: "g4", then "a" in the same octave. */
function createNoteReader(): (name: string) => number {
  let octave = 4;
  return (name) => {
    const note = name.replace(/\d$/, '');
    const octaveDigit = name.slice(note.length);
    if (octaveDigit) octave = Number(octaveDigit);
    return (octave + 1) * 12 + pitchClass(note);
  };
}

/** Returns the notes of a pattern. `pitchOf` returns the pitch for a name in the pattern. */
function notesOfPattern(
  patternNotes: readonly PatternNote[],
  pitchOf: (name: string) => number,
  noteLengthShare = 0.95,
): Note[] {
  return patternNotes.flatMap(({ startBeat, beats, names, isAccented }) => {
    const strength = isAccented ? ACCENTED_NOTE_STRENGTH : NORMAL_NOTE_STRENGTH;
    return names.map((name) => ({
      startBeat,
      beats: beats * noteLengthShare,
      pitch: pitchOf(name),
      strength,
    }));
  });
}

export interface PatternOptions extends PartOptions {
  readonly instrument: Instrument;
  readonly pattern: NotePattern;
}

export interface ChordPatternOptions extends PatternOptions {
  /** The chords are built upwards from this pitch. */
  readonly lowestPitch?: number;
}

/**
 * Plays a pattern over the chords: '0 . 1+2 .'. A number is a note of the chord: 0 is the lowest one above `lowestPitch`,
 * 1 the next.
 */
export function chordPatternPart(chords: readonly Chord[], options: ChordPatternOptions): Part {
  const { lowestPitch = 55 } = options;
  return partOverChords(chords, options, (chord, name) => {
    const index = Number(name);
    return voicing(chord, lowestPitch, index + 1)[index]!;
  });
}

/**
 * Plays a bass pattern over the chords: 'r . f . r . o f'. `r` is the root, `t` the third, `f` the fifth, `o` the
 * octave and `b` the fifth below the root.
 */
export function bassPatternPart(chords: readonly Chord[], options: PatternOptions): Part {
  const bassOptions = { noteLengthShare: 0.85, reverb: 0.1, ...options };
  return partOverChords(chords, bassOptions, (chord, letter) => bassPitches(chord)[letter]!);
}

/** Returns a part that repeats a pattern for each chord. `pitchOf` returns the pitch for a name in the pattern. */
function partOverChords(
  chords: readonly Chord[],
  options: PatternOptions,
  pitchOf: (chord: Chord, name: string) => number,
): Part {
  const pattern = readPattern(options.pattern);
  const notes = chords.flatMap((chord, index) => {
    const start = index * pattern.beats;
    const chordNotes = notesOfPattern(pattern.notes, (name) => pitchOf(chord, name), options.noteLengthShare);
    return chordNotes.map((note) => ({ ...note, startBeat: start + note.startBeat }));
  });
  return part(options.instrument, chords.length * pattern.beats, notes, options);
}

/** The lowest string of a bass guitar, E. */
const LOWEST_BASS_PITCH = 28;

/** Returns the pitches of a chord for the letters of a bass pattern. */
function bassPitches(chord: Chord): Readonly<Record<string, number>> {
  // Moves the root to the lowest octave of a bass guitar.
  const octavesHigher = Math.ceil((LOWEST_BASS_PITCH - chord[0]!) / 12);
  const pitches = chord.map((note) => note + octavesHigher * 12);
  const root = pitches[0]!;
  // Chords of two notes are a root and its fifth.
  const fifth = pitches[2] ?? pitches[1]!;
  return { r: root, t: pitches[1]!, f: fifth, o: root + 12, b: fifth - 12 };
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
  const rows = Object.entries(pattern).map(([drum, row]) => ({ drum, strokes: strokesOf(row) }));
  const strokeCount = Math.max(...rows.map(({ strokes }) => strokes.length));
  const notes = rows.flatMap(({ drum, strokes }) => {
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
    startBeat: i * BEATS_PER_STROKE,
    beats: BEATS_PER_STROKE,
    pitch: DRUM_KEYS[drum]!,
    strength: STRENGTH_BY_STROKE[stroke] ?? 0,
  }));
  return allNotes.filter((note) => note.strength > 0);
}
