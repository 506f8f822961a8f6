/*
 * Runs a team's fight with a tower boss: server messages change the TowerFight, and figures,
 * bridges, blood bar and reports follow it. A tap on a bridge requests a ride; the server's list
 * of moves starts it, and when the player's own knight arrives, the view sends the blow and waits
 * for its outcome. In a member's data, channel counts the bridges from 1, and 0 means that he is
 * not riding. The result message sets _isOver, after which taps, clock updates and refreshes of
 * the figures do nothing.
 */
import { Account } from '@/cache/account/Account';
import { PeerList } from '@/cache/connection/PeerList';
import { CDManager } from '@/cache/role/CDManager';
import { ask } from '@/core/common/ask';
import { playMusicIn } from '@/core/common/playMusicIn';
import { UIView } from '@/core/common/UIView';
import { ActionEnum } from '@/core/enum/ActionEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { CountdownKey } from '@/core/enum/GameEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { AudioMgr } from '@/core/manager/AudioMgr';
import { UIManager } from '@/core/manager/UIManager';
import { Node, type Point, RichText, ref, refs, Toggle, tween, visibility } from '@/engine';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { KnightMoveInfo } from '@/network/protocol/ProtocolKnightTower';
import { FREE_STRIKES, priceOfStrike, RIDE_SECONDS } from '@/rules/knightTower';
import type { KnightBossRow } from '@/static_data/KnightTowerJson';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { inform } from '@/utils/inform';
import { MessageBox, MessageBoxOption } from '@/utils/MessageBox';
import { markedText } from '@/utils/markedText';
import { plainText } from '@/utils/plainText';
import { warn } from '@/utils/warn';
import { Bridge } from './Bridge';
import { FightClock } from './FightClock';
import { GuardedTower } from './GuardedTower';
import { KnightTowerFightBloodBar } from './KnightTowerFightBloodBar';
import { KnihgtTowerFightReportList } from './KnightTowerFightReportList';
import { KnightTowerFightResult } from './KnightTowerFightResult';
import { KnightTowerPlayer } from './KnightTowerPlayer';
import { leaveTower } from './leaveTower';
import { StrikeMark } from './StrikeMark';
import { showKnight } from './showKnight';
import { isSame, TowerFight } from './TowerFight';

/** Seconds without an answer after which a request counts as lost. */
const ANSWER_TIMEOUT = 5;
/** Seconds for which everybody sees how the fight ends. */
const FALL = 0.9;
/** Offset from a rider's hooves to the tip of his lance. */
const LANCE: Point = { x: 70, y: 56 };

const { KNIGHT_TOWER_COUNT_DOWN } = CountdownKey;

/** The knights of a team ride over three bridges, strike the boss, and come back. */
export class KnightTowerFightView extends UIView {
  /** The knights by their slots, and the signs, beginnings and ends of the bridges. */
  _attackerAry = refs(KnightTowerPlayer);
  _signs = refs(Node);
  _starts = refs(Node);
  _ends = refs(Node);
  _marks = refs(StrikeMark);
  /** The signs of the free strikes. */
  _strikes = refs(Node);

  private _countDown = ref(FightClock, 'count_down_ui');
  private _tower = ref(GuardedTower, 'tower');
  private _bloodBar = ref(KnightTowerFightBloodBar, 'blood_ui');
  private _resultUI = ref(KnightTowerFightResult, 'result_ui');
  private _reportList = ref(KnihgtTowerFightReportList, 'report_panel/report_list');
  private _ring = ref(Node, 'ring');
  private _attackText = ref(RichText, 'atk_txt');
  private _filterReport = ref(Toggle, 'report_panel/filter_report');

