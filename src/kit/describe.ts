import type {
  ButtonData,
  ComponentData,
  ComponentKind,
  ComponentPart,
  ListPart,
  Look,
  PicturePart,
  Pin,
  ShapePart,
  TextPart,
  TransitionStep,
} from '../toolkit/PackageData.ts';
import type { Art } from './art/Art.ts';
import type { Color } from './art/color.ts';
import type { StyledPath } from './StyledPath.ts';

/**
 * How the screens are described. A package file in a `content/` folder exports a `pack(...)` of components;
 * the builder draws their pictures and writes both the package and the classes that the game's code uses.
 *
 *     const goods = component('goodsItem', 162, 300, {
 *       parts: [
 *         picture(card),
 *         text('价格', { name: 'price', y: 160, width: 162, size: 24, color: '#5b3a1c' }),
 *         place(buyButton, { name: 'buyBtn', x: 16, y: 238, title: '购买' }),
 *       ],
 *     });
 *     export default pack({ name: 'GameDuVu', id: 'a1b2c3d4', folder: 'subpack2/fgui', components: [goods] });
 */

/** What a page or a transition can change of a part, with pictures and colours as the author has them. */
export interface LookSource extends Omit<Look, 'tint' | 'color' | 'outlineColor' | 'url'> {
  readonly tint?: Color;
  /** Of a text: the letters and the rim around them. */
  readonly color?: Color;
  readonly outlineColor?: Color;
  readonly art?: Art;
}

export interface BasePartSource extends LookSource {
  /** A named part becomes a field of the component's class: `price` is `m_price`. */
  readonly name?: string;
  /** The place among the children that code relies on. Where too few are written before it, empty ones lie there. */
  readonly index?: number;
  readonly anchor?: readonly [x: number, y: number];
  readonly pin?: readonly [x: Pin, y: Pin];
  readonly group?: string;
  /** By controller and page: `{ state: { sold: { alpha: 0.5 } } }`. What no page changes stays as it is. */
  readonly pages?: Readonly<Record<string, Readonly<Record<string, LookSource>>>>;
  /** Shown only on these pages: `{ state: ['new', 'sold'] }`. */
  readonly visibleOn?: Readonly<Record<string, readonly string[]>>;
}

/** What a part of its kind has beside its place and its look. */
type KindOptions<T> = Omit<T, keyof BasePartSource | 'part' | 'url'>;

export type PictureSource = BasePartSource & KindOptions<PicturePart> & { readonly part: 'picture' };
export type TextSource = BasePartSource & KindOptions<TextPart> & { readonly part: 'text' };
export type ShapeSource = BasePartSource &
  Omit<KindOptions<ShapePart>, 'colors' | 'paths'> & {
    readonly colors?: readonly Color[];
    /** What a drawing is made of, from back to front. It keeps its own size. */
    readonly paths?: readonly StyledPath[];
    readonly part: 'shape';
  };
export type GroupSource = BasePartSource & { readonly part: 'group' };
export type ListSource = BasePartSource &
  Omit<KindOptions<ListPart>, 'item'> & { readonly item: ComponentSource; readonly part: 'list' };
export type ChildSource = BasePartSource &
  Omit<KindOptions<ComponentPart>, 'item' | 'icon'> & {
    readonly item: ComponentSource;
    readonly icon?: Art;
    readonly part: 'component';
  };
export type PartSource = PictureSource | TextSource | ShapeSource | GroupSource | ListSource | ChildSource;

export interface StepSource extends Omit<TransitionStep, 'from' | 'to' | 'at'> {
  readonly at?: number;
  readonly from?: LookSource;
  readonly to?: LookSource;
}

export interface TransitionSource {
  /** Times it plays by itself when the component appears; -1 without end. */
  readonly autoplay?: number;
  readonly steps: readonly StepSource[];
}

/** Many parts of one kind, each at its place in its colour. They are the last children, without names. */
export interface CrowdSource {
  readonly item: ComponentSource;
  readonly scale?: number;
  readonly places: readonly (readonly [x: number, y: number, tint: Color])[];
}

