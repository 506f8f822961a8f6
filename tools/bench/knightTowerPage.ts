// Runs on the stage for single screens: all eight knights of a team ride against the boss, and
// strike again and again.

import { GameServer } from '@test/gameServer';
import { Account } from '@/cache/account/Account';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { clock } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { KnightMoveInfo } from '@/network/protocol/ProtocolKnightTower';
import { MOST_KNIGHTS, RIDE_SECONDS } from '@/rules/knightTower';
import { frames, settle } from './idleMachine';

declare global {
  interface Window {
    /** Milliseconds until the fight is shown with its pictures. */
    openTower: () => Promise<number>;
    /** Plays a number of frames, in which knights start and strike constantly. */
    rideOut: (frames: number) => Promise<void>;
  }
}

const KNIGHTS = Array.from({ length: MOST_KNIGHTS }, (_, index) => ({
  name: `骑士${index}`,
  server_id: '1',
}));
/** Frames between two rides of a knight. */
const ROUND = Math.ceil((RIDE_SECONDS + 0.5) * 60);

const server = new GameServer();
Account.get().role.resetVars();

window.openTower = async () => {
  UIManager.instance.hide(ViewModule.KNIGHT_FIGHT_VIEW);
  const start = performance.now();
  const choice = { ident: 2, count: 0, num: 3, is_re_connect: 1, chaos_level: 320 };
  server.answer(Protocol.S_2_C_KNIGHT_TOWER_TEAM_NUM, choice);
  while (!UIManager.instance.getView(ViewModule.KNIGHT_FIGHT_VIEW)) {
    await frames();
  }
  ride(KNIGHTS.map((_, index) => index));
  await settle();
  return performance.now() - start;
};

window.rideOut = async (count) => {
  for (const end = clock.frame + count; clock.frame < end; ) {
    await frames();
    const knight = (clock.frame % ROUND) / (ROUND / MOST_KNIGHTS);
    if (Number.isInteger(knight)) {
      strike(knight);
      ride([knight]);
    }
  }
};

let lost = 0;

function ride(knights: readonly number[]): void {
  const knight_move_info_ary = knights.map((index) => {
    const move = { ...KNIGHTS[index], time: 7, channel: 1 + (index % 3) };
    return Object.assign(new KnightMoveInfo(), move);
  });
  server.answer(Protocol.S_2_C_KNIGHT_TOWER_PLAYER_MOVE, { knight_move_info_ary });
}

function strike(knight: number): void {
  lost += 1_234_567;
  server.answer(Protocol.S_2_C_KNIGHT_TOWER_PLAYER_ATTACK, {
    ...KNIGHTS[knight]!,
    main_server_id: '1',
    boss_soldier_num: lost,
    report_id: '240b02030405600',
  });
}
