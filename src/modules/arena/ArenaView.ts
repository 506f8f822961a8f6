/*
 * Runs the arena screen: it asks the server for the player's record, the waiting rewards and the
 * time, and turns the answers into what the stage shows. Requests leave through the helpers of the
 * stage or the connection, and their answers reach the handlers that _listen has registered, so
 * listening has to begin before the first request. The record in _athleticsData is shared with the
 * stage; saves, rewards and fights change it in place, and as it may still be missing, the
 * handlers check for it. Panels are created on demand and kept.
 */
import { Account } from '@/cache/account/Account';
import type { ArenaReward } from '@/cache/arena/Arena';
import type { Payload } from '@/cache/EventCenter';
import { CommonHeadView } from '@/core/common/CommonHeadView';
import { glowWhile } from '@/core/common/glowWhile';
import { pop } from '@/core/common/pop';
import { shine } from '@/core/common/shine';
import { ArenaChallengeResult, ArenaChallengeType, ChangeGeneralEnum } from '@/core/enum/ArenaEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import {
  type Component,
  type ComponentType,
  clock,
  instantiate,
  Node,
  type PrefabElement,
  prefabRef,
  ref,
} from '@/engine';
import { takeOut } from '@/modules/formation/takeOut';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type {
  Protocol_AthleticsBattleResult,
  ProtocolAthleticsBattleInfo,
  ProtocolAthleticsPlayerId,
} from '@/network/protocol/ProtocolAthletics';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { inform } from '@/utils/inform';
import { MessageBox } from '@/utils/MessageBox';
import { ArenaAchievementView } from './ArenaAchievementView';
import { ArenaBattleView } from './ArenaBattleView';
import { ArenaChooseGeneralView } from './ArenaChooseGeneralView';
import { ArenaFighter } from './ArenaFighter';
import { ArenaGeneralFormationView } from './ArenaGeneralFormationView';
import type { GeneralChoice } from './ArenaGeneralItemView';
import { ArenaRankView } from './ArenaRankView';
import { ArenaShowRewardView } from './ArenaShowRewardView';
import { ArenaStage } from './ArenaStage';
import { ARENA_REQUESTS } from './arenaRequests';
import { relativeTime } from './relativeTime';
import { replayDuel } from './replay';

const { NONE } = ChangeGeneralEnum;
const { GENERAL_LOSE, GENERAL_WIN } = ArenaChallengeResult;
const RESOURCES = [REWARD_GOODS_TYPE.GOLD, REWARD_GOODS_TYPE.COIN];
/** Drawing order above the rest of the layer. */
const TOP = 9999;
/** Milliseconds after a look at the arena in which the player's rank is part of the answer. */
const LOOKING = 2000;

/** Arena with three rivals on their plinths, and the player's fighter before them. */
export class ArenaView extends ArenaStage {
  static readonly relativeTime = relativeTime;

  /** The duels that it opens are the player's own. */
  readonly isOfArena = true;

  _choosePrefab = prefabRef();
  _rewardPrefab = prefabRef();
  _battlePrefab = prefabRef();
  _rankPrefab = prefabRef();
  _formationPrefab = prefabRef();
  _achievementPrefab = prefabRef();

  private _head = ref(CommonHeadView, 'common_head_ui');
  private _fighter = ref(ArenaFighter, 'nodeLeft/fighter');
  private _btnReward = ref(Node, 'nodeLeft/btnReward');
  private _btnNobility = ref(Node, 'button/btn_nobility');
  private _redPoint = ref(Node, 'button/btn_achievement/spRedPoint');

