/*
 * Declares the messages of the patrol: loading its state, refreshing it, confirming a punishment
 * option, and meeting NPCs. Requests carry C_2_S in their message name and server messages S_2_C.
 * NPCs arrive either as a counted list or one at a time, and the choice made for one travels as
 * npcId with selectId.
 */
import { count, int, object, objects, ppclass } from './ProtocolBase';

// Patrols through the city.

export class Protocol_C2S_PatrolInfo extends ppclass('C_2_S_PATROL_INFO') {}

export class Protocol_S2C_PatrolInfo extends ppclass('S_2_C_PATROL_INFO') {
  quality = int();
  refreshCount = int();
  atkCount = int();
}

export class Protocol_C2S_PatrolRefresh extends ppclass('C_2_S_PATROL_REFRESH') {}

export class Protocol_S2C_PatrolRefresh extends ppclass('S_2_C_PATROL_REFRESH') {
  quality = int();
  refresCount = int();
}

export class Protocol_C2S_PatrolOK extends ppclass('C_2_S_PATROL_OK') {
  index = int(); // the punishment option, 0 to 2 (the patrol model's chooseIndex)
}

export class Protocol_S2C_Patrol_Ack extends ppclass('S_2_C_PATROL_ACK') {
  quality = int();
  atkCount = int();
  index = int(); // the punishment option, 0 to 2 (the patrol model's chooseIndex)
}

export class PatrolReward {
  costType = int();
  value = int();
}

export class Protocol_S2C_PatrolReward extends ppclass('S_2_C_PATROL_REWARD') {
  count = count(int());
  rewards = objects(PatrolReward);
}

/**
 * Shared by the NPC list and the single-NPC message, so a changed field alters both layouts.
 */
export class PatrolNpcInfo {
  ident = int();
  eventId = int();
  index = int();
}

export class Protocol_S2C_PatrolNpcInfo extends ppclass('S_2_C_PATROL_NPC_INFO') {
  count = count(int());
  npcInfos = objects(PatrolNpcInfo);
}

export class Protocol_S2C_PatrolNpcAdd extends ppclass('S_2_C_PATROL_NPC_ADD') {
  /**
   * Uses object, not objects: exactly one NPC, hence no count field before it.
   */
  npcInfo = object(PatrolNpcInfo);
}

export class Protocol_C2S_PatrolNpcReward extends ppclass('C_2_S_PATROL_NPC_REWARD') {
  npcId = int();
  selectId = int();
}

export class Protocol_S2C_PatrolNpcChoose extends ppclass('S_2_C_PATROL_NPC_CHOOSE') {
  npcId = int();
  selectId = int();
}
