/** Returns a generator of random numbers from 0 to below 1. The same seed always gives the same numbers. */
export function seededRandom(seed: number): () => number {
  let state = seed | 0;
  return () => {
    // The "mulberry32" algorithm: 32 bits of state, good enough for games.
    state = (state + 0x6d2b79f5) | 0;
    let bits = Math.imul(state ^ (state >>> 15), state | 1);
    bits ^= bits + Math.imul(bits ^ (bits >>> 7), bits | 61);
    return ((bits ^ (bits >>> 14)) >>> 0) / 2 ** 32;
  };
}

/** Makes `Math.random` repeatable for tests. */
export function seedRandom(seed: number): void {
  Math.random = seededRandom(seed);
}
