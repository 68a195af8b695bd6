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

export interface PatternSource extends PartOptions {
  readonly instrument: Instrument;
  /** Cells as for `readCells`. */
  readonly pattern: string;
}

/** Plays a pattern once with each reader. So it can be played over several chords, with a reader for each. */
function playCells(source: PatternSource, pitchReaders: readonly PitchReader[]): Part {
  const { instrument, pattern, beatsPerCell = 0.5, lengthShare = 0.95 } = source;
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
  return part(instrument, pitchReaders.length * cellCount * beatsPerCell, notes, source);
}

/**
 * Plays written notes: `melody('flute', 'g4 - a c5 | d - c a4')`. A note without a number stays in the octave of the
 * note before.
 */
export function melody(instrument: Instrument, writtenNotes: string, options: PartOptions = {}): Part {
  const source = { ...options, instrument, pattern: writtenNotes };
  return playCells(source, [createNoteReader()]);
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
  return playCells(source, pitchReaders);
}

/** The lowest string of a bass guitar, E. */
const LOWEST_BASS_PITCH = 28;

/**
 * Plays a bass pattern over the chords: 'r . f . r . o f'. `r` is the root, `t` the third, `f` the fifth, `o` the
 * octave and `b` the fifth below the root.
 */
export function playBassPattern(chords: readonly Chord[], source: PatternSource): Part {
  return playCells({ lengthShare: 0.85, reverb: 0.1, ...source }, chords.map(bassReader));
}

function bassReader(chord: Chord): PitchReader {
  const lowestRoot = LOWEST_BASS_PITCH + ((chord[0]! - LOWEST_BASS_PITCH + 120) % 12);
  const [, third = 0, fifth = third] = chord.map((note) => note - chord[0]!);
  const semitonesByName: Readonly<Record<string, number>> = {
    r: 0,
    t: third,
    f: fifth,
    o: 12,
    b: fifth - 12,
  };
  return (name) => lowestRoot + semitonesByName[name]!;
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
