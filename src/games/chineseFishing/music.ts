import { SoundMgr } from '#core/SoundMgr';

export const playLakeMusic = () => SoundMgr.instance.keepMusic('ChineseFish/bgm');
