// Runs on the stage for single screens: shows the new world with a war in all regions.
import { GameServer } from '@test/gameServer';
import { Account } from '@/cache/account/Account';
import { KeepAlive } from '@/cache/connection/KeepAlive';
import { CountryWarStateEnum } from '@/core/enum/NewWorldEnum';
import { ViewShowType } from '@/core/enum/ViewEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { screen } from '@/engine';
import { MarchFigure } from '@/modules/new_world/map/MarchFigure';
import { Protocol } from '@/network/protocol/Protocol';
import { NationalWarPlayerMoveInfo as Move } from '@/network/protocol/ProtocolNewWorld';
import { StaticData } from '@/static_data/StaticData';
import { frames, settle, stopDrawing } from './idleMachine';

declare global {
  // The measuring script calls these through page.evaluate, so arguments and results must survive
  // serialisation. The map has to be opened before the others are of use.
  interface Window {
    /** Opens the map, and waits until everything has arrived. */
    openNewWorld: () => Promise<void>;
    /** Plays a number of frames, and returns the number of visible armies. */
    warOn: (frames: number) => Promise<number>;
    dragMap: () => Promise<void>;
    /** Delivers a number of messages within a second. */
    flood: (messages: number) => Promise<void>;
  }
}

const ARMIES = 200;
const XIANGYANG = 402;
/** Seconds of a march. */
const LONG = 600;

const server = new GameServer();
const { role } = Account.get();
role.resetVars();
role.countryId = 1;

stopDrawing();

const map = StaticData.instance.redLandMap;
const cities = [...map.cityMap.values()];
const now = () => KeepAlive.instance.serverUTCTime;

/**
 * Each road appears once for each of the three countries, side by side, so a city with four
 * neighbours adds twelve entries.
 */
const roads = cities.flatMap(({ ident: from_city_id }) =>
  map
    .getRoundCitysId(from_city_id)
    .flatMap((to_city_id) =>
      [1, 2, 3].map((country_id) => ({ from_city_id, to_city_id, country_id })),
    ),
);
/**
 * Any index works, as all values wrap around. The step of 7 changes both road and country from one
 * army to the next. Index 20 gives 21 members and an end in about 20 + 740 % 600 = 160 seconds.
 */
const move = (index: number, member_num = 1 + (index % 90)): Move =>
  Object.assign(new Move(), roads[(index * 7) % roads.length], {
    member_num,
    end_time: Math.ceil(now()) + 20 + ((index * 37) % LONG),
  });
const tellMoves = (move_info_ary: Move[]) =>
  server.answer(Protocol.S_2_C_NEWWORLD_PLAYER_MOVE_ROUTE, {
    ...{ count: move_info_ary.length, move_info_ary },
  });

window.openNewWorld = async () => {
  // Closing everything first lets the map be opened repeatedly, each time from the start.
  UIManager.instance.hideAll();
  await frames(5);
  const city_ary = cities.map(({ ident, country, defend }, index) => ({
    ...{ city_id: ident, country_id: country || 1 + (index % 3), protect_time: 0 },
    defense: index % 4 ? defend : defend / 2,
  }));
  server.answer(Protocol.S_2_C_NEWWORLD_CITY_LIST, { city_num: city_ary.length, city_ary });
  server.answer(Protocol.S_2_C_NEWWORLD_COUNTRY_WAR_STATUS, {
    war_status: CountryWarStateEnum.COUNTRY_WAR_FIGHT,
  });
  role.newWorld.myCityId = XIANGYANG;
  tellFires(0);
  // Cities and armies are told before the view is shown, so the map opens with the war already
  // under way.
  tellMoves(Array.from({ length: ARMIES }, (_, index) => move(index)));
  UIManager.instance.show(ViewModule.NEW_WORLD_VIEW, ViewShowType.REPLACE_ALL);
  await settle();
  // The first message of the day creates the bar for later ones.
  tellFall(9);
};

window.warOn = async (count) => {
  await frames(count);
  const view = UIManager.instance.getView(ViewModule.NEW_WORLD_VIEW);
  const figures = view?.node.getComponentsInChildren(MarchFigure) ?? [];
  // Figures whose node is inactive are left out; without an open view the result is 0.
  return figures.filter(({ node }) => node.active).length;
};

window.dragMap = async () => {
  // Four sweeps of 40 steps and 10 closing frames make the 200 that DRAG_FRAMES in newWorld.ts
  // divides by, so both must change together.
  for (let sweep = 0; sweep < 4; sweep++) {
    // Sweeps alternate between left and right, so the map does not run away to one side. The first
    // goes from x 640 to 160.
    const way = sweep % 2 ? 1 : -1;
    screen.input.touchStart(1, { x: 640, y: 300 });
    for (let step = 0; step < 40; step++) {
      screen.input.touchMove(1, { x: 640 + way * step * 12, y: 300 + step * 2 });
      await frames();
    }
    screen.input.touchEnd(1, { x: 640 + way * 480, y: 380 });
    await frames(10);
  }
};

/** Sets every third city on fire, in turn. */
function tellFires(round: number): void {
  // Names all cities each time, so that old fires go out as new ones start: round 0 has attackers
  // at cities 0, 3 and 6, round 1 at 2, 5 and 8.
  const city_status_ary = cities.map(({ ident }, index) => ({
    ...{ city_id: ident, atk_num: (index + round) % 3 ? 0 : 4, def_num: 3, country_id: 1 },
    ...{ shu_integral: 0, wei_integral: 0, wu_integral: 0 },
  }));
  server.answer(Protocol.S_2_C_NEWWORLD_CITY_STATUS_REFRESH, {
    ...{ num: city_status_ary.length, city_status_ary },
  });
}

function tellFall(index: number): void {
  const { ident, defend } = cities[index % cities.length];
  server.answer(Protocol.S_2_C_NEWWORLD_ATTACK_CITY_SUC, {
    ...{ cityId: ident, countryId: 1 + (index % 3), cityDef: defend, protectTime: 0 },
    ...{ shuScore: index, weiScore: index, wuScore: index },
  });
}

window.flood = async (messages) => {
  // Rounded up, and the last batch is a full one: 1000 messages become 59 batches of 17, thus
  // 1003.
  const each = Math.ceil(messages / 60);
  for (let told = 0; told < messages; told += each) {
    for (let index = told; index < told + each; index++) tellSomething(index);
    await frames();
  }
};

function tellSomething(index: number): void {
  const { ident, defend } = cities[index % cities.length];
  // Of fifty messages in a row, 30 change a defence, 15 move an army, one reports a fall and four
  // move the fires.
  const kind = index % 10;
  if (kind < 6) {
    const city_def_ary = [{ city_id: ident, def_val: (defend * (index % 100)) / 100 }];
    server.answer(Protocol.S_2_C_NEWWORLD_CITY_DEFENCE_REFRESH, { num: 1, city_def_ary });
  } else if (kind < 9) {
    // Multiples of four send an army without members, which the default of move() cannot produce:
    // index 27 has 5, index 28 has 0.
    tellMoves([move(index, index % 4 ? 5 : 0)]);
  } else if (index % 50 === 9) {
    tellFall(index);
  } else {
    tellFires(index);
  }
}
