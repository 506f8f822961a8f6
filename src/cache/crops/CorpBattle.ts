import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { Model } from '@/cache/Model';
import { CDManager } from '@/cache/role/CDManager';
import { BattleAttackerEnum, CorpBattleTypeEnum } from '@/core/enum/BattleEnum';
import { ChatMsgType } from '@/core/enum/ChatEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { CDTimeEnum, CORP_BATTLE_TYPE_ENUM } from '@/core/enum/GameEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import {
  ProtocolCorpBattleAttackerData as Fighter,
  type ProtocolCorpBattle,
} from '@/network/protocol/ProtocolWorld';
import { MAX_SIGN_IN_COUNT } from '@/rules/corpsBattle';
import type { InstanceMap, MapObjectRow } from '@/static_data/InstanceMap';
import { StaticData } from '@/static_data/StaticData';
import type { WorldObjectRow } from '@/static_data/WorldMapJson';
import { getText } from '@/utils/getText';

interface Garrison {
  count: number;
  instance: InstanceMap;
  corp: MapObjectRow;
}

/** Battles of corps for places of the world. */
export class CorpBattle extends Model {
  /** Number of battles of all corps, by place id. */
  readonly allCorpBattles = new Map<number, number>();

  /** Battle that the player has entered last, with the fighters of both sides and its duel. */
  battleData: Answers['S_2_C_MUTIL_BATTLER_PVP_ADD_REP'] | null = null;
  offenseMembers: Fighter[] = [];
  defenceMembers: Fighter[] = [];
  battleType = CorpBattleTypeEnum.UNKNOW;
  challengeData: Answers['S_2_C_LOAD_GENERAL_FIGHT_INFO'] | null = null;

  private _currentWorldAreaId = 0;
  /** Battles of all corps, by place id. */
  private readonly _battles = new Map<number, readonly ProtocolCorpBattle[]>();
  /** Places of whose battles the server has told since the last login. */
  private readonly _toldPlaces = new Set<number>();
  /** Whether a login tells of all battles; some servers name each only once. */
  private _hasList = false;

  constructor() {
    super('CorpBattle');
    this.hear(Protocol.S_2_C_HAS_APPLYED_MUTI_BATTLE, this._onIsApplyedNetworkCallback);
    this.hear(Protocol.S_2_C_MUTIL_BATTLE_MSG, this._corpBattleNoticeNetworkCallback);
    this.hear(Protocol.S_2_C_GET_CD_TIME, this._onReceiveAutoJoinCdTimeNetworkCallback);
    this.hear(Protocol.S_2_C_MUTIL_BATTLER_PVP_ADD_REP, this._onReceiveCorpBattleAddRes);
    this.hear(Protocol.S_2_C_MUTIL_BATTLER_PVP_ATTACKER_DATA, this._onReceiveCorpBattleMember);
    this.hear(Protocol.S_2_C_LOAD_GENERAL_FIGHT_INFO, this._onReceiveGeneralFightInfo);
    this.hear(Protocol.S_2_C_MUTI_BATTLE_CROPS_OCCUPY, this._onCorpBattleOccupySuccess);
    this.hear(Protocol.S_2_C_CHAR_LOAD_END, this._dropEnded);
    this.on(EventEnum.RELOGIN_SUCCESS, () => this._toldPlaces.clear());
  }

  /** Battles of the player's corps, by place id. Garrisons have the number 0, as has he who is in no corps. */
  get corpBattles(): ReadonlyMap<number, readonly ProtocolCorpBattle[]> {
    const { cropsId, hasCrop } = Account.get().role.crops;
    const told = hasCrop ? [...this._battles] : [];
    const isOwn = ({ attack_corp_id, defence_corp_id }: ProtocolCorpBattle) =>
      attack_corp_id === cropsId || defence_corp_id === cropsId;
    return new Map(told.map(([place, battles]) => [place, battles.filter(isOwn)]));
  }

  /** Whether the player's corps has battles ahead. */
  get isCalling(): boolean {
    return [...this.corpBattles.values()].some((battles) => battles.length > 0);
  }

  get currentBattle(): ProtocolCorpBattle | undefined {
    return this.getBattleByCity(this._currentWorldAreaId)?.find(
      ({ battle_id }) => battle_id === this.battleData?.battle_id,
    );
  }

  /** Whether the player's corps is the attacker in the entered battle. */
  get isOffense(): boolean {
    return this.currentBattle?.attack_corp_id === Account.get().role.crops.cropsId;
  }

  /** Place of the entered battle. */
  get currentPlace(): WorldObjectRow | null {
    return StaticData.instance.worldMap.getItemById(this._currentWorldAreaId);
  }

  /** Defenders of the place: its owners, or else the garrison. */
  async getDefenceMembers(): Promise<readonly Fighter[]> {
    const { currentBattle } = this;
    return currentBattle && currentBattle.defence_corp_id <= 0
      ? this.getNpcDefenceMembers()
      : this.defenceMembers;
  }

  /** Garrison of the place: its row, and the number of its copies. */
  async npcCorp(): Promise<Garrison | null> {
    const { currentPlace: place } = this;
    const row = StaticData.instance.campaign.getById(place?.premiseCampaignId ?? 0);
    const instance = row && (await StaticData.instance.readInstanceMap(`instance/${row.map.file}`));
    const corp = instance?.getObjectById(place?.defObjectId ?? 0);
    return instance && corp ? { count: Number(place?.npcCount) || 0, instance, corp } : null;
  }

