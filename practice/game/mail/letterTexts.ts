/*
 * Composes the letters that simulated lords and the court send. Answers are picked by the topic of
 * the text, greetings by what the reader does not have yet, and both from separate lists for
 * countrymen and for others. These texts then get the salutation and closing of their writer,
 * while letters of the court come back complete with goods and without such a frame. Nothing is
 * posted here; that is left to the callers.
 */
import { REWARD_GOODS_TYPE as Kind, MAIL_TYPE } from '@/core/enum/TypeEnum';
import { Dice } from '../../battle/Dice';
import { draw } from '../dice';
import type { Player } from '../Player';
import type { Letter } from './Mailbox';

/** Letters of simulated lords: {0} is the reader, {1} the writer. */

/** Salutations and closings; each lord has one of these manners. */
const MANNERS = [
  ['{0}兄：', '{1}抱拳'],
  ['{0}足下：', '{1}顿首'],
  ['{0}将军台鉴：', '{1}谨上'],
  ['{0}：', '{1}字'],
  ['久仰{0}大名：', '后学{1}拜'],
] as const;

/** Answers by topic, for countrymen and for others; the last ones fit everything. */
const ANSWERS: readonly (readonly [topic: RegExp, friend: string[], foe: string[]])[] = [
  [
    /盟|结好|联手|同心|合作/,
    [
      '你我同朝为臣，本是一家，何须盟誓？他日阵前见我旗号，只管并肩。',
      '盟约之事，正合我意。已命人在帐中备下白马一匹、薄酒三坛，专候大驾。',
    ],
    [
      '两国交兵，你我私下结好，传出去怕是都要掉脑袋。此信阅后即焚。',
      '结盟？先问问我城头那几架连弩答不答应。',
    ],
  ],
  [
    /战|打|攻|讨|决|杀/,
    [
      '自家兄弟，刀枪还是对外为好。若是手痒，校场上点到为止。',
      '要打谁？算我一个。军马三日之内便可点齐。',
    ],
    [
      '战书收到。我已令全军饱食，只等你来。莫要只会在纸上厮杀。',
      '你要战，便作战。城门大开，只怕你不敢进。',
      '兵者凶器也，三思。思完若还想来，我在城头为你温一壶酒。',
    ],
  ],
  [
    /谢|感激|恩/,
    ['些许小事，何足挂齿。他日我若有难，你来不来？', '客气什么！下回带坛好酒来便是。'],
    ['不必谢我，我不过是不愿趁人之危。下次相见，绝不留情。'],
  ],
  [
    /降|投奔|归顺/,
    ['同殿为臣，说什么降不降的，折煞我也。'],
    [
      '良禽择木而栖，我主求贤若渴。只是口说无凭，先献城池来。',
      '想骗我开门？这条计，兵书上写烂了。',
    ],
  ],
  [
    /粮|钱|银|借|援|助/,
    [
      '近来年成尚可，粮草我这里还匀得出些。只是要还的。',
      '银子没有，命有一条。若是急用，我去说动邻县凑一凑。',
    ],
    ['向敌国借粮，你倒是头一个。佩服，佩服。不借。'],
  ],
  [
    /酒|饮|宴|喝/,
    ['说到酒，我可就不困了。今夜月色正好，城西老店见。', '上回醉得连马都找不着，这回让你三杯。'],
    ['酒可以喝，刀得放在门外。你若敢来，我便敢斟。'],
  ],
  [
    /贺|恭喜|恭贺|新年|佳节/,
    ['同喜同喜。愿来年风调雨顺，仓廪充实，兄台再升三级。'],
    ['贺词收下了。礼尚往来，也祝你多守几日城。'],
  ],
  [
    /将|武|关羽|张飞|赵云|诸葛|吕布/,
    [
      '说到用将，我麾下新得一人，骁勇得很，改日带来与你切磋。',
      '猛将易得，良谋难求。前排多置盾，后排藏强弩，此我十年心得。',
    ],
    ['我帐下上将不在少数，你尽管点名来战。'],
  ],
  [
    /[?？]|吗|何|怎/,
    [
      '此事说来话长。简而言之：多练兵，勤收粮，夜里莫忘了关城门。',
      '你问我，我问谁去？且去酒馆打听打听，那里的人什么都知道。',
    ],
    ['无可奉告。你派来的探子倒是可以回去了，他昨夜在我马厩里睡着了。'],
  ],
  [
    /./s,
    [
      '来信已反复读了三遍，字字恳切。军务缠身，不能细叙，改日当面谈。',
      '信使一路淋了雨，字都花了，只看清你的名字。无妨，心意到了。',
      '边关无事，唯夜深时常念故人。珍重。',
    ],
    [
      '看罢来信，拍案大笑。阁下文采不错，不知刀法如何？',
      '信收到了。信使我请他吃了顿饭才放回来，莫说我不懂待客之道。',
    ],
  ],
];

