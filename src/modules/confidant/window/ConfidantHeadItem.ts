/*
 * Shows one lady's head with her level and attribute, and passes taps on to the rest of the
 * program. A list fills it once with `initData` and can later refresh only the level with
 * `updateData`. Selection is not decided here: a tap emits the choice, and the mark changes only
 * through `showSel`.
 */
import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { UIItem } from '@/core/common/UIItem';
import { CONFIDANT_SHOW_TYPE } from '@/core/enum/ConfidantEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { Label, Node, ref, Sprite } from '@/engine';
import type { ConfidantData } from '@/static_data/ConfidantData';
import { KitSprite } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { levelText } from '@/utils/levelText';
import { attributeSign, headOf, qualityOf } from '../ladyPictures';

/** Head of a lady in one of the two lists; a tap opens her panel. */
export class ConfidantHeadItem extends UIItem {
  private _icon = ref(Sprite, 'head/icon');
  private _quality = ref(KitSprite, 'head/quality');
  private _stateIcon = ref(Sprite, 'head/stateIcon');
  private _levelLb = ref(Label, 'head/levelLb');
  private _selIcon = ref(Node, 'head/selIcon');
  private _name = ref(Label, 'name');

  private _data: ConfidantData | null = null;
  private _kind = CONFIDANT_SHOW_TYPE.CONFIDANT;
  /** Shown level, for comparison, since the record is changed in place. */
  private _level = 0;

  get dataInfo(): ConfidantData | null {
    return this._data;
  }

  /**
   * Gives 0 as long as no record has been set.
   */
  get ident(): number {
    return this._data?.id ?? 0;
  }

  /**
   * Level at the last `updateData`. A difference from the record's present `dearLv` tells that the
   * item is out of date.
   */
  get shownLevel(): number {
    return this._level;
  }

  override onLoad(): void {
    super.onLoad();
    this.node.on('click', this._onClick, this);
  }

  /**
   * Clears the selection mark, so an item filled again does not keep that of its former lady; the
   * caller has to select anew.
   */
  initData(record: ConfidantData, kind: CONFIDANT_SHOW_TYPE, isAttrShown = true): void {
    this._kind = kind;
    this.updateData(record);
    this.showSel(false);
    showAsyncImage(this._stateIcon, attributeSign(record.attrType));
    this._name.text = record.name;
    this._name.node.color = record.nameColor;
    this.showAttr(isAttrShown);
    this._quality.part = `ui/kit/cells/${qualityOf(record)}`;
    showAsyncImage(this._icon, headOf(record));
  }

  /**
   * Touches only the record and the level, without loading pictures. For a different lady use
   * `initData`, or her name and head would stay the old ones.
   */
  updateData(record: ConfidantData): void {
    this._data = record;
    this._level = record.dearLv;
    this._levelLb.text = levelText(record.dearLv);
  }

  showSel(isShown: boolean): void {
    this._selIcon.active = isShown;
  }

  showAttr(isShown: boolean): void {
    this._stateIcon.node.active = isShown;
    this._levelLb.node.active = isShown;
  }

  /**
   * Asks for her personal info, then announces the choice with the record at hand, without waiting
   * for the answer. The kind tells listeners which sort of list was tapped. An item without a
   * record ignores the tap.
   */
  private _onClick(): void {
    if (this._data) {
      Account.get().role.confidant.getPersonalInfo(this._data.id);
      const choice = { data: this._data, type: this._kind };
      EventCenter.instance.emit(EventEnum.CONFIDANT_CHOOSE_CONFIDANT, choice);
    }
  }
}
