import { Account } from '@/cache/account/Account';
import { CommonConfig } from '@/core/config/CommonConfig';
import { EventEnum } from '@/core/enum/EventEnum';
import { FORMATE_RES } from '@/core/enum/FormationEnum';
import { ITEM_TYPE } from '@/core/enum/ItemEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { AudioMgr } from '@/core/manager/AudioMgr';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { BosomFriendBattleInfo, Formations } from '@/network/protocol/ProtocolFormation';
import { Formula } from '@/utils/Formula';
import { EventCenter } from './EventCenter';
import { Model } from './Model';

/** A formation as the server told it, and who stands where. */
export interface FormationData extends Formations {
  /** The generals by their places. */
  generals: Map<number, number>;
  /** The places by their generals. */
  generals_pos: Map<number, number>;
}

/** The confidants behind the generals of a formation. */
export interface BeautyFormationData extends BosomFriendBattleInfo {
  /** The confidants by their places. */
  beauties: Map<number, number>;
  /** The places by their confidants. */
  beauties_pos: Map<number, number>;
}

type Change = Answers['S_2_C_FORMATION_GENARAL_CHANGE_RES'];

const SOUND = '22-Pitch';
/** Level from which the player is warned about generals without equipment. */
const EQUIPMENT_LEVEL = 230;
/** The place of a general who has left the formation. */
const NOWHERE = -1;

/** The formations in which the player's generals fight, and who of his confidants stands behind them. */
export class Formation extends Model {
  /** The one that counts for fights and for the fight power. */
  defaultID = 0;
  /** Id of the formation that was shown last, for all screens with formations. */
  selectId = 0;

  private readonly _formationList = new Map<number, FormationData>();
  private _beautyFormationList: Map<number, BeautyFormationData> | null = null;

  constructor(name = 'Formation') {
    super(name);
    this.hear(Protocol.S_2_C_ALL_FORMATION_INFOS, this._onLoadAllFormationNetworkCallback);
    this.hear(Protocol.S_2_C_FORMATION_GENARAL_CHANGE_RES, this._onFormationGeneralChageNetBack);
    this.hear(Protocol.S_2_C_SET_DEFAULTFORMATION_RES, this._onSetDefault);
    this.hear(
      Protocol.S_2_C_LOAD_ALL_BOSOM_FRIEND_BATTLE,
      this._onLoadAllBeautyFormationNetworkCallback,
    );
    this.hear(Protocol.S_2_C_BOSOM_FRIEND_BATTLE, this._onLoadBattleBeautyFormationNetworkCallback);
  }

  /** Formations by id. */
  get formationList(): ReadonlyMap<number, FormationData> {
    return this._formationList;
  }

  /** Confidants' formations by formation id; null until the server has sent them. */
  get beautyFormationList(): ReadonlyMap<number, BeautyFormationData> | null {
    return this._beautyFormationList;
  }

  getDefaultFormation(): FormationData | undefined {
    return this._formationList.get(this.defaultID);
  }

  /** Whether the default formation is complete and all its generals wear all they can; who is new need not care. */
  isFormationHaveItem(): boolean {
    if (Account.get().role.level < EQUIPMENT_LEVEL) {
      return true;
    }
    const generals = [...(this.getDefaultFormation()?.generals.values() ?? [])];
    return generals.length >= CommonConfig.FORMATION_MAX_GENERAL && generals.every(isEquipped);
  }

  /** Takes a general out of every formation; a new one takes his places, if there is one. */
  deleteGeneral(id: number, new_id = 0): void {
    for (const { generals, generals_pos } of this._formationList.values()) {
      const place = generals_pos.get(id);
      generals_pos.delete(id);
      if (!place) {
        continue;
      }
      generals.delete(place);
      if (new_id) {
        generals.set(place, new_id);
        generals_pos.set(new_id, place);
      }
    }
  }

  // Generals

  private _onLoadAllFormationNetworkCallback({
    default_id,
    formations,
  }: Answers['S_2_C_ALL_FORMATION_INFOS']): void {
    for (const formation of formations) {
      this._addFormation(formation);
    }
    this.defaultID = default_id;
    const formation = this.getDefaultFormation();
    if (formation) {
      EventCenter.instance.emit(EventEnum.GENERAL_FORMATION_GENERAL_CHANGE, formation);
    }
  }

