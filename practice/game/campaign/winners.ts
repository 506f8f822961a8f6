import { BattleResultEnum } from '@/core/enum/BattleEnum';
import type { Army } from '../../battle/Army';
import { armyOf } from '../../battle/armies';
import type { Battlefield } from '../../battle/Battlefield';
import type { Player } from '../Player';

/** Number of winners to find, and largest number of tries. */
const RECORDS = 6;
const TRIES = 16;

/** Victory of another lord over the same enemy. */
export interface Victory {
  readonly lord: Player;
  readonly report_id: string;
}

/** Lets lords fight an army in turn, until enough have won. */
export function findWinners(
  candidates: readonly Player[],
  enemy: Army,
  battlefield: Battlefield,
): Victory[] {
  const victories: Victory[] = [];
  for (const lord of candidates.slice(0, TRIES)) {
    const { result, reportId } = battlefield.fight(armyOf(lord), enemy);
    if (result === BattleResultEnum.WIN) victories.push({ lord, report_id: reportId });
    if (victories.length === RECORDS) break;
  }
  return victories;
}
