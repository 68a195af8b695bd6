import { UIHelper } from '#shell/UIHelper';

export const pictureOf = (name: string): string => UIHelper.getItemURL('GameRirUzav', name);
export const fishPicture = (id: number): string => pictureOf(`wp${id}`);
export const skinPicture = (id: number): string => pictureOf(`skin${id}`);
