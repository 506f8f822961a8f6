/*
 * Shows one resource point in detail and carries out what the player may do there: occupy,
 * plunder, or look after a point of his own. It is opened from an item of the area's list, which
 * supplies the address of the point and is told when an army leaves for it. The owner's data come
 * from the server and are counted down here second by second between answers. Most actions send a
 * request, and the matching method ending in Ack deals with the answer. Occupying and plundering
 * close the view, while the others refresh it or ask for the owner again.
 */
import { Account } from '@/cache/account/Account';
import { GameData } from '@/cache/account/GameData';
import { CDManager } from '@/cache/role/CDManager';
import { ask } from '@/core/common/ask';
import { addFrame } from '@/core/common/CommonFirstUIItem';
import { View } from '@/core/common/View';
import { BuildEnum, SeasonEnum } from '@/core/enum/BuildEnum';
import { ConsumeTipEnum } from '@/core/enum/ConsumeTipEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { CDTimeEnum } from '@/core/enum/GameEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { DISCOUNT_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { WorldObjectType } from '@/core/enum/WorldEnum';
import { UIManager } from '@/core/manager/UIManager';
import { Button, Label, Node, prefabRef, RichText, ref, Sprite, withCommas } from '@/engine';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import {
  FREE_PATROL_VIP,
  hoursAdded,
  MOST_PLUNDERS,
  PRICE_OF_PATROL,
  PRICE_OF_TIME,
  priceOfDouble,
  productOf,
} from '@/rules/resourcePoints';
import { showAsyncImage } from '@/utils/asyncPictures';
import { CCUtil } from '@/utils/CCUtil';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { Formula } from '@/utils/Formula';
import { getText } from '@/utils/getText';
import { inform, informOf } from '@/utils/inform';
import { MessageBox, MessageBoxOption } from '@/utils/MessageBox';
import { warn } from '@/utils/warn';
import type { AreaResourceItem } from './AreaResourceItem';

/** Up to this level of the main city nobody marches without soldiers. */
const BEGINNER_LEVEL = 15;

/** Texts for the price of doubling. */
const DOUBLE_TEXTS: Readonly<Record<number, string>> = {
  500: 'resource.notice.double',
  400: 'resource.notice.double1',
  300: 'resource.notice.double2',
};

/** A resource point: what it gives, who holds it and for how long, and what the player can do about it. */
export class ResourceItemView extends View {
  _commonFirstUI = prefabRef();

  private _bg = ref(Node, 'bg');
  private _picture = ref(Sprite, 'land/picture');
  private _yieldNum = ref(Label, 'top_info/info_1/value');
  private _occupyTime = ref(Label, 'top_info/info_2/value');
  private _plunderProtect = ref(Label, 'top_info/info_3/value');
  private _owner = ref(Label, 'top_info/info_4/value');
  private _addTime = ref(Button, 'top_info/info_2/add_time');
  private _occupy = ref(Button, 'buttons/btn_1');
  private _abandon = ref(Button, 'buttons/btn_2');
  private _double = ref(Button, 'buttons/btn_3');
  private _patrol = ref(Button, 'buttons/btn_4');
  private _plunder = ref(Button, 'buttons/btn_5');
  private _plunderNum = ref(RichText, 'plunder_num');
  private _occupyNum = ref(Label, 'occupy_num');

  /**
   * Set by init; onLoad already reads the kind of point and its picture from it.
   */
  private _sor!: AreaResourceItem;
  /**
   * Null until the owner's data arrive. An unheld point has data too, but with an empty
   * owner_name.
   */
  private _data: Answers['S_2_C_RES_OWNER_INFO'] | null = null;

  override init(source: AreaResourceItem): void {
    this._sor = source;
  }

  override onLoad(): void {
    super.onLoad();
    this._initUI();
    this._regist();
    this.refresh();
  }

  override start(): void {
    // Asked after onLoad has registered the listeners, so the answer finds resOwnerAck ready.
    this._askForOwner();
  }

  /** Whatever has been done about the point, the list below shows it. */
  override onDestroy(): void {
    super.onDestroy();
    Account.get().role.areaResouce.areaResInfoReq(this._sor.areaId, this._sor.pageId);
  }

  onClose(): void {
    this.disposeSelf();
  }

  private _regist(): void {
    this.hear(Protocol.S_2_C_RES_OWNER_INFO, this.resOwnerAck);
    this.hear(Protocol.S_2_C_PLUNDER_RES, this.plunderResAck);
    this.hear(Protocol.S_2_C_DOUBLE_RES_PRODUCT, this.doubleResAck);
    this.hear(Protocol.S_2_C_PATROL_RES, this.patrolResAck);
    this.hear(Protocol.S_2_C_PLUNDER_RES_TIME_ADD, this.resTimeAddAck);
    this.hear(Protocol.S_2_C_RES_OCCUPANCY_INFO, this.occoupyInfo);
    this.on(EventEnum.ON_DELETE_CD_TIME, this.deleteCDAck);
    // Another lord may have taken the point meanwhile.
    this.on(EventEnum.ON_RESOURCE_UPDATE, this._askForOwner);
  }

  /** Names the point in all that is asked about it. */
  private get _address() {
    // The index of the item in its page goes to the server as seq_no.
    const { areaId: area_id, pageId: page_id, index: seq_no } = this._sor;
    return { area_id, page_id, seq_no };
  }

  private get _isFarmland(): boolean {
    return this._sor.json.type === WorldObjectType.FARMLAND;
  }

  private get _isOwn(): boolean {
    const holder = this._data?.owner_name;
    // Holders are compared by name. The test for an empty name comes first, so that an unheld
    // point never counts as the player's.
    return Boolean(holder) && holder === Account.get().role.accName;
  }

  private _askForOwner(): void {
    this.watch(Protocol.C_2_S_REQUEST_RES_OWNER_INFO, this._address);
  }

  // Showing the point

  private _initUI(): void {
    const frame = addFrame(this._bg, this._commonFirstUI);
    frame.title = getText(this._isFarmland ? 'resource.farmland' : 'resource.silver');
    frame.closeFun = () => this.onClose();
    const { yieldJson } = this._sor;
    showAsyncImage(this._picture, `images/${yieldJson.icon}`);
    this._initSchedule();
  }

  /** Fields are told by the minute, mines by the hour. The autumn doubles both, and so does the player's silver. */
  private _writeProduct(): string {
    const { json, yieldJson } = this._sor;
    const [minutes, unit] = this._isFarmland ? [1, 'minute'] : [60, 'hour'];
    const product = minutes * productOf(json.type, yieldJson.ident, Account.get().role.level);
    // Doubling and bonus count only for the player's own point. plunderFlag marks the doubling
    // bought with silver, as doubleResAck sets it; it has nothing to do with plundering.
    const { plunderFlag = 0, addtion_yield = 0 } = (this._isOwn && this._data) || {};
    const isAutumn = GameData.instance.season === SeasonEnum.AUTUMN;
    // Both doublings multiply: a doubled point in autumn gives 4.
    const times = (isAutumn ? 2 : 1) * (plunderFlag ? 2 : 1);
    const more = addtion_yield > 0 ? ` + ${withCommas(minutes * addtion_yield)}` : '';
    // Rounded after the multiplication, so that fractions add up: a mine with 2.5 a minute gives
    // 150 an hour, where rounding first would give 120. In a doubled autumn with a bonus of 10 a
    // minute, the line reads 150 an hour, X 4, + 600. The factor stands apart and is not worked
    // into the number.
    const line = `${withCommas(Math.floor(product))}/${getText(`rider.label.${unit}`)}`;
    return line + (times > 1 ? ` X ${times}` : '') + more;
  }

  private _initSchedule(): void {
    this.schedule(() => {
      const { _data: data } = this;
      if (!data) {
        return;
      }
      // An owner who has been there long enough has to leave.
      if (data.keep_time === 1) {
        this._askForOwner();
      }
      // Stops at 0, as the times would otherwise run on below it.
      data.keep_time = Math.max(0, data.keep_time - 1);
      data.plunderCdTime = Math.max(0, data.plunderCdTime - 1);
      this._showTimes(data);
    }, 1);
  }

  private _showTimes({ keep_time, plunderCdTime }: Answers['S_2_C_RES_OWNER_INFO']): void {
    this._occupyTime.text = DateTimeUtil.downTime(keep_time);
    this._plunderProtect.text = DateTimeUtil.downTime(plunderCdTime);
  }

  /**
   * Draws everything anew from _data and the role. Before the first answer no button is shown. An
   * unheld point can be occupied, one of another lord occupied or plundered, and the player's own
   * kept longer, doubled, patrolled or abandoned.
   */
  refresh(): void {
    const { _data: data } = this;
    const holder = data?.owner_name ?? '';
    const isOwn = this._isOwn;
    this._yieldNum.text = this._writeProduct();
    if (data) {
      this._showTimes(data);
      this._owner.text = holder
        ? getText('resource.holder', holder, data.lvl)
        : getText('area.nobody');
    }
    this._addTime.node.active = isOwn;
    this._occupy.node.active = data !== null && !isOwn;
    this._abandon.node.active = isOwn;
    this._double.node.active = isOwn;
    // Without data the comparison is with undefined and fails, so the button stays disabled.
    this._double.interactable = data?.plunderFlag === 0;
    this._patrol.node.active = isOwn;
    this._plunder.node.active = holder !== '' && !isOwn;
    const plunders = Account.get().role.charInfo?.plunder_nums ?? 0;
    this._plunderNum.text = getText('resource.plunder.count', plunders, MOST_PLUNDERS);
    const limit = this._isFarmland ? Formula.getFieldNums() : Formula.getOreNums();
    this._occupyNum.text = getText('resource.occupy.limit', limit);
  }

  resOwnerAck(data: Answers['S_2_C_RES_OWNER_INFO']): void {
    // Replaces the old data whole, so the countdown goes on from the server's figures and any
    // drift is gone.
    this._data = data;
    this.refresh();
  }

  // Occupying

  occupy(): void {
    // Sends no army yet. The answer reaches occoupyInfo, which checks the conditions and goes on
    // from there.
    ask(Protocol.C_2_S_RES_OCCUPANCY_INFO, {}, Protocol.S_2_C_RES_OCCUPANCY_INFO);
  }

  /** The server has told how many points the player holds: goes on unless something stands against it. */
  occoupyInfo(info: Answers['S_2_C_RES_OCCUPANCY_INFO']): void {
    const { role } = Account.get();
    // The order of the checks matters, since only the first obstacle is told: the cooldown, the
    // limit of points, the orders left, the waiting time of the army, and last the soldiers.
    if (info.cdTime > 0) {
      const time = DateTimeUtil.downTime(info.cdTime);
      inform('newWorld.redland.forceOccupyInCooldown', time);
    } else if (!this._isWithinLimit(info)) {
      // Ends quietly here, because _isWithinLimit has already told the player why.
      return;
    } else if (role.militaryOrder <= 0) {
      CCUtil.showBuyOrder();
    } else if (CDManager.instance.getCDTime(CDTimeEnum.MILITARY) > 0) {
      MessageBox.showKillCDTime(CDTimeEnum.MILITARY, DISCOUNT_TYPE.MILITARY_CD);
    } else if ((role.charInfo?.soldier_num ?? 0) > 0) {
      this._sendOccupation();
    } else if (role.mainCity.getBuildLevelById(BuildEnum.MAIN_CITY) > BEGINNER_LEVEL) {
      // Without soldiers the player is asked first and may still march. Up to BEGINNER_LEVEL this
      // branch is not reached, and nothing is sent.
      const option = new MessageBoxOption(getText('lk.attack.error4'));
      option.consumeTip = ConsumeTipEnum.NOT_ENOUGH_SOLDIER;
      option.success = () => this._sendOccupation();
      MessageBox.Show(option);
    }
  }

  /** The player's office says how many fields and mines he may hold. */
  private _isWithinLimit(info: Answers['S_2_C_RES_OCCUPANCY_INFO']): boolean {
    const isFarmland = this._isFarmland;
    const limit = isFarmland ? Formula.getFieldNums() : Formula.getOreNums();
    // The limit counts the points already held: with a limit of 3, a player who holds 2 may take
    // another and one who holds 3 may not.
    if ((isFarmland ? info.farmResOccupyNum : info.silverResOccupyNum) < limit) {
      return true;
    }
    // Looks for the office that allows more than the present limit. If there is one, the message
    // names it along with limit + 1; if not, a plain refusal is shown.
    const office = isFarmland
      ? Formula.getNextFieldOfficial(limit)
      : Formula.getNextOreOfficial(limit);
    const refusal = isFarmland ? 'resource.occupyFarmdisable' : 'resource.occupySilverdisable';
    // informOf takes a finished text, unlike inform, which takes the key of one.
    informOf(
      office ? getText('area_resouce_unlock_official', office.name, limit + 1) : getText(refusal),
    );
    return false;
  }

  private _sendOccupation(): void {
    Connection.get().send(Protocol.C_2_S_REQUEST_OOCCUPY_RES, this._address);
    // The item is told before the view closes, as it stays on the list and shows what follows.
    this._sor.onOccupying();
    this.disposeSelf();
  }

  /** Continues with the player's action after the waiting time was ended. */
  deleteCDAck({ result }: Answers['S_2_C_DELETE_CD_TIME']): void {
    // Draws the view again and sends nothing; the player starts once more with occupy.
    if (result === ServerRetEnum.SUCCESS) {
      this.refresh();
    }
  }

  jumpToOffice(): void {
    UIManager.instance.open(ViewModule.OFFICER_VIEW);
  }

  // Actions of the holder

  abandon(): void {
    MessageBox.Show(getText('resource.notice.text4'), '', () => {
      // Sent only after the player has confirmed. The view closes without waiting for an answer.
      Connection.get().send(Protocol.C_2_S_REQUEST_ABANDON_RES, this._address);
      this.disposeSelf();
    });
  }

  onAddTime(): void {
    const hours = hoursAdded(Account.get().role.level);
    const option = new MessageBoxOption(getText('resource.notice.text3', hours));
    option.consumeTip = ConsumeTipEnum.RESOURCE_DELAY_TIPS;
    // The price goes along with the message box and is not compared with the player's gold here,
    // as patrol does.
    option.cost = PRICE_OF_TIME;
    option.success = () => {
      ask(Protocol.C_2_S_PLUNDER_RES_TIME_ADD, this._address, Protocol.S_2_C_PLUNDER_RES_TIME_ADD);
    };
    MessageBox.Show(option);
  }

  /** An answer that has come late may mean another point. */
  resTimeAddAck(answer: Answers['S_2_C_PLUNDER_RES_TIME_ADD']): void {
    const { area_id, page_id, seq_no } = this._address;
    const isHere =
      answer.area_id === area_id && answer.page_id === page_id && answer.seq_no === seq_no;
    if (this._data && isHere) {
      const { keep_time, use_num } = answer;
      // Only these two fields change, and the rest of the owner's data stays. The answer calls the
      // count use_num, the data add_time_num.
      Object.assign(this._data, { keep_time, add_time_num: use_num });
      this.refresh();
    }
  }

  double(): void {
    const { money, mainCity } = Account.get().role;
    const price = priceOfDouble(mainCity.getBuildLevelById(BuildEnum.MAIN_CITY));
    if (money < price) {
      inform('resource.notice.text1');
      return;
    }
    // Each price that priceOfDouble can give needs a key in DOUBLE_TEXTS. A price of 400, for
    // instance, picks resource.notice.double1.
    MessageBox.Show(getText(DOUBLE_TEXTS[price]), '', () => {
      ask(Protocol.C_2_S_DOUBLE_RES_PRODUCT, this._address, Protocol.S_2_C_DOUBLE_RES_PRODUCT);
    });
  }

  doubleResAck({ ret }: Answers['S_2_C_DOUBLE_RES_PRODUCT']): void {
    // Only FAILED counts as a refusal here, while the other answers are tested for SUCCESS.
    if (ret === ServerRetEnum.FAILED) {
      warn('resource.notice.double.error');
      return;
    }
    inform('resource.open.double');
    if (this._data) {
      // Set at once, so that the refresh disables the button and shows the doubled product before
      // the new data arrive.
      this._data.plunderFlag = 1;
    }
    this.refresh();
    // The bonuses have doubled, too.
    this._askForOwner();
  }

  patrol(): void {
    const patrol = () => {
      ask(Protocol.C_2_S_PATROL_RES, this._address, Protocol.S_2_C_PATROL_RES);
    };
    // From this VIP level on, the patrol starts without a question or a look at the gold.
    if (Account.get().role.vipLevel >= FREE_PATROL_VIP) {
      patrol();
      return;
    }
    MessageBox.Show(getText('resource.notice.patrol'), '', () => {
      // Read after the player has agreed, because the gold may have changed while the question was
      // open. Having exactly the price is enough.
      if (Account.get().role.gold < PRICE_OF_PATROL) {
        warn('resource.notice.text2');
      } else {
        patrol();
      }
    });
  }

  patrolResAck({ ret }: Answers['S_2_C_PATROL_RES']): void {
    if (ret === ServerRetEnum.SUCCESS) {
      inform('resource.patrol.done');
      this._askForOwner();
    } else {
      warn('resource.patrol.refused');
    }
  }

  // Actions of others

  plunder(): void {
    // Without the owner's data the protection time is unknown, so nothing is sent.
    if (!this._data) {
      return;
    }
    // Uses the time counted down in this view, which saves a request the server would have to
    // refuse.
    if (this._data.plunderCdTime > 0) {
      warn('resource.cool.plunderTime');
    } else if ((Account.get().role.charInfo?.plunder_nums ?? 0) >= MOST_PLUNDERS) {
      warn('resource.over.plunderNums');
    } else {
      ask(Protocol.C_2_S_PLUNDER_RES, this._address, Protocol.S_2_C_PLUNDER_RES);
    }
  }

  plunderResAck(answer: Answers['S_2_C_PLUNDER_RES']): void {
    const { ret, resType, resBenifit } = answer;
    if (ret !== ServerRetEnum.SUCCESS) {
      warn('resource.plunder.refused');
      // A refusal can mean that the data shown are out of date, so they are fetched again and the
      // view stays open.
      this._askForOwner();
      return;
    }
    // The kind of booty is taken from the answer, not from the point that is open.
    const isFood = resType === WorldObjectType.FARMLAND;
    const gain = isFood ? 'resource.plunder.benefitFood' : 'resource.plunder.benefitCoin';
    informOf(getText(gain) + withCommas(resBenifit));
    this._sor.onPlundering();
    this.disposeSelf();
  }
}
