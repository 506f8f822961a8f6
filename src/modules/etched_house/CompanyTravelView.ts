/*
 * Shows the businessmen and the journeys left, both drawn from the caravan record in the account,
 * and lets the player refresh the former or use up the latter. Two RequestRun components repeat
 * the requests: an info answer reaches _updateTravelData, which stores the record, redraws, and
 * continues or stops the refreshes; a dispatch answer reaches _onDispatchNetworkCallbacK, which
 * adds a line to the list and continues or stops the journeys. A run takes its next step only when
 * a handler calls goOn, and otherwise ends by stop or on RequestRun's own conditions.
 */
import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { UIView } from '@/core/common/UIView';
import { CommonConfig } from '@/core/config/CommonConfig';
import { ConsumeTipEnum } from '@/core/enum/ConsumeTipEnum';
import { DISCOUNT_TYPE } from '@/core/enum/TypeEnum';
import { AudioMgr } from '@/core/manager/AudioMgr';
import { instantiate, Label, Node, prefabRef, RichText, ref, ScrollView } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { EtchedInfo } from '@/network/protocol/ProtocolEtchedHouse';
import {
  BUSINESSMEN,
  countOfPresent,
  GAINS,
  isPresent,
  MOST_BOUGHT,
  mostBoughtOf,
  ONE_KEY_REFRESH_VIP,
  priceOfJourney,
  priceOfRefresh,
} from '@/rules/etchedHouse';
import { KitButton } from '@/theme';
import { getText } from '@/utils/getText';
import { MessageBox, MessageBoxOption } from '@/utils/MessageBox';
import { StringUtil } from '@/utils/StringUtil';
import { warn } from '@/utils/warn';
import { Caravan } from './Caravan';
import { CompanyDispatchItem } from './CompanyDispatchItem';
import { dyeButton } from './dyeButton';
import { RequestRun } from './RequestRun';

const { COST_EACH_VAL, DISPATCH_MAX_COUNT, DISPATCH_INFO_MAX_LENGTH } = CommonConfig;
const GAIN = 0x00ff6c;
const SET_OUT = '39-Move';

/** Sends the caravan out for stamps. The more businessmen come along, the more it brings. */
export class CompanyTravelView extends UIView {
  _itemPrefab = prefabRef();

  /** Seen while they come along. */
  private _men = [0, 1, 2, 3].map((index) => ref(Node, `midNode/toggle${index}/checkmark`));
  private _caravan = ref(Caravan, 'caravan');
  private _lbTip2 = ref(RichText, 'board/lbTip2');
  private _lbLeft = ref(Label, 'board/lbLeft');
  private _btnRefresh = ref(KitButton, 'board/btnRefresh');
  private _btnOneKey = ref(KitButton, 'board/btnOneKey');
  private _lbOneKey = ref(Label, 'board/btnOneKey/lb');
  private _btnDispatch = ref(KitButton, 'board/btnDispatch');
  private _lbDispatch = ref(Label, 'board/btnDispatch/lb');
  private _results = ref(ScrollView, 'results/list');
  private _hint = ref(Node, 'results/hint');
  /**
   * Both runs sit on the nodes of their buttons, so disabling such a node ends its run through
   * RequestRun.onDisable.
   */
  private _refreshes = ref(RequestRun, 'board/btnOneKey');
  private _journeys = ref(RequestRun, 'board/btnDispatch');

  /** The lines of the list are numbered; these are the first one that is there, and the next. */
  private _oldestLine = 0;
  private _nextLine = 0;
  /**
   * Lines in here have been taken out of the scene, so they do not go with the view and onDestroy
   * has to destroy them itself.
   */
  private readonly _linePool: Node[] = [];

  override onLoad(): void {
    super.onLoad();
    this.hear(Protocol.S_2_C_ETCHED_HOUSE_CARAVAN_INFO, this._updateTravelData);
    this.hear(Protocol.S_2_C_ETCHED_HOUSE_CARAVAN_DISPATCH, this._onDispatchNetworkCallbacK);
    // A run can end without a tap, by timeout or a lost link, and the buttons depend on isGoing,
    // so they are redrawn here. The journeys need no such handler, as nothing drawn depends on
    // whether they are going.
    this._refreshes.onEnd = () => this._showAll();
  }

  override onEnable(): void {
    super.onEnable();
    this._showAll();
    this.watch(Protocol.C_2_S_ETCHED_HOUSE_CARAVAN_DISPATCH_INFO, {});
  }

  override onDestroy(): void {
    super.onDestroy();
    for (const line of this._linePool.splice(0)) {
      line.destroy();
    }
  }

