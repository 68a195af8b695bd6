import { style } from './style.ts';

/**
 * Kinds of music for the moods of the games:
 *
 *     bgm: seaside({ seed: 4, key: 'G', lead: 'accordion' }),
 */

/** Meadows, farms, menus: cheerful and light. */
export const sunny = style({
  scale: 'major',
  tempo: [112, 126],
  verse: ['I V vi IV', 'I IV I V', 'I vi IV V'],
  middle: ['IV I IV V', 'vi IV I V'],
  ending: 'V I',
  rhythms: ['x - x x x - x -', 'x x x - x - x -', 'x - - x x - x x', 'x - x - x x x -'],
  leads: ['recorder', 'whistle', 'ocarina', 'clarinet'],
  seconds: ['glockenspiel', 'marimba', 'flute'],
  band: [
    { play: 'nylon guitar', figure: '0 2 1+3 2 0 2 1+3 2', volume: 0.5, pan: 0.35 },
    { play: 'pizzicato', figure: '. . 1+2 . . . 1+2 .', volume: 0.5, pan: -0.4, from: 60, bound: 0.5 },
    { play: 'strings', figure: '0+1+2 - - - - - - -', volume: 0.35, only: 'middle' },
  ],
  bass: { play: 'upright bass', figure: 'r - . . f - . r', volume: 0.7 },
  drums: {
    kick: 'x.......x.......',
    shaker: 'x.o.x.o.',
    stick: '....x.......x.o.',
    tambourine: '............x...',
  },
  fill: { snare: '........o.o.xxxx' },
});

/** Beaches, boats and fishing: lazy offbeats. */
export const seaside = style({
  scale: 'major',
  tempo: [96, 108],
  swing: 0.56,
  verse: ['I IV V I', 'I vi ii V', 'I I IV V'],
  middle: ['IV V iii vi', 'ii V I vi'],
  ending: 'V I',
  rhythms: ['x - - x - x x -', '. x x x - x - x', 'x x - x x - x -', 'x - x - - x x x'],
  leads: ['steel drums', 'marimba', 'accordion'],
  seconds: ['flute', 'kalimba', 'pan flute'],
  band: [
    {
      play: 'nylon guitar',
      figure: '. . 0+1+2 . . . 0+1+2 0+1+2',
      volume: 0.55,
      pan: 0.3,
      bound: 0.6,
      from: 58,
    },
    { play: 'kalimba', figure: '0 . 2 3 . 2 . 1', volume: 0.4, pan: -0.4, from: 67 },
    { play: 'slow strings', figure: '0+1+2 - - - - - - -', volume: 0.3, only: 'middle' },
  ],
  bass: { play: 'finger bass', figure: 'r - . f - . o -', volume: 0.7 },
  drums: {
    kick: 'x.....x.x.......',
    highConga: '......x.......xx',
    lowConga: '....x.......x...',
    maracas: 'x.oox.oo',
    claves: 'x..x..x...x.x...',
  },
  fill: { highTimbale: '..........x.x.xx' },
});

/** Journeys, islands, treasure: wide and brave. */
export const adventure = style({
  scale: 'mixolydian',
  tempo: [116, 132],
  verse: ['I VII IV I', 'I IV VII I', 'I v IV I'],
  middle: ['vi IV I VII', 'IV I VII I'],
  ending: 'VII I',
  rhythms: ['x - - x x - x -', 'x - x x x - - -', 'x - - - x - x x', 'x x x - x - x -'],
  leads: ['horn', 'trumpet', 'oboe'],
  seconds: ['violin', 'flute', 'strings'],
  lowest: 60,
  band: [
    { play: 'strings', figure: '0+2 0+2 0+2 0+2 0+2 0+2 0+2 0+2', volume: 0.5, pan: -0.3, bound: 0.6 },
    { play: 'harp', figure: '0 1 2 3 4 3 2 1', volume: 0.5, pan: 0.4, only: 'middle' },
    { play: 'trombone', figure: '0+2 - - . 0+2 - - .', volume: 0.35, from: 48, only: 'verse' },
  ],
  bass: { play: 'contrabass', figure: 'r - r r b - r -', volume: 0.8 },
  drums: {
    kick: 'x.....x.x.......',
    snare: '....x..o....x.oo',
    lowTom: '..........x.....',
    tambourine: '....x...',
  },
  fill: { snare: '........xxx.....', lowTom: '...........xx...', floorTom: '.............xXX' },
});

