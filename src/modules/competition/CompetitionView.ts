/*
 * Runs the window of a knock-out competition: it follows the shared Competition model and stacks
 * the panels that suit its stage. Events and a timer lead to _onConfigLoad, which compares the
 * model with what was shown last and either sets the window up through _statusStart or merely
 * refreshes it. Brackets and pairs come in answer to requests: onZone asks for the players, whose
 * arrival brings up a bracket, and an arriving pair is laid on top. The stack of DisplayView tells
 * which panel is in front and whether a new one may be closed.
 */
import { Competition } from '@/cache/competition/Competition';
import { CommonHeadView } from '@/core/common/CommonHeadView';
import { CompetitionStatus, FightPairType } from '@/core/enum/CompetitionEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Node, type PointerInput, prefabRef, ref, type Toggle, ToggleGroup } from '@/engine';
import type { Answers } from '@/network/protocol/Protocol';
import { CompetitionZone } from '@/network/protocol/ProtocolCompetition';
import { inform } from '@/utils/inform';
import { warn } from '@/utils/warn';
import { CompetitionTitle } from './CompetitionTitle';
import { DisplayNodeType } from './DisplayNodeType';
import { DisplayView } from './DisplayView';
import { FightPairUI } from './FightPairUI';
import { Player4View } from './Player4View';
import { Player8View } from './Player8View';
import { ScheduleUI } from './ScheduleUI';

/**
 * The numbers fall as the competition advances, and the comparisons below depend on it: status <=
 * Top32 means that the last 32 are known, status <= Top4 that the smaller bracket is due.
 */
const { Top4, Top8, Top32, Top128, First } = CompetitionStatus;
const { LOW, MIDDLE, HIGH } = CompetitionZone;
const { FIGHT_PAIR, SCHEDULE, PLAYER_8, PLAYER_4, Enter } = DisplayNodeType;

/** The level zones by the names of their toggles. */
const ZONES: Readonly<Record<string, CompetitionZone>> = { low: LOW, mid: MIDDLE, high: HIGH };
/** Seconds. */
const TICK = 0.5;

/** The knock-out competition: whatever belongs to its present stage. */
export class CompetitionView extends DisplayView {
  _schedulePfb = prefabRef();
  _fightPairPfb = prefabRef();

  private _head = ref(CommonHeadView, 'common_head_ui');
  private _title = ref(CompetitionTitle, 'title');
  private _zoneCont = ref(ToggleGroup, 'zones');
  private _fiveBtn = ref(Node, 'buttons');
  private _tool = ref(Node, 'tool');

  /** Kind and stage of the competition for which the window was set up. */
  private _stage = '';
  /** Phase of the stage that was shown last. */
  private _phase = '';
  private _round = 0;
  /** Whether it has opened the player's record without being asked. */
  private _hasReported = false;
  /** The one whose bracket the player looks at. */
  private _zone = CompetitionZone.NONE;

  override onLoad(): void {
    super.onLoad();
    this._head.initData(() => this.disposeSelf());
    // Listening starts before the requests go out, so that no answer is missed.
    this._regist();
    this._request();
  }

  override start(): void {
    super.start();
    // The model may know the stage already, so the window doesn't wait for an event. Unless one
    // came first, _stage is still empty, which no result of stageOf equals, and this call does the
    // full set-up.
    this._onConfigLoad();
    this.schedule(() => this._tick(), TICK);
  }

  override onDestroy(): void {
    this._unRegist();
    super.onDestroy();
  }

  private _request(): void {
    const { msg } = Competition.instance;
    msg.configReq();
    msg.pointsReq();
    msg.autoSignUpInfoReq();
  }

  private _regist(): void {
    this.on(EventEnum.COMPETITION_ON_STATUS, this._onConfigLoad);
    this.on(EventEnum.COMPETITION_ON_CONFIG_LOADED, this._onConfigLoad);
    this.on(EventEnum.COMPETITION_ON_TOOL_CLOSE, this._onToolClose);
    this.on(EventEnum.COMPETITION_ON_32PLAYER_LOAD_END, this._onPlayerLoad);
    this.on(EventEnum.COMPETITION_ON_FIGHT_PAIR, this._onFightPair);
    this.on(EventEnum.COMPETITION_REMOVE_DISPLAY, this._closeShow);
    this.on(EventEnum.RELOGIN_SUCCESS, this._onRelogin);
    this._zoneCont.node.on('touch-start', this._onZones, this, true);
  }

  private _unRegist(): void {
    this._zoneCont.node.off('touch-start', this._onZones, this);
  }

  // Time

  private _tick(): void {
    const model = Competition.instance;
    model.cal();
    // The model may have advanced through others, so this screen remembers what it has shown.
    if (stageOf(model) !== this._stage) {
      this._onConfigLoad();
    } else if (model.round !== this._round) {
      this._round = model.round;
      this.refresh();
    }
    this._title.tick();
  }

