import { component } from '#kit';

/** What both games show. */
export const sharedComponents = [component('ResultWnd', 1280, 720, { parts: [] })];
