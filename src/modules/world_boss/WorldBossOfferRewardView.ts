/*
 * Shows what the player's damage and rank have earned, in two lists of which at most one is
 * active. init stores a snapshot of the deeds, and onLoad draws everything from it; later server
 * messages replace that snapshot with a changed copy and redraw the parts concerned. _judge writes
 * the derived states into the shared achievement records, so it has to run before the rows, the
 * demon or the scroll position read them. The demon's wounds count finished achievements, drawn or
 * not.
 */
import { countTo } from '@/core/common/countTo';
import { UIView } from '@/core/common/UIView';
import {
  addCopy,
  instantiate,
  Label,
  Node,
  prefabRef,
  ref,
  ScrollView,
  type Toggle,
} from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { bloodOf, isBeyond, rewardsOf } from '@/rules/worldBoss';
import { getCostInfo } from '@/static_data/costInfo';
import { StaticData } from '@/static_data/StaticData';
import { inShort } from '@/utils/inShort';
import { NoticeUtil } from '@/utils/NoticeUtil';
import type { BossDeeds } from './BossDeeds';
import { DemonFigure } from './DemonFigure';
import { WorldBossAchieveRowView } from './WorldBossAchieveRowView';
import { WorldBossRankRewardRowView } from './WorldBossRankRewardRowView';

/** Distance of two rows. */
const STEP = 90;
/** Seconds in which the list moves on, and until the demon shows the wounds that are still to be paid. */
const MOVE = 0.3;
const PAUSE = 0.5;

/** Rewards for damage to the demon and for ranks; his picture beside them shows his state. */
export class WorldBossOfferRewardView extends UIView {
  _achievePrefab = prefabRef();
  _rankPrefab = prefabRef();

  private _figure = ref(DemonFigure, 'panel/portrait/figure');
  private _speech = ref(Node, 'panel/speech');
  private _talk = ref(Label, 'panel/speech/label');
  private _hurtLabel = ref(Label, 'panel/hurt');
  private _shareLabel = ref(Label, 'panel/percent');
  private _achieveList = ref(ScrollView, 'panel/achievements');
  private _rankList = ref(ScrollView, 'panel/ranks');

  private _deeds: BossDeeds = { id: 0, level: 0, hurt: 0, drawn: [], rank: 0 };
  /** Number of shown wounds, including those still being animated. */
  private _wounds = 0;
  /**
   * Keyed by the ident of the achievement, so that _onDrawn can stamp the one row concerned.
   */
  private readonly _rows = new Map<number, WorldBossAchieveRowView>();

  /**
   * Merely stores: onLoad draws from these deeds, so they must be here before it runs, or the
   * zeros above are shown until a message arrives.
   */
  override init(deeds: BossDeeds): void {
    this._deeds = deeds;
  }

  override onLoad(): void {
    super.onLoad();
    this.hear(Protocol.S_2_C_CROSS_SERVER_WORLD_BOSS_PLAYER_INFO, this._onPlayerInfo);
    this.hear(Protocol.S_2_C_CROSS_SERVER_WORLD_BOSS_INFO, this._onBossInfo);
    this.hear(Protocol.S_2_C_CROSS_SERVER_WORLD_BOSS_ACHIEVE_REWARD, this._onDrawn);
    this.hear(Protocol.S_2_C_CROSS_SERVER_WORLD_BOSS_RANK_INFO, this._onRankInfo);
    this._judge();
    this._addAchievements();
    this._showRanks();
    this._showDemon();
    this._showTab(0);
  }

  /** The tabs are named by their numbers. */
  onTab({ node }: Toggle): void {
    // A node named "tab_1" gives 1. A name without an underscore gives NaN, which matches neither
    // list and hides both.
    this._showTab(Number(node.name.split('_')[1]));
  }

  private _showTab(tab: number): void {
    this._achieveList.node.active = tab === 0;
    this._rankList.node.active = tab === 1;
  }

  // Player's results

  private get _items() {
    return StaticData.instance.worldBossAchieveReward.achieveRewards;
  }

  /** Sets the states of the achievements at each showing, since all screens share these records. */
  private _judge(): void {
    const { hurt, level, drawn } = this._deeds;
    for (const item of this._items) {
      item.isFinish = isBeyond(hurt, level, item.value);
      item.isGot = drawn.includes(item.ident);
      item.rewards = rewardsOf(item).map(({ costType, value }) => getCostInfo(costType, value));
    }
  }

  private _onPlayerInfo({
    hurt,
    reward_ident: drawn,
  }: Answers['S_2_C_CROSS_SERVER_WORLD_BOSS_PLAYER_INFO']): void {
    this._deeds = { ...this._deeds, hurt, drawn };
    this._refresh();
  }

