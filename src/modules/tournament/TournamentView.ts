/*
 * Keeps the tournament screen in step with the server. Answers arrive through the handlers
 * registered in onLoad, and the loaded state is kept as one object that later notices and results
 * alter in place. A match runs from onMatch through the server's result, two announcing effects
 * and a panel with both sides to the battle report. Meanwhile the start button stays disabled, and
 * that same flag holds back new logs so that they don't reveal the outcome. Panels are built on
 * demand from prefabs and stay for reuse.
 */
import { Account } from '@/cache/account/Account';
import { isPlayer } from '@/cache/account/isPlayer';
import { KeepAlive } from '@/cache/connection/KeepAlive';
import { ask } from '@/core/common/ask';
import { CommonHeadView } from '@/core/common/CommonHeadView';
import { fillInTurns } from '@/core/common/fillInTurns';
import { GeneralFigure } from '@/core/common/GeneralFigure';
import { pop } from '@/core/common/pop';
import { SingleEffectNode } from '@/core/common/SingleEffectNode';
import { EventEnum } from '@/core/enum/EventEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import {
  addCopy,
  Button,
  type Component,
  type ComponentType,
  instantiate,
  Label,
  Node,
  type PrefabElement,
  prefabRef,
  ref,
  WrapMode,
} from '@/engine';
import { figureOf } from '@/modules/competition/figures';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type {
  ProtocolTournamentLogs,
  ProtocolTournamentTournamentPlayer,
} from '@/network/protocol/ProtocolTournament';
import { canMatchAt } from '@/rules/tournament';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { inform } from '@/utils/inform';
import { MessageBox } from '@/utils/MessageBox';
import { warn } from '@/utils/warn';
import { TournamentBattleItemView } from './TournamentBattleItemView';
import { TournamentExplainView } from './TournamentExplainView';
import { TournamentMatchSuccessView } from './TournamentMatchSuccessView';
import { TournamentRewardView } from './TournamentRewardView';
import { TournamentStage } from './TournamentStage';

const RESOURCES = [REWARD_GOODS_TYPE.GOLD, REWARD_GOODS_TYPE.COIN];
/** The last answer of a match that was fought. */
const FOUGHT = 1;
const LOGS_IN_VIEW = 5;

/** Names of the effects by their index in `_effects`. */
const EFFECTS = ['QT_001_2', 'QT_001_1', 'QT182_3', 'QT182_4', 'QT182_5', 'QT182_6', 'QT182_5'];
/**
 * Each name takes the position of its effect in the list, so FOUND is 0 and RIGHT_FIRE is 6; both
 * lists must keep the same order. One effect name occurs twice because each header gets a node of
 * its own.
 */
const [FOUND, REVEALED, DEFENDS, ATTACKS, LEFT_FIRE, LIGHT, RIGHT_FIRE] = EFFECTS.keys();
/** Frames per second of the first one. */
const FOUND_SAMPLE = 40;
/** Seconds in which both sides are shown before they fight. */
const PRELUDE = 8;

/** The tournament: the player asks for a match, the server finds somebody of his strength and lets them fight. */
export class TournamentView extends TournamentStage {
  _logPrefab = prefabRef();
  _explainPrefab = prefabRef();
  _matchPrefab = prefabRef();
  _rewardPrefab = prefabRef();

  private _head = ref(CommonHeadView, 'common_head_ui');
  private _btnStart = ref(Button, 'match/start');
  private _logs = ref(Node, 'report/battle/view/content');
  private _noLogs = ref(Node, 'report/empty');
  private _ani = ref(Node, 'ani');
  private _matchTime = ref(Node, 'match_time');
  private _header = ref(Node, 'header');
  private _header2 = ref(Node, 'header_2');
  private _self = ref(GeneralFigure, 'fighters/self');
  private _rival = ref(GeneralFigure, 'fighters/rival');
  private _stranger = ref(Node, 'fighters/stranger');
  private _rivalPlate = ref(Node, 'fighters/plate');
  private _rivalName = ref(Label, 'fighters/plate/name');

