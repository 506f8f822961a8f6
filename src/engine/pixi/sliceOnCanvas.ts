import {
  CanvasNineSliceSpritePipe,
  ExtensionType,
  extensions,
  Matrix,
  type NineSliceSprite,
} from 'pixi.js';

/**
 * Draws pictures with borders where a browser has no WebGL. The library takes the borders for pixels of the page,
 * which is finer than the design: they are drawn in the page's pixels, and reduced as a whole.
 */
class FineSlicePipe extends CanvasNineSliceSpritePipe {
  override execute(sprite: NineSliceSprite): void {
    const { frame, orig } = sprite.texture;
    const fineness = frame.width / orig.width;
    const finer = (length: number) => ({ value: length * fineness });
    const reduced = new Matrix(1 / fineness, 0, 0, 1 / fineness, 0, 0);
    super.execute(
      Object.create(sprite, {
        leftWidth: finer(sprite.leftWidth),
        rightWidth: finer(sprite.rightWidth),
        topHeight: finer(sprite.topHeight),
        bottomHeight: finer(sprite.bottomHeight),
        width: finer(sprite.width),
        height: finer(sprite.height),
        groupTransform: { value: sprite.groupTransform.clone().append(reduced) },
      }),
    );
  }
}

const pipe = { type: ExtensionType.CanvasPipes, name: 'nineSliceSprite', ref: FineSlicePipe };
extensions.remove(pipe);
extensions.add(pipe);
