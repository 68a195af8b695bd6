import { Tips } from '#core/Tips';
import { Handler } from '#engine';
import type { ComponentClass } from '#toolkit';
import { UiPackage } from '#toolkit';
import { UiPackageLoader } from '../UiPackageLoader.ts';
import { WindowMgr } from '../window/WindowMgr.ts';
import { PackageLoadingWnd } from './PackageLoadingWnd.ts';
import { VideoBoxGate } from './VideoBoxGate.ts';

type BoundClass = ComponentClass & { readonly URL: string };

/** How one game is started. Each game adds its own from its folder; the shell knows none of them. */
export interface Launch {
  /** The package's path without extension, as "subpack2/fgui/zuriDevo". */
  readonly path: string;
  /** Registers the package's component classes. */
  readonly bindAll: () => void;
  /** Classes with behaviour of their own, registered over the plain ones. */
  readonly classes?: readonly BoundClass[];
  /** Opens the first window, with what the caller of the launch passed. */
  readonly open: (...args: readonly unknown[]) => void;
  /** Figures that are there when the first window opens, as "zuriDevo/1". The others come while they are played. */
  readonly figures?: readonly string[];
  readonly skipsVideoBox?: boolean;
  /** Leaves the calling screen on view while the package loads. */
  readonly uncovered?: boolean;
}

/** Their windows stay open beneath every game. */
const SHELL_PACKAGES = ['Loading', 'Home'];

const launches = new Map<string, Launch>();

/** Makes a launch operation known: `addLaunch('launchZuriDevo', { … })`. */
export function addLaunch(name: string, operation: Launch): void {
  launches.set(name, operation);
}

/** The operation whose package is on its way. */
let underWay: Launch | null = null;

const find = (name: string) => launches.get(name) ?? launches.get(`launch${name}`);

/** Starts a game by the name of its operation, with or without the word "launch". One at a time. */
export function launch(name: string, ...args: readonly unknown[]): void {
  if (underWay) return;
  const operation = find(name);
  if (!operation) {
    Tips.showTips('敬请期待！');
    return;
  }
  underWay = operation;
  const done = (_path: string, items: readonly unknown[] | null) => {
    underWay = null;
    if (items) enter(operation, args);
    else Tips.showTips('加载失败，请检查网络后重试');
  };
  const handler = Handler.create(null, done);
  const { path, figures, uncovered } = operation;
  if (uncovered) UiPackageLoader.Instance.Load(path, null, handler);
  else WindowMgr.Instance.openWindow(PackageLoadingWnd, { pkg: path, figures, handler });
}

/** Starts a game in place of all that are open: the one that has asked for the game list stands beneath it. */
export function launchInstead(name: string, ...args: readonly unknown[]): void {
  const windows = WindowMgr.Instance;
  const games = windows.openList.filter(({ packageName }) => !SHELL_PACKAGES.includes(packageName));
  if (!underWay && find(name)) for (const window of games) windows.closeWindow(window, false);
  launch(name, ...args);
}

function enter({ bindAll, classes = [], open, skipsVideoBox }: Launch, args: readonly unknown[]): void {
  // The plain classes first: each launch puts them back.
  bindAll();
  for (const type of classes) UiPackage.register(type.URL, type);
  if (skipsVideoBox) open(...args);
  else VideoBoxGate.Instance.showWnd(Handler.create(null, () => open(...args)));
}
