/*
 * Defines components whose parts are invisible shapes that carry only a name and an index. Two
 * helpers number the parts and wrap them in a full-size screen.
 */
import type { PartSource } from '#kit';
import { button, component, label, shape } from '#kit';

/**
 * Indexes count up from firstIndex in the order of the names, so reordering a list renumbers its
 * parts. The wheel's point and wheel get 0 and 1.
 */
const emptyParts = (partNames: readonly string[], firstIndex = 0): PartSource[] =>
  partNames.map((name, i) => shape('none', { name, index: firstIndex + i }));
/**
 * Screens start at 1 by default: loadTF gets 1 and loadBar 2.
 */
const emptyScreen = (name: string, partNames: readonly string[], firstIndex = 1, id?: string) =>
  component(name, 1280, 720, { id, parts: emptyParts(partNames, firstIndex) });
const twoPages = ['0', '1'] as const;

/** Empty components that the game doesn't show. Their names must stay. */
export const placeholders = {
  switchBtn: button('SwitchBtn', 88, 88, { controllers: { c1: twoPages, c2: twoPages }, parts: [] }),
  gameLoadingWnd: emptyScreen('GameLoadingWnd', ['loadTF', 'loadBar']),
  homeWnd: {
    ...emptyScreen('HomeWnd', ['ysBtn', 'tableBtn', 'moreBtn', 'startBtn'], 1, 'geg30'),
    transitions: { aircraftMove: { steps: [] } },
  },
  typeLabel: label('TypeLabel', 88, 88, { controllers: { c1: twoPages }, parts: [] }),
  wheelComp: component('WheelComp', 400, 400, { parts: emptyParts(['point', 'wheel']) }),
  mapPiece: component('MapPiece', 960, 960, { parts: emptyParts(['mp0', 'mp1', 'mp2']) }),
  modeWnd: emptyScreen('ModeWnd', ['oneBtn', 'twoBtn', 'closeBtn'], 1, 'pm4dt7'),
  moveComp: component('MoveComp', 96, 96, {
    id: 'undmmu',
    parts: emptyParts(['panel']),
    transitions: { move: { steps: [] } },
  }),
} as const;
