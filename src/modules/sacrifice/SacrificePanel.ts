/*
 * Runs the main page of the event: a scrolling table of gifts, the countdown and the player's
 * points. Showing the page loads a new offer into the model and rebuilds the table. A tap
 * remembers the cell and asks the server how much the player holds; the matching answer opens the
 * donation dialog. When the donation event arrives, the remembered cell supplies the picture and
 * the starting place for the flight into the altar. Other events refresh the points, the countdown
 * and the red point.
 */
import { Account } from '@/cache/account/Account';
import type { SacrificeInfo } from '@/cache/activity/ActivityInfos';
import { KeepAlive } from '@/cache/connection/KeepAlive';
import type { Sacrifice } from '@/cache/Sacrifice';
import { ask } from '@/core/common/ask';
import { countTo } from '@/core/common/countTo';
import { EventEnum } from '@/core/enum/EventEnum';
import { ACTIVITY_TYPE, SHOW_DOWN_TIME_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { addCopy, instantiate, Label, Layout, Node, prefabRef, ref, ScrollView } from '@/engine';
import { ColorfulPanel } from '@/modules/colorful_activity/ColorfulPanel';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { HeavenTime } from '@/network/protocol/ProtocolSacrifice';
import { CLOSING_TIME, OPEN_LIMIT_LV } from '@/rules/sacrifice';
import { INK } from '@/theme';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { getText } from '@/utils/getText';
import { inform, informOf } from '@/utils/inform';
import { inShort } from '@/utils/inShort';
import { markedText } from '@/utils/markedText';
import { AltarFire } from './AltarFire';
import { orSay } from './orSay';
import { RiteWords } from './RiteWords';
import { SacrificeDonatePanel } from './SacrificeDonatePanel';
import { SacrificeRewardItem } from './SacrificeRewardItem';

const OVER = 0xff6a4d;
/** Seconds in which the table scrolls by a page. */
const TURN = 0.3;
/** Distance from either end, in pixels, beyond which the arrow for more gifts appears. */
const EDGE = 4;

/** Page of the event: the altar, and a table of gifts to tap. */
export class SacrificePanel extends ColorfulPanel {
  _rewardItemPfb = prefabRef();
  _donatePanelPfb = prefabRef();

  private _altar = ref(AltarFire);
  private _words = ref(RiteWords);
  private _leftArrow = ref(Node, 'bottomBar/leftArrow');
  private _rightArrow = ref(Node, 'bottomBar/rightArrow');
  private _rewardScroll = ref(ScrollView, 'bottomBar/scrollview');
  private _sacrificeValLb = ref(Label, 'bottomBar/plate/value');
  private _activityTimeLb = ref(Label, 'activityTime/label');
  private _redPoint = ref(Node, 'column/rankBtn/redPoint');

  /**
   * Period that the countdown runs against; unset until the list of periods has been read.
   */
  private _timeData?: HeavenTime;
  /**
   * Built at the first use and kept for later gifts.
   */
  private _donatePanel: SacrificeDonatePanel | null = null;
  /**
   * Last tapped gift. It decides which server answer is meant and where the flight starts, so it
   * must outlast the dialog.
   */
  private _curSelDonateItem: SacrificeRewardItem | null = null;
  /** Offer whose gifts lie on the table. */
  private _loaded?: SacrificeInfo;

  override onLoad(): void {
    super.onLoad();
    // Stays hidden until _checkShowPoint finds a chest that can be opened.
    this._redPoint.active = false;
    // The arrows depend on the position, so they are worked out again while the table moves.
    this._rewardScroll.node.on('scrolling', this._showArrows, this);
    this.hear(Protocol.S_2_C_SACRIFICE_HEAVEN_ITEM_NUM, this._s2cHeavenItemNum);
    this.on(EventEnum.SACRIFICE_HEAVEN_INFO, this._sacrificeHeavenInfo);
    this.on(EventEnum.SACRIFICE_HEAVEN_TIME_LIST, this._sacrificeHeavenTimeList);
    this.on(EventEnum.SACRIFICE_GET_REWARD_BOX, this._checkShowPoint);
    this.on(EventEnum.SACRIFICE_SELF_UPDATE, this._checkShowPoint);
    this.on(EventEnum.SACRIFICE_HEAVEN_DONATE, this._sacrificeHeavenDonate);
  }

  _onClickBtn(_touch: unknown, name: string): void {
    if (name === 'exchangeBtn') {
      UIManager.instance.open(ViewModule.SACRIFICE_EXCHANGE_VIEW);
    } else if (name === 'rankBtn') {
      UIManager.instance.open(ViewModule.SACRIFICE_RANK_VIEW);
    } else {
      // Any other button on the page leads to the rules.
      UIManager.instance.open(ViewModule.SACRIFICE_DESC_VIEW);
    }
  }

  /** Scrolls the table to the left or right. */
  _onTurn(_touch: unknown, direction: string): void {
    // The offset read here is negative once scrolled, while the target is positive. At -200 with a
    // width of 600, direction 1 gives 600 + 200 = 800, and -1 gives -400, which lies before the
    // start.
    const { offset, node } = this._rewardScroll;
    this._rewardScroll.scrollToOffset({ x: Number(direction) * node.width - offset.x }, TURN);
  }

  /** Requests the stock of the goods after each load, since the server sends it only on request. */
  protected override _show(): void {
    const offer = Account.get().role.activity.getActivityInfo(ACTIVITY_TYPE.SACRIFICE);
    // A dialog left open from an earlier visit is hidden, since it belongs to an older tap.
    if (this._donatePanel) {
      this._donatePanel.node.active = false;
    }
    // Compares the object itself, not its contents: the same offer keeps its cells and scroll
    // position, and a new object rebuilds the table.
    if (offer && offer !== this._loaded) {
      this._loaded = offer;
      // Has to come before _initData, which builds the cells from the model's list.
      this._model.loadItemDatas(offer);
      this._initData();
    }
    this.watch(Protocol.C_2_S_SACRIFICE_HEAVEN_INFO);
    this._showPeriod();
  }

  private get _model(): Sacrifice {
    return Account.get().role.sacrifice;
  }

  // Gifts on the table

  private _initData(): void {
    const { content } = this._rewardScroll;
    // The remembered cell is about to be destroyed. Forgetting it keeps a late answer from opening
    // the dialog for a gift that is no longer on the table.
    this._curSelDonateItem = null;
    content?.destroyChildren();
    for (const data of this._model.donateItemDatas) {
      addCopy(content, this._rewardItemPfb, SacrificeRewardItem).loadData(
        data,
        this._onClickDonateItem,
      );
    }
    // Sizes the content now, before the scroll and the arrows below use its extent.
    content?.getComponent(Layout)?.updateLayout();
    this._rewardScroll.scrollToLeft();
    this._showArrows();
    this._checkShowPoint();
  }

  private _showArrows(): void {
    const { offset, maxOffset } = this._rewardScroll;
    // The offset is 0 at the left end and falls as the table scrolls. With a maximum of 500, an
    // offset of -3 shows only the right arrow, -250 shows both, and -498 only the left one.
    this._leftArrow.active = -offset.x > EDGE;
    this._rightArrow.active = -offset.x < maxOffset.x - EDGE;
  }

  // Time left for gifts

  /** Shows nothing until the server has told the periods. */
  private _showPeriod(): void {
    if (this._model.timeDataMap.size > 0) {
      this._sacrificeHeavenTimeList();
    }
  }

  private _sacrificeHeavenTimeList(): void {
    // The list can arrive more than once, and showing the page comes here too, so the old job is
    // removed before another is scheduled.
    this.unschedule(this._onTimeCount);
    const time = this._model.getTimeDataById(this._model.curActivityIdx);
    if (time) {
      this._timeData = time;
      // Called once directly, so that the label does not wait a second for its first text.
      this._onTimeCount();
      this.schedule(this._onTimeCount, 1);
    } else {
      this._showEnd();
    }
  }

  private readonly _onTimeCount = (): void => {
    const left = this._givingTime;
    if (left > 0) {
      const time = DateTimeUtil.downTime(left, SHOW_DOWN_TIME_TYPE.CHINESE, true, true);
      this._activityTimeLb.text = getText('draw.seven.reward.text08') + time;
      this._activityTimeLb.node.color = INK.gold;
    } else {
      this._showEnd();
    }
  };

  /** Seconds until gifts end, a day before the period does. */
  private get _givingTime(): number {
    // Without a known period the end counts as 0, which makes the result negative, so that taps
    // are refused and the label shows the end.
    const { endTime = 0 } = this._timeData ?? {};
    return endTime - CLOSING_TIME - Math.trunc(KeepAlive.instance.serverUTCTime);
  }

  private _showEnd(): void {
    this._activityTimeLb.text = getText('allactivity.activityover');
    this._activityTimeLb.node.color = OVER;
  }

  // Giving

  private readonly _onClickDonateItem = (item: SacrificeRewardItem): void => {
    // The period is checked before the level, so a player below the level who taps too late is
    // told about the time.
    if (this._givingTime < 0) {
      inform('colorful.activity.82');
    } else if (Account.get().role.level < OPEN_LIMIT_LV) {
      informOf(markedText('sacrifice.desc.text2', OPEN_LIMIT_LV));
    } else {
      // Must be set before the request, because the handler of the answer compares against it.
      this._curSelDonateItem = item;
      const { resourceType: itemType, value: itemId } = item.data;
      ask(
        Protocol.C_2_S_SACRIFICE_HEAVEN_ITEM_NUM,
        { itemType, itemId },
        Protocol.S_2_C_SACRIFICE_HEAVEN_ITEM_NUM,
        orSay('sacrifice.other', () => this.isRunning),
      );
    }
  };

  /** Opens the dialog for a tapped gift once the server has sent how much the player holds. */
  private _s2cHeavenItemNum({
    itemType,
    itemId,
    itemValue,
  }: Answers['S_2_C_SACRIFICE_HEAVEN_ITEM_NUM']): void {
    const { _curSelDonateItem: item } = this;
    // After a quick tap on a second gift, the answer for the first no longer matches and is
    // ignored. Both type and id have to agree.
    const isMeant = item?.data.resourceType === itemType && item.data.value === itemId;
    if (isMeant && this.isRunning) {
      // Written into the gift's data before the dialog opens, which divides this amount by the
      // size of a portion to get its maximum.
      item.data.limitNum = itemValue;
      this._showDonatePanel(item);
    }
  }

  private _showDonatePanel({ data }: SacrificeRewardItem): void {
    const panel = this._donatePanel ?? this._makeDonatePanel();
    panel.node.active = true;
    panel.initData({ data });
  }

  private _makeDonatePanel(): SacrificeDonatePanel {
    const node = instantiate(this._donatePanelPfb);
    this.node.addChild(node);
    // Adds the component if the prefab does not carry it.
    this._donatePanel =
      node.getComponent(SacrificeDonatePanel) ?? node.addComponent(SacrificeDonatePanel);
    return this._donatePanel;
  }

  private _sacrificeHeavenDonate(): void {
    const { _curSelDonateItem: item } = this;
    // The points are updated even while the page is not running; the flight and the blessing need
    // a running page and a remembered gift.
    this._showPoints();
    if (item && this.isRunning) {
      this._altar.take(item.data.itemInfo.icon, item.place);
      this._words.bless();
    }
  }

  // Standing of the player and his nation

  private _sacrificeHeavenInfo(): void {
    this._showPoints();
    this._showPeriod();
    this._checkShowPoint();
  }

  private _showPoints(): void {
    countTo(this._sacrificeValLb, this._model.sacrificeNum, inShort);
  }

  private _checkShowPoint(): void {
    const { curRankData, nationItemDatas } = this._model;
    // Until the nation's standing is known, the red point is left as it was.
    if (curRankData) {
      // One chest that can be opened is enough. The test runs again after a chest is claimed, so
      // the point goes out with the last one.
      this._redPoint.active = nationItemDatas.some(({ donate }) => this._model.canOpenBox(donate));
    }
  }
}
