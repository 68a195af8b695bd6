import { musicStyle } from './musicStyle.ts';

/**
 * Music for the moods of the games:
 *
 *     bgm: seaside({ seed: 4, key: 'G', leadInstrument: 'accordion' }),
 */

/** Meadows, farms and menus: cheerful and light. */
export const sunny = musicStyle({
  chordScale: 'major',
  tempoRange: [112, 126],
  verseChords: ['I V vi IV', 'I IV I V', 'I vi IV V'],
  middleChords: ['IV I IV V', 'vi IV I V'],
  endingChords: 'V I',
  rhythms: ['x - x x x - x -', 'x x x - x - x -', 'x - - x x - x x', 'x - x - x x x -'],
  leadInstruments: ['recorder', 'whistle', 'ocarina', 'clarinet'],
  secondVoiceInstruments: ['glockenspiel', 'marimba', 'flute'],
  accompaniment: [
    { instrument: 'nylon guitar', pattern: '0 2 1+3 2 0 2 1+3 2', volume: 0.5, pan: 0.35 },
    {
      instrument: 'pizzicato',
      pattern: '. . 1+2 . . . 1+2 .',
      volume: 0.5,
      pan: -0.4,
      lowestPitch: 60,
      noteLengthShare: 0.5,
    },
    { instrument: 'strings', pattern: '0+1+2 - - - - - - -', volume: 0.35, onlyIn: 'middle' },
  ],
  bass: { instrument: 'upright bass', pattern: 'r - . . f - . r', volume: 0.7 },
  drums: {
    kick: 'x.......x.......',
    shaker: 'x.o.x.o.',
    stick: '....x.......x.o.',
    tambourine: '............x...',
  },
  drumFill: { snare: '........o.o.xxxx' },
});

/** Beaches, boats and fishing: relaxed, with offbeats. */
export const seaside = musicStyle({
  chordScale: 'major',
  tempoRange: [96, 108],
  swing: 0.56,
  verseChords: ['I IV V I', 'I vi ii V', 'I I IV V'],
  middleChords: ['IV V iii vi', 'ii V I vi'],
  endingChords: 'V I',
  rhythms: ['x - - x - x x -', '. x x x - x - x', 'x x - x x - x -', 'x - x - - x x x'],
  leadInstruments: ['steel drums', 'marimba', 'accordion'],
  secondVoiceInstruments: ['flute', 'kalimba', 'pan flute'],
  accompaniment: [
    {
      instrument: 'nylon guitar',
      pattern: '. . 0+1+2 . . . 0+1+2 0+1+2',
      volume: 0.55,
      pan: 0.3,
      noteLengthShare: 0.6,
      lowestPitch: 58,
    },
    { instrument: 'kalimba', pattern: '0 . 2 3 . 2 . 1', volume: 0.4, pan: -0.4, lowestPitch: 67 },
    { instrument: 'slow strings', pattern: '0+1+2 - - - - - - -', volume: 0.3, onlyIn: 'middle' },
  ],
  bass: { instrument: 'finger bass', pattern: 'r - . f - . o -', volume: 0.7 },
  drums: {
    kick: 'x.....x.x.......',
    highConga: '......x.......xx',
    lowConga: '....x.......x...',
    maracas: 'x.oox.oo',
    claves: 'x..x..x...x.x...',
  },
  drumFill: { highTimbale: '..........x.x.xx' },
});

/** Journeys, islands and treasure: heroic. */
export const adventure = musicStyle({
  chordScale: 'mixolydian',
  tempoRange: [116, 132],
  verseChords: ['I VII IV I', 'I IV VII I', 'I v IV I'],
  middleChords: ['vi IV I VII', 'IV I VII I'],
  endingChords: 'VII I',
  rhythms: ['x - - x x - x -', 'x - x x x - - -', 'x - - - x - x x', 'x x x - x - x -'],
  leadInstruments: ['horn', 'trumpet', 'oboe'],
  secondVoiceInstruments: ['violin', 'flute', 'strings'],
  lowestPitch: 60,
  accompaniment: [
    {
      instrument: 'strings',
      pattern: '0+2 0+2 0+2 0+2 0+2 0+2 0+2 0+2',
      volume: 0.5,
      pan: -0.3,
      noteLengthShare: 0.6,
    },
    { instrument: 'harp', pattern: '0 1 2 3 4 3 2 1', volume: 0.5, pan: 0.4, onlyIn: 'middle' },
    {
      instrument: 'trombone',
      pattern: '0+2 - - . 0+2 - - .',
      volume: 0.35,
      lowestPitch: 48,
      onlyIn: 'verse',
    },
  ],
  bass: { instrument: 'contrabass', pattern: 'r - r r b - r -', volume: 0.8 },
  drums: {
    kick: 'x.....x.x.......',
    snare: '....x..o....x.oo',
    lowTom: '..........x.....',
    tambourine: '....x...',
  },
  drumFill: { snare: '........xxx.....', lowTom: '...........xx...', floorTom: '.............xXX' },
});

