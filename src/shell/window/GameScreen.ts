import type { Component } from '#toolkit';
import type { ViewClass, WindowOptions } from './BaseWindow.ts';
import { BaseWindow } from './BaseWindow.ts';

/** A window that is a whole screen of a game: it is there at once, and nothing beneath it is drawn. */
export abstract class GameScreen<View extends Component = Component, Data = unknown> extends BaseWindow<
  View,
  Data
> {
  constructor(view: ViewClass<View>, options: WindowOptions = {}) {
    super(view, { isFullWindow: true, hidesWindowsBelow: true, showEffect: false, ...options });
  }
}
