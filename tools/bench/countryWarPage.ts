// Runs on the stage for single screens: two full troops fight in each of five lanes before the wall
// of a city.
import { GameServer } from '@test/gameServer';
import { Account } from '@/cache/account/Account';
import { BaseUnit } from '@/core/common/BaseUnit';
import { CountryWarStateEnum } from '@/core/enum/NewWorldEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { assets, clock, screen } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import {
  NationalWarBattlePlayerSimple,
  NationalWarCityBattleResult,
} from '@/network/protocol/ProtocolNewWorld';
import { StaticData } from '@/static_data/StaticData';

declare global {
  interface Window {
    /** Opens the war for a city with many troops. */
    besiege: () => Promise<void>;
    /**
     * Plays a number of frames, in which no lane stays empty for long, and returns the largest
     * number of draw calls in one.
     */
    attackOn: (frames: number) => Promise<number>;
    /** Number of soldiers who fight now. */
    countSoldiers: () => number;
  }
}

const [CITY, HOLDER] = [402, 2];
/** Frames between two messages with new fights. */
const NEWS = 30;
const ATTACKERS = 30;

const server = new GameServer();
const { role } = Account.get();
role.resetVars();

const frame = () => new Promise(requestAnimationFrame);

// Frames have the fixed length of an idle machine.
const tick = clock.tick.bind(clock);
clock.tick = () => tick();

// Drawing is switched off: only script is measured, and without a graphics card drawing would take
// nearly all of the time.
let draws = 0;
for (const name of ['clear', 'drawElements', 'drawArrays', 'drawElementsInstanced'] as const) {
  WebGL2RenderingContext.prototype[name] = () => {
    draws += name === 'clear' ? 0 : 1;
  };
}

window.besiege = async () => {
  // Troops have the largest size, with all nine places of a formation.
  for (const row of Object.values(StaticData.instance.formation.json)) {
    row.AtkOrder = [{ content: '1,2,3,4,5,6,7,8,9' }];
  }
  const war_status = CountryWarStateEnum.COUNTRY_WAR_FIGHT;
  server.answer(Protocol.S_2_C_NEWWORLD_COUNTRY_WAR_STATUS, { war_status });
  server.answer(Protocol.S_2_C_NEWWORLD_CITY_LIST, {
    city_num: 1,
    city_ary: [{ city_id: CITY, country_id: HOLDER, defense: 12_000, protect_time: 0 }],
  });
  UIManager.instance.show(ViewModule.NEW_WORLD_COUNTRY_WAR_VIEW, null, null, CITY, true);
  await settle();
  const player_info_ary = Array.from({ length: 2 * ATTACKERS }, (_, index) => ({
    name_len: 0,
    name: nameOf(index),
    country_id: index % 2 ? HOLDER : 1,
  }));
  server.answer(Protocol.S_2_C_NEWWORLD_CITY_PLAYER_INFO_REFRESH, {
    ...{ city_id: CITY, shu_num: ATTACKERS, wu_num: ATTACKERS, wei_num: 0 },
    ...{ country_id: HOLDER, count: player_info_ary.length, player_info_ary },
  });
  await settle();
};

let fights = 0;

window.attackOn = async (frames) => {
  let most = 0;
  for (let passed = 0; passed < frames; passed++) {
    if (passed % NEWS === 0) {
      server.answer(Protocol.S_2_C_NEWWORLD_BATTLE_RESULT, {
        battle_num: 3,
        battle_result_ary: Array.from({ length: 3 }, fightOf),
      });
    }
    draws = 0;
    await frame();
    most = Math.max(most, draws);
  }
  return most;
};

function fightOf(): NationalWarCityBattleResult {
  const number = fights++;
  const [atk_player, def_player] = [0, 1].map((side) => [
    Object.assign(new NationalWarBattlePlayerSimple(), {
      ...{ name: nameOf((2 * number + side) % (2 * ATTACKERS)), server_name: '桃园结义' },
      ...{ country_id: side ? HOLDER : 1, formation_id: 1, win_num: number % 7 },
    }),
  ]);
  const is_win = number % 2;
  return Object.assign(new NationalWarCityBattleResult(), { is_win, atk_player, def_player });
}

const nameOf = (index: number) => `第${index}路诸侯`;

window.countSoldiers = () =>
  UIManager.instance
    .getView(ViewModule.NEW_WORLD_COUNTRY_WAR_VIEW)!
    .node.getComponentsInChildren(BaseUnit)
    .filter(({ node }) => node.activeInScene && !node.parent!.find('player_name')).length;

async function settle(): Promise<void> {
  do {
    for (let passed = 0; passed < 10; passed++) await frame();
  } while (assets.isLoading || !screen.isComplete);
}
