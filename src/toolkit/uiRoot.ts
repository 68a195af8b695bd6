import { stage } from '#engine';
import { Component } from './Component.ts';

/** The layer of all windows, pop-ups and toasts: as large as the stage, the last child on top. */
export const uiRoot = new Component();

uiRoot.name = 'root';
uiRoot.touchableEverywhere = false;
uiRoot.setSize(stage.width, stage.height);
stage.listen('resize', uiRoot, () => uiRoot.setSize(stage.width, stage.height));