  /**
   * Holds the knights in the order of their slots, so knights[2] belongs to the figure with index
   * 2.
   */
  private readonly _fight = new TowerFight();
  private _bridges: readonly Bridge[] = [];
  /** The player's own knight. */
  private _own: KnightTowerPlayer | null = null;
  private _isReconnect = false;
  /** Last question about a strike for gold. */
  private _question = '';
  /**
   * Set by the first result and never taken back. Timers and messages can still come in
   * afterwards, so their handlers look at it first.
   */
  private _isOver = false;
  private _bossRow: KnightBossRow | null = null;
  private _hiddenAt = 0;

  override init(isReconnect = false): void {
    this._isReconnect = isReconnect;
  }

  // Life cycle

  override onLoad(): void {
    super.onLoad();
    playMusicIn(this, 'zhandou');
    // Sign, start and end of a bridge share one index, so the three lists must have the same
    // order. The callback passes that index, counted from 0.
    this._bridges = this._signs.map(
      (sign, index) =>
        new Bridge(sign, this._starts[index], this._ends[index], () => this._onEffectTouch(index)),
    );
    for (const [slot, figure] of this._attackerAry.entries()) {
      // The slot is also the tag of the figure's tweens and chooses a bridge in _showStrike.
      // Figures stay hidden until a list of moves fills their slot.
      figure.index = slot;
      figure.node.active = false;
    }
    // The listeners are in place before start sends its first request, so no answer goes unheard.
    this.on(EventEnum.RELOGIN_SUCCESS, this._onReloginSuccess);
    this.on(EventEnum.KNIGHT_TOWER_TEAM_INFO, this._onTeamInfo);
    this.on(EventEnum.KNIGHT_TOWER_PLAYER_INFO, this._showWhoIsAway);
    this.hear(Protocol.S_2_C_KNIGHT_TOWER_RESULT, this._onKnightTowerResult);
    this.hear(Protocol.S_2_C_KNIGHT_TOWER_PLAYER_MOVE, this._onKnightTowerPlayerMove);
    this.hear(Protocol.S_2_C_KNIGHT_TOWER_PLAYER_ATTACK, this._onKnightTowerPlayerAttack);
    this.hear(Protocol.S_2_C_KNIGHT_TOWER_TEAM_RECONNECT, this._onTeamReconnect);
  }

  override start(): void {
    super.start();
    const { teamNumInfo, isBattle } = Account.get().role.knightTower;
    this._bossRow = StaticData.instance.knightTower.getBossById(teamNumInfo?.ident ?? 0);
    if (this._bossRow) {
      this._tower.show(this._bossRow);
    }
    this.on(EventEnum.CD_TIME_UPDATE, this._onCDTimeUpdate);
    // A fight that is already running is only asked for its present state; a start is sent just
    // for a new one.
    if (this._isReconnect || isBattle) {
      this._ask();
      this.updateView();
      return;
    }
    Connection.get().send(Protocol.C_2_S_KNIGHT_TOWER_TEAM_START);
    // updateView clears all timers of the view, so it has to run before the timeout below is set.
    // The other way round, a start without an answer would never be noticed.
    this.updateView();
    this.scheduleOnce(() => this._checkStart(), ANSWER_TIMEOUT);
    // Kept in constants because off must get the same functions as on; new arrow functions would
    // not match, and the old ones would outlive the view.
    const [onHide, onShow] = [() => this._onHide(), () => this._onShow()];
    visibility.on('hidden', onHide);
    visibility.on('shown', onShow);
    this.atEnd(() => {
      visibility.off('hidden', onHide);
      visibility.off('shown', onShow);
    });
  }

  /** The ring on the ground goes where the player's own knight goes. */
  override update(seconds: number): void {
    super.update(seconds);
    const knight = this._own?.node;
    this._ring.active = knight?.active ?? false;
    if (knight) {
      this._ring.setPosition(knight.x, knight.y);
    }
  }

  override updateView(): void {
    this.unscheduleAll();
    const { downTime, fightNum } = Account.get().role.knightTower;
    CDManager.instance.updateCD(KNIGHT_TOWER_COUNT_DOWN, downTime);
    this._showStrikesLeft(fightNum);
  }

  /** The outcome may have been lost on its way. */
  private _awaitResult(): void {
    if (!this._isOver) {
      this._ask();
    }
  }

