/*
 * Names the gallery's sounds and builds each from a kit preset. Folder and key form the name used
 * for playing, such as 'gallery/coin'.
 */
import { music, sfx, sounds } from '#kit';

export default sounds({
  folder: 'gallery',
  sounds: {
    bgm: music.sunny({ seed: 5, key: 'G' }),
    click: sfx.click(),
    coin: sfx.coin(),
    jump: sfx.jump(),
    punch: sfx.punch(),
    slash: sfx.slash({ into: 'metal' }),
    gun: sfx.gun(),
    explosion: sfx.explosion(),
    splash: sfx.splash(),
    chest: sfx.openChest(),
    hey: sfx.voice('hey', { by: 'child' }),
    sea: sfx.sea(),
    win: music.win(),
  },
});
