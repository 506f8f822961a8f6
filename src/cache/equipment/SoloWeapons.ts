import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { Model } from '@/cache/Model';
import { ask } from '@/core/common/ask';
import { EventEnum } from '@/core/enum/EventEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { StaticData } from '@/static_data/StaticData';

const { SUCCESS } = ServerRetEnum;
/** The item comes from the bag, not from another slot. */
const FROM_BAG = -1;
const NOTHING = 0;

/** The slots of the role that hold the ids of weapons: those worn, and those to be composed. */
type Slots = 'gfItemId' | 'compItemId';

/** Future content of a slot after the server's consent; `NOTHING` empties it. */
interface Move {
  readonly slots: Slots;
  readonly slot: number;
  readonly dbId: number;
}

/** Result of a move or a composition. */
export interface SoloWeaponChange {
  /** Result of the server: `SUCCESS`, or the reason of a refusal. */
  ret: number;
  move?: Move;
  /** The weapons that have been made. */
  made?: readonly number[];
}

/**
 * The lord's weapons for single combat in their slots. The answers name no slot: each belongs to the oldest request of
 * its kind, whether or not the player still looks.
 */
export class SoloWeapons extends Model {
  private readonly _wears: Move[] = [];
  private readonly _takesOff: Move[] = [];
  private readonly _putsIn: Move[] = [];
  private readonly _takesOut: Move[] = [];
  /** Moves without an answer in time. It may still come, but only until the next request of their kind. */
  private readonly _late = new WeakSet<Move>();

  constructor() {
    super('SoloWeapons');
    this.hear(Protocol.S_2_C_EQUIP_GF_ITEM, ({ ret }) => this._settle(this._wears, ret));
    this.hear(Protocol.S_2_C_UNEQUIP_GF_ITEM, ({ ret }) => this._settle(this._takesOff, ret));
    this.hear(Protocol.S_2_C_COMPOSITE_PUTIN_ITEM, ({ ret }) => this._settle(this._putsIn, ret));
    this.hear(Protocol.S_2_C_COMPOSITE_TAKEOUT_ITEM, ({ ret }) =>
      this._settle(this._takesOut, ret),
    );
    this.hear(Protocol.S_2_C_COMPOSITE_ITEM, this._onComposed);
    this.hear(Protocol.S_2_C_UPDATE_ONE_KEY_COMPOSITE_ITEM, this._onAllComposed);
    this.hear(Protocol.S_2_C_LOAD_CHAR_INFO, this._forgetMoves);
  }

  wear(slot: number, dbId: number): void {
    const options = this._expect(this._wears, { slots: 'gfItemId', slot, dbId });
    const item = { destPos: slot, resPos: FROM_BAG, newItemId: dbId };
    ask(Protocol.C_2_S_EQUIP_GF_ITEM, item, Protocol.S_2_C_EQUIP_GF_ITEM, options);
  }

  takeOff(slot: number): void {
    const options = this._expect(this._takesOff, { slots: 'gfItemId', slot, dbId: NOTHING });
    ask(Protocol.C_2_S_UNEQUIP_GF_ITEM, { pos: slot }, Protocol.S_2_C_UNEQUIP_GF_ITEM, options);
  }

  putIn(slot: number, dbId: number): void {
    const options = this._expect(this._putsIn, { slots: 'compItemId', slot, dbId });
    const item = { destPosType: slot, resPosType: FROM_BAG, newItemId: dbId };
    ask(Protocol.C_2_S_COMPOSITE_PUTIN_ITEM, item, Protocol.S_2_C_COMPOSITE_PUTIN_ITEM, options);
  }

  takeOut(slot: number): void {
    const options = this._expect(this._takesOut, { slots: 'compItemId', slot, dbId: NOTHING });
    const item = { posType: slot, itemId: Account.get().role.compItemId[slot] };
    ask(
      Protocol.C_2_S_COMPOSITE_TAKEOUT_ITEM,
      item,
      Protocol.S_2_C_COMPOSITE_TAKEOUT_ITEM,
      options,
    );
  }

  private _expect(moves: Move[], move: Move): { onRefusal: () => void } {
    moves.splice(0, moves.length, ...moves.filter((one) => !this._late.has(one)), move);
    return { onRefusal: () => void this._late.add(move) };
  }

  /** After a lost link the slots come anew, and what was asked before is answered no more. */
  private _forgetMoves(): void {
    for (const moves of [this._wears, this._takesOff, this._putsIn, this._takesOut]) {
      moves.length = 0;
    }
  }

  private _settle(moves: Move[], ret: number): void {
    const move = moves.shift();
    if (!move) {
      return;
    }
    if (ret === SUCCESS) {
      Account.get().role[move.slots][move.slot] = move.dbId;
    }
    this._tell({ ret, move });
  }

  /** Two weapons have become one, which stays in the first slot for the next composition. */
  private _onComposed({ ret, epDBId }: Answers['S_2_C_COMPOSITE_ITEM']): void {
    const { role } = Account.get();
    const [first, second] = role.compItemId;
    const item = role.equipment.allEquipList.get(first);
    const result = StaticData.instance.itemComposite.itemtMap.get(item?.id ?? 0);
    if (ret !== SUCCESS || !result) {
      return;
    }
    role.equipment.deleteItem(first);
    role.equipment.deleteItem(second);
    addWeapon(epDBId, result);
    role.compItemId = [epDBId, NOTHING];
    this._tell({ ret, made: [epDBId] });
  }

  /** The text names the ids of weapons that are gone and, after ";", id and kind of each new one. */
  private _onAllComposed({ item }: Answers['S_2_C_UPDATE_ONE_KEY_COMPOSITE_ITEM']): void {
    const { role } = Account.get();
    const [gone = [], added = []] = item.split(';').map(readIds);
    for (const dbId of gone) {
      role.equipment.deleteItem(dbId);
    }
    const made: number[] = [];
    for (let place = 0; place + 1 < added.length; place += 2) {
      made.push(added[place]);
      addWeapon(added[place], added[place + 1]);
    }
    const dropUsed = (dbId: number) => (gone.includes(dbId) ? NOTHING : dbId);
    role.gfItemId = role.gfItemId.map(dropUsed);
    role.compItemId = role.compItemId.map(dropUsed);
    this._tell({ ret: SUCCESS, made });
  }

  private _tell(change: SoloWeaponChange): void {
    EventCenter.instance.emit(EventEnum.EQUIP_SOLO_WEAPON_CHANGED, change);
  }
}

const readIds = (list: string): number[] => list.split(',').map((id) => Number(id) || NOTHING);

function addWeapon(ep_db_id: number, ep_id: number): void {
  const { equipment } = Account.get().role;
  equipment.addItem({ ep_db_id, ep_id, ep_fighter_id: 0, ep_expire_time: -1, ep_level: 1 });
  equipment.sortSoloWeaponList();
}
