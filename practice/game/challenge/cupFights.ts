import { BattleResultEnum, ReportFieldTypeEnum } from '@/core/enum/BattleEnum';
import { duelistOf } from '../../battle/armies';
import type { Battlefield } from '../../battle/Battlefield';
import type { Duelist } from '../../battle/duel';
import { armyInArena, championOf, seasoningOf } from '../arena/arenaFights';
import type { Player } from '../Player';

/** How much stronger alone the generals of the mightiest lords are than they came into the world. */
const SEASONED = 1.7;
const GUARD = '守擂军士';

/** Somebody on a seat of a cup. */
export interface Holder {
  readonly player: Player;
  /** A guard without a name, who makes way for whoever beats him. */
  readonly isNpc: boolean;
  /** Whether somebody plays him. */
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
  const growth = isPlayed || isNpc ? 1 : 1 + SEASONED * seasoningOf(player);
  const duelist = duelistOf(player, player.mainGeneral || championOf(player));
  return {
    ...duelist,
    playerName: nameOf(holder),
    hurt: Math.round(duelist.hurt * growth),
    bloodFlow: Math.round(duelist.bloodFlow * growth),
  };
}

/** In the server's cup generals fight alone. */
export const duelInCup: CupContest = (attacker, defender, battlefield) => {
  const { result, reportId } = battlefield.duel(duelistInCup(attacker), duelistInCup(defender));
  return { isWon: result === BattleResultEnum.WIN, reportId };
};

/** In the nations' cup they bring their armies. */
export const battleInCup: CupContest = (attacker, defender, battlefield) => {
  const [army, foe] = [attacker, defender].map((holder) => {
    const { player, isPlayed, isNpc } = holder;
    const seasoning = isPlayed || isNpc ? 0 : seasoningOf(player);
    return { ...armyInArena({ player, generalId: 0, seasoning }), name: nameOf(holder) };
  });
  const { result, reportId } = battlefield.fight(army, foe, {
    kind: ReportFieldTypeEnum.PVP_ATHLETICS,
  });
  return { isWon: result === BattleResultEnum.WIN, reportId };
};
