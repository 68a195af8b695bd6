import { mkdir } from 'node:fs/promises';
import path from 'node:path';
import type { LockOptions } from 'proper-lockfile';
import { check, lock } from 'proper-lockfile';

const lockOptions = {
  // The lock doesn't need an existing file.
  realpath: false,
  // Processes confirm their lock regularly. After this time without a confirmation, the process has crashed.
  stale: 30_000,
} satisfies LockOptions;

/** Runs a task as soon as no other task, in this process or in another one, holds the lock with the same path. */
export async function runExclusively<Result>(lockPath: string, run: () => Promise<Result>): Promise<Result> {
  await mkdir(path.dirname(lockPath), { recursive: true });
  if (await check(lockPath, lockOptions)) console.log('Waiting for another build to end');
  const retries = { forever: true, factor: 1, minTimeout: 500 };
  const release = await lock(lockPath, { ...lockOptions, retries });
  try {
    return await run();
  } finally {
    await release();
  }
}
