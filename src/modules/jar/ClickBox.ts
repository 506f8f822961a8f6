import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { UIItem } from '@/core/common/UIItem';
import { ConsumeTipEnum } from '@/core/enum/ConsumeTipEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Label, Node, ref, refs, Toggle } from '@/engine';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { PlayJarRecord } from '@/network/protocol/ProtocolJar';
import { BOMB_VIP, isMarked, TANK_ADVANCED, TANK_SUPER } from '@/rules/jars';
import { getCostInfo } from '@/static_data/costInfo';
import { getText } from '@/utils/getText';
import { informOf } from '@/utils/inform';
import { MessageBox, MessageBoxOption } from '@/utils/MessageBox';
import { NoticeUtil } from '@/utils/NoticeUtil';
import { StringUtil } from '@/utils/StringUtil';
import { warn } from '@/utils/warn';
import { JarBoard } from './JarBoard';
import { JarStall } from './JarStall';
import { tierOf } from './levels';
import { prizeText } from './prizeText';

type Info = Answers['S_2_C_PLAY_JAR_INFO'];

/** Lowest lord level for each level of jars, and the text shown below it. */
const GATES = [
  [0, ''],
  [TANK_ADVANCED, 'playjar.text11'],
  [TANK_SUPER, 'playjar.text13'],
] as const;
/** The colours of questions: what the player is asked, and the gold. */
const QUESTION = 0xf2f197;
const GOLD = 0xe6bc1a;
const PLAIN = 0xffffe6;
/** Seconds for which the jars laugh at a bomb that has not gone off. */
const LAUGHTER = 1.2;

/** Sixteen jars of a level, of which each holds one of sixteen prizes: the player strikes, and the server decides. */
export class ClickBox extends UIItem {
  _levels = refs(Toggle);

  private _stall = ref(JarStall, '');
  private _czCost = ref(Label, 'price/costHammerGoldLable');
  private _czPaid = ['blow', 'gold_icon'].map((name) => ref(Node, `price/${name}`));
  private _boomCost = ref(Label, 'board/boom/costBombGoldLable');
  private _boom = ref(Node, 'board/boom');
  private _boomGate = ref(Node, 'board/boomGate');
  private _resetDot = ref(Node, 'board/btn_reset/red_point');

  private _jarObj: JarBoard | null = null;
  private _taskLevel = 0;
  private _historyData: readonly PlayJarRecord[] = [];
  /** New jars are set up, or a bomb is there: nothing can be struck. */
  private _isPlayEffect = true;
  /** State after the running animation; the old one is shown until then. */
  private _heldInfo: Info | null = null;
  /** The server has not yet said whether the bomb goes off. */
  private _isBombing = false;
  /** New jars have been asked for together with the bomb. */
  private _hasAskedForJars = false;
  /** The level whose jars shall be replaced as soon as cloths hide them. */
  private _toReset: number | null = null;
  /** The jars that have been struck and may break any moment, and those of which a lost link has kept the news. */
  private readonly _struck = new Set<number>();
  private _owed: readonly number[] = [];
  private _owesBomb = false;

  override onLoad(): void {
    super.onLoad();
    this._stall.onTouch = (index) => this._btnClickEvent(index);
    this._stall.onCleared = () => this._onCleared();
    this._stall.dress(this._taskLevel);
  }

  override start(): void {
    this.hear(Protocol.S_2_C_PLAY_JAR_INFO, this._getDataInfo);
    this.hear(Protocol.S_2_C_PLAY_JAR_HIT, this._getDataHit);
    this.hear(Protocol.S_2_C_PLAY_JAR_BOMB, this._getDataBomb);
    this.hear(Protocol.S_2_C_PLAY_JAR_RECORD, this._getDataRecord);
    // Not every server names the level of the jars on show.
    this.hear(Protocol.S_2_C_PLAY_JAR_RESET, this._askInfo);
    this.on(EventEnum.ROLE_LOAD, this._onLinkRenewed);
    this._askInfo();
  }

  // Present state

  private _askInfo(): void {
    this.watch(Protocol.C_2_S_PLAY_JAR_INFO);
  }

  private _getDataInfo(info: Info): void {
    if (this._isPlayEffect && !this._stall.isClosed) {
      this._heldInfo = info;
      return;
    }
    const board = new JarBoard(info, this._taskLevel);
    // The server did not know of these yet.
    for (const _ of this._struck) {
      board.spendBlow();
    }
    this._stall.build(board.jarInfo, board.rewardInfo);
    this._resetDot.active = board.prizes.length === 0;
    this._tellOwed(board);
    this._jarObj = board;
    this._showPrices();
    if (this._stall.isClosed) {
      this._stall.open();
      this._isPlayEffect = false;
    }
  }

