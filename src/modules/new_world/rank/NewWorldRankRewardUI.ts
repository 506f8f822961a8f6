/*
 * Shows two tabs of rewards, one for ranks and one for points, and lets the player claim the
 * latter. The server's answer about his rank and points is kept in `_personalData`, from which the
 * marks on the rows, the red point and the totals are drawn. Rows are filled in turns while
 * answers may arrive at any time, so marking runs both after an answer and after a list is filled.
 * A claim changes no stored data here; it asks for the personal data again, and that answer
 * redraws the marks.
 */
import { Account } from '@/cache/account/Account';
import { KeepAlive } from '@/cache/connection/KeepAlive';
import { ask } from '@/core/common/ask';
import { countTo } from '@/core/common/countTo';
import { fillInTurns } from '@/core/common/fillInTurns';
import { View } from '@/core/common/View';
import { CommonConfig } from '@/core/config/CommonConfig';
import { EventEnum } from '@/core/enum/EventEnum';
import {
  addCopy,
  type Button,
  instantiate,
  Label,
  Node,
  prefabRef,
  ref,
  ScrollView,
  type Toggle,
} from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { RedLandRankRow, RedLandScoreRow } from '@/static_data/RedLandBattleRewards';
import { StaticData } from '@/static_data/StaticData';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { getText } from '@/utils/getText';
import { inform, informOf } from '@/utils/inform';
import { warn } from '@/utils/warn';
import { Bait } from './Bait';
import { infoOf } from './fillRewards';
import { RankRewardItem } from './RankRewardItem';
import { ScoreRewardItem } from './ScoreRewardItem';
import { hasScoreReward, type OwnRank, placesToNextTier, scoreRewardOf, tierOf } from './tiers';

/** Number of visible rows, and their distance. */
const [IN_VIEW, STEP] = [5, 94];

/** Rewards for ranks and for points in the war. Those for points are claimed here one by one. */
export class NewClass extends View {
  _rankItem = prefabRef();
  _scoreItem = prefabRef();

  private _rankPanal = ref(Node, 'board/rank_panal');
  private _scorelPanal = ref(Node, 'board/score_panal');
  private _rankList = ref(ScrollView, 'board/rank_panal/svg');
  private _scoreList = ref(ScrollView, 'board/score_panal/svg');
  private _bait = ref(Bait, 'board/bait');
  private _integral = ref(Label, 'board/integral');
  private _rank = ref(Label, 'board/rank');
  private _when = ref(Label, 'board/when');
  private _due = ref(Node, 'board/tabs/btn_score/red_point');

  private _personalData: OwnRank | null = null;
  private readonly _rankRows: RankRewardItem[] = [];
  /**
   * Keeps the truncated score beside its row, since that number both decides the row's state and
   * names the reward in a claim.
   */
  private readonly _scoreRows: { score: number; item: ScoreRewardItem }[] = [];

  override start(): void {
    const {
      S_2_C_NEWWORLD_PERSONAL_INTEGRAL_RANK_END: RANK_END,
      S_2_C_NEWWORLD_GET_INTEGRAL_RANK_REWARD: REWARD,
    } = Protocol;
    super.start();
    this.hear(RANK_END, this._newWorldPersionalIntegralRank);
    this.hear(REWARD, this._newWorldGetIntegralRankReward);
    // Each war has its own points and rewards.
    this.on(EventEnum.NEW_WORLD_COUNTRY_WAR_STATUS, this._onWar);
    this.on(EventEnum.NEW_WORLD_COUNTRY_WAR_TIME, this._showWhen);
    // Comes after the handlers are in place, so that no answer can arrive unheard.
    this._ask();
    this._bait.show(Account.get().role.countryId);
    this._showRewards();
    this._showWhen();
  }

  private _onWar(): void {
    this._ask();
    this._showWhen();
  }

  private _ask(): void {
    this.watch(Protocol.C_2_S_NEWWORLD_PERSONAL_INTEGRAL_RANK);
  }

  private _newWorldPersionalIntegralRank(personal: OwnRank): void {
    this._personalData = personal;
    countTo(this._integral, personal.integral);
    // Rank 0 stands for no rank and shows as a dash.
    this._rank.text = personal.rank || '-';
    this._markRanks();
    this._markScores();
  }

  _changeTabContent({ node }: Toggle): void {
    const isScore = node.name === 'btn_score';
    // The panels switch before `_showWhen`, which tells from the active one which text to show.
    this._rankPanal.active = !isScore;
    this._scorelPanal.active = isScore;
    this._showWhen();
    if (isScore) {
      this._showScores();
    }
  }

