import { clamp } from '../../../engine/clamp.ts';
import type { Chance } from '../../art/Chance.ts';
import type { CellNote } from './cells.ts';
import { readCells } from './cells.ts';
import type { Chord, Scale } from './harmony.ts';
import { SCALES, voicing } from './harmony.ts';
import type { Note } from './Music.ts';

/** A bar that is repeated in the melody: its rhythm, and the position of each note in steps of the scale. */
interface Motif {
  readonly rhythm: readonly CellNote[];
  readonly scaleSteps: readonly number[];
}

export interface MelodyOptions {
  /** Semitones above C. */
  readonly key: number;
  /** The scale of the chords. */
  readonly chordScale: Scale;
  /** The scale of the melody, which may have fewer notes. */
  readonly melodyScale: Scale;
  /** Rhythms of a bar to choose from, in cells of half a beat. */
  readonly rhythms: readonly string[];
  readonly lowestPitch: number;
  readonly beatsInBar: number;
}

const CELLS_PER_BEAT = 2;

/** Approximate pitch of each bar above the lowest note. The melody rises and falls twice, the second time higher. */
const BAR_TARGETS_SEMITONES = [7, 10, 12, 9, 8, 12, 15, 7];

const MELODY_RANGE_SEMITONES = 22;

/** Largest distance between a bar's last note and the start of the next bar. */
const MAX_LEAP_SEMITONES = 8;

/** Changes from one note to the next, in steps of the scale. Single steps are the most likely. */
const STEP_CHANGES = [1, 1, 1, -1, -1, -1, 2, -2, 0, 3];

/** How much of its time a note sounds. */
const NOTE_LENGTH_SHARE = 0.93;
const STRONG_BEAT_STRENGTH = 0.85;
const WEAK_BEAT_STRENGTH = 0.68;

/**
 * Writes melodies of eight bars that are built like songs: a motif, its answer, the motif again and a long note; then
 * the same beginning, a climax and a final note. Notes on strong beats and long notes belong to the chord, the others move
 * along the scale.
 */
export class MelodyWriter {
  constructor(
    private readonly chance: Chance,
    private readonly options: MelodyOptions,
  ) {}

  /** Writes a melody over the chords of eight bars. */
  writeSection(chords: readonly Chord[], semitonesHigher = 0): Note[] {
    const opening = this.newMotif();
    const answer = this.newMotif({ contrastTo: opening });
    const climax = this.newMotif({ contrastTo: answer });
    const breath = this.longNote(0.75);
    const ending = this.longNote(0.875);
    const motifs = [opening, answer, opening, breath, opening, answer, climax, ending];

    const lowestPitch = this.options.lowestPitch + semitonesHigher;
    const targetPitches = BAR_TARGETS_SEMITONES.map((semitones) => lowestPitch + semitones);
    return this.joinBars(motifs, chords, targetPitches);
  }

  /** Chooses a rhythm and writes notes for it. With `contrastTo`, the rhythm differs from that motif if possible. */
  private newMotif({ contrastTo }: { readonly contrastTo?: Motif } = {}): Motif {
    const rhythms = this.options.rhythms.map((text) => readCells(text).notes);
    let rhythm = this.chance.pick(rhythms);
    if (contrastTo && rhythms.length > 1) {
      while (hasSameRhythm(rhythm, contrastTo.rhythm)) rhythm = this.chance.pick(rhythms);
    }
    return { rhythm, scaleSteps: this.randomSteps(rhythm.length) };
  }

  /** Returns the positions of `count` notes. The melody mostly moves by one step, and turns back after a leap. */
  private randomSteps(count: number): number[] {
    const steps = [0];
    let change = 0;
    while (steps.length < count) {
      const isAfterLeap = Math.abs(change) > 1;
      change = isAfterLeap ? -Math.sign(change) : this.chance.pick(STEP_CHANGES);
      steps.push(steps.at(-1)! + change);
    }
    return steps;
  }

  /** A single long note. */
  private longNote(barShare: number): Motif {
    const cells = Math.floor(this.options.beatsInBar * CELLS_PER_BEAT * barShare);
    return { rhythm: [{ at: 0, cells, names: [], isAccented: false }], scaleSteps: [0] };
  }

  /** Writes a bar for each motif. A bar starts near its target pitch, but without a large leap from the bar before. */
  private joinBars(
    motifs: readonly Motif[],
    chords: readonly Chord[],
    targetPitches: readonly number[],
  ): Note[] {
    const notes: Note[] = [];
    for (const [bar, motif] of motifs.entries()) {
      const chord = chords[bar]!;
      const target = targetPitches[bar]!;
      const lastPitch = notes.at(-1)?.pitch ?? target;
      const startPitch = clamp(target, lastPitch - MAX_LEAP_SEMITONES, lastPitch + MAX_LEAP_SEMITONES);
      const isLastBar = bar === motifs.length - 1;
      // The melody ends with a single note: the root of the last chord.
      const pitches = isLastBar
        ? [nearest(this.rootPitches(chord), startPitch)]
        : this.pitchesOfBar(motif, chord, startPitch);
      notes.push(...notesOfBar(motif.rhythm, pitches, bar * this.options.beatsInBar));
    }
    return notes;
  }

  /** Returns the pitches of a motif. It starts at the chord note nearest to `startPitch` and moves along the scale. */
  private pitchesOfBar(motif: Motif, chord: Chord, startPitch: number): number[] {
    const scalePitches = this.pitchesFor(chord);
    const chordPitches = scalePitches.filter((pitch) => includesNote(chord, pitch));
    const startIndex = scalePitches.indexOf(nearest(chordPitches, startPitch));
    const melody = motif.scaleSteps.map(
      (step) => scalePitches[reflectIndex(startIndex + step, scalePitches.length)]!,
    );
    return fitToChord(melody, motif, chordPitches);
  }

