/*
 * Derives picture URLs in the VaviVivo package from table rows or ids, so that the naming scheme
 * of the pictures is kept in one place.
 */
import type { Row } from '#core/rows/Row';
import type { Fish, FishMap, FishRole } from '#core/rows/vaviVivo';
import { UIHelper } from '#shell/UIHelper';

const pictureUrl = (name: string): string => UIHelper.getItemURL('VaviVivo', name);

export const fishPictureUrl = ({ icon }: Fish): string => pictureUrl(`yu${icon}`);
export const rodPictureUrl = (id: number): string => pictureUrl(`yg${id}`);
/**
 * The icon is already the full picture name, so it gets no prefix.
 */
export const rolePictureUrl = ({ icon }: FishRole): string => pictureUrl(icon);
export const mapPictureUrl = ({ MapId }: FishMap): string => pictureUrl(`lv${MapId}`);
export const methodPictureUrl = ({ ID }: Row): string => pictureUrl(`ff${ID}`);
