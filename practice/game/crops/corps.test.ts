import '@/cache/role/roleModels';
import { joinPractice } from '@test/joinPractice';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { Account } from '@/cache/account/Account';
import { CropsPositionEnum as Post } from '@/core/enum/CropsEnum';
import { UIManager } from '@/core/manager/UIManager';
import { UpdateManager } from '@/core/manager/UpdateManager';
import { screen } from '@/engine';
import { Connection, type ValuesOf } from '@/network/Connection';
import { Protocol, type RequestId } from '@/network/protocol/Protocol';
import { fillStaticData } from '@/static_data/fillStaticData';
import character from '../role/character.feature';
import { corpsOf } from './CorpsHall';
import corps from './corps.feature';
import applications from './corpsApplications.feature';
import members from './corpsMembers.feature';
import technology from './corpsTechnology.feature';

const { role } = Account.get();

beforeAll(() => {
  fillStaticData();
  screen.root.addComponent(UpdateManager);
});
beforeEach(() => {
  vi.spyOn(UIManager.instance, 'showHyperText').mockReturnValue(undefined);
});

function enter(isVeteran = false) {
  const practice = joinPractice([character, corps, applications, members, technology], isVeteran);
  role.resetVars();
  const act = <Message extends object>(
    id: RequestId<Message>,
    values: ValuesOf<NoInfer<Message>>,
  ) => {
    Connection.get().send(id, values);
    practice.settle();
  };
  const { player } = practice;
  Object.assign(role, { accId: player.id });
  Object.assign(role.crops, { cropsId: player.info.corps_id, cropsState: player.info.corps_stat });
  practice.logIn();
  practice.settle();
  const hall = corpsOf(practice.lords());
  return { ...practice, act, hall };
}

test('the player sees all corps, and his own as its members do', () => {
  const { act, hall, player, settle } = enter(true);
  act(Protocol.C_2_S_LOAD_CROPS_INFO, {});
  const { crops } = role;
  expect(crops.cropsIdNameAry.map(({ crops_name }) => crops_name)).toEqual(
    hall.corps.map(({ name }) => name),
  );
  crops.requestMyCropsInfo();
  settle();
  act(Protocol.C_2_S_LOAD_CROPS_MEMBER_ID, {});
  expect(crops.selfCropsInfo).toMatchObject({
    country_id: player.info.country_id,
    current_num: 12,
  });
  expect([crops.positionId, crops.cropsMemberIdAry.length]).toEqual([Post.DEPUTY_LEADER, 12]);
});
