import { Handler } from '#engine';
import { SkeletonLoader } from '../SkeletonLoader.ts';
import { UiPackageLoader } from '../UiPackageLoader.ts';

/**
 * Loads a game's package and its first figures. The handler gets the path and the files of the package, or null instead
 * of the files if anything is missing.
 */
export function loadGame(path: string, figures: readonly string[], handler: Handler): void {
  let files: readonly unknown[] | null = null;
  let areFiguresLoaded = false;
  let pendingCount = 2;
  const onPartLoaded = () => {
    if (--pendingCount === 0) handler.runWith(path, areFiguresLoaded ? files : null);
  };
  SkeletonLoader.instance.preload(figures, (complete) => {
    areFiguresLoaded = complete;
    onPartLoaded();
  });
  const onPackage = (_path: string, items: readonly unknown[] | null) => {
    files = items;
    onPartLoaded();
  };
  UiPackageLoader.Instance.Load(path, null, Handler.create(null, onPackage));
}