  /** Asks how the fight stands, and who rides. */
  private _ask(): void {
    Connection.get().send(Protocol.C_2_S_KNIGHT_TOWER_TEAM_PLAYER_INFO);
  }

  /** The team may have gone while its leader called it, or the call has not been heard. */
  private _checkStart(): void {
    if (!Account.get().role.knightTower.isBattle && !this._isOver) {
      warn('kingtower.start.failed');
      this._backToTeam();
    }
  }

  private _onTeamInfo(): void {
    const { isBattle, selfTeamId } = Account.get().role.knightTower;
    // Only a team that goes apart before the battle closes the view. Once isBattle or _isOver is
    // set, a team id of -1 changes nothing here.
    if (!isBattle && !this._isOver && selfTeamId === -1) {
      warn('dialog.af.dismiss');
      this._backToTeam();
    }
  }

  private _backToTeam(): void {
    // With the tower view still there, closing this view is enough to get back to it.
    if (UIManager.instance.getView(ViewModule.KNIGHT_TOWER_VIEW)) {
      this.disposeSelf();
    } else {
      leaveTower(this);
    }
  }

  /** Clears the rides that were lost with the link; the server sends them again. */
  private _onReloginSuccess(): void {
    this._fight.forgetRides();
    for (const { figure } of this._figures()) {
      // goHome also stops the tween of the ride, so its arrival can no longer send a blow for a
      // ride that has been forgotten.
      figure.goHome();
    }
    if (Account.get().role.knightTower.isBattle) {
      this._ask();
    } else if (!this._isOver) {
      Connection.get().send(Protocol.C_2_S_KNIGHT_TOWER_TEAM_START);
    }
  }

  private _onHide(): void {
    this._hiddenAt = Date.now();
  }

  /** The others have gone on riding meanwhile. */
  private _onShow(): void {
    // The timeout is in seconds, the dates in milliseconds: after 4 seconds away nothing happens,
    // after 6 the state is asked for.
    if (Date.now() - this._hiddenAt > ANSWER_TIMEOUT * 1000) {
      this._awaitResult();
    }
  }

  _onClose(): void {
    leaveTower(this);
  }

  // The clock and the strikes

  private _onCDTimeUpdate(): void {
    if (this._isOver) {
      return;
    }
    const left = CDManager.instance.getCDTime(KNIGHT_TOWER_COUNT_DOWN);
    this._countDown.show(left);
    // Time running out does not end the fight here; only the server's result does. While the clock
    // stays at 0, each update asks again.
    if (left === 0) {
      this._awaitResult();
    }
    this._showRides();
  }

  private _showStrikesLeft(fightNum: number): void {
    // Strikes for gold raise fightNum above FREE_STRIKES, and the number left must not fall below
    // 0.
    const left = Math.max(0, FREE_STRIKES - fightNum);
    this._attackText.text = markedText('kingtower.atk.num', left);
    for (const [index, { opacity }] of this._strikes.entries()) {
      // With 2 strikes left, the signs 0 and 1 are opaque and the others go to 70. Signs that
      // already look right get no tween.
      const shown = index < left ? 255 : 70;
      if (opacity !== shown) {
        tween(this._strikes[index]).to(0.3, { opacity: shown }).start();
      }
    }
  }

  /** Bridges on which somebody rides shine. */
  private _showRides(): void {
    for (const [index, bridge] of this._bridges.entries()) {
      bridge.isRidden = this._fight.isRidden(index + 1);
    }
  }

  // The player's strikes

  private _onEffectTouch(channel: number): void {
    // Takes the index of a bridge from 0. The checks go in order: the player must be among the
    // knights, a strike under way swallows the tap, and with the free strikes used up gold is
    // asked for before he rides.
    if (this._isOver) {
      return;
    }
    const { knightTower } = Account.get().role;
    if (!this._fight.knights.some(({ server_id, name }) => knightTower.isSelf(server_id, name))) {
      warn('milleniumprison.hasbeeninattack');
    } else if (this._fight.isStrikeUnderWay) {
      return;
    } else if (knightTower.fightNum >= FREE_STRIKES) {
      this._goldRelive(channel);
    } else {
      this._rideOut(channel);
    }
  }

