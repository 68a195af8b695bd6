import { beast, figures, flyer, person } from '#kit';

/** The figures in the yard of the home screen. Each has only one animation. */
export default [
  figures({
    path: 'RivivuZivo/1',
    body: person(),
    skins: {
      plain: {
        hair: 'ponytail',
        hairColor: '#8a4a2c',
        clothes: 'sport',
        coatColor: '#ff8fae',
        trimColor: '#ffffff',
        trouserColor: '#5a6fb8',
        bootColor: '#ffffff',
        mood: 'glad',
      },
    },
    actions: { walk: 'walk' },
    scale: 0.72,
  }),
  figures({
    path: 'RivivuZivo/2',
    body: person({ carries: 'staff' }),
    skins: {
      plain: {
        hair: 'short',
        hairColor: '#9aa3ad',
        beard: 'moustache',
        hat: 'cap',
        hatColor: '#3d8f6a',
        clothes: 'overalls',
        coatColor: '#f2e2c4',
        trimColor: '#4f7fb0',
        trouserColor: '#4f7fb0',
        held: 'broom',
      },
    },
    actions: { stand: 'stand' },
    scale: 0.78,
  }),
  figures({
    path: 'RivivuZivo/3',
    body: beast('dog'),
    skins: { plain: {} },
    actions: { run: 'run' },
    scale: 0.7,
  }),
  figures({
    path: 'RivivuZivo/4',
    body: person(),
    skins: {
      plain: {
        hair: 'spiky',
        hairColor: '#2f2b3a',
        clothes: 'sport',
        coatColor: '#ffb22e',
        trimColor: '#ffffff',
        trouserColor: '#d9622b',
        bootColor: '#ffffff',
        mood: 'glad',
      },
    },
    actions: { cheer: 'cheer' },
    scale: 0.72,
  }),
  figures({
    path: 'RivivuZivo/5',
    body: flyer('butterfly'),
    skins: { plain: {} },
    actions: { fly: 'fly' },
    scale: 0.5,
  }),
];
