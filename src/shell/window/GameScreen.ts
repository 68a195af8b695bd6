import type { Component } from '#toolkit';
import type { ViewClass, WindowOptions } from './BaseWindow.ts';
import { BaseWindow } from './BaseWindow.ts';

/** A window that fills the screen with a game. It opens without an effect, and the windows below are not drawn. */
export abstract class GameScreen<View extends Component = Component, Data = unknown> extends BaseWindow<
  View,
  Data
> {
  constructor(view: ViewClass<View>, options: WindowOptions = {}) {
    super(view, { isFullWindow: true, hidesWindowsBelow: true, showEffect: false, ...options });
  }
}
