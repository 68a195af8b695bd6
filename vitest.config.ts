import { defineConfig } from 'vitest/config';
import { SlowTestsFirst } from './tests/harness/SlowTestsFirst.ts';

export default defineConfig({
  test: {
    sequence: { sequencer: SlowTestsFirst },
    projects: [
      {
        test: {
          name: 'node',
          include: ['src/**/*.test.ts', 'build/**/*.test.ts', 'tests/node/**/*.test.ts'],
          globalSetup: ['build/content/writeClasses.ts'],
          pool: 'threads',
          // Not by threads of their own, which would load all libraries anew, but by `freshModules.ts`.
          isolate: false,
          setupFiles: ['tests/harness/freshModules.ts'],
          // Most take milliseconds, but a busy machine may let them wait.
          testTimeout: 60_000,
        },
      },
      {
        // `npm run hours`: for whoever changes a game's balance, no part of the checks.
        test: {
          name: 'hours',
          include: ['tests/hours/**/*.test.ts'],
          globalSetup: ['build/content/writeClasses.ts'],
          pool: 'threads',
          isolate: false,
          setupFiles: ['tests/harness/freshModules.ts'],
          testTimeout: 900_000,
        },
      },
      {
        test: {
          name: 'roads',
          // A browser stumbles now and then; a fault in the game does so twice.
          retry: process.env.CI ? 1 : 0,
          include: ['tests/roads/**/*.test.ts'],
          globalSetup: ['tests/harness/serveSite.ts'],
          // The files of a worker share its browser, which ends with it.
          isolate: false,
          setupFiles: ['tests/harness/closePagesAfterEach.ts'],
          testTimeout: 120_000,
          hookTimeout: 120_000,
        },
      },
    ],
  },
});
