/*
 * Turns the compact text lists of chapters into the campaign table, the map files and the index
 * that leads from a map id to its file. Each chapter line is first parsed into a chapter with its
 * enemies; maps, achievements and table rows are then computed from that, so the ids agree between
 * the files. Hard twins reuse the file of their normal chapter, while the elite instances and the
 * SHI_BING side chapters get files of their own. Everything runs while the module loads, so
 * constants must stand above the statements that use them.
 */
import { CampaignTypeEnum, NpcTypeEnum } from '@/core/enum/CampaignEnum';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { byIdent, writeTable } from './second/writeTable';

/**
 * The chapters in their order: id, name | the chapter before | lord's level | what its enemies show for
 * the first time: soldiers, skills | the enemies, the last of them its leader.
 *
 * An enemy is a name and the name of his portrait. "!" is a strong one, "*" leads a team fight, "+" a
 * fight of the whole corps.
 */
const CHAPTERS = `
1 黄巾之乱-广宗 | 0 | 1 | 3 10, 51 | 黄巾力士/huangjin 黄巾渠帅/qushuai 程远志/chengyuanzhi 邓茂/dengmao 裴元绍/peiyuanshao 管亥/guanhai 张曼成/zhangmancheng 波才/bocai 张宝/zhangbao2 张梁/zhangliang !张燕/zhangyan !张角/zhangjiao
2 黄巾之乱-长社 | 1 | 8 | 1, | 黄巾斥候/huangjin 何仪/heyi 黄邵/huangshao 刘辟/liupi 龚都/gongdu !何曼/heman 孙仲/sunzhong 韩忠/hanzhong +赵弘/zhaohong !卜己/buji
3 讨伐董卓-汜水关 | 2 | 14 | 11, 52 | 西凉游骑/xiliang 胡轸/huzhen 赵岑/zhaocen 李肃/lisu !徐荣/xurong 樊稠/fanchou 牛辅/niufu *李蒙/limeng !华雄/huaxiong
4 讨伐董卓-虎牢关 | 3 | 20 | 104, | 西凉铁骑/xiliang 郭汜/guosi 张济/zhangji 侯成/houcheng 魏续/weixu 宋宪/songxian !高顺/gaoshun !董卓/dongzhuo +李儒/liru !吕布/lvbu
5 群雄割据-界桥 | 4 | 26 | 204, 41 | 先登弩手/xiandeng 鞠义/quyi 高览/gaolan 淳于琼/chunyuqiong !颜良/yanliang !文丑/wenchou 审配/shenpei *田丰/tianfeng !袁绍/yuanshao
6 群雄割据-徐州 | 5 | 32 | 12, | 丹阳兵/danyang 曹豹/caobao 臧霸/zangba 昌霸/changba 孙观/sunguan !陈登/chendeng 糜芳/mifang +陶谦/taoqian !纪灵/jiling
7 群雄割据-寿春 | 6 | 38 | 304, | 仲氏禁军/zhongshi 雷薄/leibo 陈兰/chenlan 桥蕤/qiaorui 张勋/zhangxun !杨弘/yanghong *阎象/yanxiang !袁术/yuanshu
8 群雄割据-宛城 | 6 | 38 | 404, 44 | 宛城守卒/wancheng 胡车儿/hucheer 雷叙/leixu 张先/zhangxian !贾诩/jiaxu 邹靖/zoujing +刘表/liubiao !张绣/zhangxiu
9 群雄割据-白门楼 | 8 | 44 | 105, | 陷阵营/xianzhen 曹性/caoxing 郝萌/haomeng 成廉/chenglian !张辽/zhangliao !陈宫/chengong 高顺/gaoshun *貂蝉/diaochan !吕布/lvbu
10 官渡之战-白马 | 9 | 50 | 504, 23 | 河北步卒/hebei 韩猛/hanmeng 蒋奇/jiangqi 郭图/guotu 逢纪/pangji !颜良/yanliang !文丑/wenchou +许攸/xuyou !沮授/jushou
11 官渡之战-乌巢 | 10 | 56 | 205, | 乌巢守军/wuchao 蒋义渠/jiangyiqu 韩莒子/hanjuzi 吕威璜/lvweihuang 赵睿/zhaorui !高览/gaolan !张郃/zhanghe *淳于琼/chunyuqiong !袁绍/yuanshao
12 北征乌桓-柳城 | 11 | 62 | 305, 42 | 乌桓突骑/wuhuan 袁熙/yuanxi 袁尚/yuanshang 楼班/louban 乌延/wuyan !公孙康/gongsunkang +苏仆延/supuyan !蹋顿/tadun
13 三顾茅庐-博望坡 | 12 | 68 | 405, 48 | 曹军先锋/caojun 韩浩/hanhao 史涣/shihuan 李典/lidian 于禁/yujin !夏侯兰/xiahoulan *夏侯惇/xiahoudun !曹仁/caoren
14 荆州之争-长坂坡 | 13 | 74 | 505, 2 | 虎豹骑/hubao 夏侯恩/xiahouen 晏明/yanming 淳于导/chunyudao 焦触/jiaochu !张郃/zhanghe !徐晃/xuhuang +文聘/wenpin !曹操/caocao
15 赤壁之战-乌林 | 14 | 80 | 106, 25 | 荆州水军/jingzhou 张南/zhangnan 马延/mayan 朱灵/zhuling 蔡瑁/caimao 张允/zhangyun !许褚/xuchu *于禁/yujin !曹操/caocao
16 南郡之战-江陵 | 15 | 86 | 206, | 江陵守军/jiangling 牛金/niujin 陈矫/chenjiao 曹纯/caochun !徐晃/xuhuang !乐进/yuejin +满宠/manchong !曹仁/caoren
18 合肥之战-逍遥津 | 16 | 92 | 306, 15 | 合肥守卒/hefei 薛悌/xueti 李典/lidian 乐进/yuejin 蒋济/jiangji !刘晔/liuye !温恢/wenhui *臧霸/zangba !张辽/zhangliao
39 关中之战-潼关 | 18 | 98 | 406, 6 | 关中联军/guanzhong 成宜/chengyi 李堪/likan 侯选/houxuan 杨秋/yangqiu !韩遂/hansui !庞德/pangde +马岱/madai !马超/machao
93 入蜀之战-成都 | 39 | 120 | 506, | 益州兵/yizhou 冷苞/lengbao 邓贤/dengxian 费观/feiguan 张任/zhangren !严颜/yanyan !李严/liyan *吴懿/wuyi !刘璋/liuzhang
95 汉中之战-定军山 | 93 | 140 | 104, 17 | 汉中守军/hanzhong2 夏侯德/xiahoude 韩浩/hanhao 杜袭/duxi 郭淮/guohuai !张郃/zhanghe !徐晃/xuhuang +曹真/caozhen !夏侯渊/xiahouyuan
97 荆州之战-麦城 | 95 | 160 | 204, 27 | 吴军伏兵/wujun 马忠/mazhong 潘璋/panzhang 朱然/zhuran 蒋钦/jiangqin !丁奉/dingfeng !徐盛/xusheng *陆逊/luxun !吕蒙/lvmeng
99 夷陵之战-马鞍山 | 97 | 180 | 304, 26 | 吴军水师/wujun 孙桓/sunhuan 骆统/luotong 宋谦/songqian 鲜于丹/xianyudan !韩当/handang !甘宁/ganning +朱然/zhuran !陆逊/luxun
102 南中平定-七擒 | 99 | 195 | 404, 43 | 南蛮勇士/nanman 金环三结/jinhuan 董荼那/dongtuna 阿会喃/ahuinan 木鹿大王/mulu !兀突骨/wutugu !祝融/zhurong *孟优/mengyou !孟获/menghuo
148 北伐中原-五丈原 | 102 | 205 | 504, 18 | 魏军精锐/weijun 秦朗/qinlang 戴陵/dailing 孙礼/sunli 郭淮/guohuai !司马师/simashi !司马昭/simazhao +张郃/zhanghe !司马懿/simayi
`;

