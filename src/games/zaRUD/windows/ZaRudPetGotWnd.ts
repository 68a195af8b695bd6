/*
 * Shows the pet that KnockEggWnd passes as open data, and closes with the ok button.
 */
import type { ZaRUDPet } from '#core/rows/zaRUD';
import { NativeAdType } from '#platform/ads/NativeAdType';
import { GameScreen } from '#shell/window/GameScreen';
import { showPet } from '../pets.ts';
import { PetGotWnd } from '../ui/GameZaRUD.gen.ts';

/** Shows the pet from an opened egg. */
export class ZaRudPetGotWnd extends GameScreen<PetGotWnd, ZaRUDPet> {
  constructor() {
    super(PetGotWnd, { closeDispose: true, nativeAd: NativeAdType.Other });
  }

  protected override onConstruct(): void {
    this.setCloseButton(this.view.m_okBtn);
  }

  /**
   * The pet belongs to one opening of the window, so it is filled in here and not in onConstruct.
   */
  protected override onShow(): void {
    super.onShow();
    if (this.uiOpenData) showPet(this.view.m_petItem, this.uiOpenData);
  }
}
