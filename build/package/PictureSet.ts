import type { Art } from '#kit';
import type { ItemIds } from './ItemIds.ts';

/** A picture of the package and the drawing that it shows. */
export interface PictureItem {
  readonly id: string;
  readonly name: string;
  readonly art: Art;
  /** The number of the drawing. Pictures of several names may share one. */
  readonly drawing: number;
}

/** All pictures of a package. Equal drawings are kept once, however often they were drawn. */
export class PictureSet {
  readonly items: PictureItem[] = [];
  readonly drawings: Art[] = [];
  private readonly numbers = new Map<string, number>();
  /** The picture that stands for a drawing in a colour. */
  private readonly shown = new Map<string, PictureItem>();
  /** The same drawing object comes up again and again: its text need not be compared each time. */
  private readonly known = new Map<Art, PictureItem>();

  constructor(private readonly ids: ItemIds) {}

  /** Keeps a picture that code asks for by name. */
  name(name: string, art: Art): PictureItem {
    const drawing = this.numberOf(art);
    const item = { id: this.ids.make(name), name, art, drawing };
    this.items.push(item);
    const look = lookOf(drawing, art);
    if (!this.shown.has(look)) this.shown.set(look, item);
    return item;
  }

  /** The picture of a drawing, named or not. */
  show(art: Art): PictureItem {
    let item = this.known.get(art);
    if (!item) {
      const drawing = this.numberOf(art);
      const look = lookOf(drawing, art);
      item = this.shown.get(look);
      if (!item) {
        const id = this.ids.make(textOf(art) + (art.dye ?? ''));
        item = { id, name: id, art, drawing };
        this.items.push(item);
        this.shown.set(look, item);
      }
      this.known.set(art, item);
    }
    return item;
  }

  private numberOf(art: Art): number {
    const text = textOf(art);
    const known = this.numbers.get(text);
    if (known !== undefined) return known;
    this.numbers.set(text, this.drawings.length);
    return this.drawings.push(art) - 1;
  }
}

function textOf({ x, y, width, height, edges, svg }: Art): string {
  return JSON.stringify([x, y, width, height, edges, svg]);
}

function lookOf(drawing: number, { dye }: Art): string {
  return `${drawing} ${dye}`;
}
