/*
 * Shows the rewards of the tournament in three tabs and handles the answers to claims. The
 * tournament state and the list of drawn grades are kept by reference, not copied, so an accepted
 * claim also changes them for whoever handed them in. Opening the view, changing the tab and
 * answering a claim all end in _setBtnSelected, which rebuilds the rows. The parent must be set
 * before the first answer arrives, because its mark is updated then.
 */
import { KeepAlive } from '@/cache/connection/KeepAlive';
import { fillInTurns } from '@/core/common/fillInTurns';
import { keepRows } from '@/core/common/keepRows';
import { pop } from '@/core/common/pop';
import { UIView } from '@/core/common/UIView';
import { RewardType } from '@/core/enum/TournamentEnum';
import { SHOW_DOWN_TIME_TYPE } from '@/core/enum/TypeEnum';
import { Label, Node, prefabRef, RichText, ref, Toggle } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { StaticData } from '@/static_data/StaticData';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { getText } from '@/utils/getText';
import { inform } from '@/utils/inform';
import { warn } from '@/utils/warn';
import {
  TournamentDrawRewardItemView,
  type TournamentInfo,
  type TournamentReward,
} from './TournamentDrawRewardItemView';
import type { TournamentView } from './TournamentView';

export { RewardType };

/** Number of visible rewards. */
const IN_VIEW = 5;

const TITLES: Record<RewardType, string> = {
  [RewardType.DAILY]: 'new.city.battle.help.text105',
  [RewardType.INTEGRAL]: 'new.city.battle.help.text106',
  [RewardType.RANK]: 'new.city.battle.help.text107',
};

/** Rewards for matches, grades and ranks. The lists of taken ones are those of the main screen. */
export class TournamentRewardView extends UIView {
  _preRewardItem = prefabRef();

  private _buttons = ref(Node, 'container/buttons');
  private _close = ref(Node, 'container/close');
  private _title = ref(Label, 'container/body/title');
  private _time = ref(RichText, 'container/body/time');
  private _rewards = ref(Node, 'container/body/rewards/view/content');
  private _rank = ref(RichText, 'container/body/bottom/rank');
  private _integral = ref(RichText, 'container/body/bottom/integral');
  private _highest = ref(RichText, 'container/body/bottom/highest');

  private _rewardType = RewardType.DAILY;
  private _tournamentInfo!: TournamentInfo;
  private _integralDrawIndex: number[] = [];
  private _parent!: TournamentView;

  set parent(view: TournamentView) {
    this._parent = view;
  }

  override onLoad(): void {
    super.onLoad();
    this._close.on('click', this._onClose, this);
    // The list is looked up inside the handler, when the answer arrives, because init may have put
    // another state in place since loading.
    this.hear(Protocol.S_2_C_TOURNAMENT_DRAW_REWARD, ({ ident }) =>
      this._onDrawRewardNetworkCallback(this._tournamentInfo.draw_index, ident),
    );
    this.hear(Protocol.S_2_C_TOURNAMENT_DRAW_INTEGRAL_REWARD, ({ integral }) =>
      this._onDrawRewardNetworkCallback(this._integralDrawIndex, integral),
    );
  }

  /** The tab chosen last is shown again. */
  override init(info: TournamentInfo, integralDrawIndex: number[]): void {
    this._tournamentInfo = info;
    this._integralDrawIndex = integralDrawIndex;
    // Called directly because _onTabClick ignores the tab that is already chosen, while new data
    // needs a redraw even then.
    this._setBtnSelected(this._rewardType);
    const rank = info.rank || getText('athletics.rank.none');
    this._rank.text = getText('new.city.battle.help.text110', rank);
    this._integral.text = getText('new.city.battle.help.text111', info.cur_integral);
    this._highest.text = getText('new.city.battle.help.text112', info.max_integral);
  }

  onTab({ node }: Toggle): void {
    // The position among the buttons is used as the RewardType, so the order of the children must
    // match the values of the enum.
    this._onTabClick(this._buttons.children.indexOf(node));
  }

