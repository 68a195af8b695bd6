import type { DisplayObject } from '#engine';
import { GameData } from '#savedata/GameData';
import { rods } from '../shopCategories.ts';
import type { GameUiComp } from '../ui/VaviVivo.gen.ts';
import type { Fishing } from './Fishing.ts';
import { FightState, RodState } from './states.ts';

/** Returns the button that the pointing hand shows. It helps with the first catch, the first combo and better rods. */
export function nextStepButton(fishing: Fishing, hud: GameUiComp): DisplayObject | null {
  const { rodState, fightState, comboPanel } = fishing;
  const { m_ganBtn: rodButton, m_czBtn: comboButton } = hud;
  const knowsOneMethod = GameData.inst.getMethods().length === 1;
  if (fightState === FightState.Combo) return knowsOneMethod ? comboPanel.nextComboButton : null;
  if (fightState === FightState.Full) return knowsOneMethod ? comboButton : null;
  if (rodState === RodState.Busy || rodState === RodState.ReelIn) return null;
  const hasCaughtFish = GameData.inst.maxWeight !== 0;
  if (!hasCaughtFish) return rodButton;
  return rodState === RodState.Cast ? buttonToBetterRod(hud) : null;
}

/**
 * Returns the button for changing rods if the player owns a better one. Returns the shop button if the player still
 * uses the first rod and can pay for the second one.
 */
function buttonToBetterRod({ m_changeBtn, m_shopBtn }: GameUiComp): DisplayObject | null {
  const selectedRodId = rods.selectedId();
  const ownsBetterRod = rods.itemRows().some(({ ID }) => ID > selectedRodId && rods.isOwned(ID));
  if (ownsBetterRod) return m_changeBtn;
  const [firstRod, secondRod] = rods.itemRows();
  if (!secondRod || selectedRodId !== firstRod?.ID) return null;
  return GameData.inst.fishCoin >= secondRod.Coin ? m_shopBtn : null;
}
