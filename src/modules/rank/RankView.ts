/*
 * Shows five rank lists in one fixed set of rows, which come from the server in two ways. Attack,
 * level and power are fetched page by page as they are looked at, kept in _known by place, and
 * completed by further requests as long as places are missing. Legions and contributions arrive in
 * parts that are gathered until an END answer, after which their pages are cut locally.
 * _curRankType and _curPage decide what is seen, so they have to be right before _fill runs.
 * Tapping a row asks for the player's card, which opens when the answer comes.
 */
import { Account } from '@/cache/account/Account';
import { View } from '@/core/common/View';
import { EventEnum } from '@/core/enum/EventEnum';
import { RankTypeEnum } from '@/core/enum/RankEnum';
import { instantiate, Label, Node, prefabRef, ref, refs, Toggle } from '@/engine';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type {
  NationalWarLegionRankInfo,
  NationalWarPlayerRankInfo,
} from '@/network/protocol/ProtocolNewWorld';
import type { RankInfo } from '@/network/protocol/ProtocolRank';
import { Unanswered } from '@/network/Unanswered';
import { RANKS_ON_PAGE } from '@/rules/ranks';
import { getText } from '@/utils/getText';
import { MessageBox } from '@/utils/MessageBox';
import { MessageBoxOption } from '@/utils/MessageBoxOption';
import { StringUtil } from '@/utils/StringUtil';
import { RankItem } from './RankItem';
import { RankPopInfo } from './RankPopInfo';

const { ATTACK, LEVEL, POWER, LEGION, CONTRIBUTION } = RankTypeEnum;
/** The new world's list of what players have done for their legions. */
const CONTRIBUTIONS = 1;
const CHOSEN = 0xfeff6c;
const RESTING = 0xf1ffff;
const RED = 0xff0000;
const PAGE_NUM = RANKS_ON_PAGE;

/** The texts of each list: own value and place, and the heads of the columns with values and with names. */
const CAPTIONS: Record<RankTypeEnum, readonly [string, string, string, string]> = {
  [ATTACK]: ['dialog.rank.text1', 'dialog.rank.text2', 'dialog.rank.beat', 'dialog.rank.name'],
  [LEVEL]: ['dialog.rank.text5', 'dialog.rank.text6', 'dialog.rank.lvl', 'dialog.rank.name'],
  [POWER]: ['dialog.rank.text3', 'dialog.rank.text4', 'dialog.rank.zhanli', 'dialog.rank.name'],
  [LEGION]: [
    'newworld.rank.info1',
    'new.world.score.label1',
    'newworld.rank.info2',
    'dialog.cg.info0',
  ],
  [CONTRIBUTION]: [
    'newworld.rank.info4',
    'newworld.rank.info5',
    'newworld.rank.info3',
    'dialog.rank.name',
  ],
};
/** Descriptions of the lists. */
const DESCRIPTIONS: Partial<Record<RankTypeEnum, string>> = {
  [ATTACK]: 'bug.other52',
  [POWER]: 'bug.other51',
};

/** Content of a row. */
interface Entry {
  /** The name of the row, by which a tap knows whom it means. */
  readonly key: string;
  readonly name: string;
  readonly country: number;
  readonly value: number;
}

/** The lists of honour on the city's square, a page at a time, and the player's own place in each. */
export class RankView extends View {
  static readonly PAGE_NUM = PAGE_NUM;

  _rankItem = prefabRef();
  /**
   * The position of a button is the value of its list in RankTypeEnum, which onTab, _highlight and
   * _choose rely on.
   */
  _btnAry = refs(Node);

  private _rows = ref(Node, 'rows');
  private _selfRankItem = ref(RankItem, 'self/rank_item');
  private _selfTypeTxt = ref(Label, 'self/type');
  private _selfTypeValueTxt = ref(Label, 'self/type_value');
  private _selfRankTxt = ref(Label, 'self/rank');
  private _selfRankValueTxt = ref(Label, 'self/rank_value');
  private _titleTxt0 = ref(Label, 'titles/value');
  private _titleTxt2 = ref(Label, 'titles/name');
  private _pageTxt = ref(Label, 'pages/page');
  private _descGroup = ref(Node, 'detail_group');
  private _descTxt = ref(Label, 'detail_group/desc_txt');
  private _descIcon = ref(Node, 'detail_group/desc_icon');
  private _talk = ref(Label, 'talk/label');
  private _btnHelp = ref(Node, 'btn_help');
  private _rankPopInfo = ref(RankPopInfo, 'pop/rank_pop_ui');

