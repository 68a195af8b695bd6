import { Handler } from '#engine';
import { SkeletonLoader } from '../SkeletonLoader.ts';
import { UiPackageLoader } from '../UiPackageLoader.ts';

/**
 * Loads a game's package and its first figures. The handler gets the path and the files of the package, or null instead
 * of the files if anything is missing. The package and the figures load at the same time.
 */
export function loadGame(path: string, figures: readonly string[], handler: Handler): void {
  // One load for the package, one for the figures.
  let unfinishedLoads = 2;
  let packageFiles: readonly unknown[] | null = null;
  let areFiguresComplete = false;
  const onLoadEnd = () => {
    unfinishedLoads--;
    if (unfinishedLoads === 0) handler.runWith(path, areFiguresComplete ? packageFiles : null);
  };
  SkeletonLoader.instance.preload(figures, (isComplete) => {
    areFiguresComplete = isComplete;
    onLoadEnd();
  });
  const onPackageLoaded = (_path: string, files: readonly unknown[] | null) => {
    packageFiles = files;
    onLoadEnd();
  };
  UiPackageLoader.Instance.Load(path, null, Handler.create(null, onPackageLoaded));
}
