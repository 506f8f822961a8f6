/*
 * Draws the head of a tip for a row of the women table and leaves the lines of gains to
 * subclasses. init only stores the id and the level, and onLoad reads them, so init has to come
 * first. After name, picture and level, onLoad spreads the strings from _gainsOf over the labels
 * in _effects.
 */
import { UIItem } from '@/core/common/UIItem';
import { CONFIDANT_ICON_TYPE } from '@/core/enum/ConfidantEnum';
import { Label, RichText, ref, refs } from '@/engine';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import type { WomanRow } from '@/static_data/WomenJson';
import { getText } from '@/utils/getText';
import { richName } from './richValue';
import { TipPicture } from './TipPicture';

const NAME_COLOR = 0xb69cfe;
const NAME_COLORS: Partial<Record<number, number>> = {
  [CONFIDANT_ICON_TYPE.TYPE_2]: 0xd1db2d,
  [CONFIDANT_ICON_TYPE.TYPE_3]: 0xff0707,
};

/** A tip about a lady at a level of favour. */
export abstract class ConfidantTipsItem extends UIItem {
  /**
   * Open to subclasses, because WifeTipsItem maps over it to make one gain for each label.
   */
  _effects = refs(RichText);

  private _picture = ref(TipPicture, 'head');
  private _resName = ref(RichText, 'head/lines/res_name');
  private _loveLevel = ref(Label, 'head/lines/love_level');

  private _ident = 0;
  private _lv = 0;

  override init(ident: number, level: number): void {
    this._ident = ident;
    this._lv = level;
  }

  override onLoad(): void {
    super.onLoad();
    const row = StaticData.instance.womenJson.getItemById(this._ident);
    if (!row) {
      return;
    }
    this._resName.text = richName(row.name, NAME_COLORS[row.iconType] ?? NAME_COLOR);
    this._picture.show(picturePath(row.icon));
    this._loveLevel.text = `${getText('wifeandson.lovelevel')}  ${this._lv}`;
    const gains = this._gainsOf(row, this._lv);
    // Labels beyond the last gain are emptied, and gains beyond the last label are dropped.
    for (const [index, line] of this._effects.entries()) {
      line.text = gains[index] ?? '';
    }
  }

  /** Bonuses at that level, a line for each effect. */
  protected abstract _gainsOf(row: WomanRow, level: number): string[];
}
