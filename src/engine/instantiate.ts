/*
 * Turns a tree of prefab elements into live nodes in two passes. The first makes the nodes,
 * expands building blocks and attaches components, whose fields may still hold `Reference`
 * objects. The second swaps those for the nodes or components they lead to, and reports each
 * required one that finds nothing. The element behind each node is remembered, so that a clone is
 * built anew from it and then takes over the present state, matched by place in the tree.
 */
import { Align } from './Align';
import { Component, type ComponentClass, type ComponentType } from './Component';
import type { BuildingBlock, NodeProps, PrefabContent, PrefabElement } from './jsx-runtime';
import { Node } from './Node';
import { NO_PREFAB, Reference, type RefTarget } from './ref';
import { screen } from './Screen';

/** Hears of every fault in a prefab; the check of all prefabs listens here. */
export const prefabFaults = {
  report: (fault: string): void => console.error(fault),
};

/**
 * Holds inner nodes as well as roots, so any part of a prefab can be cloned. The weak keys let
 * discarded nodes go.
 */
const sources = new WeakMap<Node, PrefabElement>();

/** Builds the tree of a prefab. It is complete and can be filled, but sleeps until it is added to the scene. */
export function instantiate(element: PrefabElement): Node {
  const components: Component[] = [];
  // The element must give one node: only the first is used.
  const [node] = build(element, components);
  // References wait until the whole tree stands, since a path may lead to a part that is built
  // later.
  for (const component of components) {
    fillReferences(component, node);
  }
  return node;
}

/** Adds a copy of a prefab to a node, and gives the component on its root that fills it. */
export function addCopy<Part extends Component>(
  parent: Node | null | undefined,
  prefab: PrefabElement,
  type: ComponentType<Part>,
): Part {
  const node = instantiate(prefab);
  const part = node.getComponent(type);
  if (!part) {
    // Thrown before the copy is added, so the parent stays as it was.
    throw new Error(`"${node.name}" has no ${type.name}`);
  }
  parent?.addChild(node);
  return part;
}

/** A second one of a node that came from a prefab, in its present state. */
export function cloneNode(node: Node): Node {
  const source = sources.get(node);
  if (!source) {
    throw new Error(`"${node.name}" was not built from a prefab and cannot be cloned`);
  }
  const copy = instantiate(source);
  // References in the copy already point into its own tree.
  copyState(node, copy);
  return copy;
}

/** The nodes that an element stands for: building blocks may give several, or none. */
function build(element: PrefabContent, components: Component[]): Node[] {
  if (!element) {
    return [];
  }
  if (Array.isArray(element)) {
    return element.flatMap((part) => build(part, components));
  }
  if (element.type === 'node') {
    return [buildNode(element, components)];
  }
  // At this level there is no node to hold a component; inside a node, `fill` takes it.
  if (isComponentClass(element.type)) {
    throw new Error(`${element.type.name} stands outside a node`);
  }
  return build(expand(element), components);
}

function buildNode(element: PrefabElement, components: Component[]): Node {
  const node = new Node();
  sources.set(node, element);
  applyProps(node, element.props);
  fill(node, element.props.children, components);
  return node;
}

function fill(node: Node, content: PrefabContent, components: Component[]): void {
  if (!content) {
    return;
  }
  if (Array.isArray(content)) {
    for (const part of content) {
      fill(node, part, components);
    }
  } else if (content.type === 'node') {
    node.addChild(buildNode(content, components));
  } else if (isComponentClass(content.type)) {
    components.push(buildComponent(node, content.type, content.props));
  } else {
    // The result goes into the same node, so a block here may give components as well as nodes.
    fill(node, expand(content), components);
  }
}

function expand(element: PrefabElement): PrefabContent {
  const block = element.type as BuildingBlock;
  return block(element.props as never);
}

function isComponentClass(type: PrefabElement['type']): type is ComponentClass {
  // Classes and building blocks are both functions; only the prototype tells them apart.
  return typeof type === 'function' && type.prototype instanceof Component;
}

