// Defines EnemyFighting without rows, and leaves tables registered earlier in place.
globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.EnemyFighting = [];
