import type { Sayings } from '../chat/chatTexts';

/** Lines of a follower who has paid his taxes. */
export const TRIBUTE: Sayings = [
  ['本月贡银到了！箱子是我自己扛来的！', '多的那串钱，给你买酒！'],
  ['贡单一纸，错一文，罚我抄经。', '附新茶一斤，不在贡册之内。'],
  ['点一点。免得日后说我。', '放门口了。'],
  ['今年收成好，多装了两袋。', '路上下雨，银子有点潮，没少。'],
];

/** Lines of a released follower. */
export const RELEASED: Sayings = [
  ['你放我走？……改日还来打你！哈哈！', '那我那张席子，给谁坐？'],
  ['君子之交，从此淡如水。', '今日一别，各守一方，各读各书。'],
  ['早该如此。', '哼。席子我带走。'],
  ['真的可以回家了？谢谢！&20', '逢年过节，我还来看你。'],
];

/** Lines of a lord who rewards his followers. */
export const REWARDED: Sayings = [
  ['麾下的，跟紧了！今日打个痛快！', '谁敢欺负你，报我名字！'],
  ['为人主上者，先为人遮雨。', '你今日用令有度，可赏。'],
  ['跟着我，丢不了。', '别给我丢脸。'],
  ['累了就歇歇，仗是打不完的。', '这点粮草拿着，别推来推去。'],
];
