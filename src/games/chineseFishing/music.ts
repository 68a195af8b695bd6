/*
 * Wraps the sound manager's call for the game's background music.
 */
import { SoundMgr } from '#core/SoundMgr';

export const playLakeMusic = () => SoundMgr.instance.ensureMusic('ChineseFish/bgm');