  private _curRankType = LEVEL;
  private _curPage = 1;
  private _totalPage = 1;
  private _rankItemAry: RankItem[] = [];
  /** The players of the own server's list who are known, by their places from 0 on: those of the server's last page. */
  private _known = new Map<number, RankInfo>();
  private _total = 0;
  /** How many players the server puts on a page, and the pages that it has not sent yet, in its order. */
  private _onServerPage = 2 * PAGE_NUM;
  /**
   * _onLoadRankInfo takes the page number of an answer from here, so every request for a page has
   * to be entered before it is sent.
   */
  private readonly _asked = new Unanswered<{
    readonly type: RankTypeEnum;
    readonly page: number;
  }>();
  private _legionRankInfoAry: readonly NationalWarLegionRankInfo[] = [];
  private _contributionAry: readonly NationalWarPlayerRankInfo[] = [];
  /** The lists of the new world as long as they are coming in, part by part. */
  private _comingLegions: NationalWarLegionRankInfo[] = [];
  private _comingPlayers: NationalWarPlayerRankInfo[] = [];
  /** Name of the tapped player; answers about others are ignored. */
  private _wanted = '';

  override onLoad(): void {
    super.onLoad();
    this.hear(Protocol.S_2_C_LOAD_RANK_INFO, this._onLoadRankInfo);
    this.hear(Protocol.S_2_C_RANK_SELF_INFO, this._onRankSelfInfo);
    this.hear(Protocol.S_2_C_NEWWORLD_LEGION_RANK_INFO, this._onLegionRankInfo);
    this.hear(Protocol.S_2_C_NEWWORLD_LEGION_RANK_INFO_END, this._onLegionRankInfoEnd);
    this.hear(Protocol.S_2_C_NEWWORLD_PLAYER_RANK_INFO, this._onPlayerRankInfo);
    this.hear(Protocol.S_2_C_NEWWORLD_PLAYER_RANK_INFO_END, this._onPlayerRankInfoEnd);
    this.hear(Protocol.S_2_C_FOLLOWER_INFO, this._onFollowerInfo);
    this.hear(Protocol.S_2_C_NEWWORLD_PLAYER_INFO, this._onNewWorldPlayerInfo);
    // Requests from before the role was loaded are forgotten; otherwise a later answer would be
    // taken for one of them and its players put at the wrong places.
    this.on(EventEnum.ROLE_LOAD, () => this._asked.clear());
    // This goes to _ask and not to _request, so the page and its rows stay in view while the list
    // is fetched again.
    this.onStale(this._ask);
    // The rows are made once and filled anew for each page, so there are never more than PAGE_NUM
    // of them.
    this._rankItemAry = Array.from({ length: PAGE_NUM }, () => this._addRow());
  }

  override start(): void {
    this._highlight(this._curRankType);
    this._request();
  }

  private _addRow(): RankItem {
    const row = instantiate(this._rankItem);
    this._rows.addChild(row);
    // The handler reads the name of the row at the time of the tap, because _fill gives the same
    // row other players.
    row.on('click', () => this._onItemClick(row));
    const item = row.getComponent(RankItem);
    if (!item) {
      throw new Error('a row of the rank list has no RankItem');
    }
    item.reset();
    return item;
  }

  // Tabs

  onTab({ node }: Toggle): void {
    this._onClickBtn(this._btnAry.indexOf(node));
  }

  _onClickBtn(type: RankTypeEnum): void {
    // Tapping the tab that is already open neither empties the rows nor asks again.
    if (type !== this._curRankType) {
      this._highlight(type);
      this._request();
    }
  }

  private _highlight(type: RankTypeEnum): void {
    // This comes first because _tipsCallback, which decides below whether the help button is
    // shown, reads it.
    this._curRankType = type;
    for (const [index, button] of this._btnAry.entries()) {
      const label = button.getComponentInChildren(Label);
      if (label) {
        label.node.color = index === type ? CHOSEN : RESTING;
      }
    }
    const [own, place, value, name] = CAPTIONS[type];
    this._selfTypeTxt.text = getText(own);
    this._selfRankTxt.text = getText(place);
    this._titleTxt0.text = getText(value);
    this._titleTxt2.text = getText(name);
    this._showDesc(DESCRIPTIONS[type] ?? '');
    this._btnHelp.active = this._tipsCallback().length > 0;
    this._rankPopInfo.hide();
  }

