import { wallClock } from '#engine';
import type { MiniGameRuntime } from './MiniGameRuntime.ts';

export enum LoginResult {
  Welcome = 0,
  /** Under age, so playing hours are limited. */
  Minor = 1,
  Failed = 2,
}

/** Error codes of each step after which the player may play, because the service itself can't check the age. */
const HARMLESS_LOGIN_ERRORS: readonly number[] = [];
const HARMLESS_EVENT_ERRORS = [7002, 7006, 7022];
const HARMLESS_AGE_ERRORS = [7002, 7006];

/** Logs the player of a Huawei quick game in and checks their age. Personal data is never logged. */
export function loginPlayer(
  runtime: MiniGameRuntime,
  appid: string,
  done: (login: LoginResult) => void,
): void {
  logIn();

  function logIn(): void {
    if (!runtime.gameLoginWithReal) {
      done(LoginResult.Failed);
      return;
    }
    runtime.gameLoginWithReal({
      forceLogin: 1,
      appid,
      success: () => reportGameStart(),
      fail: (_error, code) => finishAfterError(HARMLESS_LOGIN_ERRORS, code),
    });
  }

  /** Reports the start of the game, because the age can only be requested with the id of such a report. */
  function reportGameStart(): void {
    if (!runtime.submitPlayerEvent) {
      done(LoginResult.Failed);
      return;
    }
    runtime.submitPlayerEvent({
      eventId: String(wallClock.now()),
      eventType: 'GAMEBEGIN',
      success: ({ transactionId = '' }) => checkAge(transactionId),
      fail: (_error, code) => finishAfterError(HARMLESS_EVENT_ERRORS, code),
    });
  }

  /** Finishes the login with the age of the player. */
  function checkAge(transactionId: string): void {
    if (!runtime.getPlayerExtraInfo) {
      done(LoginResult.Failed);
      return;
    }
    runtime.getPlayerExtraInfo({
      transactionId,
      success: ({ isAdult, isRealName }) => {
        const isKnownMinor = isAdult === false && isRealName;
        done(isKnownMinor ? LoginResult.Minor : LoginResult.Welcome);
      },
      fail: (_error, code) => finishAfterError(HARMLESS_AGE_ERRORS, code),
    });
  }

  /** After a harmless error, the player may play. */
  function finishAfterError(harmlessErrors: readonly number[], code = 0): void {
    console.log('login step failed', code);
    done(harmlessErrors.includes(code) ? LoginResult.Welcome : LoginResult.Failed);
  }
}
