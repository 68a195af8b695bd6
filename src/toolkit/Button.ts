import type { PointerEvent } from '#engine';
import { soundPlayer } from '#engine';
import type { Controller } from './Controller.ts';
import { Label } from './Label.ts';
import type { ButtonData, ComponentData } from './PackageData.ts';
import { PressEffect } from './PressEffect.ts';
import { uiSettings } from './settings.ts';

const PRESSED_TINT = 0xcccccc;

/**
 * A plain, check or radio button. A check button toggles with each click. A radio button is selected while its linked
 * page is selected. `selected` has its new value when the click handler runs.
 *
 * A controller named "button" shows the state with its pages "up", "down", "selected" and "disabled". Without such a
 * controller, the whole button shrinks while it is pressed.
 */
export class Button extends Label {
  override minTouchSize = uiSettings.minTouchSize;
  /** Turns the click sound off, for buttons that already act while they are held. */
  silent = false;
  private style: ButtonData = {};
  private isSelected = false;
  private isEnabled = true;
  private isPressed = false;
  private normalTint = 0xffffff;
  private pageToSelect: { readonly controller: Controller; readonly page: string } | null = null;
  private pressEffect: PressEffect | null = null;

  protected override setUpControl(data: ComponentData): void {
    this.style = data.button ?? {};
    if (this.pressEffectKind === 'scale') this.pressEffect = this.addScript(new PressEffect());
    this.updateStatePage();
  }

  /** Whether a check or radio button is selected. Setting it calls no click handler. */
  get selected(): boolean {
    return this.isSelected;
  }
  set selected(selected: boolean) {
    if (selected === this.isSelected || (this.style.mode ?? 'plain') === 'plain') return;
    this.isSelected = selected;
    if (selected) this.selectLinkedPage();
    this.updateStatePage();
  }

  get enabled(): boolean {
    return this.isEnabled;
  }
  set enabled(enabled: boolean) {
    this.isEnabled = enabled;
    this.touchable = enabled;
    this.updateStatePage();
  }

  /** Makes a click select this page. A radio button is also selected while the page is selected. */
  linkToPage(controller: Controller, page: string): void {
    this.pageToSelect = { controller, page };
    if (this.style.mode === 'radio') this.followPage(controller, page);
  }

  /** Keeps this button selected while the page is selected. */
  private followPage(controller: Controller, page: string): void {
    const update = () => {
      this.isSelected = controller.selectedPage === page;
      this.updateStatePage();
    };
    controller.onChange(this, update);
    update();
  }

  override receive(event: PointerEvent): void {
    if (event.type === 'pointerDown') this.press();
    else if (event.type === 'pointerUp' || event.type === 'pointerLeave') this.release();
    else if (event.type === 'click') this.handleClick();
    super.receive(event);
  }

  private selectLinkedPage(): void {
    if (this.pageToSelect) this.pageToSelect.controller.selectedPage = this.pageToSelect.page;
  }

  private handleClick(): void {
    const sound = this.style.sound ?? uiSettings.clickSound;
    if (sound && uiSettings.playsClickSounds && !this.silent) soundPlayer.playSound(sound);
    if (this.style.mode === 'check') this.selected = !this.isSelected;
    else if (this.style.mode === 'radio') this.selected = true;
    else this.selectLinkedPage();
  }

  private press(): void {
    if (this.isPressed) return;
    this.isPressed = true;
    this.updateStatePage();
    if (this.pressEffectKind !== 'dark') return;
    this.normalTint = this.tint;
    this.tint = PRESSED_TINT;
  }

  private release(): void {
    if (!this.isPressed) return;
    this.isPressed = false;
    this.updateStatePage();
    if (this.pressEffectKind === 'dark') this.tint = this.normalTint;
  }

  private get pressEffectKind(): ButtonData['pressEffect'] {
    return this.getController('button') ? 'none' : (this.style.pressEffect ?? 'scale');
  }

  /** Selects the page that shows whether the button is disabled, pressed or selected. */
  private updateStatePage(): void {
    const controller = this.getController('button');
    if (!controller) return;
    // The first state that applies and has a page.
    const states = [
      { page: 'disabled', applies: !this.isEnabled },
      { page: 'down', applies: this.isPressed },
      { page: 'selected', applies: this.isSelected },
      { page: 'up', applies: true },
    ];
    const state = states.find(({ page, applies }) => applies && controller.pages.includes(page));
    if (state) controller.selectedPage = state.page;
  }

  override updateLocalTransform(): void {
    super.updateLocalTransform();
    this.pressEffect?.ensureOwnerIsShrunk();
  }

  override covers(x: number, y: number): boolean {
    const [fullSizeX, fullSizeY] = this.pressEffect?.pointAtFullSize(x, y) ?? [x, y];
    return super.covers(fullSizeX, fullSizeY);
  }
}
