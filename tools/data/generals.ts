/*
 * Builds the General table by turning two text tables of people into one row for each quality a
 * person can have. A line is cut into its parts, then one row per listed quality is worked out
 * from the best attributes and the shares in QUALITIES. Rows of one person form a chain through
 * nextId, and the food columns hold what the step to the next quality costs. The two tables differ
 * only in how ids are made, which is why the id function is handed to the reader. Both sets of
 * rows are joined and written once, at the end.
 */
import { GeneralTypeEnum } from '@/core/enum/GeneralEnum';
import { byIdent, writeTable } from './second/writeTable';

/**
 * The generals: number, name, name in letters | country (1 Wei, 2 Shu, 3 Wu, 4 any), occupation |
 * leadership, force, intellect at their best | the qualities that insight leads through | skill | words.
 */
const PERSONS = `
1 刘备 liubei | 2 2 | 88 76 82 | 3 5 6 | 7 | 弘毅宽厚，知人待士，有高祖之风。
2 关羽 guanyu | 2 1 | 95 97 78 | 3 5 6 | 1 | 美髯公，威震华夏，万人之敌。
3 张飞 zhangfei | 2 5 | 86 98 40 | 3 5 6 | 2 | 燕人张翼德，长坂桥头一声喝断。
4 赵云 zhaoyun | 2 1 | 91 96 80 | 3 5 6 | 3 | 一身是胆，长坂坡七进七出。
5 周仓 zhoucang | 4 5 | 62 80 40 | 1 2 3 | 46 | 关西大汉，臂有千斤之力，为君扛刀。
6 诸葛亮 zhugeliang | 2 3 | 97 40 100 | 3 5 6 | 4 | 卧龙先生，鞠躬尽瘁，死而后已。
7 黄忠 huangzhong | 2 4 | 84 95 60 | 2 3 5 6 | 5 | 老当益壮，能开二石之弓。
8 马超 machao | 2 1 | 88 97 45 | 2 3 5 6 | 6 | 西凉锦马超，不减吕布之勇。
9 姜维 jiangwei | 2 2 | 92 90 91 | 2 3 5 6 | 9 | 天水麒麟儿，继武侯遗志。
10 庞统 pangtong | 2 3 | 78 36 97 | 2 3 5 6 | 8 | 凤雏先生，与卧龙齐名。
11 魏延 weiyan | 2 5 | 84 92 66 | 2 3 5 6 | 10 | 镇守汉中，屡立战功。
12 徐庶 xushu | 2 3 | 82 64 93 | 2 3 5 | 48 | 身在曹营心在汉。
13 法正 fazheng | 2 3 | 80 42 94 | 2 3 5 | 21 | 奇谋善断，定军山之主谋。
14 关平 guanping | 2 1 | 74 83 68 | 1 2 3 5 | 46 | 父子同心，共守荆襄。
15 黄月英 huangyueying | 2 3 | 60 38 92 | 2 3 5 6 | 12 | 木牛流马，多出其手。
16 马岱 madai | 2 1 | 76 84 50 | 1 2 3 | 46 | 随兄转战，终斩叛将。
17 廖化 liaohua | 2 2 | 74 76 66 | 1 2 3 | 50 | 蜀中无大将，廖化作先锋。
18 糜竺 mizhu | 2 6 | 34 30 74 | 1 2 | 45 | 倾家相助，富甲徐州。
20 张苞 zhangbao | 2 5 | 72 86 45 | 1 2 3 | 46 | 虎父无犬子，丈八矛在手。
21 曹操 caocao | 1 2 | 99 75 94 | 3 5 6 | 13 | 治世之能臣，乱世之奸雄。
22 司马懿 simayi | 1 3 | 98 62 98 | 3 5 6 | 18 | 鹰视狼顾，善于隐忍。
23 张辽 zhangliao | 1 1 | 94 93 80 | 3 5 6 | 15 | 威震逍遥津，江东小儿止啼。
24 夏侯惇 xiahoudun | 1 5 | 89 91 60 | 2 3 5 6 | 16 | 拔矢啖睛，刚烈无双。
25 夏侯渊 xiahouyuan | 1 4 | 87 91 55 | 2 3 5 6 | 17 | 三日五百，六日一千。
26 典韦 dianwei | 1 5 | 58 98 34 | 2 3 5 6 | 14 | 古之恶来，双戟八十斤。
27 陈到 chendao | 4 2 | 72 78 58 | 1 2 3 | 50 | 亲卫统领，忠勇过人，随侍主公左右。
28 许褚 xuchu | 1 5 | 65 97 36 | 2 3 5 6 | 14 | 虎痴裸衣，力拽奔牛。
29 郭嘉 guojia | 1 3 | 50 22 98 | 3 5 6 | 19 | 才策谋略，世之奇士。
30 荀彧 xunyu | 1 6 | 56 24 96 | 2 3 5 6 | 20 | 王佐之才，居中持重。
31 贾诩 jiaxu | 1 3 | 82 36 97 | 2 3 5 6 | 21 | 算无遗策，乱武惊天下。
32 张郃 zhanghe | 1 2 | 90 89 70 | 2 3 5 6 | 24 | 识变数，善处营阵。
33 徐晃 xuhuang | 1 5 | 88 90 74 | 2 3 5 6 | 23 | 治军严整，有周亚夫之风。
34 邓艾 dengai | 1 2 | 94 86 90 | 2 3 5 6 | 22 | 偷渡阴平，一战灭蜀。
35 曹仁 caoren | 1 2 | 88 86 62 | 2 3 5 | 24 | 天人将军，坚守不屈。
36 曹丕 caopi | 1 6 | 72 70 84 | 2 3 5 | 19 | 文武兼备，代汉称帝。
37 甄姬 zhenji | 1 6 | 40 24 80 | 2 3 5 6 | 35 | 翩若惊鸿，婉若游龙。
38 蔡文姬 caiwenji | 1 6 | 32 18 86 | 2 3 5 | 36 | 胡笳十八拍，悲声动天地。
39 乐进 yuejin | 1 5 | 80 84 52 | 1 2 3 | 46 | 骁果刚毅，每战先登。
40 于禁 yujin | 1 2 | 82 76 70 | 1 2 3 5 | 50 | 毅重严整，持军有法。
41 李典 lidian | 1 6 | 78 76 78 | 1 2 3 | 45 | 深明大义，不争功劳。
42 孙权 sunquan | 3 2 | 80 70 82 | 3 5 6 | 30 | 坐断东南，生子当如孙仲谋。
43 周瑜 zhouyu | 3 3 | 97 71 97 | 3 5 6 | 25 | 雄姿英发，谈笑间樯橹灰飞烟灭。
44 陆逊 luxun | 3 3 | 96 69 95 | 3 5 6 | 26 | 书生拜将，火烧连营七百里。
45 孙策 sunce | 3 1 | 92 93 70 | 3 5 6 | 28 | 小霸王，席卷江东。
46 孙坚 sunjian | 3 5 | 93 91 73 | 2 3 5 6 | 29 | 江东猛虎，讨董先锋。
47 吕蒙 lvmeng | 3 2 | 91 82 89 | 2 3 5 6 | 27 | 士别三日，当刮目相待。
48 甘宁 ganning | 3 4 | 86 94 76 | 2 3 5 6 | 31 | 锦帆贼，百骑劫曹营。
49 太史慈 taishici | 3 4 | 82 93 66 | 2 3 5 6 | 5 | 信义笃烈，猿臂善射。
50 鲁肃 lusu | 3 6 | 80 54 92 | 2 3 5 | 45 | 榻上定策，联刘抗曹。
51 黄盖 huanggai | 3 5 | 79 83 68 | 2 3 5 | 32 | 苦肉诈降，先烧赤壁。
52 周泰 zhoutai | 3 5 | 76 91 48 | 2 3 5 | 33 | 身被十二创，死战护主。
53 孙尚香 sunshangxiang | 3 4 | 66 84 72 | 2 3 5 6 | 34 | 弓腰姬，不爱红装爱武装。
54 大乔 daqiao | 3 6 | 28 20 76 | 2 3 5 | 36 | 国色天香，江东双璧之长。
55 小乔 xiaoqiao | 3 6 | 30 22 78 | 2 3 5 6 | 35 | 曲有误，周郎顾。
56 程普 chengpu | 3 2 | 84 78 74 | 1 2 3 5 | 50 | 三代老臣，江表虎臣之首。
57 韩当 handang | 3 4 | 74 82 54 | 1 2 3 | 47 | 便弓马，有臂力。
58 凌统 lingtong | 3 1 | 76 88 58 | 1 2 3 5 | 46 | 国士之风，亲贤接士。
59 丁奉 dingfeng | 3 5 | 78 80 68 | 1 2 3 | 46 | 雪中奋短兵。
60 朱然 zhuran | 3 2 | 76 74 68 | 1 2 3 | 50 | 临危不乱，坚守江陵。
61 吕布 lvbu | 4 1 | 88 100 34 | 3 5 6 | 37 | 辕门射戟，天下无双。
62 貂蝉 diaochan | 4 6 | 30 26 84 | 3 5 6 | 38 | 闭月之貌，连环计成。
63 董卓 dongzhuo | 4 5 | 84 87 62 | 2 3 5 | 6 | 西凉豪帅，祸乱朝纲。
64 袁绍 yuanshao | 4 2 | 84 69 72 | 2 3 5 | 41 | 四世三公，雄踞河北。
65 袁术 yuanshu | 4 2 | 52 64 60 | 1 2 3 | 45 | 冢中枯骨，妄称帝号。
66 张角 zhangjiao | 4 3 | 86 28 88 | 2 3 5 6 | 39 | 太平道大贤良师。
67 华佗 huatuo | 4 6 | 20 24 90 | 2 3 5 | 40 | 青囊济世，神医再生。
68 公孙瓒 gongsunzan | 4 4 | 78 84 62 | 2 3 5 | 42 | 白马将军，威震塞外。
69 颜良 yanliang | 4 5 | 78 93 42 | 2 3 5 | 46 | 河北名将，勇冠三军。
70 文丑 wenchou | 4 1 | 76 92 40 | 2 3 5 | 46 | 与颜良齐名，性情勇烈。
71 华雄 huaxiong | 4 5 | 74 90 44 | 1 2 3 5 | 10 | 汜水关前，连斩数将。
72 孟获 menghuo | 4 5 | 76 87 42 | 2 3 5 | 43 | 南中豪帅，七擒七纵。
73 祝融 zhurong | 4 1 | 60 85 38 | 2 3 5 6 | 44 | 火神之后，善使飞刀。
74 庞德 pangde | 1 1 | 80 94 68 | 2 3 5 | 3 | 抬棺死战，白马将军。
75 文聘 wenpin | 1 2 | 78 80 60 | 1 2 3 | 50 | 镇守江夏数十年。
76 严颜 yanyan | 2 4 | 76 82 68 | 1 2 3 | 47 | 但有断头将军，无降将军。
77 高顺 gaoshun | 4 2 | 84 86 60 | 2 3 5 | 41 | 陷阵营所向无前。
78 左慈 zuoci | 4 3 | 30 40 95 | 4 | 39 | 乌角先生，变化无方。
79 于吉 yuji | 4 6 | 24 26 93 | 4 | 40 | 琅琊宫中人，符水救世。
`;

