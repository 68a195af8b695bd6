import { Chance } from '../../art/Chance.ts';
import type { Chord, Scale } from './harmony.ts';
import { chordAt, pitchClass } from './harmony.ts';
import type { Instrument } from './instruments.ts';
import { answersToMelody, MelodyWriter, secondVoiceFor } from './MelodyWriter.ts';
import type { MusicSource, Note, Part } from './Music.ts';
import { piece } from './Music.ts';
import type { ChordPatternOptions, DrumPattern, PatternOptions } from './parts.ts';
import { bassPatternPart, chordPatternPart, drums, part } from './parts.ts';

/** The common features of similar pieces. If there are several options, the seed decides. */
export interface MusicStyle {
  readonly chordScale: Scale;
  readonly melodyScale?: Scale;
  readonly tempoRange: readonly [slowest: number, fastest: number];
  readonly beatsInBar?: number;
  readonly swing?: number;
  /**
   * Progressions to choose from, with one chord per bar. A section plays all four chords, then the first two again,
   * then `endingChords`.
   */
  readonly verseChords: readonly string[];
  readonly middleChords: readonly string[];
  /** Chords of the last two bars of each section. */
  readonly endingChords: string;
  readonly rhythms: readonly string[];
  readonly leadInstruments: readonly Instrument[];
  /** They play the melody of the middle section, and a second voice at the end. */
  readonly secondVoiceInstruments: readonly Instrument[];
  readonly lowestPitch?: number;
  readonly accompaniment: readonly Accompanist[];
  readonly bass?: PatternOptions;
  /** A pattern of one or two bars. */
  readonly drums?: DrumPattern;
  /** Played in addition to the drums in the last bar of each section. */
  readonly drumFill?: DrumPattern;
}

/** An instrument that plays the same pattern over all chords. */
export interface Accompanist extends ChordPatternOptions {
  /** Plays only in the middle section, or only in the others. */
  readonly onlyIn?: 'verse' | 'middle';
}

export interface SongOptions {
  /** Each seed gives another piece. */
  readonly seed?: number;
  /** "C", "F#", "Bb" … */
  readonly key?: string;
  readonly tempo?: number;
  readonly leadInstrument?: Instrument;
  readonly secondVoiceInstrument?: Instrument;
  readonly gain?: number;
  /** Limits the length of the loop, but it has at least two sections. Short loops keep the package small. */
  readonly maxSeconds?: number;
}

const BARS_PER_SECTION = 8;
const MIN_SECTIONS = 2;
const DEFAULT_MAX_SECONDS = 40;
const MUSICAL_KEYS = ['C', 'D', 'Eb', 'F', 'G', 'A', 'Bb'] as const;

/** The melody of the middle section is higher by this interval. */
const MIDDLE_SECTION_RAISE_SEMITONES = 3;

/** A style with its default values. */
interface CompleteStyle extends MusicStyle {
  readonly melodyScale: Scale;
  readonly beatsInBar: number;
  readonly sectionBeats: number;
  readonly lowestPitch: number;
}

/** Returns a function that composes music in this style. Each piece is a loop of about half a minute. */
export function musicStyle(source: MusicStyle): (options?: SongOptions) => MusicSource {
  const { chordScale, melodyScale = chordScale, beatsInBar = 4, lowestPitch = 62 } = source;
  const sectionBeats = BARS_PER_SECTION * beatsInBar;
  const style = { ...source, melodyScale, beatsInBar, sectionBeats, lowestPitch };
  return (options = {}) => composePiece(style, options);
}

/** A section of a song, with eight bars. */
interface Section {
  readonly chords: readonly Chord[];
  readonly leadNotes: readonly Note[];
  readonly secondNotes: readonly Note[];
}

/** Composes a piece: melodies for each section, accompanied by all instruments of the style. */
function composePiece(style: CompleteStyle, options: SongOptions): MusicSource {
  const chance = new Chance(options.seed ?? 1);
  const { key, tempo, leadInstrument, secondVoiceInstrument } = chooseMissingOptions(style, options, chance);
  const maxSections = maxSectionCount(style.sectionBeats, tempo, options.maxSeconds);
  const sections = writeSections(style, key, chance).slice(0, maxSections);

  const beats = sections.length * style.sectionBeats;
  const leadNotes = sections.flatMap((section) => section.leadNotes);
  const secondNotes = sections.flatMap((section) => section.secondNotes);
  return piece({
    tempo,
    beats,
    swing: style.swing,
    gain: options.gain,
    parts: [
      part(leadInstrument, beats, leadNotes, { volume: 0.85, pan: 0.05 }),
      part(secondVoiceInstrument, beats, secondNotes, { volume: 0.75, pan: -0.2 }),
      ...partsWithoutMelody(style, sections),
    ],
  });
}

