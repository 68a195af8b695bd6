import { gameClock, interfaceClock, stage } from '#engine';

/** The finger that has asked for the video may still be there. */
const SETTLE_MS = 3000;

/** Holds the game while a video covers it. If nobody tells that it has gone, the first finger on the game does. */
export class VideoCover {
  constructor(
    /** The game is back, and nobody has told how the video ended. */
    private readonly leftOpen: () => void,
  ) {}

  begin(): void {
    gameClock.pause(this);
    interfaceClock.once(SETTLE_MS, this, this.awaitFinger);
  }

  end(): void {
    interfaceClock.clear(this, this.awaitFinger);
    stage.unlisten('pointerDown', this, this.onFinger);
    gameClock.resume(this);
  }

  private awaitFinger(): void {
    stage.listen('pointerDown', this, this.onFinger);
  }

  private onFinger(): void {
    this.end();
    this.leftOpen();
  }
}
