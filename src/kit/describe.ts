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
 * Functions and types that describe the screens. A package file in a `content/` folder exports a `pack(...)` of
 * components. The builder draws their pictures, writes the package, and generates the classes that the game's code
 * uses.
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

/**
 * Properties of a part that a page or a transition can change. Unlike `Look`, it contains drawings and colour strings.
 */
export interface LookSource extends Omit<Look, 'tint' | 'color' | 'outlineColor' | 'url'> {
  readonly tint?: Color;
  /** Text colour. */
  readonly color?: Color;
  readonly outlineColor?: Color;
  readonly art?: Art;
}

export interface BasePartSource extends LookSource {
  /** A named part becomes a field of the component's class: `price` is `m_price`. */
  readonly name?: string;
  /**
   * Position in the list of children, if code relies on it. Missing children before it are filled up with empty ones.
   */
  readonly index?: number;
  readonly anchor?: readonly [x: number, y: number];
  readonly pin?: readonly [x: Pin, y: Pin];
  readonly group?: string;
  /** Changes by controller and page: `{ state: { sold: { alpha: 0.5 } } }`. Other properties stay as they are. */
  readonly pages?: Readonly<Record<string, Readonly<Record<string, LookSource>>>>;
  /** The part is visible only on these pages: `{ state: ['new', 'sold'] }`. */
  readonly visibleOn?: Readonly<Record<string, readonly string[]>>;
}

/** The options that only this kind of part has. */
type KindOptions<T> = Omit<T, keyof BasePartSource | 'part' | 'url'>;

export type PictureSource = BasePartSource & KindOptions<PicturePart> & { readonly part: 'picture' };
export type TextSource = BasePartSource & KindOptions<TextPart> & { readonly part: 'text' };
export type ShapeSource = BasePartSource &
  Omit<KindOptions<ShapePart>, 'colors' | 'paths'> & {
    readonly colors?: readonly Color[];
    /** The paths of a drawing, from back to front. They are not scaled with the part. */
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
  /** How often the transition plays when the component appears; -1 repeats it forever. */
  readonly autoplay?: number;
  readonly steps: readonly StepSource[];
}

/**
 * Many copies of one component, each with its own position and colour. They are added after all parts and have no
 * names.
 */
export interface CrowdSource {
  readonly item: ComponentSource;
  readonly scale?: number;
  readonly places: readonly (readonly [x: number, y: number, tint: Color])[];
}

export interface ComponentOptions {
  /** Id of the component in the package, if code relies on it. By default, it is made from the name. */
  readonly id?: string;
  /** Name of the generated class. By default, the component's name. */
  readonly className?: string;
  readonly anchor?: readonly [x: number, y: number];
  readonly clipsContent?: boolean;
  /** Name of a `shape` among the parts. The component is visible only inside this shape, even if code moves it. */
  readonly mask?: string;
  readonly clickThrough?: boolean;
  /** Generates no fields for the parts, so code finds them by name. For maps with hundreds of parts. */
  readonly withoutFields?: boolean;
  /** The pages of each controller, in order. */
  readonly controllers?: Readonly<Record<string, readonly string[]>>;
  readonly parts: readonly PartSource[];
  readonly crowd?: CrowdSource;
  readonly transitions?: Readonly<Record<string, TransitionSource>>;
  /** How a progress bar shows its value in the part "title". */
  readonly titleFormat?: ComponentData['titleFormat'];
}

export interface ComponentSource extends ComponentOptions {
  readonly kind: ComponentKind;
  readonly name: string;
  readonly width: number;
  readonly height: number;
  readonly button?: ButtonData;
}

export interface ClipSource {
  readonly frames: readonly Art[];
  /** Milliseconds per frame. */
  readonly interval: number;
}

export interface PackageSource {
  readonly content: 'package';
  readonly name: string;
  /** Must have eight characters. */
  readonly id: string;
  readonly folder: 'res/fgui' | 'subpack2/fgui';
  /** Replaces the package's name in the name of the class that registers the components: "Mao" gives `MaoUiBinder`. */
  readonly binderPrefix?: string;
  /** Components in the order in which they are registered. Those that are only used inside others can be left out. */
  readonly components: readonly ComponentSource[];
  /** Pictures that code requests by name. */
  readonly pictures?: Readonly<Record<string, Art>>;
  readonly clips?: Readonly<Record<string, ClipSource>>;
}

/** Describes a package with components and pictures. A file in a `content/` folder exports it as its default. */
export function pack(source: Omit<PackageSource, 'content'>): PackageSource {
  return { content: 'package', ...source };
}

// ---- Components

/** Returns a function that creates components of one kind. */
function componentFactory(kind: ComponentKind) {
  return (name: string, width: number, height: number, options: ComponentOptions): ComponentSource => ({
    kind,
    name,
    width,
    height,
    ...options,
  });
}

/** A component without special behaviour, such as a window, a card or a map. */
export const component = componentFactory('component');
/** Code can set the text of the part "title" and the picture of the part "icon". */
export const label = componentFactory('label');
/** The part "bar" grows with the value, and the part "title" shows it. */
export const progressBar = componentFactory('progress');
/** A progress bar with a part "grip" that the player can drag. */
export const slider = componentFactory('slider');

/** A component that can be pressed. Its controller "button" shows whether it is pressed, selected or disabled. */
export function button(
  name: string,
  width: number,
  height: number,
  { button, ...options }: ComponentOptions & { readonly button?: ButtonData },
): ComponentSource {
  return { kind: 'button', name, width, height, button: button ?? {}, ...options };
}

// ---- Parts

/** If the picture has an origin of its own, that point is placed at the part's position. */
export function picture(art: Art | null, options: Omit<PictureSource, 'part' | 'art'> = {}): PictureSource {
  if (!art) return { part: 'picture', ...options };
  const { x, y, width, height } = art;
  const hasOwnOrigin = x !== 0 || y !== 0;
  const anchor = hasOwnOrigin ? ([-x / width, -y / height] as const) : undefined;
  return { part: 'picture', art, width, height, anchor, ...options };
}

/** A line or a paragraph of text. */
export function text(text: string, options: Omit<TextSource, 'part' | 'text'> = {}): TextSource {
  return { part: 'text', text, ...options };
}

/** A simple shape or a drawing of paths. The game draws it, so it needs no picture in the package. */
export function shape(shape: ShapePart['shape'], options: Omit<ShapeSource, 'part' | 'shape'>): ShapeSource {
  return { part: 'shape', shape, ...options };
}

/** An invisible part that moves, hides and pins all parts whose `group` is its name. */
export function group(name: string, options: Omit<GroupSource, 'part' | 'name'> = {}): GroupSource {
  return { part: 'group', name, ...options };
}

/** Repeats a component in rows or columns. The game sets the number of copies and fills them while it runs. */
export function list(item: ComponentSource, options: Omit<ListSource, 'part' | 'item'>): ListSource {
  return { part: 'list', item, ...options };
}

/** Places a component inside another one. */
export function place(item: ComponentSource, options: Omit<ChildSource, 'part' | 'item'> = {}): ChildSource {
  return { part: 'component', item, ...options };
}
