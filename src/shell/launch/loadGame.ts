import { Handler } from '#engine';
import { SkeletonLoader } from '../SkeletonLoader.ts';
import { UiPackageLoader } from '../UiPackageLoader.ts';

/**
 * Loads a game's package and its first figures. The handler gets the path and the files of the package, or null instead
 * of the files if anything is missing.
 */
export function loadGame(path: string, figures: readonly string[], handler: Handler): void {
  // Undefined while loading.
  let files: readonly unknown[] | null | undefined;
  let areFiguresComplete: boolean | undefined;
  const finishIfLoaded = () => {
    if (files === undefined || areFiguresComplete === undefined) return;
    handler.runWith(path, areFiguresComplete ? files : null);
  };
  SkeletonLoader.instance.preload(figures, (isComplete) => {
    areFiguresComplete = isComplete;
    finishIfLoaded();
  });
  const onPackage = (_path: string, items: readonly unknown[] | null) => {
    files = items;
    finishIfLoaded();
  };
  UiPackageLoader.Instance.Load(path, null, Handler.create(null, onPackage));
}