/** Fights and bosses: fast, in a minor key. */
export const battle = musicStyle({
  chordScale: 'minor',
  tempoRange: [138, 152],
  verseChords: ['i VI VII i', 'i i VI VII', 'i iv VI V'],
  middleChords: ['VI VII i i', 'iv i VI V'],
  endingChords: 'V i',
  rhythms: ['x - x x x - x x', 'x x x x x - x -', 'x - - x - - x -', 'x - x - x x x x'],
  leadInstruments: ['brass', 'saw lead', 'strings'],
  secondVoiceInstruments: ['trumpet', 'violin', 'overdriven guitar'],
  lowestPitch: 60,
  accompaniment: [
    {
      instrument: 'distorted guitar',
      pattern: '0+1 0 . 0 0+1 0 . 0',
      volume: 0.5,
      pan: 0.35,
      lowestPitch: 40,
      noteLengthShare: 0.6,
    },
    { instrument: 'tremolo strings', pattern: '0+1+2 - - - - - - -', volume: 0.55, pan: -0.35 },
    {
      instrument: 'strings',
      pattern: '0 1 2 1 3 1 2 1',
      volume: 0.45,
      noteLengthShare: 0.6,
      lowestPitch: 62,
      onlyIn: 'middle',
    },
  ],
  bass: { instrument: 'picked bass', pattern: 'r r r r r r o r', volume: 0.75, noteLengthShare: 0.7 },
  drums: {
    kick: 'x..x..x.x..x....',
    snare: '....X.......X..o',
    hat: 'x.x.',
    crash: 'x...............................................................',
  },
  drumFill: {
    highTom: '........xx......',
    midTom: '..........xx....',
    lowTom: '............xx..',
    floorTom: '..............XX',
  },
});

/** Lanterns, gardens and old tales. */
export const chinese = musicStyle({
  chordScale: 'major',
  melodyScale: 'pentatonic',
  tempoRange: [88, 104],
  verseChords: ['I vi I V', 'vi I ii vi', 'I ii vi I'],
  middleChords: ['vi V I vi', 'ii vi V I'],
  endingChords: 'V I',
  rhythms: ['x - - x x - x -', 'x - x,x x x - x -', 'x x x - x - - -', 'x - x x x,x x x -'],
  leadInstruments: ['flute', 'shakuhachi', 'fiddle'],
  secondVoiceInstruments: ['koto', 'dulcimer', 'pan flute'],
  lowestPitch: 64,
  accompaniment: [
    { instrument: 'koto', pattern: '0 2 3 5 3 2 3 2', volume: 0.5, pan: 0.35, lowestPitch: 52 },
    { instrument: 'dulcimer', pattern: '. . 0 . . . 2 1', volume: 0.7, pan: -0.4, lowestPitch: 67 },
    { instrument: 'slow strings', pattern: '0+2 - - - - - - -', volume: 0.35, onlyIn: 'middle' },
  ],
  bass: { instrument: 'pizzicato', pattern: 'r - - . f - . .', volume: 0.65 },
  drums: {
    highBlock: '....x.......x.x.',
    lowBlock: 'x.......x.......',
    triangle: 'x...............',
    lowTom: 'o.........o.....',
  },
});

/** Machines, puzzles and experiments: busy and curious. */
export const laboratory = musicStyle({
  chordScale: 'dorian',
  tempoRange: [118, 128],
  verseChords: ['i IV i IV', 'i i IV VII', 'i VII IV i'],
  middleChords: ['III VII i IV', 'VII IV i i'],
  endingChords: 'IV i',
  rhythms: ['x . x x . x x .', 'x x . x . x x -', '. x x . x - x .', 'x - . x x . x x'],
  leadInstruments: ['square lead', 'vibraphone', 'marimba'],
  secondVoiceInstruments: ['celesta', 'clarinet', 'soft electric piano'],
  accompaniment: [
    {
      instrument: 'polysynth',
      pattern: '0 2 1 3 2 4 3 1',
      volume: 0.32,
      pan: 0.4,
      lowestPitch: 60,
      noteLengthShare: 0.5,
    },
    {
      instrument: 'electric piano',
      pattern: '. 0+1+2 . . 0+1+2 . . .',
      volume: 0.5,
      pan: -0.3,
      noteLengthShare: 0.7,
    },
    { instrument: 'warm pad', pattern: '0+1+2 - - - - - - -', volume: 0.3, onlyIn: 'middle' },
  ],
  bass: { instrument: 'synth bass', pattern: 'r . r o . r f .', volume: 0.65, noteLengthShare: 0.7 },
  drums: {
    kick: 'x.....x...x.....',
    clap: '....x.......x...',
    hat: 'x.oxo.x.',
    highBlock: '..........x..x..',
  },
});

