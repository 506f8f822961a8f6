import { Account } from '@/cache/account/Account';
import { HyperTextData } from '@/core/common/HyperTextData';
import { EventEnum } from '@/core/enum/EventEnum';
import { NATION_ISSUE_TYPE, NATION_POS_TYPE } from '@/core/enum/NationEnum';
import {
  HYPER_TEXT_TYPE,
  REWARD_GOODS_TYPE as Kind,
  NATION_RIGHT_TYPE,
} from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { ProtocolMainOfficer } from '@/network/protocol/ProtocolNation';
import { Unanswered } from '@/network/Unanswered';
import { getCostInfo } from '@/static_data/costInfo';
import { NationOfficerData } from '@/static_data/NationOfficerData';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { inform, informOf } from '@/utils/inform';
import { markedText } from '@/utils/markedText';
import { plainText } from '@/utils/plainText';
import { warn } from '@/utils/warn';
import { EventCenter } from './EventCenter';
import { Model } from './Model';

/** Why the court does not receive the player, and why the treasury stays shut, by the answers from 1 on. */
const TURNED_AWAY = ['politics.lacklevel', 'politics.notinpolitics', 'politics.kingfail'];
const NO_LARGESS = ['nation.hint.text5', 'nation.hint.text6', 'nation.hint.text7'];

/** Texts for an order that was given or refused, by office. */
const ORDERS: Partial<Record<number, readonly [success: string, failure: string]>> = {
  [NATION_POS_TYPE.CHENG_XIANG]: ['politics.givepoliticssuccess', 'politics.givepoliticfail'],
  [NATION_POS_TYPE.DA_SI_MA]: ['politics.givewarsuccess', 'politics.givewarfail'],
};

/** The government of the player's nation: who holds which office, he among them, and what the king gives. */
export class Nation extends Model {
  /** The player's office, 0 for none. */
  nationPosType = 0;
  /** The holders of the main offices. */
  readonly officeInfoMap = new Map<number, ProtocolMainOfficer>();
  readonly myData = new NationOfficerData();
  nationSalary = 0;
  /** A largess waits for the player. */
  isShowLagress = false;
  /** He has asked for it. */
  isLargessAsked = false;

  /** The requests that only refresh the state, without opening the window. */
  private readonly _reviews = new Unanswered<'review'>();

  constructor() {
    super('Nation');
    this.hear(Protocol.S_2_C_LARGESS_BENIFIT, this._s2cLagressBenefit);
    this.hear(Protocol.S_2_C_KING_LARGESS, this._s2cKingLagress);
    this.hear(Protocol.S_2_C_LOAD_MAIN_INFO, this._s2cLoadMainInfo);
    this.hear(Protocol.S_2_C_LARGESS_PLAYERS, this._s2cLargessPlayers);
    this.hear(Protocol.S_2_C_OFFICER_ISSUE_ORDER, this._s2cOfficerIssueOrder);
    this.hear(Protocol.S_2_C_ISSUE_ORDER_INFO, this._s2cIssueOrderInfo);
    this.hear(Protocol.S_2_C_GET_SALARY, this._s2cGetSalary);
    this.hear(Protocol.S_2_C_LOAD_KING_OFFICER_INFO_BEGIN, this._onLoadKingOfficerInfoBegin);
    this.on(EventEnum.RELOGIN_SUCCESS, this._onRelogin);
  }

  /**
   * Resets the pending reviews. A largess that was asked for may have come while the link was lost; if it still waits,
   * the server says so again. Any other keeps waiting, since some servers announce it only once.
   */
  private _onRelogin(): void {
    this._reviews.clear();
    if (this.isLargessAsked) {
      this._showLargess(false);
    }
  }

  /** The player's own record among the holders of the main offices. */
  getMyOfficeData(): ProtocolMainOfficer | undefined {
    return this.officeInfoMap.get(this.nationPosType);
  }

  hasRight(right: NATION_RIGHT_TYPE): boolean {
    return StaticData.instance.nationPosJson.haveNationRight(this.nationPosType, right);
  }

  /** Asks again who holds which office: they change hands while the player looks on. */
  review(): void {
    this._reviews.add('review');
    Connection.get().send(Protocol.C_2_S_LOAD_MAIN_INFO);
  }

