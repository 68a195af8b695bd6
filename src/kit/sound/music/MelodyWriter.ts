import { clamp } from '../../../engine/clamp.ts';
import type { Chance } from '../../art/Chance.ts';
import type { Chord, Scale } from './harmony.ts';
import { SCALES, voicing } from './harmony.ts';
import type { Note } from './Music.ts';
import type { PatternNote } from './readPattern.ts';
import { readPattern } from './readPattern.ts';

/** A bar that is repeated in the melody: its rhythm, and the position of each note in steps of the scale. */
interface Motif {
  readonly rhythm: readonly PatternNote[];
  readonly scaleSteps: readonly number[];
  /** Whether this bar holds only the last note of the melody. */
  readonly isFinalNote?: boolean;
}

export interface MelodyOptions {
  /** Semitones above C. */
  readonly key: number;
  /** The scale of the chords. */
  readonly chordScale: Scale;
  /** The scale of the melody, which may have fewer notes. */
  readonly melodyScale: Scale;
  /** Rhythms to choose from, each for one bar. They are written as a `NotePattern` whose pitches don't matter. */
  readonly rhythms: readonly string[];
  readonly lowestPitch: number;
  readonly beatsInBar: number;
}

/**
 * How far the first note of each bar should ideally be above the lowest pitch. The melody rises and falls twice, the
 * second time higher.
 */
const IDEAL_BAR_STARTS_SEMITONES = [7, 10, 12, 9, 8, 12, 15, 7];

const MELODY_RANGE_SEMITONES = 22;

/** Largest distance between a bar's last note and the start of the next bar. */
const MAX_LEAP_SEMITONES = 8;

