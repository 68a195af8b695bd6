/*
 * Builds item URLs under `GameRirUzav` from plain names or ids: fish 12 becomes `wp12`.
 */
import { UIHelper } from '#shell/UIHelper';

export const pictureUrl = (name: string): string => UIHelper.getItemURL('GameRirUzav', name);
export const fishPictureUrl = (id: number): string => pictureUrl(`wp${id}`);
export const skinPictureUrl = (id: number): string => pictureUrl(`skin${id}`);