/** Fights and bosses: driven, in a minor key. */
export const battle = style({
  scale: 'minor',
  tempo: [138, 152],
  verse: ['i VI VII i', 'i i VI VII', 'i iv VI V'],
  middle: ['VI VII i i', 'iv i VI V'],
  ending: 'V i',
  rhythms: ['x - x x x - x x', 'x x x x x - x -', 'x - - x - - x -', 'x - x - x x x x'],
  leads: ['brass', 'saw lead', 'strings'],
  seconds: ['trumpet', 'violin', 'overdriven guitar'],
  lowest: 60,
  band: [
    {
      play: 'distorted guitar',
      figure: '0+1 0 . 0 0+1 0 . 0',
      volume: 0.5,
      pan: 0.35,
      from: 40,
      bound: 0.6,
    },
    { play: 'tremolo strings', figure: '0+1+2 - - - - - - -', volume: 0.55, pan: -0.35 },
    { play: 'strings', figure: '0 1 2 1 3 1 2 1', volume: 0.45, bound: 0.6, from: 62, only: 'middle' },
  ],
  bass: { play: 'picked bass', figure: 'r r r r r r o r', volume: 0.75, bound: 0.7 },
  drums: {
    kick: 'x..x..x.x..x....',
    snare: '....X.......X..o',
    hat: 'x.x.',
    crash: 'x...............................................................',
  },
  fill: {
    highTom: '........xx......',
    midTom: '..........xx....',
    lowTom: '............xx..',
    floorTom: '..............XX',
  },
});

/** Lanterns, gardens, old tales. */
export const chinese = style({
  scale: 'major',
  tune: 'pentatonic',
  tempo: [88, 104],
  verse: ['I vi I V', 'vi I ii vi', 'I ii vi I'],
  middle: ['vi V I vi', 'ii vi V I'],
  ending: 'V I',
  rhythms: ['x - - x x - x -', 'x - x,x x x - x -', 'x x x - x - - -', 'x - x x x,x x x -'],
  leads: ['flute', 'shakuhachi', 'fiddle'],
  seconds: ['koto', 'dulcimer', 'pan flute'],
  lowest: 64,
  band: [
    { play: 'koto', figure: '0 2 3 5 3 2 3 2', volume: 0.5, pan: 0.35, from: 52 },
    { play: 'dulcimer', figure: '. . 0 . . . 2 1', volume: 0.7, pan: -0.4, from: 67 },
    { play: 'slow strings', figure: '0+2 - - - - - - -', volume: 0.35, only: 'middle' },
  ],
  bass: { play: 'pizzicato', figure: 'r - - . f - . .', volume: 0.65 },
  drums: {
    highBlock: '....x.......x.x.',
    lowBlock: 'x.......x.......',
    triangle: 'x...............',
    lowTom: 'o.........o.....',
  },
});

/** Machines, puzzles, experiments: busy and curious. */
export const laboratory = style({
  scale: 'dorian',
  tempo: [118, 128],
  verse: ['i IV i IV', 'i i IV VII', 'i VII IV i'],
  middle: ['III VII i IV', 'VII IV i i'],
  ending: 'IV i',
  rhythms: ['x . x x . x x .', 'x x . x . x x -', '. x x . x - x .', 'x - . x x . x x'],
  leads: ['square lead', 'vibraphone', 'marimba'],
  seconds: ['celesta', 'clarinet', 'soft electric piano'],
  band: [
    { play: 'polysynth', figure: '0 2 1 3 2 4 3 1', volume: 0.32, pan: 0.4, from: 60, bound: 0.5 },
    { play: 'electric piano', figure: '. 0+1+2 . . 0+1+2 . . .', volume: 0.5, pan: -0.3, bound: 0.7 },
    { play: 'warm pad', figure: '0+1+2 - - - - - - -', volume: 0.3, only: 'middle' },
  ],
  bass: { play: 'synth bass', figure: 'r . r o . r f .', volume: 0.65, bound: 0.7 },
  drums: {
    kick: 'x.....x...x.....',
    clap: '....x.......x...',
    hat: 'x.oxo.x.',
    highBlock: '..........x..x..',
  },
});

