import { BattleResultEnum, ReportFieldTypeEnum } from '@/core/enum/BattleEnum';
import { duelistOf } from '../../battle/armies';
import type { Battlefield } from '../../battle/Battlefield';
import type { Duelist } from '../../battle/duel';
import { arenaShareOf, armyInArena, championOf } from '../arena/arenaFights';
import type { Player } from '../Player';

/** Attribute factor of the strongest lords' generals in duels. */
const SEASONED = 1.7;
const GUARD = '守擂军士';

/** Holder of a seat. */
export interface Holder {
  readonly player: Player;
  /** Whether he is a nameless guard, whom every winner replaces. */
  readonly isNpc: boolean;
  /** Whether he is a player, not a simulated lord. */
  readonly isPlayed: boolean;
}

export interface CupBout {
  readonly isWon: boolean;
  readonly reportId: string;
}

export type CupContest = (attacker: Holder, defender: Holder, battlefield: Battlefield) => CupBout;

const nameOf = ({ isNpc, player }: Holder) => (isNpc ? GUARD : player.name);

function duelistInCup(holder: Holder): Duelist {
  const { player, isPlayed, isNpc } = holder;
  const growth = isPlayed || isNpc ? 1 : 1 + SEASONED * arenaShareOf(player);
  const duelist = duelistOf(player, player.mainGeneral || championOf(player));
  return {
    ...duelist,
    playerName: nameOf(holder),
    hurt: Math.round(duelist.hurt * growth),
    bloodFlow: Math.round(duelist.bloodFlow * growth),
  };
}

/** Duel of two generals, for the server's cup. */
export const duelInCup: CupContest = (attacker, defender, battlefield) => {
  const { result, reportId } = battlefield.duel(duelistInCup(attacker), duelistInCup(defender));
  return { isWon: result === BattleResultEnum.WIN, reportId };
};

/** Battle of two armies, for the nations' cup. */
export const battleInCup: CupContest = (attacker, defender, battlefield) => {
  const [army, foe] = [attacker, defender].map((holder) => {
    const { player, isPlayed, isNpc } = holder;
    const arenaShare = isPlayed || isNpc ? 0 : arenaShareOf(player);
    return { ...armyInArena({ player, generalId: 0, arenaShare }), name: nameOf(holder) };
  });
  const { result, reportId } = battlefield.fight(army, foe, {
    kind: ReportFieldTypeEnum.PVP_ATHLETICS,
  });
  return { isWon: result === BattleResultEnum.WIN, reportId };
};
