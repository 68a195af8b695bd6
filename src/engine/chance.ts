/** Makes `Math.random` give the same numbers again for the same seed, for tests that depend on them. */
export function seedChance(seed: number): void {
  let state = seed | 0;
  Math.random = () => {
    // "mulberry32": one 32-bit word of state, good enough for games.
    state = (state + 0x6d2b79f5) | 0;
    let bits = Math.imul(state ^ (state >>> 15), state | 1);
    bits ^= bits + Math.imul(bits ^ (bits >>> 7), bits | 61);
    return ((bits ^ (bits >>> 14)) >>> 0) / 2 ** 32;
  };
}