  private _battleLogs: ProtocolTournamentLogs[] = [];
  private _battleReport = '';
  /** Logs have come that are not shown yet. */
  private _hasNewLogs = false;
  /**
   * Stays after the battle, since the stage and onRival still read the opponent from it; null
   * until the first match is fought.
   */
  private _battleInfo: Answers['S_2_C_TOURNAMENT_BATTLE_RESULT'] | null = null;
  /** A match has been asked for. */
  private _isWaiting = false;
  private _effects: SingleEffectNode[] = [];
  /**
   * The prefab is the key, so each prefab has at most one panel here.
   */
  private readonly _panels = new Map<PrefabElement, Node>();

  override onLoad(): void {
    super.onLoad();
    this._effects = EFFECTS.map(loadEffect);
    // Nobody can ask for a match until _onLoaded has brought the state.
    this._btnStart.interactable = false;
    const { imgType, imgId } = Account.get().role.master;
    this._self.show(figureOf({ imgType, imgID: imgId }));
    this.hear(Protocol.S_2_C_TOURNAMENT_LOAD, this._onLoaded);
    this.hear(Protocol.S_2_C_TOURNAMENT_DRAW_INTEGRAL_INFO, this._onDrawn);
    this.hear(Protocol.S_2_C_TOURNAMENT_LOAD_LOG, this._onLogs);
    // Success needs no step here, because onMatch has already locked the button and the result
    // follows in a message of its own.
    this.hear(Protocol.S_2_C_TOURNAMENT_ENTER_MATCH, ({ ret }) => {
      if (ret !== 0) {
        this._onNoMatch();
      }
    });
    this.hear(Protocol.S_2_C_TOURNAMENT_CANCEL_MATCH, this._onNoMatch);
    this.hear(Protocol.S_2_C_TOURNAMENT_BATTLE_RESULT, this._onBattleResult);
    this.hear(Protocol.S_2_C_TOURNAMENT_BATTLE_RESULT_NOTIFY, this._onNotice);
    this.hear(Protocol.S_2_C_TOURNAMENT_SAVE_FORMATION, this._onFormationSaved);
    this.on(EventEnum.PROTECT_REWARD_UPDATE, this._showProtection);
    this.watch(Protocol.C_2_S_TOURNAMENT_LOAD);
    this.watch(Protocol.C_2_S_BATTLE_PROTECT_INFO);
    this.watch(Protocol.C_2_S_TOURNAMENT_DRAW_INTEGRAL_INFO);
    this.watch(Protocol.C_2_S_TOURNAMENT_LOAD_LOG);
  }

  override start(): void {
    super.start();
    this._head.resTypeAry = RESOURCES;
    this._head.closeBtn.on('click', this.disposeSelf, this);
  }

  override onDestroy(): void {
    // An effect gets a parent only when it is first used, so those that were never played would
    // not go down with the view's own nodes.
    for (const effect of this._effects) {
      effect.destroy();
    }
    super.onDestroy();
  }

  private _onLoaded(info: Answers['S_2_C_TOURNAMENT_LOAD']): void {
    // An answer that comes while the view is not active in the scene is dropped whole: neither the
    // state nor the button changes.
    if (!this.node.activeInScene) {
      return;
    }
    this._tournamentInfo = info;
    // Has to precede _showNewLogs, which shows nothing while the button is disabled. Logs that
    // came before the state appear at this point.
    this._btnStart.interactable = true;
    this._showNewLogs();
    this._showInSteps(
      () => this._startIdleEffects(),
      () => this.checkCanDrawReward(),
    );
    this._renewRewards();
  }

  /** The reward window shares the state. */
  private _renewRewards(): void {
    // A window that was never opened has no entry and a closed one is inactive; both are left
    // alone, since onReward would open them.
    if (this._panels.get(this._rewardPrefab)?.active) {
      this.onReward();
    }
  }

