/*
 * Describes mini-game runtimes as data, so that the same tests can start the packages on each of
 * them. For every start, `globalsOn` gets a device and returns the global variables for the
 * scripts. The page and the platform's object both lead back to that device, where the tests can
 * inspect what the scripts did. Runtimes differ in the lists of functions they take and in members
 * spread or written later, which replace earlier ones of the same name.
 */
import type { RequestCallbacks } from '#platform/runtime/MiniGameRuntime';
import { FakeCanvas } from './FakeCanvas.ts';
import type { FakeMiniGame } from './FakeMiniGame.ts';

type Members = Readonly<Record<string, unknown>>;
/**
 * The names of the device's methods. Other members become `never` and vanish from the union:
 * `getSystemInfoSync` stays, while the map `stored` drops out.
 */
type DeviceFunction = {
  [Name in keyof FakeMiniGame]: FakeMiniGame[Name] extends (...args: never[]) => unknown ? Name : never;
}[keyof FakeMiniGame];

/** A mini-game runtime with nothing but the functions that its documentation lists. */
interface SimulatedRuntime {
  readonly name: string;
  readonly packageName: 'withAdapters' | 'douyin' | 'quickgame';
  /** Returns the global variables that the runtime adds to JavaScript. */
  readonly globalsOn: (device: FakeMiniGame) => Members;
  /** The buttons that lead to the launcher at the first start. */
  readonly startButtons: readonly string[];
  /** The runtime's section of the ad configuration. Baidu has none, so players get rewards at once. */
  readonly adSection: string | null;
}

const COMMON_FUNCTIONS: readonly DeviceFunction[] = [
  'getSystemInfoSync',
  'createImage',
  'createInnerAudioContext',
  'getFileSystemManager',
  'loadSubpackage',
  'request',
  'onShow',
  'onHide',
];
const TOUCH_FUNCTIONS: readonly DeviceFunction[] = [
  'onTouchStart',
  'onTouchMove',
  'onTouchEnd',
  'onTouchCancel',
];
/**
 * Runtimes without these leave only the page's `localStorage` for saves.
 */
const STORAGE_FUNCTIONS: readonly DeviceFunction[] = [
  'getStorageSync',
  'setStorageSync',
  'removeStorageSync',
];
/** The functions of runtimes without a page. */
const FUNCTIONS_WITHOUT_PAGE: readonly DeviceFunction[] = [
  ...COMMON_FUNCTIONS,
  'createCanvas',
  ...TOUCH_FUNCTIONS,
  ...STORAGE_FUNCTIONS,
];
const AD_FUNCTIONS: readonly DeviceFunction[] = [
  'createRewardedVideoAd',
  'createBannerAd',
  'createInterstitialAd',
  'createCustomAd',
];

/** Returns an object with only these functions of the device. */
function pick(device: FakeMiniGame, names: readonly DeviceFunction[]): Members {
  // Bound, because scripts call these as members of another object, such as `wx`, and `this` would
  // otherwise be that object instead of the device.
  return Object.fromEntries(names.map((name) => [name, device[name].bind(device)]));
}

/** Returns the page objects that some runtimes have. The page may contain the canvas of the screen. */
function pageOn(device: FakeMiniGame, { hasScreen = false } = {}): Members {
  // Created together with the globals, so it exists before the first script runs. Without it,
  // `getElementById('canvas')` gives null and scripts have to create their canvas.
  const screen = hasScreen ? device.createCanvas() : null;
  const listenFunctions = {
    touchstart: device.onTouchStart,
    touchmove: device.onTouchMove,
    touchend: device.onTouchEnd,
    touchcancel: device.onTouchCancel,
  };
  return {
    window: {
      // Only the four touch events are known; any other type finds no function here and throws.
      addEventListener: (type: keyof typeof listenFunctions, listener: () => void) =>
        listenFunctions[type].call(device, listener),
    },
    // On some devices, the document can't be changed.
    document: Object.freeze({
      createElement: () => device.createCanvas(),
      getElementById: (id: string) => (id === 'canvas' ? screen : null),
      body: {},
      documentElement: {},
      head: {},
    }),
    HTMLCanvasElement: FakeCanvas,
    AudioContext: class {},
    location: { search: '' },
    localStorage: {
      // The texts live in the device, so a test can hand them to the next start.
      getItem: (key: string) => device.stored.get(key) ?? null,
      setItem: (key: string, text: string) => void device.stored.set(key, text),
      removeItem: (key: string) => void device.stored.delete(key),
    },
  };
}

