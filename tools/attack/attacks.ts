import type { Stop } from '@test/tour/Stop';
import type { Dice } from '../../practice/battle/Dice';
import { changeGoods } from './changeGoods';
import { cutLink } from './cutLink';
import { tapTwice } from './tapTwice';
import type { Walker } from './Walker';
import { withholdFiles } from './withholdFiles';

/** Attack on a player in one round, on the screens of one feature. */
type Attack = (walker: Walker, stops: readonly Stop[], dice: Dice) => Promise<void>;

export const attacks: Readonly<Record<string, Attack>> = {
  cuts: cutLink,
  files: withholdFiles,
  goods: changeGoods,
  taps: tapTwice,
};
