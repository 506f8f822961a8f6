import type { NodeProps } from '@/engine/jsx-runtime';

/** Position and name of a building block. */
export type Place = Omit<NodeProps, 'size' | 'color' | 'children'>;
export type Size = readonly [width: number, height: number];

/**
 * Width by which side panels continue beyond the window, since a phone's notch moves them inwards.
 */
export const BELOW_NOTCH = 120;
