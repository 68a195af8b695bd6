import { stage } from '#engine';

/** The screen in its own pixels, by which runtimes and shells place what they draw over the game. */
export function screenSize(): { width: number; height: number } {
  if ('innerWidth' in globalThis) return { width: innerWidth, height: innerHeight };
  return { width: stage.width, height: stage.height };
}
