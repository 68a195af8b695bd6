import { SoundMgr } from '#core/SoundMgr';

const MUSIC = 'ChineseFish/bgm';

/** What plays already goes on. */
export function playLakeMusic(): void {
  if (!SoundMgr.instance.isPlaying(MUSIC)) SoundMgr.instance.playMusic(MUSIC);
}
