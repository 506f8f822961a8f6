import type { Cloth, Look } from './bust';
import { type Dice, dice } from './dice';

type Rest = Omit<Partial<Look>, 'woman'>;

const dressed =
  (woman: boolean) =>
  (skin: Look['skin'], robe: Cloth, wear: Look['wear'], head: Look['head'], rest: Rest = {}) =>
    ({ woman, skin, robe, wear, head, ...rest }) satisfies Look as Look;
const man = dressed(false);
const woman = dressed(true);

/** Faces that everyone knows, by name and by the name in letters. */
const FAMOUS: Record<string, Look> = {
  // 蜀
  '刘备 liubei': man('light', 'green', 'robe', 'crown', {
    brow: 'soft',
    beard: 'three',
    hold: 'sword',
  }),
  '关羽 guanyu': man('red', 'green', 'mail', 'scholar', {
    brow: 'fierce',
    beard: 'long',
    arm: 'glaive',
  }),
  '张飞 zhangfei': man('tan', 'black', 'mail', 'band', {
    build: 'broad',
    brow: 'fierce',
    beard: 'full',
    arm: 'snake',
    cape: 'red',
  }),
  '诸葛亮 zhugeliang': man('fair', 'white', 'robe', 'scholar', {
    brow: 'soft',
    beard: 'three',
    hold: 'fan',
  }),
  '赵云 zhaoyun': man('light', 'white', 'mail', 'helm', {
    metal: 'steel',
    cape: 'blue',
    arm: 'spear',
  }),
  '马超 machao': man('light', 'white', 'mail', 'lion', {
    metal: 'steel',
    cape: 'green',
    brow: 'fierce',
    arm: 'spear',
  }),
  '黄忠 huangzhong': man('tan', 'ochre', 'mail', 'helm', {
    hair: 'white',
    beard: 'long',
    arm: 'bow',
  }),
  '庞统 pangtong': man('tan', 'purple', 'robe', 'bun', {
    build: 'broad',
    beard: 'goatee',
    hold: 'fan',
  }),
  '姜维 jiangwei': man('light', 'teal', 'plate', 'guan', { cape: 'green', arm: 'spear' }),
  '魏延 weiyan': man('red', 'black', 'plate', 'helm', {
    brow: 'fierce',
    beard: 'goatee',
    mark: 'scar',
    arm: 'glaive',
  }),
  '徐庶 xushu': man('light', 'green', 'robe', 'guan', { beard: 'moustache', hold: 'sword' }),
  '法正 fazheng': man('fair', 'teal', 'robe', 'guan', {
    build: 'slim',
    beard: 'goatee',
    hold: 'scroll',
  }),
  '关平 guanping': man('light', 'green', 'mirror', 'bun', { cape: 'green', arm: 'glaive' }),
  '周仓 zhoucang': man('tan', 'ochre', 'mail', 'band', {
    build: 'broad',
    brow: 'fierce',
    beard: 'full',
    arm: 'axe',
  }),
  '刘禅 liushan': man('fair', 'ochre', 'robe', 'crown', { build: 'broad', brow: 'soft' }),
  '黄月英 huangyueying': woman('light', 'teal', 'robe', 'flower', {
    hair: 'brown',
    hold: 'scroll',
  }),
  // 魏
  '曹操 caocao': man('light', 'blue', 'plate', 'crown', {
    cape: 'red',
    beard: 'three',
    hold: 'sword',
  }),
  '曹丕 caopi': man('fair', 'purple', 'robe', 'crown', { beard: 'moustache', hold: 'sword' }),
  '曹仁 caoren': man('tan', 'blue', 'plate', 'helm', {
    build: 'broad',
    beard: 'full',
    arm: 'halberd',
  }),
  '司马懿 simayi': man('fair', 'purple', 'robe', 'guan', {
    hair: 'grey',
    brow: 'fierce',
    beard: 'three',
    hold: 'fan',
  }),
  '夏侯惇 xiahoudun': man('tan', 'blue', 'plate', 'bun', {
    cape: 'purple',
    brow: 'fierce',
    beard: 'moustache',
    mark: 'patch',
    arm: 'glaive',
  }),
  '夏侯渊 xiahouyuan': man('tan', 'blue', 'mirror', 'band', { beard: 'goatee', arm: 'bow' }),
  '典韦 dianwei': man('red', 'black', 'mail', 'bun', {
    build: 'broad',
    brow: 'fierce',
    beard: 'stubble',
    mark: 'scar',
    arm: 'halberd',
  }),
  '许褚 xuchu': man('tan', 'ochre', 'mail', 'band', {
    build: 'broad',
    brow: 'fierce',
    beard: 'stubble',
    arm: 'axe',
  }),
  '张辽 zhangliao': man('light', 'blue', 'plate', 'helm', {
    metal: 'steel',
    cape: 'purple',
    beard: 'moustache',
    arm: 'glaive',
  }),
  '张郃 zhanghe': man('fair', 'purple', 'mirror', 'helm', {
    metal: 'steel',
    beard: 'moustache',
    arm: 'spear',
  }),
  '徐晃 xuhuang': man('light', 'white', 'mail', 'helm', {
    metal: 'steel',
    beard: 'goatee',
    arm: 'axe',
  }),
  '郭嘉 guojia': man('fair', 'blue', 'robe', 'bun', { build: 'slim', brow: 'soft', hold: 'fan' }),
  '荀彧 xunyu': man('fair', 'white', 'robe', 'guan', { beard: 'three', hold: 'scroll' }),
  '贾诩 jiaxu': man('light', 'black', 'robe', 'scholar', {
    hair: 'grey',
    beard: 'goatee',
    hold: 'scroll',
  }),
  '邓艾 dengai': man('tan', 'blue', 'mirror', 'helm', { beard: 'three', arm: 'spear' }),
  '甄姬 zhenji': woman('fair', 'blue', 'robe', 'lady', { build: 'slim', hold: 'moon' }),
  '蔡文姬 caiwenji': woman('fair', 'purple', 'robe', 'flower', { hold: 'scroll' }),
  // 吴
  '孙坚 sunjian': man('tan', 'red', 'plate', 'band', {
    cape: 'red',
    beard: 'goatee',
    hold: 'sword',
  }),
  '孙策 sunce': man('light', 'red', 'plate', 'guan', { cape: 'ochre', arm: 'spear' }),
  '孙权 sunquan': man('light', 'red', 'robe', 'crown', {
    hair: 'brown',
    beard: 'goatee',
    hold: 'sword',
  }),
  '周瑜 zhouyu': man('fair', 'red', 'mirror', 'guan', {
    build: 'slim',
    cape: 'white',
    hold: 'sword',
  }),
  '鲁肃 lusu': man('light', 'ochre', 'robe', 'scholar', {
    build: 'broad',
    brow: 'soft',
    beard: 'three',
  }),
  '陆逊 luxun': man('fair', 'white', 'robe', 'guan', {
    build: 'slim',
    brow: 'soft',
    cape: 'red',
    hold: 'scroll',
  }),
  '吕蒙 lvmeng': man('tan', 'white', 'mirror', 'helm', {
    beard: 'moustache',
    cape: 'red',
    hold: 'scroll',
  }),
  '甘宁 ganning': man('tan', 'red', 'mirror', 'plumes', {
    brow: 'fierce',
    beard: 'stubble',
    hold: 'sword',
  }),
  '太史慈 taishici': man('light', 'ochre', 'mirror', 'bun', { beard: 'goatee', arm: 'bow' }),
  '黄盖 huanggai': man('tan', 'red', 'plate', 'band', { hair: 'white', beard: 'full', arm: 'axe' }),
  '周泰 zhoutai': man('tan', 'red', 'mirror', 'bun', {
    brow: 'fierce',
    mark: 'scar',
    beard: 'stubble',
    hold: 'sword',
  }),
  '孙尚香 sunshangxiang': woman('fair', 'red', 'mail', 'phoenix', { cape: 'pink', arm: 'bow' }),
  '大乔 daqiao': woman('fair', 'red', 'robe', 'lady', { hold: 'moon' }),
  '小乔 xiaoqiao': woman('fair', 'pink', 'robe', 'flower', { build: 'slim', hold: 'moon' }),
  // 群
  '吕布 lvbu': man('fair', 'red', 'plate', 'plumes', {
    cape: 'purple',
    brow: 'fierce',
    arm: 'halberd',
  }),
  '貂蝉 diaochan': woman('fair', 'pink', 'robe', 'lady', {
    build: 'slim',
    cape: 'purple',
    hold: 'moon',
  }),
  '董卓 dongzhuo': man('tan', 'black', 'plate', 'guan', {
    build: 'broad',
    cape: 'purple',
    brow: 'fierce',
    beard: 'full',
  }),
  '袁绍 yuanshao': man('light', 'ochre', 'plate', 'helm', {
    cape: 'ochre',
    beard: 'goatee',
    hold: 'sword',
  }),
  '袁术 yuanshu': man('light', 'ochre', 'robe', 'crown', { beard: 'moustache' }),
  '张角 zhangjiao': man('tan', 'ochre', 'robe', 'band', {
    hair: 'grey',
    brow: 'fierce',
    beard: 'long',
    hold: 'scroll',
  }),
  '华佗 huatuo': man('light', 'white', 'robe', 'bun', {
    hair: 'white',
    brow: 'soft',
    beard: 'long',
  }),
  '公孙瓒 gongsunzan': man('light', 'white', 'plate', 'helm', {
    metal: 'steel',
    cape: 'white',
    beard: 'moustache',
    arm: 'spear',
  }),
  '颜良 yanliang': man('tan', 'purple', 'mirror', 'helm', {
    brow: 'fierce',
    beard: 'full',
    arm: 'glaive',
  }),
  '华雄 huaxiong': man('red', 'black', 'plate', 'helm', {
    build: 'broad',
    brow: 'fierce',
    beard: 'stubble',
    arm: 'glaive',
  }),
  '孟获 menghuo': man('red', 'ochre', 'mail', 'plumes', {
    build: 'broad',
    brow: 'fierce',
    beard: 'full',
    arm: 'axe',
  }),
  '祝融 zhurong': woman('tan', 'red', 'mail', 'phoenix', { hair: 'brown', arm: 'spear' }),
};

