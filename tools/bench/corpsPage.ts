// Runs on the stage for single screens: two full corps fight, and the player scrolls through all
// corps and their members.
import { GameServer } from '@test/gameServer';
import { Account } from '@/cache/account/Account';
import { CropInfo } from '@/cache/crops/CropInfo';
import { EventCenter } from '@/cache/EventCenter';
import { ReuseScrollCtl } from '@/core/common/ReuseScrollCtl';
import { CropsStateEnum } from '@/core/enum/CropsEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { ScrollView } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { CropsMemberInfo } from '@/network/protocol/ProtocolCrops';
import {
  ProtocolCorpBattleAttackerData as Fighter,
  ProtocolCorpBattle,
} from '@/network/protocol/ProtocolWorld';
import { frames, settle, stopDrawing } from './idleMachine';

declare global {
  interface Window {
    openCorpsBattle: () => Promise<void>;
    /**
     * Plays a number of frames; each second somebody leaves the field, arrives or gets inspired.
     */
    fightOn: (frames: number) => Promise<void>;
    openCorpsList: (list: 'corps' | 'members', rows: number) => Promise<void>;
    /** Jumps to other places of the list a number of times. */
    jump: (times: number) => Promise<void>;
  }
}

/**
 * OWN is also the first id in the long lists: 500 rows have the ids 7 to 506.
 */
const [OWN, FOE, XIANGYANG, BATTLE] = [7, 8, 32, 3];
const MEMBERS = 50;
/** Frames between two changes on the field, and frames of rest after a jump. */
const [CHANGE, REST] = [60, 6];

const server = new GameServer();
const { role } = Account.get();
// The reset comes before the corps is set, so that it cannot undo the next line.
role.resetVars();
Object.assign(role.crops, { cropsId: OWN, cropsState: CropsStateEnum.CROPS });

stopDrawing();

// Battle

const fighter = (side: string, index: number) =>
  Object.assign(new Fighter(), { attack_name: `${side}军勇士${index}`, attack_level: index % 9 });

// Plays the server's part in a fixed order: the battle is announced, its window opened by the same
// ids, then come its state and the fighters of both sides.
window.openCorpsBattle = async () => {
  const battle = Object.assign(new ProtocolCorpBattle(), {
    ...{ battle_id: BATTLE, hour: 20, attack_corp_id: OWN, defence_corp_id: FOE },
    ...{ attack_corp_name: '白羽兵', defence_corp_name: '虎豹骑' },
  });
  server.answer(Protocol.S_2_C_MUTIL_BATTLE_MSG, {
    ...{ world_area_id: XIANGYANG, battle_count: 1, corp_battles: [battle] },
  });
  role.corpBattle.openView(BATTLE, XIANGYANG);
  server.answer(Protocol.S_2_C_MUTIL_BATTLER_PVP_ADD_REP, {
    ...{ ret: 0, battle_id: BATTLE, buff_type: [1, 1, 0, 0], attack_lvl: 0, def_lvl: 0 },
    ...{ cool_time: 0, delta_time: 3725 },
  });
  for (const [attacker, side] of [
    [1, '白'],
    [2, '虎'],
  ] as const) {
    // All 50 fighters of a side arrive in a single message, so the field is full from the start.
    const attacker_data = Array.from({ length: MEMBERS }, (_, index) => fighter(side, index));
    server.answer(Protocol.S_2_C_MUTIL_BATTLER_PVP_ATTACKER_DATA, {
      ...{ battle_type: 2, attacker, attacker_data },
    });
  }
  await settle();
};

window.fightOn = async (count) => {
  for (let passed = 0; passed < count; passed++) {
    await frames();
    // The first change comes at once: 240 frames bring changes at 0, 60, 120 and 180.
    if (passed % CHANGE === 0) {
      // Two rounds in a row concern the same fighter, first with `op` 2 and then with 1: rounds 0
      // and 1 take fighter 0, rounds 2 and 3 fighter 1. The count starts over with each call, so
      // only a multiple of 120 frames completes the pairs.
      const round = passed / CHANGE;
      const attacker_data = fighter('虎', round >> 1);
      const op = round % 2 ? 1 : 2;
      server.answer(Protocol.S_2_C_MUTIL_BATTLER_PLAYER_CHANGE, {
        ...{ battle_type: 2, op, attacker: 2, attacker_data },
      });
    }
  }
};

// Lists

let tab = MOUDLE_TYPE.MOUDLE_CROP_WORLD;
/**
 * Goes on across calls and lists, so that measured jumps lead to other places than the unmeasured
 * ones before them.
 */
