import { interfaceClock } from '#engine';
import type { Component } from '#toolkit';
import { Shape, uiSettings } from '#toolkit';

/** It reaches over the screen's edge by so much, px. */
const OVERLAP = 2;

/** Lies beneath a pop-up and keeps everything else from the player. */
export class DarkGround extends Shape {
  constructor(onClick: () => void) {
    super({ shape: 'rect', color: uiSettings.modalColor });
    this.alpha = uiSettings.modalAlpha;
    this.touchable = true;
    this.solid = true;
    this.clock = interfaceClock;
    this.onClick = onClick;
  }

  spreadOver(screen: Component): void {
    if (this.parent) return;
    this.setSize(screen.width + OVERLAP, screen.height + OVERLAP);
    screen.addChild(this);
    screen.hold(this, 'stretch', 'stretch');
  }
}
