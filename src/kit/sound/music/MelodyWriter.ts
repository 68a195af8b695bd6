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
  /** Rhythms of a bar to choose from. A cell is half a beat. */
  readonly rhythms: readonly string[];
  readonly lowestPitch: number;
  readonly beatsInBar: number;
}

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
    const bars = [opening, answer, opening, breath, opening, answer, climax, ending];

    const targetOf = (bar: number) =>
      this.options.lowestPitch + BAR_TARGETS_SEMITONES[bar]! + semitonesHigher;
    const notes: Note[] = [];
    let lastPitch = targetOf(0);
    for (const [bar, motif] of bars.entries()) {
      const target = clamp(targetOf(bar), lastPitch - MAX_LEAP_SEMITONES, lastPitch + MAX_LEAP_SEMITONES);
      const barNotes = this.notesOfBar(motif, chords[bar]!, target, motif === ending);
      lastPitch = barNotes.at(-1)!.pitch;
      const barStart = bar * this.options.beatsInBar;
      notes.push(...barNotes.map((note) => ({ ...note, at: note.at + barStart })));
    }
    return notes;
  }

  /** Chooses a rhythm and writes notes for it. With `contrastTo`, the rhythm differs from that motif if possible. */
  private newMotif({ contrastTo }: { readonly contrastTo?: Motif } = {}): Motif {
    const rhythms = this.options.rhythms.map((text) => readCells(text).notes);
    const canDiffer = rhythms.length > 1;
    let rhythm = this.chance.pick(rhythms);
    while (contrastTo && canDiffer && hasSameRhythm(rhythm, contrastTo.rhythm))
      rhythm = this.chance.pick(rhythms);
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
    const cells = Math.floor(this.options.beatsInBar * 2 * barShare);
    return { rhythm: [{ at: 0, cells, names: [], isAccented: false }], scaleSteps: [0] };
  }

  /** Returns the notes of a motif over a chord. The first one is as near to the target as possible. */
  private notesOfBar(motif: Motif, chord: Chord, target: number, startsOnRoot: boolean): Note[] {
    const pitches = this.pitchesOfBar(motif, chord, target, startsOnRoot);
    return motif.rhythm.map((cellNote, index) => ({
      at: cellNote.at / 2,
      beats: (cellNote.cells / 2) * NOTE_LENGTH_SHARE,
      pitch: pitches[index]!,
      strength: isOnStrongBeat(cellNote) ? STRONG_BEAT_STRENGTH : WEAK_BEAT_STRENGTH,
    }));
  }

  /** The motif moves along the scale. Notes on strong beats and long notes take the nearest note of the chord. */
  private pitchesOfBar(motif: Motif, chord: Chord, target: number, startsOnRoot: boolean): number[] {
    const { rhythm, scaleSteps } = motif;
    const scalePitches = this.pitchesFor(chord);
    const chordPitches = scalePitches.filter((pitch) => isInChord(chord, pitch));
    const startPitch = nearest(startsOnRoot ? this.rootPitches(chord) : chordPitches, target);
    const startIndex = scalePitches.indexOf(nearest(scalePitches, startPitch));

    const pitches = [startPitch];
    for (let i = 1; i < rhythm.length; i++) {
      const scalePitch = scalePitches[reflectIndex(startIndex + scaleSteps[i]!, scalePitches.length)]!;
      const cellNote = rhythm[i]!;
      const mustFitChord = isOnStrongBeat(cellNote) || cellNote.cells >= 2;
      if (!mustFitChord) {
        pitches.push(scalePitch);
        continue;
      }
      // Two steps of the scale can have the same nearest chord note. If the motif moves, the pitch has to change.
      const isMoving = scaleSteps[i] !== scaleSteps[i - 1];
      const candidates = isMoving ? chordPitches.filter((pitch) => pitch !== pitches[i - 1]) : chordPitches;
      pitches.push(nearest(candidates, scalePitch));
    }
    return pitches;
  }

  /** Returns the pitches that a bar can use: those of the scale, and foreign notes of its chord. */
  private pitchesFor(chord: Chord): number[] {
    const { key, chordScale, melodyScale } = this.options;
    const isInScale = (scale: Scale, pitch: number) =>
      SCALES[scale].some((step) => (key + step) % 12 === pitch % 12);
    /** Some chords have notes outside the scale. */
    const isForeign = (pitch: number) => isInChord(chord, pitch) && !isInScale(chordScale, pitch);
    /** Next to a foreign note, only chord notes sound right. */
    const clashes = (pitch: number) =>
      !isInChord(chord, pitch) && (isForeign(pitch + 1) || isForeign(pitch - 1));
    return this.allPitches.filter(
      (pitch) => isForeign(pitch) || (isInScale(melodyScale, pitch) && !clashes(pitch)),
    );
  }

  private rootPitches(chord: Chord): number[] {
    return this.allPitches.filter((pitch) => pitch % 12 === chord[0]! % 12);
  }

  private get allPitches(): number[] {
    return Array.from({ length: MELODY_RANGE_SEMITONES }, (_, index) => this.options.lowestPitch + index);
  }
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
    while (!isInChord(chord, pitch)) pitch--;
    return { ...note, pitch, strength: note.strength * SECOND_VOICE_STRENGTH };
  });
}

/** Three rising chord notes at the end of the fourth and the eighth bar, while the melody holds a long note. */
export function answerNotes(chords: readonly Chord[], lowestPitch: number, beatsInBar: number): Note[] {
  return [4, 8].flatMap((bar) => {
    const pitches = voicing(chords[bar - 1]!, lowestPitch + 5, 3);
    // Each note takes half a beat.
    const startBeat = bar * beatsInBar - 1.5;
    return pitches.map((pitch, index) => ({
      at: startBeat + index / 2,
      beats: 0.45,
      pitch,
      strength: WEAK_BEAT_STRENGTH,
    }));
  });
}

/** The first beat of a bar is strong, and then every other one. A cell is half a beat. */
const isOnStrongBeat = ({ at }: CellNote): boolean => at % 4 === 0;

const isInChord = (chord: Chord, pitch: number): boolean => chord.some((tone) => tone % 12 === pitch % 12);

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
