/*
 * Runs the battles between corps from the player's side: declaring them, signing up or
 * withdrawing, and fighting them when they fall due. Requests name a battle by area and minute,
 * and a lookup narrows this to sieges that concern the player's own corps. Joining and quitting
 * first yield a result number for the client, and only a success is passed on to the other
 * members. A siege whose id is above 0 counts as begun, and its list of fighters can no longer be
 * changed here. Logins and keep-alive messages drive the rest, declaring new battles and settling
 * due ones.
 */
import { BattleResultEnum, OPERATION_TYPE } from '@/core/enum/BattleEnum';
import { CropsPositionEnum as Post, CropsRightEnum as Right } from '@/core/enum/CropsEnum';
import { CDTimeEnum } from '@/core/enum/GameEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { MAIL_SHOW_TYPE } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { link } from '../area/raidLetters';
import { feature } from '../feature';
import { endOf, now, secondsUntil } from '../time';
import { worldOf } from '../world/world';
import { CorpsOffice } from './CorpsOffice';
import { warOf } from './CorpsWar';
import { battlesFor, conclude, tellBattles } from './corpsNews';
import { MUSTERS } from './corpsTexts';
import { memberInfo } from './memberInfo';
import type { Siege } from './Siege';

const { SUCCESS, FAILED } = ServerRetEnum;

/** Results of signing up and of withdrawing; the client's texts go by these numbers. */
const JOIN = {
  ...{ done: 0, outside: 2, unknown: 3, begun: 4 },
  ...{ level: 5, post: 6, signed: 7, full: 8, busy: 9 },
};
/**
 * Neither this table nor JOIN uses 1, because the request handler sends that number itself when a
 * player tries to join during the cool-down.
 */
const QUIT = { done: 0, unsigned: 2, unknown: 3, begun: 4, outside: 5 };
/** Seconds until a player who has withdrawn may sign up again. */
const SIGN_UP_COOLDOWN = 1200;
/** Largest level that fits into the message's byte. */
const MAX_LEVEL = 255;

/** Place and time by which the client names a battle. */
interface Appointment {
  readonly world_area_id: number;
  /**
   * Together with the area this is enough to find a battle; the hour in a request is only echoed
   * in the replies.
   */
  readonly minute: number;
}

