/*
 * Runs the window of one cup, from entering it to daring, signing up, collecting rewards and
 * watching fights. The account holds the cup's state; when its update event arrives, _redraw
 * compares the stage with the one last drawn and swaps the panel of seats for the bracket, or
 * back, when needed. The panels and the betting part get this window through init and use its kind
 * of cup and its line of tips. Requests go out from here, but the answer to a dare is handled by
 * the panel of seats.
 */
import { Account } from '@/cache/account/Account';
import { EMPTY_REPORT } from '@/cache/challenge/Challenge';
import { CDManager } from '@/cache/role/CDManager';
import { VexaPath } from '@/config/VexaPath';
import { ask } from '@/core/common/ask';
import { CommonHeadView } from '@/core/common/CommonHeadView';
import { fillInTurns } from '@/core/common/fillInTurns';
import { pop } from '@/core/common/pop';
import { UIView } from '@/core/common/UIView';
import { ChallengeTypeEnum, ChallengeTopTypeEnum as Stage } from '@/core/enum/ChallengeEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import {
  addCopy,
  Button,
  instantiate,
  Label,
  Node,
  prefabRef,
  RichText,
  ref,
  ScrollView,
  Sprite,
  withCommas,
} from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { ChallengeBattleItem } from '@/network/protocol/ProtocolChallengeCup';
import { showAsyncImage } from '@/utils/asyncPictures';
import { CCUtil } from '@/utils/CCUtil';
import { getText } from '@/utils/getText';
import { warn } from '@/utils/warn';
import { ChallengeBattleRowView } from './ChallengeBattleRowView';
import { ChallengeBattleView } from './ChallengeBattleView';
import { DARE_CLOCK } from './ChallengeFightView';
import type { ChallengePlayerView } from './ChallengePlayerView';
import { CupBets } from './CupBets';
import { CupGeneral } from './CupGeneral';
import { CupHeader } from './CupHeader';
import { showTip } from './showTip';
import { areSeatsShown, gradeOf } from './stages';

const { CHALLENGE_CUP, CHALLENGE_NATION } = ChallengeTypeEnum;
const PICTURES = `${VexaPath.UI}challenge/`;
const ROWS_IN_VIEW = 3;
/** Asks for all fights. */
const ALL_BATTLES = 255;
/** Possible contents of a reward, and the texts of their units. */
const UNITS = [
  ['money', 'dialog.challenge.text30'],
  ['geste', 'dialog.challenge.text31'],
  ['gold', 'dialog.challenge.text29'],
  ['credit', 'dialog.challenge.text41'],
] as const;

/** A challenge cup: its stage, the seats or the bracket, and what the player can do in it. */
export class ChallengeView extends UIView {
  /** Kind of the shown cup. */
  cupType = CHALLENGE_CUP;

  _seatsPrefab = prefabRef();
  _bracketPrefab = prefabRef();
  _rowPrefab = prefabRef();
  _battlesPrefab = prefabRef();
  _explainPrefab = prefabRef();

  private _head = ref(CommonHeadView, 'common_head_ui');
  private _header = ref(CupHeader, 'header');
  private _general = ref(CupGeneral, 'general');
  private _myName = ref(Label, 'my/name');
  private _myTimes = ref(Label, 'my/times');
  private _championName = ref(Label, 'champion/name');
  private _championTimes = ref(Label, 'champion/times');
  private _signIn = ref(Button, 'btns/sign_in');
  private _status = ref(Sprite, 'status');
  private _bets = ref(CupBets, 'bets');
  private _rewardsText = ref(Label, 'rewards_text');
  private _count = ref(Label, 'challenge_count');
  private _battles = ref(ScrollView, 'battles');
  private _body = ref(Node, 'body');
  private _tips = ref(RichText, 'line/tips');

  /**
   * The stage last drawn, not the current one, which is in the account. The difference between
   * them tells _redraw that a new stage has begun.
   */
  private _stage = Stage.NONE;
  /**
   * Null until the first _redraw; the window has no panel before that.
   */
  private _panel: Node | null = null;
  private _dareTarget: ChallengePlayerView | null = null;

