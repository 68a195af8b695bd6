import type { TextureSource } from 'pixi.js';
import { Texture } from 'pixi.js';
import type { DrawElement } from '#engine';
import { Drawable, loader, QuadElement } from '#engine';

/** A picture from the net, as large as fits into its place. */
export class AdPicture extends Drawable {
  private texture: Texture | null = null;

  constructor(
    private readonly url: string,
    width: number,
    height: number,
  ) {
    super();
    this.touchable = false;
    this.setSize(width, height);
    loader.load([{ url, type: 'picture' }], { owner: this, done: () => this.show() });
  }

  private show(): void {
    const source = loader.get<TextureSource>(this.url);
    if (source) this.texture = new Texture({ source });
    this.redraw();
  }

  protected draw(): readonly DrawElement[] {
    if (!this.texture) return [];
    const { width, height } = this.texture;
    const scale = Math.min(this.width / width, this.height / height);
    const [across, down] = [width * scale, height * scale];
    const face = new QuadElement(this, this.texture);
    return [face.place((this.width - across) / 2, (this.height - down) / 2, across, down)];
  }

  protected override onDispose(): void {
    loader.release(this.url);
  }
}
