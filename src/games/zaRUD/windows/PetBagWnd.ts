import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { ZaRUDPet } from '#core/rows/zaRUD';
import { Tips } from '#core/Tips';
import type { DisplayObject } from '#engine';
import { GameData } from '#savedata/GameData';
import { PointingHand } from '#shell/effects/PointingHand';
import { watchVideo } from '#shell/watchVideo';
import { PopUp } from '#shell/window/PopUp';
import type { List } from '#toolkit';
import { findPetSwap, petWithId, showPet } from '../pets.ts';
import { PetItem, PetBagWnd as View } from '../ui/GameZaRUD.gen.ts';

/** Pages of the controller that shows the buttons for the selected pet. */
enum PetSelection {
  NoPet,
  CarriedPet,
  BagPet,
}

/** Index of the selected row in a list without a selection. */
const NO_ROW = -1;

/** Here the player chooses which pets to carry. The others stay in the bag. */
export class PetBagWnd extends PopUp<View> {
  private m_nowPet: ZaRUDPet | undefined;

  constructor() {
    super(View);
  }

  protected override onConstruct(): void {
    const { m_closeBtn, m_csBtn: sellButton, m_unequipBtn, m_carryBtn, m_hand } = this.view;
    this.setUpLists();
    this.setCloseButton(m_closeBtn);
    this.addButton(sellButton, () => this.sellPet());
    this.addButton(m_unequipBtn, () => this.putIntoBag());
    this.addButton(m_carryBtn, () => this.carryPet());
    m_hand.addScript(new PointingHand(() => this.findObjectToPress()));
    this.refreshLists();
  }

  private get m_bagPets(): readonly number[] {
    return GameData.inst.getZaRUDPetIds();
  }

  private get m_carryPets(): readonly number[] {
    return GameData.inst.getZaRUDEqPetIds();
  }

  // ---- Lists

  private setUpLists(): void {
    const { m_xdList: carriedPetList, m_bagList } = this.view;
    carriedPetList.setRenderer(PetItem, (item, i) => this.renderXdListItem(i, item));
    carriedPetList.onClickRow = (_item, i) => this.onXdClickButton(i);
    m_bagList.setRenderer(PetItem, (item, i) => showPet(item, petAt(this.m_bagPets, i)));
    m_bagList.onClickRow = (_item, i) => this.selectPet(PetSelection.BagPet, petAt(this.m_bagPets, i));
  }

  /** Updates both lists and clears the selection. */
  private refreshLists(): void {
    const { m_xdList: carriedPetList, m_bagList, m_tipTF } = this.view;
    // The last slot is locked. A video unlocks it and adds another one.
    carriedPetList.count = GameData.inst.zaRUDMaxPetNum + 1;
    m_bagList.count = this.m_bagPets.length;
    m_tipTF.text = this.hintText;
    this.selectPet(PetSelection.NoPet);
    this.scrollToRecommendedPet();
  }

  /** Scrolls to the pet to select next. If no slot is empty, that is the weakest carried pet. */
  private scrollToRecommendedPet(): void {
    const { m_xdList: carriedPetList, m_bagList } = this.view;
    const recommendedSwap = findPetSwap();
    if (!recommendedSwap) return;
    const { newPet, replacedPet } = recommendedSwap;
    if (replacedPet) carriedPetList.scrollTo(this.m_carryPets.indexOf(replacedPet.ID));
    else m_bagList.scrollTo(this.m_bagPets.indexOf(newPet.ID));
  }

  private get hintText(): string {
    const { m_carryPets, m_bagPets } = this;
    if (m_carryPets.length + m_bagPets.length === 0) return '还没有宠物，去敲个蛋孵一只';
    return this.view.m_bagList.isScrollable ? '点一只宠物，往上划还有更多' : '点一只宠物';
  }

  /** Shows a slot for a carried pet. It can be filled, empty or locked. */
  private renderXdListItem(index: number, item: PetItem): void {
    const isLocked = isLockedSlot(index);
    const pet = isLocked ? undefined : petAt(this.m_carryPets, index);
    item.m_lock.selectedPage = isLocked ? 'locked' : 'open';
    item.m_tag.visible = pet !== undefined;
    showPet(item, pet);
    // Tests press the slot by this name.
    if (isLocked) item.name = 'locked';
  }