  /** Returns the pitches that a bar can use: those of the scale, and foreign notes of its chord. */
  private pitchesFor(chord: Chord): number[] {
    const { key, chordScale, melodyScale } = this.options;
    const chordScaleNotes = SCALES[chordScale].map((step) => key + step);
    const melodyScaleNotes = SCALES[melodyScale].map((step) => key + step);
    /** Some chords have notes outside the scale. */
    const foreignNotes = chord.filter((note) => !includesNote(chordScaleNotes, note));

    return this.allPitches.filter((pitch) => {
      if (includesNote(foreignNotes, pitch)) return true;
      // Next to a foreign note, only chord notes sound right.
      const isNextToForeignNote =
        includesNote(foreignNotes, pitch - 1) || includesNote(foreignNotes, pitch + 1);
      if (isNextToForeignNote && !includesNote(chord, pitch)) return false;
      return includesNote(melodyScaleNotes, pitch);
    });
  }

  private rootPitches(chord: Chord): number[] {
    return this.allPitches.filter((pitch) => pitch % 12 === chord[0]! % 12);
  }

  private get allPitches(): number[] {
    return Array.from({ length: MELODY_RANGE_SEMITONES }, (_, index) => this.options.lowestPitch + index);
  }
}

/** Moves notes on strong beats and long notes to the nearest note of the chord. The others stay. */
function fitToChord(
  melody: readonly number[],
  { rhythm, scaleSteps }: Motif,
  chordPitches: readonly number[],
): number[] {
  const pitches: number[] = [];
  for (const [i, pitch] of melody.entries()) {
    const mustFit = isOnStrongBeat(rhythm[i]!) || rhythm[i]!.cells >= 2;
    // Two notes of the scale can have the same nearest chord note. If the motif moves, the pitch has to change.
    const isMoving = scaleSteps[i] !== scaleSteps[i - 1];
    const candidates = isMoving ? chordPitches.filter((other) => other !== pitches.at(-1)) : chordPitches;
    pitches.push(mustFit ? nearest(candidates, pitch) : pitch);
  }
  return pitches;
}

/** Combines a rhythm with its pitches. */
function notesOfBar(rhythm: readonly CellNote[], pitches: readonly number[], startBeat: number): Note[] {
  return rhythm.map((cellNote, index) => ({
    at: startBeat + cellNote.at / CELLS_PER_BEAT,
    beats: (cellNote.cells / CELLS_PER_BEAT) * NOTE_LENGTH_SHARE,
    pitch: pitches[index]!,
    strength: isOnStrongBeat(cellNote) ? STRONG_BEAT_STRENGTH : WEAK_BEAT_STRENGTH,
  }));
}

/** Shorter notes of a melody have no second voice. */
const MIN_ACCOMPANIED_BEATS = 0.6;
/** Strength of the second voice relative to the melody. */
const SECOND_VOICE_STRENGTH = 0.85;

/**
 * Writes a second voice below a melody. Each longer note gets the next chord note that is at least three semitones
 * lower.
 */
export function secondVoice(melody: readonly Note[], chordOf: (at: number) => Chord): Note[] {
  const longNotes = melody.filter((note) => note.beats > MIN_ACCOMPANIED_BEATS);
  return longNotes.map((note) => {
    const chord = chordOf(note.at);
    let pitch = note.pitch - 3;
    while (!includesNote(chord, pitch)) pitch--;
    return { ...note, pitch, strength: note.strength * SECOND_VOICE_STRENGTH };
  });
}

/** Distance between the lowest notes of the melody and of its answers. */
const ANSWER_RAISE_SEMITONES = 5;

/** Three rising chord notes at the end of the fourth and the eighth bar, while the melody holds a long note. */
export function answerNotes(chords: readonly Chord[], lowestPitch: number, beatsInBar: number): Note[] {
  const noteCount = 3;
  const gapBeats = 0.5;
  return [4, 8].flatMap((bar) => {
    const barEnd = bar * beatsInBar;
    const startBeat = barEnd - noteCount * gapBeats;
    const pitches = voicing(chords[bar - 1]!, lowestPitch + ANSWER_RAISE_SEMITONES, noteCount);
    return pitches.map((pitch, index) => ({
      at: startBeat + index * gapBeats,
      beats: 0.45,
      pitch,
      strength: WEAK_BEAT_STRENGTH,
    }));
  });
}

/** The first beat of a bar is strong, and then every other one. */
const isOnStrongBeat = ({ at }: CellNote): boolean => at % (2 * CELLS_PER_BEAT) === 0;

/** Returns whether a pitch is one of the notes, in any octave. */
const includesNote = (notes: readonly number[], pitch: number): boolean =>
  notes.some((note) => note % 12 === pitch % 12);

/** Returns the pitch that is nearest to a target. */
function nearest(pitches: readonly number[], target: number): number {
  return pitches.reduce((best, pitch) => (Math.abs(pitch - target) < Math.abs(best - target) ? pitch : best));
}

/** Reverses the direction at both ends of a list. */
function reflectIndex(index: number, count: number): number {
  const last = count - 1;
  return index > last ? 2 * last - index : Math.abs(index);
}

function hasSameRhythm(one: readonly CellNote[], other: readonly CellNote[]): boolean {
  return one.length === other.length && one.every(({ at }, index) => at === other[index]!.at);
}
