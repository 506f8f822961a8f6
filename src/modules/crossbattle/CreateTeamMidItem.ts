/*
 * Pages through the open teams, three at a time, and names the raid they are for. The page buttons
 * and the team events all end in updateData, which first brings the page number into range and
 * then lets _fill give each visible team its row. Events go through a deferred call, page turns
 * redraw at once.
 */
import { CrossBattle } from '@/cache/crossbattle/CrossBattle';
import { keepRows } from '@/core/common/keepRows';
import { UIItem } from '@/core/common/UIItem';
import { ColorConfig } from '@/core/config/ColorConfig';
import { EventEnum } from '@/core/enum/EventEnum';
import { Label, Node, prefabRef, RichText, ref, ScrollView } from '@/engine';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { StringUtil } from '@/utils/StringUtil';
import { TeamItem } from './TeamItem';

const ON_PAGE = 3;

/** The open teams of the raid, some on each page. */
export class CreateTeamMidItem extends UIItem {
  _teamPfb = prefabRef();

  private _tip = ref(RichText, 'tips/text_3');
  private _noTeam = ref(Node, 'no_team');
  private _list = ref(ScrollView, 'has_team_scroll');
  private _pageText = ref(Label, 'page_text');

  private _page = 0;
  /**
   * False until the first list has come, so that the notice about missing teams does not appear
   * while the answer is still awaited.
   */
  private _isListed = false;

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.CROSSBATTLE_UPDATE_TEAMLIST, this._onList);
    this.on(EventEnum.CROSSBATTLE_HAS_NEW_TEAM, this._onChange);
    this.on(EventEnum.CROSSBATTLE_LEAVE_TEAM, this._onChange);
    this.updateData();
  }

  pageUp(): void {
    this._turn(-1);
  }

  pageDown(): void {
    this._turn(1);
  }

  private _turn(by: number): void {
    this._page += by;
    this.updateData();
  }

  private _onList(): void {
    this._isListed = true;
    this._onChange();
  }

  private _onChange(): void {
    this.soon(this.updateData);
  }

  updateData(): void {
    const { instance: raid } = CrossBattle;
    // Seven teams give three pages. No teams still give one, so the text reads 1/1 and not 1/0.
    const pages = Math.max(1, Math.ceil(raid.teamCount / ON_PAGE));
    // The page is limited here and not in _turn, because it can also fall out of range when teams
    // disappear.
    this._page = Math.min(Math.max(0, this._page), pages - 1);
    this._pageText.text = `${this._page + 1}/${pages}`;
    this._noTeam.active = this._isListed && raid.teamCount === 0;
    const row = StaticData.instance.raidCfgJson.getItemById(raid.battleID || 1);
    const name = StringUtil.rich(row?.name ?? '', ColorConfig.TITLE_YELLOW);
    this._tip.text = StringUtil.format(getText('crossBattle.lobbyTip'), name);
    this._fill();
  }

  /** Teams come and go all the time: each keeps its row under the player's finger. */
  private _fill(): void {
    const first = this._page * ON_PAGE;
    // The second page has _page 1 and covers the indexes 3, 4 and 5. An index without a team
    // yields no id and drops out, so the last page may have fewer rows.
    const ids = Array.from({ length: ON_PAGE }, (_, row) => first + row).flatMap(
      (index) => CrossBattle.instance.getTeamByIndex(index).id ?? [],
    );
    const rowOf = keepRows(this._list.content, this._teamPfb, TeamItem, ids, (id) => id);
    for (const id of ids) {
      rowOf(id).init(id);
    }
  }
}
