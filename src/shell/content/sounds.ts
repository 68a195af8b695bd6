import { music, sfx, sounds } from '#kit';

/** Sounds that all games share, and the music of the launcher. */
export default [
  sounds({
    folder: '',
    sounds: {
      launcher: music.sunny({
        seed: 11,
        key: 'G',
        leadInstrument: 'whistle',
        secondVoiceInstrument: 'glockenspiel',
        tempo: 124,
      }),
      bgm: music.sunny({
        seed: 4,
        key: 'C',
        leadInstrument: 'clarinet',
        secondVoiceInstrument: 'marimba',
        tempo: 114,
      }),
      click: sfx.click(),
    },
  }),
  // Used by the games ZuriDevo and Zorerav. It is here so that neither of them has to load the other on mini-game
  // platforms.
  sounds({ folder: 'Zorerav', sounds: { zoreravBgm: music.sunny({ seed: 11, key: 'F' }) } }),
];
