import { SoundMgr } from '#core/SoundMgr';

/** The tracks of the screens outside the games. */
export const shellTracks = {
  /** When the launcher comes up, and when the player switches the music on. */
  launcher: 'launcher',
  /** Back from a game. */
  afterGame: 'bgm',
} as const;

/** Takes the music over from a game that has closed, however it was left. */
export function resumeShellMusic(): void {
  const isShellMusicPlaying = Object.values(shellTracks).some((track) => SoundMgr.instance.isPlaying(track));
  if (!isShellMusicPlaying) SoundMgr.instance.playMusic(shellTracks.afterGame);
}