/** Simulates the developer tool of a platform: a web page on a computer with a mouse, which shows a phone. */
function developerToolOf(runtime: SimulatedRuntime): SimulatedRuntime {
  return {
    ...runtime,
    name: `${runtime.name}’s developer tool`,
    // The order matters: the second `document` replaces the one of the page and offers no canvas,
    // and the runtime's own globals come last, so that the page can't hide them.
    globalsOn: (device) => ({
      ...pageOn(device),
      document: { getElementById: () => null, addEventListener() {}, body: { contains: () => true } },
      addEventListener() {},
      matchMedia: () => ({ matches: true }),
      ...runtime.globalsOn(device),
    }),
  };
}

/**
 * Has to be spread after `pick`, whose `getSystemInfoSync` it replaces. The device is asked at
 * each call, so later changes are passed on.
 */
const systemInfoWith = (device: FakeMiniGame, brand: string) => ({
  getSystemInfoSync: () => ({ ...device.getSystemInfoSync(), brand }),
});

/** vivo's runtime takes other arguments for texts and files, and loads the first video by itself. */
function vivoFunctions(device: FakeMiniGame): Members {
  // Left out because vivo has `readFile` and `deleteStorageSync` instead. The other storage
  // functions stay in the list but are replaced below.
  const names = FUNCTIONS_WITHOUT_PAGE.filter(
    (name) => name !== 'getFileSystemManager' && name !== 'removeStorageSync',
  );
  return {
    ...pick(device, [...names, ...AD_FUNCTIONS]),
    getProvider: () => 'vivo',
    // A missing key gives a text, not an error. If a caller passes a plain string, as other
    // runtimes expect, `key` is undefined and the result looks like a stored text.
    getStorageSync: ({ key }: { key?: string }) => (key ? device.getStorageSync(key) : 'key not define'),
    setStorageSync: ({ key, value }: { key: string; value: string }) => device.setStorageSync(key, value),
    deleteStorageSync: ({ key }: { key: string }) => device.removeStorageSync(key),
    // Translates for the device's file manager: `uri` becomes `filePath`, and `data` in the result
    // becomes `text`. Only 'binary' reads without an encoding; a missing encoding means UTF-8.
    readFile: (
      request: RequestCallbacks<{ text: string | ArrayBuffer }> & { uri: string; encoding?: string },
    ) =>
      device.getFileSystemManager().readFile({
        filePath: request.uri,
        encoding: request.encoding === 'binary' ? undefined : 'utf8',
        success: ({ data }) => request.success?.({ text: data }),
        fail: request.fail,
      }),
    createRewardedVideoAd(options: object) {
      device.video.load();
      return device.createRewardedVideoAd(options);
    },
  };
}

/** Huawei's functions. Its subpackages have another argument, and its login checks the player's age. */
function huaweiFunctions(device: FakeMiniGame): Members {
  return {
    ...pick(device, [...COMMON_FUNCTIONS, ...AD_FUNCTIONS]),
    ...systemInfoWith(device, 'HUAWEI'),
    loadSubpackage: ({ subpackage, ...callbacks }: RequestCallbacks & { subpackage: string }) =>
      device.loadSubpackage({ name: subpackage, ...callbacks }),
    // This and the next two functions answer during the call, before they return, and describe an
    // adult.
    gameLoginWithReal: ({ success }: RequestCallbacks) => success?.({}),
    submitPlayerEvent: ({ success }: RequestCallbacks) => success?.({ transactionId: 't' }),
    getPlayerExtraInfo: ({ success }: RequestCallbacks) => success?.({ isAdult: true, isRealName: true }),
  };
}

/**
 * Exported because a second start must not wait for this button: the consent is already stored.
 */
export const CONSENT_BUTTON = 'PrivacyWnd/Btnyes';
const START_BUTTON = 'LoadingScreenWnd/startBtn';
const USUAL_START_BUTTONS = [CONSENT_BUTTON, START_BUTTON];

const weChat: SimulatedRuntime = {
  name: 'WeChat',
  packageName: 'withAdapters',
  globalsOn: (device) => ({
    wx: pick(device, [...FUNCTIONS_WITHOUT_PAGE, ...AD_FUNCTIONS, 'loadFont', 'onWindowResize']),
  }),
  startButtons: [],
  adSection: 'wx',
};

