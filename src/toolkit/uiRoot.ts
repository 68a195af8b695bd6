import { stage } from '#engine';
import { Component } from './Component.ts';

/** The layer for windows, pop-ups and toasts. It is as large as the stage, and its last child is on top. */
export const uiRoot = new Component();

uiRoot.name = 'root';
uiRoot.touchableEverywhere = false;
uiRoot.setSize(stage.width, stage.height);
stage.listen('resize', uiRoot, () => uiRoot.setSize(stage.width, stage.height));
