/*
 * Draws one stamp into a panel that other views embed: cell, picture, name and attribute line. The
 * caller hands over the stamp's row and its slot kind together, and each call overwrites what the
 * last one drew.
 */
import { UIView } from '@/core/common/UIView';
import { Label, RichText, ref, Sprite, withCommas } from '@/engine';
import { attributeName, gradeOf, sortName } from '@/modules/etched_house/stampNames';
import { stampPicture } from '@/modules/general/equipment/stamps';
import type { StampRow } from '@/static_data/EtchedJson';
import { KitSprite } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { StringUtil } from '@/utils/StringUtil';

const GAIN = 0x00ff6c;

/** A stamp of the etched house, and the kind of slot that it fits: 1 attack, 2 defence, 3 soldiers. */
export interface StampInfo {
  stamp_data: Partial<StampRow>;
  stamp_type: number;
}

/** Explains one stamp; stands in other screens. */
export class CommonStampInfoUI extends UIView {
  private _quality = ref(KitSprite, 'iconNode');
  private _icon = ref(Sprite, 'iconNode/spIcon');
  private _name = ref(Label, 'nodeAttr1/lbVal');
  private _attribute = ref(RichText, 'nodeAttr2/lbVal');

  updateStampInfo({ stamp_data, stamp_type }: StampInfo): void {
    // The row may be partial, so missing fields fall back to level 0, quality 1 and value 0.
    const { level = 0, quality = 1, value = 0 } = stamp_data;
    // The cell follows the level alone; the quality only enters the name below.
    this._quality.part = `ui/kit/cells/${gradeOf({ level })}`;
    showAsyncImage(this._icon, stampPicture(stamp_data));
    this._name.text = level + sortName(stamp_type, { quality });
    this._attribute.text =
      attributeName(stamp_type) + StringUtil.rich(` +${withCommas(value)}`, GAIN);
  }
}
