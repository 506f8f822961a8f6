import { Account } from '@/cache/account/Account';
import { BattleResultEnum } from '@/core/enum/BattleEnum';
import { fighterPicture } from '@/modules/general/com/fighterPicture';
import type BattleReport from '@/utils/BattleReport';
import type { BattleSide } from '@/utils/BattleReport';
import { bestGenerals } from './bestGenerals';

const RESULT_PICTURES = 'ui/scenes/result/';

/** How a battle ended, as the player sees it. */
export interface Outcome {
  isWon: boolean;
  isEven: boolean;
  /** The player's side or, in the battles of others, the one that attacked. */
  own: BattleSide;
  foe: BattleSide;
  /** The side whose best general stands for the result. */
  winner: BattleSide;
}

export function outcomeOf({ atker, defenser, result }: BattleReport): Outcome {
  const isDefender = isOwn(defenser) && !isOwn(atker);
  const isWon = result === (isDefender ? BattleResultEnum.FAIL : BattleResultEnum.WIN);
  const isEven = result === BattleResultEnum.EVEN;
  const [own, foe] = isDefender ? [defenser, atker] : [atker, defenser];
  return { isWon, isEven, own, foe, winner: isWon || isEven ? own : foe };
}

/** The ground of the result, the winner's men, and the stroke below the great letters. */
export function resultPictures({ isWon }: Outcome): readonly [string, string, string] {
  const look = isWon ? 'won' : 'lost';
  return [
    `${RESULT_PICTURES}field/${look}`,
    `${RESULT_PICTURES}men/${look}`,
    `${RESULT_PICTURES}stroke/${look}`,
  ];
}

/** The best general of the side that stands for the result. */
export function heroOf({ winner }: Outcome): ReturnType<typeof fighterPicture> | null {
  const [best] = bestGenerals(winner);
  return best ? fighterPicture(best.icon.replace(/^.*\/|\.\w+$/g, '')) : null;
}

function isOwn({ name }: BattleSide): boolean {
  return name === Account.get().role.accName;
}
