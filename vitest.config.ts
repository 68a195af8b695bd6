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
          // Separate threads would load all libraries again. `freshModules.ts` isolates the files instead.
          isolate: false,
          setupFiles: ['tests/harness/freshModules.ts'],
          // Most tests take milliseconds, but they may have to wait on a busy machine.
          testTimeout: 60_000,
          hookTimeout: 60_000,
        },
      },
      {
        // `npm run hours` helps to balance games. It is not part of `npm test`.
        test: {
          name: 'hours',
          include: ['tests/hours/**/*.test.ts'],
          globalSetup: ['build/content/writeClasses.ts'],
          pool: 'threads',
          isolate: false,
          setupFiles: ['tests/harness/freshModules.ts'],
          testTimeout: 900_000,
          hookTimeout: 60_000,
        },
      },
      {
        test: {
          name: 'browser',
          // Browsers fail now and then. A real fault fails twice.
          retry: process.env.CI ? 1 : 0,
          include: ['tests/browser/**/*.test.ts'],
          globalSetup: ['tests/harness/serveSite.ts'],
          // The files of a worker share one browser, which closes with the worker.
          isolate: false,
          setupFiles: ['tests/harness/closePagesAfterEach.ts'],
          testTimeout: 120_000,
          hookTimeout: 120_000,
        },
      },
    ],
  },
});
