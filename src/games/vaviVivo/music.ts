/*
 * Asks the shared sound manager to ensure the pond music.
 */
import { SoundMgr } from '#core/SoundMgr';

export const playPondMusic = () => SoundMgr.instance.ensureMusic('VaviVivo/bgm');
