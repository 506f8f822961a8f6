import type { Player } from '../Player';

/**
 * Chat lines of simulated lords in four manners: bold, learned, proud and kind. {you} is the
 * addressee, {foe} the opponent of a fight; other markers are filled by the caller.
 */
export type Sayings = readonly [
  bold: readonly string[],
  learned: readonly string[],
  proud: readonly string[],
  kind: readonly string[],
];

/** Line in a speaker's manner, never the same twice in a row. */
export function sayingOf(
  sayings: Sayings,
  speaker: Player,
  facts: Record<string, string | number>,
) {
  const choice = sayings[speaker.id % sayings.length];
  const last = said.get(choice) ?? Math.floor(Math.random() * choice.length);
  said.set(choice, last + 1);
  return choice[last % choice.length].replace(/\{(\w+)\}/g, (_, fact) => String(facts[fact] ?? ''));
}

const said = new WeakMap<readonly string[], number>();

/** Answers by the topic of the remark; the last ones fit everything. */
export const ANSWERS: readonly (readonly [topic: RegExp, Sayings])[] = [
  [
    /谢|多谢|感激/,
    [
      ['一家人不说两家话！&21', '谢什么，改日请我喝酒！&27'],
      ['举手之劳，{you}兄言重了。', '滴水之恩而已，不足挂齿。'],
      ['嗯，记在账上。&12', '谢就不必了，少来挡我的路便好。'],
      ['能帮上忙就好。&10', '客气啦，有事随时唤我。'],
    ],
  ],
  [
    /战|切磋|比试|单挑|较量|打一场|挑战/,
    [
      ['痛快！点齐兵马，放马过来！', '正手痒呢，来！&22'],
      ['以武会友，点到为止，请。', '君子之争，必也射乎。{you}兄，请。'],
      ['不自量力。也罢，陪你走两招。&12', '就凭你？让你三分。'],
      ['好呀，输了可不许恼。&11', '那我就不客气啦，请指教。'],
    ],
  ],
  [
    /笨|菜|弱|垃圾|滚|废物|傻/,
    [
      ['有胆子到我城下来说！&15', '嘴上功夫倒是了得，手上呢？'],
      ['口出恶言，徒增笑耳。', '夏虫不可语冰。&24'],
      ['你也配评我？', '先照照护城河再说话。&12'],
      ['火气这么大，喝口茶吧。&17', '……我哪里得罪你了？&25'],
    ],
  ],
  [
    /厉害|佩服|高手|恭喜|大佬|漂亮|威武/,
    [
      ['哈哈哈！痛快！当浮一大白！&27', '还差得远，咱们一起练！'],
      ['谬赞了，不过是将士用命。', '运筹之功在军师，小弟不敢居。'],
      ['这还用说？&12', '总算有个识货的。'],
      ['哪里哪里，你也很强呀。&13', '运气好罢了。&11'],
    ],
  ],
  [
    /怎么|如何|请教|求教|不会|新手|攻略|教教/,
    [
      ['先把主城升上去，别的都好说！', '兵种相克记牢：莫拿骑兵去撞枪阵！'],
      ['武将先练统帅，再授兵书；阵型与兵种须相合。', '每日巡查、征兵、农田收粮，积跬步可至千里。'],
      ['多打几场，输够了自然就会了。', '装备强化到头，再谈别的。'],
      ['我当初也不懂：先打战役，过一关就有新武将可招。', '军令别攒着，满了就不再涨啦。&14'],
    ],
  ],
  [
    /换|买|卖|收购|玄铁|材料|出售/,
    [
      ['我只有刀枪，没有货！', '要买卖去集市，要打仗找我！'],
      ['商贾之事，非我所长。集市或有所得。', '以物易物，古之道也。可惜我仓中亦空。'],
      ['我的东西，你买不起。', '不缺钱。'],
      ['我刚用完呢，去仓库翻翻分解的材料？', '集市每日换新货，去碰碰运气。'],
    ],
  ],
  [
    /军团|组队|一起|同去|结盟|招人/,
    [
      ['算我一个！什么时候动身？&22', '好！同生共死！&21'],
      ['道同者可与谋。待军鼓响时，自当相随。', '愿附骥尾。'],
      ['我一向独来独往。', '跟得上我的马再说。'],
      ['好呀，人多热闹。&20', '带上我，我管粮草。'],
    ],
  ],
  [
    /你是谁|哪位|什么人|几级|多少级|哪国/,
    [
      ['{country}国{me}，主城{level}级，行不更名！', '{me}是也！{country}国的！'],
      ['在下{me}，忝居{country}国，主城{level}级。', '{country}国{me}，幸会。'],
      ['{me}。记住这个名字。', '主城{level}级，比你如何？&12'],
      ['我是{country}国的{me}，才{level}级。&13', '{me}呀，以后多照应。'],
    ],
  ],
  [
    /哪里|何处|住|在哪/,
    [
      ['{area}！带酒来！', '{area}，城头那面“{flag}”字旗便是。'],
      ['结庐{area}，柴门常开。', '{area}城中，有竹处便是寒舍。'],
      ['{area}。敢来便来。', '{area}，门口自有人拦你。'],
      ['我住{area}，路过来坐坐。', '{area}呀，最近花开得好。&28'],
    ],
  ],
  [
    /再见|告辞|睡了|下了|回见|晚安|&29/,
    [
      ['走好！明日再战！', '回见！&29'],
      ['后会有期。', '夜深露重，{you}兄保重。'],
      ['嗯。', '不送。'],
      ['早些歇息。&18', '明天见！&29'],
    ],
  ],
  [
    /你好|在吗|在么|幸会|早|晚上好|大家好|有人/,
    [
      ['在！有仗打吗？', '{you}兄！正念叨你呢！&11'],
      ['幸会，{you}兄别来无恙？', '有朋自远方来，不亦乐乎。&10'],
      ['有话直说。', '何事？'],
      ['在呢在呢。&10', '你好呀，{you}。&13'],
    ],
  ],
  [
    /.*/,
    [
      ['说得好！', '管他呢，打了再说！', '我是粗人，听不大懂。&19'],
      ['此言有理，容我细思。', '诚如{you}兄所言。', '见仁见智罢。'],
      ['哦？', '无趣。&18', '这话留着说给别人听。'],
      ['真的吗？&14', '哈哈，有意思。&11', '嗯嗯，我也这么想。'],
    ],
  ],
];