/**
 * The text is only the body of the letter; names are filled in around it and not inside it.
 */
type Greeting = readonly [title: string, text: string];

/** Letters to countrymen without an occasion. */
const TO_FRIENDS: readonly Greeting[] = [
  ['邀君共饮', '城东新开一家酒肆，掌柜自称有二十年的杜康。我一人喝不出真假，盼你来辨。'],
  ['邀君出猎', '秋草正黄，狐兔正肥。后日我率轻骑出猎，独缺一位射得准的，思来想去只有你。'],
  ['同守边境', '近来敌骑常在河对岸窥探。你守上游，我守下游，夜间举火为号，如何？'],
  ['请教阵法', '昨夜演练鹤翼阵，左翼总是慢半拍。听闻你深谙此道，可否回信指点一二？'],
  ['荐才一位', '有一后生，力能扛鼎，只是饭量也大。我这小城养不起，不如荐到你帐下？'],
  ['约为兄弟', '桃园虽远，城外也有几株老梅。若不嫌弃，择日结拜，你为兄，我为弟。'],
  ['邻里问安', '新迁来此，与你隔着一条官道。往后鸡犬相闻，还望多多照应。'],
  ['共修河堤', '今春水大，两家的田都在下游。你出木料，我出民夫，赶在汛前把堤修起来可好？'],
  ['借书一卷', '听说你得了半部《六韬》。借我抄三日，完璧归赵，另奉新茶一斤。'],
  ['校场相约', '犬子学枪三年，自以为天下无敌。烦请将军派个小校，替我打醒他。'],
  ['良马求配', '我有母马一匹，日行六百里，脾气极坏，正与你那匹黑马相配。'],
  ['同赴朝会', '下月入朝，山路多盗。不如合兵同行，一路还能说说话。'],
  ['军中无茶', '将士们喝惯了你那边的茶，如今断了半月，人人无精打采。价钱好说。'],
  ['夜观天象', '昨夜西北有流星坠地，军师说主大吉。我看不懂，你那边也瞧见了么？'],
];
/** Letters to lords of other countries without an occasion. */
const TO_FOES: readonly Greeting[] = [
  ['战书一封', '闻你近日兵强马壮，心中不服。三日之后，城外十里坡，你我真刀真枪见个高下。'],
  ['劝君早降', '天下大势已定，何苦死守孤城？开门纳降，我保你衣食无忧，还能留下那匹好马。'],
  ['城墙漏风', '昨日路过你的城墙，东北角塌了一块，竟用草席遮着。小心，风大。'],
  ['换回俘虏', '你的斥候三人在我营中，能吃能睡。拿五车粮来换，过时不候，他们快把我吃穷了。'],
  ['敬你三杯', '前番一战，你断后的那员将领死战不退。各为其主，但我敬他三杯，也敬你。'],
  ['休兵十日', '麦子熟了，两边的兵都是庄稼人。先割麦，割完再打，如何？'],
  ['归还战旗', '上月拾得你军战旗一面，绣工甚好。挂在我厅中，来客无不称赞。想要便来取。'],
  ['河边划界', '你家的牛又过河吃我的草。下次再来，便是军粮了。'],
  ['久候不至', '在边境摆好阵势等了你两日，只等来一场雨。你究竟来是不来？'],
  ['箭已收讫', '承蒙昨夜赠箭三千，草人身上插得满满当当。多谢，改日再借。'],
  ['将军贵恙', '听闻你坠马伤了腿。养好再战，胜一个瘸子，说出去不光彩。'],
  ['棋局未完', '去年和谈时那盘棋，你还欠我一步。派个使者来把子落了吧。'],
];

/** Letters of the court with a gift. */
const EDICTS = [
  ['安民赏赐', '朝廷巡使回报，你治下百姓安居，市井无争。特赐钱粮，以彰其功。'],
  ['劝课农桑', '春耕在即，着各地主公开仓借种。所需钱粮由国库拨付，望妥为使用。'],
  ['犒劳将士', '边关多日无警，皆将士用命之功。今发犒赏，务必分到每一个伍。'],
  ['驿路通畅', '前月驿站失火，往来书信多有延误。今已修复，略备薄礼，聊表歉意。'],
  ['丰年同庆', '今岁五谷丰登，仓廪皆满。天子与万民同庆，各城主公俱有赏赐。'],
  ['修缮城垣', '秋雨连绵，各地城墙多有坍损。拨下钱粮若干，着即修缮，不得延误。'],
] as const;
/**
 * Amounts for each level of the reader: at level 10 the court sends 600 silver and 800 food.
 */
