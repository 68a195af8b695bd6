import { SoundMgr } from '#core/SoundMgr';
import { soundPlayer } from '#engine';

/** The tracks of the screens outside the games. */
export const tracks = {
  /** When the launcher comes up, and when the player switches the music on. */
  shell: 'launcher',
  /** Back from a game. */
  home: 'bgm',
} as const;

/** Takes the music over from a game that has closed, however it was left. */
export function resumeShellMusic(): void {
  // The whole path: many a game has a "bgm" of its own.
  const urlOf = (track: string) => `${SoundMgr.basePath}${track}.${SoundMgr.type}`;
  const isOurs = Object.values(tracks).some((track) => soundPlayer.music === urlOf(track));
  if (!isOurs) SoundMgr.instance.playMusic(tracks.home);
}
