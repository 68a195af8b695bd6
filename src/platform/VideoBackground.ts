import { interfaceClock } from '#engine';
import { Component, Shape, TextField, uiRoot, uiSettings } from '#toolkit';

const ALPHA = 0.8;
/** It reaches over the screen's edge by so much, px. */
const OVERLAP = 2;
/** Windows that open meanwhile come beneath it. */
const ABOVE_WINDOWS = 1;
/** The words stand on it, whatever words lie beneath. */
const PLATE = { width: 420, height: 104, color: 0x1d3449, radius: 36 } as const;
const LETTERS = { size: 44, rim: 0x0a1420, align: 'center', valign: 'middle' } as const;
/** The words come and go this fast: nobody is to think that the game has stopped. */
const BREATH_MS = 400;

/** The dark background over everything while a video loads and plays. It takes every press. */
export class VideoBackground extends Component {
  constructor() {
    super();
    this.clock = interfaceClock;
    const { width, height } = uiRoot;
    this.setSize(width, height);
    uiRoot.addChild(this);
    uiRoot.pin(this, 'stretch', 'stretch');
    this.zIndex = ABOVE_WINDOWS;

    const dark = new Shape({ shape: 'rect', color: uiSettings.modalColor });
    dark.alpha = ALPHA;
    dark.setSize(width + OVERLAP, height + OVERLAP);
    this.addChild(dark);
    this.pin(dark, 'stretch', 'stretch');

    const plate = new Shape({ shape: 'rect', color: PLATE.color, radius: PLATE.radius });
    const line = new TextField(LETTERS);
    line.text = '视频加载中…';
    for (const part of [plate, line]) {
      part.setSize(PLATE.width, PLATE.height);
      this.addChild(part.moveTo((width - PLATE.width) / 2, (height - PLATE.height) / 2));
      this.pin(part, 'middle', 'middle');
    }
    interfaceClock.frameLoop(1, line, () => {
      line.alpha = 0.75 + 0.25 * Math.cos(interfaceClock.now / BREATH_MS);
    });
  }
}
