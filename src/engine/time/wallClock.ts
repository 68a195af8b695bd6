let addedMs = 0;

/** The time of day that the games go by: the device's own, and whatever a test or a driver has wound on. */
export const wallClock = {
  /** Milliseconds since 1970. */
  now: (): number => Math.floor(Date.now() + addedMs),
  advance(ms: number): void {
    addedMs += ms;
  },
};
