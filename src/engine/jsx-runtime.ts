import type { Component, ComponentClass } from './Component';
import type { Node } from './Node';

/** A prefab's tree as its file writes it down: nodes, components on them, and building blocks of both. */
export interface PrefabElement {
  type: 'node' | ComponentClass | BuildingBlock;
  props: Record<string, unknown> & { children?: PrefabContent };
}

export type BuildingBlock = (props: never) => PrefabContent;
export type PrefabContent = PrefabElement | PrefabContent[] | null | undefined | false;

export interface NodeProps {
  name?: string;
  x?: number;
  y?: number;
  /** "full" follows the size of the parent. */
  size?: readonly [width: number, height: number] | 'full';
  anchor?: readonly [x: number, y: number];
  scale?: number | readonly [x: number, y: number];
  angle?: number;
  opacity?: number;
  color?: number;
  z?: number;
  active?: boolean;
  children?: PrefabContent;
}

/** Value of a field in a prefab: a path for a node or component, else the value itself. */
type Written<Value> = [NonNullable<Value>] extends [Node | Component]
  ? string
  : [NonNullable<Value>] extends [(Node | Component)[]]
    ? readonly string[]
    : Value;

type FieldsOf<T> = {
  [K in keyof T as K extends Exclude<keyof Component, 'enabled'>
    ? never
    : T[K] extends (...args: never[]) => unknown
      ? never
      : K]?: Written<T[K]>;
};

export namespace JSX {
  export type Element = PrefabElement;
  export type ElementType = 'node' | ComponentClass | BuildingBlock;
  export interface ElementChildrenAttribute {
    children: unknown;
  }
  export interface IntrinsicElements {
    node: NodeProps;
  }
  export type LibraryManagedAttributes<C, P> = C extends new () => infer T
    ? T extends Component
      ? FieldsOf<T>
      : P
    : P;
}

export function jsx(type: PrefabElement['type'], props: PrefabElement['props']): PrefabElement {
  return { type, props };
}

export { jsx as jsxDEV, jsx as jsxs };

export function Fragment({ children }: { children?: PrefabContent }): PrefabContent {
  return children;
}
