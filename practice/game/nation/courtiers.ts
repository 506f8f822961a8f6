/*
 * Seeds the courts of SHU, WU and WEI with 24 simulated officials each. Court reads the list of
 * its country once, when it is created: it takes each lord by his place, gives him the officer's
 * title and records his feats. From then on feats alone decide, as offices go by rank, so the
 * order of the entries matters only between equals. The record is partial, and a country without a
 * list gets a court without officials.
 */
import { COUNTRY_TYPE } from '@/core/enum/TypeEnum';

/** An initial official: his index in the list of lords, his feats, and his lines at court. */
export interface Courtier {
  /**
   * Counts from zero, and the list of lords must reach it: Court sets a title on the lord it finds
   * there, so an index past the end would throw. The highest place is 239, which takes at least
   * 240 lords. No place occurs twice, even between countries: divided by 3, those of SHU leave 0,
   * those of WU 1 and those of WEI 2. Keep to this when adding one, or a lord would serve two
   * courts.
   */
  readonly place: number;
  /**
   * Feats on the court's first day. Court keeps this number unchanged and works out the growth
   * when asked, 1% a day, compounded and rounded down: 286400 becomes 316363 after ten days. As
   * the rate is the same for all simulated lords, they keep their order among themselves. In a
   * court that no player has joined yet, the second entry also sets the start of a veteran, at
   * about 1.05 times its feats.
   */
  readonly feat: number;
  /**
   * Optional, because only the seven entries that open each list have lines, three apiece; the
   * other seventeen leave this undefined, and readers must allow for it. Talk at court draws its
   * speaker from the main offices, so a lord whom players push below them is no longer drawn.
   */
  readonly lines?: readonly string[];
}

