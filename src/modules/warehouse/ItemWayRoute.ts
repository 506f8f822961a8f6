import type { SWEEP_POP_TYPE } from '@/core/enum/TypeEnum';

/** A way to an item that leads to no enemy who drops it. */
export interface ItemWayRoute {
  type: SWEEP_POP_TYPE;
  /** The item, or the material of an elite chapter. */
  id: number;
  /** Price in merit, with its name for the question. */
  cost?: number;
  name?: string;
}