  private _goldRelive(channel: number): void {
    // The number of the strike is fixed when the question is put, so that the answer can be
    // checked against it.
    const strike = Account.get().role.knightTower.fightNum + 1;
    const cost = priceOfStrike(strike);
    const option = new MessageBoxOption(
      getText('milleniumprison.costmoney1') + cost + getText('milleniumprison.costmoney2'),
    );
    option.cost = cost;
    option.success = () => this._onCostCallback(channel, strike);
    // The content serves as the key by which _dropQuestion finds the box again.
    this._question = option.content;
    MessageBox.Show(option);
  }

  /** Sends the knight for gold, unless that strike is made already or the fight is over by now. */
  private _onCostCallback(channel: number, strike: number): void {
    // Asked at fightNum 3, the question is about strike 4. If fightNum has become 4 by the time of
    // the answer, 4 is compared with 5 and no second ride is requested.
    const isNext = strike === Account.get().role.knightTower.fightNum + 1;
    if (isNext && !this._isOver && !this._fight.isStrikeUnderWay) {
      this._rideOut(channel);
    }
  }

  private _rideOut(channel: number): void {
    // Marks the strike as under way before the request leaves, so that further taps are ignored
    // until the answer or the timeout.
    this._fight.awaitStrike(ANSWER_TIMEOUT);
    void AudioMgr.instance.playSfx('39-Move');
    this._bridges[channel].jump();
    ask(
      Protocol.C_2_S_KNIGHT_TOWER_TEAM_PLAYER_MOVE,
      { channel: channel + 1 },
      Protocol.S_2_C_KNIGHT_TOWER_PLAYER_MOVE,
    );
  }

  // The knights

  /** Every knight who is seen. */
  private _figures(): { figure: KnightTowerPlayer; member: KnightMoveInfo }[] {
    return this._attackerAry.flatMap((figure) =>
      figure.moveInfo ? [{ figure, member: figure.moveInfo }] : [],
    );
  }

  private _onKnightTowerPlayerMove({
    knight_move_info_ary,
  }: Answers['S_2_C_KNIGHT_TOWER_PLAYER_MOVE']): void {
    if (!this._isOver) {
      // Whether the list of knights is still empty has to be read before takeMoves, which may fill
      // it.
      Account.get().role.knightTower.noteRides(this._fight.knights.length === 0);
    }
    this._fight.takeMoves(knight_move_info_ary);
    if (!this._isOver) {
      this._refershFightPos();
      this._refershFightWalk();
      this._checkRefusal(knight_move_info_ary);
    }
  }

  /** Frees the signs when the server has refused the player's ride. */
  private _checkRefusal(moves: readonly KnightMoveInfo[]): void {
    // Runs after _refershFightWalk, which has put an accepted ride into WALK. If the player's
    // figure is still idle and his move has channel 0, he has not been let go.
    const own = this._own?.state === ActionEnum.IDLE ? this._own.moveInfo : null;
    if (own && moves.some((move) => move.channel === 0 && isSame(move, own))) {
      this._fight.endStrike();
    }
  }

  /** Brings the knights in line with the fight, but for those in the middle of a blow: the answer brings them home. */
  private _refershFightPos(): void {
    for (const [slot, figure] of this._attackerAry.entries()) {
      const member = this._fight.knights[slot];
      figure.node.active = member !== undefined;
      if (!member) {
        continue;
      }
      // Compares the objects themselves: another object in the slot means that the figure gets new
      // data and starts from its place.
      if (figure.moveInfo !== member) {
        figure.moveInfo = member;
        // isOwn reads the figure's moveInfo, so this must come after the assignment.
        this._own = figure.isOwn ? figure : this._own;
        figure.standAtHome();
      } else if (member.channel === 0 && figure.state !== ActionEnum.IDLE && !figure.isActing) {
        figure.goHome();
      }
      showKnight(figure);
    }
    this._showWhoIsAway();
  }

