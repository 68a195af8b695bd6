import { wallClock } from '#engine';
import type { MiniGameRuntime } from './MiniGameRuntime.ts';

export enum LoginResult {
  MayPlay = 0,
  /** Under age, so playing hours are limited. */
  Minor = 1,
  Failed = 2,
}

/** Error codes that mean that the service can't check the age. The player may play then. */
const IGNORED_EVENT_SERVICE_ERRORS = [7002, 7006, 7022];
const IGNORED_AGE_SERVICE_ERRORS = [7002, 7006];

type OnLogin = (result: LoginResult) => void;

/** Logs the player of a Huawei quick game in and checks their age. Personal data is never logged. */
export function loginHuaweiPlayer(runtime: MiniGameRuntime, appid: string, done: OnLogin): void {
  if (!runtime.gameLoginWithReal) {
    done(LoginResult.Failed);
    return;
  }
  runtime.gameLoginWithReal({
    forceLogin: 1,
    appid,
    // The age can only be requested with the id of a reported game start.
    success: () => reportGameStart(runtime, done),
    fail: (_error, code) => done(loginResultOfError(code)),
  });
}

/** Reports the start of the game, then checks the age of the player. */
function reportGameStart(runtime: MiniGameRuntime, done: OnLogin): void {
  if (!runtime.submitPlayerEvent) {
    done(LoginResult.Failed);
    return;
  }
  runtime.submitPlayerEvent({
    eventId: String(wallClock.now()),
    eventType: 'GAMEBEGIN',
    success: ({ transactionId = '' }) => checkAge(runtime, transactionId, done),
    fail: (_error, code) => done(loginResultOfError(code, IGNORED_EVENT_SERVICE_ERRORS)),
  });
}

function checkAge(runtime: MiniGameRuntime, transactionId: string, done: OnLogin): void {
  if (!runtime.getPlayerExtraInfo) {
    done(LoginResult.Failed);
    return;
  }
  runtime.getPlayerExtraInfo({
    transactionId,
    success: ({ isAdult, isRealName }) => {
      // Without a confirmed name, the age is unknown.
      const isKnownMinor = isRealName && isAdult === false;
      done(isKnownMinor ? LoginResult.Minor : LoginResult.MayPlay);
    },
    fail: (_error, code) => done(loginResultOfError(code, IGNORED_AGE_SERVICE_ERRORS)),
  });
}

/** Returns the result after a failed step. An error of the service itself doesn't lock the player out. */
function loginResultOfError(code = 0, serviceErrors: readonly number[] = []): LoginResult {
  console.log('login step failed', code);
  return serviceErrors.includes(code) ? LoginResult.MayPlay : LoginResult.Failed;
}
