import { interfaceClock } from '#engine';
import { Component, Shape, TextField, uiRoot, uiSettings } from '#toolkit';

const OVERLAY_ALPHA = 0.8;
/** Distance by which the overlay extends beyond the screen. */
const OVERLAY_OVERHANG_PX = 2;
/** Windows that open during the video are drawn below the background. */
const Z_INDEX_ABOVE_WINDOWS = 1;
/** Background of the text, which keeps it readable over other texts. */
const MESSAGE_BOX = { width: 420, height: 104, color: 0x1d3449, radius: 36 } as const;
const MESSAGE_FONT = { size: 44, rim: 0x0a1420, align: 'center', valign: 'middle' } as const;
/** The text pulses, to show that the game has not frozen. One pulse takes 2π times as long as this. */
const PULSE_MS_PER_RADIAN = 400;

/** Dark overlay that covers the game and blocks touches while a rewarded video loads and plays. */
export class VideoBackground extends Component {
  /** Covers the game until the background is disposed. */
  static show(): VideoBackground {
    const background = new VideoBackground();
    uiRoot.addChild(background);
    uiRoot.pin(background, 'stretch', 'stretch');
    background.zIndex = Z_INDEX_ABOVE_WINDOWS;
    return background;
  }

  constructor() {
    super();
    this.clock = interfaceClock;
    this.setSize(uiRoot.width, uiRoot.height);
    this.addOverlay();
    this.addMessage();
  }

  private addOverlay(): void {
    const overlay = new Shape({ shape: 'rect', color: uiSettings.modalBackgroundColor });
    overlay.alpha = OVERLAY_ALPHA;
    overlay.setSize(this.width + OVERLAY_OVERHANG_PX, this.height + OVERLAY_OVERHANG_PX);
    this.addChild(overlay);
    this.pin(overlay, 'stretch', 'stretch');
  }

  private addMessage(): void {
    const { width: boxWidth, height: boxHeight } = MESSAGE_BOX;
    const messageBox = new Shape({ shape: 'rect', color: MESSAGE_BOX.color, radius: MESSAGE_BOX.radius });
    const message = new TextField(MESSAGE_FONT);
    message.text = '视频加载中…';
    for (const part of [messageBox, message]) {
      part.setSize(boxWidth, boxHeight);
      part.moveTo((this.width - boxWidth) / 2, (this.height - boxHeight) / 2);
      this.addChild(part);
      this.pin(part, 'middle', 'middle');
    }
    interfaceClock.frameLoop(1, message, () => {
      const wave = Math.cos(interfaceClock.now / PULSE_MS_PER_RADIAN);
      // From 0.5 to 1.
      message.alpha = 0.75 + 0.25 * wave;
    });
  }
}
