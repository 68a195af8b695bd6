/*
 * Loading starts in the constructor, and nothing is drawn until it is done and `show` asks for a
 * redraw.
 */
import type { TextureSource } from 'pixi.js';
import { Texture } from 'pixi.js';
import type { DrawElement } from '#engine';
import { Drawable, loader, QuadElement } from '#engine';

/** Loads a picture from a URL and draws it as large as possible in the given area. */
export class AdPicture extends Drawable {
  private texture: Texture | null = null;

  constructor(
    private readonly url: string,
    width: number,
    height: number,
  ) {
    super();
    // Presses are handled by `m_image` in `NativeAdWindow`, the parent of this picture.
    this.touchable = false;
    this.setSize(width, height);
    loader.load([{ url, type: 'picture' }], { owner: this, done: () => this.show() });
  }

  private show(): void {
    const source = loader.get<TextureSource>(this.url);
    // Without a source the texture stays null, and the area stays empty.
    if (source) this.texture = new Texture({ source });
    this.redraw();
  }

  protected updateDrawElements(): readonly DrawElement[] {
    if (!this.texture) return [];
    const { width, height } = this.texture;
    // The smaller ratio keeps the whole picture visible: 600x200 in an area of 300x200 gives 0.5,
    // so 300x100 at y 50.
    const scale = Math.min(this.width / width, this.height / height);
    const [drawnWidth, drawnHeight] = [width * scale, height * scale];
    const x = (this.width - drawnWidth) / 2;
    const y = (this.height - drawnHeight) / 2;
    return [new QuadElement(this, this.texture).place(x, y, drawnWidth, drawnHeight)];
  }

  protected override onDispose(): void {
    loader.release(this.url);
  }
}
