/*
 * Shows the workbench in its own window. Only the close button is handled here; the panel script
 * added to the view fills the lists and crafts for the role it is given.
 */
import { NativeAdType } from '#platform/ads/NativeAdType';
import { GameScreen } from '#shell/window/GameScreen';
import { Role } from '../Role.ts';
import { WorkbenchWnd } from '../ui/GameHjmWorld.gen.ts';
import { HjmwWorkbenchPanel } from './HjmwWorkbenchPanel.ts';

export class HjmwCraftWindow extends GameScreen<WorkbenchWnd> {
  constructor() {
    super(WorkbenchWnd, { pausesGame: true, closeDispose: true, nativeAd: NativeAdType.Other });
  }

  protected override onConstruct(): void {
    this.setCloseButton(this.view.m_closeBtn);
    this.view.addScript(new HjmwWorkbenchPanel(new Role(0, true)));
  }
}
