import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { EventBus } from '#core/EventBus';
import type { PointerEvent } from '#engine';
import { gameClock, input, runFor, stage } from '#engine';
import type { PackageData } from '#toolkit';
import { Component, UiPackage, uiRoot } from '#toolkit';
import type { ViewClass } from './BaseWindow.ts';
import { BaseWindow } from './BaseWindow.ts';
import { WindowMgr } from './WindowMgr.ts';

const PACKAGE_ID = 'windowpk';
const emptyComponent = { type: 'component', kind: 'component', width: 200, height: 100, parts: [] } as const;
const fadeTransition = (name: string) => ({ name, steps: [{ part: '', at: 0, to: { alpha: 1 }, ms: 300 }] });
const data: PackageData = {
  id: PACKAGE_ID,
  name: 'Windows',
  sheets: [],
  resolution: 1,
  items: {
    a: { ...emptyComponent, name: 'a' },
    b: { ...emptyComponent, name: 'b', transitions: [fadeTransition('show'), fadeTransition('hide')] },
  },
};

class View extends Component {
  static readonly URL = `ui://${PACKAGE_ID}a`;
  static createInstance(): View {
    return UiPackage.create('Windows', 'a', View);
  }
}

/** Has its own opening and closing transitions. */
class AnimatedView extends Component {
  static readonly URL = `ui://${PACKAGE_ID}b`;
  static createInstance(): AnimatedView {
    return UiPackage.create('Windows', 'b', AnimatedView);
  }
}

/** Names of windows and their hooks, in the order of the calls. */
let log: string[] = [];
const windows = WindowMgr.Instance;

class TestWnd extends BaseWindow<View, string> {
  constructor(view: ViewClass<Component> = View) {
    super(view);
  }
  protected override onConstruct(): void {
    this.logHook('construct');
  }
  protected override onShow(): void {
    this.logHook(`show ${this.uiOpenData}`);
  }
  protected override onShowEnd(): void {
    this.logHook('ready');
  }
  protected override onHide(): void {
    this.logHook('hide');
  }
  override onReturn(): void {
    this.logHook('return');
  }
  private logHook(hook: string): void {
    log.push(`${this.constructor.name} ${hook}`);
  }
}
class PopUp extends TestWnd {}
class AnimatedPopUp extends TestWnd {
  constructor() {
    super(AnimatedView);
  }
}
class SelfClosing extends TestWnd {
  protected override onShow(): void {
    super.onShow();
    this.close();
  }
}
/** Opens itself again when it is closed for the first time. */
class SelfReopening extends TestWnd {
  protected override onHide(): void {
    if (this.uiOpenData === 'one') windows.openWindow(SelfReopening, 'two');
    super.onHide();
    this.uiOpenData = null;
  }
}
class FullWindow extends TestWnd {
  constructor() {
    super();
    this.isFullWindow = true;
  }
}
class Game extends FullWindow {}
class Scene extends TestWnd {
  constructor() {
    super();
    this.isFullScene = true;
  }
}
class First extends Scene {}
class Second extends Scene {}
class Third extends Scene {}
class Disposable extends TestWnd {
  constructor() {
    super();
    this.closeDispose = true;
  }
}
class Listening extends BaseWindow<View> {
  constructor() {
    super(View);
  }
  protected override onShow(): void {
    super.onShow();
    EventBus.On('ping', this, () => log.push('ping'));
  }
}
class Broken extends TestWnd {
  protected override onConstruct(): void {
    throw new Error('no such list');
  }
}
class FailsAtDisposal extends TestWnd {
  override dispose(): void {
    super.dispose();
    throw new Error('no such map');
  }
}

beforeEach(() => {
  UiPackage.add('test/Windows', data);
  UiPackage.register(View.URL, View);
  UiPackage.register(AnimatedView.URL, AnimatedView);
  stage.addChild(uiRoot);
  log = [];
});

afterEach(() => windows.clearAll());

test('opening a closed window reuses it with new data', () => {
  const first = windows.openWindow(PopUp, 'one');
  runFor(300);
  first.close();
  expect(log).toEqual(['PopUp construct', 'PopUp show one', 'PopUp ready']);
  runFor(200);
  expect(windows.openWindow(PopUp, 'two')).toBe(first);
  expect(log.slice(3)).toEqual(['PopUp hide', 'PopUp show two']);
});

test('opening an open window again brings it to the top with new data', () => {
  const first = windows.openWindow(PopUp, 'one');
  windows.openWindow(Disposable, 'above');
  windows.openWindow(PopUp, 'two');
  expect([first.uiOpenData, uiRoot.children.at(-1)]).toEqual(['two', first.view]);
  expect(log).not.toContain('PopUp show two');
});

test.each([PopUp, AnimatedPopUp, Disposable, SelfReopening])(
  '%o opened again while it closes ends its closing effect first',
  (type) => {
    const first = windows.openWindow(type, 'one');
    runFor(500);
    log = [];
    first.close();
    runFor(50);
    if (type !== SelfReopening) windows.openWindow(type, 'two');
    runFor(500);
    const { view } = windows.getOpenWindow(type)!;
    expect([view.parent, view.touchable, view.alpha]).toEqual([uiRoot, true, 1]);
    const steps = log
      .filter((line) => !line.endsWith('construct'))
      .map((line) => line.replace(type.name, ''));
    expect(steps).toEqual([' hide', ' show two', ' ready']);
  },
);

