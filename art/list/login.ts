import type { List } from '../paint/List';

/** Pictures from the title to the choice of a country. */
export default {
  pictures: {
    'ui/login': ['signin_logo', 'title_bg', 'title_land'],
    'ui/server': ['d{1414,1416}'],
    'ui/world': ['boat', 'cloud', 'junk_{blue,han,red,wei}'],
    'images/General': [
      'ground',
      '{liubei,caocao,sunquan,lord_0,lord_1}_large',
      '{robber_warrior,spy_general,thief_walker,wenfengqing}_large',
    ],
    'images/Beauty': ['98_large'],
    'images/common/country': ['ui_country{1,2,3,4}'],
    'images/common/countrySmallFlag': ['ui_country{1,2,3,4}'],
  },
  clips: ['ui/world/{crane,flag_red}'],
} satisfies List;