  private _onTabClick(tab: RewardType): void {
    if (tab !== this._rewardType) {
      this._rewardType = tab;
      this._setBtnSelected(tab);
    }
  }

  private _setBtnSelected(tab: RewardType): void {
    this._buttons.children[tab].getComponent(Toggle)?.setSilently(true);
    this._title.text = getText(TITLES[tab]);
    this._time.node.active = false;
    // Stops a countdown left by the rank tab. It has to come before _startCountdown, or the new
    // countdown would be cancelled at once.
    this.unscheduleAll();
    const rewards = this._rowsOf(tab);
    const rowOf = keepRows(
      this._rewards,
      this._preRewardItem,
      TournamentDrawRewardItemView,
      rewards,
      (reward) => reward,
    );
    fillInTurns(this, rewards, IN_VIEW, (reward) =>
      rowOf(reward).init(reward, tab, this._tournamentInfo, this._integralDrawIndex),
    );
    if (tab === RewardType.RANK) {
      this._startCountdown();
    }
  }

  /** Rewards of a tab, with the taken ones at the end. */
  private _rowsOf(tab: RewardType): TournamentReward[] {
    const { qxMatchReward, qxIntegralReward, qxRankReward } = StaticData.instance;
    const { draw_index } = this._tournamentInfo;
    switch (tab) {
      case RewardType.DAILY:
        // Each tab has its own key for drawn rewards: the ident for matches, the upper end for
        // grades. Mixing them up would mark the wrong rows as taken.
        return sort(Object.values(qxMatchReward.json), ({ ident }) => ident, draw_index);
      case RewardType.INTEGRAL: {
        const grades = Object.values(qxIntegralReward.json);
        return sort(grades, ({ integralLimit }) => integralLimit, this._integralDrawIndex);
      }
      default:
        // Rank rows offer no claim, so there are no drawn ones to move and the order of the table
        // stays.
        return Object.values(qxRankReward.json);
    }
  }

  /** Runs to the end of the week, and keeps its last text. */
  private _startCountdown(): void {
    const { CHINESE } = SHOW_DOWN_TIME_TYPE;
    this._time.node.active = true;
    const tick = () => {
      // The state is read anew on each tick, so an end time given by a later init counts at once.
      // Rounding the server time down makes the rest larger: an end of 1000 at 940.7 leaves 60,
      // not 59.
      const left = this._tournamentInfo.end_time - Math.floor(KeepAlive.instance.serverUTCTime);
      if (left <= 0) {
        this.unschedule(tick);
      } else {
        const time = DateTimeUtil.downTime(left, CHINESE, true, true);
        this._time.text = getText('tournament.btn.text7', time);
      }
    };
    this.schedule(tick, 1);
  }

  /** Handles the answer to a claim; no reward means a refusal. */
  private _onDrawRewardNetworkCallback(drawn: number[], reward: number): void {
    // The key joins the list before the redraw below, which then finds the reward drawn, moves it
    // to the end and hides its claim button.
    if (reward !== 0) {
      drawn.push(reward);
      inform('passport.text34');
      pop(this._title.node);
    } else {
      warn('tournament.reward.refused');
    }
    // Runs after a refusal too, so the rows are rebuilt from the lists as they stand.
    this._setBtnSelected(this._rewardType);
    // Has to follow the push, because the mark of the main screen is worked out from the drawn
    // rewards.
    this._parent.checkCanDrawReward();
  }

  private _onClose(): void {
    this.node.active = false;
  }
}

/**
 * Puts undrawn rows first and orders each group by ascending id: ids 3, 1 and 2 with 1 drawn
 * become 2, 3, 1. The rows are copied because sorting works in place and would reorder the
 * caller's array.
 */
function sort<Row>(
  rows: readonly Row[],
  idOf: (row: Row) => number,
  drawn: readonly number[],
): Row[] {
  const place = (row: Row) => (drawn.includes(idOf(row)) ? 1 : 0);
  return [...rows].sort((a, b) => place(a) - place(b) || idOf(a) - idOf(b));
}
