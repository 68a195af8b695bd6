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

/** Returns a source file with a class for each component of a package. */
export function classFileCode(plan: PackagePlan): string {
  const { name } = plan.source;
  const classes = plan.components.map((component) => componentClassCode(plan, component));
  return `// Generated from the package "${name}". Edit its description in the content folder instead.
import * as ui from '#toolkit';

${classes.join('\n')}
${binderClassCode(plan.source)}`;
}

/** Returns the source code of the class with which a game registers all components. */
function binderClassCode(source: PackageSource): string {
  return `export class ${binderName(source)} {
  static bindAll(): void {
    ui.UiPackage.bindAll(${quotedString(source.name)});
  }
}
`;
}

interface Field {
  readonly name: string;
  readonly type: string;
  /** Code that returns the part. */
  readonly expression: string;
}

/** Returns the source code of the class for one component, with a field for each named part. */
function componentClassCode(plan: PackagePlan, { id, source: component }: PlannedComponent): string {
  const packageName = plan.source.name;
  const fields = component.withoutFields ? [] : fieldsOf(plan, component);
  const members = [
    fieldDeclarationsCode(packageName, plan.url(id), fields),
    createInstanceMethodCode(packageName, component),
  ];
  if (fields.length > 0) members.push(onConstructMethodCode(fields));
  const baseClass = TOOLKIT_CLASSES[component.kind];
  const firstLine = `export class ${classNameOf(component)} extends ui.${baseClass} {`;
  return [firstLine, members.join('\n\n'), '}\n'].join('\n');
}

function fieldDeclarationsCode(packageName: string, url: string, fields: readonly Field[]): string {
  // The class registers itself when it is loaded. "PURE" lets bundlers remove it if it is unused.
  const registration = `/* @__PURE__ */ ui.UiPackage.bind(${quotedString(packageName)}, '${url}', this)`;
  return [
    `  static readonly URL: string = ${registration};`,
    ...fields.map(({ name, type }) => `  declare ${name}: ${type};`),
  ].join('\n');
}

function createInstanceMethodCode(packageName: string, component: ComponentSource): string {
  const className = classNameOf(component);
  return `  static createInstance(): ${className} {
    return ui.UiPackage.create(${quotedString(packageName)}, ${quotedString(component.name)}, ${className});
  }`;
}

/** Returns the method that sets the fields. */
function onConstructMethodCode(fields: readonly Field[]): string {
  const assignments = fields.map(({ name, expression }) => `    this.${name} = ${expression};`);
  return `  protected override onConstruct(): void {
${assignments.join('\n')}
  }`;
}

function fieldsOf(
  plan: PackagePlan,
  { name, controllers = {}, parts, transitions = {} }: ComponentSource,
): Field[] {
  const createField = (part: string, type: string, expression: string): Field => {
    if (!/^[\p{ID_Continue}$]+$/u.test(part)) {
      throw new ContentError(
        [plan.source.name, name, part],
        'the name of a part can only contain letters, digits and "_"',
      );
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

/** Returns the type of a nested component. Without named parts, a class of its own would add nothing. */
function nestedTypeOf(source: ComponentSource): string {
  const { kind, controllers = {}, parts, transitions = {} } = source;
  const hasFields = parts.some((part) => part.name) || Object.keys({ ...controllers, ...transitions }).length;
  return hasFields ? classNameOf(source) : `ui.${TOOLKIT_CLASSES[kind]}`;
}

/** The class name omits "Game" at the start of the package name. */
function binderName({ name, binderPrefix = name.replace(/^Game(?=.)/, '') }: PackageSource): string {
  return `${toIdentifier(binderPrefix)}UiBinder`;
}

function classNameOf({ name, className = name }: ComponentSource): string {
  return toIdentifier(className);
}

/** Replaces characters that are not allowed in identifiers. */
function toIdentifier(name: string): string {
  return name.replace(/[^\p{ID_Continue}$]/gu, '_').replace(/^(?=\d)/, '_');
}

function quotedString(text: string): string {
  return `'${text.replace(/['\\]/g, '\\$&')}'`;
}
