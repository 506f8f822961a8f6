/*
 * Shows a ranking of legions or of players page by page, with the three best on a ladder. Each
 * ranking arrives in parts: the BEGIN messages add rows to a `RankingInParts`, and the END message
 * completes it and redraws the page. `_initList` draws whichever tab `_curNodeName` names, so an
 * answer for the hidden tab redraws the open one from its own rows. Both tabs share the page
 * number, while the page count follows the tab last drawn. Handlers are set up before the first
 * request, and the tab is chosen last.
 */
import { Account } from '@/cache/account/Account';
import { View } from '@/core/common/View';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { type Button, Label, Node, ref, Toggle } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type {
  NationalWarLegionRank,
  NationalWarPlayerRank,
} from '@/network/protocol/ProtocolNewWorldWar';
import { getText } from '@/utils/getText';
import { Climbers } from './Climbers';
import { NewWorldRankItem } from './NewWorldRankItem';
import { RankingInParts } from './RankingInParts';
import { RankPanel } from './RankPanel';
import { hasScoreReward, type OwnRank } from './tiers';

/** The tabs by the names of their buttons. */
export enum RANK_TAB {
  LEGION = 'btn_legion_rank',
  PRESONAL = 'btn_personal_rank',
}

type LegionRow = NationalWarLegionRank;
type PlayerRow = NationalWarPlayerRank;
type Ranking = readonly (LegionRow | PlayerRow)[];

/** Number of rows on a page of legions and of players. */
const [LEGIONS, PLAYERS] = [7, 6];
/** Number of climbers on the ladder. */
const BEST = 3;

/** Rankings of the war, for legions and for players. */
export class NewWorldRankUI extends View {
  private _btnLegion = ref(Toggle, `tabs/${RANK_TAB.LEGION}`);
  private _btnPersonal = ref(Toggle, `tabs/${RANK_TAB.PRESONAL}`);
  private _climbers = ref(Climbers, 'frame/wall/ladder');
  private _legionPanal = ref(RankPanel, 'frame/legion_panal');
  private _personalPanal = ref(RankPanel, 'frame/personal_panal');
  private _myRank = ref(NewWorldRankItem, 'frame/personal_panal/my_rank_bg');
  private _due = ref(Node, 'frame/personal_panal/btn_reward_preview/red_point');
  private _nothing = ref(Node, 'frame/nothing');
  private _nothingText = ref(Label, 'frame/nothing/bubble/words');

  private _curNodeName = '';
  /** Shown page, from 1; a change of tab keeps it. */
  private _curPage = 1;
  private _totalPage = 1;
  private readonly _legionRankList = new RankingInParts<LegionRow>();
  private readonly _personalRankList = new RankingInParts<PlayerRow>();
  private _own: OwnRank | null = null;

  /**
   * Only stores the tab; `start` chooses it, once the handlers are in place.
   */
  override init(cur_node_name: RANK_TAB | '' = ''): void {
    this._curNodeName = cur_node_name;
  }

  override start(): void {
    super.start();
    this._hearRankings();
    this._ask();
    for (const { node } of [this._legionPanal, this._personalPanal]) {
      node.find('btn_pre')?.on('click', this._changePage, this);
      node.find('btn_next')?.on('click', this._changePage, this);
    }
    this._curNodeName ||= RANK_TAB.LEGION;
    this._choose(this._curNodeName);
  }

  /** Opens another tab of the open screen. */
  override onRaised(cur_node_name: RANK_TAB | '' = ''): void {
    this._choose(cur_node_name);
  }

  private _choose(tab: string): void {
    for (const button of [this._btnLegion, this._btnPersonal]) {
      // Checks the wanted toggle and never unchecks the other; a name that fits neither changes
      // nothing.
      button.isChecked ||= button.node.name === tab;
    }
  }

  // Messages of the server

