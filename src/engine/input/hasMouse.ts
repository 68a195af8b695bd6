/** Whether the device has a mouse, and therefore a keyboard. False on phones and in mini-game runtimes. */
export function hasMouse(): boolean {
  return 'matchMedia' in globalThis && matchMedia('(hover: hover) and (pointer: fine)').matches;
}
