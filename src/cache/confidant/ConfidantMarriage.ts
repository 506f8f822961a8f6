/*
 * Carries a marriage from the proposal through the wedding and a pregnancy to the divorce. Server
 * answers reach the handlers that the constructor registers; these change `_wifeId` and the wife's
 * record, correct her share of the fight power and report the outcome as a dialogue. News of a
 * wife goes through `_setWife`, and both ways to end a marriage through `_part`. A divorce has to
 * start with `sendConfidantDevice`: the answer brings only a flag, so the level left to her and
 * the choice of her lines come from fields set with the request.
 */
import { Account } from '@/cache/account/Account';
import { GameData } from '@/cache/account/GameData';
import { EventCenter } from '@/cache/EventCenter';
import { VexaPath } from '@/config/VexaPath';
import { ask } from '@/core/common/ask';
import { CommonConfig } from '@/core/config/CommonConfig';
import {
  CONFIDANT_MARRY_TYPE,
  CONFIDANT_PANEL_KEY,
  CONFIDANT_RELATE_TYPE,
  CONFIDANT_TALK_EVENT,
  CONFIDANT_WOMEN_TALK_TYPE,
  CONFIDANT_WOMEN_TYPE,
} from '@/core/enum/ConfidantEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { levelAfterDivorce } from '@/rules/confidants';
import { ConfidantData } from '@/static_data/ConfidantData';
import { StaticData } from '@/static_data/StaticData';
import { informOf } from '@/utils/inform';
import { markedText } from '@/utils/markedText';
import { plainText } from '@/utils/plainText';
import { warn } from '@/utils/warn';
import { ConfidantCircle } from './ConfidantCircle';
import { blessing, speaker, wordsOfDivorce, wordsOfMatchmaker } from './confidantWords';

const { TALK_PANEL, PREGNANT_PANEL } = CONFIDANT_PANEL_KEY;
const { MARRY_SUCCESS, BATTLE_FAIL } = CONFIDANT_TALK_EVENT;
const SEASONS = 4;
/** Seasons from a pregnancy to the birth. */
const SEASONS_TO_BIRTH = 3;

/** Index of a leaving wife's lines, by the kind of divorce. */
enum Parting {
  /**
   * The values 0, 1 and 2 go to `wordsOfDivorce` unchanged and select rows of the talk table, so a
   * member inserted before the others would give the wife the wrong lines.
   */
  PLAIN,
  PAID,
  RESET,
}

/** Proposals, weddings, pregnancies and divorces. */
export abstract class ConfidantMarriage extends ConfidantCircle {
  /** Answer of the lady to a proposal, while the player's own is open. */
  private _marryStatus = CONFIDANT_MARRY_TYPE.NONE;
  private _marryReportId = '';
  /** Whether the requested divorce keeps her friendship level, which costs gold. */
  private _isDivorceUseGold = false;
  /** The level that the requested divorce leaves her. */
  private _levelLeft = 0;
  /** Servers may tell that the wife has gone before they answer the divorce. */
  private _formerWife: ConfidantData | undefined;

  constructor(name: string) {
    super(name);
    this.hear(Protocol.S_2_C_CONFIDANT_WIFE, this._s2cConfidantWife);
    this.hear(Protocol.S_2_C_CONFIDANT_SYS_INFO, this._s2cSysInfo);
    this.hear(Protocol.S_2_C_CONFIDANT_MARRY_PROMISE, this._s2cConfidantMarryPromise);
    this.hear(Protocol.S_2_C_CONFIDANT_MARRY, this._s2cConfidantMarry);
    this.hear(Protocol.S_2_C_CONFIDANT_PREGNANCY, this._s2cConfidantPregnancy);
    this.hear(Protocol.S_2_C_CONFIDANT_DIVORCE, this._s2cConfidantDivorce);
    this.hear(Protocol.S_2_C_CONFIDANT_WIFE_RESET, this._s2cConfidantWifeReset);
  }

  /** Report of the last fight against the bride's guard. */
  get marryReportId(): string {
    return this._marryReportId;
  }

  /**
   * A wedding calls this for the bride, when she is already set as the wife.
   */
  abstract getPersonalInfo(npcId: number): void;

  protected _talk(data: ConfidantData): void {
    EventCenter.instance.emit(EventEnum.CONFIDANT_SHOW_PANEL, {
      key: TALK_PANEL,
      params: { data },
    });
  }