/** Chapters beside the line, with the enemies of another: id, name, type | whose enemies | country, if only one may enter. */
const SIDE_CHAPTERS = `
60 广宗秘道 NORMAL | 1
147 技能书库 ACTIVITY | 12
150 限时征讨 ACTIVITY | 14
189 武库秘藏 ACTIVITY | 16
160 东海讨寇 SEA | 15
161 东海夺宝 SEA_ACTIVITY | 15
162 怒海争锋 NEW_SEA_ACTIVITY | 15
165 将略试炼 SKILL_ACTIVITY | 18
166 蜀道试炼 ACTIVITY | 93 | 1
171 八阵图-初窥 SHI_BING | 4
172 八阵图-入阵 SHI_BING | 9
173 八阵图-破阵 SHI_BING | 15
174 八阵图-通玄 SHI_BING | 99
`;

/** The hidden entrance on the first map. */
const BOUND = { chapter: 60, object: 83 };
/** The first map's enemies have ids of their own: other features ask for two of them. */
const FIRST_NPC = 71;

/** Hard twins stand two hundred above their chapter. */
const HARD = 200;

const MAP = { width: 1600, height: 900 };
/**
 * Trimming drops the line breaks at both ends of the template; an empty line left there would fail
 * in the parsing below.
 */
const lines = (table: string) => table.trim().split('\n');
const { COIN, GOLD, MILITARY, MATERIAL, SKILL_CARD } = REWARD_GOODS_TYPE;