const BOUNTY = { silver: 60, food: 80 };
/**
 * Fixed amounts, which are not multiplied by the level.
 */
const WELCOME = { silver: 5000, food: 8000 };
/** Id of a piece of armour. */
const HONOUR = 209;

/**
 * Works the same in either order, so callers may pass reader and writer as it suits them.
 */
const isFriend = (one: Player, other: Player) => one.info.country_id === other.info.country_id;

/** Answer of a simulated lord to a letter. */
export function answerTo(reader: Player, writer: Player, text: string): string {
  // The first matching topic wins, so the order of the list matters: a text with both 战 and 酒 is
  // answered about war. The last topic matches any character, even a line break, so the fallback
  // after it serves only an empty text. None of the patterns has the g flag, so test keeps no
  // position from one call to the next.
  const [, friend, foe] =
    ANSWERS.find(([topic]) => topic.test(text)) ?? ANSWERS[ANSWERS.length - 1];
  const [answer] = draw(isFriend(reader, writer) ? friend : foe, 1);
  // Here the simulated lord is the writer, and the player whose letter he answers is the reader.
  return inMannerOf(writer, reader, answer);
}

/** Letter of a simulated lord, if possible one that the reader has not had from others. */
export function greetingOf(writer: Player, reader: Player): { title: string; content: string } {
  const all = isFriend(writer, reader) ? TO_FRIENDS : TO_FOES;
  // A greeting is recognised by its title alone, so titles within a list have to differ. Only
  // letters still in the mailbox count; one that has been deleted may come again.
  const known = new Set(reader.mailbox.mails.map(({ title }) => title));
  const fresh = all.filter(([title]) => !known.has(title));
  // Once the reader has every title, the whole list is open again. Without this fallback nothing
  // would be drawn, and taking the pair apart would throw an error.
  const [[title, text]] = draw(fresh.length > 0 ? fresh : all, 1);
  return { title, content: inMannerOf(writer, reader, text) };
}

/**
 * The rows have no num, which marks their value as an amount and not as the id of an item.
 */
const bounty = (silver: number, food: number) => [
  { costType: Kind.COIN, value: silver },
  { costType: Kind.FOOD, value: food },
];

/** Letter of the court with a reward for the lord's level. */
export function edictTo({ level }: Player): Letter {
  const [[title, text]] = draw(EDICTS, 1);
  const goods = bounty(BOUNTY.silver * level, BOUNTY.food * level);
  // Two full-width spaces indent the paragraph, as in the letters of lords.
  return { type: MAIL_TYPE.MAIL_TYPE_SYS, title, content: `　　${text}`, goods };
}

/** First letter of a new lord. */
export const welcomeTo = ({ name }: Player): Letter => ({
  type: MAIL_TYPE.MAIL_TYPE_SYS,
  title: '到任贺书',
  content: `　　${name}初临本城，百废待兴。\n　　宜先修民居、开农田，再整军马。乱世之中，邻里书信往来，亦是立身之道。\n　　随信附上安家钱粮，望善用之。`,
  goods: bounty(WELCOME.silver, WELCOME.food),
});

/** Latest letter of a veteran account. */
export const honourOf = ({ name }: Player): Letter => ({
  type: MAIL_TYPE.MAIL_TYPE_SYSTEM,
  title: '功臣赐甲',
  content: `　　${name}镇守一方，百战不殆，朝野称颂。\n　　特赐宝甲一领，以旌其功。若背包已满，可先留于信中，择日再取。`,
  goods: [{ costType: Kind.EQUIPMENT, value: HONOUR, num: 1 }],
});

/**
 * Puts the salutation above the text and the closing below it, with the names of both lords filled
 * in.
 */
function inMannerOf(writer: Player, reader: Player, text: string): string {
  // The dice are seeded with the writer's id, so a lord keeps the same manner in all his letters
  // without its being stored anywhere.
  const [opening, closing] = new Dice(writer.id).choose(MANNERS);
  // With a string as its pattern, replace changes only the first match, so a line can hold each
  // placeholder once.
  const sign = (line: string) => line.replace('{0}', reader.name).replace('{1}', writer.name);
  // Only the opening and the closing are signed; a placeholder within the text would reach the
  // reader as it stands. The wide spaces move the closing to the right like a signature.
  return `${sign(opening)}\n　　${text}\n　　　　　　　　　　${sign(closing)}`;
}
