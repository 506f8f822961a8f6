/*
 * Draws one seal as a row of a list and reports taps on it through events. initItem keeps the
 * record and redraws the row from it, and the record's pos decides the outcome: the colours, which
 * detail nodes are visible, and the status that the list reads to choose its action. The item
 * marks itself when tapped, but taking the mark off again is left to whoever hears the select
 * event.
 */
import { EventCenter } from '@/cache/EventCenter';
import { UIItem } from '@/core/common/UIItem';
import { writeText } from '@/core/common/writeText';
import { EventEnum } from '@/core/enum/EventEnum';
import { Label, Node, ref, Sprite, setGrey } from '@/engine';
import { isSenior, NOT_OWNED } from '@/rules/seals';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { outOf } from '@/utils/outOf';
import {
  effectsOf,
  levelOf,
  rowOf,
  type SealRecord,
  shortNameOf,
  technologyOf,
  valueTextOf,
} from './sealTexts';
import { showEffects } from './showEffects';

export enum STATUS_TYPE {
  /** Still to be won or bought. */
  BUY = 0,
  EQUIP = 1,
  /** Worn. */
  UNEQUIP = 2,
}

const OWNED_NAME = 0xfeffaa;
const FOREIGN_NAME = 0xbbbbbb;

/** A seal to choose from, whether it is the lord's or not. */
export class GeneralSealBigItem extends UIItem {
  private _selectNode = ref(Node, 'spSelected');
  private _getNode = ref(Node, 'spGet');
  private _getLayer = ref(Node, 'layout');
  private _notGetlayer = ref(Node, 'notGetNode');
  private _headSp = ref(Sprite, 'sp');
  private _name = ref(Label, 'lb');

  private _statusType = STATUS_TYPE.BUY;
  private _sealData!: SealRecord;

  get statusType(): STATUS_TYPE {
    return this._statusType;
  }
  set statusType(status: STATUS_TYPE) {
    this._statusType = status;
  }

  get sealData(): SealRecord {
    return this._sealData;
  }

  initItem(seal: SealRecord): void {
    this._sealData = seal;
    this._show();
  }

  selectStatus(isSelected: boolean): void {
    this._selectNode.active = isSelected;
  }

  /**
   * Marks the item first and then emits, and does neither when it is already marked. The listening
   * list unmarks its former choice, so a second event from the same item would take its own mark
   * away.
   */
  onTouch(): void {
    if (!this._selectNode.active) {
      this.selectStatus(true);
      EventCenter.instance.emit(EventEnum.GENERAL_SEAL_SELECT_BIG_ITEM, this);
    }
  }

  onShare(): void {
    const { text: name } = this._name;
    const { medalId: id } = this._sealData;
    EventCenter.instance.emit(EventEnum.GENERAL_SEAL_LIST_SHARE_EVENT, { name, id });
  }

  private _show(): void {
    const { medalId, pos } = this._sealData;
    const row = rowOf(medalId);
    const level = levelOf(this._sealData);
    const isOwned = pos !== NOT_OWNED;
    showAsyncImage(this._headSp, picturePath(row?.icon));
    setGrey(this._headSp.node, !isOwned);
    // Level 0 adds no suffix, and a missing row gives an empty name.
    this._name.text = `${row?.name ?? ''}${level ? ` Lv${level}` : ''}`;
    this._name.node.color = isOwned ? OWNED_NAME : FOREIGN_NAME;
    this._getNode.active = isOwned;
    this._getLayer.active = isOwned;
    this._notGetlayer.active = !isOwned;
    if (isOwned) {
      // Position 0 is owned but free, so the seal can be put on; any other owned position counts
      // as worn.
      this._statusType = pos === 0 ? STATUS_TYPE.EQUIP : STATUS_TYPE.UNEQUIP;
      showEffects(
        this._getLayer,
        effectsOf(medalId, level),
        (effect) => technologyOf(effect) + valueTextOf(effect),
      );
    } else {
      this._statusType = STATUS_TYPE.BUY;
      this._showWayToIt();
    }
  }

  private _showWayToIt(): void {
    const { medalId } = this._sealData;
    // Senior seals leave before any text is written, so the labels keep what they had.
    if (isSenior(medalId)) {
      return;
    }
    const [effect] = effectsOf(medalId, 0);
    const goal = StaticData.instance.medal.getItemById(medalId)?.Condition[0];
    // A record without a count, or with a negative one, counts as 0: -1 against a goal of 5 is
    // passed on as 0 and 5.
    const progress = 'count' in this._sealData ? Math.max(0, this._sealData.count) : 0;
    writeText(
      this._notGetlayer,
      'lbVal',
      technologyOf(effect) + shortNameOf(effect) + valueTextOf(effect),
    );
    writeText(this._notGetlayer, 'lbVal1', goal?.desc ?? '');
    writeText(this._notGetlayer, 'lbVal0', outOf(progress, goal?.count ?? 0));
  }
}
