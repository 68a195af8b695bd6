import { vi } from 'vitest';

// A worker runs many test files, and loads the libraries for the first of them only. Our own modules begin anew with each
// file, so that no test sees what another one has left.
vi.resetModules();
vi.unstubAllGlobals();
vi.useRealTimers();
// The data tables, which are plain scripts.
delete globalThis.sdata;