  private _showPrices(): void {
    const board = this._jarObj;
    if (!board) {
      return;
    }
    const { hitCount, cost, boomCostGold } = board;
    this._czCost.text = hitCount > 0 ? getText('rich.label.left') + hitCount : cost;
    for (const part of this._czPaid) {
      part.active = hitCount === 0;
    }
    this._boomCost.text = boomCostGold;
    this._boom.active = Account.get().role.vipLevel >= BOMB_VIP;
    this._boomGate.active = !this._boom.active;
  }

  private _onLinkRenewed(): void {
    this._owed = [...this._struck];
    this._struck.clear();
    this._owesBomb = this._isBombing;
    if (this._isBombing) {
      this._hideJars();
    }
  }

  /** Shows prizes of blows or a bomb whose answers were lost with the link. */
  private _tellOwed({ rewardInfo, spent }: JarBoard): void {
    const { _jarObj: former } = this;
    if (former && this._owesBomb && spent - former.spent === former.prizes.length) {
      this._tellAll(former.prizes);
    }
    this._owesBomb = false;
    for (const index of this._owed) {
      this._stall.spare(index);
    }
    const left = this._owed.length > 0 ? (this._jarObj?.prizes ?? []) : [];
    for (const prize of left.filter((one) => isMarked(rewardInfo, one))) {
      this._tell(this._taskLevel, prize);
    }
    this._owed = [];
  }

  private _tell(level: number, prize: number): void {
    const { costType, value } = tierOf(level).Reward[prize];
    informOf(getText('playjar.text1') + prizeText(costType, value));
  }

  // Levels

  /** The toggles are in the order of the levels. */
  switchTankLvl(toggle: Toggle): void {
    const level = this._levels.indexOf(toggle);
    const [gate, refusal] = GATES[level];
    const isOpen = Account.get().role.level >= gate;
    if (!isOpen) {
      warn(refusal);
    }
    if (!isOpen || this._isBombing) {
      this._levels[this._taskLevel].setSilently(true);
    } else if (level !== this._taskLevel) {
      this._taskLevel = level;
      this._stall.dress(level);
      this._askInfo();
      this._hideJars();
    }
  }

  // Blows

  private _btnClickEvent(index: number): void {
    const board = this._jarObj;
    if (!board || !this._canStrike(index)) {
      return;
    }
    if (board.hitCount > 0) {
      this._stall.lift(index);
      this._strike(index);
    } else if (Account.get().role.gold < board.cost) {
      warn('playjar.text3');
      this._stall.spare(index);
    } else {
      this._stall.lift(index);
      this._askToPay(index, board.cost);
    }
  }

  /** Asks for the price while the mallet hangs over the jar. */
  private _askToPay(index: number, cost: number): void {
    const question = new MessageBoxOption(
      StringUtil.rich(getText('playjar.text2'), QUESTION) +
        StringUtil.rich(`${cost}${getText('dialog.challenge.intro.text41')}<br/>`, GOLD) +
        StringUtil.rich(getText('notice.delcdtime2'), QUESTION),
    );
    question.consumeTip = ConsumeTipEnum.BUY_JAR_TIMES;
    question.success = () => this._onSingleOkClick(index);
    question.fail = () => this._stall.spare(index);
    MessageBox.Show(question);
  }

  private _onSingleOkClick(index: number): void {
    if (this.isValid && this._canStrike(index)) {
      this._strike(index);
    }
  }

  private _canStrike(index: number): boolean {
    const isBroken = isMarked(this._jarObj?.jarInfo ?? 0, index);
    return !this._isPlayEffect && !isBroken && !this._struck.has(index);
  }

  private _strike(index: number): void {
    this._struck.add(index);
    this._jarObj?.spendBlow();
    this._showPrices();
    ask(
      Protocol.C_2_S_PLAY_JAR_HIT,
      { pos: index, jarType: this._taskLevel },
      Protocol.S_2_C_PLAY_JAR_HIT,
      {
        refusal: Protocol.S_2_C_PLAY_JAR_INFO,
        onRefusal: (isCertain) => this._onMissed(index, isCertain),
      },
    );
  }

  private _onMissed(index: number, isCertain: boolean): void {
    if (this.isValid && this._struck.delete(index)) {
      if (isCertain) {
        warn('playjar.missed');
      }
      this._stall.spare(index);
      this._askInfo();
    }
  }

  private _getDataHit({ index: prize, pos, jarType }: Answers['S_2_C_PLAY_JAR_HIT']): void {
    // A jar that has just been struck is one of those on show, whatever level the answer names.
    const level = this._struck.has(pos) ? this._taskLevel : jarType;
    const isSeen = level === this._taskLevel;
    if (isSeen) {
      this._jarObj?.breakJar(pos, prize);
    }
    if (!isSeen || this._isPlayEffect) {
      this._tell(level, prize);
      return;
    }
    this._stall.strike(pos, prize, () => this._tell(level, prize));
    this._showPrices();
    // The assistant may have struck for the player, and used free blows.
    if (!this._struck.delete(pos)) {
      this._askInfo();
    }
  }

