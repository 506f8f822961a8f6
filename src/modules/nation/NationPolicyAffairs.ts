/*
 * Lets the player choose an affair of the nation and give it silver. Each time the page is enabled
 * it requests the affairs, and the answer fills in their values and marks the doubled one. Slider
 * and number field show the same amount: buttons and slider go through `_setSlider`, which writes
 * both, while typing moves only the slider. `onGive` reads the field, and the server's answer
 * updates the affair and resets the amount.
 */
import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { pop } from '@/core/common/pop';
import { UIView } from '@/core/common/UIView';
import {
  addCopy,
  Button,
  EditBox,
  Label,
  Node,
  prefabRef,
  ref,
  Slider,
  withCommas,
} from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { AFFAIRS_BASE_VALUE, THRESHOLD_VALUE } from '@/rules/nation';
import type { AffairRow } from '@/static_data/AffairsJson';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { inform, informOf } from '@/utils/inform';
import { warnOf } from '@/utils/warn';
import { NationPolicyAffairsItem } from './NationPolicyAffairsItem';

/** Share of the player's silver by which minus and plus change the gift. */
const STEP = 0.1;
/** Tolerance for the sum of several steps, such as three tenths. */
const ROUNDING = 1e-6;

/** Affairs of the nation, which take gifts of silver and return feats. */
export class NationPolicyAffairs extends UIView {
  _item = prefabRef();

  private _itemLayout = ref(Node, 'bg/itemLayout');
  private _descTitle = ref(Label, 'bg/descTitle');
  private _desc = ref(Label, 'bg/desc');
  private _slider = ref(Slider, 'bg/slider/progressBar');
  private _reduce = ref(Button, 'bg/slider/reduce');
  private _add = ref(Button, 'bg/slider/add');
  private _editBox = ref(EditBox, 'bg/editbox');

  private _rows: readonly AffairRow[] = [];
  private _items: readonly NationPolicyAffairsItem[] = [];
  private _selected = 0;
  /** The place of the affair whose gifts count twice. It is chosen as soon as that is known, and only then. */
  private _doubled = -1;

  override onLoad(): void {
    super.onLoad();
    this.hear(Protocol.S_2_C_LOAD_AFFAIRS, this._onLoadAffairs);
    this.hear(Protocol.S_2_C_CONTRIBUTE_AFFAIRS, this._onContribute);
    this.hear(Protocol.S_2_C_OFFICER_ISSUE_ORDER, this._onOrder);
    // The items must exist before `_select` marks one of them, and rows and items share their
    // order, so a position is valid in both.
    this._rows = Object.values(StaticData.instance.affairsJson.json);
    this._items = this._rows.map((row, position) => this._addItem(row, position));
    this._select(0);
    this._setSlider(0);
  }

  override onEnable(): void {
    super.onEnable();
    this._request();
  }

  private _request(): void {
    this.watch(Protocol.C_2_S_LOAD_AFFAIRS);
  }

  /** Plays the work on an affair after an order. */
  private _onOrder({ ret }: Answers['S_2_C_OFFICER_ISSUE_ORDER']): void {
    if (ret === 0) {
      // An order can change the affairs' values, so they are loaded again; the answer arrives in
      // `_onLoadAffairs`.
      this._request();
    }
  }

  // The affairs

  private _addItem(row: AffairRow, position: number): NationPolicyAffairsItem {
    const item = addCopy(this._itemLayout, this._item, NationPolicyAffairsItem);
    item.initData(row, position, (chosen) => this._select(chosen));
    // No affair is marked until the server has named the doubled one.
    item.setDouble(false);
    return item;
  }

  private _select(position: number): void {
    this._selected = position;
    const row = this._rows[position];
    this._descTitle.text = `${row?.name ?? ''}:`;
    this._desc.text = row?.Content[0]?.content ?? '';
    for (const [place, item] of this._items.entries()) {
      item.onSel(place === position);
    }
  }

  private _onLoadAffairs({ doubleAffairId, affairVals }: Answers['S_2_C_LOAD_AFFAIRS']): void {
    const doubled = this._items.findIndex(({ ident }) => ident === doubleAffairId);
    // An unknown id gives -1 and changes nothing. An unchanged one is skipped too, so that a later
    // load doesn't undo the player's own choice.
    if (doubled >= 0 && doubled !== this._doubled) {
      this._doubled = doubled;
      this._select(doubled);
      for (const [place, item] of this._items.entries()) {
        item.setDouble(place === doubled);
      }
    }
    for (const [place, item] of this._items.entries()) {
      // Values are matched by place, not by id, and shown as the part above the threshold. A
      // missing value counts as the threshold itself and so shows 0.
      item.setValue((affairVals[place] ?? THRESHOLD_VALUE) - THRESHOLD_VALUE);
    }
    const canChoose = money() > 0;
    this._reduce.interactable = canChoose;
    this._add.interactable = canChoose;
  }

  // Amount

  onSlide(slider: Slider): void {
    this._setSlider(slider.progress);
  }

  onReduce(): void {
    this._setSlider(this._slider.progress - STEP);
  }

  onAdd(): void {
    this._setSlider(this._slider.progress + STEP);
  }

  /** Moves the slider to the number in the field, whose text is kept as typed. */
  onEdited(): void {
    this._slider.progress = Number(this._editBox.text.replace(/\D/g, '')) / money();
  }

  /**
   * Takes a share of the player's silver, from 0 to 1, and writes the matching amount.
   */
  private _setSlider(share: number): void {
    this._slider.progress = share;
    // Eight steps of 0.1 add up to 0.7999999999999999. With 1000 silver, truncation alone would
    // give 799; the tolerance makes it 800.
    this._editBox.text = Math.trunc(this._slider.progress * money() + ROUNDING);
  }

  // Giving

  onGive(): void {
    const contribute = Number.parseInt(this._editBox.text, 10);
    const least = AFFAIRS_BASE_VALUE * Account.get().role.level;
    // The negated comparison also catches an empty field, whose NaN would pass a plain `contribute
    // < least`. The least gift grows with the player's level.
    if (!(contribute >= least)) {
      warnOf(getText('politics.lackdevote') + withCommas(least));
      return;
    }
    const affairId = this._rows[this._selected]?.ident ?? 0;
    const gift = { affairId, contribute };
    ask(Protocol.C_2_S_CONTRIBUTE_AFFAIRS, gift, Protocol.S_2_C_CONTRIBUTE_AFFAIRS);
  }

  private _onContribute(answer: Answers['S_2_C_CONTRIBUTE_AFFAIRS']): void {
    // A refusal leaves the typed amount in place for another try.
    if (answer.ret !== 0) {
      inform('nation.affairs.text1');
      return;
    }
    informOf(getText('politics.devotegainfeat') + withCommas(answer.gainFeat));
    this._setSlider(0);
    // The affair is found by the id in the answer, as the player may have selected another one
    // meanwhile.
    const item = this._items.find(({ ident }) => ident === answer.affairId);
    if (item) {
      item.setValue(answer.affairVal - THRESHOLD_VALUE);
      pop(item.node, '5-Collect');
    }
  }
}

/**
 * Read anew at each use, since the player's silver changes while the page is open.
 */
const money = () => Account.get().role.money;