  // Display

  private get _info(): Answers['S_2_C_ETCHED_HOUSE_CARAVAN_INFO'] {
    return Account.get().role.etchedhouse.caravanInfo;
  }

  private _updateTravelData(info: Answers['S_2_C_ETCHED_HOUSE_CARAVAN_INFO']): void {
    const { etchedhouse } = Account.get().role;
    // The record may have been requested by another screen; only a refresh brings new businessmen.
    const isRefreshed = info.refreshNum !== etchedhouse.caravanInfo.refreshNum;
    // Must come after the comparison above, which needs the former record. It is also stored while
    // the view is hidden, so that onEnable draws the latest one.
    etchedhouse.caravanInfo = info;
    if (!this.node.activeInScene) {
      return;
    }
    this._showAll();
    if (info.dispatchNum >= DISPATCH_MAX_COUNT) {
      this._journeys.stop();
    }
    // A full company ends the run even if this record came from a refresh. A record with an
    // unchanged refreshNum neither continues nor stops it; RequestRun then ends by its timeout.
    if (countOfPresent(info.caravanInfo) === BUSINESSMEN) {
      this._refreshes.stop();
    } else if (isRefreshed) {
      this._refreshes.goOn();
    }
  }

  private _showAll(): void {
    this._showBusinessmen();
    this._showJourneys();
  }

  private _showBusinessmen(): void {
    const { caravanInfo, refreshNum } = this._info;
    const count = countOfPresent(caravanInfo);
    for (const [index, man] of this._men.entries()) {
      man.active = isPresent(caravanInfo, index);
    }
    // The entry of GAINS is a multiple written as a percentage by appending two zeros: an entry of
    // 3 reads 300%.
    const gain = StringUtil.rich(`${GAINS[count]}00%`, GAIN);
    this._lbTip2.text = `(${getText('dialog.travel.text21', count)}${gain})`;

    const { isGoing } = this._refreshes;
    const isOpen = count < BUSINESSMEN;
    dyeButton(this._btnRefresh, refreshNum > 0 ? 'gold' : 'green');
    // A single refresh is barred during a run, but the one-key button stays usable, because
    // tapping it again is how the player stops the run.
    this._btnRefresh.interactable = isOpen && !isGoing;
    this._btnOneKey.interactable = isOpen;
    this._lbOneKey.text = getText(isGoing ? 'dialog.travel.text18' : 'dialog.travel.text17');
  }

  private _showJourneys(): void {
    // Counts down from the maximum: if that were 10 and 4 journeys were made, the label would end
    // in 6/10. At 0 the button changes text and colour, as a tap then leads to _buyJourney.
    const left = DISPATCH_MAX_COUNT - this._info.dispatchNum;
    this._lbLeft.text = `${getText('dialog.travel.text11')}${left}/${DISPATCH_MAX_COUNT}`;
    this._lbDispatch.text = getText(left > 0 ? 'dialog.travel.text3' : 'dialog.travel.text16');
    dyeButton(this._btnDispatch, left > 0 ? 'green' : 'gold');
  }

  // Businessmen

  onRefresh(): void {
    const price = priceOfRefresh(this._info.refreshNum);
    // The full price must be at hand, also where a discount spares some of it.
    if (Account.get().role.gold < price) {
      warn('hint.error5');
      return;
    }
    // A price of 0 passes the gold check above and gets the question without a price. The test is
    // on the price before the discount.
    const question = price
      ? getText('dialog.travel.text13', discounted(price, DISCOUNT_TYPE.TRAVEL_REFRESH))
      : getText('dialog.travel.text12');
    MessageBox.Show(question, '', requestRefresh);
  }

  /** A second tap ends it. */
  onOneKey(): void {
    // The order matters: a running series is stopped before gold is looked at, so it can be ended
    // even when the gold has run out. Gold is compared with COST_EACH_VAL only at the start, not
    // before each later refresh.
    const { vipLevel, gold } = Account.get().role;
    if (vipLevel < ONE_KEY_REFRESH_VIP) {
      warn('gameAssist.new.err3', ONE_KEY_REFRESH_VIP);
    } else if (this._refreshes.isGoing) {
      this._refreshes.stop();
    } else if (gold < COST_EACH_VAL) {
      warn('hint.error5');
    } else {
      const question = getText('dialog.travel.text19', COST_EACH_VAL);
      MessageBox.Show(question, '2657', () => {
        this._refreshes.begin(requestRefresh);
        // The run is already going here, since begin sets its request first, so this switches the
        // caption and bars the single refresh. The way back is onEnd.
        this._showBusinessmen();
      });
    }
  }

