let addedMs = 0;

/** The time of day for the games: that of the device, plus the time that tests or the driver have skipped. */
export const wallClock = {
  /** Milliseconds since 1970. */
  now: (): number => Math.floor(Date.now() + addedMs),
  advance(ms: number): void {
    addedMs += ms;
  },
};
