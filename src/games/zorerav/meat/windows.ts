import { PauseWindow } from '#shell/window/PauseWindow';
import { GoWindow, ResultWindow, SaveWindow } from '../game/windows.ts';
import {
  PauseWnd,
  SaveWnd,
  ZoreravToSaveWnd as ToSaveWnd,
  ZoreravResultWnd,
} from '../ui/GameZoreravMeat.gen.ts';

export class MeatPauseWnd extends PauseWindow<PauseWnd> {
  constructor() {
    super(PauseWnd, {
      resume: (view) => view.m_closeBtn,
      goHome: (view) => view.m_homeBtn,
    });
  }
}

export class MeatResultWnd extends ResultWindow {
  constructor() {
    super(ZoreravResultWnd);
  }
}

export class MeatSaveWnd extends SaveWindow {
  constructor() {
    super(SaveWnd);
  }
}

export class ZoreravToSaveWnd extends GoWindow {
  constructor() {
    super(ToSaveWnd);
  }
}