test.each([PopUp, AnimatedPopUp])('%o closed during its opening effect never calls onShowEnd', (type) => {
  for (const tween of [true, false]) {
    windows.closeWindow(windows.openWindow(type), tween);
    runFor(500);
  }
  expect(log).not.toContain(`${type.name} ready`);
});

test('a window can close itself in onShow', () => {
  const { view } = windows.openWindow(SelfClosing);
  runFor(500);
  expect([view.parent, log.at(-1)]).toEqual([null, 'SelfClosing hide']);
});

test('a disposable window closed during its opening effect is disposed', () => {
  const window = windows.openWindow(Disposable, 'one');
  runFor(50);
  window.close();
  runFor(200);
  expect([window.disposed, window.view.disposed]).toEqual([true, true]);
  expect(windows.openWindow(Disposable)).not.toBe(window);
});

test('closing a window resumes the game that it has paused', () => {
  const window = windows.openWindow(PopUp);
  gameClock.pause(window);
  window.close();
  runFor(200);
  expect(gameClock.paused).toBe(false);
});

test('disposing a window ends its timers and event listeners', () => {
  const window = windows.openWindow(Disposable);
  gameClock.loop(100, window, () => log.push('tick'));
  EventBus.On('ping', window, () => log.push('ping'));
  window.close();
  runFor(500);
  expect([EventBus.HasListener('ping'), log.filter((line) => line === 'tick').length]).toEqual([false, 1]);
});

test('a reusable window receives events only while it is open', () => {
  for (let showing = 0; showing < 2; showing++) {
    const window = windows.openWindow(Listening);
    runFor(500);
    EventBus.Send('ping');
    window.close();
    runFor(500);
    EventBus.Send('ping');
  }
  expect(log).toEqual(['ping', 'ping']);
});

test('goBack reopens the previous full scenes one by one', () => {
  const openNames = () => windows.openList.map(({ constructor: { name } }) => name);
  for (const type of [First, Second, Third]) {
    windows.openWindow(type);
    runFor(500);
  }
  const back = () => {
    const wentBack = windows.goBack();
    runFor(500);
    return [wentBack, ...openNames()];
  };
  expect([openNames(), back(), back(), back()]).toEqual([
    ['Third'],
    [true, 'Second'],
    [true, 'First'],
    [false, 'First'],
  ]);
});

test('a window whose construction fails is removed', () => {
  windows.openWindow(Broken);
  expect([windows.getOpenWindow(Broken), windows.hasWindow(Broken)]).toEqual([undefined, null]);
  expect(uiRoot.children).toHaveLength(0);
});

test('clearAll disposes all windows, even if one of them fails', () => {
  const logError = vi.spyOn(console, 'error').mockReturnValue();
  const opened = [PopUp, FailsAtDisposal, FullWindow].map((type) => windows.openWindow(type));

  windows.clearAll();

  expect(opened.map(({ disposed }) => disposed)).toEqual([true, true, true]);
  expect(uiRoot.children).toHaveLength(0);
  expect(logError).toHaveBeenCalledOnce();
  logError.mockRestore();
});

test('onReturn is called when the full window above closes, but not for pop-ups', () => {
  windows.openWindow(FullWindow);
  const game = windows.openWindow(Game);
  windows.closeWindow(windows.openWindow(PopUp));
  runFor(50);
  expect(log).not.toContain('Game return');
  game.close();
  windows.openWindow(Game);
  runFor(50);
  expect(log).not.toContain('FullWindow return');
  game.close();
  runFor(50);
  expect(log.filter((line) => line.endsWith('return'))).toEqual(['FullWindow return']);
});

test('windows behind a covering window are not drawn', () => {
  const windowBelow = windows.openWindow(FullWindow);
  const game = windows.openWindow(Disposable);
  game.hidesWindowsBelow = true;
  const areDrawn = () => [windowBelow.view.renderable, game.view.renderable];
  expect(areDrawn()).toEqual([true, true]);
  runFor(500);
  expect(areDrawn()).toEqual([false, true]);
  windowBelow.bringToTop();
  expect(areDrawn()).toEqual([true, true]);
  game.bringToTop();
  windows.openWindow(PopUp);
  game.close();
  expect([areDrawn(), windows.openList]).toEqual([[true, true], [windowBelow]]);
});

test("an accidental double press that closes a window doesn't click the window below", () => {
  const { view } = windows.openWindow(FullWindow);
  const received: string[] = [];
  for (const type of ['pointerDown', 'click'] as const)
    view.listen(type, null, ({ x }: PointerEvent) => received.push(`${type} ${x}`));
  const game = windows.openWindow(Disposable);
  game.isFullWindow = true;
  game.hidesWindowsBelow = true;
  runFor(500);
  game.close();
  runFor(200);
  for (const finger of [1, 2]) input.down(finger, 640, 360);
  input.up(1, 640, 360);
  input.move(2, 700, 360);
  expect(received).toEqual([]);
  runFor(300);
  input.up(2, 640, 360);
  expect(received).toEqual(['pointerDown 640']);
});

test('a full window resizes with the screen, and a pop-up stays centred', () => {
  const { view } = windows.openWindow(FullWindow);
  const { view: popUp } = windows.openWindow(PopUp);
  stage.fit(2000, 1000);
  expect([view.width, view.height]).toEqual([stage.width, stage.height]);
  expect(popUp.x).toBeCloseTo((stage.width - popUp.width) / 2);
  stage.fit(1280, 720);
});
