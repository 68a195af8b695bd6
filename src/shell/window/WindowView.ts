import type { DisplayObject } from '#engine';
import type { Component, Controller, Transition } from '#toolkit';
import { Button } from '#toolkit';
import { watchVideo } from '../watchVideo.ts';
import { WindowFlags } from './WindowFlags.ts';

/** The view of a window, with methods that find its parts and add click handlers. */
export abstract class WindowView<View extends Component> extends WindowFlags {
  /**
   * The component that the window shows. Set before `onConstruct`. You can still call its methods after it has been
   * disposed.
   */
  view!: View;

  abstract close(): void;

  /** Called when a button without its own action is clicked. */
  protected onClickButton(_clicked: DisplayObject): void {}

  getChild(name: string, component: Component = this.view): DisplayObject | null {
    return component.getChild(name);
  }

  getController(name: string, component: Component = this.view): Controller | null {
    return component.getController(name);
  }

  getTransition(name: string, component: Component = this.view): Transition | null {
    return component.getTransition(name);
  }

  getButton(name: string, component: Component = this.view): Button | null {
    return this.addButton(component.getChild(name));
  }

  /**
   * Sets what happens when an object is clicked. Without an action, `onClickButton` is called, which suits many similar
   * buttons.
   */
  addButton(object: DisplayObject | null | undefined, action?: () => void): Button | null {
    if (!object) return null;
    object.touchable = true;
    object.onClick = action ?? (() => this.onClickButton(object));
    return object instanceof Button ? object : null;
  }

  /**
   * Shows a rewarded video when the object is clicked. `giveReward` is called if the player has watched it to the end.
   */
  addVideoButton(object: DisplayObject, giveReward: () => void): Button | null {
    return this.addButton(object, () => watchVideo(this, giveReward));
  }

  setCloseButton(object: DisplayObject): void {
    this.addButton(object, () => this.close());
  }
}
