/** Whether this device is played with a mouse, and so with a keyboard. Phones and mini-game runtimes are not. */
export function hasMouse(): boolean {
  return 'matchMedia' in globalThis && matchMedia('(hover: hover) and (pointer: fine)').matches;
}
