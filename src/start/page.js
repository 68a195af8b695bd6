// On a web page the browser runs the scripts: one after the other, in the order in which they are asked for.
globalThis.loadLib = (path) => {
  const script = document.createElement('script');
  script.src = path;
  script.async = false;
  script.onerror = () => console.error(`cannot load ${path}`);
  document.head.append(script);
};
globalThis.loadLib('index.js');
