/*
 * Supplies five components that draw nothing: their pictures are null and their buttons have no
 * parts. They still offer named parts, child indexes, controller pages and a transition.
 */
import type { ComponentSource } from '#kit';
import { button, component, picture } from '#kit';

/**
 * One object can fill several places, since it has no name or index.
 */
const emptyPicture = picture(null);

/**
 * `t0` has no steps, so playing it moves nothing.
 */
const HomeWnd = component('HomeWnd', 1280, 720, {
  parts: [
    emptyPicture,
    emptyPicture,
    picture(null, { name: 'tableBtn', index: 2 }),
    picture(null, { name: 'gamesBtn', index: 5 }),
  ],
  transitions: { t0: { steps: [] } },
});
const ctrComp = component('ctrComp', 400, 400, {
  parts: [emptyPicture, picture(null, { name: 'wheel', index: 1 })],
});
const tipsComp = component('tipsComp', 520, 64, { parts: [emptyPicture, emptyPicture] });
const TypeBtn = button('TypeBtn', 100, 100, { controllers: { type: ['0', '1'] }, parts: [] });
const StateBtn = button('StateBtn', 100, 100, { controllers: { c1: ['0', '1'] }, parts: [] });

export const placeholders: Readonly<
  Record<'HomeWnd' | 'ctrComp' | 'tipsComp' | 'TypeBtn' | 'StateBtn', ComponentSource>
> = { HomeWnd, ctrComp, tipsComp, TypeBtn, StateBtn };