  get challengeType(): ChallengeTypeEnum {
    return this.cupType;
  }

  /**
   * A line shared by the dare countdown in the seats and the betting countdown in CupBets; whoever
   * writes last is seen.
   */
  get tips(): RichText {
    return this._tips;
  }

  /** Selects the seat to challenge. */
  set currentChallengePlayer(player: ChallengePlayerView | null) {
    this._dareTarget = player;
  }

  private get _isNation(): boolean {
    return this.cupType === CHALLENGE_NATION;
  }

  override onLoad(): void {
    super.onLoad();
    // The account is told which cup is open before anything is requested.
    Account.get().role.challenge.currentChallengeType = this.cupType;
    showTip(this._tips, '');
    this._general.init(this.node);
    this._bets.init(this);
    // The handlers are set up before _request, so that no answer can arrive unheard.
    this.hear(Protocol.S_2_C_GET_CHALLENGECUP_REWARD, this._onReward);
    this.hear(Protocol.S_2_C_CHALLENGE_COUNT, this._onCount);
    this.on(EventEnum.CHALLENGE_UPDATE_TIME, this._redraw);
    this.on(EventEnum.ON_CHALLENGE_TOP64_LOAD_SUCCESS, this.showBtnStatus);
    this.on(EventEnum.ON_CHALLENGE_BATTLE_PLAYING, this._play);
    this.on(EventEnum.ON_CHALLENGE_BATTLE_LOAD_SUCCESS, this._showBattles);
    this._request();
  }

  override start(): void {
    super.start();
    this._head.resTypeAry = [REWARD_GOODS_TYPE.COIN, REWARD_GOODS_TYPE.GOLD];
    this._head.closeBtn.on('click', this.disposeSelf, this);
  }

  private _request(): void {
    this._enter();
    this.watch(Protocol.C_2_S_LOAD_CUP_BATTLE, {
      cup_type: this.cupType,
      need_battle_serial: ALL_BATTLES,
    });
  }

  private _enter(): void {
    this.watch(Protocol.C_2_S_ENTER_CHALLENGE_CUP, { cup_type: this.cupType });
  }

  // The state of the cup

  private _redraw(): void {
    const { challengeCCType: stage } = Account.get().role.challenge;
    // Leaving the last stage asks for the cup again. This happens once per end, because _stage is
    // set to NONE just below; a window opened while no cup runs starts at NONE and does not ask
    // twice.
    if (stage === Stage.NONE && this._stage !== stage) {
      // News of the end do not name the champion.
      this._enter();
    }
    // Must be worked out before _stage takes the new value.
    const isNew = stage !== this._stage;
    this._stage = stage;
    this._rewardsText.text = '';
    // The line is cleared before _bets.show, which may write the betting time into it at once. The
    // other way round, that time would be missing until the next tick.
    showTip(this._tips, '');
    this._showStage();
    this._bets.show();
    // The check for a panel covers the first draw with no cup running: the stage then equals the
    // starting value and would not count as new.
    if (isNew || !this._panel) {
      this._bets.forget();
      this._showBody();
    }
    this._showHonours();
    if (stage === Stage.TOP_64) {
      // A new cup starts with an empty list of fights.
      this._showBattles();
    }
  }

  private _showStage(): void {
    // The count stays hidden until the server sends a new one during the application time.
    this._count.node.active = false;
    // The header gets this same method as its callback, so the button and the picture are brought
    // up to date along with it.
    this._header.show(this.cupType, () => this._showStage());
    this.showBtnStatus();
  }

  /** Shows the panel of the stage; the choice of a player goes with the former one. */
  private _showBody(): void {
    this._dareTarget = null;
    this._panel?.destroy();
    const { challengeCCType } = Account.get().role.challenge;
    const panel = instantiate(
      areSeatsShown(challengeCCType) ? this._seatsPrefab : this._bracketPrefab,
    );
    // The panel gets its window before it enters the tree, because adding it runs onLoad, where
    // the panel of seats already reads the window to make its request.
    panel.getComponent(UIView)?.init(this);
    this._body.addChild(panel);
    this._panel = panel;
  }