/** Generals who stand outside the lines: those who guide, and the player's children. */
const OTHERS = `
519 文凤卿 wenfengqing | 4 6 | 60 30 90 | 6 | 45 | 主公麾下女史，掌文书，通兵略。 | 1
601 世子 shizi | 4 2 | 80 80 80 | 3 | 45 | 将门虎子，初露锋芒。 | ${GeneralTypeEnum.BOY_GENERAL}
602 世子 shizi | 4 2 | 88 88 88 | 5 | 11 | 将门虎子，独当一面。 | ${GeneralTypeEnum.BOY_GENERAL}
603 世子 shizi | 4 2 | 96 96 96 | 6 | 11 | 将门虎子，名动天下。 | ${GeneralTypeEnum.BOY_GENERAL}
611 千金 qianjin | 4 6 | 76 78 86 | 3 | 45 | 巾帼不让须眉。 | ${GeneralTypeEnum.GIRL_GENERAL}
612 千金 qianjin | 4 6 | 84 86 92 | 5 | 36 | 巾帼英姿，文武双全。 | ${GeneralTypeEnum.GIRL_GENERAL}
613 千金 qianjin | 4 6 | 92 94 99 | 6 | 36 | 巾帼英姿，名动天下。 | ${GeneralTypeEnum.GIRL_GENERAL}
621 义子 yizi | 4 1 | 90 95 80 | 6 | 3 | 收养于乱军之中，视如己出。 | ${GeneralTypeEnum.SAR_VEK_GENERAL}
`;

