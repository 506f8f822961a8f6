/*
 * Shows the red packets of the day on three pages, for the state, the description and the list,
 * and lets the player grab the open one. The packets are built from the activity's offer when the
 * server answers a request, and the player's shares, which come in messages of their own, are kept
 * by index and merged in. Messages redraw only the page in view, while a tick each second moves
 * the countdown and notices that a packet has opened or ended. Which packet is current and which
 * is next is worked out from the server's time.
 */
import { Account } from '@/cache/account/Account';
import { KeepAlive } from '@/cache/connection/KeepAlive';
import { ask } from '@/core/common/ask';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { cloneNode, Label, Node, RichText, ref, ScrollView, withCommas } from '@/engine';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { RED_BAG_GET_TIME } from '@/rules/redPackets';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { getText } from '@/utils/getText';
import { inform } from '@/utils/inform';
import { markedText } from '@/utils/markedText';
import { warn } from '@/utils/warn';
import { RedBagInfo } from './RedBagInfo';
import { RedBagInfoItem } from './RedBagInfoItem';

/** The least time between two looks that the player asks for. */
const REFRESH_TIME_DIFF = 5;
const NO_TIME = '--:--:--';

/** Red packets that fall at certain times: who is quick gets a share of them. */
export class RedBagPopView extends UIView {
  private _pages = [ref(Node, 'statusNode'), ref(Node, 'descNode'), ref(Node, 'listNode')];
  private _nodeWill = ref(Node, 'statusNode/nodeWill');
  private _nodeGet = ref(Node, 'statusNode/nodeGet');
  private _nodeGot = ref(Node, 'statusNode/nodeGot');
  private _nodeOver = ref(Node, 'statusNode/nodeOver');
  private _willText = ref(RichText, 'statusNode/nodeWill/bg/rt');
  private _willTime = ref(Label, 'statusNode/nodeWill/lb');
  private _leftText = ref(Label, 'statusNode/nodeGet/lb');
  private _gotText = ref(RichText, 'statusNode/nodeGot/bg/rt');
  private _countDown = ref(Label, 'statusNode/downCDNode/lbDes');
  private _list = ref(ScrollView, 'listNode/sv');
  private _itemNode = ref(Node, 'listNode/itemNode');

  private _redBagInfo: RedBagInfo[] = [];
  /** Whether they are to be made anew; until the server answers they can still be grabbed. */
  private _isStale = true;
  /** Shares of the player by the index of the packet, as they may arrive before the packets. */
  private readonly _grabs = new Map<number, number>();
  /** The packet that he grabs for, until he knows how it has ended. */
  private _asked: RedBagInfo | null = null;
  /**
   * The offer seen last, compared by identity in _onOffer to notice that another one has come.
   */
  private _offer: object | undefined;
  /**
   * What the state page drew last. The tick compares it with the present to see whether a redraw
   * is due.
   */
  private _shown: { current?: RedBagInfo; next?: RedBagInfo } = {};
  private _canRefresh = true;

  override onLoad(): void {
    super.onLoad();
    this._itemNode.active = false;
    this.hear(Protocol.S_2_C_RED_PACKETS_INFO, this._s2cRedBagInfo);
    this.hear(Protocol.S_2_C_RED_PACKETS_REWARD_INFO, this._s2cRedBagRewardInfo);
    this.hear(Protocol.S_2_C_RED_PACKETS_GRAB, this._s2cRedBagGrab);
    this.on(EventEnum.ACTIVITY_DAY, this._onOffer);
    // Remembered before the first request, so that an ACTIVITY_DAY event with the same offer does
    // not ask for the packets twice.
    this._offer = this._readOffer();
    this._showStatusNode();
    this._ask();
    this.onStale(this._ask);
    this.schedule(this._tick, 1);
  }

  // Buttons

  _showStatusNode(): void {
    this._showPage(0);
    this._updatePanel();
  }

  _descClickEvent(): void {
    this._showPage(1);
  }

  _checkClickEvent(): void {
    this._showPage(2);
    this._updateListNode();
  }

  _refreshClickEvent(): void {
    if (!this._canRefresh) {
      warn('refresh.quick.1');
      return;
    }
    // Blocked until the timer ends; a tap in the meantime brings a warning and no request.
    this._canRefresh = false;
    this.scheduleOnce(() => {
      this._canRefresh = true;
    }, REFRESH_TIME_DIFF);
    this._ask();
    inform('refresh.quick.2');
  }

