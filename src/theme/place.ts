import type { NodeProps } from '@/engine/jsx-runtime';

/** Where a building block stands, and under which name. */
export type Place = Omit<NodeProps, 'size' | 'color' | 'children'>;
export type Size = readonly [width: number, height: number];

/** So far boards at a side of the window go on beyond it: a phone's notch moves them inwards. */
export const BELOW_NOTCH = 120;
