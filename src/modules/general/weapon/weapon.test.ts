import { tap } from '@test/scene';
import { openTestStage, openView, question, settle } from '@test/testStage';
import { beforeEach, expect, test, vi } from 'vitest';
import { ChildData } from '@/cache/child/ChildData';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { clock, Label, type Node, RichText } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { GeneralInfo } from '@/network/protocol/ProtocolGeneral';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { StringUtil } from '@/utils/StringUtil';
import { GeneralWeaponHeadItem } from './GeneralWeaponHeadItem';

/** 关羽, 张飞 and 赵云 belong to the player, 诸葛亮 does not. */
const [GUAN_YU, ZHANG_FEI, ZHAO_YUN, ZHUGE_LIANG] = [502, 503, 504, 506];
const COMMON_EXCLUSIVE_WEAPON_ID = 2;

const { role, server, toasts } = await openTestStage();
vi.spyOn(role, 'level', 'get').mockReturnValue(320);
vi.spyOn(role, 'countryId', 'get').mockReturnValue(1);
let page: Node;

beforeEach(() => {
  vi.spyOn(role.child, 'childDataArr', 'get').mockReturnValue([]);
  const generals = [GUAN_YU, ZHANG_FEI, ZHAO_YUN].map((id) =>
    Object.assign(new GeneralInfo(), { id }),
  );
  server.answer(Protocol.S_2_C_ALLGENERAL_INFO, { is_over: -1, generals });
});

type Forged = readonly [general_id: number, ex_rank: number, ex_level: number];

const tellWeapons = (...weapons: Forged[]) =>
  server.answer(Protocol.S_2_C_EXCLUSIVE_WEAPON_INFOS, {
    weapons: weapons.map(([general_id, ex_rank, ex_level]) => {
      return { general_id, ex_rank, ex_level, skillId1: 0, skillId2: 0 };
    }),
  });

function tellMaterials(stone: number, ...drawings: (readonly [type: number, num: number])[]): void {
  const objects = drawings.map(([type, num]) => ({ type, num }));
  server.answer(Protocol.S_2_C_EXCLUSIVE_WEAPON_RESOURCES, { objects });
  server.answer(Protocol.S_2_C_EXCLUSIVE_WEAPON_RESOURCES_END, { stone });
}

async function open(...weapons: Forged[]): Promise<void> {
  const type = MOUDLE_TYPE.MOUDLE_GENERAL_PRIVATE_WEAPON;
  const window = await openView(ViewModule.COMMON_VIEW, type);
  page = window.node.find(`container/${type}`)!;
  tellWeapons(...weapons);
  for (let frame = 0; frame < 60; frame++) {
    clock.tick();
  }
  toasts.length = 0;
  server.requests.length = 0;
}

const heads = () => page.getComponentsInChildren(GeneralWeaponHeadItem);
const headOf = (id: number) => heads().find(({ itemData }) => itemData?.generalId === id)!;
const at = (path: string) => page.find(`weaponNode/${path}`)!;
const bottom = () => at('bottomSp').children.find(({ active }) => active)!.name;
const drawingOf = (id: number) =>
  StaticData.instance.exclusiveWeapon.getWeaponByGid(id)?.drawingId ?? 0;
const asked = async () => {
  await settle();
  return question();
};
const upgrades = () => server.sent(Protocol.C_2_S_EXCLUSIVE_WEAPON_UPGRADE);

test('weapons that exist come first, then those of children, of other generals, and of nobody', async () => {
  const child = Object.assign(new ChildData(), { generalId: 603, weaponId: 102, name: '刘禅儿' });
  vi.spyOn(role.child, 'childDataArr', 'get').mockReturnValue([child]);
  await open([ZHAO_YUN, 2, 3], [9999, 1, 0]);

  const names = heads().map(({ node }) => node.find('lbName')!.getComponent(Label)!.text);
  expect(names.slice(0, 4)).toEqual(['赵云', '刘禅儿', '关羽', '张飞']);
  expect(heads().map(({ itemData }) => itemData?.country)).not.toContain(3);
  expect(heads().filter(({ node }) => node.find('spWeapon')!.active)).toEqual([headOf(ZHAO_YUN)]);
  expect(bottom()).toBe('lvlUpNode');
  const stars = at('weaponInfoBox/weaponInfoBox/infoPanel/layOut').children;
  expect(stars.map((star) => star.find('on')!.active).filter(Boolean)).toHaveLength(3);

  tap(headOf(ZHUGE_LIANG).node);
  expect(bottom()).toBe('noHeroNode');
  expect(at('bottomSp/noHeroNode/tip').getComponent(RichText)!.text).toContain('诸葛亮');
});

