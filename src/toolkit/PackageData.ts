import type { EaseName } from '#engine';

/** What the description file of a package holds. Lengths are design pixels, times milliseconds. */
export interface PackageData {
  readonly id: string;
  readonly name: string;
  /** The sheets that the pictures lie on: files beside the description. */
  readonly sheets: readonly string[];
  /** Pixels of a sheet for each design pixel. */
  readonly resolution: number;
  /** By item id. The address of an item is "ui://" + package id + item id. */
  readonly items: Readonly<Record<string, ItemData>>;
}

export type ItemData = PictureData | ClipData | ComponentData;

export interface PictureData {
  readonly type: 'picture';
  readonly name: string;
  readonly width: number;
  readonly height: number;
  /** The number of the sheet and the place on it, in its pixels. */
  readonly sheet: number;
  readonly frame: readonly [x: number, y: number, width: number, height: number];
  /** Where the frame lies in the picture, in design pixels, when empty edges were cut off. */
  readonly offset?: readonly [x: number, y: number];
  /** For nine parts: left, top, right and bottom edges that keep their size. */
  readonly edges?: readonly [left: number, top: number, right: number, bottom: number];
  /** A colour over all of it. */
  readonly dye?: number;
}

/** Pictures shown one after the other. */
export interface ClipData {
  readonly type: 'clip';
  readonly name: string;
  readonly width: number;
  readonly height: number;
  readonly frames: readonly string[];
  readonly interval: number;
}

export type ComponentKind = 'component' | 'button' | 'label' | 'progress' | 'slider';

export interface ComponentData {
  readonly type: 'component';
  readonly kind: ComponentKind;
  readonly name: string;
  readonly width: number;
  readonly height: number;
  readonly anchor?: readonly [x: number, y: number];
  readonly clipsContent?: boolean;
  /** The name of a shape: the component is seen only where that lies. */
  readonly mask?: string;
  /** Whether only the parts take presses, not the empty area between them. */
  readonly clickThrough?: boolean;
  readonly controllers?: readonly ControllerData[];
  readonly parts: readonly PartData[];
  readonly crowd?: CrowdData;
  readonly transitions?: readonly TransitionData[];
  readonly button?: ButtonData;
  /** What the "title" of a bar tells. */
  readonly titleFormat?: 'value' | 'percent' | 'both';
}

/** Many children of one kind after all others, as the scales of a fish. */
export interface CrowdData {
  /** The address of the component that makes them. */
  readonly item: string;
  readonly scale: number;
  readonly tints: readonly number[];
  /** For each child three numbers: x, y and which tint it has. */
  readonly places: readonly number[];
}

export interface ControllerData {
  readonly name: string;
  readonly pages: readonly string[];
}

export interface ButtonData {
  readonly mode?: 'plain' | 'check' | 'radio';
  /** The sound of a click, instead of the common one; an empty text for none. */
  readonly sound?: string;
  /** What a press does to the whole button. */
  readonly pressEffect?: 'scale' | 'dark' | 'none';
}

/** What a page or a transition can change of a part. */
export interface Look {
  readonly x?: number;
  readonly y?: number;
  readonly width?: number;
  readonly height?: number;
  readonly scaleX?: number;
  readonly scaleY?: number;
  /** Degrees, clockwise. */
  readonly angle?: number;
  readonly alpha?: number;
  readonly tint?: number;
  readonly visible?: boolean;
  readonly touchable?: boolean;
  readonly text?: string;
  /** Of a text: the letters and the rim around them. */
  readonly color?: number;
  readonly outlineColor?: number;
  readonly url?: string;
}

/** How a part follows its parent's size: it stays at an edge or in the middle, or it grows along. */
export type Pin = 'start' | 'middle' | 'end' | 'stretch';

interface PartBase extends Look {
  readonly name?: string;
  readonly anchor?: readonly [x: number, y: number];
  readonly pin?: readonly [x: Pin, y: Pin];
  /** The name of the group that the part belongs to. */
  readonly group?: string;
  /** By controller and page: what is different there. */
  readonly pages?: Readonly<Record<string, Readonly<Record<string, Look>>>>;
}

