import { Account } from '@/cache/Account';
import { VexaPath } from '@/config/VexaPath';
import { BattleResultEnum } from '@/core/enum/BattleEnum';
import { assets } from '@/engine';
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

interface Hero {
  path: string;
  /** Only whom players can recruit has a picture to below his belt; of all others the bust is known. */
  isBust: boolean;
}

export function heroOf({ winner }: Outcome): Hero | null {
  const [best] = bestGenerals(winner);
  if (!best) {
    return null;
  }
  const path = VexaPath.GENERAL_FIGURE + best.icon.replace(/^.*\/|\.\w+$/g, '');
  const isBust = assets.folder.find(path, '.webp', '.png', '.jpg') === null;
  return { path: isBust ? VexaPath.IMAGES_UI + best.icon : path, isBust };
}

function isOwn({ name }: BattleSide): boolean {
  return name === Account.get().role.accName;
}
