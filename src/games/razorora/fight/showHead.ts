import { UIHelper } from '#shell/UIHelper';
import type { Picture } from '#toolkit';
import type { AnnoyingActor } from './AnnoyingActor.ts';

/** Shows whose mark it is, in the colour in which he fights. */
export function showHead(head: Picture, { m_roleData, tint }: AnnoyingActor): void {
  head.icon = UIHelper.getItemURL('GameAnnoying', m_roleData.Head);
  head.tint = tint;
}