  /** Shows when the rewards of the tab are available. */
  private _showWhen(): void {
    const { newWorld } = Account.get().role;
    const { isWarFighting } = newWorld;
    // Counts in seconds: before a war this is its start, during a war its end. With a start of
    // 1000 and a duration of 3600, a running war gives 4600.
    const time =
      newWorld.battleRealStartTime() + (isWarFighting ? CommonConfig.BATTLE_ACTION_TIME : 0);
    // A time already past gives no hour but a fixed text.
    const isKnown = time > KeepAlive.instance.serverUTCTime;
    const hour = isKnown ? DateTimeUtil.dateHourMin(time * 1000) : getText('newworld.tip.19');
    const rank = isWarFighting ? 'newWorld.rank.when.war' : 'newWorld.rank.when.peace';
    this._when.text = getText(this._scorelPanal.active ? 'newWorld.rank.when.score' : rank, hour);
  }

  // Rewards for ranks

  private _showRewards(): void {
    const tiers = StaticData.instance.redLandBattleRewards.getRanks();
    // The personal data may have come before the rows existed, so the finished list is marked once
    // more.
    const onEnd = () => this._markRanks();
    fillInTurns(this._rankList, tiers, IN_VIEW, (tier) => this._addRank(tier), onEnd);
  }

  private _addRank(tier: RedLandRankRow): void {
    const item = addCopy(this._rankList.content, this._rankItem, RankRewardItem);
    this._rankRows.push(item);
    item.show(tier);
  }

  /** Marks the player's rank, and the next one that he can reach. */
  private _markRanks(): void {
    const { rank = 0, rank_max = 0 } = this._personalData ?? {};
    const own = tierOf(rank, rank_max);
    const ahead = placesToNextTier(rank, rank_max);
    this._rankRows.forEach((item, index) => {
      // The row just before the player's own shows how many places he has to climb; the others get
      // 0, which clears their text.
      item.mark(index === own, index === own - 1 ? ahead : 0);
    });
    if (rank > 0) {
      // Leaves two rows above the player's own: index 5 scrolls to 94 * 3 = 282.
      this._rankList.scrollToOffset({ y: STEP * (own - 2) });
    }
  }

  // Rewards for points

  private _showScores(): void {
    // Builds the rows when the tab is first opened; later visits only mark them again.
    if (this._scoreRows.length === 0) {
      const tiers = StaticData.instance.redLandBattleRewards.getScores();
      const onEnd = () => this._markScores();
      fillInTurns(this._scoreList, tiers, IN_VIEW, (tier) => this._addScore(tier), onEnd);
    }
    this._markScores();
  }

  private _addScore(tier: RedLandScoreRow): void {
    const node = instantiate(this._scoreItem);
    const item = node.getComponent(ScoreRewardItem)!;
    const score = Math.trunc(tier.score);
    this._scoreList.content?.addChild(node);
    this._scoreRows.push({ score, item });
    item.show(tier, (button) => this._getScoreReward(score, button));
  }

  private _markScores(): void {
    this._due.active = hasScoreReward(this._personalData);
    for (const { score, item } of this._scoreRows) {
      item.state = scoreRewardOf(score, this._personalData);
    }
  }

  private _getScoreReward(integral: number, button: Button): void {
    const { C_2_S_NEWWORLD_GET_INTEGRAL_RANK_REWARD, S_2_C_NEWWORLD_GET_INTEGRAL_RANK_REWARD } =
      Protocol;
    // Without points, or before the personal data has come, nothing is sent.
    if (!this._personalData?.integral) {
      return;
    }
    // Blocks a second tap while the request is under way; a refusal sets the state of the rows
    // again.
    button.interactable = false;
    ask(
      C_2_S_NEWWORLD_GET_INTEGRAL_RANK_REWARD,
      { integral },
      S_2_C_NEWWORLD_GET_INTEGRAL_RANK_REWARD,
      { onRefusal: () => this._markScores() },
    );
  }

  /**
   * Updates the row; after a refusal too, since the reward may have been claimed on another device.
   */
  private _newWorldGetIntegralRankReward({
    result,
    integral,
  }: Answers['S_2_C_NEWWORLD_GET_INTEGRAL_RANK_REWARD']): void {
    if (result === 0) {
      const tiers = StaticData.instance.redLandBattleRewards.getScores();
      // The static scores are truncated as in `_addScore`, or a fractional one would never equal
      // the number in the answer.
      const claimed = tiers.filter(({ score }) => Math.trunc(score) === integral);
      for (const reward of claimed.flatMap(({ Reward }) => Reward)) {
        informOf(infoOf(reward).desc);
      }
      inform('token.text9');
      this._bait.take();
    } else {
      warn('token.text10');
    }
    this._ask();
  }
}
