/*
 * Copies the fields of a stone into the labels and picture of its panel, overwriting those of the
 * stone shown before.
 */
import { UIItem } from '@/core/common/UIItem';
import { Label, ref, Sprite } from '@/engine';
import { picturePath } from '@/static_data/picturePath';
import { showAsyncImage } from '@/utils/asyncPictures';

export interface StoneInfo {
  icon: string;
  name: string;
  level: number;
  Content: readonly { content: string }[];
}

/** Describes a stone: picture, name, level and what it does. */
export class CommonStoneInfoUI extends UIItem {
  private _spIcon = ref(Sprite, 'iconNode/spIcon');
  private _lbName = ref(Label, 'nodeAttr1/lbVal');
  private _lbLevel = ref(Label, 'nodeAttr2/lbVal');
  private _lbDes = ref(Label, 'lbDes');

  updateStampInfo({ icon, name, level, Content }: StoneInfo): void {
    showAsyncImage(this._spIcon, picturePath(icon));
    this._lbName.text = name;
    this._lbLevel.text = level;
    // Just the first entry of `Content` is shown. An empty list clears the label, so the text of
    // the previous stone does not stay.
    this._lbDes.text = Content[0]?.content ?? '';
  }
}
