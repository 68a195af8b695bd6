import { Rectangle, Texture } from 'pixi.js';
import { sheetTextureSource } from '#engine';
import type { PictureData } from '../PackageData.ts';

/** A picture of a package, shared by all objects that show it. Its texture is created when it is drawn first. */
export class PackagePicture {
  private cachedTexture: Texture | null = null;

  constructor(
    readonly data: PictureData,
    private readonly sheetUrl: string,
    private readonly resolution: number,
  ) {}

  /** The area inside the whole picture, in design pixels, that is left without transparent edges. */
  get visibleArea(): Rectangle {
    const [x, y] = this.data.offset ?? [0, 0];
    const [, , width, height] = this.data.frame;
    return new Rectangle(x, y, width / this.resolution, height / this.resolution);
  }

  /** White leaves the picture unchanged. */
  get tint(): number {
    return this.data.dye ?? 0xffffff;
  }

  get texture(): Texture {
    if (this.cachedTexture) return this.cachedTexture;
    const [x, y, width, height] = this.data.frame.map((pixels) => pixels / this.resolution);
    const source = sheetTextureSource(this.sheetUrl, this.resolution);
    this.cachedTexture = new Texture({ source, frame: new Rectangle(x, y, width, height) });
    return this.cachedTexture;
  }
}
