import { requirementButton } from '#kit';
import { wild } from '../palette.ts';

/**
 * If something is missing, the button says what. It can still be pressed, and then offers what is missing for a video.
 */
const craftButton = requirementButton({
  controller: 'cl',
  titlesByPage: { ready: '合成', material: '材料不足', coins: '金币不足' },
});

export const windowCraftButton = { ...craftButton('simpleBtn1', wild, 230, 72), id: 'i1aoq1' };
export const panelCraftButton = craftButton('simpleBtn2', wild, 180, 72);
