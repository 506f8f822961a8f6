/*
 * Opens screens on a test stage to check two things about lists that come from the server: a
 * screen must not call its list empty before an answer is there, and it must ask again after the
 * role has been loaded anew. Both tests share one server, whose record of sent requests the second
 * one counts.
 */
import { openTestStage, openView, settle } from '@test/testStage';
import { expect, test } from 'vitest';
import { EventCenter } from '@/cache/EventCenter';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { Label, type Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';

const { server } = await openTestStage();

const open = openView as (view: ViewModule) => Promise<{ node: Node }>;
/**
 * An inactive node hides its whole branch, so its children are not looked at either. A node
 * without a label gives an empty text.
 */
const shownTexts = (node: Node): string[] =>
  node.active ? [node.getComponent(Label)?.text ?? '', ...node.children.flatMap(shownTexts)] : [];

test.each([
  ['COMPETITION_BATTLE_RECORD_VIEW', '还没有战报'],
  ['COMPETITION_SELF_RECORD_VIEW', '还没有战绩'],
  ['COMPETITION_INSPIRE_RECORD_VIEW', '还没有为谁助威'],
  ['TOURNAMENT_VIEW', '尚无战报'],
  ['CROSSBATTLE_CREATE_TEAM_VIEW', '暂无队伍招人'],
  ['CROSSBATTLE_DROP_FLAG_VIEW', '尚无战旗掉落'],
] as const)('%s does not say "%s" before the server has answered', async (view, claim) => {
  const { node } = await open(ViewModule[view]);
  expect(shownTexts(node).join()).not.toContain(claim);
});

test.each([
  ['COMPETITION_BATTLE_RECORD_VIEW', 'C_2_S_CROSS_SERVER_COMPETITION_GET_BATTLE_RECORD'],
  ['TOURNAMENT_RANK_VIEW', 'C_2_S_TOURNAMENT_LOAD_RANK'],
  ['ANCIENT_CITY_STRATEGY', 'C_2_S_ANCIENT_CITY_LOOKUP_GUIDE'],
  ['EIGHTTROOPS_RANK_VIEW', 'C_2_S_EIGHT_TROOS_LOAD_RANK'],
  ['RANK_POWER_VIEW', 'C_2_S_RANK_POWER_PROGRESS'],
] as const)('%s asks for its list again once a lost link is back', async (view, request) => {
  await open(ViewModule[view]);
  const times = () => server.sent(Protocol[request]).length;
  // Opening sends the first request; the event must add exactly one more, which makes two.
  expect(times()).toBe(1);
  EventCenter.instance.emit(EventEnum.ROLE_LOAD);
  await settle();
  expect(times()).toBe(2);
});