const baidu: SimulatedRuntime = {
  name: 'Baidu',
  packageName: 'withAdapters',
  globalsOn: (device) => ({ swan: pick(device, FUNCTIONS_WITHOUT_PAGE), swanGlobal: {} }),
  startButtons: USUAL_START_BUTTONS,
  adSection: null,
};

/** Where the documentation isn't certain, a runtime is listed with both possibilities. */
export const runtimes: readonly SimulatedRuntime[] = [
  weChat,
  developerToolOf(weChat),
  baidu,
  developerToolOf(baidu),
  {
    name: 'Douyin',
    packageName: 'douyin',
    globalsOn: (device) => ({
      tt: pick(device, [...FUNCTIONS_WITHOUT_PAGE, ...AD_FUNCTIONS, 'loadFont']),
      // Some runtimes also have the global object of another one.
      wx: {},
    }),
    startButtons: USUAL_START_BUTTONS,
    adSection: 'tt',
  },
  {
    name: 'vivo',
    packageName: 'quickgame',
    globalsOn: (device) => ({ qg: vivoFunctions(device) }),
    startButtons: [START_BUTTON],
    adSection: 'vivoRpk',
  },
  {
    name: 'OPPO without a page',
    packageName: 'quickgame',
    globalsOn: (device) => ({
      qg: { ...pick(device, [...FUNCTIONS_WITHOUT_PAGE, ...AD_FUNCTIONS]), getProvider: () => 'OPPO' },
    }),
    startButtons: USUAL_START_BUTTONS,
    adSection: 'oppoRpk',
  },
  {
    name: 'Honor with a page, which also receives touches',
    packageName: 'quickgame',
    // Touches can be registered in `window` and in `qg`, so a package that listened in both could
    // count each one twice.
    globalsOn: (device) => ({
      ...pageOn(device),
      qg: {
        ...pick(device, [...COMMON_FUNCTIONS, 'createCanvas', ...TOUCH_FUNCTIONS, ...AD_FUNCTIONS]),
        getProvider: () => 'HONOR',
      },
    }),
    startButtons: USUAL_START_BUTTONS,
    adSection: 'honorRpk',
  },
  {
    name: 'Huawei, where the page receives touches',
    packageName: 'quickgame',
    // `qg` has neither touch functions nor `createCanvas`, so scripts need the page for both.
    globalsOn: (device) => ({
      ...pageOn(device, { hasScreen: true }),
      qg: huaweiFunctions(device),
      hbs: {},
    }),
    startButtons: USUAL_START_BUTTONS,
    adSection: 'hwRpk',
  },
  {
    name: 'Huawei, where the runtime receives touches',
    packageName: 'quickgame',
    // The empty `window` replaces the one of the page, so touches can only be registered in `qg`,
    // while the screen is still in the document.
    globalsOn: (device) => ({
      ...pageOn(device, { hasScreen: true }),
      window: {},
      qg: { ...huaweiFunctions(device), ...pick(device, TOUCH_FUNCTIONS) },
    }),
    startButtons: USUAL_START_BUTTONS,
    adSection: 'hwRpk',
  },
  {
    name: 'Xiaomi with its own screen',
    packageName: 'quickgame',
    // First in the list with `xmRpk`, so the test of the storage update uses this entry and adds
    // the storage functions that `qg` lacks here.
    globalsOn: (device) => ({
      ...pageOn(device),
      qg: {
        ...pick(device, [...COMMON_FUNCTIONS, 'createCanvas', ...AD_FUNCTIONS]),
        getProvider: () => 'Xiaomi',
      },
    }),
    startButtons: USUAL_START_BUTTONS,
    adSection: 'xmRpk',
  },
  {
    name: 'Xiaomi with the screen in its page',
    packageName: 'quickgame',
    // The screen is the page's canvas here, and another provider name has to lead to the same ad
    // section.
    globalsOn: (device) => ({
      ...pageOn(device, { hasScreen: true }),
      qg: { ...pick(device, [...COMMON_FUNCTIONS, ...AD_FUNCTIONS]), getProvider: () => 'REDMI' },
    }),
    startButtons: USUAL_START_BUTTONS,
    adSection: 'xmRpk',
  },
];
