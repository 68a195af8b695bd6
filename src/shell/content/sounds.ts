import { music, sfx, sounds } from '#kit';

/** What all games share, and the music of the screens outside them. */
export default [
  sounds({
    folder: '',
    sounds: {
      launcher: music.sunny({ seed: 11, key: 'G', lead: 'whistle', second: 'glockenspiel', tempo: 124 }),
      bgm: music.sunny({ seed: 4, key: 'C', lead: 'clarinet', second: 'marimba', tempo: 114 }),
      click: sfx.click(),
    },
  }),
  // ZuriDevo's and Zorerav's: on mini-game platforms neither fetches the other for it.
  sounds({ folder: 'Zorerav', sounds: { zoreravBgm: music.sunny({ seed: 11, key: 'F' }) } }),
];
