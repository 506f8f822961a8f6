/*
 * Draws one senior seal in a list, grey and dim when the lord lacks it, and reports a choice by
 * event. The seal's data field carries the ownership: when it is missing, no level is shown,
 * though the effects are still given for level 1. The item marks itself, and unmarking the former
 * one is left to the listener.
 */
import { EventCenter } from '@/cache/EventCenter';
import { UIItem } from '@/core/common/UIItem';
import { EventEnum } from '@/core/enum/EventEnum';
import { Label, Node, ref, Sprite, setGrey } from '@/engine';
import type { NewMedalInfo } from '@/network/protocol/ProtocolEquipment';
import { picturePath } from '@/static_data/picturePath';
import type { SeniorMedalRow } from '@/static_data/SeniorMedalJson';
import { INK } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { effectsOf } from './sealTexts';
import { showEffects } from './showEffects';

/** A senior seal, with what the server tells of it once the lord has it. */
export type SeniorSeal = SeniorMedalRow & { data?: NewMedalInfo };

/** Seals begin with level 1, and the server may tell 0. */
export const levelOfSenior = ({ data }: SeniorSeal): number => data?.level || 1;

/** A senior seal in the list of those to be composed and raised. */
export class GeneralSealLeftBigItem extends UIItem {
  private _picture = ref(Sprite, 'sp');
  private _name = ref(Label, 'name');
  private _level = ref(Label, 'lb');
  private _effects = ref(Node, 'layout');
  private _selected = ref(Node, 'spSelected');

  private _sealData!: SeniorSeal;

  get sealData(): SeniorSeal {
    return this._sealData;
  }

  initItem(seal: SeniorSeal, isSelected: boolean): void {
    this._sealData = seal;
    showAsyncImage(this._picture, picturePath(seal.icon));
    setGrey(this._picture.node, !seal.data);
    this._name.text = seal.name;
    this._name.node.color = seal.data ? INK.gold : INK.dim;
    this._level.text = seal.data ? `Lv.${levelOfSenior(seal)}` : '';
    showEffects(this._effects, effectsOf(seal.ident, levelOfSenior(seal)));
    // Comes last, because the listener reads sealData of this item. With false the mark is left as
    // it is, not taken off.
    if (isSelected) {
      this.onTouch();
    }
  }

  selectStatus(isSelected: boolean): void {
    this._selected.active = isSelected;
  }

  /**
   * Takes off the mark, the texts and the effects; the picture and sealData stay until the next
   * initItem.
   */
  clearData(): void {
    this.selectStatus(false);
    this._name.text = '';
    this._level.text = '';
    showEffects(this._effects, []);
  }

  onTouch(): void {
    this.selectStatus(true);
    EventCenter.instance.emit(EventEnum.GENERAL_SEAL_SELECT_LEFT_BIG_ITEM, this);
  }
}