function applyProps(node: Node, props: NodeProps): void {
  const { size, anchor, scale } = props;
  node.name = props.name ?? '';
  if (anchor) {
    node.setAnchor(anchor[0], anchor[1]);
  }
  if (size === 'full') {
    // Prefabs start with the window's size, since screens are filled before a parent sets it.
    node.setSize(screen.visibleSize.width, screen.visibleSize.height);
    node.addComponent(Align).stretch();
  } else if (size) {
    node.setSize(size[0], size[1]);
  }
  // With only x given as 5, the node goes to (5, 0).
  if (props.x || props.y) {
    node.setPosition(props.x ?? 0, props.y ?? 0);
  }
  // Tested by type, so that a scale of 0 counts too.
  if (typeof scale === 'number') {
    node.scale = scale;
  } else if (scale) {
    node.scaleX = scale[0];
    node.scaleY = scale[1];
  }
  if (props.angle) {
    node.angle = props.angle;
  }
  // `??` keeps an opacity of 0, the colour black and an `active` of false, which `||` would
  // replace.
  node.opacity = props.opacity ?? 255;
  node.color = props.color ?? 0xffffff;
  node.zIndex = props.z ?? 0;
  node.active = props.active ?? true;
}

function buildComponent(
  node: Node,
  type: ComponentClass,
  props: PrefabElement['props'],
): Component {
  const component = node.addComponent(type);
  const fields = component as unknown as Record<string, unknown>;
  for (const [name, value] of Object.entries(props)) {
    const field = fields[name];
    // A field that starts as a reference takes the written value as its path and keeps the type it
    // looks for; other fields take the value itself.
    fields[name] = field instanceof Reference ? withPath(field, value) : value;
  }
  return component;
}

/** A reference whose path, or list of paths, the prefab has given. */
function withPath(reference: Reference, path: unknown): Reference | Reference[] {
  // Each path in a list becomes a required reference of its own, while a single path keeps its
  // kind, so an optional one stays optional.
  return Array.isArray(path)
    ? path.map((one) => new Reference(reference.type, one, 'one'))
    : new Reference(reference.type, String(path), reference.kind);
}

function fillReferences(component: Component, root: Node): void {
  const fields = component as unknown as Record<string, unknown>;
  const find = (reference: Reference, name: string) => resolve(component, reference, name, root);
  for (const [name, value] of Object.entries(fields)) {
    if (value instanceof Reference) {
      // A "several" still standing here was given no list of paths, so it ends up empty.
      fields[name] = value.kind === 'several' ? [] : find(value, name);
    } else if (Array.isArray(value) && value[0] instanceof Reference) {
      fields[name] = value.map((reference) => find(reference, name));
    } else if (value === NO_PREFAB) {
      report(root, component, name, 'is given no prefab');
    }
  }
}

function resolve(component: Component, reference: Reference, field: string, root: Node): unknown {
  const { type, path, kind } = reference;
  // Without a path the field's own name is sought below the component's node: `_title` finds a
  // node named "title".
  const node =
    path === undefined ? findByName(component.node, field) : findByPath(component.node, path);
  const found = node && (isNodeType(type) ? node : node.getComponent(type));
  // An optional reference may stay empty without a report.
  if (found || kind === 'optional') {
    return found;
  }
  report(root, component, field, `finds no ${type.name} at "${path ?? field}"`);
  return standIn(type);
}

function report(root: Node, component: Component, field: string, fault: string): void {
  prefabFaults.report(`Prefab "${root.name}": ${component.constructor.name}.${field} ${fault}`);
}

function findByPath(node: Node, path: string): Node | null {
  return path === '' || path === '.' ? node : node.find(path);
}

function findByName(node: Node, field: string): Node | null {
  const name = field.replace(/^_/, '');
  // Depth first: a match deep inside an earlier child wins over a later child of this node. The
  // starting node itself is not tested.
  for (const child of node.children) {
    const found = child.name === name ? child : findByName(child, name);
    if (found) {
      return found;
    }
  }
  return null;
}

/** Lets a screen with a fault go on: what it does with the missing part is simply not seen. */
function standIn(type: RefTarget): Node | Component {
  // It gets no parent, so it stays outside the tree.
  const node = new Node('missing');
  return isNodeType(type) ? node : node.addComponent(type as ComponentClass);
}

function isNodeType(type: RefTarget): type is typeof Node {
  return type === Node;
}

function copyState(from: Node, to: Node): void {
  to.name = from.name;
  to.setAnchor(from.anchorX, from.anchorY);
  to.setSize(from.width, from.height);
  to.setPosition(from.x, from.y);
  to.scaleX = from.scaleX;
  to.scaleY = from.scaleY;
  to.angle = from.angle;
  to.opacity = from.opacity;
  to.color = from.color;
  to.active = from.active;
  from.components.forEach((component, index) => {
    // Both lists were built from the same element, so places match; a component added later has no
    // partner and is skipped.
    to.components[index]?.copyFrom?.(component);
  });
  from.children.forEach((child, index) => {
    // A child whose partner has another name, or none, is passed over with all below it.
    if (to.children[index]?.name === child.name) {
      copyState(child, to.children[index]);
    }
  });
}