  // The bomb

  bombClick(): void {
    if (Account.get().role.vipLevel < BOMB_VIP) {
      warn('vip.error.text1', BOMB_VIP);
      return;
    }
    const board = this._jarObj;
    if (!board || this._isPlayEffect) {
      return;
    }
    const { boomCostGold } = board;
    if (boomCostGold > 0) {
      this._askToBomb(boomCostGold);
    } else {
      this._onOkClick(0);
    }
  }

  private _askToBomb(cost: number): void {
    const question = new MessageBoxOption(
      StringUtil.rich(getText('playjar.text6'), QUESTION) +
        StringUtil.rich(`${cost}${getText('gold')}<br/>`, GOLD) +
        StringUtil.rich(getText('wifeandson.needcoins2'), QUESTION),
    );
    question.consumeTip = ConsumeTipEnum.BUY_JAR_TIMES;
    question.success = () => this._onOkClick(cost);
    MessageBox.Show(question);
  }

  /** The new jars are asked for at once, and set up when all prizes have flown. */
  private _onOkClick(cost: number): void {
    if (!this.isValid || this._isPlayEffect) {
      return;
    }
    if (Account.get().role.gold < cost) {
      warn('playjar.text7');
      return;
    }
    this._isPlayEffect = true;
    this._isBombing = true;
    this._hasAskedForJars = true;
    this._stall.rollIn();
    const request = { jarType: this._taskLevel };
    ask(Protocol.C_2_S_PLAY_JAR_BOMB, request, Protocol.S_2_C_PLAY_JAR_BOMB, {
      refusal: Protocol.S_2_C_PLAY_JAR_INFO,
      onRefusal: (isCertain) => this._onDud(isCertain),
    });
    Connection.get().send(Protocol.C_2_S_PLAY_JAR_RESET, request);
  }

  private _getDataBomb(): void {
    if (this._isBombing && this._jarObj) {
      this._isBombing = false;
      const { prizes } = this._jarObj;
      this._stall.goOff(prizes, () => this._tellAll(prizes));
    }
  }

  private _tellAll(prizes: readonly number[]): void {
    const { Reward } = tierOf(this._taskLevel);
    const things = prizes.map((prize) => getCostInfo(Reward[prize].costType, Reward[prize].value));
    NoticeUtil.showRewards(things.map(({ type, ident, num }) => [type, ident, num]));
  }

  /** The server has not allowed it. */
  private _onDud(isCertain: boolean): void {
    if (this.isValid && this._isBombing) {
      this._isBombing = false;
      if (isCertain) {
        warn('playjar.dud');
      }
      this._stall.fizzle();
      this.scheduleOnce(this._hideJars, LAUGHTER);
    }
  }

  // New jars

  /** The prefab's button calls this. */
  _rockerClick(): void {
    const question = new MessageBoxOption(StringUtil.rich(getText('hittank.reset'), PLAIN));
    question.consumeTip = ConsumeTipEnum.JAR_RESET;
    question.success = () => {
      if (this.isValid && !this._isPlayEffect) {
        this._renew();
      }
    };
    MessageBox.Show(question);
  }

  private _onCleared(): void {
    if (this._hasAskedForJars) {
      this._hideJars();
    } else {
      this._renew();
    }
  }

  private _renew(): void {
    this._toReset = this._taskLevel;
    this._hideJars();
  }

  private readonly _hideJars = (): void => {
    this._isPlayEffect = true;
    this._isBombing = false;
    this._hasAskedForJars = false;
    this._struck.clear();
    this._stall.close(() => this._refshBGCallback());
  };

  /** Cloths hide the jars. */
  private _refshBGCallback(): void {
    const { _toReset: level, _heldInfo: info } = this;
    this._toReset = null;
    this._heldInfo = null;
    if (level !== null) {
      this._reset(level);
    }
    if (level === this._taskLevel) {
      return;
    }
    if (info) {
      this._getDataInfo(info);
    } else {
      this._askInfo();
    }
  }

  private _reset(jarType: number): void {
    ask(Protocol.C_2_S_PLAY_JAR_RESET, { jarType }, Protocol.S_2_C_PLAY_JAR_RESET, {
      refusal: Protocol.S_2_C_PLAY_JAR_INFO,
      onRefusal: () => {
        if (this.isValid) {
          this._askInfo();
        }
      },
    });
  }

  // Prizes of others

  private _getDataRecord({ playJarRecord }: Answers['S_2_C_PLAY_JAR_RECORD']): void {
    this._historyData = playJarRecord;
  }

  /** The prefab's button calls this. */
  _showMyReward(): void {
    UIManager.instance.open(ViewModule.HIT_TANK_HISTORY_VIEW, this._historyData);
  }
}
