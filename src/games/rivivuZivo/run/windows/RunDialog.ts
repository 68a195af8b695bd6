import type { ViewClass, WindowTraits } from '#shell/window/BaseWindow';
import { PopUp } from '#shell/window/PopUp';
import type { Component } from '#toolkit';

/** Stands over a run, which waits for it. */
export abstract class RunDialog<View extends Component, Data> extends PopUp<View, Data> {
  constructor(view: ViewClass<View>, traits: WindowTraits = {}) {
    super(view, { holdsGame: true, ...traits });
  }
}
