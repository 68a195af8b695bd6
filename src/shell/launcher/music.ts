import { SoundMgr } from '#core/SoundMgr';

/** Music of the screens outside the games. */
export const shellTracks = {
  /** Plays when the launcher opens, and when the player turns the music on. */
  launcher: 'launcher',
  /** Plays when the player returns from a game. */
  afterGame: 'bgm',
} as const;

/** Replaces the music of a game that has closed. Does nothing if the shell's music is already playing. */
export function resumeShellMusic(): void {
  const isShellMusicPlaying = Object.values(shellTracks).some((track) => SoundMgr.instance.isPlaying(track));
  if (!isShellMusicPlaying) SoundMgr.instance.playMusic(shellTracks.afterGame);
}
