/*
 * Connects the shared pause, result and checkpoint windows to the generated views of this package.
 * The behaviour comes from the base classes, and only the view classes and the pause buttons are
 * chosen here.
 */
import { PauseWindow } from '#shell/window/PauseWindow';
import { CheckpointOfferWindow, GoToCheckpointWindow, ResultWindow } from '../game/windows.ts';
import {
  PauseWnd,
  SaveWnd,
  ZoreravToSaveWnd as ToSaveWnd,
  ZoreravResultWnd,
} from '../ui/GameZoreravMeat.gen.ts';

export class MeatPauseWnd extends PauseWindow<PauseWnd> {
  constructor() {
    super(PauseWnd, {
      resumeButton: (view) => view.m_closeBtn,
      homeButton: (view) => view.m_homeBtn,
    });
  }
}

export class MeatResultWnd extends ResultWindow {
  constructor() {
    super(ZoreravResultWnd);
  }
}

export class MeatSaveWnd extends CheckpointOfferWindow {
  constructor() {
    super(SaveWnd);
  }
}

/**
 * The generated view has the same name, so it is imported as ToSaveWnd.
 */
export class ZoreravToSaveWnd extends GoToCheckpointWindow {
  constructor() {
    super(ToSaveWnd);
  }
}
