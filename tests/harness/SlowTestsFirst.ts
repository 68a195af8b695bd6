import type { TestSpecification } from 'vitest/node';
import { BaseSequencer } from 'vitest/node';

/** Each of them takes seconds. If one began last, all others would wait for it. */
const LONG = /\/(start|zoreravRuns|rivivuZivoRun|allGames|zorerav|duVu|maoRaid)\.test\.ts$/;

export class SlowTestsFirst extends BaseSequencer {
  override async sort(files: TestSpecification[]): Promise<TestSpecification[]> {
    const isLong = ({ moduleId }: TestSpecification) => Number(LONG.test(moduleId));
    return (await super.sort(files)).sort((one, other) => isLong(other) - isLong(one));
  }
}
