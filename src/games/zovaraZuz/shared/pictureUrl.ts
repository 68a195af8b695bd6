import { UIHelper } from '#shell/UIHelper';

/** Returns the URL of a picture by its name in the column "Res" of a table. */
export const pictureUrl = (name = ''): string => UIHelper.getItemURL('ZovaraZuz', name);