  private _hearRankings(): void {
    const {
      S_2_C_NEWWORLD_PERSONAL_INTEGRAL_RANK_BEGIN: PERSONAL_BEGIN,
      S_2_C_NEWWORLD_PERSONAL_INTEGRAL_RANK_END: PERSONAL_END,
      S_2_C_NEWWORLD_LEGION_INTEGRAL_RANK_BEGIN: LEGION_BEGIN,
      S_2_C_NEWWORLD_LEGION_INTEGRAL_RANK_END: LEGION_END,
    } = Protocol;
    this.hear(PERSONAL_BEGIN, this._newWorldPersonalIntegralRankBegion);
    this.hear(PERSONAL_END, this._newWorldPersionalIntegralRankEnd);
    this.hear(LEGION_BEGIN, this._newWorldLegionIntegralRankBegion);
    this.hear(LEGION_END, this._newWorldLegionIntegralRankEnd);
    this.on(EventEnum.ROLE_LOAD, this._forgetParts);
    // Each war has its own rankings.
    this.on(EventEnum.NEW_WORLD_COUNTRY_WAR_STATUS, this._ask);
  }

  private _ask(): void {
    this.watch(Protocol.C_2_S_NEWWORLD_LEGION_INTEGRAL_RANK);
    this.watch(Protocol.C_2_S_NEWWORLD_PERSONAL_INTEGRAL_RANK);
  }

  /** Drops an incomplete ranking, since the lost link has taken its rest. */
  private _forgetParts(): void {
    this._legionRankList.forget();
    this._personalRankList.forget();
  }

  private _newWorldLegionIntegralRankBegion({
    legion_rank_ary,
  }: Answers['S_2_C_NEWWORLD_LEGION_INTEGRAL_RANK_BEGIN']): void {
    this._legionRankList.add(legion_rank_ary);
  }

  private _newWorldLegionIntegralRankEnd(): void {
    // Completes the rows first, since both the page and the goal read them.
    this._legionRankList.end();
    this._initList();
    this._showLegionGoal();
  }

  private _newWorldPersonalIntegralRankBegion({
    player_rank_ary,
  }: Answers['S_2_C_NEWWORLD_PERSONAL_INTEGRAL_RANK_BEGIN']): void {
    this._personalRankList.add(player_rank_ary);
  }

  private _newWorldPersionalIntegralRankEnd(persion: OwnRank): void {
    // Stored before the list is drawn, because `_isOwn` compares the players' rows with it.
    this._own = persion;
    this._personalRankList.end();
    this._initList();
    this._initMyRank(persion);
    this._due.active = hasScoreReward(persion);
  }

  // Pages

  _changeTabContent({ node }: Toggle): void {
    // Set before `_initList`, which picks the panel and the ranking by this name.
    this._curNodeName = node.name;
    this._legionPanal.node.active = node.name === RANK_TAB.LEGION;
    this._personalPanal.node.active = node.name === RANK_TAB.PRESONAL;
    this._initList();
  }

  private _changePage({ node }: Button): void {
    const page = this._curPage + (node.name === 'btn_pre' ? -1 : 1);
    // From page 1 `btn_pre` would give 0, and from page 3 of 3 `btn_next` would give 4; both are
    // ignored.
    const canTurn = page < this._curPage ? page > 0 : page <= this._totalPage;
    if (canTurn) {
      this._curPage = page;
      this._initList();
      this._showPageNum();
    }
  }

  private _initList(): void {
    if (this._curNodeName === RANK_TAB.PRESONAL) {
      this._fill(this._personalPanal, this._personalRankList.rows, PLAYERS);
    } else {
      this._fill(this._legionPanal, this._legionRankList.rows, LEGIONS);
    }
  }

  /** Fills a page; a full last page is followed by an empty one. */
  private _fill(panel: RankPanel, ranking: Ranking | null, size: number): void {
    const rows = ranking ?? [];
    const start = (this._curPage - 1) * size;
    // Twelve players at six a page give 12 / 6 + 1 = 3 pages, the third one empty; thirteen also
    // give 3, with one row on the last. An empty ranking has one page.
    this._totalPage = Math.floor(rows.length / size) + 1;
    // Takes the first rows of the whole ranking, so turning a page leaves the climbers as they
    // are.
    this._climbers.show(rows.slice(0, BEST).map(({ country_id }) => country_id));
    panel.clear();
    for (const [index, row] of rows.slice(start, start + size).entries()) {
      // The first spare row ends the page, so rows behind it are not drawn either.
      if (isPlayer(row) && isSpare(row)) {
        break;
      }
      this._addRow(panel, row, start + index);
    }
    // With null there is no ranking at hand yet, so the notice stays hidden; an empty ranking
    // shows it. The rows must be added before, since `isEmpty` looks at the drawn ones.
    this._nothing.active = ranking !== null && panel.isEmpty;
    // If the ranking has rows but the page has none, the player has turned past the end.
    this._nothingText.text = getText(rows.length ? 'newWorld.rank.end' : 'newWorld.rank.nobody');
    this._showPageNum();
  }

