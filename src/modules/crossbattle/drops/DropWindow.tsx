/*
 * Wraps a window's content in a dim, a background named "bg", to which DropView adds its frame,
 * and a close button that calls onClose.
 */
import type { PrefabContent } from '@/engine';
import { CloseButton, Dim } from '@/theme';

interface DropWindowProps {
  /**
   * The button sits 12 inside the upper right corner: a width of 800 puts it at x = 388.
   */
  size: readonly [width: number, height: number];
  children: PrefabContent;
}

/** Common parts of all windows with battle flags. */
export const DropWindow = ({ size, children }: DropWindowProps) => (
  <>
    <Dim />
    <node name="bg" size={size} />
    {children}
    <CloseButton name="close" x={size[0] / 2 - 12} y={size[1] / 2 - 12} click="onClose" />
  </>
);
