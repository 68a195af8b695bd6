import type { Texture } from 'pixi.js';
import type { Box, Drawable } from '#engine';
import { MeshElement } from '#engine';
import type { Pose } from './Pose.ts';
import type { SkeletonTemplate, Slot } from './SkeletonTemplate.ts';
import { cornersOf, Strip } from './Strip.ts';

/** A picture from elsewhere for a slot, lying in the coordinates of the slot's bone. */
export interface SlotPicture {
  /** A function is asked when the figure is drawn: without a screen there are no textures. */
  readonly texture: Texture | (() => Texture);
  /** The top left corner. */
  readonly x: number;
  readonly y: number;
  /** The texture's own size when left out. */
  readonly width?: number;
  readonly height?: number;
}

/** What a slot shows: a cut picture and its place on a texture, in parts of the whole. */
interface Piece {
  readonly texture: Texture;
  readonly strip: Strip;
  readonly u: number;
  readonly v: number;
  readonly uWidth: number;
  readonly vHeight: number;
}

/** What a figure wears: the pictures of all its slots as one mesh, or a few where textures differ. */
export class SkinMesh {
  skin = 0;
  elements: readonly MeshElement[] = [];

  private readonly replaced = new Map<string, string | SlotPicture | null>();
  private readonly looks: (string | null)[];
  private pieces: readonly (Piece | null)[] = [];
  private isOld = true;

  constructor(
    private readonly figure: Drawable,
    private readonly template: SkeletonTemplate,
  ) {
    this.looks = template.slots.map(() => '');
  }

  change(skin: number): void {
    this.skin = skin;
    this.isOld = true;
  }

  /** See `Skeleton.setSlotPicture`. */
  replace(slot: string, picture?: string | SlotPicture | null): void {
    if (picture === undefined) this.replaced.delete(slot);
    else this.replaced.set(slot, picture);
    this.isOld = true;
  }

  /** Takes the looks that the slots have now. */
  update(lookOf: (slot: string) => string | null): void {
    this.template.slots.forEach(({ name }, i) => {
      const look = lookOf(name);
      if (look === this.looks[i]) return;
      this.looks[i] = look;
      this.isOld = true;
    });
    if (this.isOld) this.dress();
  }

  /** Lays the pictures on the bones. */
  follow(pose: Pose): void {
    let slot = 0;
    for (const { positions } of this.elements) {
      for (let at = 0; at < positions.length; slot++) {
        const end = at + cornersOf(this.template.slots[slot]!.line) * 2;
        const piece = this.pieces[slot];
        if (piece) piece.strip.write(positions, at, pose);
        else positions.fill(0, at, end);
        at = end;
      }
    }
  }

  private dress(): void {
    this.isOld = false;
    const { slots } = this.template;
    this.pieces = slots.map((slot, i) => this.pieceOf(slot, this.looks[i]!));
    // Neighbours of one texture make one element; an empty slot goes with the one before it.
    const runs: { readonly texture: Texture; readonly slots: number[] }[] = [];
    this.pieces.forEach((piece, slot) => {
      const run = runs.at(-1);
      if (run && (!piece || piece.texture.source === run.texture.source)) run.slots.push(slot);
      else runs.push({ texture: piece?.texture ?? this.template.texture, slots: [slot] });
    });
    this.elements = runs.map(({ texture, slots }, i) => this.elementOf(texture, slots, this.elements[i]));
  }

  /** The element of some slots: the old one with new contents where it fits, so that the renderer keeps its batches. */
  private elementOf(texture: Texture, slots: readonly number[], old: MeshElement | undefined): MeshElement {
    const corners = slots.map((slot) => cornersOf(this.template.slots[slot]!.line));
    const count = corners.reduce((sum, some) => sum + some, 0);
    const fits = old?.texture.source === texture.source && old.attributeSize === count;
    const element = fits ? old : new MeshElement(this.figure, texture);
    if (!fits) {
      element.positions = new Float32Array(count * 2);
      element.uvs = new Float32Array(count * 2);
      element.indices = trianglesOf(corners);
    }
    let at = 0;
    slots.forEach((slot, i) => {
      const piece = this.pieces[slot];
      if (piece) spread(piece, element.uvs, at);
      at += corners[i]! * 2;
    });
    return element;
  }

  private pieceOf(slot: Slot, look: string | null): Piece | null {
    if (look === null) return null;
    const other = this.replaced.get(slot.name);
    if (other === null) return null;
    if (other !== undefined && typeof other !== 'string') return pieceFromElsewhere(slot, other);
    const own = other ?? this.template.pictureIn(slot.name, this.skin, look);
    const picture = own === null ? undefined : this.template.pictures[own];
    if (!picture) return null;
    const texture = this.template.texture;
    const { pixelWidth, pixelHeight } = texture.source;
    const [x, y, width, height] = picture.frame;
    return {
      texture,
      strip: this.template.stripOf(slot, picture),
      u: x / pixelWidth,
      v: y / pixelHeight,
      uWidth: width / pixelWidth,
      vHeight: height / pixelHeight,
    };
  }
}

function pieceFromElsewhere(slot: Slot, { texture: source, ...place }: SlotPicture): Piece {
  const texture = typeof source === 'function' ? source() : source;
  const { x0, y0, x2, y2 } = texture.uvs;
  const area: Box = { width: texture.width, height: texture.height, ...place };
  return {
    texture,
    strip: new Strip(slot.line, shownPart(area, texture)),
    u: x0,
    v: y0,
    uWidth: x2 - x0,
    vHeight: y2 - y0,
  };
}

/** What is left of the area when the texture's empty edges were cut off. */
function shownPart(area: Box, { trim, orig }: Texture): Box {
  if (!trim) return area;
  const [scaleX, scaleY] = [area.width / orig.width, area.height / orig.height];
  return {
    x: area.x + trim.x * scaleX,
    y: area.y + trim.y * scaleY,
    width: trim.width * scaleX,
    height: trim.height * scaleY,
  };
}

/** Writes the places of a piece's corners on its texture. */
function spread({ strip, u, v, uWidth, vHeight }: Piece, uvs: Float32Array, at: number): void {
  for (let i = 0; i < strip.spread.length; i += 2) {
    uvs[at + i] = u + strip.spread[i]! * uWidth;
    uvs[at + i + 1] = v + strip.spread[i + 1]! * vHeight;
  }
}

/** Two triangles between each cut and the next one, slot by slot. */
function trianglesOf(corners: readonly number[]) {
  const indices: number[] = [];
  let first = 0;
  for (const count of corners) {
    for (let at = first; at < first + count - 2; at += 2)
      indices.push(at, at + 1, at + 3, at, at + 3, at + 2);
    first += count;
  }
  return Uint16Array.from(indices);
}