  /** The reward window holds the same list. */
  private _onDrawn({ draw_index }: Answers['S_2_C_TOURNAMENT_DRAW_INTEGRAL_INFO']): void {
    // Replaces the contents but keeps the array: [2] becomes [199] in the same object. Assigning a
    // new array would leave the open window with the old one.
    this._integralDrawIndex.splice(0, Number.POSITIVE_INFINITY, ...draw_index);
    this.checkCanDrawReward();
    this._renewRewards();
  }

  private _startIdleEffects(): void {
    const hosts = [
      [LIGHT, this._matchTime],
      [LEFT_FIRE, this._header],
      [RIGHT_FIRE, this._header2],
    ] as const;
    for (const [index, host] of hosts) {
      const effect = this._effects[index];
      host.addChild(effect);
      // Replaces the Normal mode given in loadEffect, as these effects burn on for as long as the
      // screen is shown.
      effect.wrapMode = WrapMode.Loop;
      effect.sample = 8;
      effect.play();
    }
  }

  // A match

  onMatch(): void {
    const { _tournamentInfo: info } = this;
    if (!info) {
      return;
    }
    // The server's clock decides, cut to whole seconds. A start exactly one day ahead is accepted,
    // while one day and two seconds is still too early.
    if (!canMatchAt(Math.floor(KeepAlive.instance.serverUTCTime), info.start_time)) {
      inform('new.city.battle.help.text115');
      return;
    }
    // Set up before the request leaves, so the wait is already in place when the result arrives.
    // _onNoMatch ends it if there is no fight.
    Account.get().role.battle.awaitReport(PRELUDE);
    Connection.get().send(Protocol.C_2_S_TOURNAMENT_ENTER_MATCH, { formation_id: 0 });
    // Prevents a second request and also makes _showNewLogs hold back what comes in during the
    // match.
    this._btnStart.interactable = false;
    this._isWaiting = true;
  }

  /** The match that was asked for does not come. */
  private _onNoMatch(): void {
    // A refusal and a cancellation may both arrive for one request. The first clears the flag, so
    // the second neither warns again nor enables the button.
    if (!this._isWaiting) {
      return;
    }
    this._isWaiting = false;
    Account.get().role.battle.stopWaiting();
    this._btnStart.interactable = true;
    // Logs held back during the wait can come out now that the button is enabled.
    this._showNewLogs();
    warn('tournament.match.refused');
  }

  private _onBattleResult(result: Answers['S_2_C_TOURNAMENT_BATTLE_RESULT']): void {
    // Answers 0 and 1 lead on to the battle; 2, for example, is handled as a refusal.
    if (result.ret > FOUGHT) {
      this._onNoMatch();
      return;
    }
    // From here a late cancellation is ignored and can't enable the button in the middle of the
    // announcement.
    this._isWaiting = false;
    // Must be stored before isAtk is read in the next step, because isAtk looks for the attacker
    // in this field.
    this._battleInfo = result;
    this._takeRank(this.isAtk ? result.atk_player : result.def_player);
    // A result may also come without onMatch having run here, so the button is locked again for
    // the announcement.
    this._btnStart.interactable = false;
    this._announce(FOUND, this._playNextEffect);
  }

  /** Only the players of a match tell the rank that it has brought. */
  private _takeRank({ rank }: ProtocolTournamentTournamentPlayer): void {
    // Without a loaded state the rank is dropped.
    if (this._tournamentInfo) {
      this._tournamentInfo.rank = rank;
      this._showRankRewards();
    }
  }

  private _playNextEffect(): void {
    this._announce(REVEALED, this._showMatch);
  }

  private _announce(index: number, next: () => void): void {
    const effect = this._effects[index];
    this._ani.addChild(effect);
    effect.sample = FOUND_SAMPLE;
    // The next step is passed as a bare method, so it has to be called with this view as its
    // receiver.
    effect.finishCallBack = () => next.call(this);
    effect.play();
  }