  /**
   * Null until a list or a single fight has arrived; topBattles gives an empty list meanwhile.
   */
  private _athleticsTopBattles: Protocol_AthleticsBattleResult[] | null = null;
  /**
   * Taken from the front: onReward offers the first one, and _onRewardDrawn removes it.
   */
  private _athleticsReward: readonly ArenaReward[] = [];
  /** General selected for the duels and not saved yet. */
  private _pendingId: number = NONE;
  /** The player's last fight, until he has seen it and hears how it has ended. */
  private _news: ProtocolAthleticsBattleInfo | null = null;
  /** When somebody challenged the player last; nobody knows before the first record. */
  private _attackedAt = Number.POSITIVE_INFINITY;
  /**
   * Time of the last request for the record, against which _onSelfRank measures.
   */
  private _lookedAt = 0;
  /**
   * Panels created so far by their prefab, so that opening one again finds the same node.
   */
  private readonly _panels = new Map<PrefabElement, Node>();

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.GENERAL_FORMATION_UP_WITH_ARENA, this._onGeneralPlaced);
    this._listen();
    this._request();
  }

  override start(): void {
    super.start();
    this._head.resTypeAry = RESOURCES;
    this._head.closeBtn.on('click', this._onClose, this);
  }

  /** The player has seen his duel: now he hears what it has brought. */
  override onRestart(): void {
    // The screen may also restart without a fight to tell of. Clearing the news before telling it
    // keeps the same fight from being told twice.
    const battle = this._news;
    if (battle) {
      this._news = null;
      const { player_result, rank_flow, opponent } = battle;
      // A gain in rank goes before the bare result: a rank_flow of 3 gives 'up', a rank_flow of 0
      // gives 'won' or 'lost' according to player_result.
      const result = rank_flow > 0 ? 'up' : player_result ? 'won' : 'lost';
      inform(`athletics.fight.${result}`, opponent.acc_name, this.rank, contrastOf(battle));
      if (player_result) {
        shine(this._lblMyRank.node);
      }
    }
  }

  override onDestroy(): void {
    // This panel hangs in the pop layer of the UIManager and not below this node, so it has to be
    // destroyed here or it would outlive the screen.
    this._panels.get(this._formationPrefab)?.destroy();
    super.onDestroy();
  }

  private _listen(): void {
    // This one compares with the former record, which the stage then replaces.
    this.hear(Protocol.S_2_C_ENTER_ATHLETICS, this._tellChallenge);
    this._listenToStage();
    this.hear(Protocol.S_2_C_ATHLETICS_SAVE, this._onSaved);
    this.hear(Protocol.S_2_C_ATHLETICS_BATTLE_DATA, this._onBattleData);
    this.hear(Protocol.S_2_C_ATHLETICS_BATTLE_SAVE_LIST, ({ battles }) => {
      this._athleticsTopBattles = battles;
    });
    this.hear(Protocol.S_2_C_ATHLETICS_DRAW_REWARD, this._onRewardDrawn);
    this.hear(Protocol.S_2_C_ATHLETICS_BATTLE_RESULT, this._onTopBattle);
    this.hear(Protocol.S_2_C_ATHLETICS_SELF_RANK, this._onSelfRank);
    this.hear(Protocol.S_2_C_BATTLE_PROTECT_PRESTIGE_UPDATE, this._onPrestige);
    this.on(EventEnum.GENERAL_ATTR_COMPOSITIONS, this._onGeneralForce);
    this.on(EventEnum.ARENA_REWARD_LOAD_SUCCESS, this._onRewards);
    this.on(EventEnum.ARENA_INTEGRAL_LOAD_SUCCESS, ({ integral }) => {
      if (this._athleticsData) {
        this._athleticsData.integral = integral;
      }
    });
    this.on(EventEnum.ARENA_ACHIEVEMENT_REWARD_UPDATE, this.createAchievementEffect);
    this.on(EventEnum.PROTECT_REWARD_UPDATE, this._showNobilityEffect);
    this.onStale(this._request);
  }

  private _look(): void {
    // Noted together with the request, so that the span of LOOKING covers the answer and the ranks
    // that come with it.
    this._lookedAt = clock.now;
    this._send(ARENA_REQUESTS.enter);
  }

  /**
   * Serves the first loading as well as the renewal that onStale asks for, so it must be harmless
   * to repeat.
   */
  private _request(): void {
    this._look();
    this._send(ARENA_REQUESTS.viewReward);
    this._send(ARENA_REQUESTS.serverTime);
    Connection.get().send(Protocol.C_2_S_LOAD_ATHLETICS_ACHIEVEMENT_INFO);
    Connection.get().send(Protocol.C_2_S_BATTLE_PROTECT_INFO);
  }

  private _onClose(): void {
    // An unsaved choice is lost with the screen, so closing needs a confirmation then; otherwise
    // it happens at once.
    if (this.isChanged) {
      MessageBox.Show(getText('athletics.res.text32'), '', () => this.disposeSelf());
    } else {
      this.disposeSelf();
    }
  }

  /** The player's own fights. */
  get battles(): ProtocolAthleticsBattleInfo[] {
    // Once there is a record this is its own array and not a copy: _onBattleData appends to it,
    // and a screen that sorts it sorts the record.
    return this._athleticsData?.battles ?? [];
  }

  /** Fights for the first three ranks. */
  get topBattles(): Protocol_AthleticsBattleResult[] {
    return this._athleticsTopBattles ?? [];
  }

  // Fighter

  /** Whether the player has chosen somebody whom he has not saved. */
  get isChanged(): boolean {
    // With 502 saved, choosing 503 gives true, and going back to 502 gives false again.
    return this._pendingId !== NONE && this._pendingId !== this._savedId;
  }

  private get _savedId(): number {
    return this._athleticsData?.fight_general_id ?? 0;
  }

  private get _fighterId(): number {
    // The unsaved choice goes before the saved one, so that onSave sends the general whom the
    // player sees.
    return this._pendingId === NONE ? this._savedId : this._pendingId;
  }

  protected override _showFighter(): void {
    this._fighter.show(this._fighterId);
  }

  onChooseGeneral(): void {
    // The callback is handed over on the first opening only; the panel keeps it for the later
    // ones.
    this._showPanel(this._choosePrefab, ArenaChooseGeneralView, (panel) =>
      panel.init((general) => this.onChooseGeneralConfirm(general)),
    );
  }

  /** The duelist leaves the ranks of the army. */
  onChooseGeneralConfirm({ id }: GeneralChoice): void {
    // Only the default formation counts. Somebody outside it, or the id 0 that leaves the place
    // empty, is chosen without a question, and so is anybody if there is no such formation.
    const formation = Account.get().role.formation.getDefaultFormation();
    if (id === 0 || !formation?.generals_pos.get(id)) {
      this._choose(id);
    } else {
      const leave = () => {
        // The removal goes to the server at once, while the choice itself stays on this screen
        // until it is saved.
        takeOut(Account.get().role.formation.defaultID, id);
        this._choose(id);
      };
      // A refusal sets the choice to NONE, which also drops a different general chosen before and
      // not saved; the saved one is shown again.
      MessageBox.Show(getText('athletics.choose.text6'), '', leave, () => this._choose(NONE));
    }
  }

  private _choose(id: number): void {
    this._pendingId = id;
    this._showFighter();
  }

  onSave(): void {
    // The id is read when the player confirms, not when the question opens.
    MessageBox.Show(getText('athletics.res.text35'), '', () => this._save(this._fighterId));
  }

  private _save(general_id: number): void {
    // Nothing is marked as saved here; the choice stays pending until _onSaved gets the answer.
    this._ask(ARENA_REQUESTS.save, { general_id }, Protocol.S_2_C_ATHLETICS_SAVE);
  }

  private _onSaved({ general_id }: Answers['S_2_C_ATHLETICS_SAVE']): void {
    // From here on the id in the answer counts. With the pending choice gone and the record
    // updated, isChanged is false and the screen closes without a question.
    this._pendingId = NONE;
    if (this._athleticsData) {
      this._athleticsData.fight_general_id = general_id;
    }
    this._fighter.show(general_id);
  }

  private _onGeneralForce({ general_id }: Payload<EventEnum.GENERAL_ATTR_COMPOSITIONS>): void {
    // News of the other generals does not touch the one on show, be he saved or only chosen.
    if (general_id === this._fighterId) {
      this._showFighter();
    }
  }

  /** On the tab of the formations, which was opened from here, somebody is to get a place in the ranks. */
  private _onGeneralPlaced([
    request,
    place,
    screen,
  ]: Payload<EventEnum.GENERAL_FORMATION_UP_WITH_ARENA>): void {
    // The placing has not happened yet: the event brings the request, the method and the object to
    // call it on, and the general gets his place only if it is called here.
    const id = request.genaral_battle_id;
    // Somebody who has nothing to do with the duels is placed without a question.
    if (id !== this._savedId && id !== this._pendingId) {
      place.call(screen, request);
      return;
    }
    MessageBox.Show(getText('athletics.choose.text7'), '', () => {
      place.call(screen, request);
      // Empties the place of the duelist on the server. If the player refuses, neither this nor
      // the placing happens, so the general stays where he was.
      this._save(0);
    });
  }

  // Rewards

  onReward(): void {
    // With nothing waiting, the same button opens the panel of the prizes instead.
    const [first] = this._athleticsReward;
    if (!first) {
      this.onHelp();
      return;
    }
    const things = first.reward.map(({ desc }) => desc).join('，');
    const question = getText('athletics.res.text25', first.rank, things, first.integral);
    MessageBox.Show(question, '', () => {
      // The request does not say which reward is meant, so the question has to describe the one at
      // the front.
      this._ask(ARENA_REQUESTS.drawReward, {}, Protocol.S_2_C_ATHLETICS_DRAW_REWARD);
    });
  }

  private _onRewardDrawn({ res }: Answers['S_2_C_ATHLETICS_DRAW_REWARD']): void {
    // Any other result leaves the list alone, and the next tap offers the same reward again.
    if (res !== 1) {
      return;
    }
    // Of two rewards with 20 and 30 points the first is taken off, its 20 points are added to the
    // record, and the one with 30 remains for the next tap. On an empty list there is nothing to
    // add.
    const [taken, ...left] = this._athleticsReward;
    if (taken && this._athleticsData) {
      this._athleticsData.integral += taken.integral;
      this._showRank();
    }
    inform('passport.text34');
    pop(this._btnReward);
    this._onRewards(left);
  }

  private _onRewards(rewards: readonly ArenaReward[]): void {
    this._athleticsReward = rewards;
    // Also reached with the remainder after each draw, so the glow goes out together with the last
    // reward.
    glowWhile(rewards.length > 0, this._btnReward, 'effect/ui/QT_002', { y: 5 });
  }

  // Fights

  private _onBattleData({ rank, battle }: Answers['S_2_C_ATHLETICS_BATTLE_DATA']): void {
    // Rank and history change right away, whereas the message about the result waits in _news
    // until the player is back from the replay.
    if (this._athleticsData) {
      this._athleticsData.rank = rank;
      this._athleticsData.battles.push(battle);
      this._showRank();
    }
    // Has to be stored before the replay begins, because onRestart looks for it afterwards.
    this._news = battle;
    this._fighter.stepForward();
    // A fight can finish an achievement and change the points, so both are asked for again.
    Connection.get().send(Protocol.C_2_S_LOAD_ATHLETICS_ACHIEVEMENT_INFO);
    Account.get().role.arena.getIntegral();
    // The second id is for a challenge without a duel, where the battle is shown at once.
    replayDuel(battle.general_report_id, this, battle.player_report_id);
  }

  private _onTopBattle({ battle }: Answers['S_2_C_ATHLETICS_BATTLE_RESULT']): void {
    // Builds a new array, so a list that was handed to another screen before keeps its entries.
    this._athleticsTopBattles = [battle, ...(this._athleticsTopBattles ?? []).slice(1)];
    replayDuel(battle.general_report_id, this, battle.player_report_id);
  }

  /** The rank may have changed by a challenge; some servers tell it with every record and page of the ladder, too. */
  private _onSelfRank(): void {
    // Within the 2000 milliseconds the rank is taken for a part of the last answer. Without this
    // limit a server that sends the rank with every record would cause a look for each look,
    // without end. After 3000 milliseconds a new look goes out, after exactly 2000 none does.
    if (clock.now - this._lookedAt > LOOKING) {
      this._look();
    }
  }

  /** Tells of a challenge by somebody else since the last record. */
  private _tellChallenge({ battles, rank }: Answers['S_2_C_ENTER_ATHLETICS']): void {
    // The player's own challenges are left out, as he knows of them already.
    const suffered = battles.filter(({ is_atk }) => is_atk === ArenaChallengeType.BE_ATTACK);
    // The 0 stands in when nobody has attacked, where the maximum of nothing would be minus
    // infinity.
    const attackedAt = Math.max(0, ...suffered.map(({ time }) => time));
    // The mark starts at infinity, so the first record only sets it and tells nothing. If that
    // record has no attack, the mark is 0; an attack at 5 is told then, the same 5 in the next
    // record is not, and one at 6 is told again.
    if (attackedAt > this._attackedAt) {
      // A larger number is a worse place: from 20 to 21 the rank is lost, while 20 against 20 is
      // held. Here this.rank still has the former value.
      inform(`athletics.attacked.${rank > this.rank ? 'lost' : 'held'}`, rank);
    }
    this._attackedAt = attackedAt;
  }

  // Other screens and panels

  onFormation(): void {
    // Without a menu group for the entry nothing is opened.
    const group = StaticData.instance.mainCityDialogConfig.getMenuGroup(
      MOUDLE_TYPE.MOUDLE_GENERAL_GENERAL,
    );
    if (group) {
      this._openTab(MOUDLE_TYPE.MOUDLE_GENERAL_FORMATION, group.menusId);
    }
  }

  onStrategy(): void {
    const group = StaticData.instance.mainCityDialogConfig.getMenuGroup(
      MOUDLE_TYPE.MOUDLE_MASTER_ATTACK,
    );
    if (group) {
      this._openTab(MOUDLE_TYPE.MOUDLE_MASTER_STRATEGY, group.menusId);
    }
  }

  onExchange(): void {
    const module = MOUDLE_TYPE.MODULE_EXCHANGE_CREDIT;
    // The menus come as a list here and are joined into the text that _openTab takes; the groups
    // above have that text ready as menusId.
    this._openTab(module, StaticData.instance.mainCityDialogConfig.getMenus(module).join(','));
  }

  private _openTab(type: MOUDLE_TYPE, menus: string): void {
    UIManager.instance.open(ViewModule.COMMON_VIEW, type, menus, this);
  }

  onNobility(): void {
    UIManager.instance.open(ViewModule.PROTECT_VIEW);
  }

  onProtect(): void {
    UIManager.instance.open(ViewModule.OFFICER_VIEW);
  }

  onTopBattles(): void {
    UIManager.instance.open(ViewModule.ARENA_TOP_BATTLE_VIEW, this.topBattles);
  }

  onHistory(): void {
    UIManager.instance.open(ViewModule.ARENA_HISTORY_VIEW, this.battles);
  }

  onHelp(): void {
    // This init runs on each opening, unlike one that is passed to _showPanel as a greeting.
    this._showPanel(this._rewardPrefab, ArenaShowRewardView).init(this);
  }

  onRank(): void {
    this._showPanel(this._rankPrefab, ArenaRankView).init(this);
  }

  onAchievement(): void {
    this._showPanel(this._achievementPrefab, ArenaAchievementView, (panel) => panel.init());
  }

  onRefresh(): void {
    this._ask(ARENA_REQUESTS.changePlayer, {}, Protocol.S_2_C_ATHLETICS_CHANGE_PLAYER);
  }

  /** The player's own fights, and those for the first places. */
  _onBtnArrowClick(): void {
    this._showPanel(this._battlePrefab, ArenaBattleView).init(this);
  }

  onOpenArenaGeneralFormation(
    player: ProtocolAthleticsPlayerId,
    isCloseShown = true,
    isFighterShown = true,
  ): void {
    // Hides the imported effect of the same name within this method; here it is the layer for the
    // panel.
    const { pop } = UIManager.instance;
    const panel = this._showPanel(this._formationPrefab, ArenaGeneralFormationView, null, pop);
    panel.node.zIndex = TOP;
    panel.centerView();
    panel.init(this, player, isCloseShown, isFighterShown);
  }

  /** Shows a panel, which is created on first use. */
  private _showPanel<Panel extends Component>(
    prefab: PrefabElement,
    type: ComponentType<Panel>,
    greet: ((panel: Panel) => void) | null = null,
    layer = this.node,
  ): Panel {
    // A known panel is only made active again. Creating it, adding it to the layer and greeting it
    // happen once, so a later call with another layer does not move it.
    const known = this._panels.get(prefab);
    const node = known ?? instantiate(prefab);
    const panel = node.getComponent(type);
    // Checked before the node is remembered, so that a prefab without the component leaves no
    // entry behind.
    if (!panel) {
      throw new Error(`"${node.name}" is no such panel`);
    }
    if (!known) {
      this._panels.set(prefab, node);
      layer.addChild(node);
      greet?.(panel);
    }
    node.active = true;
    return panel;
  }

  // Marks

  createAchievementEffect(): void {
    // Sets the mark in both directions, so it also goes out when the last finished achievement has
    // been rewarded.
    this._redPoint.active = Account.get().role.arena.hasFinishedAchievement;
  }

  /** The way to the nobility is lit while it has something for the player. */
  private _showNobilityEffect(): void {
    const { hasReward } = Account.get().role.protect;
    glowWhile(hasReward, this._btnNobility, 'effect/ui/tournament/QT221', { y: 4, scale: 0.85 });
  }

  private _onPrestige({ exp }: Answers['S_2_C_BATTLE_PROTECT_PRESTIGE_UPDATE']): void {
    const { prestigeInfo } = Account.get().role;
    const { prestigeConfig } = StaticData.instance;
    // There is nothing to tell while the arena is out of the scene, before the prestige is known,
    // or once it is at its maximum.
    if (!this.node.activeInScene || !prestigeInfo || prestigeConfig.isMax(prestigeInfo.exp)) {
      return;
    }
    // Has to be looked up before the new value overwrites the old one, or both lookups would give
    // the same office.
    const before = prestigeConfig.getOfficerByExp(prestigeInfo.exp);
    prestigeInfo.exp = exp;
    // No office at all counts as undefined, so getting the first one is a change, too.
    if (prestigeConfig.getOfficerByExp(exp)?.ident !== before?.ident) {
      // The message waits until the running battle is over, as it would give away the outcome.
      Account.get().role.battle.tellAfter(() => inform('protect.prestige.officer.uplevel'));
    }
  }
}

/** The armies fight after the duel, out of sight: who has won one of the two only is told so. */
function contrastOf({ general_result, player_result }: ProtocolAthleticsBattleInfo): string {
  // Only a contradiction gets a text: a truthy player_result with GENERAL_LOSE gives
  // 'athletics.duel.lost', a falsy one with GENERAL_WIN gives 'athletics.duel.won'. Agreement and
  // a draw both give an empty text.
  const unexpected = player_result ? GENERAL_LOSE : GENERAL_WIN;
  if (general_result !== unexpected) {
    return '';
  }
  return getText(player_result ? 'athletics.duel.lost' : 'athletics.duel.won');
}