  /** A new stage sets the window up anew; within one only the numbers change. */
  private _onConfigLoad(): void {
    const model = Competition.instance;
    model.cal();
    const stage = stageOf(model);
    const phase = [model.round, model.roundStage].join();
    if (stage !== this._stage) {
      this._statusStart();
      this._refreshTitle();
    } else {
      // The model goes back to the player's own zone with all news of the stage.
      model.zone = this._zone;
      if (phase !== this._phase) {
        this.refresh();
      }
    }
    // Stored last, as the comparisons above need the former values. _round is stored too, or the
    // next tick would refresh once more for the same round.
    this._stage = stage;
    this._phase = phase;
    this._round = model.round;
  }

  /** Whatever was asked for before has been lost with the link. */
  private _onRelogin(): void {
    this._request();
    // An empty phase matches no real one, as the joined text has at least a comma, so
    // _onConfigLoad refreshes even if nothing has moved. With no panel open the stage is emptied
    // as well, and the window is set up anew.
    this._phase = '';
    if (this._top === null) {
      this._stage = '';
    } else {
      Competition.instance.msg.cheerHistoryReq();
    }
    this._onConfigLoad();
  }

  private _refreshTitle(): void {
    this._title.refresh();
    this._title.tick();
  }

  /** Shows what the round has brought. */
  refresh(): void {
    this._refreshTitle();
    // The bracket may lie below a pair, and tells it what its players look like.
    if (Competition.instance.status <= Top32) {
      this._askPlayers();
    }
    if (this._top === FIGHT_PAIR) {
      this._askPairAgain();
    }
  }

  private _closeShow(kind: DisplayNodeType): void {
    this._removeShow(kind);
    // Below the schedule the match has stood still.
    if (this._top === FIGHT_PAIR) {
      this._askPairAgain();
    }
  }

  private _askPairAgain(): void {
    const { msg, fpType, fightPair } = Competition.instance;
    if (fpType === FightPairType.SELF) {
      msg.fightPairReq();
    } else if (fpType === FightPairType.CHEER) {
      msg.cheerPairReq();
    } else if (fightPair) {
      // Rounds 5 and 4 put the player with 5 first, and he is asked for; an empty side, whose
      // nameLen is 0, is left out.
      const players = [fightPair.firstPlayer, fightPair.secondPlayer];
      // The winner may have fought again since.
      const [loser] = players
        .filter(({ nameLen }) => nameLen > 0)
        .sort((one, other) => other.round - one.round);
      msg.changePairReq(loser);
    }
  }

  private _askPlayers(): void {
    const model = Competition.instance;
    model.zone = this._zone;
    model.msg.fightPlayers32Req(this._zone);
  }

  // Stages

  private _statusStart(): void {
    // Windows of the former stage would cover this one.
    if (this._hasReported) {
      UIManager.instance.hide(ViewModule.COMPETITION_SELF_RECORD_VIEW);
      this._hasReported = false;
    }
    const { status, isSignUpStage, hasSignedup, msg } = Competition.instance;
    const isSigningUp = status === First && isSignUpStage;
    this._zoneCont.node.active = !isSigningUp;
    this._fiveBtn.active = !isSigningUp;
    if (!isSigningUp) {
      // _clear spares the sign-up panel, so it has to go here once the sign-up is over.
      this._removeShow(Enter);
    }
    this._chooseOwnZone();
    // No _clear in this branch: onZone takes away pair and schedule, and _onPlayerLoad swaps one
    // bracket for the other if the status asks for it.
    if (status <= Top32) {
      msg.cheerHistoryReq();
    } else if (status <= Top128) {
      this._clear();
      if (hasSignedup) {
        msg.fightPairReq();
      } else {
        this.onSchedule();
      }
    } else if (isSigningUp) {
      this._clear();
      // Loading takes time, so isSignUpOpen is asked when the panel has arrived; if the sign-up
      // has closed meanwhile, it isn't shown.
      this._loadShow(Enter, ViewModule.COMPETITION_SIGN_UP_VIEW, isSignUpOpen);
    } else {
      this._clear();
      this.onSchedule();
      if (hasSignedup) {
        // Marks the record for hiding at the next stage. Opening it with the button doesn't set
        // this mark.
        this._hasReported = true;
        this.onSelfReport();
      }
    }
  }

  /** A new competition begins without the bracket of the last one. */
  private _clear(): void {
    for (const kind of [FIGHT_PAIR, SCHEDULE, PLAYER_8, PLAYER_4]) {
      this._removeShow(kind);
    }
  }

  private _chooseOwnZone(): void {
    const zone = Competition.instance.getPlayerZone();
    const toggle = this._zoneCont.toggles.find(({ node }) => ZONES[node.name] === zone);
    // For a toggle that is checked already, onZone is called directly, so that the players are
    // asked for although the choice stays the same. A zone without a toggle changes nothing.
    if (toggle?.isChecked) {
      this.onZone(toggle);
    } else if (toggle) {
      toggle.isChecked = true;
    }
  }