/** Chooses at random whatever the options leave open. */
function chooseMissingOptions(style: CompleteStyle, options: SongOptions, chance: Chance) {
  // Keep the order of these lines: each may take the next random number.
  const key = pitchClass(options.key ?? chance.pick(MUSICAL_KEYS));
  const tempo = options.tempo ?? Math.round(chance.between(...style.tempoRange));
  const leadInstrument = options.leadInstrument ?? chance.pick(style.leadInstruments);
  const otherInstruments = style.secondVoiceInstruments.filter((instrument) => instrument !== leadInstrument);
  const secondVoiceInstrument = options.secondVoiceInstrument ?? chance.pick(otherInstruments);
  return { key, tempo, leadInstrument, secondVoiceInstrument };
}

/** Returns how many sections fit into the time, but at least two. */
function maxSectionCount(sectionBeats: number, tempo: number, maxSeconds = DEFAULT_MAX_SECONDS): number {
  const maxBeats = (maxSeconds * tempo) / 60;
  return Math.max(MIN_SECTIONS, Math.floor(maxBeats / sectionBeats));
}

/** Writes three sections: a verse, a middle section, and the verse again. */
function writeSections(style: CompleteStyle, key: number, chance: Chance): Section[] {
  const { verse, middle } = writeThemes(style, key, chance);
  const verseAnswers = answersToMelody(verse.chords, style);
  const middleAnswers = answersToMelody(middle.chords, style);
  const secondVoice = secondVoiceFor(verse.melody, verse.chords, style);
  const sections = [
    { chords: verse.chords, leadNotes: verse.melody, secondNotes: verseAnswers },
    // Here, the second instrument plays the melody.
    { chords: middle.chords, leadNotes: middleAnswers, secondNotes: middle.melody },
    { chords: verse.chords, leadNotes: verse.melody, secondNotes: secondVoice },
  ];
  return sections.map((section, index) => delayedSection(section, index * style.sectionBeats));
}

/** The chords of eight bars, and the melody over them. */
interface Theme {
  readonly chords: readonly Chord[];
  readonly melody: readonly Note[];
}

/** Writes the themes of the verse and the middle section. */
function writeThemes(style: CompleteStyle, key: number, chance: Chance): { verse: Theme; middle: Theme } {
  const verseChords = sectionChords(chance.pick(style.verseChords), style, key);
  const middleChords = sectionChords(chance.pick(style.middleChords), style, key);
  const melodyWriter = new MelodyWriter(chance, { ...style, key });
  const verseMelody = melodyWriter.writeSection(verseChords);
  const middleMelody = melodyWriter.writeSection(middleChords, MIDDLE_SECTION_RAISE_SEMITONES);
  return {
    verse: { chords: verseChords, melody: verseMelody },
    middle: { chords: middleChords, melody: middleMelody },
  };
}

/** Returns the chords of eight bars: a progression of four, its first two again, and two for the ending. */
function sectionChords(progression: string, { chordScale, endingChords }: MusicStyle, key: number): Chord[] {
  const numerals = progression.split(' ');
  const numeralsByBar = [...numerals, ...numerals.slice(0, 2), ...endingChords.split(' ')];
  return numeralsByBar.map((numeral) => chordAt(numeral, key, chordScale));
}

function delayedSection({ chords, leadNotes, secondNotes }: Section, beats: number): Section {
  return { chords, leadNotes: delayed(leadNotes, beats), secondNotes: delayed(secondNotes, beats) };
}

function delayed(notes: readonly Note[], beats: number): Note[] {
  return notes.map((note) => ({ ...note, startBeat: note.startBeat + beats }));
}

/** Returns the parts of all instruments that don't play the melody. */
function partsWithoutMelody(style: CompleteStyle, sections: readonly Section[]): Part[] {
  const chords = sections.flatMap((section) => section.chords);
  const parts = style.accompaniment.map((accompanist) => accompanimentPart(accompanist, chords, style));
  if (style.bass) parts.push(bassPatternPart(chords, style.bass));
  if (style.drums) parts.push(drums(style.drums, { volume: 0.7 }));
  if (style.drumFill) parts.push(drumFillPart(style.drumFill, style));
  return parts;
}

/** Plays the pattern of an instrument over all chords, and removes the sections in which it is silent. */
function accompanimentPart(
  accompanist: Accompanist,
  chords: readonly Chord[],
  { sectionBeats }: CompleteStyle,
): Part {
  const { onlyIn } = accompanist;
  const fullPart = chordPatternPart(chords, accompanist);
  if (!onlyIn) return fullPart;
  const isInMiddle = (note: Note) => Math.floor(note.startBeat / sectionBeats) === 1;
  const notes = fullPart.notes.filter((note) => isInMiddle(note) === (onlyIn === 'middle'));
  return { ...fullPart, notes };
}

/** Plays a drum fill in the last bar of each section. */
function drumFillPart(drumFill: DrumPattern, { sectionBeats, beatsInBar }: CompleteStyle): Part {
  const lastBarStart = sectionBeats - beatsInBar;
  const notes = delayed(drums(drumFill).notes, lastBarStart);
  // `piece` repeats a part that is shorter than the song.
  return part('drums', sectionBeats, notes, { volume: 0.7, reverb: 0.15 });
}
