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
    gameMemory.pauseReleasing(this);
    if (canShowVideoBox())
      UiPackageLoader.Instance.Load(VIDEO_BOX_PACKAGE, null, Handler.create(this, this.loadingcomp));
    else this.cb.run();
  }

  private continueGame(handler: Handler): void {
    gameMemory.resumeReleasing(this);
    handler.run();
  }

  /** Shows the box when its package has loaded. If loading has failed, the game starts without it. */
  private loadingcomp(_path: string, items: readonly unknown[] | null): void {
    if (items) showBox(this.cb);
    else this.cb?.run();
  }
}

/** Shows a box that starts the game when the player has tapped it open. */
function showBox(startGame: Handler | null): void {
  VideoBoxUiBinder.bindAll();
  closePreviousBox();
  WindowMgr.Instance.openWindow(BoxVideoWnd, startGame);
}

/** Closes the box of the previous game at once, if it is still waiting to close. */
function closePreviousBox(): void {
  const previousBox = WindowMgr.Instance.getOpenWindow(BoxVideoWnd);
  if (previousBox) WindowMgr.Instance.closeWindow(previousBox, WITHOUT_EFFECT);
}
