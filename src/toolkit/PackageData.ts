import type { EaseName } from '#engine';

/** The description file of a package. Lengths are in design pixels, times in milliseconds. */
export interface PackageData {
  readonly id: string;
  readonly name: string;
  /** File names of the picture sheets, which are in the same folder as the description. */
  readonly sheets: readonly string[];
  /** Sheet pixels per design pixel. */
  readonly resolution: number;
  /** Items by id. The URL of an item is "ui://" + package id + item id. */
  readonly items: Readonly<Record<string, ItemData>>;
}

export type ItemData = PictureData | ClipData | ComponentData;

export interface PictureData {
  readonly type: 'picture';
  readonly name: string;
  readonly width: number;
  readonly height: number;
  /** Index of the sheet that contains the picture. */
  readonly sheet: number;
  /** The picture's area on the sheet, in sheet pixels. Transparent edges may be cut off. */
  readonly frame: readonly [x: number, y: number, width: number, height: number];
  /** Position of the frame inside the whole picture, in design pixels, if edges were cut off. */
  readonly offset?: readonly [x: number, y: number];
  /** For nine-slice scaling: sizes of the edges that are not stretched. */
  readonly edges?: readonly [left: number, top: number, right: number, bottom: number];
  /** Tint of the whole picture. */
  readonly dye?: number;
}

/** An animation made of pictures. */
export interface ClipData {
  readonly type: 'clip';
  readonly name: string;
  readonly width: number;
  readonly height: number;
  /** Ids of the pictures. */
  readonly frames: readonly string[];
  /** Duration of each frame. */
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
  /** Name of the part that masks the component: everything outside its shape is hidden. */
  readonly mask?: string;
  /** Whether presses on the empty area between the parts go through to objects behind. */
  readonly clickThrough?: boolean;
  readonly controllers?: readonly ControllerData[];
  readonly parts: readonly PartData[];
  readonly crowd?: CrowdData;
  readonly transitions?: readonly TransitionData[];
  readonly button?: ButtonData;
  /** For progress bars: the format of the value in the "title" part. */
  readonly titleFormat?: 'value' | 'percent' | 'both';
}

/** Many children made from the same component, in front of all other parts, for example the scales of a fish. */
export interface CrowdData {
  /** URL of the component for each child. */
  readonly item: string;
  readonly scale: number;
  readonly tints: readonly number[];
  /** Three numbers for each child: x, y and the index of its tint. */
  readonly places: readonly number[];
}

export interface ControllerData {
  readonly name: string;
  readonly pages: readonly string[];
}

export interface ButtonData {
  readonly mode?: 'plain' | 'check' | 'radio';
  /** URL of a click sound that replaces the default; an empty text for silence. */
  readonly sound?: string;
  /** How the whole button changes while it is pressed. */
  readonly pressEffect?: 'scale' | 'dark' | 'none';
}

/** The properties of a part that pages and transitions can change. */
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
  /** Text colour. */
  readonly color?: number;
  readonly outlineColor?: number;
  /** URL of the picture that the part shows. */
  readonly url?: string;
}

/** How a part follows when its parent is resized: it keeps its distance to an edge or the middle, or it stretches. */
export type Pin = 'start' | 'middle' | 'end' | 'stretch';

interface PartBase extends Look {
  readonly name?: string;
  readonly anchor?: readonly [x: number, y: number];
  readonly pin?: readonly [x: Pin, y: Pin];
  /** Name of the group that the part belongs to. */
  readonly group?: string;
  /** Changes of the look, by controller name and page. */
  readonly pages?: Readonly<Record<string, Readonly<Record<string, Look>>>>;
}

export type PartData = PicturePart | TextPart | ShapePart | GroupPart | ListPart | ComponentPart;

