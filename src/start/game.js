// The first script on mini-game platforms. Loads the adapters for the runtime, then the loader.

// Douyin (`tt`) and quick games (`qg`) may also have WeChat's global object. Their packages contain no adapters.
const isWeChat = typeof wx !== 'undefined' && typeof tt === 'undefined' && typeof qg === 'undefined';

if (typeof swan !== 'undefined' && typeof swanGlobal !== 'undefined') {
  require('./adapters/baidu-game.js');
  require('./adapters/baidu-engine.js');
} else if (isWeChat) {
  require('./adapters/wechat-game.js');
  require('./adapters/wechat-engine.js');
}
globalThis.loadLib = require;
require('./index.js');
