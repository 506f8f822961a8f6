/*
 * Keeps the sorted list of flags in the bag and lets the player look at them, sell them, draw
 * waiting ones and go on to composing or equipping. Events and server answers don't change the
 * list directly: they call `_markStale`, and `_updateFlagsList` then reads the bag afresh and
 * settles order, counts and choice together. The racks hold no list of their own but ask `flagAt`
 * and `chosen`. A sale, a draw or a new flag thus reaches the screen by the same way.
 */
import { Account } from '@/cache/account/Account';
import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import { ask } from '@/core/common/ask';
import { showModule } from '@/core/common/showModule';
import { TableView } from '@/core/common/TableView';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { ITEM_TYPE } from '@/core/enum/ItemEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { EQUIPMENT_LOCK_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Button, Label, Node, ref } from '@/engine';
import { DrawQueue } from '@/modules/store/DrawQueue';
import { isDrawable, lockOf } from '@/modules/store/itemRules';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { clothOfFlag } from '@/rules/items';
import { Formula } from '@/utils/Formula';
import { getText } from '@/utils/getText';
import { MessageBox } from '@/utils/MessageBox';
import { warn, warnOf } from '@/utils/warn';
import type { EquipmentFlagIconItem } from './EquipmentFlagIconItem';
import { FlagInfo } from './FlagInfo';
import { FlagRack } from './FlagRack';
import { STAND } from './hallPlaces';

/** The hall of battle flags that no general carries: row above row, the chosen one before the open gate. */
export class EquipmentFlagUI extends UIView {
  private _list = ref(TableView, 'nodeList/svList');
  private _count = ref(Label, 'nodeList/count');
  private _cloth = ref(Label, 'nodeList/cloth/value');
  private _btnGet = ref(Button, 'nodeList/btnGet');
  private _info = ref(FlagInfo, 'nodeInfo');
  private _none = ref(Node, 'none');
  private _btnSell = ref(Button, 'btnSell');

  /** Flags in display order: permanent ones, then the others by their expiry. */
  private _flagsData: readonly EquipmentData[] = [];
  /** Number of permanent flags. */
  private _weaponCount = 0;
  private _chosen: EquipmentData | null = null;
  /** A new flag that the player has still to see; 0 for none. */
  private _composed = 0;
  private readonly _draws = new DrawQueue();

  get chosen(): EquipmentData | null {
    return this._chosen;
  }

  /** The flag in a place, null for an empty one, undefined where the bag has no place any more. */
  flagAt(place: number): EquipmentData | null | undefined {
    return this._flagsData[place] ?? (place < this._places ? null : undefined);
  }

  override start(): void {
    super.start();
    this.on(EventEnum.EQUIP_FLAG_SELECTED, this._selectFlag);
    this.on(EventEnum.GENERAL_FEAST_RESOURCES_INFO, this._showCloth);
    // A changed mark for new flags moves nothing, so the cells are redrawn without sorting again.
    this.on(EventEnum.EQUIP_CHANGE_NEW, () => this._list.reload());
    this.on(EventEnum.EQUIP_LOAD_SINGLE_EQUIPMENT, this._onDetails);
    for (const event of CHANGES) {
      this.on(event, this._markStale);
    }
    this.hear(Protocol.S_2_C_BATTLE_FLAG_SELL, this._onSellFlagNetBack);
    this.hear(Protocol.S_2_C_DRAW_EQUIPMENT, this._onDrawEquipmentNetworkCallback);
    this.hear(Protocol.S_2_C_EQUIPMENT_EXTRA_FLAG_COMPOSE, this._onComposed);
    this._showCloth();
    this._markStale();
  }

  /** The smithy raises flags, too. */
  override onTabShown(): void {
    this._markStale();
  }

  override onRestart(): void {
    this._markStale();
  }

  // The racks

  private _markStale(): void {
    // The update is put off rather than run within the event, so the caller finishes its own
    // change of the model first.
    this.soon(this._updateFlagsList);
  }

  /** Updates a flag, whose attributes arrive after the flag itself. */
  private _onDetails({ type }: EquipmentData): void {
    if (type === ITEM_TYPE.ITEM_FLAG) {
      this._markStale();
    }
  }

  /**
   * Waiting flags don't count against the limit. The result can be negative if more permanent
   * flags are held than the limit allows.
   */
  private get _room(): number {
    return Formula.maxFlagNum() - this._weaponCount;
  }

  /**
   * Flags plus free room: three permanent and two waiting flags with a limit of 5 make 5 + 2 = 7
   * places. A negative room must not cut off flags that are there, hence the 0.
   */
  private get _places(): number {
    return this._flagsData.length + Math.max(0, this._room);
  }

  private _updateFlagsList(): void {
    // Permanent flags may have an expiry of -1 or 0; both are taken as 0 so that they tie and come
    // first. A tie falls through to the higher `id`, then to the higher `dbId`, which makes the
    // order the same each time.
    const flags = [...Account.get().role.equipment.flagsBagList.values()].sort(
      (one, other) =>
        Math.max(0, one.expireTime) - Math.max(0, other.expireTime) ||
        other.id - one.id ||
        other.dbId - one.dbId,
    );
    this._flagsData = flags;
    this._weaponCount = flags.filter(({ expireTime }) => expireTime <= 0).length;
    // The choice survives as long as the same object is in the bag. After a sale it falls to the
    // first flag, and to null in an empty bag.
    const kept = this._chosen && flags.includes(this._chosen) ? this._chosen : null;
    this._chosen = kept ?? flags[0] ?? null;

    // Read before `init` and set again after it, so that an update doesn't throw the player back
    // to another part of the list.
    const { y } = this._list.offset;
    // Rounded up, as a last row that is partly filled needs its rack too. The places must be
    // counted after `_flagsData` and `_weaponCount` are set.
    this._list.init(Math.ceil(this._places / STAND.inRow), this);
    this._list.scrollToOffset({ y });
    this._list.updateCells();
    this._count.text = `${this._weaponCount}/${Formula.maxFlagNum()}`;
    this._btnGet.node.active = this._weaponCount < flags.length;
    this._showChosen();
    // A composed flag may have arrived with this very update.
    this._showComposed();
  }

