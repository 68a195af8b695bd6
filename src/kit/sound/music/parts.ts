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
  /** Beats of a cell: half a beat if left out. */
  readonly beatsPerCell?: number;
  /** How much of its time a note sounds: 1 is bound, 0.5 short. */
  readonly lengthShare?: number;
}

const NORMAL_STRENGTH = 0.7;
const ACCENT_STRENGTH = 0.92;

export function part(
  instrument: Part['instrument'],
  beats: number,
  notes: readonly Note[],
  { volume = 0.7, pan = 0, reverb = 0.35 }: PartOptions = {},
): Part {
  return { instrument, beats, notes, volume, pan, reverb };
}

/** The pitch of a name in a cell. */
type PitchReader = (name: string) => number;

/** Plays the same cells once for each way to read them. */
function playCells(
  instrument: Instrument,
  text: string,
  pitchReaders: readonly PitchReader[],
  options: PartOptions,
): Part {
  const { beatsPerCell = 0.5, lengthShare = 0.95 } = options;
  const { notes: cellNotes, cellCount } = readCells(text);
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

/** `melody('flute', 'g4 - a c5 | d - c a4')`: a note without a number stays in the octave of the one before. */
export function melody(instrument: Instrument, text: string, options: PartOptions = {}): Part {
  let octave = 4;
  const pitchOf = (name: string) => {
    const [, letter = name, number] = /^(\D+)(\d)$/.exec(name) ?? [];
    if (number) octave = +number;
    return (octave + 1) * 12 + pitchClass(letter);
  };
  return playCells(instrument, text, [pitchOf], options);
}

export interface ChordOptions extends PartOptions {
  /** The pitch from which the chords are laid. */
  readonly lowestPitch?: number;
}

export function playPattern(
  instrument: Instrument,
  chords: readonly Chord[],
  figure: string,
  options: ChordOptions = {},
): Part {
  const pitchReaders = chords.map((chord): PitchReader => {
    const tones = voicing(chord, options.lowestPitch ?? 55, 9);
    return (name) => tones[+name]!;
  });
  return playCells(instrument, figure, pitchReaders, options);
}

/** `r` is the root, `f` the fifth, `t` the third, `o` the octave, `b` the fifth below: 'r . f . r . o f'. */
export function bass(
  instrument: Instrument,
  row: readonly Chord[],
  figure: string,
  options: PartOptions = {},
): Part {
  const readings = row.map((chord): PitchReader => {
    const root = LOWEST_BASS_PITCH + ((chord[0]! - LOWEST_BASS_PITCH + 120) % 12);
    const fifth = chord.at(chord.length > 2 ? 2 : 1)! - chord[0]!;
    const steps: Readonly<Record<string, number>> = {
      r: 0,
      t: chord[1]! - chord[0]!,
      f: fifth,
      o: 12,
      b: fifth - 12,
    };
    return (name) => root + steps[name]!;
  });
  return playCells(instrument, figure, readings, { lengthShare: 0.85, reverb: 0.1, ...options });
}

/** The low E of a bass. */
const LOWEST_BASS_PITCH = 28;

export type DrumPattern = Readonly<Partial<Record<Drum, string>>>;

const DRUM_KEYS: Readonly<Record<string, number>> = DRUMS;
const STRENGTH_BY_STROKE: Readonly<Record<string, number>> = { X: 0.95, x: 0.72, o: 0.42 };

/** `drums({ kick: 'x...x...', hat: '..x.' })`: quarters of a beat; `X` is strong, `o` soft, each row repeats. */
export function drums(pattern: DrumPattern, options: PartOptions = {}): Part {
  const { beatsPerCell = 0.25 } = options;
  const rows = Object.entries(pattern).map(([drum, text]) => [drum, text.replace(/[\s|]/g, '')] as const);
  const patternLength = Math.max(...rows.map(([, text]) => text.length));
  const notes = rows.flatMap(([drum, text]) =>
    Array.from({ length: patternLength }, (_, index) => ({
      at: index * beatsPerCell,
      beats: beatsPerCell,
      pitch: DRUM_KEYS[drum]!,
      strength: STRENGTH_BY_STROKE[text[index % text.length]!] ?? 0,
    })).filter((note) => note.strength > 0),
  );
  return part('drums', patternLength * beatsPerCell, notes, { reverb: 0.15, ...options });
}
