import { Rectangle, Texture } from 'pixi.js';
import { pictureSource } from '#engine';
import type { PictureData } from '../PackageData.ts';

/** A picture of a package, shared by everything that shows it. Its texture exists once it is drawn. */
export class PackagePicture {
  private made: Texture | null = null;

  constructor(
    readonly data: PictureData,
    private readonly sheetUrl: string,
    private readonly resolution: number,
  ) {}

  /** The place of the visible part inside the whole picture, in design pixels. */
  get visibleArea(): Rectangle {
    const [x, y] = this.data.offset ?? [0, 0];
    const [, , width, height] = this.data.frame;
    return new Rectangle(x, y, width / this.resolution, height / this.resolution);
  }

  /** A colour over it; white leaves it as it was drawn. */
  get dye(): number {
    return this.data.dye ?? 0xffffff;
  }

  get texture(): Texture {
    if (!this.made) {
      const [x, y, width, height] = this.data.frame.map((pixels) => pixels / this.resolution);
      const source = pictureSource(this.sheetUrl, this.resolution);
      this.made = new Texture({ source, frame: new Rectangle(x, y, width, height) });
    }
    return this.made;
  }
}
