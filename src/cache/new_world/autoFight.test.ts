/*
 * Lets a player fight automatically against a practice server for twenty rounds, each with two
 * broken connections and a new login, and then compares his state with the server's. Timers, the
 * engine's clock and `Math.random` are all driven by the test, so minutes of play pass without
 * waiting.
 */
import '@/cache/role/roleModels';
import { joinPractice } from '@test/joinPractice';
import { expect, test, vi } from 'vitest';
import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { EventEnum } from '@/core/enum/EventEnum';
import { NewWorldAutoFightEnum } from '@/core/enum/NewWorldEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { UpdateManager } from '@/core/manager/UpdateManager';
import { clock, screen } from '@/engine';
import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';
import { StaticData } from '@/static_data/StaticData';
import type { MessageBoxOption } from '@/utils/MessageBox';
import { Dice } from '../../../practice/battle/Dice';
import formations from '../../../practice/game/formation/formations.feature';
import entry from '../../../practice/game/new_world/entry.feature';
import marches from '../../../practice/game/new_world/marches.feature';
import war from '../../../practice/game/new_world/war.feature';
import { readAllTables, readTable } from '../../../practice/tables';

// Vitest hoists this call above the imports, so the modules under test already load the silent
// replacement.
vi.mock(import('@/core/common/tellAside'), () => ({ tellAside: () => {} }));

test('a troop that fights by itself is always where the server has it, also after lost links', () => {
  // Comes before the setup, so that timers started there are fake too and move only in `play`.
  vi.useFakeTimers({ now: Date.UTC(2030, 0) });
  screen.root.addComponent(UpdateManager);
  StaticData.instance.initPreLoaded(readTable('PreLoaded'));
  StaticData.instance.init(readAllTables());
  const practice = joinPractice([formations, entry, marches, war], true);
  const { player, server, logIn, settle, lose } = practice;
  player.isAbroad = true;
  const { role } = Account.get();
  role.resetVars();
  role.countryId = player.info.country_id;
  const { newWorld } = role;
  const connection = Connection.get();
  const dice = new Dice(7);
  vi.spyOn(Math, 'random').mockImplementation(() => dice.next());
  const screens = UIManager.instance;
  vi.spyOn(screens, 'showHyperText').mockImplementation(() => {});
  vi.spyOn(screens, 'ShowLanternTxt').mockImplementation(() => {});
  // No view really opens. A message box counts as confirmed at once, since nobody is there to
  // press the button and whatever waits for it would stop.
  vi.spyOn(screens, 'open').mockImplementation((view, ...[option]: unknown[]) => {
    if (view === ViewModule.MESSAGE_BOX_VIEW) {
      (option as MessageBoxOption).success?.();
    }
  });

  // Serves the first login as well as each return after a broken connection.
  const enter = () => {
    logIn();
    connection.send(Protocol.C_2_S_NEWWORLD_GETSTATUS);
    EventCenter.instance.emit(EventEnum.ROLE_LOAD);
    settle();
  };
  // Moves the fake timers and the engine's clock by the same quarter of a second and then settles
  // the messages, so neither clock runs ahead. `play(0.5)` thus takes two steps.
  const play = (seconds: number) => {
    for (let left = seconds; left > 0; left -= 0.25) {
      vi.advanceTimersByTime(250);
      clock.tick(0.25);
      if (left % 5 === 0) {
        connection.send(Protocol.C_2_S_KEEP_ALIVE);
      }
      settle();
    }
  };
  const link = vi.spyOn(connection, 'connected', 'get');

  enter();
  newWorld.autoFight(true, NewWorldAutoFightEnum.NEW_WORLD);
  const places = new Set<number>();
  for (let round = 0; round < 20; round++) {
    play(20 + 10 * dice.next());
    places.add(newWorld.curCityId);
    // The first loss is short and leaves `connected` unchanged, so the client can't learn of it
    // there; the second lasts three seconds with `connected` false.
    lose(() => play(0.5));
    link.mockReturnValue(false);
    lose(() => play(3));
    link.mockReturnValue(true);
    enter();
    const told = practice.ask(Protocol.C_2_S_NEWWORLD_REQUEST_PLAYER_MOVE_STATUS, {});
    // Without any status the fields are undefined, which doesn't match the server's numbers, so a
    // client that knows nothing fails too.
    const { to_city_id, life, cur_integral } = newWorld.moveStatus ?? {};
    expect(told.get(Protocol.S_2_C_NEWWORLD_PLAYER_MOVE_STATUS)).toMatchObject({
      ...{ to_city_id, life, cur_integral },
    });
  }
  // A troop that never fought or left its city could agree with the server in every round; these
  // two checks rule that out.
  expect(newWorld.curIntegral).toBeGreaterThan(0);
  expect(places.size).toBeGreaterThan(1);
  // This includes the keep-alive messages and the requests after each login.
  expect(server.requests.length).toBeLessThan(600);
});
