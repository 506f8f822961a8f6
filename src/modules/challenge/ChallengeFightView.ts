/*
 * Shows the seats of a cup in pages and keeps three things in step: the page, the chosen seat and
 * the countdown to the next dare. The window must call init before the node is added, since onLoad
 * reads the window to request the seats. Lists of players arrive as events and are drawn by
 * _showPage, which moves seat entries between a pool and the page. The choice is handed to the
 * window, which sends the dare; the answer comes back here and restarts the countdown.
 */
import { Account } from '@/cache/account/Account';
import { EMPTY_REPORT } from '@/cache/challenge/Challenge';
import type { CupPlayer } from '@/cache/challenge/ChallengeCup';
import { CDManager } from '@/cache/role/CDManager';
import { UIView } from '@/core/common/UIView';
import { ChallengeResultEnum, ChallengeTopTypeEnum } from '@/core/enum/ChallengeEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { instantiate, Node, prefabRef, ref } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { getText } from '@/utils/getText';
import { inform } from '@/utils/inform';
import { ChallengePlayerView } from './ChallengePlayerView';
import type { ChallengeView } from './ChallengeView';
import { showTip } from './showTip';

/**
 * Seats on one page, and also the number of entries made for the pool, so a full page can be drawn
 * without creating more.
 */
export const MAX_CHALLENGE_NUMBER = 18;
/** The rest between two dares. */
export const DARE_CLOCK = 'dare_chall_cd_time';
const FORGET = 0.1;

const { CD_TIME_COOLING, LOSE, WIN } = ChallengeResultEnum;
/**
 * A result code that is not listed here gives no message.
 */
const RESULTS: Readonly<Record<number, string>> = {
  [CD_TIME_COOLING]: 'dialog.challenge.error2',
  [LOSE]: 'dialog.challenge.text22',
  [WIN]: 'dialog.challenge.text21',
};

/** The seats of a cup, a page at a time; the player chooses whom he dares. */
export class ChallengeFightView extends UIView {
  _playerPrefab = prefabRef();

  private _body = ref(Node, 'body');
  private _left = ref(Node, 'left');
  private _right = ref(Node, 'right');

  private _window: ChallengeView | null = null;
  private _players: readonly CupPlayer[] = [];
  private _page = 1;
  private _chosen: ChallengePlayerView | null = null;
  private readonly _shown: ChallengePlayerView[] = [];
  private readonly _pool: ChallengePlayerView[] = [];

  override init(window: ChallengeView): void {
    this._window = window;
    this._startDareClock();
  }

  override onLoad(): void {
    super.onLoad();
    // The entries are made once and reused for every page. Each click handler is bound to its
    // entry, not to a player, so it stays right when the entry gets another seat.
    while (this._pool.length < MAX_CHALLENGE_NUMBER) {
      const entry = instantiate(this._playerPrefab).getComponent(ChallengePlayerView);
      if (entry) {
        entry.node.on('click', () => this._onSelect(entry), this);
        this._pool.push(entry);
      }
    }
    this.on(EventEnum.ON_CHALLENGE_TOP64_LOAD_SUCCESS, this._onPlayers);
    this.on(EventEnum.ON_CHALLENGE_TOP32_LOAD_SUCCESS, this._onPlayers);
    this.on(EventEnum.ON_CHALLENGE_TOP16_LOAD_SUCCESS, this._onPlayers);
    this.on(EventEnum.ON_CHALLENGE_DARE_CALLBACK, this._onDared);
    this._left.active = false;
    this._right.active = false;
    if (
      this._window &&
      Account.get().role.challenge.challengeCCType === ChallengeTopTypeEnum.TOP_64
    ) {
      const { challengeType } = this._window;
      this.watch(Protocol.C_2_S_REQUEST_TOP64, { cup_type: challengeType });
    }
  }

  override onDestroy(): void {
    // Pooled entries have no parent, so nothing else would destroy them along with this view.
    for (const { node } of this._pool) {
      node.destroy();
    }
    super.onDestroy();
  }

  // Pages

  private get _pages(): number {
    return Math.ceil(this._players.length / MAX_CHALLENGE_NUMBER);
  }

