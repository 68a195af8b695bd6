import { Tips } from '#core/Tips';
import { Handler, stage, storage } from '#engine';
import { useSubpackages } from '#platform/files/SubpackageFiles';
import { PlatMgr } from '#platform/PlatMgr';
import { GameData } from '#savedata/GameData';
import { moveOldSave } from '#savedata/moveOldSave';
import { uiRoot } from '#toolkit';
import { connectDriver } from './connectDriver.ts';
import { launchFromAddress } from './launch/launchFromAddress.ts';
import { HOME_PACKAGE } from './launch/openGameList.ts';
import { LauncherWnd } from './launcher/LauncherWnd.ts';
import { LoadingController } from './start/LoadingController.ts';
import { playOnlyInNewestPage } from './start/playOnlyInNewestPage.ts';
import { startEngine } from './start/startEngine.ts';
import { HomeUiBinder } from './ui/Home.gen.ts';
import { WindowMgr } from './window/WindowMgr.ts';

/** Entry point: starts the engine, loads the save, connects the platform and opens the first screen. */
export class Main {
  constructor() {
    useSubpackages();
    startEngine();
    connectDriver();
    moveOldSave();
    playOnlyInNewestPage();
    GameData.inst.init();
    PlatMgr.init();
    this.sendVisibilityEvents();
    this.initUi();
  }

  /** From now on, an event is sent whenever the app comes to the foreground or goes to the background. */
  private sendVisibilityEvents(): void {
    PlatMgr.OnShow();
    PlatMgr.OnHide();
  }

  private initUi(): void {
    if (!uiRoot.parent) stage.addChildAt(uiRoot, 0);
    LoadingController.load(HOME_PACKAGE, Handler.create(this, this.onStartupLoaded));
  }

  private onStartupLoaded(): void {
    console.log('onStartupLoaded');
    HomeUiBinder.bindAll();
    WindowMgr.Instance.openWindow(LauncherWnd);
    storage.whenWriteRefused(() => Tips.showTips('进度无法保存，退出后将会丢失'));
    launchFromAddress();
  }
}
