/*
 * Declares components whose own parts are empty shapes or missing altogether. What they carry is
 * their names, sizes, controllers and transitions.
 */
import { button, component, label, progressBar, shape } from '#kit';

/**
 * The two page names of each controller here.
 */
const twoPages = ['0', '1'] as const;
/**
 * A named part that draws nothing. Pass `index` if the part isn't the first one: in `bar`, `child`
 * has 1 and `bar` has 2.
 */
const emptyPart = (name: string, index = 0) => shape('none', { name, index });
/**
 * Gives a component a transition called `t0` that exists but changes nothing.
 */
const emptyTransition = { steps: [] } as const;

/** Empty components that the package has to contain. The game doesn't show them. */
export const placeholders = {
  labelA: label('LabelXXA', 80, 40, { id: 'c06z5e', controllers: { c1: twoPages }, parts: [] }),
  juan: component('JuanItem', 80, 80, { parts: [emptyPart('item')] }),
  buttonA: button('ButtonXXA', 80, 80, { controllers: { c1: twoPages, c2: twoPages }, parts: [] }),
  stateA: component('StateXXA', 80, 80, { controllers: { c1: twoPages }, parts: [] }),
  figure: component('FigureXX', 80, 80, {
    parts: [emptyPart('picture')],
    transitions: { t0: emptyTransition },
  }),
  effect: component('EffectXX', 80, 80, {
    controllers: { c1: twoPages },
    parts: [],
    transitions: { t0: emptyTransition },
  }),
  bar: progressBar('BarXX', 80, 20, { parts: [emptyPart('child', 1), emptyPart('bar', 2)] }),
  stateB: component('StateXXB', 80, 80, {
    id: 'n2cddh',
    controllers: { c1: twoPages },
    parts: [emptyPart('child')],
  }),
  panelA: component('PanelXXA', 80, 80, { parts: [emptyPart('child')] }),
  tips: component('tipsComp', 400, 60, { parts: [emptyPart('text', 1)] }),
} as const;