  /** The day may have ended meanwhile. */
  private _onBossInfo({ id, level }: Answers['S_2_C_CROSS_SERVER_WORLD_BOSS_INFO']): void {
    this._deeds = { ...this._deeds, id, level };
    this._refresh();
  }

  private _refresh(): void {
    this._judge();
    for (const row of this._rows.values()) {
      row.refresh();
    }
    // Must come before _showDeeds, which overwrites _wounds. Going from 8 finished to 0, as with a
    // new demon, calls bear(0); going from 3 to 4 calls suffer(4), as does an unchanged 4.
    const { length } = this._finished;
    if (length < this._wounds) {
      this._figure.bear(length);
    } else {
      this._figure.suffer(length);
    }
    this._showDeeds();
  }

  private get _finished() {
    return this._items.filter(({ isFinish }) => isFinish);
  }

  /** Shows the demon with a wound for each unclaimed achievement. */
  private _showDemon(): void {
    // With 4 finished and 1 of them drawn, bear(1) is followed by suffer(4) half a second later.
    // The second count is taken when the timer fires, so damage told in between is included.
    this._figure.bear(this._finished.filter(({ isGot }) => isGot).length);
    this.scheduleOnce(() => this._figure.suffer(this._finished.length), PAUSE);
    this._showDeeds();
  }

  private _showDeeds(): void {
    const { id, level, hurt } = this._deeds;
    const finished = this._finished;
    this._wounds = finished.length;
    this._figure.show(id || undefined);
    this._speech.active = finished.length > 0;
    const { Wound = [] } = StaticData.instance.worldBoss.getItemById(id) ?? {};
    // With 3 finished the third saying, at index 2, is taken; with none the index is -1, which
    // finds nothing and leaves the text empty.
    this._talk.text = Wound[finished.length - 1]?.content ?? '';
    countTo(this._hurtLabel, hurt, (value) => inShort(value, 1));
    // The divisor 1 replaces a blood of 0, which would give NaN or Infinity. Damage of 50 against
    // blood of 2000 shows 2.5%.
    this._shareLabel.text = `${((100 * hurt) / (bloodOf(level) || 1)).toFixed(1)}%`;
  }

  // The lists

  private _addAchievements(): void {
    for (const item of this._items) {
      const row = instantiate(this._achievePrefab);
      const view = row.getComponent(WorldBossAchieveRowView);
      if (view) {
        this._rows.set(item.ident, view);
        view.init(item);
      }
      this._achieveList.content?.addChild(row);
    }
    this.scheduleOnce(() => this._moveOn(0));
  }

  /** Scrolls to the first reward that can be taken. */
  private _moveOn(seconds: number): void {
    const next = this._items.findIndex(({ isFinish, isGot }) => isFinish && !isGot);
    if (next >= 0) {
      // Keeps the row before it in view: index 3 scrolls to 2 * 90 = 180, while 0 and 1 both stay
      // at the top.
      this._achieveList.scrollToOffset({ y: Math.max(0, next - 1) * STEP }, seconds);
    }
  }

  /** Others may overtake the player meanwhile. */
  private _onRankInfo({
    self_rank: rank,
  }: Answers['S_2_C_CROSS_SERVER_WORLD_BOSS_RANK_INFO']): void {
    if (rank !== this._deeds.rank) {
      this._deeds = { ...this._deeds, rank };
      this._showRanks();
    }
  }

  private _showRanks(): void {
    const { rank } = this._deeds;
    const { worldBossReward } = StaticData.instance;
    // Compared by identity below, so getReward must return the very record that rankRewards holds;
    // otherwise no row would be marked as the player's own.
    const own = worldBossReward.getReward(rank);
    this._rankList.content?.destroyChildren();
    for (const reward of worldBossReward.rankRewards) {
      addCopy(this._rankList.content, this._rankPrefab, WorldBossRankRewardRowView).init(
        reward,
        reward === own ? rank : 0,
      );
    }
  }

  private _onDrawn({ ident }: Answers['S_2_C_CROSS_SERVER_WORLD_BOSS_ACHIEVE_REWARD']): void {
    const item = this._items.find((one) => one.ident === ident);
    if (item) {
      this._deeds = { ...this._deeds, drawn: [...this._deeds.drawn, ident] };
      // Before _moveOn, which would otherwise still find the reward just taken.
      this._judge();
      this._rows.get(ident)?.stamp();
      NoticeUtil.showRewards(item.rewards.map(({ type, num }) => [type, 0, num]));
      this._moveOn(MOVE);
    }
  }
}