test.each([
  { own: 5, common: 0, key: 'genral.weapon.tip.2' },
  { own: 0, common: 10, key: 'genral.weapon.tip.2' },
  { own: 3, common: 10, key: 'genral.weapon.tip.1' },
  { own: 2, common: 2, key: '' },
])('making a weapon for 5 drawings with $own own and $common common ones', async (held) => {
  await open();
  tap(headOf(ZHAO_YUN).node);
  const drawing = drawingOf(ZHAO_YUN);
  tellMaterials(0, [drawing, held.own], [COMMON_EXCLUSIVE_WEAPON_ID, held.common]);
  tap(at('bottomSp/activateNode/actBtn'));
  const box = await asked();
  if (!held.key) {
    expect([box, toasts]).toEqual([null, [getText('etched.zhuzao.text11')]]);
    return;
  }
  const name = StaticData.instance.exclusiveWeaponDrawing.getItemById(drawing)!.name;
  expect(box!.contentStr).toBe(StringUtil.fillMarkers(getText(held.key), name, name));
  box!.onConfirm();
  expect(upgrades()).toEqual([{ general_id: ZHAO_YUN, rank: 0, level: 0 }]);
});

test("a child's weapon takes common drawings, and nothing is said of others", async () => {
  const child = Object.assign(new ChildData(), { generalId: 603, weaponId: 102 });
  vi.spyOn(role.child, 'childDataArr', 'get').mockReturnValue([child]);
  await open();
  tellMaterials(0, [COMMON_EXCLUSIVE_WEAPON_ID, 5]);
  tap(headOf(603).node);
  tap(at('bottomSp/activateNode/actBtn'));
  expect((await asked())!.contentStr).toContain('需要5张通用神兵图纸。');
});

test('a level costs stones, and an answer changes the weapon that it names', async () => {
  await open([GUAN_YU, 1, 8], [ZHANG_FEI, 1, 0]);
  tellMaterials(89);
  tap(at('bottomSp/lvlUpNode/upBtn'));
  expect([upgrades(), toasts]).toEqual([[], [getText('etched.zhuzao.text11')]]);
  tellMaterials(90);
  tap(at('bottomSp/lvlUpNode/upBtn'));
  expect(upgrades()).toEqual([{ general_id: GUAN_YU, rank: 1, level: 8 }]);

  tap(headOf(ZHANG_FEI).node);
  const risen = { general_id: GUAN_YU, ex_rank: 1, ex_level: 9 };
  server.answer(Protocol.S_2_C_EXCLUSIVE_WEAPON_UPGRADE, { success: 0, ...risen });
  expect(headOf(GUAN_YU).itemData?.currentLevel).toBe(8);
  server.answer(Protocol.S_2_C_EXCLUSIVE_WEAPON_UPGRADE, { success: 1, ...risen });
  expect([GUAN_YU, ZHANG_FEI].map((id) => headOf(id).itemData?.currentLevel)).toEqual([9, 0]);
  expect(role.exclusiveWeapon.exclusiveWeaponMap.get(GUAN_YU)).toMatchObject({ ex_level: 9 });
  expect(bottom()).toBe('lvlUpNode');
  tap(headOf(GUAN_YU).node);
  expect(bottom()).toBe('breakNode');
});

test('the sixth rank waits for its function; a weapon that is complete has no next step', async () => {
  const isOpen = vi.spyOn(role.supremacy, 'isFunctionOpen').mockReturnValue(false);
  await open([GUAN_YU, 5, 9], [ZHANG_FEI, 6, 9]);
  tellMaterials(0, [COMMON_EXCLUSIVE_WEAPON_ID, 99]);
  tap(at('bottomSp/breakNode/breakBtn'));
  expect(await asked()).toBeNull();
  isOpen.mockReturnValue(true);
  tap(at('bottomSp/breakNode/breakBtn'));
  (await asked())!.onCancel();

  const next = at('weaponInfoBox/weaponInfoBox/rightPanel/nextAttrs');
  expect(next.active).toBe(true);
  tap(headOf(ZHANG_FEI).node);
  expect([bottom(), next.active]).toEqual(['fullNode', false]);
});

test('the skills of a weapon follow what the server has switched', async () => {
  await open([GUAN_YU, 1, 0]);
  const skillOn = () => at('skillPanel/skillNode1/on').active;
  expect([skillOn(), at('skillPanel/skillNode2').active]).toEqual([false, false]);
  tap(at('skillPanel/skillNode1/off'));
  const skillId = headOf(GUAN_YU).itemData!.getCurrentSkillData(1)!.skillId;
  const request = { general_id: GUAN_YU, skillId, state: 1 };
  expect(server.requests).toContainEqual([Protocol.C_2_S_GENERAL_EXTRA_SET_WEAPON, request]);
  const skillIds = [skillId];
  server.answer(Protocol.S_2_C_GENERAL_EXTRA_SET_WEAPON, { general_id: GUAN_YU, skillIds });
  expect(skillOn()).toBe(true);
});
