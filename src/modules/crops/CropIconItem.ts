import { UIItem } from '@/core/common/UIItem';
import { Label, Node, Picture, ref } from '@/engine';

/** The emblem of a corps: the picture of its level, and on it the first character of its name. */
export class CropIconItem extends UIItem {
  private _picture = ref(Picture, 'icon');
  private _letter = ref(Label, 'letter');
  private _border = ref(Node, 'border_line');

  private _name: string | null = null;

  /** The whole name; only its first character is seen. */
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

  /** The path of the picture; nothing takes it away. */
  set icon(path: string | null) {
    this._picture.path = path ?? '';
  }
}

/** A character may take two units. */
export const firstOf = (name: string): string => Array.from(name)[0] ?? '';
