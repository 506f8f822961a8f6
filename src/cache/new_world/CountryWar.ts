import { Account } from '@/cache/account/Account';
import { KeepAlive } from '@/cache/connection/KeepAlive';
import { EventCenter } from '@/cache/EventCenter';
import { CommonConfig } from '@/core/config/CommonConfig';
import { ChatMsgType } from '@/core/enum/ChatEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { CountryWarStateEnum } from '@/core/enum/NewWorldEnum';
import { COUNTRY_TYPE } from '@/core/enum/TypeEnum';
import { UIManager } from '@/core/manager/UIManager';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { WarMap } from './WarMap';

const { COUNTRY_WAR_READY, COUNTRY_WAR_FIGHT } = CountryWarStateEnum;

/** Names of each country's score and buff, in the order of their announcement. */
const COUNTRIES = [
  { country: COUNTRY_TYPE.SHU, score: 'shuScore', buff: 'battleShuBuff' },
  { country: COUNTRY_TYPE.WU, score: 'wuScore', buff: 'battleWuBuff' },
  { country: COUNTRY_TYPE.WEI, score: 'weiScore', buff: 'battleWeiBuff' },
] as const;

/** War of the three countries: its season, its times and the countries' scores. */
export abstract class CountryWar extends WarMap {
  /** Table rows of the countries' buffs; 0 for none. */
  battleShuBuff = 0;
  battleWuBuff = 0;
  battleWeiBuff = 0;

  private _countryWarState = CountryWarStateEnum.NONE;
  private _nextWarStartTime = 0;
  private _seasonStartTime = -1;
  private _seasonEndTime = -1;
  private _seasonName = '';
  /**
   * Whether the next scores announce all buffs: after the start of a war, or the player's arrival.
   */
  private _battleBuffForceShow = false;
  /** Cities conquered since the last frame. */
  private readonly _taken = new Map<number, Answers['S_2_C_NEWWORLD_ATTACK_CITY_SUC']>();

  constructor(name: string) {
    super(name);
    this.hear(Protocol.S_2_C_NEWWORLD_TIME_REFRESH, this._onTimes);
    this.hear(Protocol.S_2_C_NEWWORLD_COUNTRY_WAR_STATUS, ({ war_status }) => {
      this.countryWarState = war_status;
    });
    this.hear(Protocol.S_2_C_NEWWORLD_COUNTRY_SCORE_INFO, (scores) => this._onScores(scores));
    this.hear(Protocol.S_2_C_NEWWORLD_ATTACK_CITY_SUC, this._onCityTaken);
  }

  // Times

  get countryWarState(): CountryWarStateEnum {
    return this._countryWarState;
  }
  set countryWarState(state: CountryWarStateEnum) {
    const wasFighting = this.isWarFighting;
    this._countryWarState = state;
    if (wasFighting && !this.isWarFighting) {
      Connection.get().send(Protocol.C_2_S_NEWWORLD_LEGION_REPORT_INFO);
    }
    if (!this.isWarFighting) {
      this._endBattles();
    } else if (!wasFighting) {
      this._battleBuffForceShow = true;
    }
    this._followWar(wasFighting);
    EventCenter.instance.emit(EventEnum.NEW_WORLD_COUNTRY_WAR_STATUS);
  }

  get isWarFighting(): boolean {
    return this._countryWarState === COUNTRY_WAR_FIGHT;
  }

  /**
   * Whether a war is prepared or fought; legions cannot move and spies cannot be sent meanwhile.
   */
  get isWarOpening(): boolean {
    return this.isWarFighting || this._countryWarState === COUNTRY_WAR_READY;
  }

  /** End of the season in server seconds, like all times here. */
  get seasonEndTime(): number {
    return this._seasonEndTime;
  }

  get seasonName(): string {
    return this._seasonName;
  }

  inSeason(): boolean {
    const now = KeepAlive.instance.serverUTCTime;
    return this._seasonStartTime <= now && now < this._seasonEndTime;
  }

  /**
   * Start of the running war, or else of the next one. During a war the server may already tell the
   * next one's, and all begin at the same hour.
   */
  battleRealStartTime(): number {
    const { DAY, HOUR } = CommonConfig;
    const next = this._nextWarStartTime;
    const left = next - KeepAlive.instance.serverUTCTime;
    return this.isWarFighting && left > HOUR ? next - DAY * Math.ceil(left / DAY) : next;
  }

  /** Adapts the player's troop to a new phase of the war. */
  protected abstract _followWar(wasFighting: boolean): void;

  private _onTimes(times: Answers['S_2_C_NEWWORLD_TIME_REFRESH']): void {
    this._nextWarStartTime = times.war_start_time;
    this._seasonStartTime = times.season_start_time;
    this._seasonEndTime = times.season_end_time;
    this._seasonName = times.season_name;
    EventCenter.instance.emit(EventEnum.NEW_WORLD_COUNTRY_WAR_TIME);
  }

  // Scores and buffs

  /** The buff of the player's country, 0 for none. */
  get ownBuff(): number {
    const own = COUNTRIES.find(({ country }) => country === Account.get().role.countryId);
    return own ? this[own.buff] : 0;
  }

  private _onCityTaken(news: Answers['S_2_C_NEWWORLD_ATTACK_CITY_SUC']): void {
    this._onScores(news, true);
    const city = this.getCityInfo(news.cityId);
    if (city) {
      city.curDefend = news.cityDef;
      city.protectTime = news.protectTime;
      city.countryId = news.countryId;
    }
    this._taken.set(news.cityId, news);
    this._news.tell(EventEnum.NEW_WORLD_ATTACK_SUC, () => {
      const taken = [...this._taken.values()];
      this._taken.clear();
      for (const record of taken) {
        EventCenter.instance.emit(EventEnum.NEW_WORLD_ATTACK_SUC, record);
      }
    });
  }

  private _onScores(scores: Answers['S_2_C_NEWWORLD_COUNTRY_SCORE_INFO'], isNews = false): void {
    this._checkForBattleBuffMsg(scores, isNews);
    this._tell(EventEnum.NEW_WORLD_UPDATE_COUNTRY_SCORE_ICON);
  }

  private _checkForBattleBuffMsg(
    scores: Answers['S_2_C_NEWWORLD_COUNTRY_SCORE_INFO'],
    showMsg = false,
  ): void {
    for (const { country, score, buff } of COUNTRIES) {
      const buffId = StaticData.instance.redlandCityBuff.getBuffIdByScore(scores[score]);
      const isDue = this._battleBuffForceShow && buffId > 0;
      if (isDue || (showMsg && buffId !== this[buff])) {
        sendCountryBuffMsg(country, buffId);
      }
      this[buff] = buffId;
    }
    this._battleBuffForceShow = false;
  }
}

/** Announces a country's buff in the chat and at the top of the screen. */
function sendCountryBuffMsg(country: COUNTRY_TYPE, buffId: number): void {
  const { types, redlandCityBuff } = StaticData.instance;
  const name = types.getCountryTypeById(country)?.name ?? '';
  const buff = redlandCityBuff.getBuffById(buffId);
  const s_content = buff
    ? getText('newWorld.chat.nizhan.label0', name, buff.desc, name, buff.name, buff.value)
    : getText('newWorld.chat.nizhan.label1', name, name);
  const msg_type = ChatMsgType.CHAT_REDLAND_WORLD;
  Account.get().role.chatMgr.appendMsg({ s_content, msg_type });
  EventCenter.instance.emit(EventEnum.ON_CHAT_MESSAGE);
  UIManager.instance.ShowLanternTxt(s_content);
}
