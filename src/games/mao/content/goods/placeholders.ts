/*
 * Builds small components that keep fixed names, controllers and part names but have little
 * content. Most share one title, one size and one pair of page names. Where a finished component
 * is reused, spreading makes a copy, and the fields after the spread replace those of the copy.
 * The equipped cat itself therefore keeps its own name and controllers.
 */
import {
  button,
  component,
  dialog,
  hpBar,
  label,
  loadingBar,
  place,
  shape,
  switchButton,
  text,
  withRenamedParts,
} from '#kit';
import { camp } from '../palette.ts';
import { equippedCat } from './equippedCat.ts';

/**
 * The pages have no meaning here, only their number and names count.
 */
const pageNames = ['0', '1'];
/**
 * One part object is shared by all the components with a title, so a change to it reaches each of
 * them.
 */
const title = text('', { name: 'title', width: 120, height: 48, align: 'center', valign: 'middle' });
const size = [120, 48] as const;

/** Components that the package has to contain. The game doesn't show them. */
export const unusedGoodsComponents = [
  { ...hpBar('StateBar', camp, 160, 22), controllers: { c1: pageNames } },
  { ...switchButton('SwitchBtn', camp, 48) },
  button('Btn8', ...size, { controllers: { c1: pageNames }, parts: [title] }),
  button('C1Btn', ...size, { controllers: { button: ['up', 'down'], c1: pageNames }, parts: [title] }),
  button('TypeBtn', ...size, { controllers: { type: pageNames }, parts: [title] }),
  button('LevelBtn2', ...size, { controllers: { level: ['0', '1', '2', '3'] }, parts: [title] }),
  label('StateLabel', ...size, { controllers: { c1: pageNames }, parts: [title] }),
  button('BgBtn', ...size, { parts: [shape('none', { name: 'bg', width: 120, height: 48 }), title] }),
  component('BgComp', ...size, { parts: [shape('none', { name: 'bg', width: 120, height: 48 })] }),
  { ...equippedCat, name: 'MaoShow', controllers: { c1: pageNames } },
  component('GameLoadingWnd', 600, 100, {
    parts: [
      text('加载中…', {
        name: 'tf',
        index: 1,
        width: 600,
        height: 48,
        size: 28,
        color: '#ffffff',
        align: 'center',
      }),
      place(loadingBar('GameLoadingBar', camp, 600), { name: 'bar', index: 2, y: 60 }),
    ],
  }),
  withRenamedParts(dialog('DialogAdWnd', camp), { message: 'content', yesBtn: 'okBtn' }),
];
