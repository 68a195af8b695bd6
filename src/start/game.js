// The first script on mini-game platforms. Loads the adapters for the runtime, then the loader.

// The packages for Douyin and quick games set this variable. They have no adapters, and their runtimes may also have
// WeChat's global object.
if (!globalThis.isConnectedInEngine) loadAdapters();
globalThis.loadLib = require;
require('./index.js');

function loadAdapters() {
  if (typeof swan !== 'undefined' && typeof swanGlobal !== 'undefined') {
    require('./adapters/baidu-game.js');
    require('./adapters/baidu-engine.js');
  } else if (typeof wx !== 'undefined') {
    require('./adapters/wechat-game.js');
    require('./adapters/wechat-engine.js');
  }
}
