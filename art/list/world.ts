import type { List } from '../paint/List';

/** The map of the empire, and what stands on it. */
export default {
  pictures: {
    'ui/scenes/world': ['land', 'city', 'farm', 'mine'],
    'ui/scenes/marks': ['{name,flag}/{shu,wu,wei,qun}', 'march/{shu,wu,wei}', 'ring/gold'],
    'images/common/country': ['country_{0,1,2,3}_{1,2}'],
    'images/MapIcon/WorldIcon': ['{farm,mine,tower}_{1,2}', 'a1225'],
  },
  clips: ['anim/module/world/{self_ring,ring,warrior_ring,warrior}'],
} satisfies List;