  /** Refuses the choice of a zone before the last 32 are known. */
  private _onZones(event: PointerInput): void {
    if (Competition.instance.status > Top32) {
      event.stopPropagationImmediate();
      warn('competition.zones.shut');
    }
  }

  onZone({ node }: Toggle): void {
    const zone = ZONES[node.name];
    if (Competition.instance.status > Top32 || zone === undefined) {
      return;
    }
    this._removeShow(FIGHT_PAIR);
    this._removeShow(SCHEDULE);
    // Has to be set before _askPlayers, which copies it to the model and sends it with the
    // request.
    this._zone = zone;
    this._askPlayers();
  }

  private _onPlayerLoad(): void {
    const { status } = Competition.instance;
    if (status > Top32) {
      return;
    }
    // Top8 to Top32 use the bracket of eight, later stages that of four. The other one is removed
    // first, so that it doesn't stay in the stack.
    if (status >= Top8) {
      this._removeShow(PLAYER_4);
      this._showBracket(PLAYER_8, ViewModule.COMPETITION_PLAYER8_VIEW, Player8View);
    } else {
      this._removeShow(PLAYER_8);
      this._showBracket(PLAYER_4, ViewModule.COMPETITION_PLAYER4_VIEW, Player4View);
    }
  }

  private _showBracket(
    kind: DisplayNodeType,
    path: ViewModule,
    type: typeof Player8View | typeof Player4View,
  ): void {
    // A bracket already in the stack is refreshed where it lies, which keeps a pair above it in
    // front. A newly loaded one is dropped if the status has moved on to the other bracket by
    // then.
    const bracket = this._getShow(kind)?.getComponent<Player8View | Player4View>(type);
    if (bracket) {
      bracket.refresh();
    } else {
      this._loadShow(kind, path, () => {
        const { status } = Competition.instance;
        return kind === PLAYER_4 ? status <= Top4 : status >= Top8 && status <= Top32;
      });
    }
  }

  private _onFightPair(pair: Answers['S_2_C_COMPETITION_FIGHT_PAIR']): void {
    this._removeShow(FIGHT_PAIR);
    const { firstPlayer, secondPlayer } = pair;
    if (firstPlayer.nameLen <= 0 && secondPlayer.nameLen <= 0) {
      inform('dialog.competition.text170');
      if (this._top === null) {
        this.onSchedule();
      }
      return;
    }
    const { fpType, status } = Competition.instance;
    if (fpType === FightPairType.SELF) {
      const isFirst = Competition.instance.isSelf(firstPlayer.accid, firstPlayer.serverID);
      // If the first player isn't the own one, the second is taken for him. With status 5, an own
      // round of 5 leads to the schedule and a round of 4 to the pair.
      if ((isFirst ? firstPlayer : secondPlayer).round >= status) {
        this.onSchedule();
        return;
      }
    }
    // The player's own match can be closed only if there is a bracket behind it.
    const canClose = status <= Top32 || this._top !== null;
    // canClose has to be worked out before this line: once the pair is in the stack, _top can't be
    // null.
    const panel = this._showCopy(FIGHT_PAIR, this._fightPairPfb).getComponent(FightPairUI);
    panel?.init(pair);
    if (panel) {
      panel.canClose = canClose;
    }
  }

  // Buttons

  onSchedule(): void {
    this._removeShow(SCHEDULE);
    // Read between the removal and the copy, so that neither the old schedule nor the new one
    // counts as something lying behind it.
    const canClose = this._top !== null;
    const schedule = this._showCopy(SCHEDULE, this._schedulePfb).getComponent(ScheduleUI);
    if (schedule) {
      schedule.canClose = canClose;
    }
  }

  onSelfReport(): void {
    UIManager.instance.open(ViewModule.COMPETITION_SELF_RECORD_VIEW);
  }

  onBattleReport(): void {
    UIManager.instance.open(ViewModule.COMPETITION_BATTLE_RECORD_VIEW);
  }

  onCheerReport(): void {
    UIManager.instance.open(ViewModule.COMPETITION_INSPIRE_RECORD_VIEW);
  }

  onRule(): void {
    UIManager.instance.open(ViewModule.COMPETITION_RULE_VIEW);
  }

  onTool(): void {
    this._tool.active = false;
    UIManager.instance.open(ViewModule.COMPETITION_TOOL_VIEW);
  }

  private _onToolClose(): void {
    this._tool.active = true;
  }
}

/**
 * Joins what makes a stage: isLocal 1, status 5 and no sign-up give "1,5,false". A change in any
 * of the three makes _onConfigLoad set the window up anew.
 */
const stageOf = ({ isLocal, status, isSignUpStage }: Competition): string =>
  [isLocal, status, isSignUpStage].join();

const isSignUpOpen = (): boolean =>
  Competition.instance.status === First && Competition.instance.isSignUpStage;
