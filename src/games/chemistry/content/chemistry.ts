/*
 * Gathers the components, pictures and animated clips of the chemistry game into one pack, which
 * is the default export. The drawings come finished from the neighbouring modules; only the
 * explosion's frames are generated and filtered here.
 */
import { explosionFrames, pack } from '#kit';
import { liquidBottle, looseBottleCap, solidBottle } from './bottles.ts';
import { dropTargetMarker, gasBubble, lightFlash, liquidSwirl, powderGrain, smokeCloud } from './effects.ts';
import { alcoholLamp, candle, looseLampCap } from './fire.ts';
import { chemicalEntry, equipmentEntry, itemCategoryTab, labMenu, lessonEntry } from './menu.ts';
import { pictures } from './pictures.ts';
import { unusedBar, unusedLabButton, unusedStartWindow, unusedTipButton } from './placeholders.ts';
import {
  clearTableWindow,
  draggedMenuEntry,
  explosionWindow,
  labControls,
  labScreen,
  pauseWnd,
} from './screen.ts';
import { testTube, tubeFilling, tubeMouth } from './testTube.ts';
import { dropper, looseMatch, matchBox, medicineSpoon, tweezers } from './tools.ts';
import { trashButton } from './trashButton.ts';
import { dustFrames, explosionJar } from './vessel.ts';

/** The last two frames of the kit's explosion are left out because they are hardly visible. */
const explosionArt = explosionFrames(240).filter((_, i) => i !== 7 && i !== 8);

/**
 * The filter above goes by fixed indexes: 7 and 8 are the last two frames only as long as the kit
 * returns nine. A component can be listed here and also be placed inside others, as the trash
 * button is in the bottles. The caps attached to the bottles are nested without an entry of their
 * own.
 */
export default pack({
  name: 'GameChemistry',
  id: '0l2gr9vd',
  folder: 'subpack2/fgui',
  components: [
    unusedBar,
    unusedStartWindow,
    tubeFilling,
    looseMatch,
    looseLampCap,
    explosionJar,
    trashButton,
    unusedLabButton,
    explosionWindow,
    clearTableWindow,
    pauseWnd,
    labScreen,
    tubeMouth,
    alcoholLamp,
    matchBox,
    dropper,
    tweezers,
    medicineSpoon,
    candle,
    solidBottle,
    liquidBottle,
    looseBottleCap,
    unusedTipButton,
    itemCategoryTab,
    equipmentEntry,
    chemicalEntry,
    labMenu,
    lessonEntry,
    testTube,
    labControls,
    draggedMenuEntry,
    gasBubble,
    powderGrain,
    smokeCloud,
    lightFlash,
    liquidSwirl,
    dropTargetMarker,
  ],
  pictures,
  clips: { explosion: { frames: explosionArt, interval: 70 }, dust: { frames: dustFrames, interval: 140 } },
});