/** Lines of a winner who shares the report of his attack. */
export const WON: Sayings = [
  ['{foe}！你的城门太薄了！&23', '一鼓作气，拿下{foe}！痛快！'],
  ['承让。{foe}兄布阵尚有可商榷处。', '兵者诡道，今日侥幸胜{foe}兄一筹。'],
  ['{foe}，不过如此。&12', '下次{foe}记得多带些兵。'],
  ['对不住了{foe}，粮我只拿了一点点。&13', '赢了？我自己都没想到。&14'],
];
/** Lines of a beaten attacker. */
export const LOST: Sayings = [
  ['{foe}，算你狠！养好伤再来！&15', '大意了！{foe}那城墙是铁打的？'],
  ['{foe}兄守御有方，佩服。&21', '胜败兵家常事，受教了。'],
  ['哼，今日风向不对。', '让{foe}一回而已。'],
  ['疼……{foe}你下手轻点。&16', '打不过，回家种田去。&25'],
];
/** Answers of the attacked lord. */
export const RAIDED: Sayings = [
  ['你等着！三日之内必报此仇！&15', '趁我不在家偷袭，算什么好汉！'],
  ['城可破，志不可夺。来日再会。', '失一城池，得一教训，不亏。'],
  ['区区几车粮，赏你了。', '我的主力根本不在城里。&24'],
  ['我的粮仓……&16', '为什么又是我呀？&25'],
];
export const DEFENDED: Sayings = [
  ['想破我的城？再练十年！&23', '来一个打一个！&22'],
  ['早有所备，恭候多时。', '以逸待劳，此之谓也。'],
  ['连城门都没摸到。&12', '送上门的军功，笑纳了。'],
  ['好险好险！&17', '多亏城里的弟兄们。&20'],
];