  // Offices

  private _s2cLoadMainInfo(answer: Answers['S_2_C_LOAD_MAIN_INFO']): void {
    const isReview = this._reviews.take() !== undefined;
    this.nationSalary = 0;
    const refusal = TURNED_AWAY[answer.ret - 1];
    if (refusal) {
      warn(refusal);
      return;
    }
    this.nationPosType = answer.officer;
    for (const holder of answer.officerInfos) {
      this.officeInfoMap.set(holder.officer, holder);
    }
    if (this.hasRight(NATION_RIGHT_TYPE.SALARY)) {
      Connection.get().send(Protocol.C_2_S_LOAD_KING_OFFICER_INFO);
    }
    if (!isReview) {
      UIManager.instance.open(ViewModule.NATION_MAIN_VIEW);
    }
  }

  private _onLoadKingOfficerInfoBegin(own: Answers['S_2_C_LOAD_KING_OFFICER_INFO_BEGIN']): void {
    const { myData } = this;
    myData.achievement = own.selfFeat;
    myData.rank = own.selfFeatRank;
    myData.isDrawSalary = own.isDrawSalary !== 0;
    myData.name = Account.get().role.accName;
    myData.officeId = this.nationPosType;
    this.nationSalary = myData.salary;
  }

  private _s2cGetSalary({ ret }: Answers['S_2_C_GET_SALARY']): void {
    if (ret === 0) {
      informOf(getText('politics.getmoney') + getText('gz.text01') + this.nationSalary);
    } else {
      inform('politics.getmoneyfail');
    }
  }

  // Orders

  private _s2cOfficerIssueOrder({ ret }: Answers['S_2_C_OFFICER_ISSUE_ORDER']): void {
    const ends = ORDERS[this.nationPosType];
    if (ends) {
      inform(ends[ret === 0 ? 0 : 1]);
    }
  }

  private _s2cIssueOrderInfo(order: Answers['S_2_C_ISSUE_ORDER_INFO']): void {
    const issuer = plainText(order.name);
    const affair = StaticData.instance.affairsJson.getItemById(order.affairId)?.name;
    const { chatMgr } = Account.get().role;
    if (order.issueType === NATION_ISSUE_TYPE.CHENG_XIANG && affair) {
      chatMgr.appendMsg({ s_content: markedText('nation.affairs.text3', issuer, affair, affair) });
    } else if (order.issueType === NATION_ISSUE_TYPE.DA_SI_MA) {
      chatMgr.appendMsg({ s_content: markedText('nation.affairs.text2', issuer) });
    }
  }

  // Largess

  private _s2cKingLagress({ year, season }: Answers['S_2_C_KING_LARGESS']): void {
    const date = StaticData.instance.types.getYearSeasonName(year, season);
    informOf(date + getText('politics.common.text1'));
    this._showLargess(true);
  }

  private _s2cLagressBenefit(given: Answers['S_2_C_LARGESS_BENIFIT']): void {
    const pieces = [
      getCostInfo(Kind.COIN, given.money),
      getCostInfo(Kind.GOLD, given.gold),
      getCostInfo(Kind.FOOD, given.food),
      getCostInfo(Kind.SOULWILL, given.soul),
    ].map(({ desc, color }) => new HyperTextData(desc, color));
    UIManager.instance.showHyperText(pieces, HYPER_TEXT_TYPE.NATION_BENEFIT);
    this._showLargess(false);
  }

  private _showLargess(isWaiting: boolean): void {
    this.isShowLagress = isWaiting;
    this.isLargessAsked = false;
    EventCenter.instance.emit(EventEnum.MENU_BTN_SHOW_LARGRESS);
  }

  private _s2cLargessPlayers({ ret, resourceVal }: Answers['S_2_C_LARGESS_PLAYERS']): void {
    const refusal = NO_LARGESS[ret - 1];
    if (ret === 0) {
      EventCenter.instance.emit(EventEnum.UNION_UPDATE_RESOURCE, resourceVal);
      inform('nation.hint.text4');
    } else if (refusal) {
      warn(refusal);
    }
  }
}
