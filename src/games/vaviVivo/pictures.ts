import type { Row } from '#core/rows/Row';
import type { Fish, FishMap, FishRole } from '#core/rows/vaviVivo';
import { UIHelper } from '#shell/UIHelper';

const pictureOf = (name: string): string => UIHelper.getItemURL('VaviVivo', name);

export const fishPicture = ({ icon }: Fish): string => pictureOf(`yu${icon}`);
export const rodPicture = (id: number): string => pictureOf(`yg${id}`);
export const rolePicture = ({ icon }: FishRole): string => pictureOf(icon);
export const mapPicture = ({ MapId }: FishMap): string => pictureOf(`lv${MapId}`);
export const methodPicture = ({ ID }: Row): string => pictureOf(`ff${ID}`);
