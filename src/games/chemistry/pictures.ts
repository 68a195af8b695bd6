import { UIHelper } from '#shell/UIHelper';

/** The address of what stands in the menu, by its name in the tables. */
export const pictureUrl = (name: string): string => UIHelper.getItemURL('GameChemistry', name);
