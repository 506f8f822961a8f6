/** A picture that code paints: its size in design pixels and how to paint it. */
export interface Drawing {
  width: number;
  height: number;
  /** Insets of the border that keeps its size when the picture is stretched: left, top, right, bottom. */
  slice?: readonly [number, number, number, number];
  /** Paints with the upper left corner at 0, 0 and y running down; the pen is already scaled. */
  paint(pen: CanvasRenderingContext2D): void;
}

/** Serves the pictures for which there is no file; asked by the path without extension. */
export interface DrawingSource {
  picture(path: string): Drawing | undefined;
  /** The frames of an atlas in their order, by frame name. */
  atlas(path: string): Record<string, Drawing> | undefined;
  /** Data that stands beside an atlas, such as its action list. */
  json(path: string): unknown;
}
