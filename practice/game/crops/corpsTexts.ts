import type { Sayings } from '../chat/chatTexts';

/** Chat lines of simulated corps members; {you} is the name of the player in question. */

/** Lines after a contribution. */
export const GIVEN: Sayings = [
  ['{you}捐了！够打三百把刀！', '{you}，仗义！晚上来我帐里喝酒！'],
  ['{you}兄所捐，已入册。账目贴在营门左侧。', '积跬步，{you}兄今日又是一大步。'],
  ['{you}总算想起来了。', '嗯，比昨日多些。'],
  ['谢谢{you}！灶上给你留了大碗的。', '{you}破费了，自己也要留点呀。'],
];

/** Lines after a new level of the corps. */
export const GROWN: Sayings = [
  ['军团又升一级！旗也换大点！', '升了！今晚不醉不归营！'],
  ['根深则木长。诸位之功。', '新徽记甚好，只是匠人把笔画多刻了一道。'],
  ['早该升了。', '还差得远。'],
  ['升级啦！新来的兄弟有地方睡了。', '大家一点一点攒出来的，真好。'],
];

/** Lines after a member has joined. */
export const JOINED: Sayings = [
  ['新来的{you}！会喝酒不？会打架不？', '{you}！今晚你守前半夜，我守后半夜，咱们换着吹牛！'],
  ['欢迎{you}兄。营中藏书可借，逾期罚抄。', '{you}兄远来，先洗尘，再论兵。'],
  ['{you}？先跟上再说。', '又来一个抢饭的。'],
  ['{you}来啦！铺盖晒过了，还是热的。', '别拘束，东头第二口井的水最甜。'],
];

/** Lines after a member has left or was removed. */
export const GONE: Sayings = [
  ['{you}走了？酒还没喝完呢！', '下回见面，战场上我让你一刀！'],
  ['聚散有时，{you}兄珍重。', '折柳一枝，恕不远送。'],
  ['走便走。', '他的马厩，归我了。'],
  ['{you}路上小心……&16', '铺盖我先收着，想回来随时回来。'],
];

/** Lines after a promotion; {post} is the new post. */
export const RISEN: Sayings = [
  ['{you}升官了！请客！请客！', '叫声{post}来听听！哈哈！'],
  ['贺{you}兄任{post}。位愈高，话宜愈少。', '实至名归。'],
  ['{post}？再往上，就要问过我了。', '不错，离我还有两级。'],
  ['恭喜{you}！新腰带真好看。', '{you}当了{post}，也别忘了吃早饭。'],
];

/** Letter about a member's post or a battle. */
export interface CorpsLetter {
  readonly title: string;
  readonly text: string;
}

export const WELCOMES: readonly CorpsLetter[] = [
  {
    title: '入团之礼',
    text: '名册上已添了{you}二字，墨是新磨的。{corps}不讲虚礼，只讲一条：饭点回营，战时回头。',
  },
  {
    title: '铺盖已晒',
    text: '西头第三帐，靠窗。邻铺打呼，枕下备了塞耳的布团。有难处找我，没难处也来坐坐。',
  },
  { title: '一碗见面酒', text: '昨日见你过营门时先让了老卒一步。就冲这一步，{corps}请你喝酒。' },
];

export const REFUSALS: readonly CorpsLetter[] = [
  {
    title: '容后再叙',
    text: '来意已悉。只是{corps}眼下席位不足，并非看轻阁下。待主城再高几层，请再叩此门。',
  },
  { title: '礼物奉还', text: '阁下所赠，原样封还，分毫未动，只少了一口。门吏已领罚。他说，值。' },
];

export const DISMISSALS: readonly CorpsLetter[] = [
  {
    title: '就此别过',
    text: '{corps}与足下缘尽于此。铺盖已捆好，内有干粮三日。他日战场相逢，不必让我。',
  },
];

export const PROMOTIONS: readonly CorpsLetter[] = [
  {
    title: '升任{post}',
    text: '众人推你为{post}。腰牌已挂在你帐前，背面刻着前任的留言：夜里多看一眼火。',
  },
  {
    title: '新官上任',
    text: '从今日起，你便是{post}。权不大，事不小。第一件：把漏雨的那顶帐篷补上。',
  },
];

/** Letters of a leader to the member who takes his place. */
export const SUCCESSIONS: readonly CorpsLetter[] = [
  {
    title: '传位于你',
    text: '从今日起，{corps}由你做主。大旗、名册、灶房的钥匙，都在帅案上。我去坐你的旧位子，听你点兵。',
  },
];

/** First texts on the board of a new corps. */
export const NEW_BOARDS: readonly string[] = [
  '旗刚竖起来。缺人，缺粮，缺一条军规。第一条：开饭要喊人。',
  '本团今日成立。屋顶还没有，星星很多。',
  '先到的兄弟挑铺位，后到的兄弟挑活。',
];

/** Letters about a newly declared battle for {area}. */
export const MUSTERS: readonly CorpsLetter[] = [
  {
    title: '{area}之约',
    text: '入秋欲取{area}，二十时擂鼓。名牌架上给你空着一格。来与不来，都回我一声，我好数碗。',
  },
  {
    title: '点兵{area}',
    text: '探子回报，{area}城东新砌的那段墙，灰还没干透。入秋第一夜，二十时，正是时候。',
  },
  {
    title: '备战家书',
    text: '打{area}之前，照例请诸位各写家书一封，存在我处。打完了自己来取，自己撕。',
  },
];

/** Letters after a won battle. */
export const VICTORIES: readonly CorpsLetter[] = [
  {
    title: '{area}捷报',
    text: '{area}已下，折旗三面，伤者二十，皆无大碍。功劳簿上有你的名字，这回没写错。',
  },
  { title: '庆功之外', text: '酒喝过了，说句正经的：昨夜若非你那一路顶住，今日写信的就是对面了。' },
];

/** Letters after a lost battle. */
export const DEFEATS: readonly CorpsLetter[] = [
  {
    title: '{area}之后',
    text: '没打下来。城里人今早在墙头晒被子，看着怪气人的。养好伤，明年再去掀它。',
  },
  {
    title: '不怪你',
    text: '昨夜你那一路退得晚，伤得重。退得晚不是错。药已送到你帐中，苦，捏着鼻子喝。',
  },
];