/** Ghosts and dark corridors, not too serious. */
export const spooky = style({
  scale: 'harmonic',
  tempo: [92, 104],
  verse: ['i V i V', 'i bII V i', 'i VI V i'],
  middle: ['iv i V i', 'VI iv V V'],
  ending: 'V i',
  rhythms: ['x . x . x - - .', 'x x x . x . x .', 'x - . x x - . .', 'x . x x x . x -'],
  leads: ['bassoon', 'clarinet', 'oboe'],
  seconds: ['celesta', 'vibraphone', 'xylophone'],
  lowest: 57,
  band: [
    { play: 'pizzicato', figure: '0 . 1+2 . 0 . 1+2 .', volume: 0.6, pan: 0.3, bound: 0.5 },
    { play: 'tremolo strings', figure: '0+2 - - - - - - -', volume: 0.45, pan: -0.4, from: 60 },
    { play: 'choir', figure: '0+1+2 - - - - - - -', volume: 0.35, only: 'middle' },
  ],
  bass: { play: 'contrabass', figure: 'r . . . b . . .', volume: 0.8 },
  drums: { stick: '....x.......x..o', lowBlock: 'x.....o.x.......', triangle: '........o.......' },
});

/** Collecting, building, evenings: nothing hurries. */
export const calm = style({
  scale: 'major',
  tune: 'pentatonic',
  tempo: [76, 88],
  verse: ['IM7 vi7 IVM7 V', 'IM7 IVM7 vi7 IVM7', 'I iii7 IVM7 V'],
  middle: ['IVM7 iii7 vi7 V', 'ii7 V vi7 IVM7'],
  ending: 'V I',
  rhythms: ['x - - - x - x -', 'x - - x x - - -', '. . x - x - x -', 'x - x - - - x -'],
  leads: ['flute', 'music box', 'piano'],
  seconds: ['vibraphone', 'cello', 'clarinet'],
  band: [
    { play: 'piano', figure: '0 2 3 4 5 4 3 2', volume: 0.45, pan: 0.2, from: 50, bound: 1.5 },
    { play: 'slow strings', figure: '0+1+2 - - - - - - -', volume: 0.4, pan: -0.2 },
  ],
  bass: { play: 'fretless bass', figure: 'r - - - - - f -', volume: 0.6 },
  drums: { shaker: 'o...x...', kick: 'o...............' },
});

/** Dungeons, deserts, deep water: slow and strange. */
export const mysterious = style({
  scale: 'phrygian',
  tempo: [84, 98],
  verse: ['i II i VII', 'i VI II i', 'i i VII II'],
  middle: ['VI VII i i', 'iv VII VI i'],
  ending: 'VII i',
  rhythms: ['x - - x,x x - - -', 'x - x - - x x -', 'x x,x x - x - - -'],
  leads: ['oboe', 'shanai', 'pan flute'],
  seconds: ['sitar', 'harp', 'english horn'],
  band: [
    { play: 'harp', figure: '0 1 2 4 3 2 1 2', volume: 0.5, pan: 0.35, from: 52 },
    { play: 'halo pad', figure: '0+2 - - - - - - -', volume: 0.32, pan: -0.2 },
  ],
  bass: { play: 'contrabass', figure: 'r - - - - - r -', volume: 0.7 },
  drums: { lowConga: 'x.....x...x.....', highConga: '...x....x....xx.', tambourine: '....x.......x...' },
});

/** Shops, cards, towns by night: a small band that swings. */
export const jazzy = style({
  scale: 'major',
  tempo: [108, 124],
  swing: 0.64,
  verse: ['IM7 vi7 ii7 V7', 'IM7 IVM7 iii7 vi7', 'ii7 V7 IM7 vi7'],
  middle: ['IVM7 iii7 ii7 V7', 'vi7 ii7 V7 IM7'],
  ending: 'V7 I6',
  rhythms: ['x - x x - x x -', '. x x - x x . x', 'x x - x - x x -', 'x - - x . x x x'],
  leads: ['vibraphone', 'clarinet', 'muted trumpet'],
  seconds: ['jazz guitar', 'tenor sax', 'piano'],
  lowest: 60,
  band: [
    { play: 'piano', figure: '. . . 1+2+3 . . 1+2+3 .', volume: 0.5, pan: 0.3, from: 52, bound: 0.6 },
    { play: 'jazz guitar', figure: '0+1+3 . 0+1+3 . 0+1+3 . 0+1+3 .', volume: 0.35, pan: -0.35, bound: 0.5 },
  ],
  bass: { play: 'upright bass', figure: 'r - t - f - t -', volume: 0.8 },
  drums: {
    ride: 'x...x.o.x...x.o.',
    pedalHat: '....x...',
    kick: 'o.......o.......',
    stick: '............x...',
  },
});
