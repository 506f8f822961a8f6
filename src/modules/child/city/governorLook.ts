import type { ChildData } from '@/cache/child/ChildData';
import { CHILD_SEX_TYPE } from '@/core/enum/ChildEnum';
import { type KidLook, lookOf } from '../kidLook';

/** Whoever governs a city wears the robe and the crown of an official. */
export const governorLook = (child: ChildData): KidLook => ({
  ...lookOf(child),
  who: child.sex === CHILD_SEX_TYPE.FEMALE ? 'girl_governor' : 'boy_governor',
  age: 'grown',
});
