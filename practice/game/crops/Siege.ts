import type { Draft } from '@/network/protocol/ProtocolBase';
import type { ProtocolCorpBattle } from '@/network/protocol/ProtocolWorld';
import { BATTLE_HOUR, MAX_SIGN_IN_COUNT } from '@/rules/corpsBattle';
import { BattleGroupTypeEnum } from '@/utils/BattleReportGroup';
import type { Army } from '../../battle/Army';
import { armyOf } from '../../battle/armies';
import type { Battlefield, TeamOutcome } from '../../battle/Battlefield';
import { findEnemy } from '../campaign/chapters';
import { dateAfter } from '../date';
import type { Player } from '../Player';
import type { Area } from '../world/world';
import type { Corps } from './Corps';

/** A battle of a corps for a place of the world that another one holds, or nobody. */
export class Siege {
  private readonly _signed = new Map<Corps, Player[]>();

  constructor(
    readonly area: Area,
    readonly attacker: Corps,
    readonly defender: Corps | undefined,
    /** The season in which it is fought, counted from the server's first one. */
    readonly autumn: number,
    readonly minute: number,
  ) {}

  get record(): Draft<ProtocolCorpBattle> {
    const { attacker, defender, minute } = this;
    return {
      ...dateAfter(this.autumn),
      battle_id: 0,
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

  // Who comes along

  /** Those of a corps who have signed up; whoever has left it no longer counts. */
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

  /** Fights it to its end, army against army. Where nobody holds the place, its garrison defends it. */
  fight(battlefield: Battlefield): TeamOutcome {
    const { attacker, defender, area } = this;
    const armiesOf = (corps: Corps) =>
      this.signedOf(corps)
        .map((player) => armyOf(player))
        .filter(({ units }) => units.length > 0);
    const defence = defender
      ? { name: defender.name, armies: armiesOf(defender) }
      : { name: area.row.Troop[1].name, armies: this._garrison() };
    const kind = BattleGroupTypeEnum.BATTLE_CORPS_PVP;
    return battlefield.fightTeams({ name: attacker.name, armies: armiesOf(attacker) }, defence, {
      kind,
    });
  }

  private _garrison(): Army[] {
    const { premiseCampaignId, defObjectId, npcCount } = this.area.row;
    const armies = findEnemy(premiseCampaignId, defObjectId)?.armies ?? [];
    return Array.from({ length: npcCount }, () => armies).flat();
  }
}
