import { vi } from 'vitest';

// A worker runs many test files, but loads the libraries only once, because that is slow. Our own modules are loaded again
// for each test file, so tests can't affect those in other files.
vi.resetModules();
vi.unstubAllGlobals();
vi.useRealTimers();
// The data tables are plain scripts, which define this global.
delete globalThis.sdata;
