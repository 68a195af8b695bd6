import type { DisplayObject } from '#engine';
import { GameData } from '#savedata/GameData';
import type { GameUiComp } from '../ui/VaviVivo.gen.ts';
import { rods } from '../wares.ts';
import type { Fishing } from './Fishing.ts';
import { FightState, RodState } from './states.ts';

/** What a hand shows: how the first fish is caught, how the first combo goes, and the way to a better rod. */
export function nextStep(fishing: Fishing, hud: GameUiComp): DisplayObject | null {
  const { rodState, fightState, combo } = fishing;
  const knowsOneMethod = GameData.inst.getMethods().length === 1;
  if (fightState === FightState.Combo) return knowsOneMethod ? combo.next : null;
  if (fightState === FightState.Full) return knowsOneMethod ? hud.m_czBtn : null;
  if (rodState === RodState.Busy || rodState === RodState.ReelIn) return null;
  if (GameData.inst.maxWeight === 0) return hud.m_ganBtn;
  return rodState === RodState.Cast ? wayToBetterRod(hud) : null;
}

/** To a better rod that the player has, or from the first one, which everybody has, to the shop. */
function wayToBetterRod({ m_changeBtn, m_shopBtn }: GameUiComp): DisplayObject | null {
  const [first, next] = rods.all();
  if (rods.all().some(({ ID }) => ID > rods.inUse() && rods.has(ID))) return m_changeBtn;
  if (!next || rods.inUse() !== first?.ID) return null;
  return GameData.inst.fishCoin >= next.Coin ? m_shopBtn : null;
}
