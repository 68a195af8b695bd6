/*
 * Announces a pond that the player can now fish in, and either closes or passes the pond's ID on
 * with the event to change maps.
 */
import { EventNames } from '#core/EventNames';
import type { FishMap } from '#core/rows/vaviVivo';
import { PopUp } from '#shell/window/PopUp';
import { mapPictureUrl } from '../pictures.ts';
import { FishNewMapWnd as View } from '../ui/VaviVivo.gen.ts';

/** Shows that the player is strong enough for another pond. A button leads there. */
export class FishNewMapWnd extends PopUp<View, FishMap> {
  constructor() {
    super(View);
  }

  protected override onConstruct(): void {
    // The ID is read at the click and not when the button is set up, so it belongs to the pond
    // currently shown.
    this.addButton(this.view.m_okBtn, () => this.dismiss(EventNames.MVC_Change_Map, [this.uiOpenData?.ID]));
    this.setCloseButton(this.view.m_closeBtn);
  }

  protected override onShow(): void {
    super.onShow();
    if (!this.uiOpenData) return;
    this.view.m_name.text = this.uiOpenData.Name;
    this.view.m_mapIcon.icon = mapPictureUrl(this.uiOpenData);
  }
}
