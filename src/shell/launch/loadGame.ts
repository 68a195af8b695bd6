import { Handler } from '#engine';
import { SkeletonLoader } from '../SkeletonLoader.ts';
import { UiPackageLoader } from '../UiPackageLoader.ts';

/**
 * Loads a game's package and its first figures. The handler gets the path and the files of the package, or null instead
 * of the files if anything is missing. The package and the figures load at the same time.
 */
export function loadGame(path: string, figures: readonly string[], handler: Handler): void {
  let pendingLoads = 2;
  let hasAllFigures = false;
  let packageFiles: readonly unknown[] | null = null;
  const onLoadEnd = () => {
    pendingLoads--;
    if (pendingLoads === 0) handler.runWith(path, hasAllFigures ? packageFiles : null);
  };
  SkeletonLoader.instance.preload(figures, (isComplete) => {
    hasAllFigures = isComplete;
    onLoadEnd();
  });
  const onPackageLoaded = (_path: string, files: readonly unknown[] | null) => {
    packageFiles = files;
    onLoadEnd();
  };
  UiPackageLoader.Instance.Load(path, null, Handler.create(null, onPackageLoaded));
}
