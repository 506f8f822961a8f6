import { KeepAlive } from '@/cache/connection/KeepAlive';
import { VexaPath } from '@/config/VexaPath';
import { EQUIPMENT_BIND_TYPE, ITEM_TYPE, LOCK_TYPE } from '@/core/enum/ItemEnum';
import { EQUIPMENT_LOCK_TYPE } from '@/core/enum/TypeEnum';
import type { Answers } from '@/network/protocol/Protocol';
import type { EquipmentBaseInfo } from '@/network/protocol/ProtocolEquipment';
import { salePrice } from '@/rules/items';
import { CostInfoData } from '@/static_data/CostInfoData';
import { parseColor } from '@/static_data/color';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { toInt } from '@/static_data/toInt';
import { EquipmentRewardData } from './EquipmentRewardData';
import { askForDetails } from './equipmentDetails';
import { FlagEffectData } from './FlagEffectData';

type MaybeUnknown = 'bind_type' | 'is_new' | 'left_num';

/** Known data of an item before its details arrive. Only the list of all items tells everything. */
export type BaseInfo = Omit<EquipmentBaseInfo, MaybeUnknown> &
  Partial<Pick<EquipmentBaseInfo, MaybeUnknown>>;

const LOCK_STATES: Partial<Record<number, EQUIPMENT_LOCK_TYPE>> = {
  [EQUIPMENT_BIND_TYPE.NONE]: EQUIPMENT_LOCK_TYPE.NORMAL,
  [EQUIPMENT_BIND_TYPE.NORMAL]: EQUIPMENT_LOCK_TYPE.NORMAL,
  [EQUIPMENT_BIND_TYPE.ADVANCE]: EQUIPMENT_LOCK_TYPE.ADVANCE,
};

/**
 * Item of the player, described by its table row, the list of all items and its own details. With
 * `updateJsonInfo` alone it is an example for tips and previews.
 */
export class EquipmentData {
  /** Row in the table of equipment. */
  id = 0;
  /** The item's own id, by which all lists and messages name it. */
  dbId = 0;
  /** Id of the general who wears it; 0 for none. */
  generalId = 0;
  level = 0;
  /** Seconds that a timed item had left when it was told; 0 or less for one that stays. */
  expireTime = 0;
  /** When a timed item is gone, in seconds by the server's clock. */
  expireDate = 0;
  leftNum = 1;

  // The table

  name = '';
  type: ITEM_TYPE = ITEM_TYPE.NONE;
  qualityType = 0;
  /** The main attribute, an `EFFECT_TYPE`. */
  effectType = 0;
  effectName = '';
  effectJsonVal = 0;
  /** The grade of the item among its like. */
  jsonLevel = 0;
  /** The player's level from which it can be used. */
  needLvl = 0;
  icon = '';
  hasNotch = 0;
  /** The kind of a chest. */
  boxType = -1;
  des = '';
  price = 0;
  rewards: EquipmentRewardData[] = [];
  battleFlag = 0;
  /** The soldiers whom a flag favours. */
  battleFlagEffect = 0;
  costType = 0;
  cost = 0;

  // The details. The server tells them item by item, so they are asked for when somebody looks: no view does without
  // one of the values that have a getter below.

  isLookedAt = false;
  private _value = 0;
  private _stamps = [0, 0, 0];
  private _refining = 0;
  private _lock = EQUIPMENT_LOCK_TYPE.UNLOCK;

  epSoldierNum = 0;
  critRateVal = 0;
  beatBackRateVal = 0;
  decInjureRateVal = 0;
  isNew = 0;
  attrType1 = 0;
  /** The second attribute from refining; only jewellery has it. */
  attrId2 = 0;
  attrType2 = 0;
  /** Offered attribute that can replace one of them. */
  replaceId = 0;
  replaceType = 0;
  lockAttr = 0;
  /** When a lock that is being taken off opens, in seconds by the server's clock. */
  leaveTime = 0;
  /** The way in which a lock that is being taken off held the item. */
  leavingBind = EQUIPMENT_BIND_TYPE.NORMAL;
  flagEffects: FlagEffectData[] = [];

  /** An item fresh from the table. */
  static ofKind(id: number): EquipmentData {
    const item = new EquipmentData();
    item.updateJsonInfo(id);
    return item;
  }

  /** Number of pieces. Some servers count only those of stacks, and tell 0 for a single one. */
  get pieces(): number {
    return Math.max(1, this.leftNum);
  }

  /** The main attribute with all that has been added to it. */
  get effectCurVal(): number {
    this._look();
    return this._value;
  }
  set effectCurVal(value: number) {
    this._value = value;
  }

  /** The stamps for attack, defence and soldiers; 0 for none. */
  get stampsData(): number[] {
    this._look();
    return this._stamps;
  }
  set stampsData(stamps: number[]) {
    this._stamps = stamps;
  }

  /** The first attribute from refining. */
  get attrId1(): number {
    this._look();
    return this._refining;
  }
  set attrId1(id: number) {
    this._refining = id;
  }

  /** Only the details tell when a lock opens. */
  get leaveType(): EQUIPMENT_LOCK_TYPE {
    if (this._lock !== EQUIPMENT_LOCK_TYPE.UNLOCK) {
      this._look();
    }
    return this._lock;
  }
  set leaveType(lock: EQUIPMENT_LOCK_TYPE) {
    this._lock = lock;
  }

