/*
 * Lets the player choose whom automatic searches should meet and how often. Two maps hold the
 * selection, `_nMap` for the groups and `_cMap` for single ladies, and the switches change them
 * through `choose`. On loading, the saved ids fill the maps before the rows are built, because
 * each row takes its state from `_cMap`. Saving checks the input, writes the choice to the
 * player's settings, emits the event that starts the searches and closes the window.
 */
import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { UIView } from '@/core/common/UIView';
import { CommonConfig } from '@/core/config/CommonConfig';
import {
  CONFIDANT_ICON_TYPE,
  CONFIDANT_NPC_TYPE,
  CONFIDANT_RELATE_TYPE,
  CONFIDANT_WOMEN_TYPE as Woman,
} from '@/core/enum/ConfidantEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { addCopy, EditBox, Node, prefabRef, ref, Toggle } from '@/engine';
import type { ConfidantData } from '@/static_data/ConfidantData';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { MessageBox } from '@/utils/MessageBox';
import { warn } from '@/utils/warn';
import { ConfidantOneKeyFindItem } from './ConfidantOneKeyFindItem';

const { WIFE, CONFIDANT } = CONFIDANT_RELATE_TYPE;

/**
 * Both ends are included: `fromTo(3, 5)` has length 3 and gives [3, 4, 5].
 */
const fromTo = (first: number, last: number): number[] =>
  Array.from({ length: last - first + 1 }, (_, index) => first + index);

/** Groups of people with one common switch. */
const GROUPS: Readonly<Record<string, readonly number[]>> = {
  toggleBusiness: fromTo(Woman.BUSINESS_START, Woman.BUSINESS_END),
  toggleRich: fromTo(Woman.RICH_START, Woman.RICH_END),
  togglePowerful: fromTo(Woman.POWER_CLAN_START, Woman.POWER_CLAN_END),
  toggleBigRich: [Woman.BIG_RICH],
};

/** Settings of automatic searches: people to meet, and number of meetings. */
export class ConfidantOneKeyFindUI extends UIView {
  _rowPrefab = prefabRef();

  private _allPeople = ref(Toggle, 'frame/scrollview/view/content/nodeNpc/toggleAll');
  private _groupBar = ref(Node, 'frame/scrollview/view/content/nodeNpc/bar');
  private _allBeauties = ref(Toggle, 'frame/scrollview/view/content/nodeBeauty/head/toggleAll');
  private _beautyLayout = ref(Node, 'frame/scrollview/view/content/nodeBeauty/beautyLayout');
  private _editbox = ref(EditBox, 'frame/bannerNum/editbox');
  private _btnSave = ref(Node, 'frame/btnSave');
  private _btnCancel = ref(Node, 'frame/btnCancel');
  private _btnClose = ref(Node, 'frame/btnClose');

  /**
   * Both maps hold each chosen id as key and value, so they work as sets.
   */
  private readonly _nMap = new Map<number, number>();
  private readonly _cMap = new Map<number, number>();
  private _groups: Toggle[] = [];
  private _rows: ConfidantOneKeyFindItem[] = [];
  /** Whether a lady in the list is a confidant or the wife. */
  private _isConOrWifeExit = false;

  override onLoad(): void {
    super.onLoad();
    // Children without a switch are skipped, since `flatMap` turns the empty array into nothing.
    // The node name of each switch must be a key of `GROUPS`, which is looked up later without a
    // check.
    this._groups = this._groupBar.children.flatMap((node) => node.getComponent(Toggle) ?? []);
    for (const toggle of [...this._groups, this._allPeople, this._allBeauties]) {
      toggle.node.on('toggle', this._onToggle, this);
    }
    this._editbox.node.on('editing-ended', this._cleanCount, this);
    this._btnSave.on('click', this._save, this);
    for (const button of [this._btnCancel, this._btnClose]) {
      button.on('click', this.disposeSelf, this);
    }
    this._editbox.text = 0;
    this._showSaved();
    this._addBeauties();
  }

  private _showSaved(): void {
    const { nList, cList, isNpc } = Account.get().role.confidant.autoCache;
    for (const id of nList) {
      this._nMap.set(id, id);
    }
    for (const id of cList) {
      this._cMap.set(id, id);
    }
    for (const group of this._groups) {
      // One saved id is enough to show a group as chosen. The switch itself adds or removes all
      // ids of its group together.
      group.setSilently(GROUPS[group.node.name].some((id) => this._nMap.has(id)));
      // Below the required level the switch of the richest house is hidden, but a saved id stays
      // in `_nMap`; `_save` deals with it.
      group.node.active = group.node.name !== 'toggleBigRich' || canMeetRichest();
    }
    this._allPeople.setSilently(isNpc);
  }

