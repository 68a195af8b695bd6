import { wallClock } from '#engine';
import type { MiniGameRuntime, PlayerInfo } from './MiniGameRuntime.ts';

export enum Login {
  Welcome = 0,
  /** Under age: the allowed hours decide. */
  Minor = 1,
  Failed = 2,
}

/** Where the runtime cannot tell a player's age for a reason of its own, play goes on. */
const EVENT_PASSES = [7002, 7006, 7022];
const AGE_PASSES = [7002, 7006];

/**
 * Logs the player of a Huawei quick game in and asks whether they are of age. Nothing that the runtime tells
 * about a player gets into the log.
 */
export function loginPlayer(runtime: MiniGameRuntime, appid: string, done: (login: Login) => void): void {
  const failUnless =
    (passes: readonly number[]) =>
    (_error: unknown, code = 0) => {
      console.log('login step failed', code);
      done(passes.includes(code) ? Login.Welcome : Login.Failed);
    };

  const askAge = (transactionId = ''): void => {
    const success = ({ isAdult, isRealName }: PlayerInfo): void =>
      done(isAdult === false && isRealName ? Login.Minor : Login.Welcome);
    const fail = failUnless(AGE_PASSES);
    if (runtime.getPlayerExtraInfo) runtime.getPlayerExtraInfo({ transactionId, success, fail });
    else done(Login.Failed);
  };

  const beginGame = (): void => {
    const event = { eventId: String(wallClock.now()), eventType: 'GAMEBEGIN' };
    const success = ({ transactionId }: { transactionId?: string }): void => askAge(transactionId);
    const fail = failUnless(EVENT_PASSES);
    if (runtime.submitPlayerEvent) runtime.submitPlayerEvent({ ...event, success, fail });
    else done(Login.Failed);
  };

  const fail = failUnless([]);
  if (runtime.gameLoginWithReal)
    runtime.gameLoginWithReal({ forceLogin: 1, appid, success: beginGame, fail });
  else done(Login.Failed);
}
