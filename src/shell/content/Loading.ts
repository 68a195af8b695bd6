/*
 * Builds the package `Loading` from the privacy, title screen and toast components of the
 * `loading` folder, and adds two of its own: a button without parts and the dialog that asks
 * before all data is cleared.
 */
import { button, dialog, pack } from '#kit';
import { privacyComp } from './loading/privacy.ts';
import { authorComp, loginPanel, titleScreen } from './loading/titleScreen.ts';
import { tipsComp } from './loading/toast.ts';
import { park } from './park.ts';

/** Not visible on any screen, but code expects the component to exist. */
const loadingBtn = button('loadingBtn', 200, 60, { controllers: { c1: ['0'] }, parts: [] });

const clearAllComp = dialog('clearAllComp', park, {
  title: '清除数据',
  message: '所有游戏的进度和设置都会被清除，\n无法恢复。确定要清除吗？',
  confirmText: '清除',
  isDangerous: true,
});

export default pack({
  name: 'Loading',
  id: '69318iqy',
  folder: 'res/fgui',
  components: [privacyComp, titleScreen, authorComp, loadingBtn, loginPanel, tipsComp, clearAllComp],
});
