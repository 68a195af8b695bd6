import type {
  Art,
  BasePartSource,
  ChildSource,
  Color,
  ComponentSource,
  CrowdSource,
  LookSource,
  PartSource,
  ShapeSource,
  StepSource,
  StyledPath,
} from '#kit';
import type { ComponentData, CrowdData, Look, PartData, StyledPathData } from '#toolkit';
import { ContentError, unknownNameMessage } from './ContentError.ts';

/** What a component needs from its package. */
export interface PackageContext {
  /** Names that lead to the component or part, for error messages. */
  readonly location: readonly string[];
  pictureUrl(art: Art): string;
  componentUrl(component: ComponentSource): string;
}

/** Checks the description of a component and converts it to the data that the toolkit reads. */
export function componentData(source: ComponentSource, context: PackageContext): ComponentData {
  checkPartNames(source, context);
  if (source.mask !== undefined) checkPartExists(source, source.mask, context.location);
  return {
    type: 'component',
    ...unchangedComponentProperties(source),
    controllers: controllersData(source),
    parts: partsData(source, context),
    crowd: source.crowd && crowdData(source.crowd, context),
    transitions: transitionsData(source, context),
  };
}

/** Returns the properties of a component that the toolkit reads exactly as they are described. */
function unchangedComponentProperties(source: ComponentSource) {
  // Leaves out the properties that `componentData` converts, and `id`, because the package lists its components by id.
  const { controllers, parts, crowd, transitions, id, ...unchanged } = source;
  return unchanged;
}

function controllersData({ controllers = {} }: ComponentSource): ComponentData['controllers'] {
  return Object.entries(controllers).map(([name, pages]) => ({ name, pages }));
}

function partsData(component: ComponentSource, context: PackageContext): PartData[] {
  return component.parts.map((part, index) => {
    const location = [...context.location, part.name ?? `part ${index}`];
    return new PartConverter(component, { ...context, location }).convert(part);
  });
}

function transitionsData(component: ComponentSource, context: PackageContext): ComponentData['transitions'] {
  return Object.entries(component.transitions ?? {}).map(([name, { autoplay, steps }]) => {
    checkStepParts(component, steps, [...context.location, name]);
    return { name, autoplay, steps: steps.map((step) => transitionStepData(step, context)) };
  });
}

/** Checks that the parts of a transition's steps exist. An empty name means the component itself. */
function checkStepParts(
  component: ComponentSource,
  steps: readonly StepSource[],
  location: readonly string[],
): void {
  for (const { part } of steps) if (part !== '') checkPartExists(component, part, location);
}

function transitionStepData({ at = 0, from, to = {}, ...step }: StepSource, context: PackageContext) {
  return { ...step, at, from: from && lookData(from, context), to: lookData(to, context) };
}

function checkPartExists({ parts }: ComponentSource, name: string, location: readonly string[]): void {
  const names = parts.flatMap((part) => part.name ?? []);
  if (!names.includes(name)) throw new ContentError(location, unknownNameMessage('part', name, names));
}

/**
 * Puts the items of a crowd into one flat list, which keeps the file small. Each item has three numbers: x, y and the
 * index of its tint.
 */
function crowdData({ item, scale = 1, places }: CrowdSource, { componentUrl }: PackageContext): CrowdData {
  const tints = [...new Set(places.map(([, , tint]) => tint))];
  return {
    item: componentUrl(item),
    scale,
    tints: tints.map((tint) => colorNumber(tint)),
    places: places.flatMap(([x, y, tint]) => [Math.round(x), Math.round(y), tints.indexOf(tint)]),
  };
}

function checkPartNames(
  { controllers = {}, parts, transitions = {} }: ComponentSource,
  { location }: PackageContext,
) {
  const names = [
    ...Object.keys(controllers),
    ...parts.flatMap((part) => part.name ?? []),
    ...Object.keys(transitions),
  ];
  for (const [i, name] of names.entries()) {
    if (names.indexOf(name) < i)
      throw new ContentError([...location, name], 'this name is used twice in the component');
  }
}

class PartConverter {
  constructor(
    private readonly component: ComponentSource,
    private readonly context: PackageContext,
  ) {}

  convert(source: PartSource): PartData {
    this.checkGroup(source);
    switch (source.part) {
      case 'picture':
      case 'group':
      case 'text':
        return this.convertCommonProperties(source);
      case 'shape':
        this.checkColorsOfShape(source);
        return {
          ...this.convertCommonProperties(source),
          colors: source.colors?.map((color) => colorNumber(color)),
          paths: source.paths?.map(styledPathData),
        };
      case 'list':
        return { ...this.convertCommonProperties(source), item: this.context.componentUrl(source.item) };
      case 'component':
        return { ...this.convertCommonProperties(source), ...this.checkAndConvertChild(source) };
    }
  }

  /** Converts the properties that all kinds of parts have. The others stay as they are. */
  private convertCommonProperties<T extends BasePartSource>(source: T) {
    return {
      ...unchangedPartProperties(source),
      ...lookData(source, this.context),
      pages: this.lookChangesByPage(source),
    };
  }

