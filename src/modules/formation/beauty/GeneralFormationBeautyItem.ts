/*
 * Draws one place of the confidants' formation and reports taps and drags on it through events.
 * Whether the place is filled, what is drawn and whether a drag can start all depend on _beauty,
 * which looks up the id of the place's data among the player's confidants.
 */
import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { VexaPath } from '@/config/VexaPath';
import { EventEnum } from '@/core/enum/EventEnum';
import { Label, type Node, ref, Sprite } from '@/engine';
import type { ConfidantData } from '@/static_data/ConfidantData';
import { pictureName } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { type PlaceData, PlaceItem } from '../PlaceItem';

/**
 * The id is undefined when the formation has no entry for this place.
 */
export interface BeautyPlaceData extends PlaceData {
  beauty_id?: number;
}

/** A place of a formation with its confidant, and what she does for the general who fights there. */
export class GeneralFormationBeautyItem extends PlaceItem<BeautyPlaceData> {
  private _lady = ref(Sprite, 'haveNode/lady');
  private _lbName = ref(Label, 'haveNode/headNode/lbName');
  private _lbGain = ref(Label, 'haveNode/headNode/lbGain');
  private _lbGeneral = ref(Label, 'haveNode/headNode/lbGeneral');

  /**
   * Looked up anew on each read; an id that is not among the player's confidants counts as an
   * empty place.
   */
  private get _beauty(): ConfidantData | undefined {
    return Account.get().role.confidant.confidantsMap.get(this.itemData?.beauty_id ?? 0);
  }

  protected override showMember({ formation_id, location }: BeautyPlaceData): void {
    const beauty = this._beauty;
    // Set before the early return, so that a place whose confidant has left loses her figure and
    // labels.
    this._headNode.active = beauty !== undefined;
    this._lady.node.active = beauty !== undefined;
    if (!beauty) {
      return;
    }
    const { child, formation, general } = Account.get().role;
    this._lbName.text = beauty.name;
    this._lbName.node.color = beauty.nameColor;
    this._lbGain.text =
      StaticData.instance.types.getEffectTypeDisplay(beauty.attrType) +
      child.getFormationValueStr(beauty.dearLv, beauty.effectAddRate);
    // The general comes from the generals' own formation with the same id and location. If nobody
    // stands there, the name is left blank.
    const id = formation.formationList.get(formation_id)?.generals.get(location);
    this._lbGeneral.text = general.getGeneralById(id ?? 0)?.name ?? '';
    showAsyncImage(this._lady, VexaPath.BEAUTY_FIGURE + pictureName(beauty.filePath));
  }

  protected override get memberNodes(): readonly Node[] {
    // Her figure lies outside headNode, so it is added to the nodes of the base class.
    return [...super.memberNodes, this._lady.node];
  }

  override get isFilled(): boolean {
    return this._beauty !== undefined;
  }

  protected override announceSelection(): void {
    EventCenter.instance.emit(EventEnum.GENERAL_BEAUTY_FORMATION_POS_SELECT, this);
  }

  protected override announceDrag(): void {
    if (this._beauty) {
      EventCenter.instance.emit(EventEnum.GENERAL_BEAUTY_MOVE_ID, {
        beauty_data: this._beauty,
        is_foramtion: true,
      });
    }
  }

  protected override sendOff(): void {
    EventCenter.instance.emit(EventEnum.GENERAL_BEAUTY_DOUBLE_UNBATTLE);
  }
}
