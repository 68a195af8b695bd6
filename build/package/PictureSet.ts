import type { Art } from '#kit';
import type { ItemIds } from './ItemIds.ts';

/** A picture in the package and its drawing. */
export interface PictureItem {
  readonly id: string;
  readonly name: string;
  readonly art: Art;
  /** Index in `drawings`. Several pictures can use the same drawing. */
  readonly drawingIndex: number;
}

/** All pictures of a package. Equal drawings are stored once. */
export class PictureSet {
  readonly items: PictureItem[] = [];
  readonly drawings: Art[] = [];
  private readonly drawingIndices = new Map<string, number>();
  /** The first picture for each combination of drawing and colour. */
  private readonly itemsByLook = new Map<string, PictureItem>();
  /** Avoids comparing the SVG text again when the same object is used repeatedly. */
  private readonly itemsByArt = new Map<Art, PictureItem>();

  constructor(private readonly ids: ItemIds) {}

  /** Adds a picture that the game finds by name. */
  addNamed(name: string, art: Art): PictureItem {
    return this.add(this.ids.create(name), name, art);
  }

  /** Returns the picture for a drawing. Adds it if necessary. */
  getOrAddPicture(art: Art): PictureItem {
    const item =
      this.itemsByArt.get(art) ?? this.itemsByLook.get(this.lookKeyOf(art)) ?? this.addUnnamed(art);
    this.itemsByArt.set(art, item);
    return item;
  }

  private addUnnamed(art: Art): PictureItem {
    const id = this.ids.create(drawingKeyOf(art) + (art.dye ?? ''));
    return this.add(id, id, art);
  }

  private add(id: string, name: string, art: Art): PictureItem {
    const item = { id, name, art, drawingIndex: this.drawingIndexOf(art) };
    this.items.push(item);
    const lookKey = this.lookKeyOf(art);
    if (!this.itemsByLook.has(lookKey)) this.itemsByLook.set(lookKey, item);
    return item;
  }

  private lookKeyOf(art: Art): string {
    return `${this.drawingIndexOf(art)} ${art.dye}`;
  }

  /** Returns the index of a drawing. Adds it if necessary. */
  private drawingIndexOf(art: Art): number {
    const drawingKey = drawingKeyOf(art);
    const existingIndex = this.drawingIndices.get(drawingKey);
    if (existingIndex !== undefined) return existingIndex;
    const newIndex = this.drawings.length;
    this.drawingIndices.set(drawingKey, newIndex);
    this.drawings.push(art);
    return newIndex;
  }
}

function drawingKeyOf({ x, y, width, height, edges, svg }: Art): string {
  return JSON.stringify([x, y, width, height, edges, svg]);
}
