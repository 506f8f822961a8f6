/*
 * Tests two views of one general, that for raising his skill and that of his bonds, on a stage
 * that all cases share. The general reaches the player through a server answer, as do the new
 * skill level and the progress of a bond, so the views read the same cached object that the test
 * holds.
 */
import { tap } from '@test/scene';
import { openTestStage, openView } from '@test/testStage';
import { expect, test, vi } from 'vitest';
import { CommonConfig } from '@/core/config/CommonConfig';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Label, type Node, RichText, Toggle } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { GeneralInfo } from '@/network/protocol/ProtocolGeneral';
import { StaticData } from '@/static_data/StaticData';
import { GeneralSwornItem } from './GeneralSwornItem';

const { role, server, toasts } = await openTestStage();

/** 姜维, whose skill has cards of its own. */
const ID = 509;
const COMMON = CommonConfig.COMMON_SKILL_BOOK_ID;

function own(fields: Partial<GeneralInfo>) {
  const { skillId: skill_id } = StaticData.instance.general.json[ID];
  // The given fields come last and win over the defaults.
  const info = Object.assign(new GeneralInfo(), { id: ID, skill_id, quality_type: 6 }, fields);
  server.answer(Protocol.S_2_C_ALLGENERAL_INFO, { is_over: -1, generals: [info] });
  // Hands back the player's own object rather than `info`, since later answers change that one.
  return role.general.getGeneralById(ID)!;
}

const textOf = (node: Node | null) =>
  node?.getComponent(Label)?.text ?? node?.getComponent(RichText)?.text;

// `chosen` 0 stands for the general's own cards and 1 for the common ones. The third and fourth
// cases make sure that a lack of the chosen kind opens the window for getting cards, and that the
// other kind does not step in.
test.each([
  { level: 1, own: 5, common: 0, chosen: 0, asks: 0 },
  { level: 1, own: 0, common: 5, chosen: 1, asks: 1 },
  { level: 1, own: 0, common: 5, chosen: 0, opens: true },
  { level: 1, own: 5, common: 0, chosen: 1, opens: true },
  { level: 100, own: 99, common: 99, chosen: 0, says: '特技已达最高等级' },
])('skill level $level with $own own and $common common cards, kind $chosen', async (row) => {
  const general = own({ skill_level: row.level });
  const card = StaticData.instance.skillUpgrade.getItemById(general.skill_id)!.type;
  role.material.updateResourceById(REWARD_GOODS_TYPE.SKILL_CARD, [
    [card, row.own],
    [COMMON, row.common],
  ]);
  vi.spyOn(role.supremacy, 'isFunctionOpen').mockReturnValue(true);
  const { node } = await openView(ViewModule.GENERAL_SKILL_UPGRADE_VIEW, general);
  const open = vi.spyOn(UIManager.instance, 'open').mockImplementation(() => {});
  const panel = node.find('skillNode')!;
  panel.find('switch')!.getComponentsInChildren(Toggle)[row.chosen].isChecked = true;
  // Drops what the opening has asked for, so that only the tap counts.
  server.requests.length = 0;
  tap(panel.find('upgradeBtn')!);
  // Has to be read before `mockRestore`, which empties the record of calls.
  const opened = open.mock.calls.map(([view, id]) => [view, id]);
  open.mockRestore();
  const { asks: is_spec } = row;
  // `asks` is compared with undefined because 0 is a real value to send: it goes out as `is_spec`.
  expect({ asked: server.requests.map(([, values]) => values), opened, toasts }).toEqual({
    asked: is_spec === undefined ? [] : [{ general_id: ID, is_spec }],
    opened: row.opens ? [[ViewModule.GENERAL_SWEEP_VIEW, card]] : [],
    toasts: row.says ? [row.says] : [],
  });

  // Every case gets this answer, whatever its tap did; the open view must take over level 99
  // without being opened again.
  server.answer(Protocol.S_2_C_GENERAL_SKILL_LEVEL_UP, { general_id: ID, skill_level: 99 });
  expect(textOf(panel.find('layout/layout1/curLvlLb'))).toBe('当前等级：99级');
});

test('a bond shows the effects that it has reached, and is no news any more', async () => {
  const general = own({});
  const [bond] = StaticData.instance.generalLinkData.getDataByLinkId(9);
  // The bond stands at 0 first and then at 2, which makes it news. Two of its four effects are lit
  // at that point, and opening the view takes the mark of news away.
  for (const progress of [0, 2]) {
    const items = [{ ident: bond.ident, progress }];
    server.answer(Protocol.S_2_C_SWORN_CONDITION_INFO, { general_id: ID, items });
  }
  expect(general.hasNewBond).toBe(true);
  const { node } = await openView(ViewModule.GENERAL_SWORN_VIEW, general);
  const [item] = node.getComponentsInChildren(GeneralSwornItem);
  const lit = item.node.find('effects')!.children.map((effect) => effect.find('bg2')!.active);
  expect([lit, general.hasNewBond]).toEqual([[true, true, false, false], false]);
});