  private _request(): void {
    for (const item of [...this._rankItemAry, this._selfRankItem]) {
      item.reset();
    }
    this._selfTypeValueTxt.text = '';
    this._selfRankValueTxt.text = '';
    // The page has to be back at 1 before _ask, which derives the server's page from it.
    this._curPage = 1;
    this._totalPage = 1;
    this._ask();
  }

  /** Asks for the list as it is now, from the page on that is looked at. */
  private _ask(): void {
    this._known.clear();
    if (this._curRankType === LEGION) {
      // Parts of an earlier delivery are dropped, so that they do not mix with those of the new
      // one. The finished list stays in place until the END answer.
      this._comingLegions = [];
      Connection.get().send(Protocol.C_2_S_NEWWORLD_LEGION_RANK_INFO);
    } else if (this._curRankType === CONTRIBUTION) {
      this._comingPlayers = [];
      const request = { rank_type: CONTRIBUTIONS };
      Connection.get().send(Protocol.C_2_S_NEWWORLD_PLAYER_RANK_INFO, request);
    } else {
      // With nothing known, _missing is the server's page that holds the first place in view.
      // While the total is still 0 there are no places and it is undefined, so page 1 is asked
      // for.
      this._askForPage(this._missing ?? 1);
    }
  }

  _showDesc(key: string): void {
    this._descGroup.active = key !== '';
    this._descTxt.text = key && getText(key);
    // An icon move that is still waiting belongs to the previous text and is dropped. This clears
    // all timers of the view, so any other timer added here would go too.
    this.unscheduleAll();
    this.scheduleOnce(() => {
      const { x, width } = this._descTxt.node;
      // Puts the icon 2 to the left of a centred text: with x 100, width 80 and an icon 20 wide,
      // 100 - 40 - 10 - 2 = 48. The width is read after the short delay and not right after the
      // text was set.
      this._descIcon.x = x - width / 2 - this._descIcon.width / 2 - 2;
    }, 0.05);
  }

  // Pages

  _onNextBtn(): void {
    this._turnTo(this._curPage + 1);
  }

  _onPreBtn(): void {
    this._turnTo(this._curPage - 1);
  }

  private _turnTo(page: number): void {
    if (page < 1 || page > this._totalPage) {
      return;
    }
    this._curPage = page;
    if (this._curRankType === LEGION) {
      // The new world's lists are held whole, so turning their pages needs no request.
      this._setPage(page);
    } else if (this._curRankType === CONTRIBUTION) {
      this._setContributionPage(page);
    } else if (this._missing === undefined) {
      this._showPlayers();
    } else {
      const places = this._places;
      // Only players on the new page are kept, so _known does not grow with every page turned. The
      // rows keep showing the old page until the answer fills them.
      this._known = new Map([...this._known].filter(([place]) => places.includes(place)));
      this._askForMissing();
    }
  }

  private _askForPage(page: number): void {
    const type = this._curRankType;
    this._asked.add({ type, page });
    Connection.get().send(Protocol.C_2_S_LOAD_RANK_INFO, { rank_type: type, page_id: page });
  }

  /** Asks for the first page that is missing, unless it is on its way or has just come. */
  private _askForMissing(come = 0): void {
    const page = this._missing;
    // Turning to and fro while an answer is on its way must not send the same request twice.
    const isAsked = this._asked.has((one) => one.type === this._curRankType && one.page === page);
    // A page that has just come and still leaves places open is not asked for again at once;
    // otherwise a server that sends fewer players than it counts would be asked without end.
    if (page !== undefined && page !== come && !isAsked) {
      this._askForPage(page);
    }
  }

  /** The places on the page that is looked at, as far as the list goes. */
  private get _places(): number[] {
    const first = (this._curPage - 1) * PAGE_NUM;
    // With 10 rows a page and 23 players, page 3 has the places 20 to 22. An empty list gives no
    // places, and Math.max keeps the count from going below 0.
    const count = Math.max(0, Math.min(PAGE_NUM, this._total - first));
    return Array.from({ length: count }, (_, index) => first + index);
  }

  /** The server's page with the first player who is still missing. */
  private get _missing(): number | undefined {
    const place = this._places.find((one) => !this._known.has(one));
    // Places count from 0 and the server's pages from 1: with 20 players on a server page, place
    // 30 is on page floor(30 / 20) + 1 = 2.
    return place === undefined ? undefined : Math.floor(place / this._onServerPage) + 1;
  }