/** Comments on another lord's find. */
export const ENVY: Sayings = [
  ['{foe}这手气！今晚必须请客！&27', '好家伙！借我使两天！'],
  ['恭贺{foe}兄，得此如虎添翼。&21', '天命所归，羡煞旁人。'],
  ['给他也是浪费。', '我早就有了。&12'],
  ['哇，恭喜{foe}！&20', '我也想要……&26'],
];

/** Lines about a siege, for the winning side and for the losing one. */
export const CONQUERED: Sayings = [
  ['{area}到手！弟兄们，下一座打哪儿？&22', '攻破{area}，我第一个上的城头！'],
  ['{area}既下，当以安民为先。', '得{area}者，可图天下。'],
  ['{area}？本就该是我们的。', '下一座。'],
  ['{area}拿下啦！大家辛苦了。&20', '去{area}的路终于通了。&11'],
];
export const CEDED: Sayings = [
  ['{area}丢了？谁守的城！&15', '点兵！把{area}夺回来！'],
  ['{area}一失，门户洞开，诸君慎之。', '亡羊补牢，犹未晚也。'],
  ['我若在{area}，何至于此。', '一群废物。&24'],
  ['{area}没了……城里的百姓怎么办？&16', '大家别灰心，还有机会。'],
];

/** Invitations to a friendly fight. Any answer about fighting accepts them. */
export const CHALLENGES: Sayings = [
  [
    '{you}！听说你在{area}很能打？敢不敢与我比试一场？回个“战”字便来！',
    '手痒了！{you}，来战一场？',
  ],
  [
    '久闻{you}兄用兵如神，可愿切磋一场？点到为止，回一“战”字即可。',
    '棋逢对手，人生快事。{you}兄可愿一战？',
  ],
  ['{you}，我想看看你有几分本事。敢应一声“战”么？', '都说你厉害，我不信。{you}，战不战？'],
  [
    '{you}，我新练了个阵型，陪我试试好吗？回我“战”就开始啦。&10',
    '想找人练练手，{you}有空切磋吗？&13',
  ],
];

/**
 * Lines without an occasion: about the time of day, the strongest lord, and the speaker's country.
 */
export const CHAT: Sayings = [
  [
    '谁来喝酒？{area}城南，我请！&27',
    '{first}又涨战力了，气煞我也！',
    '{country}国的弟兄们，{hour}时了，操练起来！&22',
  ],
  [
    '{hour}时风清，宜读《孙子》。',
    '{first}位居群雄之首，其布阵颇可玩味。',
    '{area}新雨，正好煮酒论英雄。&27',
  ],
  ['{first}？迟早是我的手下败将。&12', '{area}一带，可有能打的？', '{country}国有我，足矣。'],
  [
    '{area}的桃花开了，有人来看吗？&28',
    '{hour}时了，大家记得收粮。&10',
    '{first}好厉害，我什么时候才能那样呀？&13',
  ],
];

/** Comments of countrymen on the player's deeds. */
export const DEEDS = {
  raid: [
    ['{you}出兵了！喊杀声我在{area}都听见了！&22', '{you}好胆色！'],
    ['{you}兄旌旗所指，望风披靡。', '方才{you}兄出城时，军容甚整。'],
    ['{you}打得还行，比我差点。', '总算有人不缩在城里了。'],
    ['{you}又去打仗了，要平安回来呀。', '给{you}加油！&22'],
  ],
  recruit: [
    ['{you}帐下又添猛将！&23', '{you}，新来的将军借我瞧瞧！'],
    ['{you}兄求贤若渴，有周公之风。', '得人者昌，贺{you}兄。&21'],
    ['{you}招人倒是勤快。', '人多有什么用。&24'],
    ['恭喜{you}又得良将！&20', '{you}那里越来越热闹了。&10'],
  ],
  elite: [
    ['{you}闯过精英关了？够狠！&23', '{you}，下次叫上我！'],
    ['{you}兄破强敌于险隘，善。', '险地见真章，{you}兄高明。'],
    ['那关我闭着眼都能过。&12', '{you}总算过了。'],
    ['{you}好厉害！那关我卡了好久。&16', '恭喜{you}！&20'],
  ],
} satisfies Record<string, Sayings>;
