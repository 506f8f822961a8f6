import { Account } from '@/cache/account/Account';
import { Battle } from '@/cache/Battle';
import { ask } from '@/core/common/ask';
import { fillInTurns } from '@/core/common/fillInTurns';
import { List } from '@/core/common/List';
import { UIView } from '@/core/common/UIView';
import { SeaAccelerateRet, SeaRobRet } from '@/core/enum/SeaTradeEnum';
import {
  instantiate,
  Label,
  Layout,
  Node,
  prefabRef,
  RichText,
  ref,
  ScrollView,
  withCommas,
} from '@/engine';
import { type Answer, Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { SeaShip } from '@/network/protocol/ProtocolSeaTrade';
import { SILVER_OF_SPEED_UP } from '@/rules/seaTrade';
import { getCostInfo } from '@/static_data/costInfo';
import { StaticData } from '@/static_data/StaticData';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { getText } from '@/utils/getText';
import { informOf } from '@/utils/inform';
import { NewWorldUtils } from '@/utils/NewWorldUtils';
import { plainText } from '@/utils/plainText';
import { StringUtil } from '@/utils/StringUtil';
import { warn } from '@/utils/warn';
import { SeaTradeShip } from './SeaTradeShip';
import type { SelfInfo } from './ShipBase';
import { ShipItem } from './ShipItem';

const MAX_SHOW_SHIP = 10;
/** Ships that come at once; the others follow in the next frames. */
const IN_VIEW = 6;
/** The bytes of a ship in the list that the server sends. */
const SHIP_BYTES = 65;
/** Scale from the ships' table positions to the painted sea. */
const SEA = { x: 1.16, y: 1.4 };
/** The size of a ship in the middle of the sea, and what it loses with each pixel that it is farther away. */
const SIZE = { middle: 0.415, farther: 0.00054 };

const { DONE, RESTING, OVER, HELPED, AT_HOME } = SeaAccelerateRet;
const NO_HELP: Partial<Record<number, string>> = {
  [RESTING]: 'seatrade.addspeedcd',
  [OVER]: 'seatrade.addspeedover',
  [HELPED]: 'seatrade.trade.beaccerlatelimit',
  [AT_HOME]: 'seatrade.trade.notinchannel',
};
const NO_ROBBERY: Partial<Record<number, string>> = {
  [SeaRobRet.RESTING]: 'seatrade.rob.cd',
  [SeaRobRet.OVER]: 'seatrade.robover',
  [SeaRobRet.PROTECTED]: 'seatrade.rob.protected',
  [SeaRobRet.AT_HOME]: 'seatrade.trade.notinchannel',
  [SeaRobRet.NO_ARMY]: 'seatrade.rob.noarmy',
};

/** The channel, where the ships of all lords pass: the player can help one of them, or rob it. */
export class SeaTradeChannelView extends UIView {
  _ship = prefabRef();
  _logItem = prefabRef();

  private _list = ref(List, 'left_bg/list');
  private _speedupNum = ref(Label, 'left_bg/speedup_num');
  private _pirateNum = ref(Label, 'left_bg/pirate_num');
  private _sea = ref(Node, 'right_box/ship_list');
  private _logList = ref(ScrollView, 'right_box/log_list');
  private _logHint = ref(Node, 'right_box/log_hint');
  private _endTime = ref(Label, 'status/end_time');
  private _protectTime = ref(Label, 'status/protect_time');

  private readonly _portId = 0;
  private _selfData: SelfInfo | null = null;
  /** Ships by their owners' accounts, in the order of arrival. */
  private readonly _shipList = new Map<number, SeaShip>();
  /** The owner's account of the selected ship, and its place among the shown ones. */
  private _selected = 0;
  private _shipSelectIndex = 0;
  /** The ships as they were last drawn. */
  private _shown: readonly SeaShip[] = [];
  private _seaRemainTime = -1;
  private _seaProtectedTime = -1;
  private readonly _shipPosition = [
    [-124, -81],
    [73, -41],
    [-148, 62],
    [54, 67],
    [-315, 10],
    [220, -132],
    [304, -3],
    [-163, -204],
    [-363, -150],
    [76, -229],
  ] as const;

  private readonly _ships: SeaTradeShip[] = [];
  /** Name of the lord whom the player helps, as he may select another ship before the answer. */
  private _helped = '';
  private _isRobbing = false;

  override onLoad(): void {
    super.onLoad();
    const { selfInfo } = Account.get().role.seaTradeInfo;
    this._selfData = selfInfo && { ...selfInfo };
    this._list.setRenderHandler(this._showRow, this);
    this._list.setSelectHandler(this._select, this);
    this.schedule(this._age, 1);
    this.hear(Protocol.S_2_C_SEA_TRADE_ENTER_PORT, this._onEnterPort);
    this.hear(Protocol.S_2_C_SEA_TRADE_LOAD_SELF_INFO, this._onSelfInfo);
    // Ships that have come home are in no new list.
    this.hear(Protocol.S_2_C_SEA_TRADE_LOAD_SHIPS_BEGIN, () => this._shipList.clear());
    this.hear(Protocol.S_2_C_SEA_TRADE_LOAD_SHIPS, this._loadShioInfo);
    this.hear(Protocol.S_2_C_SEA_TRADE_LOAD_SHIPS_END, () => this.soon(this._refreshShips));
    this.hear(Protocol.S_2_C_SEA_TRADE_SHIP_INFO, this._onShip);
    this.hear(Protocol.S_2_C_SEA_TRADE_ACCELERATE, this._onAccelerate);
    this.hear(Protocol.S_2_C_SEA_TRADE_ROB, this._onRob);
    this.onStale(this._enterPort);
    this.onComeBack(this._enterPort);
  }

  override onEnable(): void {
    super.onEnable();
    this._enterPort();
  }

  // Player's state

  private _enterPort(): void {
    Connection.get().send(Protocol.C_2_S_SEA_TRADE_ENTER_PORT, { portId: this._portId });
  }

  /** Harbour and channel hear the same answers: the one that is seen asks for both. */
  private _onEnterPort({ ret }: Answers['S_2_C_SEA_TRADE_ENTER_PORT']): void {
    if (ret === 0 && this.node.activeInScene) {
      Connection.get().send(Protocol.C_2_S_SEA_TRADE_LOAD_SELF_INFO, { portId: this._portId });
    }
  }

  private _onSelfInfo(info: SelfInfo): void {
    this._selfData = { ...info };
    this._speedupNum.text = info.remainAccelerateNums;
    this._pirateNum.text = info.remainRobNums;
    this._seaRemainTime = info.remainTime;
    this._seaProtectedTime = Math.max(0, info.cdTime);
    this.unschedule(this._countDown);
    this.schedule(this._countDown, 1);
    this._countDown();
  }

  /** Updates the countdowns, which stop at 00:00. */
  private readonly _countDown = (): void => {
    showTime(this._endTime, this._seaRemainTime--);
    showTime(this._protectTime, this._seaProtectedTime--);
  };

  // The ships

  private _loadShioInfo({ dataLen, pp }: Answer<Answers['S_2_C_SEA_TRADE_LOAD_SHIPS']>): void {
    const start = pp.readPos;
    while (pp.readAvailable >= SHIP_BYTES && pp.readPos - start < dataLen) {
      const ship = Connection.get().parsePacket(SeaShip, pp);
      ship.name = StringUtil.subStringByLen(ship.name, ship.nameLen);
      this._shipList.set(ship.accId, ship);
    }
  }

  private _onShip({ ship }: Answers['S_2_C_SEA_TRADE_SHIP_INFO']): void {
    this._shipList.set(ship.accId, ship);
    this.soon(this._refreshShips);
    this._enterPort();
  }

  /** Ships that are drawn again later are as old as they have become. */
  private readonly _age = (): void => {
    for (const ship of this._shipList.values()) {
      ship.cdtime = Math.max(0, ship.cdtime - 1);
    }
  };

  /** The selected ship stays selected at its new place; once it has come home, none is until the player chooses. */
  private _refreshShips(): void {
    this._shown = [...this._shipList.values()];
    this._selected ||= this._shown[0]?.accId ?? 0;
    this._shipSelectIndex = this._shown.findIndex(({ accId }) => accId === this._selected);
    this._list.array = this._shown;
    for (const [place, { node }] of this._ships.entries()) {
      node.active = place < this._shown.length;
    }
    const atSea = [...this._shown.slice(0, MAX_SHOW_SHIP).entries()];
    fillInTurns(this, atSea, IN_VIEW, ([index, ship]) => this._showShip(index, ship));
  }

  private _showRow(index: number, node: Node, ship: SeaShip): void {
    const item = node.getComponent(ShipItem);
    item?.initData(ship, this._selfData, index);
    item?.setSelect(index === this._shipSelectIndex);
  }

  private _showShip(index: number, ship: SeaShip): void {
    const onSea = this._ships[index] ?? this._addShip(index);
    onSea.initData(ship, this._selfData, () => this._select(index));
    onSea.setSelect(index === this._shipSelectIndex);
  }

  private _addShip(index: number): SeaTradeShip {
    const node = instantiate(this._ship);
    const [x, y] = this._shipPosition[index];
    node.setPosition(x * SEA.x, y * SEA.y);
    this._sea.addChild(node, -y);
    const ship = node.getComponent(SeaTradeShip) ?? node.addComponent(SeaTradeShip);
    ship.size = SIZE.middle - SIZE.farther * y;
    this._ships.push(ship);
    return ship;
  }

  private _select(index: number): void {
    if (index !== this._shipSelectIndex) {
      this._mark(false);
      this._selected = this._shown[index].accId;
      this._shipSelectIndex = index;
      this._mark(true);
    }
  }

  private _mark(isSelected: boolean): void {
    this._shipSelectNode?.setSelect(isSelected);
    this._ships[this._shipSelectIndex]?.setSelect(isSelected);
  }

  /** The selected entry of the list, unless it is scrolled out of view. */
  private get _shipSelectNode(): ShipItem | undefined {
    return this._list.items
      .flatMap((node) => node.getComponent(ShipItem) ?? [])
      .find(({ selectIndex }) => selectIndex === this._shipSelectIndex);
  }

  private get _selectedShip(): SeaShip | undefined {
    return this._shown[this._shipSelectIndex];
  }

  /** The ship may have come home or been guarded meanwhile, so the list is asked for again. */
  private _onRefused(reason: string): void {
    warn(reason);
    this._enterPort();
  }

  // Helping

  onSpeedUp(): void {
    const ship = this._selectedShip;
    if (!ship) {
      warn('seatrade.nochoose');
    } else if (ship.accId === this._selfData?.accId) {
      warn('seatrade.noagreeaddself');
    } else {
      this._helped = ship.name;
      const request = { portId: this._portId, accId: ship.accId };
      ask(Protocol.C_2_S_SEA_TRADE_ACCELERATE, request, Protocol.S_2_C_SEA_TRADE_ACCELERATE);
    }
  }

  private _onAccelerate({ ret }: Answers['S_2_C_SEA_TRADE_ACCELERATE']): void {
    const refusal = NO_HELP[ret];
    if (refusal) {
      this._onRefused(refusal);
    }
    if (ret !== DONE) {
      return;
    }
    if (this._selfData) {
      const left = Math.max(0, this._selfData.remainAccelerateNums - 1);
      this._selfData.remainAccelerateNums = left;
      this._speedupNum.text = left;
    }
    const silver = SILVER_OF_SPEED_UP * Account.get().role.level;
    informOf(getText('seatrade.addspeedreward') + withCommas(silver));
    const [you, text, done] = ['you', 'text', 'suc'].map((part) =>
      getText(`seatrade.new.log.acc.${part}`),
    );
    this._addLog(you + text + plainText(this._helped) + done + withCommas(silver));
  }

  // Robbing

  onPirate(): void {
    const ship = this._selectedShip;
    if (!ship) {
      warn('seatrade.nochoose');
    } else if (ship.accId === this._selfData?.accId) {
      warn('seatrade.noagreerobself');
    } else if (this._selfData && this._selfData.remainRobNums <= 0) {
      warn('seatrade.robover');
    } else {
      this._isRobbing = true;
      const request = { portId: this._portId, accId: ship.accId };
      ask(Protocol.C_2_S_SEA_TRADE_ROB, request, Protocol.S_2_C_SEA_TRADE_ROB);
    }
  }

  /** Handles a robbery, by the player or against him. */
  private _onRob(answer: Answers['S_2_C_SEA_TRADE_ROB']): void {
    const { ret, isRobber, reportId } = answer;
    const isAsked = isRobber !== 0 && this._isRobbing;
    if (isRobber) {
      this._isRobbing = false;
    }
    const hasFought = ret === SeaRobRet.ROBBED || ret === SeaRobRet.BEATEN_OFF;
    if (!hasFought || !NewWorldUtils.hasReport(reportId)) {
      if (isAsked) {
        this._onRefused(NO_ROBBERY[ret] ?? 'seatrade.rob.refused');
      }
      return;
    }
    this._addLog(courseOf(answer), reportId);
    if (isRobber && this._selfData) {
      const left = Math.max(0, this._selfData.remainRobNums - 1);
      this._selfData.remainRobNums = left;
      this._pirateNum.text = left;
    }
    if (isAsked && !Battle.SKIP_ALL_REPORT) {
      Account.get().role.battle.showBattle(reportId);
    }
  }

  // The log

  private _addLog(text: string, reportId = ''): void {
    this._logHint.active = false;
    const line = instantiate(this._logItem);
    const label = line.getComponent(RichText);
    const link = `<color=#feffaa>[${getText('seatrade.new.log.report')}]</color>`;
    if (label) {
      label.text = reportId ? `${text} ${link}` : text;
    }
    if (reportId) {
      line.on('touch-end', () => Account.get().role.battle.showBattle(reportId));
    }
    const { content } = this._logList;
    content?.addChild(line);
    content?.getComponent(Layout)?.updateLayout();
    this._logList.scrollToBottom();
  }
}

function showTime(label: Label, seconds: number): void {
  if (seconds >= 0) {
    label.text = DateTimeUtil.downTime(seconds, undefined, false);
  }
}

/** Text for the course of a robbery. */
function courseOf(answer: Answers['S_2_C_SEA_TRADE_ROB']): string {
  const { ret, isRobber, objName, goodId, costType, costValue } = answer;
  const goods = StaticData.instance.seaTradeGoods.getGoodsNameByid(goodId);
  const loot = getCostInfo(costType, costValue).name;
  const [taken, saved] = isRobber ? ['won', 'lost'] : ['suffered', 'defended'];
  const course = ret === SeaRobRet.ROBBED && costValue > 0 ? taken : saved;
  return getText(`seatrade.rob.${course}`, objName, goods, loot, costValue);
}
