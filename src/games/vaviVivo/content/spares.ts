/*
 * Declares five components with structure but no visible content: the pictures are null, the
 * buttons lack parts. Names, child indexes and controller pages are what they provide.
 */
import type { ComponentSource } from '#kit';
import { button, component, picture } from '#kit';

/**
 * Can be reused within a list because it carries neither name nor index.
 */
const nothing = picture(null);

const HomeWnd = component('HomeWnd', 1280, 720, {
  parts: [
    nothing,
    nothing,
    picture(null, { name: 'tableBtn', index: 2 }),
    picture(null, { name: 'gamesBtn', index: 5 }),
  ],
  transitions: { t0: { steps: [] } },
});
const ctrComp = component('ctrComp', 400, 400, {
  parts: [nothing, picture(null, { name: 'wheel', index: 1 })],
});
const tipsComp = component('tipsComp', 520, 64, { parts: [nothing, nothing] });
/**
 * Two pages, although no part reacts to them.
 */
const TypeBtn = button('TypeBtn', 100, 100, { controllers: { type: ['0', '1'] }, parts: [] });
const StateBtn = button('StateBtn', 100, 100, { controllers: { c1: ['0', '1'] }, parts: [] });

export const spares: Readonly<
  Record<'HomeWnd' | 'ctrComp' | 'tipsComp' | 'TypeBtn' | 'StateBtn', ComponentSource>
> = { HomeWnd, ctrComp, tipsComp, TypeBtn, StateBtn };
