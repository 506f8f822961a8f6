/*
 * Fills one flag cell in two ways: init takes a flag that somebody got, initNormal only an ident
 * from the tables. Both pass through _show for the picture and name, and through _explain for the
 * tip. They differ in the height of the name, the owner's labels and the parameters of the tip.
 */
import { EquipmentData } from '@/cache/equipment/EquipmentData';
import { FlagEffectData } from '@/cache/equipment/FlagEffectData';
import { CommonTips } from '@/core/common/CommonTips';
import { UIItem } from '@/core/common/UIItem';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { Label, ref, Sprite } from '@/engine';
import type { CrossBattleFlagDroped } from '@/network/protocol/ProtocolCrossBattle';
import { getCostInfo } from '@/static_data/costInfo';
import { StaticData } from '@/static_data/StaticData';
import { KitSprite } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { StaticDataUtil } from '@/utils/StaticDataUtil';

const { EQUIPMENT } = REWARD_GOODS_TYPE;
/** Height of the name, with and without an owner below it. */
const NAME_Y = { owned: 24, free: 0 };

/** A battle flag that has fallen to somebody, or that can fall. A tap explains it. */
export class DropFlagItem extends UIItem {
  private _cell = ref(KitSprite, 'cell');
  private _flagIcon = ref(Sprite, 'flag_icon');
  private _flagName = ref(Label, 'flag_name');
  private _serverName = ref(Label, 'server_name');
  private _memberName = ref(Label, 'member_name');

  /**
   * Null until onLoad; a flag filled before that gets its picture and name, but no tip.
   */
  private _tips: CommonTips | null = null;

  override onLoad(): void {
    super.onLoad();
    this._tips = this.node.addComponent(CommonTips);
  }

  override init(drop: CrossBattleFlagDroped): void {
    this._serverName.text = `[${drop.serverName}]`;
    this._memberName.text = drop.name;
    this._show(drop.eqid, NAME_Y.owned);
    // The equipment with its effects is built only when the tip asks for its parameters, not for
    // each flag shown.
    this._explain(drop.eqid, () => [EQUIPMENT, drop.eqid, 0, flagOf(drop)]);
  }

  /** A flag of the table, without effects of its own. */
  initNormal(ident: number): void {
    // The labels for server and member are not touched here, so they keep what they held before.
    this._show(ident, NAME_Y.free);
    this._explain(ident, () => [EQUIPMENT, ident, 1]);
  }

  private _show(ident: number, nameY: number): void {
    const { name, icon, color } = getCostInfo(EQUIPMENT, ident);
    // An ident without a row in the equipment table counts as quality 0 and gets the cell
    // "ui/kit/cells/0".
    const { qualityType = 0 } = StaticData.instance.equipment.getItemById(ident) ?? {};
    this._cell.part = `ui/kit/cells/${qualityType}`;
    this._flagName.text = name;
    this._flagName.node.color = color;
    this._flagName.node.y = nameY;
    showAsyncImage(this._flagIcon, icon);
  }

  private _explain(ident: number, params: () => unknown[]): void {
    const path = StaticDataUtil.getTipsPfb(EQUIPMENT, ident);
    if (this._tips) {
      // Both functions are replaced together, so that the path and the parameters always speak of
      // the same flag.
      this._tips.pfbFun = () => path;
      this._tips.paramFun = params;
    }
  }
}

/** The flag with the effects that it has rolled. */
function flagOf({ eqid, effects }: CrossBattleFlagDroped): EquipmentData {
  const flag = EquipmentData.ofKind(eqid);
  // One effect for each record, in the order of the answer; a drop without records gives an empty
  // list.
  flag.flagEffects = effects.map((record) => {
    const effect = new FlagEffectData();
    effect.updateFlagInfo(record);
    return effect;
  });
  return flag;
}