  private _selectFlag(cell: EquipmentFlagIconItem): void {
    const flag = cell.itemData;
    if (!flag) {
      return;
    }
    // Comes before the check of the choice, because a new flag can already be chosen without a
    // tap, as the first of the list, and must still be reported as seen.
    if (flag.isNew) {
      Connection.get().send(Protocol.C_2_S_EQUIPMENT_EXTRA_CHANGE_NEW, { ident: flag.dbId });
    }
    if (flag.dbId !== this._chosen?.dbId) {
      // The former item is looked up while `_chosen` still names it. It may have no rack at the
      // moment, being scrolled out of sight; then nothing needs unmarking, since a rack takes its
      // mark from `chosen` when it is filled.
      const racks = this._list.node.getComponentsInChildren(FlagRack);
      const former = racks.map((rack) => rack.find(this._chosen?.dbId ?? 0)).find(Boolean);
      former?.selectStatus(false);
      cell.selectStatus(true);
      this._chosen = flag;
      this._showChosen();
    }
  }

  private _showChosen(): void {
    this._info.show(this._chosen);
    this._none.active = this._chosen === null;
    this._btnSell.interactable = this._chosen !== null;
  }

  private _showCloth(): void {
    this._cloth.text = Account.get().role.cloth;
  }

  // Selling

  _sellClickEvent(): void {
    const flag = this._chosen;
    if (!flag) {
      return;
    }
    // Whatever is not fully unlocked is refused, which includes a flag whose lock is still running
    // out.
    if (lockOf(flag) !== EQUIPMENT_LOCK_TYPE.UNLOCK) {
      warn('flag.sale.tip.0');
      return;
    }
    const question = getText('equip.flag.tip.3', flag.name, clothOfFlag(flag.price, flag.level));
    // The answer sells the flag that the question named, even if the choice has changed in the
    // meantime.
    MessageBox.Show(question, '', () => {
      ask(Protocol.C_2_S_BATTLE_FLAG_SELL, { eqId: flag.dbId }, Protocol.S_2_C_BATTLE_FLAG_SELL);
    });
  }

  /** The model has taken the flag away. */
  private _onSellFlagNetBack({ ret }: Answers['S_2_C_BATTLE_FLAG_SELL']): void {
    if (ret !== ServerRetEnum.SUCCESS) {
      warnOf(getText('area.sell') + getText('lk.appiont.text5'));
      return;
    }
    this._markStale();
  }

  // Flags that wait for room

  _getEquipmentEvent(): void {
    if (this._room <= 0) {
      warn('eq.utensils.notice4');
      return;
    }
    // The list is sorted by expiry, so those that expire soonest are drawn first. With a limit of
    // 5 and three permanent flags, two of three waiting ones go into the queue.
    const waiting = this._flagsData.filter(isDrawable).slice(0, this._room);
    this._draws.begin(waiting.map(({ dbId }) => dbId));
  }

  /** The bag and the weapons for single combat hear the same answers. */
  private _onDrawEquipmentNetworkCallback(answer: Answers['S_2_C_DRAW_EQUIPMENT']): void {
    // Without this check an answer for another kind of equipment would move the queue of flags on
    // or end it.
    if (!Account.get().role.equipment.flagsBagList.has(answer.ep_db_id)) {
      return;
    }
    if (answer.ret === ServerRetEnum.SUCCESS) {
      this._draws.goOn();
      this._markStale();
    } else {
      // A refusal drops the rest of the queue instead of trying the next flag.
      this._draws.end();
    }
  }

  // Ways out

  _composeClickEvent(): void {
    UIManager.instance.open(ViewModule.EQUIP_FLAG_COMPOSE_VIEW);
  }

  private _onComposed({ eqId }: Answers['S_2_C_EQUIPMENT_EXTRA_FLAG_COMPOSE']): void {
    // The number is kept until the flag is found. If it isn't in the bag yet, each later update of
    // the list looks again.
    this._composed = eqId;
    this._showComposed();
  }

  /** Shows a new flag, as its attributes are random. It may come behind the answer. */
  private _showComposed(): void {
    const flag = Account.get().role.equipment.flagsBagList.get(this._composed);
    if (flag) {
      // Cleared before the card opens, so that the next update doesn't open it a second time.
      this._composed = 0;
      UIManager.instance.open(ViewModule.GENERAL_FLAG_INFO_VIEW, flag);
    }
  }

  _equipClickEvent(): void {
    UIManager.instance.hide(ViewModule.COMMON_VIEW, MOUDLE_TYPE.MOUDLE_EQUIP_WAR_FLAG);
    showModule(MOUDLE_TYPE.MOUDLE_GENERAL_EQUIPMENT);
  }
}

/**
 * Stands below the class that uses it, which works because `start` reads it only after the module
 * has been loaded.
 */
const CHANGES = [
  EventEnum.EQUIP_ADD_NEW_EQUIPMENT,
  EventEnum.EQUIP_FLAG_SHOW_NEW,
  EventEnum.EQUIP_LOAD_FINISHED,
  EventEnum.EQUIP_INSTALL_EQUIPMENT,
  EventEnum.EQUIP_UNINSTALL_EQUIPMENT,
] as const;
