import { Component, type Node, ScrollView } from '@/engine';

const SHORTEST = 28;

/** Shows in a list's right edge which part of its contents is seen; hidden while all of it is. */
export class KitScrollBar extends Component {
  private _list: ScrollView | null = null;
  private _thumb: Node | null = null;

  override onLoad(): void {
    this._list = this.node.parent?.getComponent(ScrollView) ?? null;
    this._thumb = this.node.find('thumb');
  }

  override update(): void {
    const { node, _list: list, _thumb: thumb } = this;
    if (!list || !thumb) {
      return;
    }
    const track = node.height;
    const hidden = list.maxOffset.y;
    node.opacity = hidden > 0 ? 255 : 0;
    if (hidden > 0) {
      const share = Math.max(0, Math.min(1, list.offset.y / hidden));
      thumb.height = Math.max(SHORTEST, (track * track) / (track + hidden));
      thumb.y = (track - thumb.height) * (0.5 - share);
    }
  }
}
