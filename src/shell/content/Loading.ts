import { button, pack } from '#kit';
import { privacyComp } from './loading/privacy.ts';
import { authorComp, loginPanel, titleScreen } from './loading/titleScreen.ts';
import { tipsComp } from './loading/toast.ts';

/** Made like the others, though no screen shows it. */
const loadingBtn = button('loadingBtn', 200, 60, { controllers: { c1: ['0'] }, parts: [] });

export default pack({
  name: 'Loading',
  id: '69318iqy',
  folder: 'res/fgui',
  components: [privacyComp, titleScreen, authorComp, loadingBtn, loginPanel, tipsComp],
});
