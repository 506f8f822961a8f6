import type { List } from '../paint/List';

/** The boards on which gifts for money lie, their titles, and what moves round them. */
export default {
  pictures: {
    'ui/scenes/push_gift': ['board/{level,ruler}', 'bough', 'fire'],
    'images/PushGift': ['ui_d_1120_{1,2,3,4,5,6}'],
  },
  clips: [
    'anim/module/push_gift/tx_push_gift_title1',
    'anim/module/push_gift/LvGiftTitle_{1,2,3,4,5,6,7,8,9,10,11,12}',
  ],
} satisfies List;