  /** Updates the seats, and keeps the page and the selection. While the seats are told anew, there are none. */
  private _onPlayers(players: readonly CupPlayer[]): void {
    if (players.length === 0) {
      return;
    }
    // The seat number is noted before _showPage clears the choice. The entry itself would not do,
    // as it may show another seat after the redraw.
    const seat = this._chosen?.pos;
    this._players = players;
    // The page is limited to those that still exist: on page 3 of 40 players, a new list of 20
    // leaves ceil(20 / 18) = 2 pages, so page 2 is shown.
    this._showPage(Math.max(1, Math.min(this._page, this._pages)));
    this._select(this._shown.find(({ pos }) => pos === seat) ?? null);
  }

  onLeft(): void {
    if (this._page > 1) {
      this._showPage(this._page - 1);
    }
  }

  onRight(): void {
    if (this._page < this._pages) {
      this._showPage(this._page + 1);
    }
  }

  private _showPage(page: number): void {
    this._page = page;
    this._left.active = page > 1;
    this._right.active = page < this._pages;
    // The choice is dropped while the old entries are still in _shown, because _select only
    // reaches those.
    this._select(null);
    this._window?.showBtnStatus();
    // The old entries go back to the pool before new ones are taken; otherwise a second full page
    // would find the pool empty.
    for (const entry of this._shown.splice(0)) {
      entry.node.removeFromParent();
      this._pool.push(entry);
    }
    // Pages count from 1: page 2 starts at index 18 and takes the players up to index 35, or fewer
    // at the end of the list.
    const first = (page - 1) * MAX_CHALLENGE_NUMBER;
    for (const player of this._players.slice(first, first + MAX_CHALLENGE_NUMBER)) {
      const entry = this._pool.shift();
      if (entry) {
        this._body.addChild(entry.node);
        entry.init(player);
        this._shown.push(entry);
      }
    }
  }

  // Choice of a seat

  private _onSelect(entry: ChallengePlayerView): void {
    const { isChallengeApplyTime, isChallengeChipInTime } = Account.get().role.challenge;
    if (isChallengeApplyTime || isChallengeChipInTime) {
      this._select(entry);
    } else {
      // Outside the times for daring and betting a tap chooses nothing, and a moment later the
      // highlight is cleared from all shown seats.
      this.scheduleOnce(() => this._select(null), FORGET);
    }
  }

  /**
   * The only place that changes the choice, so the highlight, _chosen and the window's target
   * agree. Null clears all three.
   */
  private _select(entry: ChallengePlayerView | null): void {
    for (const one of this._shown) {
      one.isSelected = one === entry;
    }
    this._chosen = entry;
    if (this._window) {
      this._window.currentChallengePlayer = entry;
    }
  }

  private _onDared({ ret, cd_time, general_report_id }: Answers['S_2_C_DARE_CHALLENGER']): void {
    if (RESULTS[ret]) {
      inform(RESULTS[ret]);
    }
    // The seat may have been told before.
    this._window?.showBtnStatus();
    // The new waiting time must be stored first, since the clock reads it as soon as it starts.
    CDManager.instance.setCD(DARE_CLOCK, cd_time);
    this._startDareClock();
    // A refused challenge has no fight.
    if (general_report_id !== EMPTY_REPORT) {
      UIManager.instance.open(ViewModule.ARENA_CHALLENGE_UI, general_report_id, this);
    }
  }

  private _startDareClock(): void {
    // Removing the old timer first keeps a single one running, however often the clock is started.
    // The first tick runs at once, so the text does not lag by a second, and its result tells
    // whether a timer is needed at all.
    this.unschedule(this._tickDareClock);
    if (this._tickDareClock()) {
      this.schedule(this._tickDareClock, 1);
    }
  }

  /** Shows the waiting time until the next challenge. */
  private readonly _tickDareClock = (): boolean => {
    const seconds = CDManager.instance.getCDTime(DARE_CLOCK);
    const isResting = seconds > 0;
    if (this._window) {
      const time = DateTimeUtil.downTime(seconds, undefined, false);
      showTip(this._window.tips, isResting ? getText('challenge.new.text19', time) : '');
    }
    if (!isResting) {
      this.unschedule(this._tickDareClock);
    }
    return isResting;
  };
}
