/*
 * Draws the head that the tips of worn things share and sets the order of the steps. init settles
 * on a record, onLoad writes the head from it and then passes the same record to the subclass's
 * show. Name, colour and icon are looked up by id, while level and required level come from the
 * record.
 */
import { EquipmentData } from '@/cache/equipment/EquipmentData';
import { UIItem } from '@/core/common/UIItem';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { Label, RichText, ref } from '@/engine';
import { getCostInfo } from '@/static_data/costInfo';
import { itemOf } from '@/static_data/itemOf';
import { getText } from '@/utils/getText';
import { richName, richValue } from './richValue';
import { TipPicture } from './TipPicture';

/** The tip of something that a general wears: one that the player has, or one fresh from the table. */
export abstract class OwnedItemTip extends UIItem {
  private _picture = ref(TipPicture, 'head');
  private _resName = ref(RichText, 'head/lines/res_name');
  private _limit = ref(Label, 'head/lines/limit');

  private _equipData: EquipmentData | null = null;

  override init(_type: REWARD_GOODS_TYPE, id: number, _num: number, record?: EquipmentData): void {
    // A given record wins; otherwise one is made from the id. The type is ignored, since the head
    // is looked up as EQUIPMENT in either case.
    this._equipData = record ?? EquipmentData.ofKind(Number(id));
  }

  override onLoad(): void {
    super.onLoad();
    if (this._equipData) {
      this._showHead(this._equipData);
      this.show(this._equipData);
    }
  }

  /** For subclasses: what stands below the head. */
  protected abstract show(item: EquipmentData): void;

  /**
   * The result is appended to the name: level 35 adds +35, level 0 adds nothing. FlagTipsItem
   * overrides this.
   */
  protected writeLevel(level: number): string {
    return level > 0 ? richValue(` +${level}`) : '';
  }

  private _showHead({ id, level, needLvl }: EquipmentData): void {
    const { EQUIPMENT } = REWARD_GOODS_TYPE;
    const { name, color, icon } = getCostInfo(EQUIPMENT, id);
    this._picture.show(icon, itemOf(EQUIPMENT, id)?.qualityType);
    this._resName.text = richName(name, color) + this.writeLevel(level);
    this._limit.text = `${getText('lk.tech.name3')}  Lv${needLvl}`;
  }
}
