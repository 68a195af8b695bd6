import { afterEach, beforeEach, expect, test } from 'vitest';
import { EventBus } from '#core/EventBus';
import type { PointerEvent } from '#engine';
import { gameClock, input, runFor, stage } from '#engine';
import type { PackageData } from '#toolkit';
import { Component, UiPackage, uiRoot } from '#toolkit';
import type { ViewClass } from './BaseWindow.ts';
import { BaseWindow } from './BaseWindow.ts';
import { WindowMgr } from './WindowMgr.ts';

const ID = 'windowpk';
const blank = { type: 'component', kind: 'component', width: 200, height: 100, parts: [] } as const;
const film = (name: string) => ({ name, steps: [{ part: '', at: 0, to: { alpha: 1 }, ms: 300 }] });
const data: PackageData = {
  id: ID,
  name: 'Windows',
  sheets: [],
  resolution: 1,
  items: {
    a: { ...blank, name: 'a' },
    b: { ...blank, name: 'b', transitions: [film('show'), film('hide')] },
  },
};

class View extends Component {
  static readonly URL = `ui://${ID}a`;
  static createInstance(): View {
    return UiPackage.create('Windows', 'a', View);
  }
}

/** Comes and goes by films of its own. */
class FilmView extends Component {
  static readonly URL = `ui://${ID}b`;
  static createInstance(): FilmView {
    return UiPackage.create('Windows', 'b', FilmView);
  }
}

/** What happened, by window and hook. */
let log: string[] = [];
const windows = WindowMgr.Instance;