  // Journeys

  onDispatch(): void {
    // Further taps are ignored while journeys follow one another; unlike the refreshes, this run
    // is not ended by a second tap.
    if (this._journeys.isGoing) {
      return;
    }
    if (this._info.dispatchNum < DISPATCH_MAX_COUNT) {
      this._journeys.begin(requestJourney);
    } else {
      this._buyJourney();
    }
  }

  /**
   * Two limits apply before the price: MOST_BOUGHT for everybody, then the one for the player's
   * VIP level, each with its own message. Gold is compared with the discounted price here, whereas
   * onRefresh asks for the full one.
   */
  private _buyJourney(): void {
    const { vipLevel, gold } = Account.get().role;
    const { buyNum } = this._info;
    const price = discounted(priceOfJourney(buyNum), DISCOUNT_TYPE.TRAVEL_DISPATCH);
    if (buyNum >= MOST_BOUGHT) {
      warn('dialog.travel.text22');
    } else if (buyNum >= mostBoughtOf(vipLevel)) {
      warn('company.count.tip.0');
    } else if (gold < price) {
      warn('hint.error5');
    } else {
      const question = getText('dialog.travel.text23').replace('*', String(price));
      const option = new MessageBoxOption(question);
      option.consumeTip = ConsumeTipEnum.STORM_DISPATCH;
      // The answer is an info record, so _updateTravelData redraws the count. The journey itself
      // is not started here; that takes another tap.
      option.success = () => {
        ask(
          Protocol.C_2_S_ETCHED_HOUSE_CARAVAN_DISPATCH_BUY,
          {},
          Protocol.S_2_C_ETCHED_HOUSE_CARAVAN_INFO,
        );
      };
      MessageBox.Show(option);
    }
  }

  /** Plays all remaining journeys in turn. */
  private _onDispatchNetworkCallbacK(answer: Answers['S_2_C_ETCHED_HOUSE_CARAVAN_DISPATCH']): void {
    if (!this.node.activeInScene) {
      return;
    }
    this._addLine(answer.etchedInfo);
    this._caravan.travel();
    void AudioMgr.instance.playSfx(SET_OUT);
    this._showJourneys();
    // The count is read from the record in the account, not from this answer. If an info record
    // has already stopped the run, both branches do nothing.
    if (this._info.dispatchNum < DISPATCH_MAX_COUNT) {
      this._journeys.goOn();
    } else {
      this._journeys.stop();
    }
  }

  // The list of what they have brought

  private _addLine(stamps: EtchedInfo): void {
    const { content } = this._results;
    // Makes room before adding, so the list does not outgrow its limit. With a limit of 50, oldest
    // 0 and next 50, line "0" goes to the pool, the oldest becomes 1 and the new line is named
    // "50".
    if (this._nextLine - this._oldestLine >= DISPATCH_INFO_MAX_LENGTH) {
      this._recycleNodeToPool(content?.find(String(this._oldestLine++)));
    }
    const line = this._linePool.pop() ?? instantiate(this._itemPrefab);
    line.name = String(this._nextLine++);
    content?.addChild(line);
    line.getComponent(CompanyDispatchItem)?.initItem(stamps);
    this._hint.active = false;
    this._results.scrollToBottom();
  }

  /**
   * Does nothing when the line was not found. The data is cleared before the line is pooled, as
   * _addLine fills it again for another journey.
   */
  private _recycleNodeToPool(line: Node | null | undefined): void {
    if (line) {
      line.getComponent(CompanyDispatchItem)?.clearData();
      line.removeFromParent();
      this._linePool.push(line);
    }
  }
}

/**
 * The discount is a factor and fractions are dropped: 99 at 0.8 gives 79.2, so 79.
 */
const discounted = (price: number, type: DISCOUNT_TYPE): number =>
  Math.floor(price * Account.get().role.getDiscountById(type));

function requestRefresh(): void {
  ask(Protocol.C_2_S_ETCHED_HOUSE_CARAVAN_REFRESH, {}, Protocol.S_2_C_ETCHED_HOUSE_CARAVAN_INFO);
}

/**
 * An info record may come in place of the dispatch answer. It goes through _updateTravelData,
 * which stops the journeys if the maximum is reached; otherwise the run waits for its timeout.
 */
function requestJourney(): void {
  ask(
    Protocol.C_2_S_ETCHED_HOUSE_CARAVAN_DISPATCH,
    {},
    Protocol.S_2_C_ETCHED_HOUSE_CARAVAN_DISPATCH,
    { refusal: Protocol.S_2_C_ETCHED_HOUSE_CARAVAN_INFO },
  );
}
