import type { ChildData } from '@/cache/child/ChildData';
import { CHILD_SEX_TYPE } from '@/core/enum/ChildEnum';
import { type KidLook, lookOf } from '../kidLook';

/** Looks of a child as governor, in an official's robe and crown. */
export const governorLook = (child: ChildData): KidLook => ({
  ...lookOf(child),
  who: child.sex === CHILD_SEX_TYPE.FEMALE ? 'girl_governor' : 'boy_governor',
  age: 'grown',
});
