/*
 * Draws the lord's slots and the summed bonuses of the seals in them, and can fill the free slots
 * in one run. A record from the server, or the cached one on start and restart, goes through
 * _onRecord, which sorts the seals, fills the cells and then sums the effects that the cells hold.
 * The run takes one seal and one slot per answer from two queues that _sortSeals builds, and asks
 * for a new record at its end.
 */
import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { shine } from '@/core/common/shine';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Node, prefabRef, ref } from '@/engine';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { MedalInfo, NewMedalInfo } from '@/network/protocol/ProtocolEquipment';
import { ALL_POS_COUNT, isWorn } from '@/rules/seals';
import { GeneralSealEffectLeftItem } from './GeneralSealEffectLeftItem';
import { GeneralSealEffectRightItem } from './GeneralSealEffectRightItem';
import { GeneralSealItem, LOCKED, type SealEffect } from './GeneralSealItem';
import { ItemPool } from './ItemPool';
import { isPercent, type SealRecord } from './sealTexts';

/** The lord's level from which he can compose and raise seals. */
const STRONG_LEVEL = 200;

/** The tab of the lord's seals: his nine slots, and what all the seals in them give. */
export class GeneralSealUI extends UIView {
  _cellPrefab = prefabRef();
  _leftRowPrefab = prefabRef();
  _rightRowPrefab = prefabRef();

  private _layout = ref(Node, 'node0/layout');
  private _btnStrong = ref(Node, 'node0/btnStrong');
  private _nodeAttrs = ref(Node, 'nodeAttrs');
  private _leftLayout = ref(Node, 'nodeAttrs/leftLayout');
  private _rightLayout = ref(Node, 'nodeAttrs/rightLayout');

  private _cells!: ItemPool<GeneralSealItem>;
  private _leftRows!: ItemPool<GeneralSealEffectLeftItem>;
  private _rightRows!: ItemPool<GeneralSealEffectRightItem>;

  /** The cell tapped last. */
  private _selectCom: GeneralSealItem | null = null;
  /**
   * Number of open slots in the last record. It is 0 before the first one, which keeps the whole
   * tab from shining when it is first drawn.
   */
  private _medalPosCount = 0;
  /** Worn seals by slot. */
  private readonly _usedMedalsMap = new Map<number, SealRecord>();
  private readonly _leftEffectMap = new Map<string, SealEffect>();
  private readonly _rightEffectMap = new Map<string, SealEffect>();

  // Seals and slots for the button that puts on everything
  private _mySealsArray: SealRecord[] = [];
  /**
   * Open slots without a seal, counted from 1 in rising order. Its head is paired with the head of
   * _mySealsArray.
   */
  private _noSealPosArray: number[] = [];
  /**
   * True while a run is under way: it blocks a second tap and makes _onHandled go on to the next
   * pair.
   */
  private _oneKeyHandleStatus = false;

  override onLoad(): void {
    super.onLoad();
    this._cells = new ItemPool(this._cellPrefab, GeneralSealItem, this._layout);
    this._leftRows = new ItemPool(this._leftRowPrefab, GeneralSealEffectLeftItem, this._leftLayout);
    this._rightRows = new ItemPool(
      this._rightRowPrefab,
      GeneralSealEffectRightItem,
      this._rightLayout,
    );
  }

  override start(): void {
    super.start();
    this._btnStrong.active = Account.get().role.level >= STRONG_LEVEL;
    this.on(EventEnum.GENERAL_SEAL_SELECT_HEAD, this._onSelect);
    this.on(EventEnum.EQUIP_MEDAL_UPDATE, this._onRecord);
    this.hear(Protocol.S_2_C_MEDAL_HANDLE, this._onHandled);
    this.hear(Protocol.S_2_C_BUY_MEDAL_POS, () => askForRecord());
    this._showLatest();
  }

  /** Seals may have been raised on the screen above. */
  override onRestart(): void {
    this._showLatest();
  }

  private _showLatest(): void {
    const { sealsData } = Account.get().role.general;
    if (sealsData) {
      this._onRecord(sealsData);
    }
  }

  /** Seals may have been won since. */
  override onTabShown(): void {
    askForRecord();
  }

  override onDestroy(): void {
    // Resting nodes have been removed from the list, so destroying the view's own tree would not
    // reach them.
    for (const pool of [this._cells, this._leftRows, this._rightRows]) {
      pool.destroy();
    }
    super.onDestroy();
  }

  onStrong(): void {
    UIManager.instance.open(ViewModule.GENERAL_SEAL_INTENSIFY_VIEW);
  }

  onAttrs(): void {
    this._nodeAttrs.active = !this._nodeAttrs.active;
  }

  private _onSelect(cell: GeneralSealItem): void {
    if (this._selectCom !== cell) {
      this._selectCom?.selectStatus(false);
    }
    this._selectCom = cell;
  }

  // The record

  private _onRecord(info: Answers['S_2_C_MEDAL_INFO']): void {
    const formerCount = this._medalPosCount;
    // A copy is needed because _sortSeals clears and refills the same map. Without it, old and new
    // seals would look alike and no seal would shine.
    const formerSeals = new Map(this._usedMedalsMap);
    this._selectCom = null;
    this._oneKeyHandleStatus = false;
    this._medalPosCount = info.num;
    this._sortSeals(info.new_medal_info, info.medalInfo);
    this._showCells();
    // Has to come after _showCells, because the sums are read from the cells and not from the
    // record.
    this._sumEffects();
    if (formerCount > 0) {
      this._shineOnNews(formerCount, formerSeals);
    }
  }

