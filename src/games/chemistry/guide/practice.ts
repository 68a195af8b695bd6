import { storage } from '#engine';
import { addOwnStore } from '#savedata/ownStores';

const KEY = 'chemistry.practised';

/** Whether this player has made anything react by himself. */
export const practice = {
  get isDone(): boolean {
    return storage.read(KEY) === '1';
  },
  set isDone(isDone: boolean) {
    if (isDone !== practice.isDone) storage.write(KEY, isDone ? '1' : '0');
  },
};

addOwnStore(() => {
  practice.isDone = false;
});
