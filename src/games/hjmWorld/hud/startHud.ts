import { EventNames } from '#core/EventNames';
import type { HjmWorldTool } from '#core/rows/hjmWorld';
import { Boost } from '#shell/controls/Boost';
import { HJMW_BOOST_TIME } from '../constants.ts';
import type { Role } from '../Role.ts';
import { BagView } from './BagView.ts';
import type { Hud } from './Hud.ts';
import { LevelBar } from './LevelBar.ts';

/**
 * Starts the boosts, the level bar and the bag of a player. Call this before you add the player to the world, because
 * running boosts affect their hit points. If `interceptBagClick` returns true, the player doesn't take the item in hand.
 */
export function startHud(hud: Hud, role: Role, interceptBagClick?: (item: HjmWorldTool) => boolean): void {
  startBoosts(hud, role);
  hud.addScript(new LevelBar(hud, role));
  hud.addScript(new BagView(hud, role, interceptBagClick));
}

function startBoosts({ m_dbAtkBtn, m_dbHpBtn }: Hud, role: Role): void {
  // A health boost changes the maximum of the hit points. The event refills them, even if the player is alive.
  const refillHp = () => role.send(EventNames.MVC_Hjmw_REVIVE);
  m_dbAtkBtn.addScript(new Boost(role.own, 'attackBoostSeconds', HJMW_BOOST_TIME));
  m_dbHpBtn.addScript(new Boost(role.own, 'hpBoostSeconds', HJMW_BOOST_TIME, { onRunningChange: refillHp }));
}
