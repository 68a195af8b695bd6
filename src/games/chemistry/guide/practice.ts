import { storage } from '#engine';
import { addOwnStore } from '#savedata/ownStores';

const KEY = 'chemistry.practised';

/** How much a player knows of the lab. */
export enum Practice {
  None,
  /** Has made something react. */
  Reaction,
  /** Has also seen that there are experiments to follow. */
  Done,
}

export const practice = {
  get stage(): Practice {
    return Number(storage.read(KEY) ?? Practice.None);
  },
  set stage(stage: Practice) {
    if (stage !== practice.stage) storage.write(KEY, String(stage));
  },
};

addOwnStore(() => {
  practice.stage = Practice.None;
});