/** Battles of corps for places of the world: declaration, sign-up and result. */
export default feature((player, service) => {
  const { on, send, atLogin, lords, battlefield } = service;
  const { countdowns } = player;
  const office = new CorpsOffice(player, service);
  // Looked up at each use, so that it goes by the lords the service returns at that moment.
  const war = () => warOf(lords());

  const announce = (siege: Siege) => {
    tellBattles(siege, lords(), office);
    // A siege may lack a defender, hence the optional access below. Letters go only to members
    // whom the office does not consider idle.
    for (const corps of [siege.attacker, siege.defender]) {
      for (const { player: member } of corps?.members ?? []) {
        if (corps && !office.isIdle(member)) {
          office.write(corps, member, MUSTERS, { area: siege.area.row.name });
        }
      }
    }
  };

  /** Keeps new battles coming for a corps with a player in it, and returns them. */
  const declareBattles = () => {
    const { corps } = player;
    // A player without a corps declares nothing and gets an empty list, which callers can loop
    // over without a check.
    const sieges = corps ? war().declareBattles(corps) : [];
    for (const siege of sieges) announce(siege);
    return sieges;
  };

  atLogin(() => {
    // Areas of freshly declared battles have just been handled by announce, so the loop below
    // leaves them out. The set of areas also merges several sieges for one place into a single
    // message.
    const told = new Set(declareBattles().map(({ area }) => area));
    for (const area of new Set(war().sieges.map((siege) => siege.area))) {
      if (!told.has(area)) send(Protocol.S_2_C_MUTIL_BATTLE_MSG, battlesFor(area, lords()));
    }
  });

  on(Protocol.C_2_S_REQUEST_MUTI_BATTLE_PVP, ({ world_area_id }) => {
    const { corps, member } = office;
    const area = worldOf(lords()).find(({ row }) => row.ident === world_area_id);
    // Posts compare as numbers, and a lower number is a higher post: this admits the deputy leader
    // and whoever ranks above him.
    const isLeader = member !== undefined && member.post <= Post.DEPUTY_LEADER;
    const isAllowed = corps && area && isLeader && war().mayDeclare(corps, area);
    // The verdict goes out before the declaration, so the client has its answer before any news of
    // the battle arrives.
    send(Protocol.S_2_C_MUTI_BATTLE_APPLY_RES, { failed_type: isAllowed ? SUCCESS : FAILED });
    if (isAllowed) announce(war().declare(corps, area));
  });

  // Sign-ups

  const find = ({ world_area_id, minute }: Appointment) => {
    const siege = war().find(world_area_id, minute);
    // A battle between other corps is treated like one that does not exist, so callers need only
    // one test.
    return siege?.concerns(player.corps) ? siege : undefined;
  };
  const signed = (siege: Siege | undefined) =>
    siege && player.corps ? siege.signedOf(player.corps) : [];

  on(Protocol.C_2_S_LOAD_ALL_MEMBER_INFO_FROM_MUTI_BATTLE, (request) => {
    const { world_area_id, hour, minute } = request;
    send(Protocol.S_2_C_LOAD_MEMBER_INFO_FROM_MUTI_BATTLE, {
      ...{ packet_num: 0, world_area_id, hour, minute },
      player_info: signed(find(request)).map(({ id: acc_id, name, level }) => {
        // The post comes from the corps and not from the sign-up list; a player the corps does not
        // find is shown with PU_TONG.
        const position_id = player.corps?.find(acc_id)?.post ?? Post.PU_TONG;
        return { acc_id, name, position_id, level: Math.min(level, MAX_LEVEL) };
      }),
    });
  });

  on(Protocol.C_2_S_LOAD_SINGLE_MEMBER_FROM_MUTI_BATTLE, ({ acc_id }) => {
    const { corps } = office;
    const member = corps?.find(acc_id);
    if (!corps || !member) return;
    // This message names two of the fields differently, so they are taken out and sent as grade
    // and last_logoff_time; the others pass through unchanged.
    const {
      level: grade,
      last_log_off_time: last_logoff_time,
      ...info
    } = memberInfo(corps, member, office);
    send(Protocol.S_2_C_LOAD_SINGLE_MEMBER_FROM_MUTI_BATTLE, {
      current_server_second: now(),
      member: { ...info, grade, last_logoff_time },
    });
  });

  const tellSigned = (siege: Siege | undefined) => {
    const isSigned = signed(siege).includes(player);
    // An area id of 0 tells the client that the player is not signed up, or that no such battle
    // concerns his corps.
    const world_area_id = siege && isSigned ? siege.area.row.ident : 0;
    send(Protocol.S_2_C_HAS_APPLYED_MUTI_BATTLE, { world_area_id });
  };
  on(Protocol.C_2_S_HAS_JOINED_MUTI_BATTLE, (request) => tellSigned(find(request)));

  const join = (siege: Siege | undefined): number => {
    const { corps, member } = office;
    // The order of the checks decides which reason the player sees. Having signed is tested before
    // the level and post limits, so someone already on the list gets 7 even if the limits have
    // since been raised above him.
    if (!corps || !member) return JOIN.outside;
    if (!siege) return JOIN.unknown;
    if (siege.id > 0) return JOIN.begun;
    if (siege.signedOf(corps).includes(player)) return JOIN.signed;
    if (player.level < corps.musterLimit.level) return JOIN.level;
    if (member.post > corps.musterLimit.post) return JOIN.post;
    if (siege.isFull(corps)) return JOIN.full;
    // Battles clash when both minute and autumn agree. The siege in question cannot match itself
    // here, because a player signed up for it has already been turned back above.
    const isElsewhere = (one: Siege) =>
      one.minute === siege.minute &&
      one.autumn === siege.autumn &&
      one.signedOf(corps).includes(player);
    if (war().sieges.some(isElsewhere)) return JOIN.busy;
    siege.sign(corps, player);
    return JOIN.done;
  };

  const quit = (siege: Siege | undefined): number => {
    const { corps } = office;
    if (!corps) return QUIT.outside;
    if (!siege) return QUIT.unknown;
    if (siege.id > 0) return QUIT.begun;
    if (!siege.signedOf(corps).includes(player)) return QUIT.unsigned;
    siege.strike(corps, player);
    // Only a player's own withdrawal starts this wait; an officer's removal strikes the name
    // without it.
    countdowns.set(CDTimeEnum.AUTO_JOIN_MUTI_BATTLE_CD_TIME, endOf(SIGN_UP_COOLDOWN));
    return QUIT.done;
  };

  on(Protocol.C_2_S_REQUEST_JOIN_OR_QUIT_MUTI_BATTLE, (request) => {
    const { op_type, world_area_id, hour, minute } = request;
    const siege = find(request);
    const isJoin = op_type === OPERATION_TYPE.JOIN;
    const rest = secondsUntil(countdowns.get(CDTimeEnum.AUTO_JOIN_MUTI_BATTLE_CD_TIME));
    // The wait blocks joining but not quitting. After withdrawing, a player who tries again 300
    // seconds later still has about 900 of the 1200 left and gets 1, without join being called.
    const ret = isJoin ? (rest > 0 ? 1 : join(siege)) : quit(siege);
    send(Protocol.S_2_C_HANDLE_JOIN_OR_QUIT_RES, { op_type, ret });
    // Failures end with the reply above. From here on the list has changed, and the corps members
    // have to hear of it.
    if (ret !== 0 || !siege || !player.corps) return;
    const place = { world_area_id, hour, minute, acc_id: player.id };
    if (isJoin) {
      const { name } = player;
      const position_id = office.member?.post ?? Post.PU_TONG;
      office.tellMembers(player.corps, (tell) =>
        tell(Protocol.S_2_C_ADD_MEMBER_MUTI_BATTLE, { ...place, name, position_id }),
      );
      return;
    }
    const cd_time = secondsUntil(countdowns.get(CDTimeEnum.AUTO_JOIN_MUTI_BATTLE_CD_TIME));
    send(Protocol.S_2_C_GET_CD_TIME, { world_area_id, cd_time });
    office.tellMembers(player.corps, (tell) => tell(Protocol.S_2_C_DEL_MEMBER_MUTI_BATTLE, place));
  });

  on(Protocol.C_2_S_REMOVE_MEMBER_FROM_MUTI_BATTLE, (request) => {
    const { acc_id, world_area_id, hour, minute } = request;
    const corps = office.corpsFor(Right.RIGHT_REMOVE_APPLYMEMBER);
    const siege = find(request);
    // Searching the sign-up list rather than the corps means that only someone who has signed up
    // can be struck off.
    const member = signed(siege).find(({ id }) => id === acc_id);
    if (!corps || !siege || !member) return;
    if (siege.id > 0) {
      // Borrows the answer to a withdrawal, so the officer's client gets the same number, 4, as a
      // member who quits too late.
      const refusal = { op_type: OPERATION_TYPE.QUIT, ret: QUIT.begun };
      send(Protocol.S_2_C_HANDLE_JOIN_OR_QUIT_RES, refusal);
      return;
    }
    siege.strike(corps, member);
    const place = { acc_id, world_area_id, hour, minute };
    office.tellMembers(corps, (tell) => tell(Protocol.S_2_C_DEL_MEMBER_MUTI_BATTLE, place));
  });

  on(Protocol.C_2_S_GET_MUTI_BATTLE_LIMIT, () => {
    const { level, post } = player.corps?.musterLimit ?? { level: 0, post: Post.PU_TONG };
    send(Protocol.S_2_C_GET_MUTI_BATTLE_LIMIT, { level, position_id: post });
  });
  on(Protocol.C_2_S_SET_MUTI_BATTLE_LIMIT, ({ level, position_id: post }) => {
    const corps = office.corpsFor(Right.RIGHT_LIMIT_WARAPPLY);
    // A numeric enum also has its values as keys, so this test accepts the number of an existing
    // post and drops the request for an unknown one.
    if (corps && post in Post) corps.musterLimit = { level, post };
  });

  // End of autumn

  on(Protocol.C_2_S_KEEP_ALIVE, () => {
    // Due battles are taken out first, and new ones are declared only on a beat that has none to
    // settle.
    const due = war().takeDue();
    if (due.length === 0) declareBattles();
    for (const siege of due) {
      // The fight has to come before the conclusion, which needs its result and the report's id
      // for the link in the letters.
      const { result, reportId } = siege.fight(battlefield);
      const report = link(MAIL_SHOW_TYPE.CORPS_REPORT, reportId, '观看此战');
      conclude(siege, { isTaken: result === BattleResultEnum.WIN, report }, lords(), office);
    }
  });
});