  _getRedBagEvent(): void {
    const packet = this._getCurRedBag();
    const obstacle = this._obstacleTo(packet);
    if (obstacle || !packet) {
      warn(obstacle);
      return;
    }
    // Has to be set before the request goes out, because _askWhy and _tellFailure do nothing
    // without it.
    this._asked = packet;
    const { index } = packet;
    ask(Protocol.C_2_S_RED_PACKETS_GRAB, { index }, Protocol.S_2_C_RED_PACKETS_GRAB, {
      refusal: Protocol.S_2_C_RED_PACKETS_INFO,
      onRefusal: () => this._askWhy(),
    });
  }

  /** A server that gives nothing may not say why: how the packets stand tells it. */
  private _askWhy(): void {
    // A refusal may come when the window is already gone or the grab has been settled by an
    // answer; then there is nothing left to find out.
    if (this.isValid && this._asked) {
      this._ask();
    }
  }

  private _showPage(shown: number): void {
    this._pages.forEach((page, index) => {
      page.active = index === shown;
    });
  }

  /** Why the player cannot grab now: the key of a text. */
  private _obstacleTo(packet: RedBagInfo | undefined): string {
    if (!packet) {
      return 'redEnvelopeList:text12';
    }
    // Checked before the number of shares left, so a player who took the last share reads that he
    // has one already and not that the packet is empty. An empty string as the result means that
    // he may grab.
    if (packet.myNum > 0) {
      return 'redbag.tip.2';
    }
    return packet.leftNum > 0 ? '' : 'redEnvelope.overtext1';
  }

  // The packets

  /** Has the packets made anew from what the server says next. */
  private _ask(): void {
    this._isStale = true;
    Connection.get().send(Protocol.C_2_S_RED_PACKETS_INFO);
  }

  private _readOffer() {
    return Account.get().role.activity.getActivityInfo(ACTIVITY_TYPE.HONGBAO);
  }

  /** Loads the packets anew on another day, and after a lost link. */
  private _onOffer(): void {
    const offer = this._readOffer();
    // Compared by identity, so another object counts as a new offer even if its contents are
    // equal.
    if (offer !== this._offer) {
      this._offer = offer;
      this._ask();
    }
  }

  private _s2cRedBagInfo({ packets }: Answers['S_2_C_RED_PACKETS_INFO']): void {
    if (this._isStale) {
      this._isStale = false;
      // The keys are start times in whole seconds, which JavaScript lists in ascending order. The
      // index of a packet is thus its place in the day, and the entries of the server's list are
      // matched by it.
      this._redBagInfo = Object.entries(this._readOffer() ?? {}).map(
        ([start, [type, total, num]], index) =>
          new RedBagInfo(index, Number(start), type, total, num),
      );
    }
    for (const [index, packet] of this._redBagInfo.entries()) {
      // The server tells how many shares are taken: of 10 with 3 taken, 7 are left. A packet
      // without an entry keeps its count, which for a new one is the full number.
      packet.leftNum = packets[index] ? packet.num - packets[index].num : packet.leftNum;
      // A packet made anew starts with a share of 0, so the known share is put back from the map.
      packet.myNum = this._grabs.get(index) ?? 0;
    }
    // Comes after the loop, because the reason for a failed grab is read from the fresh counts.
    this._tellFailure();
    this._redraw();
  }

  private _s2cRedBagRewardInfo({ rewards }: Answers['S_2_C_RED_PACKETS_REWARD_INFO']): void {
    // The message replaces all the shares known so far: a packet that it does not list goes back
    // to 0.
    this._grabs.clear();
    for (const { index, value } of rewards) {
      this._grabs.set(index, value);
    }
    for (const packet of this._redBagInfo) {
      packet.myNum = this._grabs.get(packet.index) ?? 0;
    }
    this._redraw();
  }

  private _s2cRedBagGrab({ index, value }: Answers['S_2_C_RED_PACKETS_GRAB']): void {
    // Has to be read before the share is stored, or it would be false each time. It keeps a
    // repeated answer for the same packet from opening the reward window again.
    const isNew = !this._grabs.has(index);
    this._grabs.set(index, value);
    this._asked = null;
    const packet = this._redBagInfo[index];
    // The answer may come before the packets are built. The share then waits in the map until the
    // next packet information, and no reward window opens.
    if (packet) {
      packet.myNum = value;
      this._redraw();
      if (isNew) {
        UIManager.instance.open(ViewModule.RED_BAG_REWARD_POP_VIEW, packet);
      }
    }
  }

  /** Tells the player that the packet was empty or expired. */
  private _tellFailure(): void {
    // The packets may have been made anew since the tap, so the one with the present counts is
    // looked up by the index of the old one.
    const packet = this._asked && this._redBagInfo[this._asked.index];
    if (!packet) {
      return;
    }
    // A packet that is no longer the current one is treated as missing, which gives the text for
    // that case. If it is still open with shares left and none for the player, there is no
    // obstacle, and _asked stays set for a later answer.
    const isOpen = packet.index === this._getCurRedBag()?.index;
    const obstacle = this._obstacleTo(isOpen ? packet : undefined);
    if (obstacle) {
      this._asked = null;
      warn(obstacle);
    }
  }

