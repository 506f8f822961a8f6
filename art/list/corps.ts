import type { List } from '../paint/List';

/** The hall of a corps, the table to which each invites, and the gate at which applicants wait. */
export default {
  pictures: {
    'ui/scenes/corps': ['{hall,brothers}', 'post/{0,1,2,3,4,5,6,7}'],
    'ui/scenes/corps_list': [
      '{orchard,lantern,gap,guest,table,workshop,painter}',
      '{flag,hosts,pennant}/{shu,wei,wu,none}',
    ],
    'ui/scenes/corps_apply': ['{gate,guard}/{shut,open}', '{petitioner,head}/{0,1,2,3,4,5}'],
    'images/modules/crops': ['emblem_{1,2,3,4,5,6}'],
  },
} satisfies List;
