import { SoundMgr } from '#core/SoundMgr';

/** The tracks of the screens outside the games. */
export const tracks = {
  /** When the launcher comes up, and when the player switches the music on. */
  launcher: 'launcher',
  /** Back from a game. */
  afterGame: 'bgm',
} as const;

/** Takes the music over from a game that has closed, however it was left. */
export function resumeShellMusic(): void {
  const isOurs = Object.values(tracks).some((track) => SoundMgr.instance.isPlaying(track));
  if (!isOurs) SoundMgr.instance.playMusic(tracks.afterGame);
}
