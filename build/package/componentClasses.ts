import type { ComponentSource, PackageSource, PartSource } from '#kit';
import type { ComponentKind } from '#toolkit';
import { ContentError } from './ContentError.ts';
import type { PackagePlan, PlannedComponent } from './PackagePlan.ts';

const TOOLKIT_CLASSES: Readonly<Record<ComponentKind | Exclude<PartSource['part'], 'component'>, string>> = {
  component: 'Component',
  button: 'Button',
  label: 'Label',
  progress: 'ProgressBar',
  slider: 'Slider',
  picture: 'Picture',
  text: 'TextField',
  shape: 'Shape',
  group: 'Group',
  list: 'List',
};

/**
 * The code that gives a package's components their classes, with a field for each named part. A class makes itself
 * known, so one that no code names can be left out of the package: it has no effects that would keep it in.
 */
export function componentClasses(plan: PackagePlan): string {
  const { name } = plan.source;
  return `// Written from the description of the package "${name}". Change that instead.
import * as ui from '#toolkit';

${plan.components.map((component) => componentClass(plan, component)).join('\n')}
export class ${binderName(plan.source)} {
  static bindAll(): void {
    ui.UiPackage.bindAll(${quoted(name)});
  }
}
`;
}

interface Field {
  readonly name: string;
  readonly type: string;
  /** The expression that fetches the part. */
  readonly expression: string;
}

function componentClass(plan: PackagePlan, { id, source }: PlannedComponent): string {
  const type = classOf(source);
  const fields = source.withoutFields ? [] : fieldsOf(plan, source);
  const onConstructCode = `
  protected override onConstruct(): void {
${fields.map(({ name, expression }) => `    this.${name} = ${expression};`).join('\n')}
  }
`;
  return `export class ${type} extends ui.${TOOLKIT_CLASSES[source.kind]} {
  static readonly URL: string = /* @__PURE__ */ ui.UiPackage.bind(${quoted(plan.source.name)}, '${plan.url(id)}', this);
${fields.map(({ name, type }) => `  declare ${name}: ${type};\n`).join('')}
  static createInstance(): ${type} {
    return ui.UiPackage.create(${quoted(plan.source.name)}, ${quoted(source.name)}, ${type});
  }
${fields.length ? onConstructCode : ''}}
`;
}

function fieldsOf(
  plan: PackagePlan,
  { name, controllers = {}, parts, transitions = {} }: ComponentSource,
): Field[] {
  const createField = (part: string, type: string, expression: string): Field => {
    if (!/^[\p{ID_Continue}$]+$/u.test(part)) {
      throw new ContentError([plan.source.name, name, part], 'only letters, digits and "_" can name a part');
    }
    return { name: `m_${part}`, type, expression };
  };
  return [
    ...Object.keys(controllers).map((name, i) =>
      createField(name, 'ui.Controller', `this.controllerAt(${i})`),
    ),
    ...parts.flatMap((part, i) => {
      if (!part.name) return [];
      const type = typeOfPart(part);
      return createField(part.name, type, `this.childAt(${i}, ${type})`);
    }),
    ...Object.keys(transitions).map((name, i) =>
      createField(name, 'ui.Transition', `this.transitionAt(${i})`),
    ),
  ];
}

function typeOfPart(part: PartSource): string {
  if (part.part === 'component') return nestedTypeOf(part.item);
  return part.part === 'shape' && part.paths ? 'ui.Drawing' : `ui.${TOOLKIT_CLASSES[part.part]}`;
}

/** What a component is for the one that it stands in: without named parts its own class would add nothing. */
function nestedTypeOf(source: ComponentSource): string {
  const { kind, controllers = {}, parts, transitions = {} } = source;
  const hasFields = parts.some((part) => part.name) || Object.keys({ ...controllers, ...transitions }).length;
  return hasFields ? classOf(source) : `ui.${TOOLKIT_CLASSES[kind]}`;
}

/** A package's name may begin with "Game": its class does without that. */
function binderName({ name, binder = name.replace(/^Game(?=.)/, '') }: PackageSource): string {
  return `${toIdentifier(binder)}UiBinder`;
}

function classOf({ name, className = name }: ComponentSource): string {
  return toIdentifier(className);
}

/** A name, made fit for code where it has to be. */
function toIdentifier(name: string): string {
  return name.replace(/[^\p{ID_Continue}$]/gu, '_').replace(/^(?=\d)/, '_');
}

function quoted(text: string): string {
  return `'${text.replace(/['\\]/g, '\\$&')}'`;
}
