import { UIHelper } from '#shell/UIHelper';
import type { Picture } from '#toolkit';
import type { AnnoyingActor } from './AnnoyingActor.ts';

/** Shows the head of a fighter in the same tint as the fighter. */
export function showPortrait(portrait: Picture, { m_roleData, tint }: AnnoyingActor): void {
  portrait.icon = UIHelper.getItemURL('GameAnnoying', m_roleData.Head);
  portrait.tint = tint;
}
