import type { Draft } from '@/network/protocol/ProtocolBase';
import type { ProtocolCorpBattle } from '@/network/protocol/ProtocolWorld';
import { BATTLE_HOUR, MAX_SIGN_IN_COUNT } from '@/rules/corpsBattle';
import { BattleGroupTypeEnum } from '@/utils/BattleReportGroup';
import type { Battlefield, TeamOutcome } from '../../battle/Battlefield';
import { dateAfter } from '../date';
import type { Player } from '../Player';
import type { Area } from '../world/world';
import type { Corps } from './Corps';
import { armyOfFighter, CorpsField, type Fighter } from './CorpsField';

/** A battle of a corps for a place of the world, whose owner defends it. */
export class Siege {
  /** Id of the running battle; 0 until it has begun. */
  id = 0;
  field: CorpsField | null = null;
  private readonly _signed = new Map<Corps, Player[]>();

  constructor(
    readonly area: Area,
    readonly attacker: Corps,
    readonly defender: Corps | undefined,
    /** Season of the battle, counted from the server's first one. */
    readonly autumn: number,
    readonly minute: number,
  ) {}

  get record(): Draft<ProtocolCorpBattle> {
    const { attacker, defender, minute, id } = this;
    return {
      ...dateAfter(this.autumn),
      battle_id: id,
      hour: BATTLE_HOUR,
      minute,
      attack_corp_id: attacker.id,
      defence_corp_id: defender?.id ?? 0,
      attack_corp_name: attacker.name,
      defence_corp_name: defender?.name ?? '',
    };
  }

  concerns(corps: Corps | null): boolean {
    return corps !== null && [this.attacker, this.defender].includes(corps);
  }

  // Sign-ups

  /** Members of a corps who have signed up and have not left it since. */
  signedOf(corps: Corps): readonly Player[] {
    return (this._signed.get(corps) ?? []).filter((player) => player.corps === corps);
  }

  isFull(corps: Corps): boolean {
    return this.signedOf(corps).length >= MAX_SIGN_IN_COUNT;
  }

  sign(corps: Corps, ...players: readonly Player[]): void {
    this._signed.set(corps, [...this.signedOf(corps), ...players]);
  }

  strike(corps: Corps, player: Player): void {
    this._signed.set(
      corps,
      this.signedOf(corps).filter((one) => one !== player),
    );
  }

  // The battle

  /** Starts the battle, so that players can enter it. */
  open(id: number): void {
    this.id = id;
    this.field = new CorpsField(this);
  }

  /** Fights the battle to its end at once, with all who are still there. */
  fight(battlefield: Battlefield): TeamOutcome {
    const { offense, defence } = this.field ?? new CorpsField(this);
    const teamOf = (name: string, fighters: readonly Fighter[]) => ({
      name,
      armies: fighters.map(armyOfFighter).filter(({ units }) => units.length > 0),
    });
    return battlefield.fightTeams(
      teamOf(this.attacker.name, offense),
      teamOf(this.defender?.name ?? this.area.row.Troop[1].name, defence),
      { kind: BattleGroupTypeEnum.BATTLE_CORPS_PVP },
    );
  }
}
