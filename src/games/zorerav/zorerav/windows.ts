/*
 * Connects the shared pause, result and checkpoint windows to this package's generated views. The
 * result view is imported as ResultWnd because the window class here already uses its original
 * name.
 */
import { PauseWindow } from '#shell/window/PauseWindow';
import { CheckpointOfferWindow, GoToCheckpointWindow, ResultWindow } from '../game/windows.ts';
import { PauseWnd, ZoreravResultWnd as ResultWnd, SaveWnd, ZoreravToSaveWnd } from '../ui/Zorerav.gen.ts';

export class ZoreravPauseWnd extends PauseWindow<PauseWnd> {
  constructor() {
    super(PauseWnd, {
      resumeButton: (view) => view.m_closeBtn,
      homeButton: (view) => view.m_homeBtn,
    });
  }
}

/**
 * Win or defeat is decided by the data passed on opening, not here.
 */
export class ZoreravResultWnd extends ResultWindow {
  constructor() {
    super(ResultWnd);
  }
}

export class ZoreravSaveWnd extends CheckpointOfferWindow {
  constructor() {
    super(SaveWnd);
  }
}

export class ZoreravGoWnd extends GoToCheckpointWindow {
  constructor() {
    super(ZoreravToSaveWnd);
  }
}
