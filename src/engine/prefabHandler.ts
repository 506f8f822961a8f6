import type { Component } from './Component';
import type { Node } from './Node';

/**
 * Name of the method that handles a widget's event: "onSure", or "onTab:2" to pass the text "2" as
 * well. It belongs to the nearest component up the tree that has it, starting at the widget's own
 * node.
 */
export type PrefabHandler = string;

export function callPrefabHandler(node: Node, handler: PrefabHandler, event: unknown): void {
  if (handler === '') {
    return;
  }
  const { name, text } = parse(handler);
  const owner = findOwner(node, name);
  if (owner && hasMethod(owner, name)) {
    owner[name](event, text);
  } else {
    console.error(`"${node.name}" calls "${handler}", which no component round it has`);
  }
}

/** The handlers below this node for which no component has the method: what the check of all prefabs asks. */
export function missingHandlers(root: Node): string[] {
  const faults: string[] = [];
  const visit = (node: Node) => {
    for (const component of node.components) {
      for (const handler of component.prefabHandlers?.() ?? []) {
        if (handler !== '' && !findOwner(node, parse(handler).name)) {
          faults.push(`${component.constructor.name} on "${node.name}" calls "${handler}"`);
        }
      }
    }
    node.children.forEach(visit);
  };
  visit(root);
  return faults;
}

function parse(handler: PrefabHandler): { name: string; text: string } {
  const colon = handler.indexOf(':');
  return colon < 0
    ? { name: handler, text: '' }
    : { name: handler.slice(0, colon), text: handler.slice(colon + 1) };
}

function findOwner(start: Node, name: string): Component | null {
  for (let node: Node | null = start; node; node = node.parent) {
    const owner = node.components.find((component) => hasMethod(component, name));
    if (owner) {
      return owner;
    }
  }
  return null;
}

/** Whether a method whose name only a prefab or a text knows can be called. */
export function hasMethod(
  component: Component,
  name: string,
): component is Component & Record<string, (event: unknown, text?: string) => void> {
  return typeof Reflect.get(component, name) === 'function';
}
