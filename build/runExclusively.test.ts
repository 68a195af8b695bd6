/*
 * Checks that the lock separates two tasks started together, and that a task which throws still
 * releases it, since otherwise the second would wait forever.
 */
import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { expect, onTestFinished, test } from 'vitest';
import { runExclusively } from './runExclusively.ts';

test('two tasks with the same lock run one after the other, even if the first one fails', async () => {
  const folder = await mkdtemp(path.join(tmpdir(), 'lock-'));
  onTestFinished(() => rm(folder, { recursive: true }));
  const events: string[] = [];
  const runTask = (name: string) =>
    runExclusively(path.join(folder, 'builds/dist'), async () => {
      events.push(`${name} starts`);
      // Without a lock, the other task would start during this pause.
      await new Promise((resolve) => setTimeout(resolve, 50));
      events.push(`${name} ends`);
      throw new Error('typing mistake');
    });

  await Promise.allSettled([runTask('first'), runTask('second')]);

  // Names are cut off because either task may get the lock first.
  expect(events.map((event) => event.split(' ')[1])).toEqual(['starts', 'ends', 'starts', 'ends']);
});
