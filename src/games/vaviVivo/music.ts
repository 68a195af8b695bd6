import { SoundMgr } from '#core/SoundMgr';

const TRACK = 'VaviVivo/bgm';

/** What plays already goes on. */
export function playPondMusic(): void {
  if (!SoundMgr.instance.isPlaying(TRACK)) SoundMgr.instance.playMusic(TRACK);
}
