import type { ChildData } from '@/cache/child/ChildData';
import { CHILD_SEX_TYPE } from '@/core/enum/ChildEnum';
import { type KidLook, lookOf } from '../kidLook';

/** Looks of a child on the purple line, in its own robe. */
export const pupilLook = (child: ChildData): KidLook => ({
  ...lookOf(child),
  who: child.sex === CHILD_SEX_TYPE.FEMALE ? 'girl_purple' : 'boy_purple',
  age: 'grown',
});
