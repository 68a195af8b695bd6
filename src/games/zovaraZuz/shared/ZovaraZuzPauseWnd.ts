/*
 * Both pause windows set up the shell's `PauseWindow` with a view class, two button lookups and
 * the event for going home; the second differs only in its view.
 */
import { PauseWindow } from '#shell/window/PauseWindow';
import { NeonPauseWnd, PauseWnd } from '../ui/ZovaraZuz.gen.ts';
import { ZovaraZuzEvents } from './ZovaraZuzEvents.ts';

/** The pause window of ZovaraZuz. */
export class ZovaraZuzPauseWnd extends PauseWindow<PauseWnd | NeonPauseWnd> {
  constructor(viewClass: typeof PauseWnd | typeof NeonPauseWnd = PauseWnd) {
    super(viewClass, {
      resumeButton: (view) => view.m_continue,
      // `m_close` leads home here; only `m_continue` resumes the round.
      homeButton: (view) => view.m_close,
      homeEvent: ZovaraZuzEvents.MVC_BACK_HOME,
    });
  }
}

/** The pause window of VadidUzira. */
export class VadidUziraPauseWnd extends ZovaraZuzPauseWnd {
  constructor() {
    super(NeonPauseWnd);
  }
}
