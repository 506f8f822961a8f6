/** A picture that code paints: its size in design pixels and how to paint it. */
export interface Drawing {
  width: number;
  height: number;
  /** Insets of the border that keeps its size when the picture is stretched: left, top, right, bottom. */
  slice?: readonly [number, number, number, number];
  /** Whether the picture is seen for a moment only, so that fewer pixels are enough. */
  isFleeting?: boolean;
  /** Pixels for each of the design, where the usual number would be too many. */
  density?: number;
  /** Paints with the upper left corner at 0, 0 and y running down; the pen is already scaled. */
  paint(pen: CanvasRenderingContext2D): void;
}