  private _refershFightWalk(): void {
    for (const { figure, member } of this._figures()) {
      // A knight on his way only has his animation continued. His state is not IDLE, so the next
      // check skips him and he does not start over.
      if (figure.state === ActionEnum.WALK) {
        figure.checkWalk();
      }
      if (member.channel === 0 || figure.state !== ActionEnum.IDLE) {
        continue;
      }
      this._fight.setOut(member);
      // Channel 2 is the bridge with index 1; channel 0 has been sorted out above.
      const { start, end } = this._bridges[member.channel - 1];
      // play stops the figure's tagged tweens, so it must come before walk; afterwards it would
      // cancel the ride just begun.
      figure.play(ActionEnum.WALK);
      figure.standAt(start);
      figure.walk(end, () => this._onAttack(figure));
      if (figure.isOwn) {
        // Replaces the short wait for the server's consent: now the whole ride and the answer to
        // the blow have to fit in.
        this._fight.awaitStrike(RIDE_SECONDS + ANSWER_TIMEOUT);
        inform('milleniumprison.joinattackbosssuccess');
      }
    }
    this._showRides();
  }

  private _showWhoIsAway(): void {
    const { knightTower } = Account.get().role;
    for (const { figure, member } of this._figures()) {
      figure.isAway = knightTower.isAway(member.server_id, member.name);
    }
  }

  private _onAttack(figure: KnightTowerPlayer): void {
    if (figure.moveInfo) {
      this._attackCallback(figure.moveInfo);
    }
  }

  private _attackCallback(member: KnightMoveInfo): void {
    const { knightTower } = Account.get().role;
    // The ride is used up on arrival; otherwise the next list of moves could send him over the
    // bridge again.
    member.channel = 0;
    if (knightTower.isSelf(member.server_id, member.name)) {
      // Counted on arrival, not with the answer, because _endOwnStrike decides by the new number.
      // For the other knights nothing is counted or sent.
      knightTower.fightNum++;
      void AudioMgr.instance.playSfx('33-Attack1');
      Connection.get().send(Protocol.C_2_S_KNIGHT_TOWER_TEAM_ATTACK);
    }
  }

  // Results of a strike

  private _onKnightTowerPlayerAttack(strike: Answers['S_2_C_KNIGHT_TOWER_PLAYER_ATTACK']): void {
    const { name, server_id, boss_soldier_num } = strike;
    const loss = this._fight.takeStrike(strike, boss_soldier_num);
    // The bar takes the boss's total losses, the mark and the report take what takeStrike returns.
    // It must be updated before isEmpty is read below.
    this._bloodBar.updateBlood(boss_soldier_num);
    const striker = this._figures().find(({ member }) => isSame(member, strike));
    if (striker) {
      striker.member.channel = 0;
      // _showStrike places the mark by the figure's state, so it comes before goHome or play
      // changes that state.
      this._showStrike(striker.figure, loss);
    }
    if (this._bloodBar.isEmpty) {
      this._tower.fall();
      // If the result is not in five seconds after the fall, it is asked for.
      this.scheduleOnce(() => this._awaitResult(), ANSWER_TIMEOUT);
    } else if (Account.get().role.knightTower.isSelf(server_id, name)) {
      this._endOwnStrike(striker?.figure, strike);
    } else {
      striker?.figure.goHome();
    }
    this._addReport(strike, loss);
  }

  /** Shows what a strike has cost. A knight who was not seen riding has come over one of the bridges, too. */
  private _showStrike({ node, state, index }: KnightTowerPlayer, loss: number): void {
    // The index wraps around the bridges: with three of them, slot 4 belongs to bridge 1. A knight
    // in the middle of his blow has the mark at his own position instead.
    const { end } = this._bridges[index % this._bridges.length];
    const { x, y } = state === ActionEnum.ATTACK ? node : end;
    const [mark] = this._marks;
    // The one that has been seen longest shows the next strike.
    this._marks.push(...this._marks.splice(0, 1));
    mark.show({ x: x + LANCE.x, y: y + LANCE.y }, loss);
    this._tower.hit();
  }

