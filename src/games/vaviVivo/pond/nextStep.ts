import type { DisplayObject } from '#engine';
import { GameData } from '#savedata/GameData';
import type { GameUiComp } from '../ui/VaviVivo.gen.ts';
import { rods } from '../wares.ts';
import type { Fishing } from './Fishing.ts';
import { FightState, RodState } from './states.ts';

/** What a hand shows until the first fish is caught, the first combo can be forgotten and the first rod is in use. */
export function nextStep(fishing: Fishing, hud: GameUiComp): DisplayObject | null {
  const { rodState, fightState, combo } = fishing;
  const knowsOneMethod = GameData.inst.getMethods().length === 1;
  if (fightState === FightState.Combo) return knowsOneMethod ? combo.next : null;
  if (fightState === FightState.Full) return knowsOneMethod ? hud.m_czBtn : null;
  if (rodState === RodState.Busy || rodState === RodState.ReelIn) return null;
  if (GameData.inst.maxWeight === 0) return hud.m_ganBtn;
  return rodState === RodState.Cast ? wayToFirstRod(hud) : null;
}

/** From the first rod, which everybody has, to the next better one. */
function wayToFirstRod({ m_changeBtn, m_shopBtn }: GameUiComp): DisplayObject | null {
  const [first, next] = rods.all();
  if (!next || rods.inUse() !== first?.ID) return null;
  if (rods.has(next.ID)) return m_changeBtn;
  return GameData.inst.fishCoin >= next.Coin ? m_shopBtn : null;
}