interface Enemy {
  name: string;
  face: string;
  type: NpcTypeEnum;
}

/**
 * The order of the enemies carries meaning: their index decides id, place on the road, troop
 * strength and who must be beaten before, and the last one speaks as leader.
 */
interface Chapter {
  id: number;
  name: string;
  parentId: number;
  level: number;
  soldiers: number[];
  skills: number[];
  enemies: Enemy[];
}

const MARKS: Record<string, NpcTypeEnum> = {
  '!': NpcTypeEnum.GENERAL,
  '*': NpcTypeEnum.TEAM,
  '+': NpcTypeEnum.CROPS,
};

/**
 * Empty pieces are dropped because Number('') is 0: "1, " would otherwise show a skill 0 instead
 * of none.
 */
const numbers = (text: string) => text.split(' ').filter(Boolean).map(Number);

/**
 * The order of the lines matters beyond display, since backgrounds and army sizes follow a
 * chapter's position in this list and not its id.
 */
const chapters: Chapter[] = lines(CHAPTERS).map((line) => {
  const [head, parent, level, exhibits, enemies] = line.split(' | ');
  const [id, name] = head.split(' ');
  const [soldiers, skills] = exhibits.split(',');
  return {
    id: Number(id),
    name,
    parentId: Number(parent),
    level: Number(level),
    soldiers: numbers(soldiers),
    skills: numbers(skills),
    enemies: enemies.split(' ').map((enemy, index) => {
      // Splits "!张燕/zhangyan" into the mark, the name and the portrait. An entry without a slash
      // does not match and stops the run here.
      const [, mark, called, face] = /^([!*+]?)(.+)\/(.+)$/.exec(enemy)!;
      // A mark goes first. Without one, every third place is an elite: in chapter 1 these are the
      // indexes 2, 5 and 8.
      const type = MARKS[mark] ?? (index % 3 === 2 ? NpcTypeEnum.ELITE : NpcTypeEnum.NORMAL);
      return { name: called, face, type };
    }),
  };
});
const chapterOf = (id: number) => chapters.find((chapter) => chapter.id === id)!;

/**
 * Chapter 1 takes 71 to 82 for its twelve enemies, right below the hidden entrance at 83, so a
 * thirteenth enemy would collide with it. Elsewhere the chapter leads: the first enemy of chapter
 * 2 is 201, which leaves room for a hundred before chapter 3 begins.
 */
const npcId = (chapter: Chapter, index: number) =>
  chapter.id === 1 ? FIRST_NPC + index : chapter.id * 100 + index + 1;

/** Enemies stand along a road that winds from the left to the right. */
function placeOf(index: number, count: number) {
  // Runs from 0 for the first enemy to 1 for the last. A chapter needs at least two enemies, or
  // this is 0 / 0 and the place is not a number.
  const part = index / (count - 1);
  // x goes from 160 to 1440 and y swings between 240 and 660 in one and a half waves. The second
  // of ten enemies stands at 302, 632.
  return {
    x: Math.round(160 + part * (MAP.width - 320)),
    y: Math.round(MAP.height / 2 + Math.sin(part * Math.PI * 3) * 210),
  };
}