/** Shows the picture or clip at `url`. Code can change it. */
export interface PicturePart extends PartBase {
  readonly part: 'picture';
  /** How a picture fills a part of another size: at its own size, stretched, or as large as fits inside. */
  readonly fit?: 'none' | 'stretch' | 'contain';
  /** Whether the picture is repeated to fill the part. */
  readonly tiled?: boolean;
  /** For pictures that can be partly visible, such as a cooldown: the direction in which they are filled. */
  readonly fill?: 'right' | 'left' | 'up' | 'down' | 'clockwise' | 'counterclockwise';
}

export interface TextStyle {
  readonly size?: number;
  readonly color?: number;
  readonly outlineColor?: number;
  readonly outlineWidth?: number;
  readonly align?: 'left' | 'center' | 'right';
  readonly valign?: 'top' | 'middle' | 'bottom';
  /** Extra space between lines. */
  readonly leading?: number;
  /** Extra space between letters. */
  readonly spacing?: number;
}

export interface TextPart extends PartBase, TextStyle {
  readonly part: 'text';
  /** Which sizes of the part follow its text. 'shrink' keeps the size and uses a smaller font for long texts. */
  readonly autoSize?: 'none' | 'both' | 'height' | 'shrink';
  /** Whether the text contains colour tags in square brackets. */
  readonly rich?: boolean;
  readonly singleLine?: boolean;
}

/** An SVG path with its fill colour and its outline. */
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
  /** A vertical gradient instead of one colour, from top to bottom. */
  readonly colors?: readonly number[];
  readonly radius?: number;
  readonly points?: readonly number[];
  /** The paths of a drawing, from back to front. A drawing is not stretched to the size of the part. */
  readonly paths?: readonly StyledPathData[];
}

/** An invisible part that moves, fades, hides and pins all parts whose `group` is its name. */
export interface GroupPart extends PartBase {
  readonly part: 'group';
}

export interface ListPart extends PartBase {
  readonly part: 'list';
  /** URL of the component for each row. */
  readonly item: string;
  readonly layout: 'column' | 'row' | 'flow';
  /** Space between rows. */
  readonly gap?: number;
  /** Space between lines in the layout 'flow'; equals `gap` by default. */
  readonly lineGap?: number;
  /** Scroll direction. By default, a list in the layout 'row' scrolls in x, any other in y. */
  readonly scroll?: 'x' | 'y' | 'none';
  readonly select?: 'single' | 'multiple' | 'none';
  /** Whether scrolling always stops at the start of a row. All rows must have the same size. */
  readonly snapsToRows?: boolean;
  /** Initial number of rows, until code sets another one. */
  readonly count?: number;
}

export interface ComponentPart extends PartBase {
  readonly part: 'component';
  /** URL of the component. */
  readonly item: string;
  /** Text of a button or label. */
  readonly title?: string;
  /** URL of the picture of a button or label. */
  readonly icon?: string;
  /** For buttons: the page that a click selects. The controller belongs to the parent. */
  readonly selectsPage?: readonly [controller: string, page: string];
  /** The page that each controller of the child selects at first, by the name of the controller. */
  readonly initialPages?: Readonly<Record<string, string>>;
  /** Controllers of the child that always select the same page as the parent's controller with the same name. */
  readonly followsParent?: readonly string[];
  /** For progress bars and sliders. */
  readonly value?: number;
  readonly max?: number;
}

export interface TransitionData {
  readonly name: string;
  /** Number of plays when the component is created; -1 repeats forever. Without it, only code starts the transition. */
  readonly autoplay?: number;
  readonly steps: readonly TransitionStep[];
}

/** A change of one part, either immediate or gradual over `ms`. */
export interface TransitionStep {
  /** Start time. */
  readonly at: number;
  /** Name of the part, or '' for the component itself. */
  readonly part: string;
  readonly from?: Look;
  readonly to: Look;
  /** Duration. Without it, the change is immediate. */
  readonly ms?: number;
  readonly ease?: EaseName;
  /** URL of a sound to play. */
  readonly sound?: string;
  /** The transition of the part that starts with this step, by its name. */
  readonly play?: string;
}
