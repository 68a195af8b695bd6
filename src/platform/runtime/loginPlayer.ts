import { wallClock } from '#engine';
import type { MiniGameRuntime, PlayerInfo } from './MiniGameRuntime.ts';

export enum LoginResult {
  Welcome = 0,
  /** Under age, so playing hours are limited. */
  Minor = 1,
  Failed = 2,
}

/** Error codes after which the player may play, because the service itself can't check the age. */
const IGNORED_EVENT_ERRORS = [7002, 7006, 7022];
const IGNORED_AGE_ERRORS = [7002, 7006];

/** Logs the player of a Huawei quick game in and checks their age. Personal data is never logged. */
export function loginPlayer(
  runtime: MiniGameRuntime,
  appid: string,
  done: (login: LoginResult) => void,
): void {
  logIn();

  function logIn(): void {
    const fail = failUnlessIgnored([]);
    if (runtime.gameLoginWithReal)
      runtime.gameLoginWithReal({ forceLogin: 1, appid, success: reportGameStart, fail });
    else done(LoginResult.Failed);
  }

  function reportGameStart(): void {
    const event = { eventId: String(wallClock.now()), eventType: 'GAMEBEGIN' };
    const success = ({ transactionId }: { transactionId?: string }): void => requestAge(transactionId);
    const fail = failUnlessIgnored(IGNORED_EVENT_ERRORS);
    if (runtime.submitPlayerEvent) runtime.submitPlayerEvent({ ...event, success, fail });
    else done(LoginResult.Failed);
  }

  function requestAge(transactionId = ''): void {
    const success = ({ isAdult, isRealName }: PlayerInfo): void => {
      const isKnownMinor = isAdult === false && isRealName;
      done(isKnownMinor ? LoginResult.Minor : LoginResult.Welcome);
    };
    const fail = failUnlessIgnored(IGNORED_AGE_ERRORS);
    if (runtime.getPlayerExtraInfo) runtime.getPlayerExtraInfo({ transactionId, success, fail });
    else done(LoginResult.Failed);
  }

  function failUnlessIgnored(ignoredErrors: readonly number[]) {
    return (_error: unknown, code = 0): void => {
      console.log('login step failed', code);
      done(ignoredErrors.includes(code) ? LoginResult.Welcome : LoginResult.Failed);
    };
  }
}