  private get _now(): number {
    return Math.trunc(KeepAlive.instance.serverUTCTime);
  }

  _getCurRedBag(): RedBagInfo | undefined {
    const now = this._now;
    // Both ends count: if the grab time were 60 seconds, a packet starting at 1000 would be
    // current from 1000 through 1060. When two overlap, the one that started later wins.
    return this._redBagInfo
      .filter(({ startTime }) => now - RED_BAG_GET_TIME <= startTime && startTime <= now)
      .reduce<RedBagInfo | undefined>(
        (last, packet) => (last && last.startTime >= packet.startTime ? last : packet),
        undefined,
      );
  }

  _getNextRedBag(): RedBagInfo | undefined {
    const now = this._now;
    // A packet that starts in this very second is still the next one while it is already the
    // current one. Of equal start times, the first in the list is taken.
    return this._redBagInfo
      .filter(({ startTime }) => startTime >= now)
      .reduce<RedBagInfo | undefined>(
        (first, packet) => (first && first.startTime <= packet.startTime ? first : packet),
        undefined,
      );
  }

  // Display

  private _redraw(): void {
    const [statusPage, , listPage] = this._pages;
    if (statusPage.active) {
      this._updatePanel();
    } else if (listPage.active) {
      this._updateListNode();
    }
  }

  private _updatePanel(): void {
    const current = this._getCurRedBag();
    const next = this._getNextRedBag();
    // A current packet without shares does not count as open, so the panel turns to the next
    // packet or to the end of the day. Of the four nodes below exactly one is shown: get or got
    // while a packet is open, will or over otherwise.
    const isOpen = current !== undefined && current.leftNum > 0;
    this._nodeGet.active = isOpen && current.myNum === 0;
    this._nodeGot.active = isOpen && current.myNum > 0;
    this._nodeWill.active = !isOpen && next !== undefined;
    this._nodeOver.active = !isOpen && !next;
    if (isOpen) {
      this._leftText.text = getText('redEnvelope.left', current.leftNum, current.num);
      this._updateGotNode(current);
    } else if (next) {
      this._updateNextNode(next);
    }
    this._shown = { current, next };
    this._updateCountDown();
  }

  private _updateNextNode({ totalVal, name, num }: RedBagInfo): void {
    const gift = `${withCommas(totalVal)}${name}`;
    this._willText.text = markedText('redEnvelope.message1', gift, num);
  }

  private _updateGotNode({ myNum, name }: RedBagInfo): void {
    const amount = `<color=#FFFFCC>${withCommas(myNum)}${name}</color>`;
    this._gotText.text = getText('redEnvelope.message2') + amount;
  }

  /** Towards the next packet, also while there is one to be grabbed. */
  private _updateCountDown(): void {
    const { next } = this._shown;
    const time = next ? DateTimeUtil.downTime(next.startTime - this._now) : NO_TIME;
    this._countDown.text = time;
    this._willTime.text = time;
  }

  private readonly _tick = (): void => {
    const { current, next } = this._shown;
    // While a request is under way the tick rests, so a packet whose time has come does not send
    // another request each second until the answer arrives.
    if (this._isStale) {
      return;
    }
    // The comparison is strict: in the second of the start itself the countdown stands at zero,
    // and the fresh counts are requested after it.
    if (next && next.startTime < this._now) {
      this._ask();
    } else if (current !== this._getCurRedBag()) {
      this._redraw();
    } else {
      this._updateCountDown();
    }
  };

  private _updateListNode(): void {
    const { content } = this._list;
    const packets = this._redBagInfo;
    const now = this._now;
    for (const [index, packet] of packets.entries()) {
      // Rows are kept and filled again, and a new one is cloned only when the list has grown. If
      // five packets become three, the last two rows are hidden at the end and wait for later use.
      const row = content?.children[index] ?? cloneNode(this._itemNode);
      if (!row.parent) {
        content?.addChild(row);
      }
      // The node that is cloned was switched off in onLoad, and a row used before may have been
      // hidden, so each one is switched on here.
      row.active = true;
      // Uses the same limit as _getCurRedBag, where the last second still counts as open. A packet
      // that has not started yet is not over either.
      const isOver = packet.leftNum === 0 || packet.startTime + RED_BAG_GET_TIME < now;
      row.getComponent(RedBagInfoItem)?.init(packet, isOver);
    }
    for (const row of content?.children.slice(packets.length) ?? []) {
      row.active = false;
    }
  }
}
