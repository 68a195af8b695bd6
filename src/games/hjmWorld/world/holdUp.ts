import type { HjmWorldTool } from '#core/rows/hjmWorld';
import { pictureOf } from '../goods.ts';
import { isWeapon } from '../kinds.ts';
import type { PlayerBody } from '../ui/GameHjmWorld.gen.ts';

/** The pose for everything but weapons. */
const GOODS = 2;

/** Each step that a weapon reaches farther in a mine, its blow shines so much larger. */
const SHINE_GROWTH = 0.13;

/** Shows what somebody has in his hand. */
export function holdUp(body: PlayerBody, item: HjmWorldTool | null): void {
  const { m_wp, m_wp0, m_wp1, m_wp3, m_arc, m_dart } = body;
  const pose = item && isWeapon(item.Type) ? (item.WpIndex ?? 0) : GOODS;
  m_wp.selectedIndex = pose;
  [m_wp0, m_wp1, m_wp3].forEach((picture, i) => {
    picture.icon = i === pose ? pictureOf(item?.Icon) : '';
  });
  for (const shine of [m_arc, m_dart]) shine.scale.set(0.7 + SHINE_GROWTH * (item?.AtkRadius ?? 0));
}
