/*
 * Puts a dark, clickable rectangle behind a pop-up; its constructor sets look and touch behaviour,
 * and `coverScreen` then attaches it to the screen.
 */
import { interfaceClock } from '#engine';
import type { Component } from '#toolkit';
import { Shape, uiSettings } from '#toolkit';

const SCREEN_OVERLAP_PX = 2;

/** Darkens the screen behind a pop-up and blocks touches on everything below. */
export class ModalBackground extends Shape {
  constructor(onClick: () => void) {
    super({ shape: 'rect', color: uiSettings.modalBackgroundColor });
    this.alpha = uiSettings.modalBackgroundAlpha;
    this.touchable = true;
    this.touchableEverywhere = true;
    this.clock = interfaceClock;
    this.onClick = onClick;
  }

  coverScreen(screen: Component): void {
    // A background that already has a parent is left as it is, so repeated calls neither resize
    // nor move it.
    if (this.parent) return;
    this.setSize(screen.width + SCREEN_OVERLAP_PX, screen.height + SCREEN_OVERLAP_PX);
    screen.addChild(this);
    screen.pin(this, 'stretch', 'stretch');
  }
}