  private _addRow(panel: RankPanel, row: LegionRow | PlayerRow, index: number): void {
    const item = panel.add(row, index);
    if (isPlayer(row)) {
      item.onName(() => this._showOwnInfo(row));
    }
    if (this._isOwn(row)) {
      item.markAsOwn();
    }
  }

  private _isOwn(row: LegionRow | PlayerRow): boolean {
    const { accName, newWorld } = Account.get().role;
    // A player needs the same rank and the same name; before his own data has come, no player's
    // row matches. A legion is told by its id alone.
    return isPlayer(row)
      ? row.rank === this._own?.rank && row.name === accName
      : row.legion_id === newWorld.myLegionId;
  }

  private _showPageNum(): void {
    // Both panels are kept alike, because a change of tab keeps the page.
    this._legionPanal.showPage(this._curPage, this._totalPage);
    this._personalPanal.showPage(this._curPage, this._totalPage);
  }

  // The player and his legion

  private _initMyRank({ rank, legion_id, legion_name, integral }: OwnRank): void {
    const { accName: name, countryId: country_id } = Account.get().role;
    this._myRank.show({ rank: rank || '-', name, country_id, legion_name, integral });
    const isAlone = legion_id <= 0;
    // Rank 0 finds no row in `goalOf` and gives the text for no rank.
    const goal = goalOf(this._personalRankList.rows ?? [], rank);
    this._personalPanal.showGoal(isAlone ? getText('newWorld.rank.alone') : goal);
  }

  private _showLegionGoal(): void {
    const rows = this._legionRankList.rows ?? [];
    const { myLegionId, hasLegion } = Account.get().role.newWorld;
    // A legion missing from the rows gives -1 + 1 = 0, which `goalOf` takes as no rank.
    const place = rows.findIndex(({ legion_id }) => legion_id === myLegionId) + 1;
    this._legionPanal.showGoal(hasLegion ? goalOf(rows, place) : getText('newWorld.rank.alone'));
  }

  // Ways to other screens

  _previewReward(): void {
    UIManager.instance.hide(ViewModule.NEW_WORLD_RANK_VIEW);
    UIManager.instance.open(ViewModule.NEW_WORLD_RANK_REWARD_VIEW);
  }

  private _showOwnInfo({ name, acc_id: accId, server_id: serverId }: PlayerRow): void {
    UIManager.instance.open(ViewModule.NEW_WORLD_LEGION_CITY, { name, accId, serverId });
  }
}

/**
 * Tells the two kinds of row apart by a field that legions lack, and narrows the type for the
 * callers.
 */
const isPlayer = (row: LegionRow | PlayerRow): row is PlayerRow => 'acc_id' in row;

/** Whether a row stands behind the last player, for nobody. */
const isSpare = ({ country_id, name }: PlayerRow): boolean => country_id <= 0 || name === '';

/** Text for the points missing for the next rank; `place` is 1 for the first, 0 without a rank. */
function goalOf(rows: Ranking, place: number): string {
  // Places count from 1 and indexes from 0. With place 3, 120 points above and 100 own, the text
  // gets 120 - 100 + 1 = 21 points and rank 2; the extra point is for overtaking rather than
  // drawing level. Place 1 has no row above, and a place outside the rows has no own one.
  const [above, own] = [rows[place - 2], rows[place - 1]];
  if (above && own) {
    return getText('newWorld.rank.next', above.integral - own.integral + 1, place - 1);
  }
  return getText(own ? 'newWorld.rank.first' : 'newWorld.rank.none');
}
