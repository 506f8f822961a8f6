/*
 * Fills one row of the team list from the data of a team and lets the player join it. Setting
 * teamInfo redraws the whole row and keeps the team for onJoin(), which does nothing before that.
 * The player's own team id decides both the ground of the row and whether the join button shows.
 */
import { Account } from '@/cache/account/Account';
import { UIItem } from '@/core/common/UIItem';
import { KnightTowerTeamCountryLimitEnum } from '@/core/enum/KnightTowerEnum';
import { Label, Node, ref } from '@/engine';
import type { NpcMutiBattleTeamInfo } from '@/network/protocol/ProtocolKnightTower';
import { MOST_KNIGHTS } from '@/rules/knightTower';
import { INK, KitSprite } from '@/theme';
import { getText } from '@/utils/getText';
import { joinTeam } from './joinTeam';
import { KnightTowerTeamLimit } from './KnightTowerTeamLimit';

const { UN_LIMIT, COUNTRY_LIMIT, CORP_LIMIT } = KnightTowerTeamCountryLimitEnum;

/** Team against the boss, which players without a team can join. */
export class KnightTowerTeamListItem extends UIItem {
  private _ground = ref(KitSprite, '');
  private _name = ref(Label, 'name');
  private _level = ref(Label, 'level');
  private _limit = ref(Label, 'limit');
  private _count = ref(Label, 'count');
  private _join = ref(Node, 'join');

  private _teamInfo: NpcMutiBattleTeamInfo | null = null;

  set teamInfo(team: NpcMutiBattleTeamInfo) {
    const { selfTeamId } = Account.get().role.knightTower;
    const isFull = team.player_count >= MOST_KNIGHTS;
    this._teamInfo = team;
    this._ground.part = team.create_id === selfTeamId ? 'ui/kit/listRowOwn' : 'ui/kit/listRow';
    this._name.text = team.name;
    this._level.text = getText('kingtower.difficulty', team.limit_level);
    this._limit.text = limitOf(team);
    // A count above MOST_KNIGHTS raises the total as well, so the first number never exceeds the
    // second.
    this._count.text = `${team.player_count}/${Math.max(team.player_count, MOST_KNIGHTS)}`;
    this._count.node.color = isFull ? INK.dim : INK.gold;
    // Joining needs a player without a team, whose id is -1, and a free place.
    this._join.active = selfTeamId === -1 && !isFull;
  }

  onJoin(): void {
    if (this._teamInfo) {
      joinTeam(this._teamInfo);
    }
  }
}

function limitOf({ crops_id, crops_name, country_limit, server_limit }: NpcMutiBattleTeamInfo) {
  // The narrowest condition wins: with both crops_id and country_limit above 0, the row speaks of
  // the corps.
  const limit = crops_id > 0 ? CORP_LIMIT : country_limit > 0 ? COUNTRY_LIMIT : UN_LIMIT;
  const key = KnightTowerTeamLimit.COUNTRY_LIMIT_STR_ARY[limit - 1];
  // A corps name replaces the general text.
  const words = [crops_name || getText(key)];
  return [...words, ...(server_limit ? [getText('dialog.af.text5')] : [])].join(' · ');
}
