// Runs first on the web page, in browsers of any age. The build converts it to the oldest syntax. Until it has checked
// that the browser can run the game, it uses no newer functions. The page names it twice, but it runs only once.

// If no script has loaded for this time, the page offers to reload.
const SCRIPT_TIMEOUT_SECONDS = 20;
// Time for the server to send the files again before the page reloads.
const REFRESH_TIMEOUT_MS = 10_000;

const splash = document.querySelector('.opening');
const requestedScripts = [];
/** The link to this script in the page. It changes with each release. */
let ownLink = '';
let pendingScripts = 0;
let timeoutTimer = 0;

// This link is only for the case that this script doesn't load.
splash.removeChild(splash.querySelector('a'));

const problem = findProblem();
if (problem) {
  splash.lastElementChild.textContent = problem;
  // Stop the animation, because it suggests that the game is loading.
  splash.firstElementChild.style.animation = 'none';
} else start();

/** Returns why the game can't run here and what the player can do, or undefined if it can run. */
function findProblem() {
  if (location.protocol === 'file:') return '游戏不能从本地文件打开，请通过网址访问';
  // The newest features that the package needs and can't add itself.
  const isOld = !window.Promise || !Promise.allSettled || !window.createImageBitmap;
  if (isOld) return '浏览器版本太旧，请更新，或换一个浏览器';
  if (!canDraw()) return '无法显示游戏画面，请开启浏览器的硬件加速，或换一个浏览器';
}

function canDraw() {
  const canvas = document.createElement('canvas');
  const context = canvas.getContext('webgl2') || canvas.getContext('webgl');
  // Browsers limit the number of WebGL contexts, so release this one.
  context?.getExtension('WEBGL_lose_context')?.loseContext();
  return Boolean(context);
}

function start() {
  // In case the style sheet doesn't load: without these styles, the game would have no height and would cover the
  // splash.
  for (const { style } of [document.documentElement, document.body])
    Object.assign(style, { height: '100%', margin: 0 });
  Object.assign(splash.style, { position: 'fixed', zIndex: 1 });
  ownLink = document.currentScript.getAttribute('src');
  // All files of a release are in the same folder as this script.
  globalThis.packageFolder = new URL('.', document.currentScript.src).href;
  globalThis.loadLib = loadLib;
  globalThis.offerReload = offerReload;
  globalThis.isOurScript = isOurScript;
  globalThis.reloadIfOutdated = () => reloadIfOutdated(() => {});
  // Also catches errors in scripts that arrive damaged, and in those that depend on them.
  addEventListener('error', ({ filename, message }) => {
    if (pendingScripts > 0 && isOurScript(filename)) reportLostScript(message);
  });
  // Browsers may load a page before the player opens it. It must not start yet, because it would stop a game in another
  // page.
  if (document.prerendering) document.addEventListener('prerenderingchange', startLoading);
  else startLoading();
}

function startLoading() {
  changePendingScripts(1);
  whenPageIsCurrent(() => {
    loadLib('index.js');
    changePendingScripts(-1);
  });
}

/**
 * Calls `run` if the page is up to date, and reloads it otherwise. Browsers may show an old page from their cache,
 * which would load an old release.
 */
function whenPageIsCurrent(run) {
  const navigation = performance.getEntriesByType('navigation')[0];
  // The page came from the server. Not all browsers report the transferred size, but all of them ask the server after a
  // reload.
  if (navigation?.transferSize || navigation?.type === 'reload') run();
  else reloadIfOutdated(run);
}

/** Reloads the page if the server has another release. Otherwise, or if there is no connection, calls `run`. */
function reloadIfOutdated(run) {
  fetch(location.href, { cache: 'no-cache' })
    .then((answer) => (answer.ok ? answer.text() : ownLink))
    .then((page) => {
      if (page.includes(ownLink)) run();
      else location.reload();
    })
    // Offline, the cached page may still work.
    .catch(run);
}

/** Loads a script. The browser runs scripts in the order in which they were requested. */
function loadLib(path) {
  // All tables are in one file, because single requests would take too long.
  const file = path.startsWith('table/') ? 'tables.js' : path;
  if (requestedScripts.includes(file)) return;
  requestedScripts.push(file);
  const script = document.createElement('script');
  script.src = packageFolder + file;
  script.async = false;
  script.onerror = () => reportLostScript(`cannot load ${file}`);
  script.onload = () => changePendingScripts(-1);
  document.head.append(script);
  changePendingScripts(1);
}

/** Browsers inject their own scripts into pages, especially browsers inside apps. Errors in these are ignored. */
function isOurScript(address) {
  return requestedScripts.some((file) => address === packageFolder + file);
}

function changePendingScripts(difference) {
  pendingScripts += difference;
  clearInterval(timeoutTimer);
  if (pendingScripts <= 0) return;
  let secondsLeft = SCRIPT_TIMEOUT_SECONDS;
  // Counts seconds instead of using one long timeout: after a sleeping page wakes up, only one of them is due, so its
  // scripts get time to load.
  timeoutTimer = setInterval(() => {
    if (--secondsLeft === 0) offerReload();
  }, 1000);
}

/**
 * The game can't run without all of its scripts. Without the id, the loading screen can't remove the splash with the
 * message.
 */
function reportLostScript(reason) {
  console.error(reason);
  splash.removeAttribute('id');
  offerReload();
}

/** Shows a message that reloads the page when pressed. If the missing scripts still arrive, the game starts. */
function offerReload() {
  splash.lastElementChild.textContent = '加载失败，请检查网络后点这里重试';
  splash.onclick = refreshFilesAndReload;
}

/** Reloads the page. All files come from the server, because the browser may have cached a wrong answer. */
function refreshFilesAndReload() {
  splash.onclick = null;
  splash.lastElementChild.textContent = '正在打开…';
  const scripts = requestedScripts.map((file) => packageFolder + file);
  // Not all browsers list scripts that have failed.
  const loadedFiles = performance.getEntriesByType('resource').map(({ name }) => name);
  const files = new Set([...scripts, ...loadedFiles.filter((file) => file.startsWith(packageFolder))]);
  const refresh = (file) => fetch(file, { cache: 'reload' }).then((answer) => answer.blob());
  const reload = () => location.reload();
  Promise.allSettled([...files].map(refresh)).then(reload);
  setTimeout(reload, REFRESH_TIMEOUT_MS);
}
