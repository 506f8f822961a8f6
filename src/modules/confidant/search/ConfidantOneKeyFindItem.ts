/*
 * Shows one lady with a switch and reports the player's choice to the callback from `initData`. A
 * tap goes through `_onToggle`, which may ask first, while `setChecked` sets the switch and
 * reports without a question, so that the list can switch many rows together.
 */
import { UIView } from '@/core/common/UIView';
import { CONFIDANT_RELATE_TYPE } from '@/core/enum/ConfidantEnum';
import { Label, ref, Sprite, Toggle } from '@/engine';
import type { ConfidantData } from '@/static_data/ConfidantData';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { MessageBox } from '@/utils/MessageBox';
import { headOf } from '../ladyPictures';

type OnChoice = (record: ConfidantData, isOn: boolean) => void;

/** Questions before a meeting with somebody who already lives with the player. */
const QUESTIONS: Readonly<Partial<Record<CONFIDANT_RELATE_TYPE, string>>> = {
  [CONFIDANT_RELATE_TYPE.CONFIDANT]: 'wifeandson.onekeyfindFriendNotice',
  [CONFIDANT_RELATE_TYPE.WIFE]: 'wifeandson.onekeyfindWifeNotice',
};

/** Lady to select for automatic searches. */
export class ConfidantOneKeyFindItem extends UIView {
  private _toggle = ref(Toggle, 'toggle');
  private _desc = ref(Label, 'toggle/desc');
  private _icon = ref(Sprite, 'head/icon');

  private _record: ConfidantData | null = null;
  private _onChoice: OnChoice = () => {};

  override onLoad(): void {
    super.onLoad();
    this._toggle.node.on('toggle', this._onToggle, this);
  }

  initData(record: ConfidantData | null, isOn: boolean, onChoice: OnChoice): void {
    this._record = record;
    this._onChoice = onChoice;
    // The starting state is set without a report, since the caller supplied it. With a null record
    // the texts stay as they are, and later choices aren't reported either.
    this._toggle.setSilently(isOn);
    if (record) {
      const { name, dearLv, attrType } = record;
      const attribute = StaticData.instance.types.getEffectTypeDisplay(attrType);
      this._desc.text = `${name} Lv${dearLv} [${attribute}]`;
      showAsyncImage(this._icon, headOf(record));
    }
  }

  setChecked(isOn: boolean): void {
    this._toggle.setSilently(isOn);
    if (this._record) {
      this._onChoice(this._record, isOn);
    }
  }

  private _onToggle({ isChecked }: Toggle): void {
    // Switching off never asks. Switching on asks for the two relations in `QUESTIONS`; any other
    // finds no entry and is reported at once.
    const question = isChecked && this._record && QUESTIONS[this._record.relateType];
    if (question) {
      // The switch is already on while the question is open, so a refusal must turn it back.
      // Nothing has been reported yet, so the owner's selection needs no correction.
      const decline = () => this._toggle.setSilently(false);
      MessageBox.Show(getText(question), '', () => this.setChecked(true), decline);
    } else {
      this.setChecked(isChecked);
    }
  }
}