/** Changes from one note to the next, in steps of the scale. Single steps are the most likely. */
const SCALE_STEPS_TO_NEXT_NOTE = [1, 1, 1, -1, -1, -1, 2, -2, 0, 3];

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
  private readonly rhythms: readonly (readonly PatternNote[])[];
  /** All pitches within the range of the melody. */
  private readonly allPitches: readonly number[];

  constructor(
    private readonly chance: Chance,
    private readonly options: MelodyOptions,
  ) {
    this.rhythms = options.rhythms.map((text) => readPattern(text).notes);
    this.allPitches = Array.from({ length: MELODY_RANGE_SEMITONES }, (_, i) => options.lowestPitch + i);
  }

  /** Writes a melody over the chords of eight bars. */
  writeSection(chords: readonly Chord[], semitonesHigher = 0): Note[] {
    const opening = this.newMotif();
    const answer = this.newMotif({ contrastTo: opening });
    const climax = this.newMotif({ contrastTo: answer });
    const longNote = this.singleNoteMotif({ barShare: 0.75 });
    const finalNote = { ...this.singleNoteMotif({ barShare: 0.875 }), isFinalNote: true };
    const motifs = [opening, answer, opening, longNote, opening, answer, climax, finalNote];
    return this.writeBars(motifs, chords, this.options.lowestPitch + semitonesHigher);
  }

  /** Writes a bar with a random rhythm, which differs from that of `contrastTo` if possible. */
  private newMotif({ contrastTo }: { readonly contrastTo?: Motif } = {}): Motif {
    const rhythm = contrastTo ? this.rhythmUnlike(contrastTo.rhythm) : this.chance.pick(this.rhythms);
    return { rhythm, scaleSteps: this.randomScaleSteps(rhythm.length) };
  }

  private rhythmUnlike(other: readonly PatternNote[]): readonly PatternNote[] {
    const isDifferent = (rhythm: readonly PatternNote[]) => !isSameRhythm(rhythm, other);
    const hasChoice = this.rhythms.some(isDifferent);
    let rhythm = this.chance.pick(this.rhythms);
    while (hasChoice && !isDifferent(rhythm)) rhythm = this.chance.pick(this.rhythms);
    return rhythm;
  }

  /** Returns the positions of `count` notes. The melody mostly moves by one step, and turns back after a leap. */
  private randomScaleSteps(count: number): number[] {
    const steps = [0];
    let change = 0;
    while (steps.length < count) {
      const isAfterLeap = Math.abs(change) > 1;
      change = isAfterLeap ? -Math.sign(change) : this.chance.pick(SCALE_STEPS_TO_NEXT_NOTE);
      steps.push(steps.at(-1)! + change);
    }
    return steps;
  }

  /** A single note that lasts for this share of the bar. */
  private singleNoteMotif({ barShare }: { readonly barShare: number }): Motif {
    const halfBeats = Math.floor(this.options.beatsInBar * 2 * barShare);
    const note = { startBeat: 0, beats: halfBeats / 2, names: [], isAccented: false };
    return { rhythm: [note], scaleSteps: [0] };
  }

  /** Writes a bar for each motif. */
  private writeBars(motifs: readonly Motif[], chords: readonly Chord[], lowestPitch: number): Note[] {
    const notes: Note[] = [];
    for (const [bar, motif] of motifs.entries()) {
      const idealStart = lowestPitch + IDEAL_BAR_STARTS_SEMITONES[bar]!;
      const startPitch = limitLeap({ from: notes.at(-1)?.pitch, to: idealStart });
      const pitches = this.pitchesOfBar(motif, chords[bar]!, startPitch);
      notes.push(...notesOfBar(motif.rhythm, pitches, bar * this.options.beatsInBar));
    }
    return notes;
  }

  /** Returns the pitches of a motif. It starts at the chord note nearest to `startPitch` and moves along the scale. */
  private pitchesOfBar(motif: Motif, chord: Chord, startPitch: number): number[] {
    // The melody ends with the root of the last chord.
    if (motif.isFinalNote) return [this.nearestRoot(chord, startPitch)];
    const usablePitches = this.allPitches.filter((pitch) => this.fitsChord(pitch, chord));
    const chordPitches = usablePitches.filter((pitch) => includesNote(chord, pitch));
    const firstPitch = nearest(chordPitches, startPitch);
    const melody = pitchesAtSteps(motif.scaleSteps, firstPitch, usablePitches);
    return moveMainNotesToChord(melody, motif, chordPitches);
  }

  /** Returns the root of a chord that is nearest to a pitch. */
  private nearestRoot(chord: Chord, pitch: number): number {
    const root = chord[0]!;
    const rootPitches = this.allPitches.filter((other) => includesNote([root], other));
    return nearest(rootPitches, pitch);
  }

  /** Whether a pitch sounds right over a chord. */
  private fitsChord(pitch: number, chord: Chord): boolean {
    const { key, chordScale, melodyScale } = this.options;
    const chordScaleNotes = notesOfScale(chordScale, key);
    // Some chords have notes outside of the scale. These notes fit, but others clash with them if they are just beside.
    const unusualNotes = chord.filter((note) => !includesNote(chordScaleNotes, note));
    if (includesNote(unusualNotes, pitch)) return true;
    const isInMelodyScale = includesNote(notesOfScale(melodyScale, key), pitch);
    const clashes = isNextToAny(unusualNotes, pitch) && !includesNote(chord, pitch);
    return isInMelodyScale && !clashes;
  }
}

/** Returns the notes of a scale, as semitones above C. */
const notesOfScale = (scale: Scale, key: number): number[] => SCALES[scale].map((step) => key + step);

/** Returns the pitches at these distances from the first one, in steps of the scale. */
function pitchesAtSteps(steps: readonly number[], firstPitch: number, scale: readonly number[]): number[] {
  const firstIndex = scale.indexOf(firstPitch);
  const lastIndex = scale.length - 1;
  return steps.map((step) => scale[turnBackAtEnds(firstIndex + step, lastIndex)]!);
}

/** Reflects an index that is beyond one of the ends of a list. */
function turnBackAtEnds(index: number, lastIndex: number): number {
  return index > lastIndex ? 2 * lastIndex - index : Math.abs(index);
}

