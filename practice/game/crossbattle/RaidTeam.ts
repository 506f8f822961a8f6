import { CrossPlayerStatus as Change, type TeamLimit } from '@/core/enum/CrossBattleEnum';
import { Protocol } from '@/network/protocol/Protocol';
import type { Draft } from '@/network/protocol/ProtocolBase';
import type { CrossBattleFlagDroped } from '@/network/protocol/ProtocolCrossBattle';
import type { GeneralInfo } from '@/network/protocol/ProtocolGeneral';
import { TEAM_SIZE } from '@/rules/raid';
import type { PracticeLink } from '../../link/PracticeLink';
import { formationIds, placesOf } from '../places';
import type { RaidMember } from './RaidMember';
import { attacksLeft, beatenBy } from './raidProgress';
import { generalRecord, memberRecord, teamRecord } from './raidRecords';
import { targetsOf } from './raidTargets';
import { noteTeam } from './teammates';

const PLACES = 9;

/** Team of a raid. Its players get every change. */
export class RaidTeam {
  readonly members: RaidMember[] = [];
  leader: RaidMember;
  isFighting = false;
  /** Index of the next target. */
  mark = 0;
  /** Bit n is set after target n is beaten. */
  beaten: number;
  /** Whether the team continues the leader's earlier progress. */
  readonly isContinued: boolean;
  /** Members who have inspired the others for the next attack. */
  readonly inspired = new Set<RaidMember>();
  /** Dropped flags by target index. */
  readonly drops = new Map<number, Draft<CrossBattleFlagDroped>[]>();

  constructor(
    readonly id: number,
    readonly battle: number,
    readonly limit: TeamLimit,
    leader: RaidMember,
  ) {
    const beaten = beatenBy(leader.player, battle);
    // A leader who has beaten all targets starts anew to help others.
    this.beaten = targetsOf(battle).every((_, index) => beaten & (1 << index)) ? 0 : beaten;
    this.isContinued = this.beaten !== 0;
    this.leader = leader;
    this._seat(leader);
    this.mark = this.nextMark();
  }

  get isFull(): boolean {
    return this.members.length >= TEAM_SIZE;
  }

  get players(): RaidMember[] {
    return this.members.filter(({ service }) => service);
  }

  get lords(): RaidMember[] {
    return this.members.filter(({ service }) => !service);
  }

  get isDone(): boolean {
    return targetsOf(this.battle).every((_, index) => this.hasBeaten(index));
  }

  hasBeaten(index: number): boolean {
    return (this.beaten & (1 << index)) !== 0;
  }

  /** Next target that is not beaten; the present one if none is left. */
  nextMark(): number {
    return this._ring.find((index) => !this.hasBeaten(index)) ?? this.mark;
  }

  /** Next target that the leader can still attack; undefined for none. */
  nextAim(): number | undefined {
    const { battle, leader } = this;
    const hasAttacks = (index: number) =>
      attacksLeft(leader.player, battle, targetsOf(battle)[index].ident) > 0;
    return this._ring.find((index) => !this.hasBeaten(index) && hasAttacks(index));
  }

  /** All target indices, starting with the present one. */
  private get _ring(): number[] {
    const { length } = targetsOf(this.battle);
    return Array.from({ length }, (_, step) => (this.mark + step) % length);
  }

  readonly tell: PracticeLink['send'] = (id, values) => {
    for (const { service } of this.members) service?.send(id, values);
  };

  // Members

  join(member: RaidMember): void {
    this._seat(member);
    const players = [memberRecord(member, this.battle)];
    this.tell(Protocol.S_2_C_CROSSBATTLE_NEWMEMBER_NTF, { teamId: this.id, players });
  }

  private _seat(member: RaidMember): void {
    const taken = this.members.map(({ seat }) => seat);
    member.seat = [1, 2, 3, 4, 5].find((seat) => !taken.includes(seat)) ?? 0;
    this.members.push(member);
    noteTeam(member.player, this);
  }

