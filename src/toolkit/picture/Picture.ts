import type { Face, Moving } from '#engine';
import { Drawn, MeshFace, motion, QuadFace, within } from '#engine';
import { findItem } from '../LoadedPackage.ts';
import type { ClipData, PicturePart } from '../PackageData.ts';
import { filledShape } from './fills.ts';
import type { PackagePicture } from './PackagePicture.ts';
import type { Quad } from './quads.ts';
import { ninePartQuads, pieceQuads, quadsToMesh, tiledQuads } from './quads.ts';

export interface ClipOptions {
  readonly from?: number;
  /** The last frame; the clip's own last one when left out. */
  readonly to?: number;
  /** -1 plays without end. */
  readonly times?: number;
  readonly done?: () => void;
}

/**
 * A picture of a package by its address, or a clip of several that plays by itself. It can stretch in nine
 * parts, repeat, and be filled only in part, as a cooling button is.
 */
export class Picture extends Drawn implements Moving {
  private address = '';
  private shown: PackagePicture | null = null;
  private clip: { data: ClipData; frames: readonly PackagePicture[] } | null = null;
  private amount = 1;
  private frameNow = 0;
  private elapsed = 0;
  private play: Required<Pick<ClipOptions, 'from' | 'to' | 'times'>> & ClipOptions = {
    from: 0,
    to: 0,
    times: -1,
  };
  private cutUp: readonly Quad[] | null = null;
  private quad: QuadFace | null = null;
  private mesh: MeshFace | null = null;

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
    this.clip = null;
    motion.remove(this);
    if (found?.item.type === 'clip') this.showClip(found.item, (id) => found.home.pictureOf(id));
    const size = found?.item;
    if (size && !this.width && !this.height) this.setSize(size.width, size.height);
    this.redraw();
  }

  /** How much of the picture is there, from 0 to 1, for a picture that is filled. */
  get fillAmount(): number {
    return this.amount;
  }
  set fillAmount(amount: number) {
    const shown = within(amount, 0, 1);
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
    return this.frameNow;
  }
  set frame(frame: number) {
    const picture = this.clip?.frames[frame];
    if (!picture) return;
    this.frameNow = frame;
    this.shown = picture;
    this.redraw();
  }

  get playing(): boolean {
    return this.clip !== null && this.play.times !== 0;
  }

  /** Plays a clip's frames from one to another, so many times. */
  playClip(options: ClipOptions = {}): void {
    if (!this.clip) return;
    const last = this.clip.frames.length - 1;
    const { from = 0, to = last, times = -1 } = options;
    this.play = { ...options, from, to: Math.min(to, last), times };
    this.elapsed = 0;
    this.frame = this.play.from;
    motion.add(this);
  }

  stopClip(): void {
    this.play = { ...this.play, times: 0 };
    motion.remove(this);
  }

  advance(ms: number): void {
    if (!this.clip) return;
    this.elapsed += ms;
    while (this.elapsed >= this.clip.data.interval && this.playing) {
      this.elapsed -= this.clip.data.interval;
      if (this.frameNow < this.play.to) {
        this.frame = this.frameNow + 1;
      } else if (this.play.times === 1) {
        const { done } = this.play;
        this.stopClip();
        done?.();
        return;
      } else {
        if (this.play.times > 0) this.play = { ...this.play, times: this.play.times - 1 };
        this.frame = this.play.from;
      }
    }
  }

  protected override onDispose(): void {
    motion.remove(this);
  }

  private showClip(data: ClipData, pictureOf: (id: string) => PackagePicture | null): void {
    const frames = data.frames.map(pictureOf).filter((frame) => frame !== null);
    this.clip = { data, frames };
    this.playClip();
  }

  // ---- Drawing

  protected draw(): readonly Face[] {
    const { shown } = this;
    if (!shown || this.amount === 0 || !this.width || !this.height) return [];
    const { fill, tiled } = this.options;
    const whole = fill === undefined || this.amount === 1;
    const { cutUp } = this;
    if (whole && !tiled && !shown.data.edges && !cutUp) return [this.drawPlain(shown)];

    this.mesh ??= new MeshFace(this, shown.texture);
    this.mesh.texture = shown.texture;
    this.mesh.dye = shown.dye;
    if (!whole) Object.assign(this.mesh, filledShape(shown, this.width, this.height, fill, this.amount));
    else if (cutUp) Object.assign(this.mesh, quadsToMesh(pieceQuads(shown, cutUp), shown.texture));
    else if (tiled)
      Object.assign(this.mesh, quadsToMesh(tiledQuads(shown, this.width, this.height), shown.texture));
    else Object.assign(this.mesh, quadsToMesh(ninePartQuads(shown, this.width, this.height), shown.texture));
    return [this.mesh];
  }

  private drawPlain(shown: PackagePicture): Face {
    this.quad ??= new QuadFace(this, shown.texture);
    this.quad.texture = shown.texture;
    this.quad.dye = shown.dye;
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