  private _sortSeals(senior: readonly NewMedalInfo[], ordinary: readonly MedalInfo[]): void {
    this._usedMedalsMap.clear();
    for (const seal of [...senior, ...ordinary].filter(isWorn)) {
      this._usedMedalsMap.set(seal.pos, seal);
    }
    const isFree = ({ pos }: SealRecord) => pos === 0;
    // Senior seals go first, and only they are sorted: free ones of level 3 and 7 give 7, 3,
    // followed by the ordinary ones in the order of the record.
    this._mySealsArray = [
      ...this._sortArrayByLvl(senior.filter(isFree)),
      ...ordinary.filter(isFree),
    ];
    // With 5 open slots and seals in 1 and 3, this gives 2, 4, 5.
    this._noSealPosArray = Array.from({ length: this._medalPosCount }, (_, pos) => pos + 1).filter(
      (pos) => !this._usedMedalsMap.has(pos),
    );
  }

  /** The strongest first. */
  private _sortArrayByLvl(seals: readonly NewMedalInfo[]): NewMedalInfo[] {
    return seals.toSorted((one, other) => other.level - one.level);
  }

  private _showCells(): void {
    // Index 0 is slot 1. An open slot without a seal yields undefined and a slot beyond the open
    // ones LOCKED, so that initItem can tell the two apart.
    const slots = Array.from({ length: ALL_POS_COUNT }, (_, index) =>
      index < this._medalPosCount ? this._usedMedalsMap.get(index + 1) : LOCKED,
    );
    this._cells.fill(slots, (cell, seal, index) => {
      cell.pos = index;
      cell.initItem(seal, index);
    });
  }

  private _shineOnNews(formerCount: number, formerSeals: ReadonlyMap<number, SealRecord>): void {
    for (const [index, { node }] of this._cells.items.entries()) {
      const seal = this._usedMedalsMap.get(index + 1);
      // Compares by medalId within the slot: a seal that has only risen in level does not shine,
      // while one that has moved to another slot does.
      const isNewSeal = seal && formerSeals.get(index + 1)?.medalId !== seal.medalId;
      // If there were 5 open slots and now there are 6, only index 5 passes.
      const isNewSlot = index >= formerCount && index < this._medalPosCount;
      if (isNewSeal || isNewSlot) {
        shine(node, '');
      }
    }
  }

  // Bonuses

  private _sumEffects(): void {
    this._leftEffectMap.clear();
    this._rightEffectMap.clear();
    for (const effect of this._cells.items.flatMap((cell) => cell.effectData)) {
      // Shares and plain numbers cannot be added together, so each kind has its own map and its
      // own column.
      const sums = isPercent(effect.effect_type) ? this._rightEffectMap : this._leftEffectMap;
      const sum = sums.get(effect.tech_id);
      // Rounding to six decimals removes the traces of binary fractions: 0.1 + 0.2 is kept as 0.3
      // and not as 0.30000000000000004.
      const effect_val = Number(((sum?.effect_val ?? 0) + effect.effect_val).toFixed(6));
      sums.set(effect.tech_id, { ...(sum ?? effect), effect_val });
    }
    this._leftRows.fill([...this._sortByKey(this._leftEffectMap).values()], (row, effect, index) =>
      row.initItem(effect, index),
    );
    this._rightRows.fill(
      [...this._sortByKey(this._rightEffectMap).values()],
      (row, effect, index) => row.initItem(effect, index),
    );
  }

  private _sortByKey(effects: ReadonlyMap<string, SealEffect>): Map<string, SealEffect> {
    // Keys are compared as strings, so "10" comes before "2".
    return new Map([...effects].sort(([one], [other]) => (one < other ? -1 : 1)));
  }

  // Putting on all at once

  onOneKey(): void {
    // A tap during a run is ignored, since it would send the pair at the head of the queues a
    // second time.
    if (!this._oneKeyHandleStatus && this._hasNextSeal) {
      this._oneKeyHandleStatus = true;
      this._putOnNext();
    }
  }

  private get _hasNextSeal(): boolean {
    return this._mySealsArray.length > 0 && this._noSealPosArray.length > 0;
  }

  private _putOnNext(): void {
    // Both queues must hold something, which the callers check through _hasNextSeal. The pair
    // stays at the head until the answer has come.
    const [{ medalId }] = this._mySealsArray;
    const [pos] = this._noSealPosArray;
    // The record ends a run that the server does not answer.
    ask(Protocol.C_2_S_MEDAL_HANDLE, { medalId, pos }, Protocol.S_2_C_MEDAL_HANDLE, {
      onRefusal: askForRecord,
    });
  }

  private _onHandled(): void {
    UIManager.instance.hide(ViewModule.GENERAL_SEAL_LIST_VIEW);
    if (this._oneKeyHandleStatus) {
      // The answered pair is dropped only now, and the next one is sent without asking for a
      // record, because a record would end the run. With 3 seals and 2 free slots there are two
      // requests, and then one record is asked for.
      this._mySealsArray.shift();
      this._noSealPosArray.shift();
      if (this._hasNextSeal) {
        this._putOnNext();
        return;
      }
      this._oneKeyHandleStatus = false;
    }
    askForRecord();
  }
}

const askForRecord = () => Connection.get().send(Protocol.C_2_S_MEDAL_INFO);
