import { SoundMgr } from '#core/SoundMgr';

export const playBaseMusic = () => SoundMgr.instance.keepMusic('Dav/home');
