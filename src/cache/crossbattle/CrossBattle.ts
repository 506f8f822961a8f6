import { Account } from '@/cache/account/Account';
import { isPlayer } from '@/cache/account/isPlayer';
import { KeepAlive } from '@/cache/connection/KeepAlive';
import { RaidBattle } from '@/core/enum/CrossBattleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { idFromText } from '@/network/exactId';
import type { Answers } from '@/network/protocol/Protocol';
import {
  type CrossBattleAttackNum,
  type CrossBattlePlayer,
  CrossBattleProgress,
  type CrossBattleTeam,
  type CrossBattleTeamStatus,
} from '@/network/protocol/ProtocolCrossBattle';
import type { RaidMap, RaidObjectRow } from '@/static_data/RaidMap';
import { StaticData } from '@/static_data/StaticData';
import { inform } from '@/utils/inform';
import { warn } from '@/utils/warn';
import { CrossBattleMsg } from './CrossBattleMsg';

const MAPS: Partial<Record<number, string>> = {
  [RaidBattle.SHAN_YUE]: 'shanyueshili',
  [RaidBattle.NAN_MAN]: 'shanyue2',
};

/** Monday, Wednesday and Saturday, from noon to ten in the evening. */
const OPEN_DAYS = [1, 3, 6];
const OPENS_AT = 12;
const CLOSES_AT = 22;

/** The raids that players of several servers fight in teams of five, as the server has told them last. */
export class CrossBattle {
  /** Model of the present player. */
  static get instance(): CrossBattle {
    return Account.get().role.crossBattle;
  }

  /** Speaks with the server for the raids. */
  readonly msg = new CrossBattleMsg(this);

  /** The raid that the lobby and the fight are about, a `RaidBattle`. */
  battleID = 0;
  /** The player's own. */
  team: CrossBattleTeam | null = null;
  /** Members of the player's team, including himself. */
  members: CrossBattlePlayer[] = [];
  /** Seats of those who have inspired the team for its next attack. */
  inspired: readonly number[] = [];
  /** The formation in which the team fights; 0 before one is chosen. */
  formationID = 0;
  /** None before the player has entered a raid. */
  progress: Answers['S_2_C_CROSSBATTLE_PROGRESS_NTF'] | null = null;

  /** The open teams of the raid; one whose record is still to come stands for itself by its id. */
  private readonly _allTeams = new Map<number, CrossBattleTeam | null>();

  // Entering

  /** Whether the raid is open and the player's level high enough; if not, he is told why. */
  canEnterBattle(battleID: number, showNotice = true): boolean {
    const now = new Date(Math.floor(KeepAlive.instance.serverUTCTime) * 1000);
    const hour = now.getHours();
    if (!OPEN_DAYS.includes(now.getDay()) || hour < OPENS_AT || hour >= CLOSES_AT) {
      if (showNotice) {
        inform('crossBattle.text55');
      }
      return false;
    }
    return this._isLevelEnough(battleID, showNotice);
  }

  /** Asks to be let into a team; its invitation names the raid and, behind the server, the team. */
  joinFromChat([, battle, , team]: readonly string[]): void {
    if (!this._isLevelEnough(Number(battle))) {
      return;
    }
    if (this.hasTeam()) {
      warn('crossBattle.text16');
      return;
    }
    UIManager.instance.hide(ViewModule.CHAT_VIEW);
    this.msg.inviteReq(Number(battle), idFromText(team));
  }

  /** A raid without a row has no limit: the server has the last word. */
  private _isLevelEnough(battleID: number, showNotice = true): boolean {
    const need = StaticData.instance.raidCfgJson.getItemById(battleID)?.need_level ?? 0;
    const isEnough = Account.get().role.level >= need;
    if (!isEnough && showNotice) {
      warn('crossBattle.text45', need);
    }
    return isEnough;
  }

  // The player's team

  hasTeam(): boolean {
    return this.team !== null;
  }

  /** Whether a member leads the team; by default the player himself. */
  isTeamLeader(member = this.selfMember()): boolean {
    return (
      !!member && member.accid === this.team?.accid && member.serverName === this.team.serverName
    );
  }

