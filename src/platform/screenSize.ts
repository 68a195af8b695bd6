import { stage } from '#engine';

/** Screen size in screen pixels. Runtimes and shells use it to position ads over the game. */
export function screenSize(): { width: number; height: number } {
  if ('innerWidth' in globalThis) return { width: innerWidth, height: innerHeight };
  return { width: stage.width, height: stage.height };
}