  private _look(): void {
    if (this.dbId > 0 && !this.isLookedAt) {
      this._loadSingleEquipInfo();
    }
  }

  _loadSingleEquipInfo(): void {
    this.isLookedAt = true;
    askForDetails(this.dbId);
  }

  /** Takes what the list of items says. */
  updateBaseInfo(info: BaseInfo): void {
    const known = this.id === info.ep_id ? this._value : 0;
    this.id = info.ep_id;
    this.dbId = info.ep_db_id;
    this.generalId = info.ep_fighter_id;
    this.expireTime = info.ep_expire_time;
    this.expireDate = KeepAlive.instance.serverUTCTime + info.ep_expire_time;
    this.level = info.ep_level;
    this.leftNum = info.left_num ?? this.leftNum;
    this.updateJsonInfo();
    // After a lost link the former details hold until they come once more.
    this._value = known || this._value;
    if (!this.isLookedAt) {
      const { bind_type: bind = EQUIPMENT_BIND_TYPE.NONE, is_new = 0 } = info;
      this.isNew = is_new;
      this.updateLockType(bind ? LOCK_TYPE.LOCKED : LOCK_TYPE.UNLOCK, bind);
    }
  }

  /** Reads the item's table row; with an id it becomes an item of that kind. */
  updateJsonInfo(id = 0): void {
    this.id = id || this.id;
    const { equipment, types } = StaticData.instance;
    const row = equipment.getItemById(this.id);
    if (!row) {
      return;
    }
    this.name = row.name;
    this.type = row.type;
    this.qualityType = row.qualityType;
    this.effectType = row.effectType;
    this.effectName = types.getEffectTypeName(row.effectType);
    this.effectJsonVal = row.effectValue;
    this.effectCurVal = row.effectValue;
    this.hasNotch = row.hasNotch ?? 0;
    this.jsonLevel = row.level;
    this.needLvl = row.needLevel;
    this.icon = picturePath(row.icon);
    this.boxType = row.boxType;
    this.des = row.Content?.[0]?.content ?? this.des;
    this.price = toInt(row.sell);
    this.rewards = row.Reward?.map((reward) => new EquipmentRewardData(reward)) ?? this.rewards;
    this.battleFlag = row.battleFlag || this.battleFlag;
    this.battleFlagEffect = row.battleFlagEffect || this.battleFlagEffect;
    this.costType = row.costType ?? 0;
    this.cost = row.cost ?? 0;
  }

  /** Takes the details; the level comes with the answers that change it. */
  updateSingleEquipment(info: Answers['S_2_C_LOAD_SINGLE_EQUIPMENT_INFO']): void {
    this.effectCurVal = info.ep_value;
    this.epSoldierNum = info.ep_soldier_num;
    this.critRateVal = Math.ceil(info.ep_crit_rate);
    this.beatBackRateVal = Math.ceil(info.ep_beat_back_rate);
    this.decInjureRateVal = Math.ceil(info.ep_dec_injure_rate);
    this.stampsData = [info.etched_attack, info.etched_defense, info.etched_soldier_num];
    this.isNew = info.is_new;
    this.attrId1 = info.attr_id;
    this.attrType1 = info.attr_type;
    this.attrId2 = info.attr_id2;
    this.attrType2 = info.attr_type2;
    this.replaceId = info.replace_id;
    this.replaceType = info.replace_type;
    this.lockAttr = info.lock_attr;
    this.updateLockType(info.leave_time, info.bind_type);
    this.flagEffects = info.flag_effect.map((entry) => {
      const effect = new FlagEffectData();
      effect.updateFlagInfo(entry);
      return effect;
    });
  }

  /** A time other than those of `LOCK_TYPE` is the seconds until the lock opens. */
  updateLockType(time: number, bindType: number): void {
    this.leaveTime = 0;
    if (time === LOCK_TYPE.LOCKED) {
      this.leaveType = LOCK_STATES[bindType] ?? this._lock;
    } else if (time === LOCK_TYPE.UNLOCK) {
      this.leaveType = EQUIPMENT_LOCK_TYPE.UNLOCK;
    } else {
      this.leaveType = EQUIPMENT_LOCK_TYPE.LOCKING;
      this.leaveTime = time + KeepAlive.instance.serverUTCTime;
      this.leavingBind = bindType || EQUIPMENT_BIND_TYPE.NORMAL;
    }
  }

  updateNewInfo({ isNew }: Pick<Answers['S_2_C_EQUIPMENT_EXTRA_CHANGE_NEW'], 'isNew'>): void {
    this.isNew = isNew;
    this._loadSingleEquipInfo();
  }

  /** The countdown of the lock has run out. */
  finishUnlocking(): void {
    this.leaveType = EQUIPMENT_LOCK_TYPE.UNLOCK;
    this.leaveTime = 0;
  }

  /** Price for which one piece is sold. */
  getSellReward(): CostInfoData {
    const { type, qualityType, needLvl: needLevel, price: sell } = this;
    const { costType, value } = salePrice({ type, qualityType, needLevel, sell });
    const row = StaticData.instance.types.getCostTypeById(costType);
    const reward = new CostInfoData();
    reward.type = costType;
    reward.num = value;
    reward.icon = `${VexaPath.IMAGES_RES_TYPE}res_${costType}`;
    reward.name = row?.name ?? reward.name;
    reward.color = row?.color ? parseColor(row.color) : reward.color;
    return reward;
  }
}
