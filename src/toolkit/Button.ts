import type { PointerEvent } from '#engine';
import { soundPlayer, Tween } from '#engine';
import type { Controller } from './Controller.ts';
import { Label } from './Label.ts';
import type { ButtonData, ComponentData } from './PackageData.ts';
import { uiSettings } from './settings.ts';

/** How far a pressed button gives, and how fast. */
const PRESSED_SCALE = 0.94;
const PRESS_MS = 70;
const DARK = 0xcccccc;

/**
 * A button; a check button keeps its state, a radio button is on while its page is selected. Its state has
 * changed when the click handler runs. A controller named "button" gets the pages "up", "down", "selected"
 * and "disabled"; without one the whole button gives under the finger.
 */
export class Button extends Label {
  private style: ButtonData = {};
  private isOn = false;
  private isEnabled = true;
  private pressed = false;
  private restScale: readonly [x: number, y: number] | null = null;
  private page: readonly [Controller, string] | null = null;

  protected override setUp(data: ComponentData): void {
    this.style = data.button ?? {};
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
  turn(controller: Controller, page: string): void {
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
    else if (event.type === 'pointerUp') this.letGo();
    else if (event.type === 'click') this.flip();
    super.receive(event);
  }

  private flip(): void {
    const sound = this.style.sound ?? uiSettings.clickSound;
    if (sound && uiSettings.clickSounds) soundPlayer.playSound(sound);
    if (this.style.mode === 'check') this.selected = !this.isOn;
    else if (this.style.mode === 'radio') this.selected = true;
    else if (this.page) this.page[0].selectedPage = this.page[1];
  }

  private press(): void {
    this.pressed = true;
    this.showState();
    if (this.getController('button')) return;
    if (this.style.give === 'dark') this.tint = DARK;
    if ((this.style.give ?? 'scale') !== 'scale') return;
    this.restScale ??= [this.scaleX, this.scaleY];
    this.pivotAround(0.5, 0.5);
    this.scaleTo(PRESSED_SCALE);
  }

  private letGo(): void {
    this.pressed = false;
    this.showState();
    if (this.style.give === 'dark') this.tint = 0xffffff;
    if (this.restScale) this.scaleTo(1);
    this.restScale = null;
  }

  private scaleTo(part: number): void {
    const [x, y] = this.restScale ?? [1, 1];
    Tween.to(this, { scaleX: x * part, scaleY: y * part }, PRESS_MS);
  }

  private showState(): void {
    const controller = this.getController('button');
    if (!controller) return;
    controller.selectedPage = 'up';
    if (this.isOn) controller.selectedPage = 'selected';
    if (this.pressed) controller.selectedPage = 'down';
    if (!this.isEnabled) controller.selectedPage = 'disabled';
  }
}
