/*
 * Drives the shared `WindowMgr` with small window classes whose views come from a package built in
 * memory. `runFor` lets engine time pass, so a test can stop in the middle of an effect or wait
 * until it has ended. Most window classes write their hooks into the shared `log`, which the tests
 * compare with the expected order. Manager, stage and clocks outlive a single test, so the setup
 * empties the log and the teardown clears the windows.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { EventBus } from '#core/EventBus';
import type { PointerEvent } from '#engine';
import { gameClock, input, runFor, stage } from '#engine';
import type { PackageData } from '#toolkit';
import { Component, UiPackage, uiRoot } from '#toolkit';
import { DOUBLE_PRESS_MS } from '../controls/isDoublePress.ts';
import type { ViewClass } from './BaseWindow.ts';
import { BaseWindow } from './BaseWindow.ts';
import { WindowMgr } from './WindowMgr.ts';

const PACKAGE_ID = 'windowpk';
const emptyComponent = { type: 'component', kind: 'component', width: 200, height: 100, parts: [] } as const;
/**
 * Lasts 300 ms, longer than the built-in 200 ms pop-in and 100 ms fade. Waits of 500 ms outlast
 * all three, and waits of 50 ms end inside them.
 */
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

/**
 * Logs its hooks under the name of the concrete class, so an empty subclass is enough to get a
 * distinct window with its own log lines.
 */
class TestWnd extends BaseWindow<View, string> {
  constructor(view: ViewClass<Component> = View) {
    super(view);
  }
  protected override onConstruct(): void {
    this.logHook('onConstruct');
  }
  protected override onShow(): void {
    // The data is part of the line, which shows whether the new data was already in place when the
    // hook ran.
    this.logHook(`onShow ${this.uiOpenData}`);
  }
  protected override onShowEnd(): void {
    this.logHook('onShowEnd');
  }
  protected override onHide(): void {
    this.logHook('onHide');
  }
  override onReturn(): void {
    this.logHook('onReturn');
  }
  private logHook(hook: string): void {
    log.push(`${this.constructor.name} ${hook}`);
  }
}
/**
 * Not the abstract class of PopUp.ts: it keeps the default options, so it is reused after closing
 * and doesn't pause the game.
 */
class PopUp extends TestWnd {}
class AnimatedPopUp extends TestWnd {
  constructor() {
    super(AnimatedView);
  }
}
class SelfClosing extends TestWnd {
  protected override onShow(): void {
    super.onShow();
    // Closes while the manager is still in the middle of opening the window. The log line comes
    // first, so `onHide` must end up after it.
    this.close();
  }
}
/** Opens itself again when it is closed for the first time. */
class SelfReopening extends TestWnd {
  protected override onHide(): void {
    // Only the first visit has the data 'one'. The second has 'two', so closing it again would not
    // start an endless loop.
    if (this.uiOpenData === 'one') windows.openWindow(SelfReopening, 'two');
    super.onHide();
    // Runs after the nested `openWindow`, so the data 'two' has to survive this reset to reach the
    // next `onShow`.
    this.uiOpenData = null;
  }
}
/**
 * Views ignore touches during an opening effect. The press tests need a window without one, so
 * that ignored presses have another cause.
 */
class WithoutEffect extends BaseWindow<View> {
  constructor() {
    super(View, { showEffect: false });
  }
}
class FullWindow extends TestWnd {
  constructor() {
    super();
    this.isFullWindow = true;
  }
}
class Launcher extends FullWindow {}
class Game extends FullWindow {}
class Scene extends TestWnd {
  constructor() {
    super();
    this.isFullScene = true;
  }
}
/**
 * The scenes are separate classes because windows are opened and looked up by class.
 */
