import type { List } from '../paint/List';

/** The map on which the countries fight for cities, and what moves on it. */
export default {
  pictures: {
    'ui/scenes/new_world': [
      '{land,small}',
      'city/{ducheng,yiji,erji,guan2,lingtian,wukui,shanyue}',
      'road/{shu,wu,wei,qun,own}',
      'cart/{sacks,chest}',
    ],
    'ui/scenes/spies': ['board'],
    'ui/scenes/marks': ['pennon', 'dot/{shu,wu,wei,qun}', 'frame', 'dusk'],
  },
  clips: [
    'effect/new_world/{horse,xjqb01,ship,xsj_foot_ring,qun_l,qun_r}',
    'effect/new_world/country_{1,2,3}_{l,r}',
    'effect/ui/new_world/{hsbwp,zd_loop,newWorldArrow,newWorldCityCircle,spy}',
  ],
} satisfies List;
