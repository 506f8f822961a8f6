/*
 * Draws one open team with its size, level and limit, and sends the request to join it. init is
 * given only an id and looks the team up in CrossBattle; if the details are not there it asks the
 * server and leaves the row invisible. A later init with the same id fills it.
 */
import { CrossBattle } from '@/cache/crossbattle/CrossBattle';
import { UIItem } from '@/core/common/UIItem';
import { TeamLimit } from '@/core/enum/CrossBattleEnum';
import { Label, Node, ref } from '@/engine';
import { TEAM_SIZE } from '@/rules/raid';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';

/**
 * Both limits to a crop share one text, so the row does not tell them apart.
 */
const LIMITS: Readonly<Record<TeamLimit, string>> = {
  [TeamLimit.NO_LIMIT]: 'milleniumprison.nolimit',
  [TeamLimit.SAME_CROP]: 'crossBattle.sameCorps',
  [TeamLimit.SAME_COUNTRY]: 'milleniumprison.samecountry',
  [TeamLimit.SAME_CROP_AND_SERVER]: 'crossBattle.sameCorps',
  [TeamLimit.SAME_COUNTRY_AND_SERVER]: 'crossBattle.sameCountryAndServer',
};

/** Position of the count beside a button, and without one. */
const COUNT = { beside: 68, alone: 162 };

/** An open team in the lobby. */
export class TeamItem extends UIItem {
  private _teamName = ref(Label, 'team_name');
  private _memberNum = ref(Label, 'member_num');
  private _level = ref(Label, 'lvl_value');
  private _limit = ref(Label, 'limit_value');
  private _join = ref(Node, 'join');

  private _id = 0;

  /** A team of which only the id is known asks for the rest. */
  override init(id: number): void {
    const { instance: raid } = CrossBattle;
    const team = raid.getTeam(id);
    this._id = id;
    // Made transparent, not inactive, while the details are awaited.
    this.node.opacity = team ? 255 : 0;
    this._join.active = !raid.hasTeam();
    // A player who has a team sees no join button, and the count moves from 68 to 162.
    this._memberNum.node.x = raid.hasTeam() ? COUNT.alone : COUNT.beside;
    if (!team) {
      raid.msg.teamInfoReq(id);
      return;
    }
    this._teamName.text = `[${team.serverName}]${team.name}`;
    this._memberNum.text = `${team.playerNum}/${TEAM_SIZE}`;
    // Without a row for the raid, as before one is entered, the level shown is 0.
    const need = StaticData.instance.raidCfgJson.getItemById(raid.battleID)?.need_level ?? 0;
    this._level.text = String(need);
    // The limit comes as a plain number; one that the table does not know is shown as no limit.
    this._limit.text = getText(LIMITS[team.limit as TeamLimit] ?? LIMITS[TeamLimit.NO_LIMIT]);
  }

  onJoin(): void {
    CrossBattle.instance.msg.joinTeamReq(this._id);
  }
}
