import { Component, type Node } from '@/engine';
import { type Box, boxContains, boxUnion } from '@/engine/Point';

/** Makes the words below a round button or a sign part of what can be pressed. */
export class CaptionTouch extends Component {
  /** The name of the words' node. */
  label = 'label';

  override onLoad(): void {
    const caption = this.node.find(this.label);
    if (caption) {
      this.node.touchArea = (point) => boxContains(this._areaWith(caption), point);
    }
  }

  private _areaWith(caption: Node): Box {
    const { width, height, anchorX, anchorY } = this.node;
    const own = { x: -width * anchorX, y: -height * anchorY, width, height };
    return caption.active ? boxUnion(own, caption.box) : own;
  }
}
