import type { NodeProps } from '@/engine/jsx-runtime';

/** Where a building block stands, and under which name. */
export type Place = Omit<NodeProps, 'size' | 'color' | 'children'>;
export type Size = readonly [width: number, height: number];