  async getNpcDefenceMembers(): Promise<readonly Fighter[]> {
    const garrison = await this.npcCorp();
    if (!garrison) {
      return [];
    }
    const { count, instance, corp } = garrison;
    const names = `${corp.troops}`
      .split(',')
      .flatMap((id) => instance.getTroopById(Number.parseInt(id, 10))?.name ?? []);
    return Array.from({ length: count }, () => names)
      .flat()
      .slice(0, MAX_SIGN_IN_COUNT)
      .map((attack_name) => Object.assign(new Fighter(), { attack_name }));
  }

  getBattleByCity(worldAreaId: number): readonly ProtocolCorpBattle[] | undefined {
    return this.corpBattles.get(worldAreaId);
  }

  /** Enters a battle; the answer opens its screen. */
  openView(battle_id: number, worldAreaId: number): void {
    this._currentWorldAreaId = worldAreaId;
    // Some servers tell nothing of a side without fighters, and of no duel before it begins.
    this.offenseMembers = [];
    this.defenceMembers = [];
    this.challengeData = null;
    Connection.get().send(Protocol.C_2_S_REQUEST_MUTI_BATTLE_ADD, { battle_id });
  }

  // Battles to come

  /** What such a login does not name has ended while the link was lost. */
  private _dropEnded(): void {
    this._hasList ||= this._toldPlaces.size > 0;
    const ended = this._hasList
      ? [...this._battles.keys()].filter((place) => !this._toldPlaces.has(place))
      : [];
    for (const place of ended) {
      this._battles.delete(place);
      this.allCorpBattles.delete(place);
    }
    if (ended.length > 0) {
      EventCenter.instance.emit(EventEnum.CORP_BATTLE_STATE_UPDATE);
    }
  }

  private _onIsApplyedNetworkCallback({
    world_area_id,
  }: Answers['S_2_C_HAS_APPLYED_MUTI_BATTLE']): void {
    const has_sign_in = world_area_id > 0;
    EventCenter.instance.emit(EventEnum.CORP_BATTLE_HAS_SIGN_IN, { world_area_id, has_sign_in });
  }

  private _corpBattleNoticeNetworkCallback(list: Answers['S_2_C_MUTIL_BATTLE_MSG']): void {
    this._toldPlaces.add(list.world_area_id);
    this._battles.set(list.world_area_id, list.corp_battles);
    this.allCorpBattles.set(list.world_area_id, list.battle_count);
    EventCenter.instance.emit(EventEnum.CORP_BATTLE_STATE_UPDATE);
    const place = StaticData.instance.worldMap.getItemById(list.world_area_id);
    if (place) {
      for (const battle of this.getBattleByCity(list.world_area_id) ?? []) {
        tell(wordsOf(battle, place.name));
      }
    }
  }

  private _onReceiveAutoJoinCdTimeNetworkCallback({ cd_time }: Answers['S_2_C_GET_CD_TIME']): void {
    restart(CDTimeEnum.AUTO_JOIN_MUTI_BATTLE_CD_TIME, cd_time);
  }

  private _onCorpBattleOccupySuccess(answer: Answers['S_2_C_MUTI_BATTLE_CROPS_OCCUPY']): void {
    const place = StaticData.instance.worldMap.getItemById(answer.world_area_id);
    if (place) {
      const isCity = Number(place.type) === CORP_BATTLE_TYPE_ENUM.CITY;
      const loser = answer.def_corp_name || getText('corp.battle.text11', place.name);
      const key = isCity ? 'corp.battle.text9' : 'corp.battle.text10';
      tell(getText(key, place.name, answer.atk_corp_name, loser));
    }
  }

  // The entered battle

  private _onReceiveCorpBattleAddRes(answer: Answers['S_2_C_MUTIL_BATTLER_PVP_ADD_REP']): void {
    this.battleData = answer;
    restart(CDTimeEnum.CORP_BATTLE_REMAIN_TIME, answer.delta_time);
    UIManager.instance.open(ViewModule.CORP_BATTLE_VIEW);
  }

  private _onReceiveCorpBattleMember(
    answer: Answers['S_2_C_MUTIL_BATTLER_PVP_ATTACKER_DATA'],
  ): void {
    this.battleType = answer.battle_type;
    if (answer.attacker === BattleAttackerEnum.OFFENSE) {
      this.offenseMembers = answer.attacker_data;
    } else if (answer.attacker === BattleAttackerEnum.DEFENCE) {
      this.defenceMembers = answer.attacker_data;
    }
  }

  private _onReceiveGeneralFightInfo(answer: Answers['S_2_C_LOAD_GENERAL_FIGHT_INFO']): void {
    restart(CDTimeEnum.CORP_BATTLE_CHALLENGE_CD, answer.remain_time);
    restart(CDTimeEnum.CORP_BATTLE_CHALLENGE_COOL_CD, answer.atk_cool_time);
    this.challengeData = answer;
    EventCenter.instance.emit(EventEnum.CORP_BATTLE_CHALLENGE_UPDATE);
  }
}

/** Ends a running countdown first, since it would ignore the new value. */
function restart(countdown: CDTimeEnum, seconds: number): void {
  CDManager.instance.removeCD(countdown);
  CDManager.instance.setCD(countdown, seconds);
}

function tell(s_content: string): void {
  Account.get().role.chatMgr.appendMsg({ s_content, msg_type: ChatMsgType.CHAT_SYSTEM });
}

/** Text about a battle: declared, or already begun. */
function wordsOf(battle: ProtocolCorpBattle, place: string): string {
  const { attack_corp_name, defence_corp_id, defence_corp_name } = battle;
  const defender = defence_corp_id === 0 ? getText('corp.battle.text11', place) : defence_corp_name;
  if (battle.battle_id > 0) {
    return getText('corp.battle.text8', attack_corp_name, defender);
  }
  const time = `${battle.hour}:${String(battle.minute).padStart(2, '0')}`;
  return getText('corp.battle.text4', place, String(battle.year), time, attack_corp_name, defender);
}