  private _showHonours(): void {
    const { accName, challenge } = Account.get().role;
    // The defaults stand in for fields the data does not have yet, so the honours can be drawn
    // before the cup has been loaded.
    const { best_grade = Stage.NONE, champion = '', champion_count = 0 } = challenge.challengeData;
    this._myName.text = accName;
    this._myTimes.text = gradeOf(best_grade);
    this._championName.text = champion || getText('cup.champion.none');
    // The number of titles only makes sense next to a name, so it is left blank without a
    // champion.
    this._championTimes.text = champion ? champion_count + getText('dialog.challenge.text4') : '';
  }

  // A seat

  /** Once the seats are fixed, the fights tell who is left. */
  private _onCount({ cup_type, challenge_count }: Answers['S_2_C_CHALLENGE_COUNT']): void {
    // Counts for the other kind of cup arrive through the same message and are ignored.
    if (cup_type === this.cupType) {
      this._count.node.active = Account.get().role.challenge.isChallengeApplyTime;
      this._count.text = getText('cup.count', challenge_count);
    }
  }

  /** Either the button or a picture says how the player stands. */
  showBtnStatus(): void {
    const { challengeCCType: stage, applyTime } = Account.get().role.challenge;
    // With no cup running the button stays clickable, so that onSignIn can explain why nothing can
    // be done. In TOP_64 it works only while application time is left.
    const isOpen = stage === Stage.NONE || (stage === Stage.TOP_64 && applyTime > 0);
    const picture = this._statusPicture;
    this._signIn.node.active = picture === '';
    this._signIn.interactable = isOpen;
    this._status.node.active = picture !== '';
    if (picture) {
      showAsyncImage(this._status, PICTURES + picture);
    } else {
      const isDare = stage === Stage.TOP_64 && !this._isNation;
      CCUtil.btnName(
        this._signIn,
        getText(isDare ? 'challenge.new.text14' : 'challenge.new.text13'),
      );
    }
  }

  /**
   * An empty result means that the button is shown instead. The order of the checks matters: the
   * application time comes before the question whether the player has joined. Once it is over, a
   * player who joined without signing up gets ui_d_1083 in TOP_64, but ui_d_1084 in later stages.
   */
  private get _statusPicture(): string {
    const { challenge } = Account.get().role;
    const { challengeCCType: stage, isSignUp, isJoinChallenge } = challenge;
    if (stage === Stage.NONE) {
      return '';
    }
    if (challenge.isChallengeApplyTime) {
      return isSignUp ? 'ui_d_1081' : '';
    }
    if (isJoinChallenge && (isSignUp || stage === Stage.TOP_64)) {
      return 'ui_d_1083';
    }
    return isSignUp ? 'ui_d_1078' : 'ui_d_1084';
  }

  /**
   * The one button does two things. In the nation cup it signs the player up at once; in the other
   * it dares the holder of the chosen seat. A player who has already signed up or joined sends
   * nothing.
   */
  onSignIn(): void {
    const { challenge } = Account.get().role;
    const isOpen = challenge.challengeCCType === Stage.TOP_64;
    if (this._isNation) {
      if (isOpen && !challenge.isSignUp) {
        ask(
          Protocol.C_2_S_JOIN_CHALLENGE_CUP,
          { cup_type: CHALLENGE_NATION },
          Protocol.S_2_C_JOIN_CHALLENGE_CUP,
        );
      }
    } else if (challenge.challengeCCType === Stage.NONE) {
      warn('dialog.challenge.error1');
    } else if (isOpen && !challenge.isJoinChallenge) {
      this._challengeTarget();
    }
  }

