import { UIHelper } from '#shell/UIHelper';

/** The picture of a row's "Res". */
export const pictureNamed = (name = ''): string => UIHelper.getItemURL('ZovaraZuz', name);
