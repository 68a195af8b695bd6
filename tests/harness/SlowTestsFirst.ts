import type { TestSpecification } from 'vitest/node';
import { BaseSequencer } from 'vitest/node';

/** Each of these files takes several seconds. */
const SLOW_FILES = /\/(start|zoreravRuns|rivivuZivoRun|allGames|zorerav|duVu|maoRaid)\.test\.ts$/;

/** Starts slow test files first, so that no worker is still busy with one when all others have finished. */
export class SlowTestsFirst extends BaseSequencer {
  override async sort(files: TestSpecification[]): Promise<TestSpecification[]> {
    const slowness = ({ moduleId }: TestSpecification) => Number(SLOW_FILES.test(moduleId));
    return (await super.sort(files)).sort((one, other) => slowness(other) - slowness(one));
  }
}