  private get isAtk(): boolean {
    // Account and server must both match, as the same account number may exist on another server.
    // Before any battle the answer is false.
    const attacker = this._battleInfo?.atk_player;
    return !!attacker && isPlayer(attacker.acc_id, attacker.server_id);
  }

  private _showMatch(): void {
    const { _battleInfo: info } = this;
    if (!info) {
      return;
    }
    const panel = this._showPanel(this._matchPrefab, TournamentMatchSuccessView);
    const effect = this._effects[this.isAtk ? ATTACKS : DEFENDS];
    // Set before panel.init receives the effect, so the end can't be missed. The closure keeps the
    // report of this match even if the field is replaced meanwhile.
    effect.finishCallBack = () => {
      this._btnStart.interactable = true;
      panel.node.active = false;
      Account.get().role.battle.showBattle(info.report_id, info.report_address);
      this._showRival();
      // Calls _showLogs directly rather than _showNewLogs, so the list is rebuilt even if no new
      // logs have come.
      this._showLogs();
    };
    panel.init(effect, info.atk_player, info.def_player);
  }

  /** Shows the last opponent on the stage. */
  private _showRival(): void {
    // Before the first battle there is no opponent, and the stranger stays in his place.
    const { _opponent: opponent } = this;
    if (opponent) {
      this._stranger.active = false;
      this._rivalPlate.active = true;
      this._rivalName.text = opponent.name;
      this._rival.show(figureOf({ imgType: opponent.img_type, imgID: opponent.img_id }));
    }
  }

  private get _opponent(): ProtocolTournamentTournamentPlayer | undefined {
    // The side that isAtk does not give to the player: if he attacks, the defender, otherwise the
    // attacker.
    return this.isAtk ? this._battleInfo?.def_player : this._battleInfo?.atk_player;
  }

  onRival(): void {
    if (this._opponent) {
      UIManager.instance.open(ViewModule.TOURNAMENT_FORMATION_VIEW, this._opponent);
    }
  }

  private _onNotice(notice: Answers['S_2_C_TOURNAMENT_BATTLE_RESULT_NOTIFY']): void {
    // Comes before the check of the state, so the new logs are asked for even if the notice
    // arrives first.
    this.watch(Protocol.C_2_S_TOURNAMENT_LOAD_LOG);
    const { role } = Account.get();
    const { _tournamentInfo: info } = this;
    // The role exists without the tournament's state, so its credit is updated in either case.
    role.credit = notice.cur_credit;
    if (!info) {
      return;
    }
    info.cur_integral = notice.cur_integral;
    // The notice brings only the present number, so the peak is worked out here: 520 stays 520
    // after a notice of 210, and 530 would replace it.
    info.max_integral = Math.max(info.max_integral, notice.cur_integral);
    this._showIntegral();
    info.cur_credit = notice.cur_credit;
    this._showCredit();
    info.win_num = notice.win_num;
    info.battle_num = notice.battle_num;
    // Runs after the counts are written, because the light on the reward button and the open
    // window are judged by them.
    this.checkCanDrawReward();
    this._renewRewards();
  }

  // Former matches

  private _onLogs({ battles, report_address }: Answers['S_2_C_TOURNAMENT_LOAD_LOG']): void {
    // Newest first: timestamps 5 and 9 are listed as 9, 5. The sort reorders the answer's own
    // array.
    this._battleLogs = battles.sort((one, other) => other.timestamp - one.timestamp);
    this._battleReport = report_address;
    this._hasNewLogs = true;
    this._showNewLogs();
  }

  /** The result of a match is shown after it has been watched. */
  private _showNewLogs(): void {
    // If the button is disabled the flag stays set, and the logs wait for _onLoaded, _onNoMatch or
    // the end of the announcement.
    if (this._hasNewLogs && this._btnStart.interactable) {
      this._showLogs();
    }
  }

