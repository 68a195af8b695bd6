// So long without a further script, in milliseconds, until another try is offered.
const PATIENCE = 20_000;

const opening = document.querySelector('.opening');
const asked = new Set();
let underWay = 0;
let patience = 0;

// On a web page the browser runs the scripts: one after the other, in the order in which they are asked for.
globalThis.loadLib = (path) => {
  // All tables come with the first: each by itself would take its time on the way.
  const file = path.startsWith('table/') ? 'tables.js' : path;
  if (asked.has(file)) return;
  asked.add(file);
  const script = document.createElement('script');
  script.src = file;
  script.async = false;
  script.onerror = () => lose(`cannot load ${file}`);
  script.onload = () => count(-1);
  document.head.append(script);
  count(1);
};

// Also a script that arrives broken, or that misses what a broken one should have brought.
addEventListener('error', ({ filename, message }) => {
  const isOurs = filename.startsWith(new URL('.', location.href).href);
  if (underWay > 0 && isOurs) lose(message);
});

function count(change) {
  underWay += change;
  clearTimeout(patience);
  if (underWay > 0) patience = setTimeout(globalThis.offerReload, PATIENCE);
}

// Without one of its scripts the game breaks sooner or later: this takes the sign out of the loading screen's reach.
function lose(reason) {
  console.error(reason);
  opening.removeAttribute('id');
  globalThis.offerReload();
}

// The sign waits for a press, and for what may still come.
globalThis.offerReload = () => {
  opening.lastElementChild.textContent = '加载失败，请检查网络后点这里重试';
  opening.onclick = () => location.reload();
};

globalThis.loadLib('index.js');
