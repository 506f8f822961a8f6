import { EquipmentData } from '@/cache/EquipmentData';
import type { FlagEffectData } from '@/cache/FlagEffectData';
import { UIItem } from '@/core/common/UIItem';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { cloneNode, Label, Node, RichText, ref } from '@/engine';
import { itemOf } from '@/static_data/itemOf';
import { getText } from '@/utils/getText';
import { StaticDataUtil } from '@/utils/StaticDataUtil';
import { richName, richValue } from './richValue';
import { TipPicture } from './TipPicture';

/** The tip of a battle flag, with its effects. */
export class FlagTipsItem extends UIItem {
  private _picture = ref(TipPicture, 'head');
  private _resName = ref(RichText, 'head/lines/res_name');
  private _limit = ref(Label, 'head/lines/limit');
  private _mainAtt = ref(RichText, 'attributes/main_att');
  /** The first effect; the others are copies of it. */
  private _extraAtt = ref(RichText, 'attributes/extra_att');
  private _flagEffectParent = ref(Node, 'attributes');

  private _equipData: EquipmentData | null = null;

  override init(_type: REWARD_GOODS_TYPE, id: number, _num: number, record?: EquipmentData): void {
    this._equipData = record ?? EquipmentData.ofKind(Number(id));
  }

  override onLoad(): void {
    super.onLoad();
    if (this._equipData) {
      this._showFlag(this._equipData);
      this._showEffects(this._equipData.flagEffects);
    }
  }

  private _showFlag({ id, level, needLvl, effectName, effectCurVal }: EquipmentData): void {
    const { EQUIPMENT } = REWARD_GOODS_TYPE;
    const { name, color, icon } = StaticDataUtil.getCostInfo(EQUIPMENT, id);
    this._resName.text = richName(name, color) + richValue(` +${level}`);
    this._picture.show(icon, itemOf(EQUIPMENT, id)?.qualityType);
    this._limit.text = `${getText('lk.tech.name3')}  Lv${needLvl}`;
    this._mainAtt.text = effectName + richValue(`  +${effectCurVal}`);
  }

  private _showEffects([first, ...others]: readonly FlagEffectData[]): void {
    if (!first) {
      return;
    }
    this._extraAtt.text = describe(first);
    for (const effect of others) {
      const line = cloneNode(this._extraAtt.node);
      const text = line.getComponent(RichText);
      if (text) {
        text.text = describe(effect);
      }
      this._flagEffectParent.addChild(line);
    }
  }
}

function describe({ effectName, effectRegulation, effectVal }: FlagEffectData): string {
  // 0.29 is a little less than that on its way from the server.
  const percent = Math.trunc(Math.round(effectVal * 100_000) / 1000);
  return effectName + richValue(`  ${effectRegulation}${percent}%`);
}