/** What a quality is worth: share of the best attributes, growth, soldiers, merit, arena points. */
const QUALITIES: Record<number, [number, number, number, number, number]> = {
  1: [0.6, 1, 200, 500, 0],
  2: [0.7, 1.3, 300, 2000, 100],
  3: [0.8, 1.6, 450, 8000, 300],
  4: [0.86, 1.9, 550, 15000, 600],
  5: [0.92, 2.3, 700, 40000, 1200],
  6: [1, 3, 1000, 100000, 3000],
};

/** What insight eats, by the quality it leads to. */
const FOODS: Record<number, Record<string, number>> = {
  2: { bun: 100, meat: 50, wine: 20 },
  3: { bun: 300, meat: 200, wine: 100, pearl: 20, jade: 10, censer: 5 },
  5: { wine: 500, pearl: 200, jade: 150, censer: 100, amber: 30, sapphire: 20, langyaJade: 10 },
  6: {
    amber: 300,
    sapphire: 250,
    langyaJade: 200,
    snowLotus: 80,
    ganoderma: 60,
    polygonumMultiflorum: 40,
  },
};
/**
 * Names the food columns of a row. A food that FOODS mentions but this list lacks would be dropped
 * without an error, since rows are filled by walking this list.
 */
const FOOD_COLUMNS = [
  ...['bun', 'meat', 'wine', 'pearl', 'jade', 'censer', 'amber', 'sapphire', 'langyaJade'],
  ...['snowLotus', 'ganoderma', 'polygonumMultiflorum'],
];

