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
import { ninePartQuads, pieceQuads, quadsToMesh, tiledQuads } from './quads.ts';

/**
 * A picture of a package by its address, or a clip of several that plays by itself. It can stretch in nine
 * parts, repeat, and be filled only in part, as a cooling button is.
 */
export class Picture extends Drawable {
  private address = '';
  private shown: PackagePicture | null = null;
  private clip: ClipPlayer | null = null;
  private amount = 1;
  private cutUp: readonly Quad[] | null = null;
  private quad: QuadElement | null = null;
  private mesh: MeshElement | null = null;

  constructor(private readonly options: Partial<PicturePart> = {}) {
    super();
    this.touchable = false;
  }

  /** The address of what is shown; an unknown one shows nothing. */
  override get icon(): string {
    return this.address;
  }
  override set icon(url: string) {
    if (url === this.address) return;
    this.address = url;
    const found = findItem(url);
    this.shown = found?.home.pictureOf(found.id) ?? null;
    this.clip?.stop();
    this.clip = found?.item.type === 'clip' ? this.playerOf(found.item, found.home) : null;
    this.clip?.play();
    const size = found?.item;
    if (size && !this.width && !this.height) this.setSize(size.width, size.height);
    this.redraw();
  }

  /** How much of the picture is there, from 0 to 1, for a picture that is filled. */
  get fillAmount(): number {
    return this.amount;
  }
  set fillAmount(amount: number) {
    const shown = clamp(amount, 0, 1);
    if (shown === this.amount) return;
    this.amount = shown;
    this.redraw();
  }

  /** Whether it shows its fill amount by a part of itself instead of its size. */
  get isFilled(): boolean {
    return this.options.fill !== undefined;
  }

  /** Pieces of the picture, each on a place of its own: somebody drawn whole can lift his feet. Null draws it whole. */
  get pieces(): readonly Quad[] | null {
    return this.cutUp;
  }
  set pieces(pieces: readonly Quad[] | null) {
    if (pieces === this.cutUp) return;
    this.cutUp = pieces;
    this.redraw();
  }

  // ---- Clips

  get frame(): number {
    return this.clip?.frame ?? 0;
  }

  get playing(): boolean {
    return this.clip?.playing ?? false;
  }

  /** Plays a clip's frames from one to another, so many times. */
  playClip(options: ClipOptions = {}): void {
    this.clip?.play(options);
  }

  private playerOf({ frames, interval }: ClipData, home: LoadedPackage): ClipPlayer {
    const pictures = frames.map((id) => home.pictureOf(id)).filter((frame) => frame !== null);
    return new ClipPlayer(this, pictures, interval, (frame) => {
      this.shown = frame;
      this.redraw();
    });
  }

  protected override onDispose(): void {
    this.clip?.stop();
  }

  // ---- Drawing

  protected draw(): readonly DrawElement[] {
    const { shown } = this;
    if (!shown || this.amount === 0 || !this.width || !this.height) return [];
    const { fill, tiled } = this.options;
    const whole = fill === undefined || this.amount === 1;
    const { cutUp } = this;
    if (whole && !tiled && !shown.data.edges && !cutUp) return [this.drawPlain(shown)];

    this.mesh ??= new MeshElement(this, shown.texture);
    this.mesh.texture = shown.texture;
    this.mesh.tint = shown.dye;
    if (!whole) Object.assign(this.mesh, filledShape(shown, this.width, this.height, fill, this.amount));
    else if (cutUp) Object.assign(this.mesh, quadsToMesh(pieceQuads(shown, cutUp), shown.texture));
    else if (tiled)
      Object.assign(this.mesh, quadsToMesh(tiledQuads(shown, this.width, this.height), shown.texture));
    else Object.assign(this.mesh, quadsToMesh(ninePartQuads(shown, this.width, this.height), shown.texture));
    return [this.mesh];
  }

  private drawPlain(shown: PackagePicture): DrawElement {
    this.quad ??= new QuadElement(this, shown.texture);
    this.quad.texture = shown.texture;
    this.quad.tint = shown.dye;
    const { width, height } = shown.data;
    const area = shown.visibleArea;
    const fit = this.options.fit ?? 'contain';
    const [across, down] = [this.width / width, this.height / height];
    const [scaleX, scaleY] =
      fit === 'stretch'
        ? [across, down]
        : fit === 'none'
          ? [1, 1]
          : [Math.min(across, down), Math.min(across, down)];
    // What does not fill its place stands in the middle of it.
    const left = (this.width - width * scaleX) / 2;
    const top = (this.height - height * scaleY) / 2;
    return this.quad.place(
      left + area.x * scaleX,
      top + area.y * scaleY,
      area.width * scaleX,
      area.height * scaleY,
    );
  }
}
