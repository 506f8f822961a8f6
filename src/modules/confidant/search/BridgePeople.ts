/*
 * Keeps one figure on the bridge for each person id above zero in the model's list and brings the
 * figures into line with that list whenever `_updatePeople` runs. Absent people are sent away
 * first, then newcomers are added and the others are refreshed in place. `_clearSlot` empties one
 * place without moving anybody else, because empty places keep their index in the list. A tap
 * leads to `_meet`, which either asks about the price of a talk or asks for the lady's panel by an
 * event.
 */
import { Account } from '@/cache/account/Account';
import type { Confidant } from '@/cache/confidant/Confidant';
import { EventCenter } from '@/cache/EventCenter';
import { UIView } from '@/core/common/UIView';
import {
  CONFIDANT_NPC_TYPE,
  CONFIDANT_PANEL_KEY,
  CONFIDANT_SHOW_TYPE,
} from '@/core/enum/ConfidantEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { addCopy, Node, prefabRef, ref } from '@/engine';
import type { ConfidantData } from '@/static_data/ConfidantData';
import { payTalk } from '../payTalk';
import { ConfidantSearchItem } from './ConfidantSearchItem';
import { spotOf } from './spotOf';

/** People on the bridge; a tap on one starts a meeting. */
export abstract class BridgePeople extends UIView {
  /** Prefab of a person. */
  _itemPrefab = prefabRef();

  protected _peopleLayout = ref(Node, 'bg/peopleLayout');
  private _plates = ref(Node, 'bg/plates');
  private _nobody = ref(Node, 'bg/plates/nobody');

  /** People by id, in the order of their arrival. */
  protected readonly _itemMap = new Map<number, ConfidantSearchItem>();
  /** People in the server's last message. */
  private _drawn: readonly number[] = [];

  protected get _model(): Confidant {
    return Account.get().role.confidant;
  }

  /** Lets absent people leave, and new ones arrive one after another. */
  protected _updatePeople(): void {
    const { npcIdArr } = this._model;
    // The arrays are compared by reference. `_clearSlot` writes into the same array, so a redraw
    // after it doesn't request the personal details of every lady again.
    const isNewCrowd = npcIdArr !== this._drawn;
    this._drawn = npcIdArr;
    const present = new Map<number, [ConfidantData, number]>();
    for (const [slot, id] of npcIdArr.entries()) {
      // An id of zero or less is an empty place. It gets no figure but still counts as a slot:
      // [12, -1, 30] puts 12 in slot 0 and 30 in slot 2 of 3.
      const record =
        id > 0 ? (this._model.npcInfoMap.get(id) ?? this._model.newConfidantData(id)) : null;
      if (record) {
        present.set(id, [record, slot]);
      }
    }
    this._sendAway((id) => !present.has(id));
    let turn = 0;
    for (const [id, [record, slot]] of present) {
      // The right side of `??` runs just for people without a figure, so `turn` counts newcomers
      // and leaves no gaps in their sequence.
      const item = this._itemMap.get(id) ?? this._addItem(record, slot, turn++);
      item.initData(record, false, slot);
      item.stand(spotOf(slot, npcIdArr.length));
      if (isNewCrowd && record.type === CONFIDANT_NPC_TYPE.BEAUTY) {
        this._model.getPersonalInfo(id, (known) => this._refill(known));
      }
    }
    // An empty list shows no notice; a list such as [-1, -1] does.
    this._nobody.active = npcIdArr.length > 0 && present.size === 0;
  }

  private _addItem(record: ConfidantData, slot: number, turn: number): ConfidantSearchItem {
    const item = addCopy(this._peopleLayout, this._itemPrefab, ConfidantSearchItem);
    this._plates.addChild(item.plate);
    this._itemMap.set(record.id, item);
    item.initData(record, false, slot);
    // The figure must stand in its place before `arrive`, which takes the current x as the end of
    // the walk.
    item.stand(spotOf(slot, this._model.npcIdArr.length));
    item.arrive(turn);
    item.node.on('click', () => this._meet(item), this);
    return item;
  }

  private _refill(record: ConfidantData): void {
    // The answer may come when the view is gone or the person has left. The slot of -1 isn't used,
    // since an update keeps the figure's index and pictures.
    const item = this.isValid ? this._itemMap.get(record.id) : undefined;
    item?.initData(record, true, -1);
  }

  private _sendAway(isGone: (id: number) => boolean): void {
    let turn = 0;
    for (const [id, item] of this._itemMap) {
      if (isGone(id)) {
        // A Map allows the current entry to be deleted during iteration. The figure leaves the map
        // before its walk ends, so somebody who returns meanwhile gets a new one.
        this._itemMap.delete(id);
        item.leave(turn++);
      }
    }
  }

  /** Leaves a person's place empty. */
  protected _clearSlot(id: number): void {
    const { npcIdArr } = this._model;
    const slot = npcIdArr.indexOf(id);
    if (slot >= 0) {
      npcIdArr[slot] = -1;
    }
    this._sendAway((one) => one === id);
    this._nobody.active = npcIdArr.length > 0 && npcIdArr.every((one) => one <= 0);
  }

  /** Starts a meeting: a talk with a lady, a gift from anybody else. */
  private _meet({ dataInfo: record }: ConfidantSearchItem): void {
    // The record is null once a figure has begun to leave, so a tap on it does nothing.
    if (!record || this._model.isAutoTalking) {
      return;
    }
    if (record.type === CONFIDANT_NPC_TYPE.PEOPLE) {
      payTalk(() => this._model.sendGetNpcReward(record.id));
      return;
    }
    const params = { data: record, type: CONFIDANT_SHOW_TYPE.CONFIDANT };
    const key = CONFIDANT_PANEL_KEY.BEAUTY_INFO;
    EventCenter.instance.emit(EventEnum.CONFIDANT_SHOW_PANEL, { key, params });
  }
}
