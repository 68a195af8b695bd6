import type { HjmWorldTool } from '#core/rows/hjmWorld';
import { pictureOf } from '../goods.ts';
import { isWeapon } from '../kinds.ts';
import type { PlayerBody } from '../ui/GameHjmWorld.gen.ts';

/** The pose for everything but weapons. */
const GOODS = 2;

/** Shows what somebody has in his hand. */
export function holdUp({ m_wp, m_wp0, m_wp1, m_wp3 }: PlayerBody, tool: HjmWorldTool | null): void {
  const pose = tool && isWeapon(tool.Type) ? (tool.WpIndex ?? 0) : GOODS;
  m_wp.selectedIndex = pose;
  [m_wp0, m_wp1, m_wp3].forEach((picture, i) => {
    picture.icon = i === pose ? pictureOf(tool?.Icon) : '';
  });
}
