import { UIHelper } from '#shell/UIHelper';

/** Returns the URL of a menu picture by its name in the data tables. */
export const pictureUrl = (name: string): string => UIHelper.getItemURL('GameChemistry', name);