/** Ghosts and dark corridors, but not too serious. */
export const spooky = musicStyle({
  chordScale: 'harmonic',
  tempoRange: [92, 104],
  verseChords: ['i V i V', 'i bII V i', 'i VI V i'],
  middleChords: ['iv i V i', 'VI iv V V'],
  endingChords: 'V i',
  rhythms: ['x . x . x - - .', 'x x x . x . x .', 'x - . x x - . .', 'x . x x x . x -'],
  leadInstruments: ['bassoon', 'clarinet', 'oboe'],
  secondVoiceInstruments: ['celesta', 'vibraphone', 'xylophone'],
  lowestPitch: 57,
  accompaniment: [
    { instrument: 'pizzicato', pattern: '0 . 1+2 . 0 . 1+2 .', volume: 0.6, pan: 0.3, noteLengthShare: 0.5 },
    { instrument: 'tremolo strings', pattern: '0+2 - - - - - - -', volume: 0.45, pan: -0.4, lowestPitch: 60 },
    { instrument: 'choir', pattern: '0+1+2 - - - - - - -', volume: 0.35, onlyIn: 'middle' },
  ],
  bass: { instrument: 'contrabass', pattern: 'r . . . b . . .', volume: 0.8 },
  drums: { stick: '....x.......x..o', lowBlock: 'x.....o.x.......', triangle: '........o.......' },
});

/** Collecting, building and evenings: slow and peaceful. */
export const calm = musicStyle({
  chordScale: 'major',
  melodyScale: 'pentatonic',
  tempoRange: [76, 88],
  verseChords: ['IM7 vi7 IVM7 V', 'IM7 IVM7 vi7 IVM7', 'I iii7 IVM7 V'],
  middleChords: ['IVM7 iii7 vi7 V', 'ii7 V vi7 IVM7'],
  endingChords: 'V I',
  rhythms: ['x - - - x - x -', 'x - - x x - - -', '. . x - x - x -', 'x - x - - - x -'],
  leadInstruments: ['flute', 'music box', 'piano'],
  secondVoiceInstruments: ['vibraphone', 'cello', 'clarinet'],
  accompaniment: [
    {
      instrument: 'piano',
      pattern: '0 2 3 4 5 4 3 2',
      volume: 0.45,
      pan: 0.2,
      lowestPitch: 50,
      noteLengthShare: 1.5,
    },
    { instrument: 'slow strings', pattern: '0+1+2 - - - - - - -', volume: 0.4, pan: -0.2 },
  ],
  bass: { instrument: 'fretless bass', pattern: 'r - - - - - f -', volume: 0.6 },
  drums: { shaker: 'o...x...', kick: 'o...............' },
});

/** Dungeons, deserts and deep water: slow and strange. */
export const mysterious = musicStyle({
  chordScale: 'phrygian',
  tempoRange: [84, 98],
  verseChords: ['i II i VII', 'i VI II i', 'i i VII II'],
  middleChords: ['VI VII i i', 'iv VII VI i'],
  endingChords: 'VII i',
  rhythms: ['x - - x,x x - - -', 'x - x - - x x -', 'x x,x x - x - - -'],
  leadInstruments: ['oboe', 'shanai', 'pan flute'],
  secondVoiceInstruments: ['sitar', 'harp', 'english horn'],
  accompaniment: [
    { instrument: 'harp', pattern: '0 1 2 4 3 2 1 2', volume: 0.5, pan: 0.35, lowestPitch: 52 },
    { instrument: 'halo pad', pattern: '0+2 - - - - - - -', volume: 0.32, pan: -0.2 },
  ],
  bass: { instrument: 'contrabass', pattern: 'r - - - - - r -', volume: 0.7 },
  drums: { lowConga: 'x.....x...x.....', highConga: '...x....x....xx.', tambourine: '....x.......x...' },
});

/** Shops, cards and towns at night: a small jazz band. */
export const jazzy = musicStyle({
  chordScale: 'major',
  tempoRange: [108, 124],
  swing: 0.64,
  verseChords: ['IM7 vi7 ii7 V7', 'IM7 IVM7 iii7 vi7', 'ii7 V7 IM7 vi7'],
  middleChords: ['IVM7 iii7 ii7 V7', 'vi7 ii7 V7 IM7'],
  endingChords: 'V7 I6',
  rhythms: ['x - x x - x x -', '. x x - x x . x', 'x x - x - x x -', 'x - - x . x x x'],
  leadInstruments: ['vibraphone', 'clarinet', 'muted trumpet'],
  secondVoiceInstruments: ['jazz guitar', 'tenor sax', 'piano'],
  lowestPitch: 60,
  accompaniment: [
    {
      instrument: 'piano',
      pattern: '. . . 1+2+3 . . 1+2+3 .',
      volume: 0.5,
      pan: 0.3,
      lowestPitch: 52,
      noteLengthShare: 0.6,
    },
    {
      instrument: 'jazz guitar',
      pattern: '0+1+3 . 0+1+3 . 0+1+3 . 0+1+3 .',
      volume: 0.35,
      pan: -0.35,
      noteLengthShare: 0.5,
    },
  ],
  bass: { instrument: 'upright bass', pattern: 'r - t - f - t -', volume: 0.8 },
  drums: {
    ride: 'x...x.o.x...x.o.',
    pedalHat: '....x...',
    kick: 'o.......o.......',
    stick: '............x...',
  },
});