  /** Dialogue of the matchmaker. */
  private _matchmaker(talkDesc: string, talkEvent = CONFIDANT_TALK_EVENT.NONE): ConfidantData {
    // Each call makes a new record, so the text and the event written onto it never reach a record
    // in `npcInfoMap`. If the tables have no matchmaker, an empty record still carries the line.
    const record = this.newConfidantData(CONFIDANT_WOMEN_TYPE.OLD_MAN) ?? new ConfidantData();
    return Object.assign(record, { talkDesc, talkEvent });
  }

  private _s2cConfidantWife({ wifeId }: Answers['S_2_C_CONFIDANT_WIFE']): void {
    this._setWife(wifeId);
  }

  private _s2cSysInfo({ wifeId, childrenNum }: Answers['S_2_C_CONFIDANT_SYS_INFO']): void {
    // Comes before the event, so that listeners who look up the wife already find the new one.
    this._setWife(wifeId);
    Connection.get().send(Protocol.C_2_S_GENERAL_SCHOOL_CHILDREN_INFO);
    const household = { wifeId, childNum: childrenNum };
    EventCenter.instance.emit(EventEnum.CONFIDANT_BUILDINFO_UPDATE, household);
  }

  private _setWife(id: number): void {
    // Has to run before `_wifeId` changes, because `getWifeData` looks her up by that id. The
    // fallback matters when the news is repeated: after 4, 0 and 0 again, the second 0 finds no
    // wife and keeps the record of 4.
    this._formerWife = this.getWifeData() ?? this._formerWife;
    this._wifeId = id;
    const wife = this.getWifeData();
    if (id <= 0) {
      // Only the bonus ends here. Her relation, level and parting words wait for `_part`, which
      // finds her through `_formerWife`.
      this._endWifeRate();
    } else if (wife && wife.relateType !== CONFIDANT_RELATE_TYPE.WIFE) {
      // `getForceValue` counts records by `relateType`, so the new relation has to be in place
      // before the sums below; otherwise she would add to both bonuses.
      this._relate(wife);
      // Until now she has counted among the confidants.
      this.getWifeForceRate();
      this.getForceValue();
    }
  }

  // The wedding

  private _s2cConfidantMarryPromise(answer: Answers['S_2_C_CONFIDANT_MARRY_PROMISE']): void {
    const { ret, npcId } = answer;
    // Her answer waits in this field while the message box is open. The box is the same for yes
    // and no, so the player learns her decision only after giving his own.
    this._marryStatus = ret === 1 ? CONFIDANT_MARRY_TYPE.AGREE : CONFIDANT_MARRY_TYPE.REFUSE;
    const name = plainText(this.newConfidantData(npcId)?.name ?? '');
    UIManager.instance.open(
      ViewModule.MESSAGE_BOX_VIEW,
      markedText('confidant.hint.text26', name),
      '',
      () => this._onMarryCallBack(true),
      () => this._onMarryCallBack(false),
    );
  }

  private _onMarryCallBack(isWilling: boolean): void {
    // Read first, then cleared ahead of every return, so that her consent cannot outlive this one
    // choice.
    const isAgreed = this._marryStatus === CONFIDANT_MARRY_TYPE.AGREE;
    this._marryStatus = CONFIDANT_MARRY_TYPE.NONE;
    if (!isWilling) {
      return;
    }
    // The blessing appears at once, while the result of the wedding follows later in
    // `_s2cConfidantMarry`.
    if (isAgreed) {
      ask(Protocol.C_2_S_CONFIDANT_MARRY, { ret: 1 }, Protocol.S_2_C_CONFIDANT_MARRY);
      this._talk(this._matchmaker(blessing()));
    } else {
      EventCenter.instance.emit(EventEnum.CONFIDANT_MARRY_FAILD_EFF);
      this._talk(this._matchmaker(wordsOfMatchmaker(false)));
    }
  }

  private _s2cConfidantMarry({ ret, npcId, reportId }: Answers['S_2_C_CONFIDANT_MARRY']): void {
    // Stored before `ret` is looked at, so the report is also there after a lost fight. A `ret`
    // other than 1 or 0 changes nothing else.
    this._marryReportId = reportId;
    if (ret === 1) {
      this._setWife(npcId);
      Connection.get().send(Protocol.C_2_S_CONFIDANT_SYS_INFO);
      this.getPersonalInfo(npcId);
      this._talk(this._matchmaker(wordsOfMatchmaker(true), MARRY_SUCCESS));
    } else if (ret === 0) {
      this._talk(this._matchmaker(wordsOfMatchmaker(false), BATTLE_FAIL));
    }
  }

