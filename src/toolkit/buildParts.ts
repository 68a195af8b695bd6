import type { DisplayObject } from '#engine';
import { Button } from './Button.ts';
import type { Component } from './Component.ts';
import type { Controller } from './Controller.ts';
import { Drawing } from './drawing/Drawing.ts';
import { Group } from './Group.ts';
import { List } from './List.ts';
import { LookSwitcher } from './LookSwitcher.ts';
import { applyLook } from './look.ts';
import type { ComponentData, ComponentPart, CrowdData, PartData } from './PackageData.ts';
import { ProgressBar } from './ProgressBar.ts';
import { Picture } from './picture/Picture.ts';
import { Shape } from './Shape.ts';
import { TextField } from './text/TextField.ts';

type CreateComponent = (url: string) => Component | null;

/** Creates the children of a component in the order of its description. */
export function buildParts(parent: Component, data: ComponentData, create: CreateComponent): void {
  const built = data.parts.map((part) => ({ part, object: buildPart(part, parent, create) }));
  for (const { part, object } of built) addPart(parent, part, object, data);
  // A part can belong to a group that comes after it, so all parts must exist.
  for (const { part, object } of built) connectToPagesAndGroup(parent, part, object);
  if (data.crowd) addCrowd(parent, data.crowd, create);
}

/** Gives a part its name, look and position, and adds it to its parent. */
function addPart(parent: Component, part: PartData, object: DisplayObject, data: ComponentData): void {
  object.name = part.name ?? '';
  applyLook(object, part);
  if (part.anchor) object.setAnchor(...part.anchor);
  const pin = pinOf(part, data);
  if (pin) parent.pin(object, ...pin);
  parent.addChild(object);
  // Comes last, because the rows are placed according to the size of the list.
  if (object instanceof List) object.createInitialRows();
}

/**
 * Returns how a part is pinned. The members of a pinned group are pinned instead of the group itself. Otherwise
 * pages and transitions would move them back to where they were before the resize.
 */
function pinOf(part: PartData, data: ComponentData): PartData['pin'] {
  const { part: kind, pin, group: groupName } = part;
  if (kind === 'group') return undefined;
  const group = groupName ? data.parts.find(({ name }) => name === groupName) : undefined;
  return pin ?? group?.pin;
}

/** Adds many children made from the same component. `places` contains three numbers for each: x, y and its tint. */
function addCrowd(
  parent: Component,
  { item, scale, tints, places }: CrowdData,
  create: CreateComponent,
): void {
  for (let i = 0; i < places.length; i += 3) {
    const [x, y, tint] = places.slice(i, i + 3);
    const child = create(item);
    if (!child) continue;
    child.scale.set(scale);
    child.tint = tints[tint!]!;
    parent.addChild(child.moveTo(x!, y!));
  }
}

function buildPart(part: PartData, parent: Component, create: CreateComponent): DisplayObject {
  switch (part.part) {
    case 'picture':
      return new Picture(part);
    case 'text':
      return new TextField(part);
    case 'shape':
      return part.paths ? new Drawing(part.paths) : new Shape(part);
    case 'group':
      return new Group();
    case 'list':
      return new List(part, () => create(part.item));
    case 'component':
      return buildChild(part, parent, create);
  }
}

/** Creates a component inside another one, with the values from its description. */
function buildChild(part: ComponentPart, parent: Component, create: CreateComponent): Component {
  const child = create(part.item);
  if (!child) throw new Error(`${parent.name} needs ${part.item}, which no loaded package has`);
  if (part.title !== undefined) child.text = part.title;
  if (part.icon !== undefined) child.icon = part.icon;
  if (child instanceof ProgressBar) {
    if (part.max !== undefined) child.max = part.max;
    if (part.value !== undefined) child.value = part.value;
  }
  selectInitialPages(child, part);
  followParentControllers(child, part, parent);
  if (child instanceof Button) selectParentPageOnClick(child, part, parent);
  return child;
}

function selectInitialPages(child: Component, { initialPages = {} }: ComponentPart): void {
  for (const [name, page] of Object.entries(initialPages)) {
    const controller = child.getController(name);
    if (controller) controller.selectedPage = page;
  }
}

/** Connects the controllers of a child that always select the same page as the parent's controller of that name. */
function followParentControllers(
  child: Component,
  { followsParent = [] }: ComponentPart,
  parent: Component,
): void {
  for (const name of followsParent) {
    const controller = child.getController(name);
    const parentController = parent.getController(name);
    if (controller && parentController) followParentController(controller, parentController);
  }
}

/** Makes a controller always select the same page as its parent's controller. */
function followParentController(controller: Controller, parentController: Controller): void {
  const update = () => {
    controller.selectedPage = parentController.selectedPage;
  };
  parentController.onChange(controller, update);
  update();
}

/** Makes a click on a button select a page of its parent, if the description says so. */
function selectParentPageOnClick(button: Button, { selectsPage }: ComponentPart, parent: Component): void {
  if (!selectsPage) return;
  const [controllerName, page] = selectsPage;
  const controller = parent.getController(controllerName);
  if (controller) button.linkToPage(controller, page);
}

/** Gives a part its look on each page, and shows it only while the selected pages and its group show it. */
function connectToPagesAndGroup(parent: Component, part: PartData, object: DisplayObject): void {
  const group = groupOf(part, parent);
  const isAlwaysShown = !part.pages && !group;
  if (isAlwaysShown) return;
  const lookSwitchers = createLookSwitchers(parent, part, object);
  const showOrHide = () => updateVisibility(object, lookSwitchers, group);
  for (const lookSwitcher of lookSwitchers) lookSwitcher.onPageChange = showOrHide;
  group?.add(object, showOrHide);
  showOrHide();
}

function updateVisibility(
  object: DisplayObject,
  lookSwitchers: readonly LookSwitcher[],
  group?: Group,
): void {
  const isShownByPages = lookSwitchers.every((lookSwitcher) => lookSwitcher.isVisible);
  const isShownByGroup = group?.isShown ?? true;
  object.renderable = isShownByPages && isShownByGroup;
  // The members of a group are shown and hidden with it.
  if (object instanceof Group) object.notifyVisibilityChange();
}

function groupOf(part: PartData, parent: Component): Group | undefined {
  if (!part.group) return undefined;
  return parent.childrenOf(Group).find(({ name }) => name === part.group);
}

/** Gives a part its look on each page. Returns one object for each controller whose pages change the part. */
function createLookSwitchers(parent: Component, part: PartData, object: DisplayObject): LookSwitcher[] {
  return Object.entries(part.pages ?? {}).flatMap(([name, pages]) => {
    const controller = parent.getController(name);
    return controller ? new LookSwitcher(object, controller, pages) : [];
  });
}