  /** Shows the buttons for this pet. Without a pet, the selection is cleared in both lists. */
  private selectPet(selection: PetSelection, pet?: ZaRUDPet): void {
    const { m_c1: buttonsForPet, m_xdList: carriedPetList, m_bagList, m_csBtn: sellButton } = this.view;
    this.m_nowPet = pet;
    sellButton.text = `卖掉 ${pet?.Sell ?? ''}`;
    buttonsForPet.selectedIndex = selection;
    if (selection !== PetSelection.CarriedPet) carriedPetList.selectedIndex = NO_ROW;
    if (selection !== PetSelection.BagPet) m_bagList.selectedIndex = NO_ROW;
  }

  private onXdClickButton(index: number): void {
    const pet = petAt(this.m_carryPets, index);
    this.selectPet(pet ? PetSelection.CarriedPet : PetSelection.NoPet, pet);
    if (isLockedSlot(index)) watchVideo(this, () => this.unlockCarrySlot());
  }

  private unlockCarrySlot(): void {
    GameData.inst.zaRUDMaxPetNum++;
    this.refreshLists();
    // Shows the new slot and the next locked one.
    this.view.m_xdList.scrollTo(GameData.inst.zaRUDMaxPetNum);
  }

  // ---- Actions for the selected pet

  private sellPet(): void {
    const { m_nowPet } = this;
    if (!m_nowPet) return;
    GameData.inst.zaRUDGold += m_nowPet.Sell;
    GameData.inst.delZaRUDPetId(m_nowPet.ID);
    this.refreshLists();
    Tips.showTips(`卖掉宠物，获得${m_nowPet.Sell}金币`);
  }

  private putIntoBag(): void {
    const { m_nowPet } = this;
    if (!m_nowPet) return;
    GameData.inst.delZaRUDEqPetId(m_nowPet.ID);
    GameData.inst.addZaRUDPetId(m_nowPet.ID);
    this.onCarriedPetsChange();
  }

  /** Moves the selected pet from the bag to an empty slot. */
  private carryPet(): void {
    const { m_nowPet } = this;
    if (!m_nowPet) return;
    if (this.m_carryPets.length >= GameData.inst.zaRUDMaxPetNum) {
      Tips.showTips('没有空位了，先放回一只');
      this.selectPet(PetSelection.NoPet);
      return;
    }
    GameData.inst.addZaRUDEqPetId(m_nowPet.ID);
    GameData.inst.delZaRUDPetId(m_nowPet.ID);
    // The new pet is the last one.
    this.view.m_xdList.scrollTo(this.m_carryPets.length - 1);
    this.onCarriedPetsChange();
  }

  private onCarriedPetsChange(): void {
    this.refreshLists();
    EventBus.Send(EventNames.MVC_ZARUD_PET_CHANGE);
  }

  // ---- Hints for a stronger choice of pets

  /** If no slot is empty, the player first puts the weakest pet back into the bag. */
  private findObjectToPress(): DisplayObject | null {
    const { m_xdList: carriedPetList, m_bagList, m_carryBtn, m_unequipBtn } = this.view;
    const recommendedSwap = findPetSwap();
    if (!recommendedSwap) return null;
    const { newPet, replacedPet } = recommendedSwap;
    if (replacedPet) {
      const isSelected = this.isSelected(PetSelection.CarriedPet, replacedPet);
      return isSelected ? m_unequipBtn : listRowOfPet(carriedPetList, this.m_carryPets, replacedPet);
    }
    const isSelected = this.isSelected(PetSelection.BagPet, newPet);
    return isSelected ? m_carryBtn : listRowOfPet(m_bagList, this.m_bagPets, newPet);
  }

  private isSelected(selection: PetSelection, pet: ZaRUDPet): boolean {
    return this.view.m_c1.selectedIndex === selection && this.m_nowPet === pet;
  }
}

const isLockedSlot = (index: number) => index === GameData.inst.zaRUDMaxPetNum;
const petAt = (ids: readonly number[], index: number) => petWithId(ids[index] ?? 0);
const listRowOfPet = (list: List, ids: readonly number[], { ID }: ZaRUDPet) => list.rowAt(ids.indexOf(ID));