/** A map; elite instances and the eight troops take their enemies from a chapter. */
function mapOf(chapter: Chapter, kind: 'normal' | 'elite' | 'fronts' = 'normal') {
  const count = chapter.enemies.length;
  const objects = chapter.enemies.map((enemy, index) => {
    // The same id names the object on the map and its troop below, which is how `troops` finds its
    // row.
    const ident = npcId(chapter, index);
    const team = enemy.type === NpcTypeEnum.TEAM || enemy.type === NpcTypeEnum.CROPS;
    // Elite and fronts maps flatten the type to NORMAL, but the limit, the talk and the icon still
    // follow the enemy's own type. Each object names the one before it as premise, so the enemies
    // form a chain that starts with 0.
    return {
      ident,
      name: enemy.name,
      type: kind === 'normal' ? enemy.type : NpcTypeEnum.NORMAL,
      ...placeOf(index, count),
      premiseObjectId: index ? npcId(chapter, index - 1) : 0,
      troops: ident,
      headIcon: `General/${enemy.face}.png`,
      ...(kind === 'elite' && {
        GeneralIcon: `General/${enemy.face}.png`,
        dieIconId: enemy.type === NpcTypeEnum.GENERAL ? '9002' : '9001',
      }),
      ...(kind === 'fronts' && { fronts: index + 1 }),
      qtyLimit: enemy.type === NpcTypeEnum.NORMAL ? 0 : 5,
      baseMerit: 50 + 20 * chapter.level,
      Talk: [{ content: talkOf(enemy, index === count - 1) }],
      Reward: [
        { costType: COIN, value: 200 + 100 * chapter.level },
        { costType: MILITARY, value: 20 + 10 * chapter.level },
      ],
      ...(team &&
        kind === 'normal' && {
          Legion: [{ teamType: 1, maxVictory: 10, minPlayer: 1, maxPlayer: 5 }],
        }),
    };
  });
  // Must come after the objects are built, as the entrance is a copy of the first one. The check
  // of the kind keeps it out of the elite map made from the same chapter.
  if (kind === 'normal' && chapter.id === 1) objects.push(hiddenEntrance(objects[0]));
  // Formations go round from 1 to 7, and each fourth enemy gets fastAttack. In chapter 1, 张角 at
  // index 11 has formation 5, master skill 52 and fastAttack 1.
  const troops = chapter.enemies.map((enemy, index) => ({
    ident: npcId(chapter, index),
    name: `${enemy.name}部`,
    formationId: 1 + (index % 7),
    masterSkill: enemy.type === NpcTypeEnum.GENERAL ? 51 + (index % 10) : 0,
    fastAttack: index % 4 === 3 ? 1 : 0,
    Army: armyOf(chapter, index),
  }));
  // Six backgrounds take turns by position: chapter 18 is the seventeenth in the list and gets
  // campaign_5.
  return {
    background: `battle_bg/campaign_${1 + (chapters.indexOf(chapter) % 6)}.png`,
    Object: byIdent(objects),
    Troop: byIdent(troops),
  };
}

/**
 * What is not overridden stays that of the copied enemy, its troop and rewards included. The
 * premise is the last enemy of chapter 1, 82, so the entrance depends on the leader.
 */
function hiddenEntrance<Row extends { ident: number }>(like: Row): Row {
  return {
    ...like,
    ident: BOUND.object,
    name: '秘道入口',
    type: NpcTypeEnum.HIDE,
    x: 1480,
    y: 160,
    premiseObjectId: FIRST_NPC + chapterOf(1).enemies.length - 1,
    headIcon: 'General/huangjin.png',
    Talk: [{ content: '残垣之后，似有一条小径。' }],
  };
}

function talkOf({ name, type }: Enemy, isLeader: boolean): string {
  // The leader is asked about first, because leaders are marked as generals too and would
  // otherwise get the general's line.
  if (isLeader) return `${name}在此，来将通名！`;
  if (type === NpcTypeEnum.TEAM || type === NpcTypeEnum.CROPS)
    return '单枪匹马也敢来？多带些人马再战！';
  return type === NpcTypeEnum.GENERAL ? '某久候多时，放马过来！' : '此路不通，速速退去！';
}

/** The plain soldiers of the five arms; from the middle of the line on, enemies lead better ones. */
const ARMS = [1, 3, 10, 11, 12];

function armyOf(chapter: Chapter, index: number) {
  // Below level 35 the grade is 0 and the plain soldiers of ARMS serve. From then on the id is
  // built from arm and grade: level 38 has grade 1, so the first arm becomes 101.
  const grade = Math.min(6, Math.floor(chapter.level / 35));
  // Two to five squads, more for later enemies and later chapters. The first enemy of chapter 4
  // leads three, at locations 5, 2 and 8, with soldiers 1, 3 and 10 and 1300 men in each.
  const size = Math.min(5, 2 + Math.floor((index + chapters.indexOf(chapter)) / 3));
  return [5, 2, 8, 4, 6].slice(0, size).map((location, seat) => {
    const arm = (index + seat) % ARMS.length;
    return {
      location,
      generalId: 0,
      soldierId: grade ? (arm + 1) * 100 + grade : ARMS[arm],
      soldierNum: 100 + 60 * chapter.level + 20 * index,
    };
  });
}

