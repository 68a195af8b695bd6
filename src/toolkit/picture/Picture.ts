import type { DrawElement } from '#engine';
import { clamp, Drawable, MeshElement, QuadElement } from '#engine';
import type { LoadedPackage } from '../LoadedPackage.ts';
import { findItem } from '../LoadedPackage.ts';
import type { ClipData, PicturePart } from '../PackageData.ts';
import type { ClipOptions } from './ClipPlayer.ts';
import { ClipPlayer } from './ClipPlayer.ts';
import { filledShape } from './fills.ts';
import type { PackagePicture } from './PackagePicture.ts';
import type { Quad } from './quads.ts';
import { nineSliceQuads, pieceQuads, quadsToMesh, tiledQuads } from './quads.ts';

/**
 * Shows a picture of a package, or plays a clip. A picture can use nine-slice scaling, be repeated, or be partly filled,
 * for example to show the cooldown of a button.
 */
export class Picture extends Drawable {
  private url = '';
  private picture: PackagePicture | null = null;
  private clip: ClipPlayer | null = null;
  private currentAmount = 1;
  private currentPieces: readonly Quad[] | null = null;
  private quadElement: QuadElement | null = null;
  private meshElement: MeshElement | null = null;

  constructor(private readonly options: Partial<PicturePart> = {}) {
    super();
    this.touchable = false;
  }

  /** URL of the picture or clip. With an unknown URL, nothing is visible. */
  override get icon(): string {
    return this.url;
  }
  override set icon(url: string) {
    if (url === this.url) return;
    this.url = url;
    const found = findItem(url);
    this.picture = found?.loadedPackage.pictureOf(found.id) ?? null;
    this.clip?.stop();
    this.clip = found?.item.type === 'clip' ? this.createClipPlayer(found.item, found.loadedPackage) : null;
    this.clip?.play();
    const item = found?.item;
    if (item && !this.width && !this.height) this.setSize(item.width, item.height);
    this.redraw();
  }

  /** Visible share of the picture, from 0 to 1, if the picture is described with `fill`. */
  get fillAmount(): number {
    return this.currentAmount;
  }
  set fillAmount(amount: number) {
    const newAmount = clamp(amount, 0, 1);
    if (newAmount === this.currentAmount) return;
    this.currentAmount = newAmount;
    this.redraw();
  }

  /** Whether `fillAmount` has an effect. */
  get usesFillAmount(): boolean {
    return this.options.fill !== undefined;
  }

  /** Parts of the picture that are drawn separately, for example to move a figure's feet. Null draws the whole picture. */
  get pieces(): readonly Quad[] | null {
    return this.currentPieces;
  }
  set pieces(pieces: readonly Quad[] | null) {
    if (pieces === this.currentPieces) return;
    this.currentPieces = pieces;
    this.redraw();
  }

  // ---- Clips

  get frame(): number {
    return this.clip?.frame ?? 0;
  }

  get playing(): boolean {
    return this.clip?.playing ?? false;
  }

  playClip(options: ClipOptions = {}): void {
    this.clip?.play(options);
  }

  private createClipPlayer({ frames, interval }: ClipData, loadedPackage: LoadedPackage): ClipPlayer {
    const pictures = frames.map((id) => loadedPackage.pictureOf(id)).filter((frame) => frame !== null);
    return new ClipPlayer(this, pictures, interval, (frame) => {
      this.picture = frame;
      this.redraw();
    });
  }

  protected override onDispose(): void {
    this.clip?.stop();
  }

  // ---- Drawing

  protected draw(): readonly DrawElement[] {
    const { picture } = this;
    if (!picture || this.currentAmount === 0 || !this.width || !this.height) return [];
    const { fill, tiled } = this.options;
    const isComplete = fill === undefined || this.currentAmount === 1;
    const { currentPieces } = this;
    if (isComplete && !tiled && !picture.data.edges && !currentPieces) return [this.drawQuad(picture)];

    this.meshElement ??= new MeshElement(this, picture.texture);
    this.meshElement.texture = picture.texture;
    this.meshElement.tint = picture.tint;
    if (!isComplete)
      Object.assign(
        this.meshElement,
        filledShape(picture, this.width, this.height, fill, this.currentAmount),
      );
    else if (currentPieces)
      Object.assign(this.meshElement, quadsToMesh(pieceQuads(picture, currentPieces), picture.texture));
    else if (tiled)
      Object.assign(
        this.meshElement,
        quadsToMesh(tiledQuads(picture, this.width, this.height), picture.texture),
      );
    else
      Object.assign(
        this.meshElement,
        quadsToMesh(nineSliceQuads(picture, this.width, this.height), picture.texture),
      );
    return [this.meshElement];
  }

  private drawQuad(picture: PackagePicture): DrawElement {
    this.quadElement ??= new QuadElement(this, picture.texture);
    this.quadElement.texture = picture.texture;
    this.quadElement.tint = picture.tint;
    const { width, height } = picture.data;
    const area = picture.visibleArea;
    const fit = this.options.fit ?? 'contain';
    const [fillScaleX, fillScaleY] = [this.width / width, this.height / height];
    const [scaleX, scaleY] =
      fit === 'stretch'
        ? [fillScaleX, fillScaleY]
        : fit === 'none'
          ? [1, 1]
          : [Math.min(fillScaleX, fillScaleY), Math.min(fillScaleX, fillScaleY)];
    // A picture that doesn't fill the object is centred.
    const left = (this.width - width * scaleX) / 2;
    const top = (this.height - height * scaleY) / 2;
    return this.quadElement.place(
      left + area.x * scaleX,
      top + area.y * scaleY,
      area.width * scaleX,
      area.height * scaleY,
    );
  }
}
