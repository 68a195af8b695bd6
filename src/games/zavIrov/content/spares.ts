/*
 * Declares small components without artwork of their own: what they provide is names, sizes,
 * controllers, transitions and named parts.
 */
import { button, component, label, progressBar, shape } from '#kit';

const two = ['0', '1'] as const;
/**
 * Draws nothing, but gives a component a part with a fixed name and index. In `BarXX`, for
 * example, `child` is at 1 and `bar` at 2.
 */
const part = (name: string, index = 0) => shape('none', { name, index });
/**
 * A transition without steps: `t0` exists, but changes nothing.
 */
const once = { steps: [] } as const;

export const spares = {
  labelA: label('LabelXXA', 80, 40, { id: 'c06z5e', controllers: { c1: two }, parts: [] }),
  juan: component('JuanItem', 80, 80, { parts: [part('item')] }),
  buttonA: button('ButtonXXA', 80, 80, { controllers: { c1: two, c2: two }, parts: [] }),
  stateA: component('StateXXA', 80, 80, { controllers: { c1: two }, parts: [] }),
  figure: component('FigureXX', 80, 80, { parts: [part('picture')], transitions: { t0: once } }),
  effect: component('EffectXX', 80, 80, { controllers: { c1: two }, parts: [], transitions: { t0: once } }),
  bar: progressBar('BarXX', 80, 20, { parts: [part('child', 1), part('bar', 2)] }),
  stateB: component('StateXXB', 80, 80, { id: 'n2cddh', controllers: { c1: two }, parts: [part('child')] }),
  panelA: component('PanelXXA', 80, 80, { parts: [part('child')] }),
  tips: component('tipsComp', 400, 60, { parts: [part('text', 1)] }),
} as const;
