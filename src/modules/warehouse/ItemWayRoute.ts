import type { SWEEP_POP_TYPE } from '@/core/enum/TypeEnum';

/** A way to an item that leads to no enemy who drops it. */
export interface ItemWayRoute {
  type: SWEEP_POP_TYPE;
  /** The item, or the material of an elite chapter. */
  id: number;
  /** What it costs in merit, and its name in the question. */
  cost?: number;
  name?: string;
}
