/*
 * Shows one reward of the tournament and sends the claim for it. The kind of table row is told by
 * the fields it carries, and each kind writes its own title, picks the visible button state and
 * fills the goods. Match and grade rows share the status logic, while rank rows hide the buttons
 * and use the wider strip. A claim relies on the row and tab stored by init. No listener for a
 * successful answer is set here, so the owner has to redraw the row.
 */
import { VexaPath } from '@/config/VexaPath';
import { ask, warnIfRefused } from '@/core/common/ask';
import { UIView } from '@/core/common/UIView';
import { MatchTypeEnum, RewardType } from '@/core/enum/TournamentEnum';
import { Button, Label, Node, prefabRef, RichText, ref, Sprite, withCommas } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { QxGradeRow } from '@/static_data/QxIntegralRewardJson';
import type { QxMatchRewardRow } from '@/static_data/QxMatchRewardJson';
import type { QxRankRow } from '@/static_data/QxRankRewardJson';
import { QxRewardItem } from '@/static_data/QxRewardItem';
import type { RewardRow } from '@/static_data/RewardRow';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { StringUtil } from '@/utils/StringUtil';
import { fillRewards } from './fillRewards';

export { MatchTypeEnum };

export enum DrawStatusEnum {
  UNCOMPLETED = 0,
  COMPLETED = 1,
  GOT_IT = 2,
}

/** State of the player's tournament, which the main screen shares. */
export type TournamentInfo = Answers['S_2_C_TOURNAMENT_LOAD'];

/** A row of one of the three tables. */
export type TournamentReward = QxMatchRewardRow | QxGradeRow | QxRankRow;

const NAME = 0xffffcc;
const RANGE = 0xf1be36;
/**
 * The index is the rank limit itself, not the limit less one: 1 gives 0xe7eb6c and 3 gives
 * 0x7aecff. Raising LAST_MEDAL needs further entries here.
 */
const RANK_COLOR = [0xffffff, 0xe7eb6c, 0xf6ffff, 0x7aecff];
/** Up to this rank each has a medal. */
const LAST_MEDAL = 3;
/** Width and position of the goods, beside the buttons or alone. */
const STRIP = { width: 500, x: 5 } as const;
const LONG_STRIP = { width: 670, x: 90 } as const;

/** A server that gives nothing tells how the player stands. */
const REFUSED = {
  refusal: Protocol.S_2_C_TOURNAMENT_LOAD,
  onRefusal: warnIfRefused('tournament.reward.refused'),
};

/**
 * Pairs each match type with the field of the tournament state that counts its progress and with
 * the key of its title text.
 */
const PROGRESS = {
  [MatchTypeEnum.FIGHT]: ['battle_num', 'new.city.battle.help.text108'],
  [MatchTypeEnum.VICTORY]: ['win_num', 'new.city.battle.help.text109'],
} as const;

/** Reward of the tournament for matches, a grade or a rank. */
export class TournamentDrawRewardItemView extends UIView {
  _preRewardItem = prefabRef();

  private _get = ref(Button, 'btns/get');
  private _got = ref(Node, 'btns/got');
  private _uncompleted = ref(Node, 'btns/uncompleted');
  private _title = ref(RichText, 'title');
  private _title2 = ref(Node, 'title_2');
  private _medal = ref(Sprite, 'title_2/bg');
  private _medalNum = ref(Label, 'title_2/num');
  private _body = ref(Node, 'body');

  private _reward!: TournamentReward;
  private _rewardType = RewardType.DAILY;

  override init(
    reward: TournamentReward,
    rewardType: RewardType,
    info: TournamentInfo,
    integralDrawIndex: readonly number[],
  ): void {
    this._reward = reward;
    this._rewardType = rewardType;
    // Hidden before the kind of row is known; only _showRank turns it on again, for ranks with a
    // medal.
    this._title2.active = false;
    if ('matchType' in reward) {
      this._showMatches(reward, info);
    } else if ('integralMin' in reward) {
      this._showGrade(reward, info, integralDrawIndex);
    } else {
      this._showRank(reward);
    }
  }

