import { Handler } from '#engine';
import { canShowVideoBox } from '#platform/gates';
import { UiPackageLoader } from '../UiPackageLoader.ts';
import { VideoBoxUiBinder } from '../ui/VideoBox.gen.ts';
import { WITHOUT_EFFECT, WindowMgr } from '../window/WindowMgr.ts';
import { BoxVideoWnd } from './BoxVideoWnd.ts';
import { gameMemory } from './gameMemory.ts';

const VIDEO_BOX_PACKAGE = 'res/fgui/VideoBox';

/** Shows a box that the player has to tap open before a game or a level starts. Only some platforms have this box. */
export class VideoBoxGate {
  private static _instance: VideoBoxGate | null = null;
  /** Starts the game or level. */
  cb: Handler | null = null;

  static get Instance(): VideoBoxGate {
    VideoBoxGate._instance ??= new VideoBoxGate();
    return VideoBoxGate._instance;
  }

  /** Calls the handler at once, or when the player has opened the box. */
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

  /** Called when the package of the box has loaded: opens the box, or starts the game at once if loading has failed. */
  private loadingcomp(_path: string, items: readonly unknown[] | null): void {
    const { cb: startGame } = this;
    const hasFailed = items === null;
    if (hasFailed) {
      startGame?.run();
      return;
    }
    VideoBoxUiBinder.bindAll();
    const windows = WindowMgr.Instance;
    // A box closes with a delay, so the last one may still be open. `openWindow` would not start it again.
    const previousBox = windows.getOpenWindow(BoxVideoWnd);
    if (previousBox) windows.closeWindow(previousBox, WITHOUT_EFFECT);
    // The box runs `startGame` when the player has opened it.
    windows.openWindow(BoxVideoWnd, startGame);
  }
}