  /** Removes a member. If he was the leader, the longest-standing member takes over. */
  leave(member: RaidMember, change: Change.LEAVE | Change.KICK): void {
    this.members.splice(this.members.indexOf(member), 1);
    noteTeam(member.player, null);
    this.inspired.delete(member);
    this._tellChange(member, change);
    if (member === this.leader && this.members.length > 0) this.lead(this.members[0]);
    if (this.isFighting) this.tellGenerals();
  }

  lead(member: RaidMember): void {
    this.leader = member;
    this._tellChange(member, Change.BE_LEADER);
  }

  getReady(member: RaidMember, isReady = true): void {
    member.isReady = isReady;
    this._tellChange(member, Change.READY, Number(isReady));
  }

  /** Marks a member as disconnected or connected. */
  miss(member: RaidMember, isAway = true): void {
    if (member.isAway === isAway) return;
    member.isAway = isAway;
    this._tellChange(member, Change.RECONNECT, Number(isAway));
  }

  private _tellChange({ seat: index }: RaidMember, status: Change, value = 0): void {
    const playerStatus = [{ index, status, value }];
    this.tell(Protocol.S_2_C_CROSSBATTLE_MEMBERSTATUSCHANGE_NTF, { teamId: this.id, playerStatus });
  }

  // The fight

  begin(): void {
    this.isFighting = true;
    this.tell(Protocol.S_2_C_CROSSBATTLE_FIGHT_NTF, { teamId: this.id });
    this.tellGenerals();
  }

  aim(index: number): void {
    this.mark = index;
    this.tell(Protocol.S_2_C_CROSSBATTLE_MARK_NTF, { teamId: this.id, index });
  }

  bring(member: RaidMember, general: GeneralInfo): void {
    member.general = general;
    this.tellGenerals();
  }

  /** Places a member's general, or swaps him with the one already there. */
  place(member: RaidMember, place: number): boolean {
    if (!member.general || place < 1 || place > PLACES) return false;
    const other = this.members.find((one) => one.place === place);
    if (other) other.place = member.place;
    member.place = place;
    this.tellGenerals();
    return true;
  }

  /** Arranges all generals in the leader's usual formation. */
  arrange(): boolean {
    const { defaultFormation } = this.leader.player;
    const places = placesOf(defaultFormation);
    const fighters = this.members.filter(({ general }) => general);
    // The strongest stand in front.
    fighters.sort((one, other) => strengthOf(other) - strengthOf(one));
    for (const [i, member] of fighters.entries()) member.place = places[i];
    this.tellGenerals();
    return fighters.length > 0;
  }

  /** Formation that the generals' places make up; 0 for none. */
  get formationId(): number {
    const held = new Set(this.members.map(({ place }) => place));
    const isHeld = (id: number) => placesOf(id).every((place) => held.has(place));
    const known = [this.leader.player.defaultFormation, ...formationIds];
    return known.find(isHeld) ?? 0;
  }

  tellGenerals(): void {
    this.tell(Protocol.S_2_C_CROSSBATTLE_GENERAL_NTF, {
      battleID: this.battle,
      teamId: this.id,
      formationId: this.formationId,
      generals: this.members.map(generalRecord),
    });
  }

  inspire(member: RaidMember): void {
    this.inspired.add(member);
    this.tellInspired();
  }

  tellInspired(): void {
    const playerIndexs = [...this.inspired].map(({ seat }) => seat);
    this.tell(Protocol.S_2_C_CROSSBATTLE_INSPIRE_NTF, { mark: this.mark, playerIndexs });
  }

  // Records

  get record() {
    return teamRecord(this);
  }

  /** Whole record, including all members. */
  get whole() {
    const players = this.members.map((member) => memberRecord(member, this.battle));
    return { battleID: this.battle, team: this.record, players };
  }
}

const strengthOf = ({ general }: RaidMember): number => general?.max_soldiers ?? 0;