/** What the deeds of a chapter are scored with, and what the score earns. */
function achievements(chapter: Chapter) {
  // The ids are set before filtering, while the index is still the place among all enemies;
  // afterwards they would point at the wrong objects.
  const strong = chapter.enemies
    .map((enemy, index) => ({ ...enemy, objectId: npcId(chapter, index) }))
    .filter(({ type }) => type === NpcTypeEnum.GENERAL);
  // At most the last four generals count for the challenge, but all of them for the record. Scores
  // rise towards the leader: with four they are 10, 20, 30 and 40.
  return {
    Challenge: strong.slice(-4).map(({ objectId }, index) => ({
      objectId,
      score: 10 * (index + 1),
      times: 10 + 5 * index,
    })),
    Record: strong.map(({ objectId }) => ({ objectId, rankType: 2 })),
    Reward: [
      { needScore: 20, costType: COIN, value: 5000 + 2000 * chapter.level, num: 0 },
      { needScore: 50, costType: MATERIAL, value: 20, num: 5 },
      { needScore: 80, costType: SKILL_CARD, value: 17, num: 2 },
      { needScore: 100, costType: GOLD, value: 50, num: 0 },
    ],
  };
}

const exhibits = (ids: number[]) => (ids.length ? ids.map((valueId) => ({ valueId })) : undefined);

const normal = chapters.map((chapter) => ({
  ident: chapter.id,
  name: chapter.name,
  type: CampaignTypeEnum.NORMAL,
  parentId: chapter.parentId,
  bindObjectId: 0,
  mapId: chapter.id,
  map: { file: `chapter_${chapter.id}` },
  ...achievements(chapter),
  Soldier: exhibits(chapter.soldiers),
  Skill: exhibits(chapter.skills),
}));

/**
 * Only the ids change: chapter 1 becomes 201 with chapter 1 as its parent, and `map` still names
 * chapter_1. Ids in both lists must stay clear of the range from 201 on that the twins take.
 */
const hard = normal.map((row) => ({
  ...row,
  ident: row.ident + HARD,
  type: CampaignTypeEnum.HARD,
  parentId: row.ident,
  mapId: row.mapId + HARD,
}));

const BUFFS = ['全军攻击提高5%', '全军防御提高5%', '全军兵力提高10%', '全军士气提高20点'];
/**
 * `source` is kept on the row only for the writing loop below, which needs the chapter whose
 * enemies to copy. The type name must be a key of CampaignTypeEnum, and `isSea` is read from the
 * name itself.
 */
const side = lines(SIDE_CHAPTERS).map((line) => {
  const [head, source, country] = line.split(' | ');
  const [id, name, typeName] = head.split(' ');
  const type = CampaignTypeEnum[typeName as keyof typeof CampaignTypeEnum];
  const ident = Number(id);
  const isFronts = type === CampaignTypeEnum.SHI_BING;
  return {
    ident,
    name,
    type,
    parentId: 0,
    bindObjectId: ident === BOUND.chapter ? BOUND.object : 0,
    mapId: ident,
    map: { file: isFronts ? `fronts_${ident}` : `chapter_${source}` },
    isSea: typeName.includes('SEA') ? 'true' : undefined,
    countryType: country && Number(country),
    Buffs: isFronts
      ? [{ Buff: BUFFS.map((tooltip, index) => ({ tooltip, effectCondition: 1 + 2 * index })) }]
      : undefined,
    source: Number(source),
  };
});

// Takes the helper field `source` out of the side rows, so that it does not reach the table.
writeTable('Campaign', {
  Campaign: byIdent([...normal, ...hard, ...side.map(({ source: _, ...row }) => row)]),
});

for (const chapter of chapters) writeTable(`instance/chapter_${chapter.id}`, mapOf(chapter));
for (const { type, map, source } of side) {
  // The other side chapters point to a chapter file that the loop above has already written.
  if (type === CampaignTypeEnum.SHI_BING) {
    writeTable(`instance/${map.file}`, mapOf(chapterOf(source), 'fronts'));
  }
}

/** The elite instances, and the chapters whose enemies stand there again. */
const ELITES = [1, 3, 7, 11, 15, 148];
// Files are numbered by position, so chapter 148 becomes elite_6; a new entry in the middle would
// renumber those after it. The Elite rows of MapCfg count in the same way.
ELITES.forEach((id, index) => {
  writeTable(`elite/elite_${index + 1}`, mapOf(chapterOf(id), 'elite'));
});

/** Where the maps lie, by kind and id. */
const mapRows = (files: [number, string][]) => [
  { Map: byIdent(files.map(([ident, file]) => ({ ident, file }))) },
];
// Several map ids may lead to one file: 1 and 201 both give chapter_1. The two raid maps are only
// listed here, not written.
writeTable('MapCfg', {
  Campaign: mapRows([...normal, ...hard, ...side].map((row) => [row.mapId, row.map.file])),
  Elite: mapRows(ELITES.map((_, index) => [index + 1, `elite_${index + 1}`])),
  Raid: mapRows([
    [1, 'shanyueshili'],
    [2, 'shanyue2'],
  ]),
});
