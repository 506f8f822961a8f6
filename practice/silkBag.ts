/** Page of the game's site that the silk bag links to. */
export interface SilkBagPage {
  readonly name: string;
  readonly description: string;
  /** Name of its picture in the client. */
  readonly img: string;
  /** Number of days by which it opens later. */
  readonly later?: number;
  readonly lines: readonly string[];
}

/** Path of the pages; their index follows. */
export const SILK_BAG_PATH = '/silkbag/';

export const SILK_BAG_PAGES: readonly SilkBagPage[] = [
  {
    name: '孔明论兵',
    description: '诸葛先生亲拟兵法五则，论天时、地利、人和与用兵之道，将帅不可不读。',
    img: 'a974.png',
    lines: [
      '善将者，因天之时，就地之势，依人之利，则所向者无敌。',
      '将不可骄，骄则失礼，失礼则人离，人离则众叛。',
      '不爱尺璧而爱寸阴者，时难遭而易失也。',
      '夫君子之行，静以修身，俭以养德。非淡泊无以明志，非宁静无以致远。',
      '先料敌情，再定进退；粮道不通，虽胜勿追。',
    ],
  },
  {
    name: '桃园旧事',
    description: '涿郡桃园之中，三人焚香再拜，不求同年同月同日生，但愿同年同月同日死。',
    img: 'a974_1.png',
    lines: [
      '中平元年，黄巾四起，幽州太守张榜招军，榜文行到涿县。',
      '刘备见榜慨然长叹，身后一人厉声言曰：大丈夫不与国家出力，何故长叹？',
      '二人入村店饮酒，又见一大汉推车至店门首，丹凤眼，卧蚕眉，相貌堂堂。',
      '次日桃园中备下乌牛白马，三人焚香再拜，结为兄弟。',
      '自此同心协力，救困扶危，上报国家，下安黎庶。',
    ],
  },
  {
    name: '逍遥津夜话',
    description: '八百破十万，江东小儿闻张辽之名而止啼。听曹营老卒细说当年那一战。',
    img: 'a974_2.png',
    lines: [
      '建安二十年，孙权率众十万围合肥，城中守军不过七千。',
      '曹公留有密函：贼至乃发。函中令张辽、李典出战，乐进守城。',
      '张辽夜募敢从之士八百人，椎牛犒飨，平明披甲持戟，直冲孙权麾下。',
      '吴军人马披靡，无敢当者。张辽溃围而出，复还，救出被围之士。',
      '孙权退至逍遥津北，桥板已撤丈余，乃纵马一跃，方得脱身。',
    ],
  },
  {
    name: '江南茶会',
    description: '小乔与貂蝉烹茶相候，说说各家夫君的短长，也说说塞外与江南的花事。',
    img: 'a974_3.png',
    later: 1,
    lines: [
      '茶须用山泉，炭须用橄榄核，火候到了，水面如蟹眼。',
      '公瑾听琴，曲有误必回头，江东的乐师都怕他，又都盼他回头。',
      '塞外的春天来得迟，雪化时满坡都是不知名的小花。',
      '桃花落尽的时节，便该备下端午的艾草了。',
      '诸君征战辛苦，得闲便来坐坐，茶总是热的。',
    ],
  },
];
