import { attempt } from '../../guarded.ts';
import type { AdPlacement } from './AdPlacement.ts';

/** How to show an ad: at once, after calling `load`, or when it has loaded by itself. */
export type InitialAdAction = 'show' | 'load' | 'wait';

interface ShowableAd {
  show(): unknown;
  destroy(): void;
  load?(): unknown;
  onLoad?(listener: () => void): void;
  onError(listener: ErrorListener): void;
}

interface ShowAdOptions<Ad extends ShowableAd> {
  /** The new ad replaces the one in this placement. */
  readonly placement: AdPlacement<Ad>;
  readonly owner?: object;
  readonly initialAction?: InitialAdAction;
  /** Called when the ad has appeared, unless another one has replaced it. */
  readonly onVisible?: () => void;
  /** Called at most once. */
  readonly onError: ErrorListener;
}

type ErrorListener = (error: unknown) => void;

/** Shows an ad in a placement, unless another ad replaces it while it is loading. */
export function showAd<Ad extends ShowableAd>(
  ad: Ad,
  { placement, owner, initialAction = 'show', onVisible, onError }: ShowAdOptions<Ad>,
): void {
  placement.replaceWith(ad, owner);
  const onFirstError = ignoreLaterErrors(onError);
  ad.onError(onFirstError);
  const onShown = (): void => {
    if (placement.isCurrentAd(ad)) onVisible?.();
  };
  const show = (): void => {
    if (placement.isCurrentAd(ad)) attempt(() => ad.show(), onFirstError, onShown);
  };
  if (initialAction === 'wait') ad.onLoad?.(show);
  else if (initialAction === 'load') attempt(() => ad.load?.(), onFirstError, show);
  else show();
}

/** Returns a listener that ignores all errors after the first, because runtimes may report an error several times. */
function ignoreLaterErrors(onError: ErrorListener): ErrorListener {
  let hasFailed = false;
  return (error) => {
    if (hasFailed) return;
    hasFailed = true;
    onError(error);
  };
}
