import { UIItem } from '@/core/common/UIItem';
import { Label, Node, Picture, ref } from '@/engine';

/** Emblem of a corps: the picture of its level with the first character of its name. */
export class CropIconItem extends UIItem {
  private _picture = ref(Picture, 'icon');
  private _letter = ref(Label, 'letter');
  private _border = ref(Node, 'border_line');

  private _name: string | null = null;

  /** Name of the corps, of which only the first character is drawn. */
  get cropsIdName(): string | null {
    return this._name;
  }
  set cropsIdName(name: string | null) {
    this._name = name || null;
    this._letter.text = firstOf(name ?? '');
    this._letter.node.active = this._name !== null;
  }

  set isSelect(isSelected: boolean) {
    this._border.active = isSelected;
  }

  /** Path of the picture; null removes it. */
  set icon(path: string | null) {
    this._picture.path = path ?? '';
  }
}

/** First character of a name, which may take two UTF-16 units. */
export const firstOf = (name: string): string => Array.from(name)[0] ?? '';
