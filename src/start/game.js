// The first script on mini-game platforms. Loads the adapters for the runtime, then the loader.
if (typeof swan !== 'undefined' && typeof swanGlobal !== 'undefined') {
  require('./adapters/baidu-game.js');
  require('./adapters/baidu-engine.js');
} else if (typeof wx !== 'undefined') {
  require('./adapters/wechat-game.js');
  require('./adapters/wechat-engine.js');
}
globalThis.loadLib = require;
require('./index.js');