  private _endOwnStrike(
    striker: KnightTowerPlayer | undefined,
    { report_id, main_server_id }: Answers['S_2_C_KNIGHT_TOWER_PLAYER_ATTACK'],
  ): void {
    const { battle, knightTower } = Account.get().role;
    // The strike just made is already counted. The last free one therefore makes fightNum equal to
    // FREE_STRIKES, and the knight falls instead of going home.
    if (knightTower.fightNum < FREE_STRIKES) {
      striker?.goHome();
    } else {
      striker?.play(ActionEnum.DEAD, () => this._deadCallback(striker));
    }
    this._showStrikesLeft(knightTower.fightNum);
    this._fight.endStrike();
    // With the box checked, the battle opens at once, without a tap on the report.
    if (this._filterReport.isChecked) {
      battle.showBattle(report_id, PeerList.get().getPeerServerUrl(main_server_id));
    }
  }

  private _addReport(
    { name, report_id, main_server_id }: Answers['S_2_C_KNIGHT_TOWER_PLAYER_ATTACK'],
    loss: number,
  ): void {
    if (this._bossRow) {
      const line = markedText('kingtower.new.report', plainText(name), this._bossRow.name, loss);
      this._reportList.setReportItem(line, report_id, main_server_id);
    }
  }

  /** Handles an exhausted knight, whom gold can restore. */
  private _deadCallback(figure: KnightTowerPlayer): void {
    const { moveInfo: member } = figure;
    // Hidden until the next list of moves, which shows him again if his slot is still taken.
    figure.node.active = false;
    figure.standAtHome();
    // Only idle figures are sent out, so without this he could not ride again.
    figure.state = ActionEnum.IDLE;
    if (!member) {
      return;
    }
    const { channel } = member;
    member.channel = 0;
    member.time = 0;
    const isOwn = Account.get().role.knightTower.isSelf(member.server_id, member.name);
    // The offer goes only to the player himself, and only with another knight in the fight. A
    // player who is alone can still tap a bridge, which asks as well.
    if (isOwn && !this._isOver && this._fight.knights.length > 1) {
      this._goldRelive(channel);
    }
  }

  // The end

  private _onTeamReconnect({
    cur_boss_soldier_num,
  }: Answers['S_2_C_KNIGHT_TOWER_TEAM_RECONNECT']): void {
    this._fight.resume(cur_boss_soldier_num);
    // The bar keeps the number even if it does not know the boss's strength yet, and draws it
    // later.
    this._bloodBar.updateBlood(cur_boss_soldier_num);
  }

  private _onKnightTowerResult({ state, reward_ary }: Answers['S_2_C_KNIGHT_TOWER_RESULT']): void {
    if (this._isOver) {
      return;
    }
    // Set before everything else, so that a second result is ignored and no second panel is
    // scheduled.
    this._isOver = true;
    CDManager.instance.removeCD(KNIGHT_TOWER_COUNT_DOWN);
    this._dropQuestion();
    for (const { figure } of this._figures()) {
      // Stops the tween as well, so nobody arrives and strikes after the end.
      figure.stopWalk();
    }
    // The strikers are read when the panel opens, so a strike that comes in during the 0.9 seconds
    // still counts in the list.
    const show = () => this._resultUI.show(state, this._bossRow, reward_ary, this._fight.strikers);
    this.scheduleOnce(show, FALL);
  }

  private _dropQuestion(): void {
    if (this._question) {
      // The player may have answered by now, so there may be no box to close.
      UIManager.instance.getView(ViewModule.MESSAGE_BOX_VIEW, this._question)?.disposeSelf();
    }
  }
}