/** Initial officials by country, the king first. */
export const COURTIERS: Partial<Record<number, readonly Courtier[]>> = {
  [COUNTRY_TYPE.SHU]: [
    {
      place: 237,
      feat: 286400,
      lines: [
        '今早看了看米缸，比昨日浅了两指。百姓家里呢？',
        '诸卿不必跪着说话，地上凉。',
        '恩赏的事快办。冬衣晚到一日，就多一日有人冷。',
      ],
    },
    {
      place: 231,
      feat: 152300,
      lines: [
        '罚二十杖以上的案卷都拿来，我自己看。',
        '灯别吹，还有三卷。你们先睡。',
        '饭先放着。……什么，这是昨日的？',
      ],
    },
    {
      place: 216,
      feat: 98700,
      lines: [
        '打哪儿？说个方向就成！',
        '殿上的地板太滑，跑不了马！',
        '战令我写好了，就一个字：走！',
      ],
    },
    {
      place: 234,
      feat: 71200,
      lines: ['城墙在，我在。', '军籍少了一人。查。……病了，给药。', '朝会，短些。'],
    },
    {
      place: 225,
      feat: 52800,
      lines: [
        '国君昨夜多饮两杯，臣已记下。前夜三杯，也记下了。',
        '臣今日要参一人：臣自己，迟到半刻。',
        '好话让别人说。臣这里，只剩难听的。',
      ],
    },
    {
      place: 219,
      feat: 40600,
      lines: [
        '学堂又收了二十个娃，先认“人”字，再认别的。',
        '税可以晚几日，春耕晚不得。',
        '诸位大人的靴子都很好。城外有人还赤着脚呢。',
      ],
    },
    {
      place: 213,
      feat: 31500,
      lines: [
        '都江堰今年淘滩六尺，堰还照旧。',
        '桥修好了，请先让牛走。牛不撒谎。',
        '这殿的梁歪了一指，臣每日上朝都难受。',
      ],
    },
    { place: 222, feat: 27200 },
    { place: 201, feat: 24800 },
    { place: 198, feat: 22400 },
    { place: 192, feat: 20100 },
    { place: 189, feat: 17900 },
    { place: 186, feat: 15600 },
    { place: 183, feat: 13300 },
    { place: 180, feat: 11200 },
    { place: 177, feat: 9400 },
    { place: 174, feat: 7600 },
    { place: 171, feat: 6000 },
    { place: 168, feat: 4600 },
    { place: 165, feat: 3300 },
    { place: 162, feat: 2300 },
    { place: 159, feat: 1500 },
    { place: 156, feat: 800 },
    { place: 153, feat: 240 },
  ],
  [COUNTRY_TYPE.WU]: [
    {
      place: 238,
      feat: 274800,
      lines: [
        '这案角是我砍的。谁再言降，与此案同。',
        '射虎不算冒险。虎扑上马鞍那回，算一点。',
        '酒不许停，国事也不许停。',
      ],
    },
    {
      place: 217,
      feat: 148600,
      lines: ['可。', '臣不饮酒。臣看着诸位饮。', '今年的第二句：先修堤。'],
    },
    {
      place: 232,
      feat: 104300,
      lines: [
        '船备好了！国君点头，我就开！',
        '战令传下去！谁的桨慢，谁洗船底！',
        '北边写信来骂我。字写得不错，裱起来！',
      ],
    },
    {
      place: 226,
      feat: 68900,
      lines: [
        '边报三封。两封废话，一封急的，已办了。',
        '昨夜试烽火，一夜传遍江岸。吓坏了不少渔夫。',
        '别问我累不累。',
      ],
    },
    {
      place: 202,
      feat: 55100,
      lines: [
        '国君拿土封了臣的门。臣从里头，又封了一道。',
        '臣老了。骂人，还不老。',
        '今日谏三件事：酒、虎、酒。',
      ],
    },
    {
      place: 223,
      feat: 38200,
      lines: [
        '一仓三千斛，指给你便是你的。',
        '百姓只求一件事：收成的时候别打仗。',
        '贫家子弟读书，分文不收。先生的饭，我管。',
      ],
    },
    {
      place: 211,
      feat: 29900,
      lines: [
        '新船下水了，没沉！大家都说龙骨画得比上回直。',
        '石头城的石头，量到第九百块，忘了，从头再量。',
        '渠挖通啦！鱼比船先到。',
      ],
    },
    { place: 235, feat: 26110 },
    { place: 193, feat: 23810 },
    { place: 190, feat: 21500 },
    { place: 187, feat: 19300 },
    { place: 184, feat: 17180 },
    { place: 181, feat: 14980 },
    { place: 178, feat: 12770 },
    { place: 175, feat: 10750 },
    { place: 172, feat: 9020 },
    { place: 169, feat: 7300 },
    { place: 166, feat: 5760 },
    { place: 163, feat: 4420 },
    { place: 160, feat: 3170 },
    { place: 157, feat: 2210 },
    { place: 154, feat: 1440 },
    { place: 151, feat: 770 },
    { place: 148, feat: 230 },
  ],
  [COUNTRY_TYPE.WEI]: [
    {
      place: 239,
      feat: 291500,
      lines: [
        '葡萄到了，诸卿尝尝。剩下的给门外的卫士。',
        '昨夜梦见先王，只问了一句仓里有没有粮。',
        '恩赏的名单，别只写城里人。',
      ],
    },
    {
      place: 233,
      feat: 156900,
      lines: [
        '用人先看德，再看才，最后看他借书还不还。',
        '臣荐一人。此人骂过臣，骂得有理。',
        '政令宜短。百姓识字不多，耐心也不多。',
      ],
    },
    {
      place: 236,
      feat: 99800,
      lines: [
        '要打？早说！我连饭都带来了！',
        '上朝不许带刀，我就让八百个带刀的在门外等着！',
        '战令写什么字！擂鼓！',
      ],
    },
    {
      place: 221,
      feat: 73400,
      lines: [
        '臣有恙，坐着说。咳。边境三年内无忧。',
        '少说一句，多活一年。臣说完了。',
        '敌军粮尽之日，臣已写在历书上了。',
      ],
    },
    {
      place: 218,
      feat: 50700,
      lines: [
        '殿上有人衣冠不整。是国君。',
        '参本三十道，道道有理。不服的，排队。',
        '昨日臣骑马过桥未下，罚俸一月。已罚。',
      ],
    },
    {
      place: 227,
      feat: 41900,
      lines: [
        '再忍一忍，明年的税会轻一点。这回是真的。',
        '学宫的屋顶修好了，孩子们不必戴着斗笠背书了。',
        '答应过乡里要打井。先打井，再上朝。',
      ],
    },
    {
      place: 215,
      feat: 30800,
      lines: [
        '渠挖到第七里，碰上一窝田鼠，绕了半丈。',
        '图上空着的这块，是留给麦子的。',
        '城墙结不结实？我靠着睡过午觉，结实。',
      ],
    },
    { place: 224, feat: 28020 },
    { place: 203, feat: 25540 },
    { place: 200, feat: 23070 },
    { place: 197, feat: 20700 },
    { place: 194, feat: 18440 },
    { place: 191, feat: 16070 },
    { place: 188, feat: 13700 },
    { place: 185, feat: 11540 },
    { place: 182, feat: 9680 },
    { place: 179, feat: 7830 },
    { place: 176, feat: 6180 },
    { place: 173, feat: 4740 },
    { place: 170, feat: 3400 },
    { place: 167, feat: 2370 },
    { place: 164, feat: 1540 },
    { place: 161, feat: 820 },
    { place: 158, feat: 250 },
  ],
};
