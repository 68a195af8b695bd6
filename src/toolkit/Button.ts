import type { PointerEvent } from '#engine';
import { soundPlayer } from '#engine';
import type { Controller } from './Controller.ts';
import { Label } from './Label.ts';
import type { ButtonData, ComponentData } from './PackageData.ts';
import { PressEffect } from './PressEffect.ts';
import { uiSettings } from './settings.ts';

const DARK = 0xcccccc;

/**
 * A button; a check button keeps its state, a radio button is on while its page is selected. Its state has
 * changed when the click handler runs. A controller named "button" gets the pages "up", "down", "selected"
 * and "disabled"; without one the whole button gives under the finger.
 */
export class Button extends Label {
  override minTouchSize = uiSettings.minTouchSize;
  /** Whether a click is not heard: what is held has done its work long before. */
  silent = false;
  private style: ButtonData = {};
  private isOn = false;
  private isEnabled = true;
  private pressed = false;
  private restTint = 0xffffff;
  private page: readonly [Controller, string] | null = null;
  private pressEffect: PressEffect | null = null;

  protected override setUp(data: ComponentData): void {
    this.style = data.button ?? {};
    if (this.pressEffectKind === 'scale') this.pressEffect = this.addScript(new PressEffect());
    this.showState();
  }

  /** Whether a check or radio button is on. Setting it tells nobody. */
  get selected(): boolean {
    return this.isOn;
  }
  set selected(on: boolean) {
    if (on === this.isOn || (this.style.mode ?? 'plain') === 'plain') return;
    this.isOn = on;
    if (on && this.page) this.page[0].selectedPage = this.page[1];
    this.showState();
  }

  get enabled(): boolean {
    return this.isEnabled;
  }
  set enabled(enabled: boolean) {
    this.isEnabled = enabled;
    this.touchable = enabled;
    this.showState();
  }

  /** Ties the button to a page: a click selects it, and a radio button is on while it is selected. */
  linkToPage(controller: Controller, page: string): void {
    this.page = [controller, page];
    const follow = () => {
      if (this.style.mode !== 'radio') return;
      this.isOn = controller.selectedPage === page;
      this.showState();
    };
    controller.onChange(this, follow);
    follow();
  }

  override receive(event: PointerEvent): void {
    if (event.type === 'pointerDown') this.press();
    else if (event.type === 'pointerUp' || event.type === 'pointerLeave') this.letGo();
    else if (event.type === 'click') this.flip();
    super.receive(event);
  }

  private flip(): void {
    const sound = this.style.sound ?? uiSettings.clickSound;
    if (sound && uiSettings.playsClickSounds && !this.silent) soundPlayer.playSound(sound);
    if (this.style.mode === 'check') this.selected = !this.isOn;
    else if (this.style.mode === 'radio') this.selected = true;
    else if (this.page) this.page[0].selectedPage = this.page[1];
  }

  private press(): void {
    if (this.pressed) return;
    this.pressed = true;
    this.showState();
    if (this.pressEffectKind !== 'dark') return;
    this.restTint = this.tint;
    this.tint = DARK;
  }

  private letGo(): void {
    if (!this.pressed) return;
    this.pressed = false;
    this.showState();
    if (this.pressEffectKind === 'dark') this.tint = this.restTint;
  }

  private get pressEffectKind(): ButtonData['pressEffect'] {
    return this.getController('button') ? 'none' : (this.style.pressEffect ?? 'scale');
  }

  private showState(): void {
    const controller = this.getController('button');
    if (!controller) return;
    const { isEnabled, pressed, isOn } = this;
    const wanted = [!isEnabled && 'disabled', pressed && 'down', isOn && 'selected', 'up'];
    controller.selectedPage = wanted.find((page) => page && controller.pages.includes(page)) || '';
  }

  override updateLocalTransform(): void {
    super.updateLocalTransform();
    this.pressEffect?.apply();
  }

  override covers(x: number, y: number): boolean {
    const [restX, restY] = this.pressEffect?.atRest(x, y) ?? [x, y];
    return super.covers(restX, restY);
  }
}
