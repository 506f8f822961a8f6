import { Account } from '@/cache/account/Account';
import { isPlayer } from '@/cache/account/isPlayer';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';
import type { Draft } from '@/network/protocol/ProtocolBase';
import type {
  NpcMutiBattlePlayerInfo,
  NpcMutiBattleTeamInfo,
  Protocol_C2S_JionMutiNpcBattle,
  Protocol_S2C_NpcMutiBattlePlayerInfo,
} from '@/network/protocol/ProtocolMutiBattle';
import type { MapObjectRow } from '@/static_data/InstanceMap';
import { StaticData } from '@/static_data/StaticData';
import { Model } from './Model';

/** Names a team: two servers may have given the same id. */
export type TeamName = Pick<NpcMutiBattleTeamInfo, 'server_id' | 'create_id'>;

/** The teams that fight one enemy of the campaign together, the player's own among them. */
export class TroopTeam extends Model {
  /** The enemy whose teams are looked at. */
  npcInfo: MapObjectRow | null = null;
  /** The teams against him. */
  teamInfoAry: NpcMutiBattleTeamInfo[] = [];
  /** The members of the player's own team, in the order in which they fight. */
  teamPlayerInfoAry: readonly NpcMutiBattlePlayerInfo[] = [];
  /** The id of that team, 0 for none, and its server. */
  selfCreateId = 0;
  selfServerId = '';
  /** The player has asked for a place in a team, and may have it by now. */
  isEntering = false;
  /** The player leads it. */
  isCreateTeam = false;
  /** When he has last asked for company in the chat, in the engine's milliseconds. */
  inviteTimeStamp = 0;
  /** The team that the player has been invited to, until he is before its enemy. */
  joinObj: Draft<Protocol_C2S_JionMutiNpcBattle> | null = null;

  constructor() {
    super('TroopTeam');
  }

  // Teams

  /** Adds a team, or updates it at its place in the list. */
  addTeam(team: NpcMutiBattleTeamInfo): void {
    const place = this.teamInfoAry.findIndex((other) => isSame(other, team));
    this.teamInfoAry.splice(place < 0 ? this.teamInfoAry.length : place, 1, team);
  }

  removeTeam(name: TeamName): void {
    this.teamInfoAry = this.teamInfoAry.filter((team) => !isSame(team, name));
  }

  /** The player's own server comes first. */
  getTeam(createId: number): NpcMutiBattleTeamInfo | null {
    const teams = this.teamInfoAry.filter(({ create_id }) => create_id === createId);
    return teams.find(({ server_id }) => server_id === this.selfServerId) ?? teams[0] ?? null;
  }

  isOwn({ server_id, create_id }: TeamName): boolean {
    return create_id === this.selfCreateId && server_id === this.selfServerId;
  }

  /** Takes what the server says of the player's own team. Whoever has founded it always stands first. */
  enter(team: Protocol_S2C_NpcMutiBattlePlayerInfo): void {
    this.isEntering = false;
    this.teamPlayerInfoAry = team.player_info_ary;
    this.selfCreateId = team.create_id;
    this.selfServerId = team.server_id;
    const [leader] = team.player_info_ary;
    this.isCreateTeam = leader !== undefined && isPlayer(leader.name, leader.server_id);
  }

  /** The player is in no team any more. */
  leave(): void {
    this.isEntering = false;
    this.teamPlayerInfoAry = [];
    this.selfCreateId = 0;
    this.selfServerId = '';
    this.isCreateTeam = false;
  }

  clear(): void {
    this.teamInfoAry = [];
    this.leave();
  }

  // Invitations

  /** Leads the player to the enemy of a team, wherever he is, and lets him join it there. */
  autoJoinCropsBattle(team: Draft<Protocol_C2S_JionMutiNpcBattle>): void {
    const row = StaticData.instance.campaign.getById(team.instance_id);
    // The player already stands before his own team's enemy; opening the way there would remove him
    // from the team.
    if (!row || this.isOwn(team)) {
      return;
    }
    const { campaign } = Account.get().role;
    UIManager.instance.hide(ViewModule.TROOP_TEAM_VIEW);
    this.joinObj = team;
    if (!UIManager.instance.getView(ViewModule.CAMPAIGN_VIEW)) {
      // A chapter may have been entered for one enemy only, without its map.
      campaign.clear();
    }
    if (!campaign.enterInstance(row.ident, row.type, true)) {
      void this.checkAutoJoin();
    }
  }

  /** The map of a chapter is there: it may be the one of the enemy. */
  async checkAutoJoin(): Promise<void> {
    const team = this.joinObj;
    const row = team && StaticData.instance.campaign.getById(team.instance_id);
    if (!row || row.ident !== Account.get().role.campaign.curCampaignId) {
      return;
    }
    const map = await StaticData.instance.readInstanceMap(`instance/${row.map.file}`);
    const npc = map?.getObjectById(team.npc_id);
    if (npc && this.joinObj === team) {
      UIManager.instance.open(ViewModule.TROOP_TEAM_VIEW, row.ident, npc, null);
    }
  }

  /** The teams are listed: the player joins the one that has invited him. */
  sendAutoJoin(): void {
    const team = this.joinObj;
    this.joinObj = null;
    if (team && team.npc_id === Number(this.npcInfo?.ident)) {
      this.isEntering = true;
      Connection.get().send(Protocol.C_2_S_MUTI_NPC_BATTLE_JION, team);
    }
  }
}

const isSame = (one: TeamName, other: TeamName): boolean =>
  one.create_id === other.create_id && one.server_id === other.server_id;