export type PartData = PicturePart | TextPart | ShapePart | GroupPart | ListPart | ComponentPart;

/** A picture or a moving clip, by its address; code may set another one. */
export interface PicturePart extends PartBase {
  readonly part: 'picture';
  /** How a picture of another size fills the part: as it is, stretched, or whole inside. */
  readonly fit?: 'none' | 'stretch' | 'contain';
  readonly tiled?: boolean;
  readonly fill?: 'right' | 'left' | 'up' | 'down' | 'clockwise' | 'counterclockwise';
}

export interface TextStyle {
  readonly size?: number;
  readonly color?: number;
  /** The colour and the width of the rim around the letters. */
  readonly outlineColor?: number;
  readonly outlineWidth?: number;
  readonly align?: 'left' | 'center' | 'right';
  readonly valign?: 'top' | 'middle' | 'bottom';
  /** Pixels between the lines, above the letters' own height. */
  readonly leading?: number;
  readonly spacing?: number;
}

export interface TextPart extends PartBase, TextStyle {
  readonly part: 'text';
  /** Which way the part grows with its text; 'shrink' keeps the size and makes the letters smaller. */
  readonly autoSize?: 'none' | 'both' | 'height' | 'shrink';
  /** Whether the text holds colours between brackets. */
  readonly rich?: boolean;
  readonly singleLine?: boolean;
}

/** A way as SVG has it, its filling and the line along it. */
export type StyledPathData = readonly [
  path: string,
  fill: number | null,
  stroke?: number,
  strokeWidth?: number,
];

export interface ShapePart extends PartBase {
  readonly part: 'shape';
  readonly shape: 'rect' | 'ellipse' | 'polygon' | 'drawing' | 'none';
  readonly color?: number;
  /** Instead of one colour, several that run into each other from the top to the bottom. */
  readonly colors?: readonly number[];
  readonly radius?: number;
  readonly points?: readonly number[];
  /** What a drawing is made of, from back to front. It keeps its own size. */
  readonly paths?: readonly StyledPathData[];
}

/** Has no face of its own: it moves, fades and hides the parts that name it, and they are held as it is. */
export interface GroupPart extends PartBase {
  readonly part: 'group';
}

export interface ListPart extends PartBase {
  readonly part: 'list';
  /** The address of the component that makes the rows. */
  readonly item: string;
  readonly layout: 'column' | 'row' | 'flow';
  readonly gap?: number;
  readonly lineGap?: number;
  /** Along the list, where nothing else is said. */
  readonly scroll?: 'x' | 'y' | 'none';
  readonly select?: 'single' | 'multiple' | 'none';
  /** Whether a swipe ends with a whole row at the edge. All must be as large as the first. */
  readonly snapsToRows?: boolean;
  /** Rows to show before code sets a number. */
  readonly count?: number;
}

export interface ComponentPart extends PartBase {
  readonly part: 'component';
  readonly item: string;
  /** For buttons and labels. */
  readonly title?: string;
  readonly icon?: string;
  /** For buttons: the controller of the parent that a click turns to this page. */
  readonly selectsPage?: readonly [controller: string, page: string];
  /** By controller of the child: the page that it begins with. */
  readonly initialPages?: Readonly<Record<string, string>>;
  /** Controllers that the child has as its parent has them: it turns to the same pages. */
  readonly followsParent?: readonly string[];
  /** For bars and sliders. */
  readonly value?: number;
  readonly max?: number;
}

export interface TransitionData {
  readonly name: string;
  /** Times it plays by itself when the component appears; -1 without end. */
  readonly autoplay?: number;
  readonly steps: readonly TransitionStep[];
}

/** A change of one part ('' is the component itself): set at a moment, or moved there over some time. */
export interface TransitionStep {
  readonly at: number;
  readonly part: string;
  readonly from?: Look;
  readonly to: Look;
  readonly ms?: number;
  readonly ease?: EaseName;
  /** A sound to play, or a transition of the part to start. */
  readonly sound?: string;
  readonly play?: string;
}