  private _showLogs(): void {
    this._hasNewLogs = false;
    const logs = this._battleLogs.filter(({ name }) => name !== '');
    this._logs.destroyChildren();
    // Judged after the filter, so a list whose entries are all left out counts as empty too.
    this._noLogs.active = logs.length === 0;
    fillInTurns(this, logs, LOGS_IN_VIEW, (log) => {
      addCopy(this._logs, this._logPrefab, TournamentBattleItemView).init(log, this._battleReport);
    });
  }

  // Formations

  onFirst(): void {
    this._askToSave(1, 'new.city.battle.help.text96');
  }

  onLast(): void {
    this._askToSave(0, 'new.city.battle.help.text97');
  }

  private _askToSave(is_attack: number, question: string): void {
    // The request is sent only from the message box's callback. Its answer reaches
    // _onFormationSaved through the handler from onLoad.
    MessageBox.Show(getText(question), '', () => {
      ask(
        Protocol.C_2_S_TOURNAMENT_SAVE_FORMATION,
        { is_attack },
        Protocol.S_2_C_TOURNAMENT_SAVE_FORMATION,
      );
    });
  }

  private _onFormationSaved({ ret }: Answers['S_2_C_TOURNAMENT_SAVE_FORMATION']): void {
    if (ret === 0) {
      inform('tournament.formation.saved');
      pop(this._self.node);
    } else {
      warn('tournament.formation.refused');
    }
  }

  // Other screens and panels

  onGeneral(): void {
    const group = StaticData.instance.mainCityDialogConfig.getMenuGroup(
      MOUDLE_TYPE.MOUDLE_GENERAL_GENERAL,
    );
    if (group) {
      const tab = MOUDLE_TYPE.MOUDLE_GENERAL_FORMATION;
      UIManager.instance.open(ViewModule.COMMON_VIEW, tab, group.menusId, this);
    }
  }

  onNobility(): void {
    UIManager.instance.open(ViewModule.PROTECT_VIEW);
  }

  onBless(): void {
    UIManager.instance.open(ViewModule.PROTECT_RULE_VIEW);
  }

  onExchange(): void {
    UIManager.instance.open(ViewModule.COMMON_VIEW, MOUDLE_TYPE.MODULE_EXCHANGE_CREDIT);
  }

  onRank(): void {
    UIManager.instance.open(ViewModule.TOURNAMENT_RANK_VIEW);
  }

  onExplain(): void {
    if (this._tournamentInfo) {
      const panel = this._showPanel(this._explainPrefab, TournamentExplainView);
      panel.init(this._integral, this._tournamentInfo.rank);
    }
  }

  onReward(): void {
    if (this._tournamentInfo) {
      const panel = this._showPanel(this._rewardPrefab, TournamentRewardView);
      // The window gets its parent before init, so it can already reach this view while it fills
      // itself.
      panel.parent = this;
      panel.init(this._tournamentInfo, this._integralDrawIndex);
    }
  }

  /** Shows a panel, which is created on first use. */
  private _showPanel<Panel extends Component>(
    prefab: PrefabElement,
    type: ComponentType<Panel>,
  ): Panel {
    // The node enters the map and the tree only after its component has been found. A wrong prefab
    // therefore throws at each attempt instead of leaving a useless entry behind.
    const node = this._panels.get(prefab) ?? instantiate(prefab);
    const panel = node.getComponent(type);
    if (!panel) {
      throw new Error(`"${node.name}" is no such panel`);
    }
    if (!this._panels.has(prefab)) {
      this._panels.set(prefab, node);
      this.node.addChild(node);
    }
    node.active = true;
    return panel;
  }
}

/** Waits until it is played, and is hidden again at its end. */
function loadEffect(name: string): SingleEffectNode {
  const effect = new SingleEffectNode();
  effect.load(`effect/ui/tournament/${name}`, false, WrapMode.Normal, false);
  return effect;
}