  /** Checks and converts the properties that only nested components have. */
  private checkAndConvertChild(source: ChildSource) {
    this.checkPagesOfChild(source);
    const { icon, item } = source;
    const { pictureUrl, componentUrl } = this.context;
    return {
      icon: icon ? pictureUrl(icon) : undefined,
      item: componentUrl(item),
    };
  }

  /** Checks the pages that connect a child component with this one, its parent. */
  private checkPagesOfChild(source: ChildSource): void {
    const { item: child, selectsPage, initialPages = {}, followsParent = [] } = source;
    const parent = this.component;
    // A click on the child selects a page of the parent.
    if (selectsPage) {
      const [controller, page] = selectsPage;
      this.checkPage(parent, controller, page);
    }
    // The child begins with these pages.
    for (const [controller, page] of Object.entries(initialPages)) this.checkPage(child, controller, page);
    // The child always shows the same pages as the parent, so it must have all of them.
    for (const controller of followsParent) {
      const parentPages = this.pageNamesOf(parent, controller);
      for (const page of parentPages) this.checkPage(child, controller, page);
    }
  }

  /** Returns the differences between pages, for each controller that affects the part. */
  private lookChangesByPage({ pages = {}, visibleOn = {} }: BasePartSource): PartData['pages'] {
    const controllers = new Set([...Object.keys(pages), ...Object.keys(visibleOn)]);
    if (controllers.size === 0) return undefined;
    return Object.fromEntries(
      [...controllers].map((name) => [name, this.looksByPage(name, pages[name], visibleOn[name])]),
    );
  }

  /** Returns the look of a part on each page that changes it. The part is hidden on pages outside `visiblePages`. */
  private looksByPage(
    controller: string,
    changes: Readonly<Record<string, LookSource>> = {},
    visiblePages: readonly string[] = this.pageNamesOf(this.component, controller),
  ): Record<string, Look> {
    for (const page of [...Object.keys(changes), ...visiblePages])
      this.checkPage(this.component, controller, page);
    const looks: Record<string, Look> = {};
    for (const [page, change] of Object.entries(changes)) looks[page] = lookData(change, this.context);
    for (const page of this.pageNamesOf(this.component, controller)) {
      if (!visiblePages.includes(page)) looks[page] = { ...looks[page], visible: false };
    }
    return looks;
  }

  private pageNamesOf({ controllers = {} }: ComponentSource, controller: string): readonly string[] {
    return (
      controllers[controller] ??
      this.fail(unknownNameMessage('controller', controller, Object.keys(controllers)))
    );
  }

  private checkPage(component: ComponentSource, controller: string, page: string): void {
    const pages = this.pageNamesOf(component, controller);
    if (!pages.includes(page)) this.fail(unknownNameMessage(`"${controller}" page`, page, pages));
  }

  /** Only texts have a colour that pages can change. */
  private checkColorsOfShape({ pages = {} }: ShapeSource): void {
    const looks = Object.values(pages).flatMap((looksByPage) => Object.values(looksByPage));
    if (looks.some(({ color }) => color !== undefined))
      this.fail('a page cannot change the color of a shape. Use `tint`, or a shape for each page');
  }

  private checkGroup({ group }: BasePartSource): void {
    if (group === undefined) return;
    const groups = this.component.parts.flatMap((part) => (part.part === 'group' && part.name) || []);
    if (!groups.includes(group)) this.fail(unknownNameMessage('group', group, groups));
  }

  private fail(problem: string): never {
    throw new ContentError(this.context.location, problem);
  }
}

/** Returns the properties of a part that the toolkit reads exactly as they are described. */
function unchangedPartProperties<T extends BasePartSource>(source: T) {
  // Leaves out the properties that `convertCommonProperties` converts, and `index`, because the parts are in order.
  const { art, tint, color, outlineColor, pages, visibleOn, index, ...unchanged } = source;
  return unchanged;
}

/** Returns the properties that a page or a transition can change. `source` may have others, too. */
function lookData(source: LookSource, { location, pictureUrl }: PackageContext): Look {
  const { art } = source;
  if (art) checkPictureSize(art, location);
  return {
    x: source.x,
    y: source.y,
    width: source.width,
    height: source.height,
    scaleX: source.scaleX,
    scaleY: source.scaleY,
    angle: source.angle,
    alpha: source.alpha,
    visible: source.visible,
    touchable: source.touchable,
    text: source.text,
    tint: colorNumber(source.tint),
    color: colorNumber(source.color),
    outlineColor: colorNumber(source.outlineColor),
    url: art && pictureUrl(art),
  };
}

function checkPictureSize({ width, height }: Art, location: readonly string[]): void {
  const isValid = width > 0 && height > 0;
  if (!isValid) throw new ContentError(location, `the picture has an invalid size: ${width} × ${height}`);
}

function styledPathData([path, fill, stroke, strokeWidth]: StyledPath): StyledPathData {
  const inside = fill && colorNumber(fill);
  return stroke ? [path, inside, colorNumber(stroke), strokeWidth] : [path, inside];
}

export function colorNumber(color: Color): number;
export function colorNumber(color: Color | undefined): number | undefined;
export function colorNumber(color: Color | undefined): number | undefined {
  return color === undefined ? undefined : Number.parseInt(color.slice(1), 16);
}
