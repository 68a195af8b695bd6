import type { DrawElement } from '#engine';
import { clamp, Drawable, MeshElement, QuadElement } from '#engine';
import type { FoundItem, LoadedPackage } from '../LoadedPackage.ts';
import { findItem } from '../LoadedPackage.ts';
import type { ClipData, PicturePart } from '../PackageData.ts';
import type { ClipOptions } from './ClipPlayer.ts';
import { ClipPlayer } from './ClipPlayer.ts';
import { filledPartMesh } from './fills.ts';
import type { PackagePicture } from './PackagePicture.ts';
import type { Mesh, Quad } from './quads.ts';
import { croppedPieceQuads, nineSliceQuads, quadsToMesh, tiledQuads } from './quads.ts';

/**
 * Shows a picture of a package, or plays a clip. A picture can use nine-slice scaling, be repeated, or be partly
 * filled, for example to show the cooldown of a button.
 */
export class Picture extends Drawable {
  private currentUrl = '';
  private picture: PackagePicture | null = null;
  private clipPlayer: ClipPlayer | null = null;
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
    return this.currentUrl;
  }
  override set icon(url: string) {
    if (url === this.currentUrl) return;
    this.currentUrl = url;
    this.clear();
    const found = findItem(url);
    // Without an item, the picture stays empty, even if its package is loaded later.
    if (found) this.showItem(found);
    this.redraw();
  }

  /** Removes the current picture or clip. */
  private clear(): void {
    this.clipPlayer?.stop();
    this.clipPlayer = null;
    this.picture = null;
  }

  private showItem({ item, id, loadedPackage }: FoundItem): void {
    this.picture = loadedPackage.pictureOf(id);
    if (item.type === 'clip') this.clipPlayer = this.createClipPlayer(item, loadedPackage);
    this.clipPlayer?.play();
    if (!this.width && !this.height) this.setSize(item.width, item.height);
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

  /**
   * Parts of the picture that are drawn separately, for example to move a figure's feet. Null draws the whole picture.
   */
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
    return this.clipPlayer?.frame ?? 0;
  }

  get playing(): boolean {
    return this.clipPlayer?.playing ?? false;
  }

  playClip(options: ClipOptions = {}): void {
    this.clipPlayer?.play(options);
  }

  private createClipPlayer({ frames, interval }: ClipData, loadedPackage: LoadedPackage): ClipPlayer {
    const pictures = frames.map((id) => loadedPackage.pictureOf(id)).filter((frame) => frame !== null);
    return new ClipPlayer(this, pictures, interval, (frame) => {
      this.picture = frame;
      this.redraw();
    });
  }

  protected override onDispose(): void {
    this.clipPlayer?.stop();
  }

  // ---- Drawing

  protected updateDrawElements(): readonly DrawElement[] {
    const { picture } = this;
    if (!picture || this.currentAmount === 0 || !this.width || !this.height) return [];
    const mesh = this.meshOf(picture);
    return [mesh ? this.updateMeshElement(picture, mesh) : this.updateQuadElement(picture)];
  }

  /** Returns the shape that the picture fills, or null if the whole picture is drawn as one rectangle. */
  private meshOf(picture: PackagePicture): Mesh | null {
    const { fill } = this.options;
    if (fill !== undefined && this.currentAmount < 1)
      return filledPartMesh(picture, this.width, this.height, fill, this.currentAmount);
    const quads = this.quadsOf(picture);
    return quads && quadsToMesh(quads, picture.texture);
  }

  private quadsOf(picture: PackagePicture): Quad[] | null {
    if (this.currentPieces) return croppedPieceQuads(picture, this.currentPieces);
    if (this.options.tiled) return tiledQuads(picture, this.width, this.height);
    if (picture.data.edges) return nineSliceQuads(picture, this.width, this.height);
    return null;
  }

  private updateMeshElement({ texture, tint }: PackagePicture, mesh: Mesh): DrawElement {
    if (this.meshElement) this.meshElement.texture = texture;
    else this.meshElement = new MeshElement(this, texture);
    this.meshElement.tint = tint;
    return Object.assign(this.meshElement, mesh);
  }

  /** Draws the whole picture as one rectangle. */
  private updateQuadElement(picture: PackagePicture): DrawElement {
    const [scaleX, scaleY] = this.scaleOf(picture);
    // A picture that doesn't fill the object is centred.
    const pictureX = (this.width - picture.data.width * scaleX) / 2;
    const pictureY = (this.height - picture.data.height * scaleY) / 2;
    // The transparent edges of the picture are not drawn.
    const { visibleArea } = picture;
    return this.quadElementFor(picture).place(
      pictureX + visibleArea.x * scaleX,
      pictureY + visibleArea.y * scaleY,
      visibleArea.width * scaleX,
      visibleArea.height * scaleY,
    );
  }

  /** Returns the element that draws rectangles, with the texture and tint of the picture. */
  private quadElementFor({ texture, tint }: PackagePicture): QuadElement {
    if (this.quadElement) this.quadElement.texture = texture;
    else this.quadElement = new QuadElement(this, texture);
    this.quadElement.tint = tint;
    return this.quadElement;
  }

  /** Returns how much the picture is enlarged to fit into this object. */
  private scaleOf({ data }: PackagePicture): readonly [x: number, y: number] {
    const [scaleX, scaleY] = [this.width / data.width, this.height / data.height];
    const smallerScale = Math.min(scaleX, scaleY);
    switch (this.options.fit ?? 'contain') {
      case 'none':
        return [1, 1];
      case 'stretch':
        return [scaleX, scaleY];
      case 'contain':
        return [smallerScale, smallerScale];
    }
  }
}
