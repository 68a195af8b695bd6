/**
 * Returns a generator of random numbers from 0 to below 1. The same seed always gives the same numbers. This is the
 * "mulberry32" algorithm, which is good enough for games.
 */
export function seededRandom(seed: number): () => number {
  let state = seed | 0;
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    return scrambleBits(state) / 2 ** 32;
  };
}

/** Turns the states of "mulberry32", which only count up, into integers of 32 bits that look random. */
function scrambleBits(state: number): number {
  let bits = Math.imul(state ^ (state >>> 15), state | 1);
  bits ^= bits + Math.imul(bits ^ (bits >>> 7), bits | 61);
  return (bits ^ (bits >>> 14)) >>> 0;
}

/** Makes `Math.random` repeatable for tests. */
export function seedRandom(seed: number): void {
  Math.random = seededRandom(seed);
}
