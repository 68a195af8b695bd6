import type { Belongings } from '../../Belongings.ts';
import { ofTwo } from '../../Belongings.ts';
import type { RoleData } from '../Screen.ts';

/** The one of two for whom a window was opened. */
export const ownerOf = ({ uiOpenData }: { readonly uiOpenData: RoleData | null }): Belongings =>
  ofTwo(uiOpenData?.roleIndex ?? 0);