  private _challengeTarget(): void {
    // Reads the same clock that the panel of seats sets from the server's answer. It is checked
    // before the target, so during the rest the warning is about the time, even with no seat
    // chosen.
    if (CDManager.instance.getCDTime(DARE_CLOCK) > 0) {
      warn('dialog.challenge.error2');
    } else if (this._dareTarget) {
      const { pos } = this._dareTarget;
      // The seat is noted in the account before the request goes out, so it is there by the time
      // the answer arrives.
      Account.get().role.challenge.darePos = pos;
      ask(
        Protocol.C_2_S_DARE_CHALLENGER,
        { cup_type: CHALLENGE_CUP, pos },
        Protocol.S_2_C_DARE_CHALLENGER,
      );
    } else {
      warn('cup.dare.none');
    }
  }

  // Rewards of bets

  onGetReward(): void {
    const { challengeCCType } = Account.get().role.challenge;
    // Rewards can only be fetched in these two stages; in all others the player gets a warning and
    // nothing is sent. The answer goes to _onReward.
    if (challengeCCType === Stage.TOP_4 || challengeCCType === Stage.TOP_2) {
      ask(
        Protocol.C_2_S_GET_CHALLENGECUP_REWARD,
        { cup_type: CHALLENGE_CUP },
        Protocol.S_2_C_GET_CHALLENGECUP_REWARD,
      );
    } else {
      warn('cup.reward.none');
    }
  }

  private _onReward(reward: Answers['S_2_C_GET_CHALLENGECUP_REWARD']): void {
    // Only amounts above 0 are listed, in the order of UNITS. With money 1200, geste 0, gold 5 and
    // credit 0, two parts remain, money and then gold, each followed by its unit.
    const parts = UNITS.filter(([field]) => reward[field] > 0).map(
      ([field, unit]) => withCommas(reward[field]) + getText(unit),
    );
    this._rewardsText.text = getText('dialog.challenge.text40') + parts.join(' ');
    if (parts.length > 0) {
      pop(this._rewardsText.node);
    } else {
      warn('cup.reward.none');
    }
  }

  // Fights

  private _showBattles(): void {
    const { content } = this._battles;
    // The loop runs over a copy, so that destroying rows cannot disturb it.
    for (const row of [...(content?.children ?? [])]) {
      row.destroy();
    }
    // The last ones are seen first: the others come above them.
    const fights = [...Account.get().role.challenge.battle.entries()].reverse();
    // Each fight keeps the index it had before the reversal: five fights come as 4, 3, 2, 1, 0,
    // yet the row of the first one still gets 0 for its place and number.
    fillInTurns(this, fights, ROWS_IN_VIEW, ([index, fight]) => {
      const row = instantiate(this._rowPrefab);
      content?.addChild(row, index);
      row.getComponent(ChallengeBattleRowView)?.init(index, fight, this._isNation);
      // Repeated after each row, because every added row makes the content longer and the newest
      // fight should stay in view.
      this._battles.scrollToBottom();
    });
  }

  /**
   * A fight without a report cannot be shown and is skipped. Reports of the nation cup are played
   * through the account's battle data, those of the other cup in the arena window.
   */
  private _play({ general_report_id: reportId }: ChallengeBattleItem): void {
    if (reportId === EMPTY_REPORT) {
      return;
    }
    if (this._isNation) {
      Account.get().role.battle.showBattle(reportId);
    } else {
      // Hidden first, so that a fight still on show gives way to the new report.
      UIManager.instance.hide(ViewModule.ARENA_CHALLENGE_UI);
      UIManager.instance.open(ViewModule.ARENA_CHALLENGE_UI, reportId, this);
    }
  }

  // Other panels

  onBattles(): void {
    // The list needs this window to learn the kind of cup; the panel of rules below needs nothing
    // and is added as it is.
    addCopy(this.node, this._battlesPrefab, ChallengeBattleView).init(this);
  }

  onExplain(): void {
    this.node.addChild(instantiate(this._explainPrefab));
  }

  onChat(): void {
    UIManager.instance.open(ViewModule.CHAT_VIEW);
  }
}