  private _s2cConfidantPregnancy(_answer: Answers['S_2_C_CONFIDANT_PREGNANCY']): void {
    // This panel needs no data and opens in any case; the dialogue below needs the wife's name and
    // is left out without her record.
    EventCenter.instance.emit(EventEnum.CONFIDANT_SHOW_PANEL, { key: PREGNANT_PANEL, params: {} });
    const wife = this.getWifeData();
    if (!wife) {
      return;
    }
    const { types, womenTalkJson } = StaticData.instance;
    const { year, season } = GameData.instance;
    // Seasons run from 0 to 3. From season 2, `due` is 5, which gives season 1 of the next year;
    // from season 0 it is 3, still in the same year.
    const due = season + SEASONS_TO_BIRTH;
    const date = types.getYearSeasonName(year + Math.floor(due / SEASONS), due % SEASONS);
    const midwife = womenTalkJson.getTalksByTypeAndSendTo(CONFIDANT_WOMEN_TALK_TYPE.TYPE_10, 0)[0];
    const news = markedText('wifeandson.childBornTips2', wife.name, date);
    // The extension is cut off, so "a.png" becomes "a". Without a row for the midwife only the
    // folder remains.
    const filePath = VexaPath.GENERAL_IMG + (midwife?.gicon ?? '').replace(/\.\w+$/, '');
    this._talk(Object.assign(this._matchmaker(news), { filePath }));
  }

  // The end of a marriage

  /** Divorces the wife; with gold she keeps her friendship level. */
  sendConfidantDevice(useGold: boolean): void {
    const { dearLv = 0 } = this.getWifeData() ?? {};
    this._isDivorceUseGold = useGold;
    // The server may tell her new level before it answers.
    this._levelLeft = useGold ? dearLv : levelAfterDivorce(dearLv);
    const request = { useGold: Number(useGold) };
    ask(Protocol.C_2_S_CONFIDANT_DIVORCE, request, Protocol.S_2_C_CONFIDANT_DIVORCE);
  }

  private _s2cConfidantDivorce({ flag }: Answers['S_2_C_CONFIDANT_DIVORCE']): void {
    const parting = this._isDivorceUseGold ? Parting.PAID : Parting.PLAIN;
    this._part(flag, parting, this._levelLeft);
  }

  private _s2cConfidantWifeReset({ flag }: Answers['S_2_C_CONFIDANT_WIFE_RESET']): void {
    // The level comes from the settings and not from `_levelLeft`, which belongs to a divorce that
    // the player requested.
    this._part(flag, Parting.RESET, CommonConfig.CONFIDANT_BASE_LV);
  }

  private _part(flag: number, parting: Parting, level: number): void {
    if (flag !== 0) {
      warn('wifeandson.nooutmerry');
      return;
    }
    // The record is fetched before the id is cleared. `_relate` in turn needs the cleared id, or
    // it would make her the wife again.
    const wife = this.getWifeData() ?? this._formerWife;
    this._wifeId = -1;
    if (wife) {
      this._relate(wife);
      wife.dearLv = level;
      wife.dearExp = 0;
      // Keeps `happyLv` from exceeding the friendship level: if she is left with level 2, a
      // `happyLv` of 5 drops to 2, while 1 stays.
      wife.happyLv = Math.min(wife.happyLv, wife.dearLv);
      informOf(markedText('wifeandson.outmarriedSuccess', plainText(wife.name)));
    }
    EventCenter.instance.emit(EventEnum.CONFIDANT_PERSONINFO_CLEAR);
    this._endWifeRate();
    if (wife) {
      // Comes last, when the marriage is fully undone. `speaker` copies her record, so the parting
      // words do not stay on the original.
      this._talk(speaker(wife, wordsOfDivorce(parting)));
    }
  }

  private _endWifeRate(): void {
    const { fightForceAttrs } = Account.get().role.general;
    if (fightForceAttrs) {
      fightForceAttrs.wifeRate = 0;
    }
  }
}
