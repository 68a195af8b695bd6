import { PauseWindow } from '#shell/window/PauseWindow';
import { PauseWnd } from '../ui/ZovaraZuz.gen.ts';
import { ZovaraZuzEvents } from './ZovaraZuzEvents.ts';

/** The pause of both games. */
export class ZovaraZuzPauseWnd extends PauseWindow<PauseWnd> {
  constructor() {
    super(PauseWnd, {
      goOn: (view) => view.m_continue,
      goHome: (view) => view.m_close,
      homeEvent: ZovaraZuzEvents.MVC_BACK_HOME,
    });
  }
}
