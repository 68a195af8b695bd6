import { WindowMgr } from '#shell/window/WindowMgr';
import { RivivuZivoBossRewardWnd } from './RivivuZivoBossRewardWnd.ts';
import { RivivuZivoFailWnd } from './RivivuZivoFailWnd.ts';
import { RivivuZivoReviveWnd } from './RivivuZivoReviveWnd.ts';

/** What stands over a run has nothing to say when that is over. */
export function closeDialogs(): void {
  for (const type of [RivivuZivoReviveWnd, RivivuZivoFailWnd, RivivuZivoBossRewardWnd])
    WindowMgr.Instance.getOpenWindow<InstanceType<typeof type>>(type)?.close();
}
