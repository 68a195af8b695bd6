import type { DisplayObject } from '#engine';
import { GameData } from '#savedata/GameData';
import { rods } from '../shopCategories.ts';
import type { GameUiComp } from '../ui/VaviVivo.gen.ts';
import type { Fishing } from './Fishing.ts';
import { FightState, RodAction } from './states.ts';

/** Returns the button that the pointing hand shows. It helps with the first catch, the first combo and better rods. */
export function nextButtonToPress(fishing: Fishing, hud: GameUiComp): DisplayObject | null {
  const { nextRodAction, fightState } = fishing;
  const canUseCombo = fightState === FightState.Full || fightState === FightState.Combo;
  if (canUseCombo) return buttonForFirstCombo(fishing, hud);
  const hasCaughtFish = GameData.inst.maxWeight !== 0;
  if (!hasCaughtFish) return buttonForFirstCatch(nextRodAction, hud);
  const isBetweenCatches = nextRodAction === RodAction.Cast;
  return isBetweenCatches ? buttonToBetterRod(hud) : null;
}

/** Beginners need only the rod button. After casting the line, they should wait for a fish. */
function buttonForFirstCatch(nextRodAction: RodAction, { m_ganBtn }: GameUiComp): DisplayObject | null {
  const shouldWait = nextRodAction === RodAction.None || nextRodAction === RodAction.ReelIn;
  return shouldWait ? null : m_ganBtn;
}

/** Players who know a second fishing method need no help with combos. */
function buttonForFirstCombo(fishing: Fishing, { m_czBtn: comboButton }: GameUiComp): DisplayObject | null {
  const knowsOneMethod = GameData.inst.getMethods().length === 1;
  if (!knowsOneMethod) return null;
  return fishing.fightState === FightState.Combo ? fishing.comboPanel.nextComboButton : comboButton;
}

/** Returns the button for changing rods if the player owns a better one, or the shop button for the second rod. */
function buttonToBetterRod({ m_changeBtn, m_shopBtn }: GameUiComp): DisplayObject | null {
  const selectedRodId = rods.selectedId();
  // The better a rod is, the higher is its id.
  const ownsBetterRod = rods.itemRows().some(({ ID }) => ID > selectedRodId && rods.isOwned(ID));
  if (ownsBetterRod) return m_changeBtn;
  const [firstRod, secondRod] = rods.itemRows();
  const canPaySecondRod = secondRod !== undefined && GameData.inst.fishCoin >= secondRod.Coin;
  return selectedRodId === firstRod?.ID && canPaySecondRod ? m_shopBtn : null;
}
