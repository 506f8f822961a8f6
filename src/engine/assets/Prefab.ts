import { instantiate } from '../instantiate';
import type { PrefabElement } from '../jsx-runtime';
import type { Node } from '../Node';
import { Asset } from './Asset';

/** A tree of nodes and components that can be built any number of times. */
export class Prefab extends Asset {
  static override readonly typeName = 'Prefab';

  constructor(
    name: string,
    readonly element: PrefabElement,
  ) {
    super(name);
  }

  instantiate(): Node {
    return instantiate(this.element);
  }
}
