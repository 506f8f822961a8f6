import type { Component, ComponentType } from './Component';
import type { PrefabElement } from './jsx-runtime';
import type { Node } from './Node';

export type RefTarget = typeof Node | ComponentType;

/** Stands in a component's field until the prefab is complete and the node or component can be found. */
export class Reference {
  constructor(
    readonly type: RefTarget,
    readonly path: string | undefined,
    readonly kind: 'one' | 'optional' | 'several',
  ) {}
}

/**
 * Declares a field that holds a node or a component of the prefab; it is filled before `init` and `onLoad`.
 *
 *     title = ref(Label, 'panel/title');  // by its path from the component's node
 *     btnSure = ref(Button);              // the node of that name, however deep; or a path given by the prefab:
 *     <MessageBoxView btnSure="panel/btn_sure" />
 */
export function ref(type: typeof Node, path?: string): Node;
export function ref<T extends Component>(type: ComponentType<T>, path?: string): T;
export function ref(type: RefTarget, path?: string): unknown {
  return new Reference(type, path, 'one');
}

/** A field that not every prefab of the class fills. */
export function optionalRef(type: typeof Node, path?: string): Node | null;
export function optionalRef<T extends Component>(type: ComponentType<T>, path?: string): T | null;
export function optionalRef(type: RefTarget, path?: string): unknown {
  return new Reference(type, path, 'optional');
}

/** A field that holds several, whose paths the prefab gives as a list. */
export function refs(type: typeof Node): Node[];
export function refs<T extends Component>(type: ComponentType<T>): T[];
export function refs(type: RefTarget): unknown {
  return new Reference(type, undefined, 'several');
}

/** Value of a field without a prefab: a node that shows nothing. */
export const NO_PREFAB: PrefabElement = { type: 'node', props: { name: 'missing' } };

/**
 * Declares a field for a prefab of which the component makes copies.
 *
 *     _rowPrefab = prefabRef();
 *     <RankView _rowPrefab={row} />
 */
export function prefabRef(): PrefabElement {
  return NO_PREFAB;
}
