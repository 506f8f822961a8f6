import { UIItem } from '@/core/common/UIItem';
import { addCopy, Button, Node, type PrefabElement, RichText, ref, type Size } from '@/engine';
import { KitSprite } from '@/theme';
import type { KitPath } from '@/theme/kit';
import { StringUtil } from '@/utils/StringUtil';

/** The frame of many pop-ups, which put their contents into its middle and its foot. */
export class CommonFirstUIItem extends UIItem {
  _title = ref(RichText, 'bg/title_parent/title');
  _midParent = ref(Node, 'bg/mid_parent');
  _bottomParent = ref(Node, 'bg/bottom_parent');
  _closeBtn = ref(Button, 'bg/close_btn');

  closeFun: (() => void) | null = null;

  private _bg = ref(Node, 'bg');

  set title(text: string) {
    this._title.text = StringUtil.richOutLine(text);
  }

  /** Part of the interface that serves as a frame, such as one for pictures in place of a board. */
  set board(part: KitPath) {
    const board = this._bg.getComponent(KitSprite);
    if (board) {
      board.part = part;
    }
  }

  /** For titles with a colour of their own. */
  getTitleNode(): RichText {
    return this._title;
  }

  get midParent(): Node {
    return this._midParent;
  }

  get downParent(): Node {
    return this._bottomParent;
  }

  setSize(width: number, height: number): void {
    this._bg.setSize(width, height);
  }

  hideClose(): void {
    this._closeBtn.node.active = false;
  }

  showClose(): void {
    this._closeBtn.node.active = true;
  }

  onCloseClick(): void {
    this.closeFun?.();
  }
}

/** Puts the frame on the ground of a pop-up, as large as that unless told otherwise. */
export function addFrame(
  ground: Node,
  prefab: PrefabElement,
  { width, height }: Size = ground,
): CommonFirstUIItem {
  const frame = addCopy(ground, prefab, CommonFirstUIItem);
  frame.setSize(width, height);
  return frame;
}