  private _showGrade(row: QxGradeRow, info: TournamentInfo, drawn: readonly number[]): void {
    const { name, integralMin: min, integralLimit: max } = row;
    const range = StringUtil.rich(`${withCommas(min)}~${withCommas(max)}`, RANGE);
    this._title.text = `${StringUtil.rich(name, NAME)}\n${range}`;
    // A grade is reached at its lower end, measured by the highest integral, but is recorded as
    // drawn under its upper end. For a grade of 100 to 199, a highest integral of 150 is enough,
    // and 199 in the drawn list marks it as taken.
    this._showStatus(info.max_integral >= min, drawn.includes(max));
    this._showRewards(row.Reward);
  }

  private _showMatches(row: QxMatchRewardRow, info: TournamentInfo): void {
    const progress = PROGRESS[row.matchType as MatchTypeEnum];
    // A match type without an entry in PROGRESS leaves the title, buttons and goods untouched.
    if (!progress) {
      return;
    }
    const [count, text] = progress;
    this._title.text = getText(text, info[count], row.matchNum);
    this._showStatus(info[count] >= row.matchNum, info.draw_index.includes(row.ident));
    this._showRewards(row.Reward);
  }

  private _showRank({ rewardRankLimit: limit, name, Reward }: QxRankRow): void {
    for (const mark of [this._get.node, this._got, this._uncompleted]) {
      mark.active = false;
    }
    // The limit of the row decides: 3 still shows the medal with its number, while 4 shows the
    // plain name instead. The two titles exclude each other.
    const hasMedal = limit <= LAST_MEDAL;
    this._title2.active = hasMedal;
    this._title.node.active = !hasMedal;
    if (hasMedal) {
      showAsyncImage(this._medal, `${VexaPath.UI}tournament/ui_d_63_${limit}`);
      this._medalNum.text = limit;
      this._medalNum.node.color = RANK_COLOR[limit];
    } else {
      this._title.text = name;
    }
    this._showRewards(Reward, LONG_STRIP);
  }

  /**
   * Drawn outranks reached, so exactly one of the three nodes is visible. Reached but not drawn
   * gives COMPLETED and shows the claim button; reached and drawn gives GOT_IT. The interactable
   * flag follows isReached alone, and _onDrawReward tests it before sending anything.
   */
  private _showStatus(isReached: boolean, isDrawn: boolean): void {
    const { UNCOMPLETED, COMPLETED, GOT_IT } = DrawStatusEnum;
    const reached = isReached ? COMPLETED : UNCOMPLETED;
    const status = isDrawn ? GOT_IT : reached;
    this._get.interactable = isReached;
    this._get.node.active = status === COMPLETED;
    this._got.active = status === GOT_IT;
    this._uncompleted.active = status === UNCOMPLETED;
  }

  private _showRewards(
    rewards: readonly RewardRow[],
    { width, x }: typeof STRIP | typeof LONG_STRIP = STRIP,
  ): void {
    this._body.width = width;
    this._body.x = x;
    const items = rewards.map((row) => new QxRewardItem(row));
    fillRewards(this._body, this._preRewardItem, items);
  }

  _onDrawReward(): void {
    const { _reward: reward, _rewardType: tab } = this;
    if (!this._get.interactable) {
      return;
    }
    // Match rewards are claimed by ident and grade rewards by their upper end, the same keys that
    // the lists of drawn rewards hold. A row that fits neither branch sends nothing.
    if (tab === RewardType.DAILY) {
      ask(
        Protocol.C_2_S_TOURNAMENT_DRAW_REWARD,
        { ident: reward.ident },
        Protocol.S_2_C_TOURNAMENT_DRAW_REWARD,
        REFUSED,
      );
    } else if ('integralLimit' in reward) {
      const integral = reward.integralLimit;
      ask(
        Protocol.C_2_S_TOURNAMENT_DRAW_INTEGRAL_REWARD,
        { integral },
        Protocol.S_2_C_TOURNAMENT_DRAW_INTEGRAL_REWARD,
        REFUSED,
      );
    }
  }
}
