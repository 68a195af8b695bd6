import type {
  Art,
  BasePartSource,
  Color,
  ComponentSource,
  CrowdSource,
  LookSource,
  PartSource,
  StepSource,
  StyledPath,
} from '#kit';
import type { ComponentData, CrowdData, Look, PartData, StyledPathData } from '#toolkit';
import { ContentError, unknownName } from './ContentError.ts';

/** What a component needs from its package. */
export interface PackageContext {
  /** Names that lead to the component or part, for error messages. */
  readonly location: readonly string[];
  pictureUrl(art: Art): string;
  componentUrl(component: ComponentSource): string;
}

/** Checks the description of a component and converts it to the data that the toolkit reads. */
export function componentData(source: ComponentSource, context: PackageContext): ComponentData {
  const { id: _, controllers = {}, parts, crowd, transitions = {}, ...unchanged } = source;
  checkPartNames(source, context);
  if (source.mask !== undefined) checkPartExists(source, source.mask, context.location);
  return {
    type: 'component',
    ...unchanged,
    controllers: Object.entries(controllers).map(([name, pages]) => ({ name, pages })),
    parts: parts.map((part, index) => {
      const location = [...context.location, part.name ?? `part ${index}`];
      return new PartConverter(source, { ...context, location }).convert(part);
    }),
    crowd: crowd && crowdData(crowd, context),
    transitions: Object.entries(transitions).map(([name, { autoplay, steps }]) => {
      checkStepParts(source, steps, [...context.location, name]);
      return { name, autoplay, steps: steps.map((step) => transitionStepData(step, context)) };
    }),
  };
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
  if (!names.includes(name)) throw new ContentError(location, unknownName('part', name, names));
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
    const look = { ...lookData(source, this.context), pages: this.pages(source) };
    switch (source.part) {
      case 'picture':
      case 'group':
        return { ...withoutLook(source), ...look };
      // The same code again, because the compiler has to know the exact type of the part.
      case 'text':
        return { ...withoutLook(source), ...look };
      case 'shape':
        return {
          ...withoutLook(source),
          ...look,
          colors: source.colors?.map((color) => colorNumber(color)),
          paths: source.paths?.map(styledPathData),
        };
      case 'list':
        return { ...withoutLook(source), ...look, item: this.context.componentUrl(source.item) };
      case 'component': {
        this.checkPagesOfNested(source);
        const icon = source.icon && this.context.pictureUrl(source.icon);
        return { ...withoutLook(source), ...look, icon, item: this.context.componentUrl(source.item) };
      }
    }
  }

  /** Checks the pages that connect a nested component with this one. */
  private checkPagesOfNested(source: Extract<PartSource, { part: 'component' }>): void {
    const { item, selectsPage, initialPages = {}, followsParent = [] } = source;
    if (selectsPage) this.checkPage(...selectsPage);
    for (const [controller, page] of Object.entries(initialPages)) this.checkPage(controller, page, item);
    for (const controller of followsParent) {
      for (const page of this.pagesOf(controller)) this.checkPage(controller, page, item);
    }
  }

  /** Returns the differences between pages, for each controller that affects the part. */
  private pages({ pages = {}, visibleOn = {} }: BasePartSource): PartData['pages'] {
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
    visiblePages: readonly string[] = this.pagesOf(controller),
  ): Record<string, Look> {
    for (const page of [...Object.keys(changes), ...visiblePages]) this.checkPage(controller, page);
    const looks: Record<string, Look> = {};
    for (const [page, change] of Object.entries(changes)) looks[page] = lookData(change, this.context);
    for (const page of this.pagesOf(controller)) {
      if (!visiblePages.includes(page)) looks[page] = { ...looks[page], visible: false };
    }
    return looks;
  }

  private pagesOf(controller: string, { controllers = {} } = this.component): readonly string[] {
    return (
      controllers[controller] ?? this.fail(unknownName('controller', controller, Object.keys(controllers)))
    );
  }

  private checkPage(controller: string, page: string, component = this.component): void {
    const pages = this.pagesOf(controller, component);
    if (!pages.includes(page)) this.fail(unknownName(`"${controller}" page`, page, pages));
  }

  private checkGroup({ group }: BasePartSource): void {
    if (group === undefined) return;
    const groups = this.component.parts.flatMap((part) => (part.part === 'group' && part.name) || []);
    if (!groups.includes(group)) this.fail(unknownName('group', group, groups));
  }

  private fail(problem: string): never {
    throw new ContentError(this.context.location, problem);
  }
}

/** Removes properties that are converted separately or that the toolkit doesn't need. */
function withoutLook<T extends BasePartSource>({
  art,
  tint,
  color,
  outlineColor,
  index,
  pages,
  visibleOn,
  ...unchanged
}: T) {
  return unchanged;
}

function lookData(source: LookSource, { location, pictureUrl }: PackageContext): Look {
  const { art, tint, color, outlineColor } = source;
  if (art && !(art.width > 0 && art.height > 0)) {
    throw new ContentError(location, `the picture has an invalid size: ${art.width} × ${art.height}`);
  }
  const { x, y, width, height, scaleX, scaleY, angle, alpha, visible, touchable, text } = source;
  const unchanged = { x, y, width, height, scaleX, scaleY, angle, alpha, visible, touchable, text };
  return {
    ...unchanged,
    tint: colorNumber(tint),
    color: colorNumber(color),
    outlineColor: colorNumber(outlineColor),
    url: art && pictureUrl(art),
  };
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
