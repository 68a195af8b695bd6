import type { DisplayObject } from '#engine';
import type { Component, Controller, Transition } from '#toolkit';
import { Button } from '#toolkit';
import { watchVideo } from '../watchVideo.ts';
import { WindowFlags } from './WindowFlags.ts';

/** The component that a window shows: its parts by name, and which of them do something when they are clicked. */
export abstract class WindowView<View extends Component> extends WindowFlags {
  /** What is shown. It exists from `onConstruct` on; once disposed it is dead but harmless. */
  view!: View;

  abstract close(): void;

  /** Hears of the buttons that were added without an act of their own. */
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

  /** Lets a click on an object do something, or tells it to `onClickButton`: for many buttons that are alike. */
  addButton(object: DisplayObject | null | undefined, action?: () => void): Button | null {
    if (!object) return null;
    object.touchable = true;
    object.onClick = action ?? (() => this.onClickButton(object));
    return object instanceof Button ? object : null;
  }

  /** A click shows a rewarded video; the reward comes if it was watched to its end. */
  addVideoButton(object: DisplayObject, giveReward: () => void): Button | null {
    return this.addButton(object, () => watchVideo(this, giveReward));
  }

  setCloseButton(object: DisplayObject): void {
    this.addButton(object, () => this.close());
  }
}
