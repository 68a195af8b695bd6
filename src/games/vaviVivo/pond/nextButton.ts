import type { DisplayObject } from '#engine';
import { GameData } from '#savedata/GameData';
import { rods } from '../shopCategories.ts';
import type { GameUiComp } from '../ui/VaviVivo.gen.ts';
import type { Fishing } from './Fishing.ts';
import { FightState, RodState } from './states.ts';

/** What a hand shows: how the first fish is caught, how the first combo goes, and the way to a better rod. */
export function nextButton(fishing: Fishing, hud: GameUiComp): DisplayObject | null {
  const { rodState, fightState, combo } = fishing;
  const knowsOneMethod = GameData.inst.getMethods().length === 1;
  if (fightState === FightState.Combo) return knowsOneMethod ? combo.nextButton : null;
  if (fightState === FightState.Full) return knowsOneMethod ? hud.m_czBtn : null;
  if (rodState === RodState.Busy || rodState === RodState.ReelIn) return null;
  if (GameData.inst.maxWeight === 0) return hud.m_ganBtn;
  return rodState === RodState.Cast ? buttonToBetterRod(hud) : null;
}

/** To a better rod that the player has, or from the first one, which everybody has, to the shop. */
function buttonToBetterRod({ m_changeBtn, m_shopBtn }: GameUiComp): DisplayObject | null {
  const [firstRod, secondRod] = rods.itemRows();
  if (rods.itemRows().some(({ ID }) => ID > rods.idInUse() && rods.isOwned(ID))) return m_changeBtn;
  if (!secondRod || rods.idInUse() !== firstRod?.ID) return null;
  return GameData.inst.fishCoin >= secondRod.Coin ? m_shopBtn : null;
}
