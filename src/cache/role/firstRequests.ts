/*
 * Sends a burst of load requests over one connection, back to back, with no wait for an answer in
 * between. Requests without fields go in batches through a local helper, which sends its arguments
 * from left to right. Those with a body are sent directly between the batches. The order of
 * statements and arguments is therefore the order of sending, and sorting or merging the lists
 * would change it.
 */
import type { Campaign } from '@/cache/campaign/Campaign';
import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { Connection } from '@/network/Connection';
import { Protocol, type RequestId } from '@/network/protocol/Protocol';

/**
 * Ids of requests whose body has no fields. `ask` passes the id alone, so a request that needs
 * data has to be sent by itself.
 */
type PlainRequest = RequestId<Record<never, never>>;

/** Asks for all that the features know of the player, in the order that the server expects. */
export function sendFirstRequests(campaign: Campaign): void {
  const connection = Connection.get();
  const ask = (...requests: PlainRequest[]) => {
    for (const request of requests) {
      connection.send(request);
    }
  };
  connection.send(Protocol.C_2_S_H5_TUTOR_INFO, { key: '' });
  campaign.requestInstancePassedNpc(1);
  ask(
    Protocol.C_2_S_FORMATION_INFO,
    Protocol.C_2_S_EQUIPMENT_LOADALL,
    Protocol.C_2_S_ALLGENERAL_INFO,
    Protocol.C_2_S_LOAD_RESOURCE_WAREHOUSE,
    Protocol.C_2_S_SHOW_JADES_NUM,
    Protocol.C_2_S_LOAD_REWARD_RESOURCE_INFO,
    Protocol.C_2_S_LOAD_COLLECTION_INFO,
    Protocol.C_2_S_MASTER_LOAD_EXP,
    Protocol.C_2_S_GETRECRUIT_GENERAL_IDS,
    Protocol.C_2_S_CONFIDANT_INFO,
    Protocol.C_2_S_LOAD_ALL_BOSOM_FRIEND_BATTLE,
    Protocol.C_2_S_EXCLUSIVE_WEAPON_LIST,
    Protocol.C_2_S_GENERAL_EXTRA_ELITE_FORCE_POS_LIST,
    Protocol.C_2_S_MASTER_LOAD_HEAD_PORTRAIT,
    Protocol.C_2_S_SEVEN_TASK_INFO,
  );
  connection.send(Protocol.C_2_S_SEA_TRADE_LOAD_SELF_INFO, { portId: 0 });
  ask(
    Protocol.C_2_S_NEWWORLD_GETSTATUS,
    Protocol.C_2_S_LOAD_MARKET_INFO,
    Protocol.C_2_S_DRAFT_INFO,
    Protocol.C_2_S_NEWWORLD_LEGION_DETAILINFO,
  );
  connection.send(Protocol.C_2_S_NEWWORLD_LEGION_RANK, { pos: 0 });
  ask(
    Protocol.C_2_S_TECHNOLOGY_LOAD,
    Protocol.C_2_S_GENERAL_EXTRA_ELITE_FORCE_SOLDIER_LIST,
    Protocol.C_2_S_BATTLE_PROTECT_INFO,
    Protocol.C_2_S_GENERAL_EXTRA_APPOINTMENT_STAGE_ENTRY,
    Protocol.C_2_S_VITALITY_LOAD,
    Protocol.C_2_S_MAIL_INFO,
    Protocol.C_2_S_LOAD_FESTIVAL_INFO,
    Protocol.C_2_S_LOAD_TRIALS_TOWER_INFO,
    Protocol.C_2_S_GENERAL_SCHOOL_CHILDREN_INFO,
    Protocol.C_2_S_GENERAL_SOUL_INFO,
    Protocol.C_2_S_MEDAL_INFO,
    Protocol.C_2_S_CITY_SKIN_INFO,
    Protocol.C_2_S_HORSE_INFO,
    Protocol.C_2_S_SUPREMACY_LIST_INFO,
  );
  // Both requests have the same id and differ in the activity alone. Their order matters to
  // SevenStarBox, which counts on the server to draw from the activity it was asked about last:
  // after this loop that is SEVENSTAR_SPIN.
  for (const activityType of [ACTIVITY_TYPE.SEVENSTAR_BOX, ACTIVITY_TYPE.SEVENSTAR_SPIN]) {
    connection.send(Protocol.C_2_S_ACTIVITY_ROTARY_DRAW_LOAD, { activityType });
  }
  ask(
    Protocol.C_2_S_SHOW_DAILY_INFO,
    Protocol.C_2_S_PATROL_INFO,
    Protocol.C_2_S_PLAY_JAR_INFO,
    Protocol.C_2_S_LOAD_WORKSHOP,
    Protocol.C_2_S_MILITARY_BOOK_INFO,
  );
}