export interface ComponentOptions {
  /** The item id that code relies on; otherwise one is made from the name. */
  readonly id?: string;
  /** The name of its class; otherwise its own. */
  readonly className?: string;
  readonly anchor?: readonly [x: number, y: number];
  readonly clipsContent?: boolean;
  /** The name of a `shape` among the parts: the component is seen only where that lies, also when code moves it. */
  readonly mask?: string;
  readonly clickThrough?: boolean;
  /** Its parts are found by their names, not by fields of its class: for maps with hundreds of them. */
  readonly withoutFields?: boolean;
  /** By name, in order: the pages of each controller. */
  readonly controllers?: Readonly<Record<string, readonly string[]>>;
  readonly parts: readonly PartSource[];
  readonly crowd?: CrowdSource;
  readonly transitions?: Readonly<Record<string, TransitionSource>>;
}

export interface ComponentSource extends ComponentOptions {
  readonly kind: ComponentKind;
  readonly name: string;
  readonly width: number;
  readonly height: number;
  readonly button?: ButtonData;
  readonly titleFormat?: ComponentData['titleFormat'];
}

export interface ClipSource {
  readonly frames: readonly Art[];
  readonly interval: number;
}

export interface PackageSource {
  readonly content: 'package';
  readonly name: string;
  /** Eight characters. */
  readonly id: string;
  readonly folder: 'res/fgui' | 'subpack2/fgui';
  /** "Mao" calls the class that registers its components `MaoUiBinder`; otherwise that follows from the package's name. */
  readonly binder?: string;
  /** In the order in which they are registered. Components that stand only inside others need no mention. */
  readonly components: readonly ComponentSource[];
  /** Pictures that code asks for by name. */
  readonly pictures?: Readonly<Record<string, Art>>;
  readonly clips?: Readonly<Record<string, ClipSource>>;
}

export function pack(source: Omit<PackageSource, 'content'>): PackageSource {
  return { content: 'package', ...source };
}

// ---- Components

function componentFactory(kind: ComponentKind) {
  return (
    name: string,
    width: number,
    height: number,
    options: ComponentOptions & Pick<ComponentSource, 'titleFormat'>,
  ): ComponentSource => ({
    kind,
    name,
    width,
    height,
    ...options,
  });
}

export const component = componentFactory('component');
/** Text and picture of its parts named "title" and "icon" can be set from outside. */
export const label = componentFactory('label');
/** A part named "bar" grows with the value, one named "title" tells it. */
export const progressBar = componentFactory('progress');
/** As a progress bar, with a part named "grip" to drag. */
export const slider = componentFactory('slider');

export function button(
  name: string,
  width: number,
  height: number,
  { button, ...options }: ComponentOptions & { readonly button?: ButtonData },
): ComponentSource {
  return { kind: 'button', name, width, height, button: button ?? {}, ...options };
}

// ---- Parts

/** A picture that was drawn around a point of its own stands with that point at its place. */
export function picture(art: Art | null, options: Omit<PictureSource, 'part' | 'art'> = {}): PictureSource {
  if (!art) return { part: 'picture', ...options };
  const { x, y, width, height } = art;
  const anchor = x || y ? ([-x / width, -y / height] as const) : undefined;
  return { part: 'picture', art, width, height, anchor, ...options };
}

export function text(text: string, options: Omit<TextSource, 'part' | 'text'> = {}): TextSource {
  return { part: 'text', text, ...options };
}

export function shape(shape: ShapePart['shape'], options: Omit<ShapeSource, 'part' | 'shape'>): ShapeSource {
  return { part: 'shape', shape, ...options };
}

export function group(name: string, options: Omit<GroupSource, 'part' | 'name'> = {}): GroupSource {
  return { part: 'group', name, ...options };
}

export function list(item: ComponentSource, options: Omit<ListSource, 'part' | 'item'>): ListSource {
  return { part: 'list', item, ...options };
}

/** Puts a component into another one. */
export function place(item: ComponentSource, options: Omit<ChildSource, 'part' | 'item'> = {}): ChildSource {
  return { part: 'component', item, ...options };
}
