/*
 * Plays 2000 random steps of courtship against the practice server and compares its state with the
 * client's after every step. `doAnything` picks a person and a deed, `settle` lets both sides
 * finish, and then the clock moves on by an hour of the tables. Some deeds are lost on the way,
 * after which the client enters again and has to arrive at the same state. Seeded dice drive the
 * choices and `Math.random`, so a failure can be repeated.
 */
import '../role/roleModels';
import { joinPractice } from '@test/joinPractice';
import { expect, test, vi } from 'vitest';
import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import {
  CONFIDANT_NPC_TYPE,
  CONFIDANT_RELATE_TYPE,
  CONFIDANT_BREAK_TYPE as Way,
} from '@/core/enum/ConfidantEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { UIManager } from '@/core/manager/UIManager';
import { UpdateManager } from '@/core/manager/UpdateManager';
import { screen } from '@/engine';
import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';
import { Protocol_S2C_RankPowerAttriInfo } from '@/network/protocol/ProtocolGeneral';
import { StaticData } from '@/static_data/StaticData';
import { Dice } from '../../../practice/battle/Dice';
import bonds from '../../../practice/game/confidant/confidantBonds.feature';
import search from '../../../practice/game/confidant/confidantSearch.feature';
import talks from '../../../practice/game/confidant/confidantTalks.feature';
import marriage from '../../../practice/game/confidant/marriage.feature';
import { daysPassed } from '../../../practice/game/date';
import formations from '../../../practice/game/formation/formations.feature';
import lord from '../../../practice/game/role_attr/lord.feature';
import { readAllTables, readTable } from '../../../practice/tables';

/** Milliseconds of an hour of the tables on the practice server. */
const HOUR = 60_000;
/** Id of 蔡文姬, whom the test looks for, and ids of common and rare gifts. */
const CAI = 4;
const GIFTS = [1, 6, 9, 12, 14];

test('client and server agree on everybody through a year of courtship, also when answers are lost', () => {
  vi.useFakeTimers({ now: Date.UTC(2030, 0) });
  screen.root.addComponent(UpdateManager);
  StaticData.instance.initPreLoaded(readTable('PreLoaded'));
  StaticData.instance.init(readAllTables());
  const features = [formations, bonds, search, talks, marriage, lord];
  const { player, logIn, settle, lose } = joinPractice(features, true);
  const { role } = Account.get();
  role.resetVars();
  // `_report` writes the shares of the fight power only if this object exists; without it the last
  // comparison of each step would have nothing to look at.
  role.general.fightForceAttrs = new Protocol_S2C_RankPowerAttriInfo();
  // The wife's bonus depends on the role's level, so the client has to calculate with the level of
  // the practice player.
  vi.spyOn(role, 'level', 'get').mockReturnValue(player.level);
  const { confidant } = role;
  const connection = Connection.get();
  const dice = new Dice(7);
  vi.spyOn(Math, 'random').mockImplementation(() => dice.next());
  vi.spyOn(UIManager.instance, 'showHyperText').mockImplementation(() => {});
  // The player agrees to every question.
  vi.spyOn(UIManager.instance, 'open').mockImplementation((_view, ...[, , yes]: unknown[]) =>
    (yes as () => void)(),
  );

  // Serves the first login and each return after a lost deed; the client asks for the confidants
  // and the people nearby again.
  const enter = () => {
    logIn();
    connection.send(Protocol.C_2_S_CONFIDANT_INFO);
    connection.send(Protocol.C_2_S_CONFIDANT_NPC_INFO);
    EventCenter.instance.emit(EventEnum.ROLE_LOAD);
    settle();
  };
  const deal = (npcId: number, op: Way) =>
    connection.send(Protocol.C_2_S_CONFIDANT_FAMOUS_DEAL_WITH, { npcId, op });
  // Plain talks and the offer to become a confidant are listed twice to make them more frequent,
  // since the later deeds need friendship to build on.
  const deeds: ((id: number) => void)[] = [
    () => connection.send(Protocol.C_2_S_CONFIDANT_SEARCH),
    () => connection.send(Protocol.C_2_S_CONFIDANT_ADVANCED_SEARCH),
    (id) => confidant.sendConfidantTalk(id, 0, 1),
    (id) => confidant.sendConfidantTalk(id, 0, 1),
    (id) => confidant.sendConfidantTalk(id, dice.choose(GIFTS), dice.choose([1, 5])),
    (id) => confidant.sendConfidantTalk(id, -1, 1),
    (id) => deal(id, Way.BE_CONFIDANT),
    (id) => deal(id, Way.BE_CONFIDANT),
    (id) => deal(id, dice.choose([Way.BREAK, Way.MO_LU, Way.ZHI_CHI])),
    () => confidant.sendConfidantDevice(dice.chance(0.5)),
  ];
  const doAnything = () => {
    const near = confidant.npcIdArr.filter((id) => id > 0);
    // `CAI` is in the list even when nobody is near and there are no confidants, so there is
    // always someone to choose.
    const id = dice.choose([CAI, ...near, ...confidant.confidantsMap.keys()]);
    const isBeauty = StaticData.instance.womenJson.json[id].type === CONFIDANT_NPC_TYPE.BEAUTY;
    // The client may not know her yet, so her data is requested ahead of the deed.
    if (isBeauty && !confidant.npcInfoMap.has(id)) {
      confidant.getPersonalInfo(id);
    }
    if (isBeauty) {
      dice.choose(deeds)(id);
    } else {
      confidant.sendGetNpcReward(id);
    }
  };

  enter();
  const wives = new Set<number>();
  for (let step = 0; step < 2000; step++) {
    // About one step in twenty, or some 100 of the 2000, loses its messages.
    if (dice.chance(0.05)) {
      lose(doAnything);
      enter();
    } else {
      doAnything();
      settle();
    }
    // Taken before the clock moves, so that `beginDay` runs just when a whole day is completed,
    // for example from 3.98 to 4.02.
    const day = Math.floor(daysPassed());
    vi.advanceTimersByTime(HOUR);
    if (Math.floor(daysPassed()) > day) {
      role.beginDay();
    }
    player.birthAt = 0;
    wives.add(player.wife);

    // Both lists are compared as arrays, so the client also has to keep the confidants in the
    // server's order.
    const told = confidant.confidantsArr.map(({ id, dearLv, happyLv, relateType }) => {
      return { id, dearLv, happyLv, isWife: relateType === CONFIDANT_RELATE_TYPE.WIFE };
    });
    const real = [...player.confidants].map((id) => {
      const { dearLv, happyLv } = player.courtship.find(id)!;
      return { id, dearLv, happyLv, isWife: id === player.wife };
    });
    // `step` stands on both sides only to show in a failure how far the run had come.
    expect({ step, told, talks: confidant.talkNum }).toEqual({
      step,
      told: real,
      talks: player.today.get('confidant talks'),
    });
    // A wedding moves a lady from one share to the other, so an omitted recalculation shows up
    // here even if the lists agree.
    const { confidantVal, wifeRate } = player.powerShares;
    expect(role.general.fightForceAttrs).toMatchObject({ confidantVal, wifeRate });
  }
  // Needs at least three different values of `player.wife`, so a run without weddings cannot pass.
  expect(wives.size).toBeGreaterThan(2);
});