class TestWnd extends BaseWindow<View, string> {
  constructor(view: ViewClass<Component> = View) {
    super(view);
  }
  protected override onConstruct(): void {
    this.note('construct');
  }
  protected override onShow(): void {
    this.note(`show ${this.uiOpenData}`);
  }
  protected override onShowEnd(): void {
    this.note('ready');
  }
  protected override onHide(): void {
    this.note('hide');
  }
  override onReturn(): void {
    this.note('return');
  }
  private note(hook: string): void {
    log.push(`${this.constructor.name} ${hook}`);
  }
}
class PopUp extends TestWnd {}
class FilmPopUp extends TestWnd {
  constructor() {
    super(FilmView);
  }
}
class Refusing extends TestWnd {
  protected override onShow(): void {
    super.onShow();
    this.close();
  }
}
/** Comes again when it is closed for the first time. */
class Restless extends TestWnd {
  protected override onHide(): void {
    if (this.uiOpenData === 'one') windows.openWindow(Restless, 'two');
    super.onHide();
    this.uiOpenData = null;
  }
}
class Full extends TestWnd {
  constructor() {
    super();
    this.isFullWindow = true;
  }
}
class Game extends Full {}
class Scene extends TestWnd {
  constructor() {
    super();
    this.isFullScene = true;
  }
}
class First extends Scene {}
class Second extends Scene {}
class Third extends Scene {}
class Once extends TestWnd {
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

beforeEach(() => {
  UiPackage.add('test/Windows', data);
  UiPackage.register(View.URL, View);
  UiPackage.register(FilmView.URL, FilmView);
  stage.addChild(uiRoot);
  log = [];
});

afterEach(() => windows.clearAll());

test('a closed window is shown again, with new data and without being made anew', () => {
  const first = windows.openWindow(PopUp, 'one');
  runFor(300);
  first.close();
  expect(log).toEqual(['PopUp construct', 'PopUp show one', 'PopUp ready']);
  runFor(200);
  expect(windows.openWindow(PopUp, 'two')).toBe(first);
  expect(log.slice(3)).toEqual(['PopUp hide', 'PopUp show two']);
});

test('an open window only takes the new data and comes to the top', () => {
  const first = windows.openWindow(PopUp, 'one');
  windows.openWindow(Once, 'above');
  windows.openWindow(PopUp, 'two');
  expect([first.uiOpenData, uiRoot.children.at(-1)]).toEqual(['two', first.view]);
  expect(log).not.toContain('PopUp show two');
});

test.each([PopUp, FilmPopUp, Once, Restless])(
  '%o opened again while it leaves ends that showing first',
  (type) => {
    const first = windows.openWindow(type, 'one');
    runFor(500);
    log = [];
    first.close();
    runFor(50);
    if (type !== Restless) windows.openWindow(type, 'two');
    runFor(500);
    const { view } = windows.getOpenWindow(type)!;
    expect([view.parent, view.touchable, view.alpha]).toEqual([uiRoot, true, 1]);
    const steps = log
      .filter((line) => !line.endsWith('construct'))
      .map((line) => line.replace(type.name, ''));
    expect(steps).toEqual([' hide', ' show two', ' ready']);
  },
);

test.each([PopUp, FilmPopUp])('%o closed while it opens is never ready', (type) => {
  for (const tween of [true, false]) {
    windows.closeWindow(windows.openWindow(type), tween);
    runFor(500);
  }
  expect(log).not.toContain(`${type.name} ready`);
});

test('a window that closes itself as it is shown is gone', () => {
  const { view } = windows.openWindow(Refusing);
  runFor(500);
  expect([view.parent, log.at(-1)]).toEqual([null, 'Refusing hide']);
});

test('a window closed while it opens goes, and one to be disposed is made anew', () => {
  const window = windows.openWindow(Once, 'one');
  runFor(50);
  window.close();
  runFor(200);
  expect([window.disposed, window.view.disposed]).toEqual([true, true]);
  expect(windows.openWindow(Once)).not.toBe(window);
});

test('a window that has paused the game lets it go on when it leaves', () => {
  const window = windows.openWindow(PopUp);
  gameClock.pause(window);
  window.close();
  runFor(200);
  expect(gameClock.paused).toBe(false);
});

test('what a disposed window has started and listens to ends with it', () => {
  const window = windows.openWindow(Once);
  gameClock.loop(100, window, () => log.push('tick'));
  EventBus.On('ping', window, () => log.push('ping'));
  window.close();
  runFor(500);
  expect([EventBus.HasListener('ping'), log.filter((line) => line === 'tick').length]).toEqual([false, 1]);
});

test('a window that is kept hears events only while it shows, and once each', () => {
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

test('of full scenes one is open at a time, and the way back leads through all of them', () => {
  const shown = () => windows.openList.map(({ constructor: { name } }) => name);
  for (const type of [First, Second, Third]) {
    windows.openWindow(type);
    runFor(500);
  }
  const back = () => {
    const hasGone = windows.goBack();
    runFor(500);
    return [hasGone, ...shown()];
  };
  expect([shown(), back(), back(), back()]).toEqual([
    ['Third'],
    [true, 'Second'],
    [true, 'First'],
    [false, 'First'],
  ]);
});

test('a window that cannot be built is forgotten', () => {
  windows.openWindow(Broken);
  expect([windows.getOpenWindow(Broken), windows.hasWindow(Broken)]).toEqual([undefined, null]);
  expect(uiRoot.children).toHaveLength(0);
});

test('the full window beneath a closed one hears that it is in front again; pop-ups change nothing', () => {
  windows.openWindow(Full);
  const game = windows.openWindow(Game);
  windows.closeWindow(windows.openWindow(PopUp));
  runFor(50);
  expect(log).not.toContain('Game return');
  game.close();
  windows.openWindow(Game);
  runFor(50);
  expect(log).not.toContain('Full return');
  game.close();
  runFor(50);
  expect(log.filter((line) => line.endsWith('return'))).toEqual(['Full return']);
});

test('what lies beneath a covering window is drawn only while that comes and goes; what stands over it goes with it', () => {
  const beneath = windows.openWindow(Full);
  const game = windows.openWindow(Once);
  game.hidesWindowsBelow = true;
  const drawn = () => [beneath.view.renderable, game.view.renderable];
  expect(drawn()).toEqual([true, true]);
  runFor(500);
  expect(drawn()).toEqual([false, true]);
  beneath.bringToTop();
  expect(drawn()).toEqual([true, true]);
  game.bringToTop();
  windows.openWindow(PopUp);
  game.close();
  expect([drawn(), windows.openList]).toEqual([[true, true], [beneath]]);
});

test('a hasty double press on the way out does not press what comes to light, but a thumb that stays there does', () => {
  const { view } = windows.openWindow(Full);
  const heard: string[] = [];
  for (const type of ['pointerDown', 'click'] as const)
    view.listen(type, null, ({ x }: PointerEvent) => heard.push(`${type} ${x}`));
  const game = windows.openWindow(Once);
  game.isFullWindow = true;
  game.hidesWindowsBelow = true;
  runFor(500);
  game.close();
  runFor(200);
  for (const finger of [1, 2]) input.down(finger, 640, 360);
  input.up(1, 640, 360);
  input.move(2, 700, 360);
  expect(heard).toEqual([]);
  runFor(300);
  input.up(2, 640, 360);
  expect(heard).toEqual(['pointerDown 640']);
});

test('a full window has the size of the screen and follows it; a pop-up stays in the middle', () => {
  const { view } = windows.openWindow(Full);
  const { view: popUp } = windows.openWindow(PopUp);
  stage.fit(2000, 1000);
  expect([view.width, view.height]).toEqual([stage.width, stage.height]);
  expect(popUp.x).toBeCloseTo((stage.width - popUp.width) / 2);
  stage.fit(1280, 720);
});
