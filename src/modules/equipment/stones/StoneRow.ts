import { shine } from '@/core/common/shine';
import { UIItem } from '@/core/common/UIItem';
import { Label, Picture, ref } from '@/engine';
import type { AttrStoneRow } from '@/static_data/AttrStoneData';
import { picturePath } from '@/static_data/picturePath';
import { INK, KitSprite, QUALITY_INK } from '@/theme';
import { inShort } from '@/utils/inShort';

/** A stone, and how many of it the player has. */
interface Stock {
  stone: AttrStoneRow;
  count: number;
}

/** A kind of stones: the one that is chosen, and what some of it become. */
export class StoneRow extends UIItem {
  private _quality = ref(KitSprite, 'left/frame/quality');
  private _icon = ref(Picture, 'left/frame/icon');
  private _name = ref(Label, 'left/name');
  private _haveValue = ref(Label, 'haveValue');
  private _nextQuality = ref(KitSprite, 'next/quality');
  private _nextIcon = ref(Picture, 'next/icon');
  private _nextNum = ref(Label, 'next/num');

  private _next: Stock | null = null;

  /** The greater stone shines when there is more of it than before. */
  show({ stone, count }: Stock, next: Stock | null): void {
    this._quality.part = `ui/kit/cells/${stone.qualityType}`;
    this._icon.path = picturePath(stone.icon);
    this._name.text = stone.name;
    this._name.node.color = QUALITY_INK[stone.qualityType];
    this._haveValue.text = `${inShort(count)}/${stone.compNum}`;
    this._haveValue.node.color = count < stone.compNum ? INK.loss : INK.gain;
    this._nextQuality.part = `ui/kit/cells/${next?.stone.qualityType ?? 0}`;
    this._nextIcon.path = picturePath(next?.stone.icon);
    this._nextNum.text = next ? inShort(next.count) : '';
    if (next && next.stone === this._next?.stone && next.count > this._next.count) {
      shine(this._nextIcon.node);
    }
    this._next = next;
  }
}
