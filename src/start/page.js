const asked = new Set();

// On a web page the browser runs the scripts: one after the other, in the order in which they are asked for.
globalThis.loadLib = (path) => {
  // All tables come with the first: each by itself would take its time on the way.
  const file = path.startsWith('table/') ? 'tables.js' : path;
  if (asked.has(file)) return;
  asked.add(file);
  const script = document.createElement('script');
  script.src = file;
  script.async = false;
  script.onerror = () => {
    console.error(`cannot load ${file}`);
    offerReload();
  };
  document.head.append(script);
};

// Without one of its scripts the game breaks sooner or later: this takes the sign out of the loading screen's reach.
function offerReload() {
  const opening = document.querySelector('.opening');
  opening.removeAttribute('id');
  opening.lastElementChild.textContent = '加载失败，请检查网络后点这里重试';
  opening.onclick = () => location.reload();
}

globalThis.loadLib('index.js');