  private _addFormation(formation: Formations): void {
    const members = formation.formationInfos.filter(({ general_id }) => general_id !== 0);
    this._formationList.set(formation.formation_id, {
      ...formation,
      generals: new Map(members.map(({ index, general_id }) => [index, general_id])),
      generals_pos: new Map(members.map(({ index, general_id }) => [general_id, index])),
    });
  }

  private _onFormationGeneralChageNetBack(change: Change): void {
    const formation = this._formationList.get(change.formation_id);
    if (!formation) {
      return;
    }
    if (change.change_res === FORMATE_RES.UP_SUCC) {
      putIn(formation, change);
    } else if (change.change_res === FORMATE_RES.DOWN_SUCC) {
      takeOut(formation, change);
    } else {
      return;
    }
    AudioMgr.instance.playSfx(SOUND);
    tellChange(formation);
  }

  private _onSetDefault({ res, formation_id }: Answers['S_2_C_SET_DEFAULTFORMATION_RES']): void {
    const formation = this._formationList.get(formation_id);
    if (res === ServerRetEnum.SUCCESS && formation) {
      this.defaultID = formation_id;
      tellChange(formation);
    }
  }

  // Confidants

  private _onLoadAllBeautyFormationNetworkCallback({
    battle_info,
  }: Answers['S_2_C_LOAD_ALL_BOSOM_FRIEND_BATTLE']): void {
    this._beautyFormationList = new Map(
      battle_info.map((info) => [info.formation_id, withPlaces(info)]),
    );
    EventCenter.instance.emit(EventEnum.GENERAL_BEAUTY_FORMATION_BATTLE);
  }

  private _onLoadBattleBeautyFormationNetworkCallback({
    formation_id,
    battle,
  }: Answers['S_2_C_BOSOM_FRIEND_BATTLE']): void {
    const formation = this._beautyFormationList?.get(formation_id);
    if (formation) {
      // Screens hold the record itself.
      Object.assign(formation, withPlaces({ ...formation, battle }));
      EventCenter.instance.emit(EventEnum.GENERAL_BEAUTY_FORMATION_BATTLE);
    }
  }
}

function tellChange(formation: FormationData): void {
  EventCenter.instance.emit(EventEnum.GENERAL_FORMATION_GENERAL_CHANGE, formation);
  Account.get().role.requestChangeFightForce(Formula.computeTotalPower());
}

function isEquipped(generalId: number): boolean {
  const worn = Account.get().role.equipment.getEquipsByGeneralID(generalId);
  const pieces = [...(worn?.values() ?? [])].filter(({ type }) => type !== ITEM_TYPE.ITEM_FLAG);
  return pieces.length >= CommonConfig.GENERAL_MAX_EQUIP;
}

function putIn({ generals, generals_pos }: FormationData, change: Change): void {
  const { genaral_id, formation_pos, effect_genaral_id, effect_formation_pos } = change;
  const old = generals_pos.get(genaral_id);
  const hasOther =
    effect_genaral_id !== 0 && effect_genaral_id !== CommonConfig.GENERAL_MAX_VALUE_ID;
  if (old === undefined) {
    generals_pos.delete(effect_genaral_id);
  } else if (hasOther) {
    generals.set(effect_formation_pos, effect_genaral_id);
    generals_pos.set(effect_genaral_id, effect_formation_pos);
  } else {
    generals.delete(old);
  }
  generals.set(formation_pos, genaral_id);
  generals_pos.set(genaral_id, formation_pos);
}

function takeOut({ generals, generals_pos }: FormationData, change: Change): void {
  const { genaral_id, formation_pos, effect_genaral_id, effect_formation_pos } = change;
  if (effect_formation_pos !== 0 && effect_genaral_id === 0) {
    generals.delete(effect_formation_pos);
  } else if (effect_formation_pos !== 0) {
    generals.set(effect_formation_pos, effect_genaral_id);
    generals_pos.set(effect_genaral_id, effect_formation_pos);
  }
  if (formation_pos === NOWHERE) {
    generals_pos.delete(genaral_id);
  }
}

/** The server names every place, also those where nobody stands. */
function withPlaces(info: BosomFriendBattleInfo): BeautyFormationData {
  const present = info.battle.filter(({ id }) => id !== 0);
  return {
    ...info,
    num: present.length,
    beauties: new Map(present.map(({ index, id }) => [index, id])),
    beauties_pos: new Map(present.map(({ index, id }) => [id, index])),
  };
}
