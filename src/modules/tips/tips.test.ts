/*
 * Opens tips from their real prefabs and compares the texts that a player would see. open loads a
 * prefab and puts it on the stage, and read flattens its nodes into a list of strings. A table of
 * cases covers tips with fixed parameters; separate tests cover resources, materials and nested
 * prefabs. All of them share one tips node, which is emptied after each test.
 */
import { openTestStage, settle } from '@test/testStage';
import { afterEach, expect, test, vi } from 'vitest';
import { FlagEffectData } from '@/cache/equipment/FlagEffectData';
import type { UIItem } from '@/core/common/UIItem';
import { TIPS_PATH } from '@/core/enum/TipsPathEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { UIManager } from '@/core/manager/UIManager';
import { assets, Label, type Node, Prefab, RichText } from '@/engine';
import { StaticData } from '@/static_data/StaticData';

const { role } = await openTestStage();

afterEach(() => UIManager.instance.tips.destroyChildren());

/** Opens a tip as the node that it belongs to does. */
async function open(path: string, ...params: unknown[]): Promise<Node> {
  const prefab = await new Promise<Prefab | null>((resolve) => {
    assets.load(path, Prefab, (_error, loaded) => resolve(loaded));
  });
  const panel = prefab!.instantiate();
  // Has to come before addChild, because the tips store their parameters in init and read them in
  // onLoad.
  panel.getComponent<UIItem>('UIItem')!.init(...params);
  UIManager.instance.tips.addChild(panel);
  return panel;
}

/** Visible texts of a node, from the top down. */
function read(node: Node): string[] {
  // An inactive node hides its children too, so lines and groups that a tip has switched off are
  // missing from the result.
  if (!node.active) {
    return [];
  }
  // Segments carry the text apart from its markup, so the expected strings need no colours.
  const segments = node.getComponent(RichText)?.segments.map(({ text }) => text);
  const own = segments?.join('') ?? node.getComponent(Label)?.text ?? '';
  return [...(own ? [own] : []), ...node.children.flatMap(read)];
}

const FLAG = 1102;
/**
 * One line for each of the six attributes, all with the same share. WifeTipsItem divides the
 * table's value by 10, so 3.5 stands for 35.
 */
const WIFE_GAINS = ['普攻', '普防', '策攻', '策防', '战攻', '战防'].map(
  (name) => `${name}      +3.5%`,
);
/**
 * Built on a real FlagEffectData, since the flag's tip reads percent, which is not among the
 * assigned fields.
 */
const effect = (effectName: string, effectVal: number) =>
  Object.assign(new FlagEffectData(), { effectName, effectRegulation: '+', effectVal });

/** Worn, refined and with two stamps. */
const SWORD = {
  id: 107,
  type: 1,
  level: 35,
  needLvl: 150,
  effectName: '普攻',
  effectCurVal: 860,
  epSoldierNum: 420,
  critRateVal: 12,
  beatBackRateVal: 0,
  decInjureRateVal: 5,
  stampsData: [5, 0, 7],
  attrId1: 1,
  attrId2: 0,
};
/**
 * What is 0 in SWORD has no line here: the beat-back rate, the second stamp and the second
 * refining id.
 */
const SWORD_TEXTS = [
  '七星宝刀 +35',
  '需要等级  Lv150',
  '普攻  +860',
  '兵力  +420',
  '暴击  +12',
  '减伤  +5',
  '附加属性',
  '普通攻击',
  '5级攻铭  +224',
  '7级兵铭  +1,852',
];

// Each case holds the prefab's path, the arguments for init and the visible texts in order. The
// flag appears without a record, at +0 and with no effects, and with one, where 0.125 is cut to
// 12%.
test.each([
  [TIPS_PATH.JIANGQI, [Kind.EQUIPMENT, 8102, 1], ['梅花镖', '等级  2', '附加属性:  单挑伤害  +90']],
  [
    TIPS_PATH.BOX,
    [Kind.EQUIPMENT, 1201, 1],
    ['5级成长宝箱', '使用条件：  主公等级5级', '主公达到5级时可开启，其中物品全部获得。'],
  ],
  [TIPS_PATH.BOX, [Kind.EQUIPMENT, 1231, 1], ['福运锦囊', '打开锦囊，看看今日的运气。']],
  [TIPS_PATH.RARE, [Kind.RARE, 1, 1], ['桂花胭脂', '亲密  +10']],
  [TIPS_PATH.ETCHED, [Kind.PRIVATES, 7, 1], ['7级兵铭', '兵力提升:  +1,852']],
  [TIPS_PATH.ETCHED, [Kind.PRIVATES, 999, 1], []],
  [
    TIPS_PATH.FLAG,
    [Kind.EQUIPMENT, FLAG, 1],
    ['长枪战旗 +0', '需要等级  Lv220', '属性', '普防  +300'],
  ],
  [
    TIPS_PATH.FLAG,
    [
      Kind.EQUIPMENT,
      FLAG,
      1,
      {
        id: FLAG,
        level: 8,
        needLvl: 220,
        effectName: '普防',
        effectCurVal: 340,
        flagEffects: [effect('攻', 0.125), effect('防', Math.fround(0.29)), effect('先手', 1)],
      },
    ],
    ['长枪战旗 +8', '需要等级  Lv220', '属性', '普防  +340', '攻  +12%', '防  +29%', '先手  +100%'],
  ],
  [TIPS_PATH.EQUIP, [Kind.EQUIPMENT, 107, 1, SWORD], SWORD_TEXTS],
  [TIPS_PATH.WIFE, [1, 35], ['貂蝉', '亲密等级  35', '属性加成', ...WIFE_GAINS]],
])('%s of %j', async (path, params, texts) => {
  expect(read(await open(path, ...params))).toEqual(texts);
});

test('a resource is counted on its picture only when there is some', async () => {
  role.money = 115_000;
  const texts = [
    '银两',
    '可用：11.5万',
    StaticData.instance.types.getCostTypeById(Kind.COIN)!.desc,
  ];
  expect(read(await open(TIPS_PATH.RES, Kind.COIN, 0, 0))).toEqual(texts);
  // The amount comes first because the picture's cell stands before the lines in the head; the
  // rest is the same as with 0.
  expect(read(await open(TIPS_PATH.RES, Kind.COIN, 0, 500))).toEqual(['500', ...texts]);
});

test('a material without a description is described by its name', async () => {
  const { material } = StaticData.instance;
  // Changes a copy, so the row in the shared table keeps its Content. The name is expected twice,
  // once in the head and once as the description.
  const row = { ...material.getItemById(3)!, Content: undefined };
  vi.spyOn(material, 'getItemById').mockReturnValue(row);
  expect(read(await open(TIPS_PATH.MATERIAL, Kind.MATERIAL, 3, 1))).toEqual([row.name, row.name]);
  vi.restoreAllMocks();
});

test('shows another prefab with its object, unless it closes before', async () => {
  const panel = await open(TIPS_PATH.PREFAB, TIPS_PATH.SIMPLE, { some: 'object' });
  const closed = await open(TIPS_PATH.PREFAB, TIPS_PATH.SIMPLE, null);
  // Destroyed before the awaited settle, while the contents are still to come through the callback
  // given to loadFor. The first panel stays open and must still receive its object.
  closed.destroy();
  await settle();
  const inside = panel.find('bg')!.children[0];
  expect(inside.getComponent<UIItem>('UIItem')).toHaveProperty('obj', { some: 'object' });
});
