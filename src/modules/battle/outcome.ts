import { Account } from '@/cache/account/Account';
import { BattleResultEnum } from '@/core/enum/BattleEnum';
import { fighterPicture } from '@/modules/general/com/fighterPicture';
import type { GeneralRow } from '@/static_data/GeneralJson';
import type BattleReport from '@/utils/BattleReport';
import type { BattleSide } from '@/utils/BattleReport';
import { bestGenerals } from './bestGenerals';
import { type Deed, deedsOf } from './deeds';

const RESULT_PICTURES = 'ui/scenes/result/';

/** Result of a battle for the player. */
export interface Outcome {
  isWon: boolean;
  isEven: boolean;
  /** The player's side or, in the battles of others, the one that attacked. */
  own: BattleSide;
  foe: BattleSide;
  /** The side whose best general stands for the result, and what its generals did. */
  winner: BattleSide;
  deeds: readonly Deed[];
}

export function outcomeOf(report: BattleReport): Outcome {
  const { atker, defenser, result } = report;
  const isDefender = isOwn(defenser) && !isOwn(atker);
  const isWon = result === (isDefender ? BattleResultEnum.FAIL : BattleResultEnum.WIN);
  const isEven = result === BattleResultEnum.EVEN;
  const [own, foe] = isDefender ? [defenser, atker] : [atker, defenser];
  const winner = isWon || isEven ? own : foe;
  return { isWon, isEven, own, foe, winner, deeds: deedsOf(report, winner) };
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

/** General with the greatest deed on the side that the result shows. */
export function heroOf({ winner, deeds }: Outcome): ReturnType<typeof fighterPicture> | null {
  const generals = bestGenerals(winner);
  const hero = generals.find(({ ident }) => ident === deeds[0]?.unit.generalId) ?? generals[0];
  return hero ? pictureOf(hero) : null;
}

export function pictureOf({ icon }: GeneralRow): ReturnType<typeof fighterPicture> {
  return fighterPicture(icon.replace(/^.*\/|\.\w+$/g, ''));
}

function isOwn({ name }: BattleSide): boolean {
  return name === Account.get().role.accName;
}
