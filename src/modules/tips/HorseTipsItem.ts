/*
 * Draws a horse's tip for a given number of stars. init stores id and stars; onLoad parses the
 * table row into a HorseData and takes all that it shows of the horse from there. The attributes
 * at that star go to fixed labels, and the extra ones are joined into a single text.
 */
import { UIItem } from '@/core/common/UIItem';
import { Label, RichText, ref } from '@/engine';
import { HorseData } from '@/static_data/HorseData';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { QUALITY_INK, StarRating } from '@/theme';
import { levelText } from '@/utils/levelText';
import { effectLine } from './effectLine';
import { richName } from './richValue';
import { TipPicture } from './TipPicture';

/**
 * The order is binding: position plus 1 is the effect type, so phy_atk is 1 and tac_def is 6.
 */
const ATTRIBUTES = ['phy_atk', 'phy_def', 'int_atk', 'int_def', 'tac_atk', 'tac_def'];

/** Tip for a horse with its stars. */
export class HorseTipsItem extends UIItem {
  private _picture = ref(TipPicture, 'head');
  private _resName = ref(RichText, 'head/lines/res_name');
  private _horselevel = ref(Label, 'head/lines/horse_level');
  private _stars = ref(StarRating, 'blood/stars');
  /** Labels in the order of the effect types, from 1. */
  private _attributes = ATTRIBUTES.map((name) => ref(RichText, `attributes/${name}`));
  private _rate = ref(RichText, 'rate_node');

  private _ident = 0;
  private _starLv = 0;

  override init(ident: number, starLv = 0): void {
    this._ident = ident;
    this._starLv = starLv;
  }

  override onLoad(): void {
    super.onLoad();
    const row = StaticData.instance.horseJson.getItemById(this._ident);
    if (!row) {
      return;
    }
    const horse = new HorseData();
    horse.parse(row);
    const color = QUALITY_INK[horse.qualityType];
    this._picture.show(picturePath(horse.icon), horse.qualityType);
    this._resName.text = richName(horse.name, color);
    // Written one higher than the stored level, so 0 is shown as 1.
    this._horselevel.text = levelText(horse.level + 1);
    this._stars.value = this._starLv;
    // The list may hold at most six values, one for each label in _attributes; a seventh would
    // find no label.
    for (const [index, value] of horse.getAttrListByStar(this._starLv).entries()) {
      this._attributes[index].text = effectLine(index + 1, value);
    }
    const effects = horse.extendAttr.map(({ effectType, value }) => effectLine(effectType, value));
    this._rate.text = effects.join('\n');
  }
}