class First extends Scene {}
class Second extends Scene {}
class Third extends Scene {}
class Disposable extends TestWnd {
  constructor() {
    super();
    this.closeDispose = true;
  }
}
/** Hides the windows below it. */
class Covering extends Disposable {
  constructor() {
    super();
    this.hidesWindowsBelow = true;
  }
}
class Listening extends BaseWindow<View> {
  constructor() {
    super(View);
  }
  protected override onShow(): void {
    super.onShow();
    // Subscribes on each visit, not once in `onConstruct`. A subscription that outlived the
    // closing would therefore add a second 'ping' on the next visit.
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
    // Disposes first and throws afterwards, so the window still counts as disposed although the
    // caller gets an error.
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

afterEach(() => {
  windows.clearAll();
  // After this time, presses no longer affect the next window that opens.
  runFor(1500);
});

test('opening a closed window reuses it with new data', () => {
  const window = windows.openWindow(PopUp, 'one');
  // Outlasts the 200 ms pop-in, so `onShowEnd` is logged as the third line.
  runFor(300);
  expect(log).toEqual(['PopUp onConstruct', 'PopUp onShow one', 'PopUp onShowEnd']);
  window.close();
  runFor(200);

  const reopenedWindow = windows.openWindow(PopUp, 'two');

  expect(reopenedWindow).toBe(window);
  // Skips the three lines of the first visit. There is no second `onConstruct`, since the window
  // was kept.
  expect(log.slice(3)).toEqual(['PopUp onHide', 'PopUp onShow two']);
});

test('opening an open window again brings it to the top with new data', () => {
  const window = windows.openWindow(PopUp, 'one');
  windows.openWindow(Disposable, 'above');

  windows.openWindow(PopUp, 'two');

  expect(window.uiOpenData).toBe('two');
  expect(uiRoot.children.at(-1)).toBe(window.view);
  // The window was visible all the time, so it isn't shown again.
  expect(log).not.toContain('PopUp onShow two');
});

/**
 * Adds the class name as a property, from which vitest fills `$name` in the test titles.
 */
const withName = <T extends { name: string }>(type: T) => ({ type, name: type.name });

/** Checks that a window was hidden, then shown again with the data 'two', and can be used now. */
function expectReopened(type: new () => TestWnd): void {
  const { view } = windows.getOpenWindow(type)!;
  expect(view).toMatchObject({ touchable: true, alpha: 1 });
  expect(view.parent).toBe(uiRoot);
  // Disposable windows are also constructed again.
  const hooks = log.filter((line) => !line.endsWith('onConstruct'));
  expect(hooks).toEqual([`${type.name} onHide`, `${type.name} onShow two`, `${type.name} onShowEnd`]);
}

test.each([PopUp, AnimatedPopUp, Disposable].map(withName))(
  'a window that is reopened during its closing effect is hidden before it is shown again ($name)',
  ({ type }) => {
    const window = windows.openWindow(type, 'one');
    runFor(500);
    log = [];

    window.close();
    // Falls inside both the 100 ms fade and the 300 ms transition, so the window is closing but
    // `onHide` is still due.
    runFor(50);
    expect(log, 'during the closing effect').toEqual([]);
    windows.openWindow(type, 'two');
    runFor(500);

    expectReopened(type);
  },
);

test('a window can reopen itself in onHide', () => {
  const window = windows.openWindow(SelfReopening, 'one');
  runFor(500);
  log = [];

  window.close();
  runFor(500);

  expectReopened(SelfReopening);
});

test.each([PopUp, AnimatedPopUp].map(withName))(
  'a window that closes during its opening effect never calls onShowEnd ($name)',
  ({ type, name }) => {
    // Covers both ways to interrupt the opening: replacing it with a closing effect, and closing
    // at once. The second pass reuses the window of the first.
    for (const hasClosingEffect of [true, false]) {
      const window = windows.openWindow(type);
      windows.closeWindow(window, hasClosingEffect);
      runFor(500);
    }

    expect(log).not.toContain(`${name} onShowEnd`);
  },
);

test('a window can close itself in onShow', () => {
  const { view } = windows.openWindow(SelfClosing);
  runFor(500);

  expect(view.parent).toBeNull();
  expect(log.at(-1)).toBe('SelfClosing onHide');
});

test('a disposable window closed during its opening effect is disposed', () => {
  const window = windows.openWindow(Disposable, 'one');
  runFor(50);

  window.close();
  // The pop-in was stopped after 50 of its 200 ms. This wait covers the 100 ms fade, after which
  // the window is disposed.
  runFor(200);

  expect(window.disposed).toBe(true);
  expect(window.view.disposed).toBe(true);
  expect(windows.openWindow(Disposable)).not.toBe(window);
});

test('closing a window resumes the game that it has paused', () => {
  const window = windows.openWindow(PopUp);
  // The window itself is the key of the pause, which lets closing it lift the pause without being
  // told about it.
  gameClock.pause(window);

  window.close();
  runFor(200);

  expect(gameClock.paused).toBe(false);
});

test('disposing a window ends its timers and event listeners', () => {
  const window = windows.openWindow(Disposable);
  const onTick = vi.fn();
  gameClock.loop(100, window, onTick);
  EventBus.On('ping', window, () => {});

  // The timer ticks once more during the closing effect.
  window.close();
  // A timer that survived the closing would tick about five times in this period.
  runFor(500);

  expect(onTick).toHaveBeenCalledOnce();
  expect(EventBus.HasListener('ping')).toBe(false);
});

test('a reusable window receives events only while it is open', () => {
  // The second visit gets the kept window. A lost subscription would log no 'ping' there, and a
  // leftover one would log two.
  for (let visit = 0; visit < 2; visit++) {
    log = [];
    const window = windows.openWindow(Listening);
    runFor(500);
    EventBus.Send('ping');
    expect(log).toEqual(['ping']);

    window.close();
    runFor(500);
    EventBus.Send('ping');
    expect(log).toEqual(['ping']);
  }
});

test('goBack reopens the previous scenes one by one', () => {
  const openNames = () => windows.openList.map(({ constructor: { name } }) => name);
  const goBack = () => {
    const hasGoneBack = windows.goBack();
    runFor(500);
    return { hasGoneBack, scenes: openNames() };
  };
  for (const type of [First, Second, Third]) {
    windows.openWindow(type);
    runFor(500);
  }
  // Each scene has replaced the one before it, so the earlier ones are reachable only through
  // `goBack`.
  expect(openNames()).toEqual(['Third']);

  expect(goBack()).toEqual({ hasGoneBack: true, scenes: ['Second'] });
  expect(goBack()).toEqual({ hasGoneBack: true, scenes: ['First'] });
  // With nothing left to return to, the first scene stays open and the result is false.
  expect(goBack()).toEqual({ hasGoneBack: false, scenes: ['First'] });
});

test('a window whose construction fails is removed', () => {
  windows.openWindow(Broken);

  expect(windows.getOpenWindow(Broken)).toBeUndefined();
  // The failed window must not be kept for reuse either, or the next opening would get a
  // half-built one.
  expect(windows.hasWindow(Broken)).toBeNull();
  expect(uiRoot.children).toHaveLength(0);
});

test('clearAll disposes all windows, even if one of them fails', () => {
  const logError = vi.spyOn(console, 'error').mockReturnValue();
  // The failing window is in the middle, so there are others to dispose on both sides of it,
  // whichever order is used.
  const opened = [PopUp, FailsAtDisposal, FullWindow].map((type) => windows.openWindow(type));

  windows.clearAll();

  expect(opened.map(({ disposed }) => disposed)).toEqual([true, true, true]);
  expect(uiRoot.children).toHaveLength(0);
  expect(logError).toHaveBeenCalledOnce();
  logError.mockRestore();
});

const onReturnCalls = () => log.filter((line) => line.endsWith('onReturn'));

test('onReturn of a full-screen window is called only when the one above it closes and stays closed', () => {
  windows.openWindow(Launcher);
  const game = windows.openWindow(Game);

  // A pop-up doesn't cover the full screen, so closing it is no return to the game below.
  windows.openWindow(PopUp).close();
  runFor(50);
  expect(onReturnCalls()).toEqual([]);

  game.close();
  // Reopened before any time has passed, which must cancel the pending `onReturn` of the launcher.
  const reopenedGame = windows.openWindow(Game);
  runFor(50);
  expect(onReturnCalls()).toEqual([]);

  reopenedGame.close();
  runFor(50);
  expect(onReturnCalls()).toEqual(['Launcher onReturn']);
});

test('windows behind a covering window are not drawn', () => {
  const windowBelow = windows.openWindow(FullWindow);
  const coveringWindow = windows.openWindow(Covering);
  const areDrawn = () => ({
    below: windowBelow.view.renderable,
    covering: coveringWindow.view.renderable,
  });
  // Until the end of the opening effect, the window below is still visible.
  expect(areDrawn()).toEqual({ below: true, covering: true });

  runFor(500);
  expect(areDrawn()).toEqual({ below: false, covering: true });

  windowBelow.bringToTop();
  // The covering window is now the lower one. It stays drawn because the window above it doesn't
  // hide what is below.
  expect(areDrawn()).toEqual({ below: true, covering: true });
});

test('closing a covering window shows the window below, and closes the pop-ups above', () => {
  const windowBelow = windows.openWindow(FullWindow);
  const coveringWindow = windows.openWindow(Covering);
  runFor(500);
  windows.openWindow(PopUp);
  expect(windowBelow.view.renderable).toBe(false);

  coveringWindow.close();

  // No time has passed since `close`, so these checks describe the state at the start of the
  // closing effect. `openList` already leaves out the window that is fading.
  expect(coveringWindow.view.renderable, 'during its closing effect').toBe(true);
  expect(windowBelow.view.renderable).toBe(true);
  expect(windows.openList).toEqual([windowBelow]);
});

const tap = (x: number, y: number) => {
  input.down(1, x, y);
  input.up(1, x, y);
};

/** Opens a window without an effect, and returns its list of pointer events, which grows. */
function openAndRecordEvents(): readonly string[] {
  const { view } = windows.openWindow(WithoutEffect);
  const receivedEvents: string[] = [];
  for (const type of ['pointerDown', 'click'] as const)
    view.listen(type, null, () => receivedEvents.push(type));
  // Returned while still empty; the listeners keep adding to this same array.
  return receivedEvents;
}

// With 700 ms, the tap at the same spot comes 900 ms after the first one and is still ignored. The
// period thus counts from the opening of the window, not from the first tap.
test.each([0, 700])(
  'a window that opens %i ms after a tap ignores the second half of a double tap, but no other presses',
  (openingDelayMs) => {
    const [x, y] = [stage.width / 2, stage.height / 2];
    const farAwayX = x + 80;
    tap(x, y);
    runFor(openingDelayMs);
    const receivedEvents = openAndRecordEvents();

    runFor(200);
    tap(x + 10, y);
    expect(receivedEvents, 'at the same spot').toEqual([]);
    tap(farAwayX, y);
    expect(receivedEvents, 'elsewhere').toEqual(['pointerDown', 'click']);

    runFor(300);
    // Now 200 + 300 = 500 ms after the opening. The same spot works again, and its two events
    // bring the list from two to four.
    tap(x, y);
    expect(receivedEvents, 'half a second after the window has opened').toHaveLength(4);
  },
);

test('a finger that was down when a window opened can hold a joystick there', () => {
  const [x, y] = [stage.width / 2, stage.height / 2];
  tap(x, y);
  const receivedEvents = openAndRecordEvents();

  // A quick tap at this spot would leave no event at all. Because the finger stays down, the press
  // is passed on, but without a click.
  input.down(1, x, y);
  runFor(500);

  expect(receivedEvents).toEqual(['pointerDown']);
  input.up(1, x, y);
});

/** Opens a full-screen window and closes another one above it. Returns the lower one's list of pointer events, which grows. */
function revealWindow(): readonly string[] {
  const { view } = windows.openWindow(FullWindow);
  const receivedEvents: string[] = [];
  for (const type of ['pointerDown', 'click'] as const)
    view.listen(type, null, ({ x }: PointerEvent) => receivedEvents.push(`${type} ${x}`));
  const windowAbove = windows.openWindow(Covering);
  // Makes closing this window count as a return to the full-screen window below. Set after
  // opening, because `Covering` is a pop-up by default.
  windowAbove.isFullWindow = true;
  runFor(500);
  windowAbove.close();
  return receivedEvents;
}

test('a full-screen window ignores taps right after the window above it has closed', () => {
  const receivedEvents = revealWindow();

  // For example, the second half of an accidental double press.
  runFor(DOUBLE_PRESS_MS / 2);
  tap(640, 360);
  // Waits until well after the blocked period, so that a tap delivered late would be noticed too.
  runFor(DOUBLE_PRESS_MS);

  expect(receivedEvents).toEqual([]);
});

test('after a window has closed, a held finger presses the window below, but does not click it', () => {
  const receivedEvents = revealWindow();
  const [startX, laterX] = [640, 700];

  runFor(DOUBLE_PRESS_MS / 2);
  input.down(1, startX, 360);
  input.move(1, laterX, 360);
  expect(receivedEvents, 'while the window ignores touches').toEqual([]);

  // Together with the first half, this is 50 ms more than `DOUBLE_PRESS_MS` since the closing,
  // just past the blocked period.
  const shortlyAfterBlockMs = DOUBLE_PRESS_MS / 2 + 50;
  runFor(shortlyAfterBlockMs);
  // The late press reports where the finger went down, x = 640, and not x = 700, where it is by
  // then.
  const pressAtStart = `pointerDown ${startX}`;
  expect(receivedEvents).toEqual([pressAtStart]);

  input.up(1, startX, 360);
  expect(receivedEvents, 'after the release').toEqual([pressAtStart]);
});

test('a full-screen window resizes with the screen, and a pop-up stays centred', () => {
  const { view: fullView } = windows.openWindow(FullWindow);
  const { view: popUpView } = windows.openWindow(PopUp);

  stage.fit(2000, 1000);

  expect(fullView).toMatchObject({ width: stage.width, height: stage.height });
  expect(popUpView.x).toBeCloseTo((stage.width - popUpView.width) / 2);
  // Sets the size of the shared stage again, so that the wide format doesn't carry over into later
  // tests.
  stage.fit(1280, 720);
});
