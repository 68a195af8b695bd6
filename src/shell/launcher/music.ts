/** The tracks of the screens outside the games. */
export const tracks = {
  /** When the launcher comes up, and when the player switches the music on. */
  shell: 'launcher',
  /** Back from a game. */
  home: 'bgm',
} as const;
