import type { List } from '../paint/List';

/** A city for which the countries fight, seen from outside its wall. */
export default {
  pictures: {
    'ui/scenes/war_city': [
      'city',
      'wall/whole/{shu,wu,wei,qun}',
      'wall/broken',
      'attacker/{shu,wu,wei}/{up,on}',
      '{ladder,breach,gate}',
    ],
  },
} satisfies List;