let jumps = 0;

// Remembers the tab for `jump`, which looks for its list there. The names are set before the
// window opens; the ids or the end mark are sent when it has settled, and the details last, as
// they answer what the list has asked by then.
window.openCorpsList = async (list, rows) => {
  UIManager.instance.hideAll();
  const ids = Array.from({ length: rows }, (_, index) => index + OWN);
  tab = list === 'corps' ? MOUDLE_TYPE.MOUDLE_CROP_WORLD : MOUDLE_TYPE.MOUDLE_CROP_INFO;
  role.crops.cropsIdNameAry = ids.map((id) =>
    Object.assign(new CropInfo(id), { crops_name: `第${id}军` }),
  );
  UIManager.instance.open(ViewModule.COMMON_VIEW, tab);
  await settle();
  if (list === 'corps') server.answer(Protocol.S_2_C_LOAD_ALL_CROPS_ID_NAME_END, {});
  else server.answer(Protocol.S_2_C_LOAD_ALL_CROPS_MEMBER_ID, { crops_member_id: ids });
  tellDetails();
  await settle();
};

window.jump = async (times) => {
  // Hides the global `window` inside this function. If no visible list is found, the frames still
  // pass, but nothing scrolls.
  const window = UIManager.instance.getView(ViewModule.COMMON_VIEW, tab)?.node;
  const view = window
    ?.getComponentsInChildren(ReuseScrollCtl)
    .find(({ node }) => node.activeInScene)
    ?.getComponent(ScrollView);
  // The end is fixed before the first jump, while `jumps` itself moves on: a second call with 20
  // covers 20 to 39.
  for (const end = jumps + times; jumps < end; jumps++) {
    const height = view?.content?.height ?? 0;
    // Multiples of 0.618 without their whole part spread the places widely: 0, 0.618, 0.236 and
    // 0.854 of the height. Neighbouring jumps thus share hardly any rows in a long list.
    view?.scrollToOffset({ y: ((jumps * 0.618) % 1) * height });
    await frames(REST);
    // The list gets six frames to ask for its new rows, and six more to show the answers, so a
    // jump takes both steps into the measurement.
    tellDetails();
    await frames(REST);
  }
};

/** Answers the questions of the list. */
function tellDetails(): void {
  // Takes out all waiting requests at once, so none is answered twice. Requests of other kinds are
  // dropped without an answer.
  for (const [id, values] of server.requests.splice(0)) {
    if (id === Protocol.C_2_S_LOAD_CROPS_INFO_PER_PAGE) {
      const { crops_id_list } = values as { crops_id_list: number[] };
      // The details go straight to the listeners as an event; only the end mark takes the way
      // through the server.
      EventCenter.instance.emit(EventEnum.CROPS_PAGE_INFO_UPDATE, crops_id_list.map(corpsOf));
      server.answer(Protocol.S_2_C_LOAD_CROPS_INFO_PER_PAGE_END, {});
    } else if (id === Protocol.C_2_S_LOAD_CROPS_MEMBER_INFO_PER_PAGE) {
      const { crops_member_id_list } = values as { crops_member_id_list: number[] };
      const crops_member_info_list = crops_member_id_list.map(memberOf);
      server.answer(Protocol.S_2_C_LOAD_CROPS_MEMBER_INFO_PER_PAGE, { crops_member_info_list });
    }
  }
}

/**
 * The values depend on the id alone, so a corps looks the same whenever it is asked for. Id 7 gets
 * level 49, country 2 and 7 of 50 members.
 */
const corpsOf = (id: number) =>
  Object.assign(new CropInfo(id), {
    ...{ crops_level: (id * 7) % 60, country_id: 1 + (id % 3), world_rank: id },
    ...{ current_num: id % 50, max_num: 50, crops_leader_name: `团长${id * 37}` },
  });

/**
 * Derived from the id like the corps. The log-off time is 0 for ids divisible by 3, such as 9, and
 * 1,000,069,993 for id 7.
 */
const memberOf = (acc_id: number) =>
  Object.assign(new CropsMemberInfo(), {
    ...{ acc_id, name: `团员${acc_id * 37}`, position_id: acc_id % 8, level: (acc_id * 7) % 300 },
    ...{ contribute: acc_id * 9137, rank: acc_id, province_id: 11 + (acc_id % 3) },
    ...{ area_zone_index: acc_id, last_log_off_time: acc_id % 3 && 1e9 + acc_id * 9999 },
  });
