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

  writeSection(chords: readonly Chord[], semitonesHigher = 0): Note[] {
    const { beatsInBar, lowestPitch } = this.options;
    const opening = this.newMotif();
    const answer = this.newMotif(opening);
    const climax = this.newMotif(answer);
    const breath = this.longNote(0.75);
    const ending = this.longNote(0.875);
    const bars = [opening, answer, opening, breath, opening, answer, climax, ending];
    const notes: Note[] = [];
    let lastPitch = lowestPitch + BAR_TARGETS_SEMITONES[0]! + semitonesHigher;
    bars.forEach((motif, index) => {
      const target = lowestPitch + BAR_TARGETS_SEMITONES[index]! + semitonesHigher;
      const reachableTarget = Math.max(
        lastPitch - MAX_LEAP_SEMITONES,
        Math.min(lastPitch + MAX_LEAP_SEMITONES, target),
      );
      const barNotes = this.notesOfBar(motif, chords[index]!, reachableTarget, motif === ending);
      lastPitch = barNotes.at(-1)!.pitch;
      notes.push(...barNotes.map((note) => ({ ...note, at: note.at + index * beatsInBar })));
    });
    return notes;
  }

  /** Chooses another rhythm than that of the previous motif. */
  private newMotif(previous?: Motif): Motif {
    const rhythms = this.options.rhythms.map((text) => readCells(text).notes);
    let rhythm = this.chance.pick(rhythms);
    while (previous && rhythms.length > 1 && hasSameRhythm(rhythm, previous.rhythm))
      rhythm = this.chance.pick(rhythms);
    return { rhythm, scaleSteps: this.randomSteps(rhythm.length) };
  }

  /** Returns the positions of `count` notes. The melody mostly moves by one step, and turns back after a leap. */
  private randomSteps(count: number): number[] {
    const steps = [0];
    let change = 0;
    let step = 0;
    for (let i = 1; i < count; i++) {
      const oppositeDirection = -Math.sign(change) || 1;
      change =
        Math.abs(change) > 1 ? oppositeDirection : this.chance.pick([1, 1, 1, -1, -1, -1, 2, -2, 0, 3]);
      step += change;
      steps.push(step);
    }
    return steps;
  }

  /** A single long note. */
  private longNote(barShare: number): Motif {
    const cells = Math.floor(this.options.beatsInBar * 2 * barShare);
    return { rhythm: [{ at: 0, cells, names: [], isAccented: false }], scaleSteps: [0] };
  }

  private notesOfBar(motif: Motif, chord: Chord, target: number, startsOnRoot: boolean): Note[] {
    const { chordPitches, pitches } = this.pitchesFor(chord);
    const start = nearest(startsOnRoot ? this.rootPitches(chord) : chordPitches, target);
    const startIndex = pitches.indexOf(nearest(pitches, start));
    let pitch = start;
    return motif.rhythm.map(({ at, cells }, index) => {
      const isOnStrongBeat = at % 4 === 0;
      if (index > 0) {
        const steppedPitch = pitches[reflectIndex(startIndex + motif.scaleSteps[index]!, pitches.length)]!;
        const isMoving = motif.scaleSteps[index] !== motif.scaleSteps[index - 1];
        // Two steps of the scale can have the same nearest chord note. If the motif moves, the pitch has to change.
        const candidates = isMoving ? chordPitches.filter((tone) => tone !== pitch) : chordPitches;
        pitch = isOnStrongBeat || cells >= 2 ? nearest(candidates, steppedPitch) : steppedPitch;
      }
      return {
        at: at / 2,
        beats: (cells / 2) * 0.93,
        pitch,
        strength: isOnStrongBeat ? STRONG_BEAT_STRENGTH : WEAK_BEAT_STRENGTH,
      };
    });
  }

  /** The pitches that a bar can use, and those of them that belong to its chord. */
  private pitchesFor(chord: Chord): { chordPitches: number[]; pitches: number[] } {
    const { key, chordScale, melodyScale } = this.options;
    const isInScale = (scale: Scale, pitch: number) =>
      SCALES[scale].some((step) => (key + step) % 12 === pitch % 12);
    const isInChord = (pitch: number) => chord.some((tone) => tone % 12 === pitch % 12);
    // Some chords have notes outside the scale. The notes next to them would sound wrong.
    const isForeign = (pitch: number) => isInChord(pitch) && !isInScale(chordScale, pitch);
    const pitches = this.allPitches.filter(
      (pitch) =>
        isForeign(pitch) ||
        (isInScale(melodyScale, pitch) &&
          (isInChord(pitch) || !(isForeign(pitch + 1) || isForeign(pitch - 1)))),
    );
    return { pitches, chordPitches: pitches.filter(isInChord) };
  }

  private rootPitches(chord: Chord): number[] {
    return this.allPitches.filter((pitch) => pitch % 12 === chord[0]! % 12);
  }

  private get allPitches(): number[] {
    return Array.from({ length: MELODY_RANGE_SEMITONES }, (_, index) => this.options.lowestPitch + index);
  }
}

/**
 * Writes a second voice below a melody. Each longer note gets the next chord note that is at least three semitones
 * lower.
 */
export function secondVoice(melody: readonly Note[], chordOf: (at: number) => Chord): Note[] {
  return melody
    .filter((note) => note.beats > 0.6)
    .map((note) => {
      const chordTones = chordOf(note.at).map((tone) => tone % 12);
      let pitch = note.pitch - 3;
      while (!chordTones.includes(pitch % 12)) pitch--;
      return { ...note, pitch, strength: note.strength * 0.85 };
    });
}

/** Three rising chord notes at the end of the fourth and the eighth bar, while the melody holds a long note. */
export function answerNotes(chords: readonly Chord[], lowestPitch: number, beatsInBar: number): Note[] {
  return [4, 8].flatMap((bar) =>
    voicing(chords[bar - 1]!, lowestPitch + 5, 3).map((pitch, index) => ({
      at: bar * beatsInBar - 1.5 + index / 2,
      beats: 0.45,
      pitch,
      strength: WEAK_BEAT_STRENGTH,
    })),
  );
}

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
