/*
 * Asks the sound manager to ensure the base's music.
 */
import { SoundMgr } from '#core/SoundMgr';

export const playBaseMusic = () => SoundMgr.instance.ensureMusic('Dav/home');