  _setPage(page: number): void {
    const legions = pageOf(this._legionRankInfoAry, page);
    this._fill(
      legions.map(({ legion_name: name, country_id: country, value }) => {
        return { key: name, name, country, value };
      }),
    );
  }

  _setContributionPage(page: number): void {
    const players = pageOf(this._contributionAry, page);
    this._fill(
      players.map((player) => {
        const { name, country_id: country, value } = player;
        // Names may occur on several servers, so the key is built from account and server instead.
        return { key: keyOf(player), name, country, value };
      }),
    );
  }

  private _fill(entries: readonly Entry[]): void {
    this._pageTxt.text = this._curPage;
    for (const [index, item] of this._rankItemAry.entries()) {
      const entry = entries[index];
      if (entry) {
        // The key travels in the name of the node, where _onItemClick finds it. An empty name
        // marks a row without an entry.
        item.node.name = entry.key;
        // With 10 rows a page, the first row of page 3 gets rank 2 * 10 + 0 + 1 = 21.
        item.rank = (this._curPage - 1) * PAGE_NUM + index + 1;
        item.playerName = entry.name;
        item.country = entry.country;
        item.level = Math.max(0, entry.value);
      } else {
        item.node.name = '';
        item.reset();
      }
    }
    // The first entry is the leader of the list on page 1 alone, so the talk stays as it is on
    // other pages.
    if (this._curPage === 1) {
      const [first] = entries;
      this._talk.text = first
        ? getText(`rank.talk.${this._curRankType}`, first.name)
        : getText('rank.talk.none');
    }
  }

  // Answers

  /** A list that comes late is still the one to be seen, under its own tab. */
  private _onLoadRankInfo(info: Answers['S_2_C_LOAD_RANK_INFO']): void {
    const { rank_type, player_total_num, rank_info_ary: players } = info;
    if (rank_type !== this._curRankType) {
      // What is known belongs to the other list, and its places would be mistaken for those of
      // this one.
      this._known.clear();
      this._choose(rank_type);
    }
    // Without a remembered request the answer is taken for page 1.
    const { page } = this._asked.take(({ type }) => type === rank_type) ?? { page: 1 };
    // Each server has pages of its own size; all but the last are full.
    if (page === 1 && players.length > 0) {
      // Page 1 tells the size of a page: if it brings 20 players, page 3 starts at place 40. An
      // empty page is passed over, since a size of 0 would make _missing divide by zero.
      this._onServerPage = players.length;
    }
    for (const [index, player] of players.entries()) {
      this._known.set((page - 1) * this._onServerPage + index, player);
    }
    // Total and page count have to be set before _showPlayers, because _places is worked out from
    // the total and the current page.
    this._total = player_total_num;
    this._countPages(player_total_num);
    this._showPlayers();
    // One page of rows can reach across two pages of the server, or this answer may belong to
    // another page than the one in view; the rest is asked for here.
    this._askForMissing(page);
  }

  private _showPlayers(): void {
    this._fill(
      this._places.flatMap((place) => {
        const player = this._known.get(place);
        if (!player) {
          return [];
        }
        const { player_name: name, country_id: country, attack_value: value } = player;
        // The part before the first underscore is cut off again in _onItemClick, which leaves the
        // player's name.
        return [{ key: `${StringUtil.stringUTFLen(name)}_${name}`, name, country, value }];
      }),
    );
  }

  private _choose(type: RankTypeEnum): void {
    // For the list that is already open nothing changes, so a refresh does not throw the reader
    // back to page 1.
    if (type !== this._curRankType) {
      this._btnAry[type]?.getComponent(Toggle)?.setSilently(true);
      this._highlight(type);
      this._curPage = 1;
    }
  }

  /**
   * The END answers of the new world's lists carry value and rank as well, so they are passed in
   * here too.
   */
  private _onRankSelfInfo({
    value,
    rank,
  }: Pick<Answers['S_2_C_RANK_SELF_INFO'], 'value' | 'rank'>): void {
    const { accName, countryId } = Account.get().role;
    const shown = Math.max(0, value);
    this._selfRankItem.playerName = accName;
    this._selfRankItem.country = countryId;
    this._selfRankItem.rank = rank;
    this._selfRankItem.level = shown;
    this._selfTypeValueTxt.text = shown;
    // Rank 0 means unranked: the row leaves its place empty, and this label says it in words.
    this._selfRankValueTxt.text = rank || getText('newWorld.war.unranked');
  }