  isSelfMember({ accid, serverName }: CrossBattlePlayer): boolean {
    return isPlayer(accid, serverName);
  }

  selfMember(): CrossBattlePlayer | undefined {
    return this.members.find((member) => this.isSelfMember(member));
  }

  /** The player is in no team any more. */
  leave(): void {
    this.members.length = 0;
    this.inspired = [];
    this.formationID = 0;
    this.team = null;
  }

  // The map

  /** Map of a raid; by default the present one. */
  getRaidMap(battleID = 0): RaidMap | undefined {
    const name = MAPS[battleID || this.battleID] ?? '';
    return StaticData.instance.getByName(name)?.json as RaidMap | undefined;
  }

  /** The objects of a raid, each at its index. */
  getRaidObjects(battleID = 0): RaidObjectRow[] {
    const rows = Object.values(this.getRaidMap(battleID)?.Object ?? {});
    return rows.sort((one, other) => one.ident - other.ident);
  }

  getRaidObjectByIndex(index: number): RaidObjectRow | undefined {
    return this.getRaidObjects()[index];
  }

  getRaidObjectByIdent(ident: number): RaidObjectRow | undefined {
    return this.getRaidMap()?.Object[ident];
  }

  // Progress

  /** Number of beaten targets in the progress bits, and number of all targets. */
  calPassCount(progress: number, battleID = 0): { passCount: number; max: number } {
    let passCount = 0;
    for (let left = progress; left !== 0; left &= left - 1) {
      passCount++;
    }
    return { passCount, max: this.getRaidObjects(battleID).length };
  }

  /** The player's own bits, one for each object that he has beaten. */
  getProgress(battleID: number): number {
    return this._progressOf(battleID)?.progress ?? 0;
  }

  /** Takes the player's bits in the current raid. */
  updateProgress(progress: number): void {
    const record = this._progressOf(this.battleID);
    if (record) {
      record.progress = progress;
    } else {
      const { battleID: battleId } = this;
      const added = Object.assign(new CrossBattleProgress(), { battleId, progress });
      this.progress?.battleProgress.push(added);
    }
  }

  /** Number of remaining attacks on an object. */
  getNpcAttackNum(ident: number, battleID: number): number {
    const attacks = this._progressOf(battleID)?.npcAttackNum;
    return attacks?.find(({ npcId }) => npcId === ident)?.num ?? 0;
  }

  /** @param isReset whether the attacks have been bought */
  updateNpcAttackNum(
    battleID: number,
    { npcId, num }: CrossBattleAttackNum,
    isReset: boolean,
  ): void {
    for (const record of this.progress?.battleProgress ?? []) {
      if (record.battleId !== battleID) {
        continue;
      }
      if (isReset) {
        record.reset = 1;
      }
      const attacks = record.npcAttackNum.find((other) => other.npcId === npcId);
      if (attacks) {
        attacks.num = num;
      }
    }
  }

  private _progressOf(battleID: number): CrossBattleProgress | undefined {
    return this.progress?.battleProgress.find(({ battleId }) => battleId === battleID);
  }

  // The open teams

  get teamCount(): number {
    return this._allTeams.size;
  }

  getTeamByIndex(index: number): { id?: number; team?: CrossBattleTeam | null } {
    const [id, team] = [...this._allTeams][index] ?? [];
    return { id, team };
  }

  getTeam(id: number): CrossBattleTeam | null {
    return this._allTeams.get(id) ?? null;
  }

  addEmptyTeam(id: number): void {
    this._allTeams.set(id, null);
  }

  /** A team that is listed already keeps its place. */
  addTeam(team: CrossBattleTeam): void {
    this._allTeams.set(team.teamId, team);
  }

  onTeamStatus({ teamId, playerNum }: CrossBattleTeamStatus): void {
    const team = this.getTeam(teamId);
    if (team) {
      team.playerNum = playerNum;
    }
  }

  removeTeam(id: number): void {
    this._allTeams.delete(id);
  }

  /** Empties the list of teams. */
  reset(): void {
    this._allTeams.clear();
  }
}
