import { Handler } from '#engine';
import { canShowVideoBox } from '#platform/gates';
import { UiPackageLoader } from '../UiPackageLoader.ts';
import { VideoBoxUiBinder } from '../ui/VideoBox.gen.ts';
import { WindowMgr } from '../window/WindowMgr.ts';
import { BoxVideoWnd } from './BoxVideoWnd.ts';
import { gameMemory } from './gameMemory.ts';

const VIDEO_BOX_PACKAGE = 'res/fgui/VideoBox';

/** The step before a game or a level begins: where the platform allows it, a box to tap open. */
export class VideoBoxGate {
  private static _instance: VideoBoxGate | null = null;
  /** What goes on when the step is over. */
  cb: Handler | null = null;

  static get Instance(): VideoBoxGate {
    VideoBoxGate._instance ??= new VideoBoxGate();
    return VideoBoxGate._instance;
  }

  /** Runs the handler once: at once, or when the box has been opened. */
  showWnd(handler: Handler): void {
    this.cb = Handler.create(this, this.continueGame, [handler]);
    gameMemory.retain(this);
    if (canShowVideoBox())
      UiPackageLoader.Instance.Load(VIDEO_BOX_PACKAGE, null, Handler.create(this, this.loadingcomp));
    else this.cb.run();
  }

  private continueGame(handler: Handler): void {
    gameMemory.release(this);
    handler.run();
  }

  private loadingcomp(_path: string, items: readonly unknown[] | null): void {
    if (!items) {
      // Nobody misses a game for a box that did not come.
      this.cb?.run();
      return;
    }
    VideoBoxUiBinder.bindAll();
    const windows = WindowMgr.Instance;
    const previousBox = windows.getOpenWindow(BoxVideoWnd);
    // It stays a moment beneath what it has opened.
    if (previousBox) windows.closeWindow(previousBox, false);
    windows.openWindow(BoxVideoWnd, this.cb);
  }
}
