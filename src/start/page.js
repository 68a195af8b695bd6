// The page's own script. Browsers of any age read it: the builder puts it into the oldest syntax, and until it is known
// that the game can be played here, it asks for nothing that they might lack.

// So long without a further script, in seconds, until another try is offered.
const PATIENCE = 20;

const opening = document.querySelector('.opening');
const asked = [];
let underWay = 0;
let watch = 0;

// The page's own offer of another try is for when this script gets lost. A page from before has none.
const again = opening.querySelector('a');
if (again) opening.removeChild(again);

const missing = whatIsMissing();
if (missing) {
  opening.lastElementChild.textContent = missing;
  // The hopping picture says that something is coming.
  opening.firstElementChild.style.animation = 'none';
} else start();

/** What keeps the game from being played here, and what helps. */
function whatIsMissing() {
  if (location.protocol === 'file:') return '游戏不能从本地文件打开，请通过网址访问';
  // The youngest of what the package needs and can't bring along.
  const isOld = !window.Promise || !Promise.allSettled || !window.createImageBitmap;
  if (isOld) return '浏览器版本太旧，请更新，或换一个浏览器';
  if (!canDraw()) return '无法显示游戏画面，请开启浏览器的硬件加速，或换一个浏览器';
}

function canDraw() {
  const canvas = document.createElement('canvas');
  const context = canvas.getContext('webgl2') || canvas.getContext('webgl');
  // Pages have only a few of them.
  context?.getExtension('WEBGL_lose_context')?.loseContext();
  return Boolean(context);
}

function start() {
  // The style sheet can get lost, or be refused: without these the game would have no height, and cover the sign.
  for (const { style } of [document.documentElement, document.body])
    Object.assign(style, { height: '100%', margin: 0 });
  Object.assign(opening.style, { position: 'fixed', zIndex: 1 });
  // The page names this script by an address that changes with the package. All others go by the same ending.
  globalThis.packageVersion = new URL(document.currentScript.src).search;
  globalThis.loadLib = loadLib;
  globalThis.offerReload = offerReload;
  globalThis.isOurScript = isOurScript;
  // Also a script that arrives broken, or that misses what a broken one should have brought.
  addEventListener('error', ({ filename, message }) => {
    if (underWay > 0 && isOurScript(filename)) lose(message);
  });
  // A browser may prepare a page before anybody goes there, if ever: until then it must not stop one that is played.
  if (document.prerendering) document.addEventListener('prerenderingchange', begin);
  else begin();
}

function begin() {
  count(1);
  whenCurrent(() => {
    loadLib('index.js');
    count(-1);
  });
}

/** A browser may show a page that it has kept without asking whether there is a newer one, and with it an old package. */
function whenCurrent(run) {
  const visit = performance.getEntriesByType('navigation')[0];
  // Something came over the net; not every browser tells how much, but each asks anew when a page is reloaded.
  if (!packageVersion || visit?.transferSize || visit?.type === 'reload') run();
  else
    fetch(location.href, { cache: 'no-cache' })
      .then((answer) => (answer.ok ? answer.text() : packageVersion))
      .then((page) => {
        if (page.includes(packageVersion)) run();
        else location.reload();
      })
      // Without a net, what was kept may do.
      .catch(run);
}

/** On a web page the browser runs the scripts: one after the other, in the order in which they are asked for. */
function loadLib(path) {
  // All tables come with the first: each by itself would take its time on the way.
  const file = path.startsWith('table/') ? 'tables.js' : path;
  if (asked.includes(file)) return;
  asked.push(file);
  const script = document.createElement('script');
  script.src = file + packageVersion;
  script.async = false;
  script.onerror = () => lose(`cannot load ${file}`);
  script.onload = () => count(-1);
  document.head.append(script);
  count(1);
}

/** Browsers, above all those inside apps, run lines of their own in every page; these may fail as they like. */
function isOurScript(address) {
  return asked.some((file) => address === new URL(file + packageVersion, location.href).href);
}

function count(change) {
  underWay += change;
  clearInterval(watch);
  if (underWay <= 0) return;
  let patience = PATIENCE;
  // Counted second by second: a page that sleeps meanwhile gets no scripts, and when it wakes only one tick is due.
  watch = setInterval(() => {
    if (--patience === 0) offerReload();
  }, 1000);
}

/** Without one of its scripts the game breaks sooner or later: this takes the sign out of the loading screen's reach. */
function lose(reason) {
  console.error(reason);
  opening.removeAttribute('id');
  offerReload();
}

/** The sign waits for a press, and for what may still come. */
function offerReload() {
  opening.lastElementChild.textContent = '加载失败，请检查网络后点这里重试';
  opening.onclick = () => location.reload();
}