/** Moves notes on strong beats and long notes to the nearest note of the chord. The others stay. */
function moveMainNotesToChord(
  melody: readonly number[],
  { rhythm, scaleSteps }: Motif,
  chordPitches: readonly number[],
): number[] {
  const pitches: number[] = [];
  for (const [i, pitch] of melody.entries()) {
    const mustFit = isOnStrongBeat(rhythm[i]!) || rhythm[i]!.beats >= 1;
    // Two notes of the scale can have the same nearest chord note. If the motif moves, the pitch has to change.
    const isMoving = scaleSteps[i] !== scaleSteps[i - 1];
    const candidates = isMoving ? chordPitches.filter((other) => other !== pitches.at(-1)) : chordPitches;
    pitches.push(mustFit ? nearest(candidates, pitch) : pitch);
  }
  return pitches;
}

/** Returns the pitch `to`, or the nearest one that is not too far from the pitch before. */
function limitLeap({ from, to }: { readonly from: number | undefined; readonly to: number }): number {
  if (from === undefined) return to;
  return clamp(to, from - MAX_LEAP_SEMITONES, from + MAX_LEAP_SEMITONES);
}

/** Combines a rhythm with its pitches. */
function notesOfBar(rhythm: readonly PatternNote[], pitches: readonly number[], startBeat: number): Note[] {
  return rhythm.map((patternNote, index) => ({
    startBeat: startBeat + patternNote.startBeat,
    beats: patternNote.beats * NOTE_LENGTH_SHARE,
    pitch: pitches[index]!,
    strength: isOnStrongBeat(patternNote) ? STRONG_BEAT_STRENGTH : WEAK_BEAT_STRENGTH,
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
export function secondVoiceFor(
  melody: readonly Note[],
  chords: readonly Chord[],
  { beatsInBar }: Pick<MelodyOptions, 'beatsInBar'>,
): Note[] {
  const longNotes = melody.filter((note) => note.beats > MIN_ACCOMPANIED_BEATS);
  return longNotes.map((note) => {
    const bar = Math.floor(note.startBeat / beatsInBar);
    const chord = chords[bar]!;
    let pitch = note.pitch - 3;
    while (!includesNote(chord, pitch)) pitch--;
    return { ...note, pitch, strength: note.strength * SECOND_VOICE_STRENGTH };
  });
}

/** Distance between the lowest notes of the melody and of its answers. */
const ANSWERS_ABOVE_MELODY_SEMITONES = 5;

/** Three rising chord notes at the end of the fourth and the eighth bar, while the melody holds a long note. */
export function answersToMelody(
  chords: readonly Chord[],
  { lowestPitch, beatsInBar }: Pick<MelodyOptions, 'lowestPitch' | 'beatsInBar'>,
): Note[] {
  const noteCount = 3;
  const gapBeats = 0.5;
  return [4, 8].flatMap((bar) => {
    const barEnd = bar * beatsInBar;
    const startBeat = barEnd - noteCount * gapBeats;
    const pitches = voicing(chords[bar - 1]!, lowestPitch + ANSWERS_ABOVE_MELODY_SEMITONES, noteCount);
    return pitches.map((pitch, index) => ({
      startBeat: startBeat + index * gapBeats,
      beats: 0.45,
      pitch,
      strength: WEAK_BEAT_STRENGTH,
    }));
  });
}

/** The first beat of a bar is strong, and then every other one. */
const isOnStrongBeat = ({ startBeat }: PatternNote): boolean => startBeat % 2 === 0;

/** Whether a pitch is one of the notes, in any octave. */
const includesNote = (notes: readonly number[], pitch: number): boolean =>
  notes.some((note) => (note - pitch) % 12 === 0);

/** Whether a pitch is a semitone above or below one of the notes, in any octave. */
const isNextToAny = (notes: readonly number[], pitch: number): boolean =>
  notes.some((note) => includesNote([note - 1, note + 1], pitch));

/** Returns the pitch that is nearest to a target. */
function nearest(pitches: readonly number[], target: number): number {
  return pitches.reduce((best, pitch) => (Math.abs(pitch - target) < Math.abs(best - target) ? pitch : best));
}

function isSameRhythm(one: readonly PatternNote[], other: readonly PatternNote[]): boolean {
  return (
    one.length === other.length && one.every(({ startBeat }, index) => startBeat === other[index]!.startBeat)
  );
}
