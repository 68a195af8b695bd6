/*
 * Assembles the gallery window: construction connects its buttons and attaches one script to each
 * page view, and every showing starts the music. The scripts don't know the window, so the coin
 * total comes back through a callback.
 */
import { EventBus } from '#core/EventBus';
import { SoundMgr } from '#core/SoundMgr';
import { BaseWindow } from '#shell/window/BaseWindow';
import { WindowMgr } from '#shell/window/WindowMgr';
import { ControlsPage } from './ControlsPage.ts';
import { LEAVE_GALLERY, PauseWnd } from './PauseWnd.ts';
import { PeoplePage } from './PeoplePage.ts';
import { PhysicsPage } from './PhysicsPage.ts';
import { GalleryView } from './ui/Gallery.gen.ts';

/** Examples of what the engine, toolkit and drawing kit can do, on three pages: controls, figures and physics. */
export class GalleryWnd extends BaseWindow<GalleryView> {
  constructor() {
    super(GalleryView, { isFullWindow: true, hidesWindowsBelow: true, closeDispose: true });
  }

  protected override onConstruct(): void {
    const { view } = this;
    // The pause window has this event as its homeEvent and holds no reference to the gallery, so
    // leaving from there depends on this subscription.
    EventBus.On(LEAVE_GALLERY, this, this.close);
    this.setCloseButton(view.m_homeBtn);
    this.addButton(view.m_pauseBtn, () => WindowMgr.Instance.openWindow(PauseWnd));
    // The counter shows the layout's '0' until the first purchase click calls this.
    view.m_controls.addScript(new ControlsPage((coins) => (view.m_coins.text = `${coins}`)));
    view.m_people.addScript(new PeoplePage());
    view.m_bodies.addScript(new PhysicsPage());
  }

  protected override onShow(): void {
    super.onShow();
    SoundMgr.instance.playMusic('gallery/bgm');
  }
}
