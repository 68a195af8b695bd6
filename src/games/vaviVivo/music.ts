import { SoundMgr } from '#core/SoundMgr';

export const playPondMusic = () => SoundMgr.instance.keepMusic('VaviVivo/bgm');
