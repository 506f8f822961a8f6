/*
 * Shows one team of the list and lets the player join it. init stores the team's record without
 * copying it, so when TroopTeamView writes a new players_count into that object, refresh is enough
 * to show it. The join button also depends on the shared troopTeam, and a tap checks country,
 * level and military order before a request is sent.
 */
import { Account } from '@/cache/account/Account';
import { ask, warnIfRefused } from '@/core/common/ask';
import { UIItem } from '@/core/common/UIItem';
import { TroopTeamLimitEnum } from '@/core/enum/TroopTeamEnum';
import { TypeXmlEnum } from '@/core/enum/TypeXmlEnum';
import { Button, Label, Node, ref } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import type { NpcMutiBattleTeamInfo } from '@/network/protocol/ProtocolMutiBattle';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { warn } from '@/utils/warn';

const { NONE, COUNTRY } = TroopTeamLimitEnum;

/** The summons of a team: whom it takes, and how many have followed it. */
export class TeamItemComp extends UIItem {
  private _teamName = ref(Label, 'team_name');
  private _peopleNum = ref(Label, 'people_num');
  private _limit = ref(Label, 'limit');
  private _level = ref(Label, 'level');
  private _joinBtn = ref(Button, 'join_btn');
  private _own = ref(Node, 'own');

  private _instanceId = 0;
  /** The player has not beaten the enemy yet: then the fight takes no military order. */
  private _isFirst = false;
  private _teamInfo!: NpcMutiBattleTeamInfo;

  override init(teamInfo: NpcMutiBattleTeamInfo, isFirst: boolean, instanceId: number): void {
    this._teamInfo = teamInfo;
    this._isFirst = isFirst;
    this._instanceId = instanceId;
    this.refresh();
  }

  refresh(): void {
    const { name, players_count, limit_level, country_limit } = this._teamInfo;
    const { types } = StaticData.instance;
    const { troopTeam } = Account.get().role;
    // country_limit is a country's id, or 0 for no limit. The label only tells whether there is
    // one, not which.
    const limit = types.getTypeInfoById(country_limit ? COUNTRY : NONE, TypeXmlEnum.TEAM);
    this._teamName.text = name;
    this._peopleNum.text = `${players_count}/${this._most}`;
    this._limit.text = limit?.name ?? '';
    // Limits of 0 and 1 both read as any level; 20 gives the text for at least 20.
    this._level.text =
      limit_level > 1 ? getText('troop.level.least', limit_level) : getText('troop.level.any');
    this._own.active = troopTeam.isOwn(this._teamInfo);
    // A player who already belongs to a team sees no join button in any row.
    this._joinBtn.node.active = troopTeam.selfCreateId === 0;
    // A full team keeps its button, but disabled: with 5 of 5 the comparison is false.
    this._joinBtn.interactable = players_count < this._most;
  }

  /**
   * The maximum belongs to the enemy and is the same for each of his teams. While npcInfo is
   * unknown it is 0, so no team can be joined.
   */
  private get _most(): number {
    return Account.get().role.troopTeam.npcInfo?.Legion?.[0]?.maxPlayer ?? 0;
  }

  _onJoin(): void {
    const { role } = Account.get();
    const { create_id, server_id, limit_level, country_limit } = this._teamInfo;
    // The checks run in this order, and the player is told only of the first that fails.
    if (country_limit !== 0 && country_limit !== role.countryId) {
      warn('troop.join.country');
    } else if (role.level < limit_level) {
      warn('troop.join.level', limit_level);
    } else if (!this._isFirst && role.militaryOrder < 1) {
      warn('tower.enter.notice2');
    } else {
      // Marks the request as under way before selfCreateId is known, so that closing the view can
      // still withdraw it.
      role.troopTeam.isEntering = true;
      const team = {
        npc_id: Number(role.troopTeam.npcInfo?.ident),
        create_id,
        instance_id: this._instanceId,
        server_id,
      };
      // The player count is named as the refusal and not among the answers, because TroopTeamView
      // also hears it as plain news of a team's size.
      ask(
        Protocol.C_2_S_MUTI_NPC_BATTLE_JION,
        team,
        [
          Protocol.S_2_C_MUTI_NPC_BATTLE_PLAYER_INFO,
          Protocol.S_2_C_MUTI_NPC_BATTLE_DISMISS,
          Protocol.S_2_C_BATTLE_FAILED,
        ],
        {
          refusal: Protocol.S_2_C_MUTI_NPC_BATTLE_PLAYER_COUNT,
          onRefusal: warnIfRefused('lk.campass.text5'),
        },
      );
    }
  }
}
