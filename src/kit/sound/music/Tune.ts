import type { Chance } from '../../art/Chance.ts';
import type { Sounding } from './cells.ts';
import { readCells } from './cells.ts';
import type { Chord, Scale } from './harmony.ts';
import { SCALES, voicing } from './harmony.ts';
import type { Note } from './Music.ts';

/** A bar that comes back: its rhythm, and its way up and down in steps of the scale. */
interface Motif {
  readonly rhythm: readonly Sounding[];
  readonly steps: readonly number[];
}

export interface TuneOptions {
  readonly key: number;
  /** What the chords are made of. */
  readonly scale: Scale;
  /** What the melody walks on, if it is simpler. */
  readonly tune: Scale;
  /** Bars to choose from, in cells of half a beat. */
  readonly rhythms: readonly string[];
  readonly lowest: number;
  readonly beatsInBar: number;
}

/** How high each bar of a section aims above the lowest note, in semitones: two arches, the second higher. */
const ARCHES = [7, 10, 12, 9, 8, 12, 15, 7];

/** How far a melody reaches, in semitones. */
const REACH = 22;

/** The longest leap between two bars. */
const LEAP = 8;

const STRONG = 0.85;
const WEAK = 0.68;

/**
 * Melodies of eight bars, as songs are built: a motif and its answer, the motif again, a halt; then the same
 * beginning, a last rise, and home. On the beats and on long notes stand tones of the chord, between them the
 * melody walks.
 */
export class Tune {
  constructor(
    private readonly chance: Chance,
    private readonly options: TuneOptions,
  ) {}

  /** `lift` raises the whole section by so many semitones. */
  section(chords: readonly Chord[], lift = 0): Note[] {
    const { beatsInBar, lowest } = this.options;
    const first = this.motif();
    const answer = this.motif(first);
    const rise = this.motif(answer);
    const halt = this.rest(0.75);
    const home = this.rest(0.875);
    const bars = [first, answer, first, halt, first, answer, rise, home];
    const notes: Note[] = [];
    let latest = lowest + ARCHES[0]! + lift;
    bars.forEach((motif, index) => {
      const aim = lowest + ARCHES[index]! + lift;
      const near = Math.max(latest - LEAP, Math.min(latest + LEAP, aim));
      const bar = this.bar(motif, chords[index]!, near, motif === home);
      latest = bar.at(-1)!.pitch;
      notes.push(...bar.map((note) => ({ ...note, at: note.at + index * beatsInBar })));
    });
    return notes;
  }

  /** Never the rhythm of the bar before. */
  private motif(before?: Motif): Motif {
    const rhythms = this.options.rhythms.map((text) => readCells(text).sounding);
    let rhythm = this.chance.pick(rhythms);
    while (before && rhythms.length > 1 && sameRhythm(rhythm, before.rhythm))
      rhythm = this.chance.pick(rhythms);
    return { rhythm, steps: this.walk(rhythm.length) };
  }

  /** Mostly to the next step of the scale; after a leap it turns back. */
  private walk(count: number): number[] {
    const steps = [0];
    let move = 0;
    let place = 0;
    for (let i = 1; i < count; i++) {
      const back = -Math.sign(move) || 1;
      move = Math.abs(move) > 1 ? back : this.chance.pick([1, 1, 1, -1, -1, -1, 2, -2, 0, 3]);
      place += move;
      steps.push(place);
    }
    return steps;
  }

  /** One long note to breathe after. */
  private rest(part: number): Motif {
    const cells = Math.floor(this.options.beatsInBar * 2 * part);
    return { rhythm: [{ at: 0, cells, names: [], accent: false }], steps: [0] };
  }

  private bar(motif: Motif, chord: Chord, aim: number, home: boolean): Note[] {
    const { tones, steps } = this.ground(chord);
    const start = nearest(home ? this.roots(chord) : tones, aim);
    const place = steps.indexOf(nearest(steps, start));
    let pitch = start;
    return motif.rhythm.map(({ at, cells }, index) => {
      const onBeat = at % 4 === 0;
      if (index > 0) {
        const walked = steps[turned(place + motif.steps[index]!, steps.length)]!;
        const moves = motif.steps[index] !== motif.steps[index - 1];
        // Two steps may have the same tone next to them: a melody that moves does not stand still there.
        const others = moves ? tones.filter((tone) => tone !== pitch) : tones;
        pitch = onBeat || cells >= 2 ? nearest(others, walked) : walked;
      }
      return { at: at / 2, beats: (cells / 2) * 0.93, pitch, strength: onBeat ? STRONG : WEAK };
    });
  }

  /** The pitches that a bar may use, and those of its chord among them. */
  private ground(chord: Chord): { tones: number[]; steps: number[] } {
    const { key, scale, tune } = this.options;
    const inKey = (name: Scale, pitch: number) =>
      SCALES[name].some((step) => (key + step) % 12 === pitch % 12);
    const inChord = (pitch: number) => chord.some((tone) => tone % 12 === pitch % 12);
    // A chord may bring tones that the scale does not have; their neighbours would rub against them.
    const foreign = (pitch: number) => inChord(pitch) && !inKey(scale, pitch);
    const steps = this.range.filter(
      (pitch) =>
        foreign(pitch) ||
        (inKey(tune, pitch) && (inChord(pitch) || !(foreign(pitch + 1) || foreign(pitch - 1)))),
    );
    return { steps, tones: steps.filter(inChord) };
  }

  private roots(chord: Chord): number[] {
    return this.range.filter((pitch) => pitch % 12 === chord[0]! % 12);
  }

  private get range(): number[] {
    return Array.from({ length: REACH }, (_, index) => this.options.lowest + index);
  }
}

/** A second voice under a melody: on its longer notes, the next tone of the chord that is a third away or more. */
export function below(melody: readonly Note[], chordOf: (at: number) => Chord): Note[] {
  return melody
    .filter((note) => note.beats > 0.6)
    .map((note) => {
      const tones = chordOf(note.at).map((tone) => tone % 12);
      let pitch = note.pitch - 3;
      while (!tones.includes(pitch % 12)) pitch--;
      return { ...note, pitch, strength: note.strength * 0.85 };
    });
}

/** Three notes up the chord, where a melody takes breath: in the middle and at the end of its section. */
export function answers(chords: readonly Chord[], lowest: number, beatsInBar: number): Note[] {
  return [4, 8].flatMap((bar) =>
    voicing(chords[bar - 1]!, lowest + 5, 3).map((pitch, index) => ({
      at: bar * beatsInBar - 1.5 + index / 2,
      beats: 0.45,
      pitch,
      strength: WEAK,
    })),
  );
}

function nearest(pitches: readonly number[], aim: number): number {
  return pitches.reduce((best, pitch) => (Math.abs(pitch - aim) < Math.abs(best - aim) ? pitch : best));
}

/** Turns back where the range ends. */
function turned(place: number, count: number): number {
  const last = count - 1;
  return place > last ? 2 * last - place : Math.abs(place);
}

function sameRhythm(one: readonly Sounding[], other: readonly Sounding[]): boolean {
  return one.length === other.length && one.every(({ at }, index) => at === other[index]!.at);
}