  private _addBeauties(): void {
    const { confidant } = Account.get().role;
    this._beautyLayout.destroyChildren();
    for (const { ident, iconType, type } of Object.values(StaticData.instance.womenJson.json)) {
      if (iconType === CONFIDANT_ICON_TYPE.TYPE_2 && type === CONFIDANT_NPC_TYPE.BEAUTY) {
        // A lady without a record in the model still gets a row, filled from a newly made one.
        const record = confidant.npcInfoMap.get(ident) ?? confidant.newConfidantData(ident);
        // Once true, this stays true for the rest of the loop; `_chooseBeauties` uses it to decide
        // whether to ask.
        this._isConOrWifeExit ||= [WIFE, CONFIDANT].includes(record?.relateType ?? 0);
        this._addRow(record, this._cMap.has(ident));
      }
    }
  }

  private _addRow(record: ConfidantData | null, isOn: boolean): void {
    const row = addCopy(this._beautyLayout, this._rowPrefab, ConfidantOneKeyFindItem);
    row.initData(record, isOn, ({ id }, isChosen) => choose(this._cMap, id, isChosen));
    this._rows.push(row);
  }

  // Selection

  private _onToggle(toggle: Toggle): void {
    if (toggle === this._allBeauties) {
      this._chooseBeauties(toggle.isChecked);
    } else if (toggle === this._allPeople) {
      for (const group of this._groups) {
        // The silent change fires no event, so the group's ids must be updated by the next call.
        // This includes the hidden group of the richest house.
        group.setSilently(toggle.isChecked);
        this._chooseGroup(group);
      }
    } else {
      this._chooseGroup(toggle);
    }
  }

  private _chooseGroup({ node, isChecked }: Toggle): void {
    for (const id of GROUPS[node.name]) {
      choose(this._nMap, id, isChecked);
    }
  }

  /**
   * Asks one common question for the whole list. `setChecked` skips the rows' own questions, so
   * the player doesn't get one for each confidant or wife.
   */
  private _chooseBeauties(isOn: boolean): void {
    const setAll = () => {
      for (const row of this._rows) {
        row.setChecked(isOn);
      }
    };
    if (isOn && this._isConOrWifeExit) {
      const question = getText('wifeandson.onekeyfindFriendAndWifeNotice');
      // The rows haven't been touched when the player declines, so it is enough to turn back the
      // common switch.
      MessageBox.Show(question, '', setAll, () => this._allBeauties.setSilently(false));
    } else {
      setAll();
    }
  }

  private _cleanCount(): void {
    // Drops everything but digits, so "12a3" becomes 123, and "2.5" becomes 25 rather than 2.
    this._editbox.text = Number(this._editbox.text.replace(/\D/g, ''));
  }

  // Saving

  private _save(): void {
    // Text that isn't a number gives NaN, which `||` turns into 0 and thus into the warning about
    // the number of meetings. "2.9" gives 2.
    const times = Math.trunc(Number(this._editbox.text)) || 0;
    // The richest house is removed from a copy, so it is left out of this run while the player's
    // own choice is kept and saved in full.
    const nMap = new Map(this._nMap);
    if (!canMeetRichest()) {
      nMap.delete(Woman.BIG_RICH);
    }
    // Nothing is stored or started until both checks have passed, and the window stays open after
    // a warning.
    if (times <= 0) {
      warn('wifeandson.notimeswrite');
    } else if (nMap.size + this._cMap.size === 0) {
      warn('wifeandson.nochooseswrite');
    } else {
      // Stored before the event, so the settings are already up to date when the searches start.
      this._store(times);
      const choice = { times, nMap, cMap: this._cMap };
      EventCenter.instance.emit(EventEnum.CONFIDANT_START_AUTO_FIND, choice);
      this.disposeSelf();
    }
  }

  private _store(count: number): void {
    const { role } = Account.get();
    // The maps are saved as plain lists of ids, the form that `_showSaved` reads back.
    Object.assign(role.confidant.autoCache, {
      isNpc: this._allPeople.isChecked,
      isConfidant: this._allBeauties.isChecked,
      count,
      nList: [...this._nMap.keys()],
      cList: [...this._cMap.keys()],
    });
    role.sendGameConfigData();
  }
}

/** Whether the player's level allows meetings with the richest house. */
const canMeetRichest = (): boolean => Account.get().role.level >= CommonConfig.JUFU_OPEN_LV;

/**
 * Repeated calls do no harm: setting an id twice leaves one entry, and deleting an absent one
 * changes nothing.
 */
function choose(choice: Map<number, number>, id: number, isChosen: boolean): void {
  if (isChosen) {
    choice.set(id, id);
  } else {
    choice.delete(id);
  }
}