const famous = new Map(
  Object.entries(FAMOUS).flatMap(([names, look]) => names.split(' ').map((name) => [name, look])),
);

export type Calling =
  'lord' | 'strategist' | 'warrior' | 'archer' | 'official' | 'lady' | 'heroine' | 'child';
export type Country = 'shu' | 'wei' | 'wu' | 'qun';

const ROBES_OF: Record<Country, readonly Cloth[]> = {
  shu: ['green', 'teal'],
  wei: ['blue', 'purple'],
  wu: ['red', 'ochre'],
  qun: ['black', 'white'],
};

const COUNTRIES = Object.keys(ROBES_OF) as Country[];

/** The well-known face of that name, else one that always comes out the same for the same key. */
export function faceOf(
  key: string,
  { name, calling, country }: { name?: string; calling?: Calling; country?: Country } = {},
): Look {
  const known = famous.get(name ?? '') ?? famous.get(key.toLowerCase());
  if (known) return known;
  const throws = dice(name ?? key);
  const robe = throws.pick(ROBES_OF[country ?? throws.pick(COUNTRIES)]);
  return BY_CALLING[
    calling ?? throws.pick(['warrior', 'warrior', 'strategist', 'archer', 'official'])
  ](throws, robe);
}

const BY_CALLING: Record<Calling, (throws: Dice, robe: Cloth) => Look> = {
  lord: ({ pick }, robe) =>
    man(pick(['fair', 'light', 'tan']), robe, pick(['robe', 'plate']), pick(['crown', 'guan']), {
      ...bearing(pick),
      beard: pick(['moustache', 'goatee', 'three']),
      hold: 'sword',
    }),
  strategist: ({ pick }, robe) =>
    man(
      pick(['fair', 'fair', 'light']),
      robe,
      'robe',
      pick(['scholar', 'scholar', 'guan', 'bun']),
      {
        ...bearing(pick),
        brow: pick(['soft', 'soft', 'strong']),
        beard: pick([undefined, 'moustache', 'goatee', 'three', 'long']),
        hold: pick(['fan', 'fan', 'scroll']),
      },
    ),
  warrior: ({ pick }, robe) =>
    man(
      pick(['fair', 'light', 'tan', 'tan', 'red']),
      robe,
      pick(['mail', 'mirror', 'plate']),
      pick(['helm', 'helm', 'band', 'bun']),
      {
        ...bearing(pick),
        metal: pick(['gold', 'steel']),
        brow: pick(['strong', 'fierce']),
        beard: pick([undefined, 'moustache', 'goatee', 'full', 'stubble', 'three']),
        mark: pick([undefined, undefined, undefined, undefined, 'scar']),
        arm: pick(['spear', 'glaive', 'halberd', 'axe', 'snake']),
      },
    ),
  archer: ({ pick }, robe) =>
    man(
      pick(['light', 'tan']),
      robe,
      pick(['mail', 'mirror', 'robe']),
      pick(['bun', 'bun', 'band']),
      {
        ...bearing(pick),
        beard: pick([undefined, 'moustache', 'goatee', 'stubble']),
        arm: 'bow',
      },
    ),
  official: ({ pick }, robe) =>
    man(pick(['fair', 'light']), robe, 'robe', 'guan', {
      ...bearing(pick),
      brow: pick(['strong', 'soft']),
      beard: pick(['moustache', 'goatee', 'three']),
      hold: pick(['sword', 'scroll']),
    }),
  lady: ({ pick }, robe) =>
    woman('fair', pick([robe, 'pink', 'purple', 'teal']), 'robe', pick(['lady', 'flower']), {
      build: pick(['slim', 'usual']),
      hair: pick(['black', 'black', 'brown']),
      hold: pick([undefined, 'moon', 'moon', 'scroll']),
    }),
  heroine: ({ pick }, robe) =>
    woman('fair', robe, 'mail', 'phoenix', {
      metal: pick(['gold', 'steel']),
      hair: pick(['black', 'brown']),
      arm: pick(['bow', 'spear']),
    }),
  child: ({ pick }, robe) => {
    const dress = pick([man, woman]);
    return dress('fair', pick([robe, 'pink', 'teal']), 'robe', 'tufts', {
      child: true,
      build: 'broad',
    });
  },
};

function bearing(pick: Dice['pick']): Rest {
  return {
    build: pick(['slim', 'usual', 'usual', 'broad']),
    hair: pick(['black', 'black', 'black', 'black', 'grey', 'white', 'brown']),
    cape: pick([undefined, undefined, 'red', 'purple', 'white']),
  };
}