/** Occupations of those who are better advisers than generals. */
const ADVISERS = ['3', '6'];

/**
 * The trim matters: the tables begin and end with a line break, and without it an empty first and
 * last line would reach readPerson and fail there.
 */
const lines = (table: string) => table.trim().split('\n');

/**
 * Gives one row per quality in the line. idOf must return a different id for each quality of a
 * person, or rows would share an id and nextId would point back at its own row; an idOf that
 * ignores the quality therefore suits only lines with a single quality.
 */
function readPerson(line: string, idOf: (number: number, quality: number) => number) {
  // Cells are parted by exactly " | ". Lines of PERSONS end after the words, so their type falls
  // back to 1; lines of OTHERS carry it as a seventh cell.
  const [head, service, attributes, qualities, skillId, content, type = 1] = line.split(' | ');
  const [number, name, nameSpell] = head.split(' ');
  // occupationType stays text here because ADVISERS holds strings; includes compares strictly and
  // would never match a number.
  const [camp, occupationType] = service.split(' ');
  // Must stand in rising order, as the neighbour to the right becomes the next step. Gaps are
  // fine: "3 5 6" leads from 3 straight to 5.
  const steps = qualities.split(' ').map(Number);
  return steps.map((quality, index) => {
    // A quality without an entry in QUALITIES throws here, while one without an entry in FOODS
    // merely costs no food.
    const [share, growth, soldierNum, cost, arenaPoint] = QUALITIES[quality];
    const [leader, strength, intellect] = attributes.split(' ').map(Number);
    // Undefined at a person's last quality, which sets nextId and the food columns to 0. A person
    // with one quality, such as number 78, has just such a row.
    const next = steps[index + 1];
    // Growth is taken from the best value, not from the reduced one, and kept to two decimals: 88
    // at quality 3 gives round(88 * 1.6) / 100 = 1.41.
    const grown = (value: number) => Math.round(value * growth) / 100;
    // The merit cost goes by the row's own quality, the food by the next one: number 1 at quality
    // 3 costs 8000 merit and the foods listed under 5. Its leadership of 88 becomes round(88 *
    // 0.8) = 70 here, 81 at quality 5 and the full 88 at quality 6.
    return {
      ident: idOf(Number(number), quality),
      name,
      nameSpell,
      icon: `General/${nameSpell}.png`,
      qualityType: quality,
      type: Number(type),
      camp: Number(camp),
      occupationType: Number(occupationType),
      pointType: ADVISERS.includes(occupationType) ? 2 : 1,
      skillId: Number(skillId),
      nextId: next ? idOf(Number(number), next) : 0,
      cost,
      soldierNum,
      leader: Math.round(leader * share),
      strength: Math.round(strength * share),
      intellect: Math.round(intellect * share),
      leaderIncrease: grown(leader),
      strengthIncrease: grown(strength),
      intellectIncrease: grown(intellect),
      arenaPoint,
      ...Object.fromEntries(FOOD_COLUMNS.map((food) => [food, FOODS[next]?.[food] ?? 0])),
      Content: [{ content }],
    };
  });
}

/**
 * Numbers in PERSONS must stay below 100, so that each quality has a band of a hundred ids: number
 * 1 gets 201, 401 and 501. The ids in OTHERS are final and must miss those bands' used places; 519
 * is free because no person has number 19. The recruits in offices.ts are ids of this kind, such
 * as 111 for number 11 at quality 2, so renumbering a person or removing a quality can break them.
 */
const generals = [
  ...lines(PERSONS).flatMap((line) =>
    readPerson(line, (number, quality) => number + 100 * (quality - 1)),
  ),
  ...lines(OTHERS).flatMap((line) => readPerson(line, (number) => number)),
];
writeTable('General', { General: byIdent(generals) });
