import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { VexaPath } from '@/config/VexaPath';
import { CommonConfig } from '@/core/config/CommonConfig';
import { EventEnum } from '@/core/enum/EventEnum';
import { HEAD_MODULE_TYPE } from '@/core/enum/ItemEnum';
import { Label, type Node, ref, Sprite } from '@/engine';
import type { GeneralData, GeneralHolder } from '@/static_data/GeneralData';
import { StaticData } from '@/static_data/StaticData';
import { QUALITY_INK } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { levelText } from '@/utils/levelText';
import { type PlaceData, PlaceItem } from './PlaceItem';
import { Troop } from './Troop';
import { takeOut } from './takeOut';

export interface GeneralPlaceData extends PlaceData {
  general_id?: number;
}

const ALONE = 0xc9d4db;
const HELPED = 0x17e47d;

/** A place of a formation with its general, his soldiers, and what the confidant behind him does for him. */
export class GeneralFormationGeneralItem
  extends PlaceItem<GeneralPlaceData>
  implements GeneralHolder
{
  private _spIcon = ref(Sprite, 'haveNode/headNode/spIcon');
  private _spQuality = ref(Sprite, 'haveNode/headNode/spQuality');
  private _lbName = ref(Label, 'haveNode/headNode/lbName');
  private _beautyLb = ref(Label, 'haveNode/headNode/beautyLb');
  private _troop = ref(Troop, 'haveNode/troop');

  private readonly _moduleType = HEAD_MODULE_TYPE.GENERAL_FORMATION;

  get general_data(): GeneralData | null {
    return Account.get().role.general.getGeneralById(this.itemData?.general_id ?? 0) ?? null;
  }

  updateGeneraInfo(general_id: number): void {
    if (!this.itemData) {
      return;
    }
    this.itemData.general_id = general_id;
    const general = this.general_data;
    const row = general?.general_json;
    if (!general || !row) {
      this.downGeneral();
      return;
    }
    this._headNode.active = true;
    this._lbName.text = general.name;
    this._lbName.node.color = QUALITY_INK[row.qualityType];
    showAsyncImage(this._spIcon, general.generalIconFile);
    showAsyncImage(this._spQuality, VexaPath.GENERAL_QUALITY_COMMON + row.qualityType);
    this._troop.show(general_id, general.fighterId);
    this._updateBeautyInfo();
  }

  downGeneral(): void {
    this._headNode.active = false;
    this._troop.leave();
  }

  protected override showMember({ general_id }: GeneralPlaceData): void {
    if (general_id) {
      this.updateGeneraInfo(general_id);
    } else {
      this.downGeneral();
    }
  }

  protected override get memberNodes(): readonly Node[] {
    return [...super.memberNodes, this._troop.node];
  }

  override get isFilled(): boolean {
    return Boolean(this.itemData?.general_id);
  }

  protected override announceSelection(): void {
    EventCenter.instance.emit(
      EventEnum.GENERAL_FORMATION_LOCATION_SELECT,
      { select_com: this },
      this._moduleType,
    );
  }

  protected override announceDrag(): void {
    EventCenter.instance.emit(EventEnum.GENERAL_HEAD_MOVE_ID, {
      general_id: this.itemData?.general_id ?? 0,
      is_list: false,
    });
  }

  protected override sendOff(): void {
    const { formation_id = 0, general_id = 0 } = this.itemData ?? {};
    takeOut(formation_id, general_id);
  }

  /**
   * Shows the bonus of the confidant at the same place; before there are any, the general's level.
   */
  private _updateBeautyInfo(): void {
    const { level, formation, confidant, child } = Account.get().role;
    if (level < CommonConfig.CONFIDANT_LIMIT) {
      this._beautyLb.text = levelText(this.general_data?.level ?? 1);
      this._beautyLb.node.color = ALONE;
      return;
    }
    const { formation_id = 0, location = 0 } = this.itemData ?? {};
    if (!formation.beautyFormationList) {
      return;
    }
    const id = formation.beautyFormationList.get(formation_id)?.beauties.get(location);
    if (!id) {
      this._beautyLb.text = getText('general.formation.tip.0');
      this._beautyLb.node.color = ALONE;
      return;
    }
    const beauty = confidant.getConfidantsSort().find((one) => one.id === id);
    if (beauty) {
      const { attrType, dearLv, effectAddRate } = beauty;
      this._beautyLb.text =
        StaticData.instance.types.getEffectTypeDisplay(attrType) +
        child.getFormationValueStr(dearLv, effectAddRate);
      this._beautyLb.node.color = HELPED;
    }
  }
}
