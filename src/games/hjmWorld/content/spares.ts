/*
 * Builds a set of bare components, with names, sizes, ids and controllers but nothing drawn.
 * Invisible shapes stand in for the named parts.
 */
import type { PartSource } from '#kit';
import { button, component, label, shape } from '#kit';

/**
 * A part's index is first plus its position in the list, so add new names at the end to keep the
 * others' indexes.
 */
const parts = (names: readonly string[], first = 0): PartSource[] =>
  names.map((name, i) => shape('none', { name, index: first + i }));
/**
 * The first part gets index 1 unless told otherwise, so startBtn, the fourth name in HomeWnd, gets
 * 4.
 */
const screen = (name: string, names: readonly string[], first = 1, id?: string) =>
  component(name, 1280, 720, { id, parts: parts(names, first) });
const twoPages = ['0', '1'] as const;

export const spares = {
  switchBtn: button('SwitchBtn', 88, 88, { controllers: { c1: twoPages, c2: twoPages }, parts: [] }),
  gameLoadingWnd: screen('GameLoadingWnd', ['loadTF', 'loadBar']),
  homeWnd: {
    ...screen('HomeWnd', ['ysBtn', 'tableBtn', 'moreBtn', 'startBtn'], 1, 'geg30'),
    transitions: { aircraftMove: { steps: [] } },
  },
  typeLabel: label('TypeLabel', 88, 88, { controllers: { c1: twoPages }, parts: [] }),
  wheelComp: component('WheelComp', 400, 400, { parts: parts(['point', 'wheel']) }),
  mapPiece: component('MapPiece', 960, 960, { parts: parts(['mp0', 'mp1', 'mp2']) }),
  modeWnd: screen('ModeWnd', ['oneBtn', 'twoBtn', 'closeBtn'], 1, 'pm4dt7'),
  moveComp: component('MoveComp', 96, 96, {
    id: 'undmmu',
    parts: parts(['panel']),
    transitions: { move: { steps: [] } },
  }),
} as const;