  private _onLegionRankInfo({ rank_ary }: Answers['S_2_C_NEWWORLD_LEGION_RANK_INFO']): void {
    this._comingLegions.push(...rank_ary);
  }

  private _onLegionRankInfoEnd(own: Answers['S_2_C_NEWWORLD_LEGION_RANK_INFO_END']): void {
    this._choose(LEGION);
    // The gathered parts replace the shown list in one step, so pages are never cut from a half
    // delivered one. Choosing the tab and counting the pages frame this, because _setPage needs
    // the final page.
    this._legionRankInfoAry = this._comingLegions;
    this._comingLegions = [];
    this._countPages(this._legionRankInfoAry.length);
    this._setPage(this._curPage);
    this._onRankSelfInfo(own);
  }

  private _onPlayerRankInfo({ rank_ary }: Answers['S_2_C_NEWWORLD_PLAYER_RANK_INFO']): void {
    this._comingPlayers.push(...rank_ary);
  }

  private _onPlayerRankInfoEnd(own: Answers['S_2_C_NEWWORLD_PLAYER_RANK_INFO_END']): void {
    this._choose(CONTRIBUTION);
    this._contributionAry = this._comingPlayers;
    this._comingPlayers = [];
    this._countPages(this._contributionAry.length);
    this._setContributionPage(this._curPage);
    this._onRankSelfInfo(own);
  }

  /** Whoever reads a page stays there when the list comes anew. */
  private _countPages(players: number): void {
    this._totalPage = Math.ceil(players / PAGE_NUM);
    // A reader on page 5 moves to page 4 if the list shrinks to 31 players at 10 a page. An empty
    // list has 0 pages, but the current page is still 1.
    this._curPage = Math.max(1, Math.min(this._curPage, this._totalPage));
  }

  // Players

  _onItemClick({ name: key }: Node): void {
    const [, ...rest] = key.split('_');
    // The name may contain underscores itself, so just the first part is dropped: "5_ab_cd" gives
    // "ab_cd". The name of an empty row leaves nothing, and the tap is ignored.
    const name = rest.join('_');
    if (!name) {
      return;
    }
    // Cards exist for the level, power and contribution lists; a tap in the other two does
    // nothing.
    if (this._curRankType === LEVEL || this._curRankType === POWER) {
      this._wanted = name;
      Connection.get().send(Protocol.C_2_S_FOLLOWER_INFO, { player_name: name });
    } else if (this._curRankType === CONTRIBUTION) {
      // Here the name cut out above merely shows that the row is filled; the player is found by
      // the whole key, as the request needs both his ids.
      const player = this._contributionAry.find((one) => keyOf(one) === key);
      if (player) {
        const { acc_id, server_id } = player;
        this._wanted = player.name;
        Connection.get().send(Protocol.C_2_S_NEWWORLD_REQUEST_PLAYER_INFO, { acc_id, server_id });
      }
    }
  }

  private _onFollowerInfo(card: Answers['S_2_C_FOLLOWER_INFO']): void {
    // The card opens only for the player tapped last, so a late answer about somebody else does
    // not replace it.
    if (card.player_name === this._wanted) {
      this._rankPopInfo.showFollower(card);
    }
  }

  private _onNewWorldPlayerInfo(card: Answers['S_2_C_NEWWORLD_PLAYER_INFO']): void {
    if (card.name === this._wanted) {
      this._rankPopInfo.showPlayer(card);
    }
  }

  // Help

  onHelp(): void {
    const option = new MessageBoxOption(this._tipsCallback().join('\n'));
    option.noCancel = true;
    MessageBox.Show(option);
  }

  _tipsCallback(): string[] {
    switch (this._curRankType) {
      case POWER:
        return [getText('dialog.rank.tip3')];
      case ATTACK:
        return [
          `${getText('dialog.rank.tip1')}\n${StringUtil.rich(getText('dialog.rank.tip2'), RED)}`,
        ];
      default:
        // No tips means that _highlight hides the help button for this list.
        return [];
    }
  }
}

/**
 * The server's id is part of the key because the same account id may occur on two servers.
 */
const keyOf = ({ acc_id, server_id }: NationalWarPlayerRankInfo): string =>
  `${acc_id}_${StringUtil.stringUTFLen(server_id)}_${server_id}`;

/** The entries of a page, from 1 on. */
const pageOf = <One>(all: readonly One[], page: number): readonly One[] =>
  all.slice((page - 1) * PAGE_NUM, page * PAGE_NUM);
