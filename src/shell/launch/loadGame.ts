import { Handler } from '#engine';
import { SkeletonLoader } from '../SkeletonLoader.ts';
import { UiPackageLoader } from '../UiPackageLoader.ts';

/** The files of a package, or null if any of them is missing. */
export type PackageFiles = readonly unknown[] | null;

/**
 * Loads a game's package and its first figures. The handler gets the path and the files of the package, or null instead
 * of the files if anything is missing.
 */
export function loadGame(path: string, figures: readonly string[], handler: Handler): void {
  loadBoth(
    (done) => SkeletonLoader.instance.preload(figures, done),
    (done) => loadPackage(path, done),
    (hasAllFigures, files) => handler.runWith(path, hasAllFigures ? files : null),
  );
}

function loadPackage(path: string, done: (files: PackageFiles) => void): void {
  const onLoaded = (_path: string, files: PackageFiles) => done(files);
  UiPackageLoader.Instance.Load(path, null, Handler.create(null, onLoaded));
}

type Load<Result> = (done: (result: Result) => void) => void;

/** Runs two loads at the same time, and passes both results to `done`. */
function loadBoth<First, Second>(
  loadFirst: Load<First>,
  loadSecond: Load<Second>,
  done: (first: First, second: Second) => void,
): void {
  let first: First | undefined;
  let second: Second | undefined;
  loadFirst((result) => {
    first = result;
    if (second !== undefined) done(first, second);
  });
  loadSecond((result) => {
    second = result;
    if (first !== undefined) done(first, second);
  });
}
