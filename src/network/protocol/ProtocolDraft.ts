/*
 * Describes the messages for asking the free draft count, drafting a number of soldiers and using
 * a free draft. DraftFree returns free_num again beside its result, so the count can be refreshed
 * without another DraftInfo.
 */
import { char, int, ppclass } from './ProtocolBase';

// Drafting soldiers.

export class Protocol_C2S_DraftInfo extends ppclass('C_2_S_DRAFT_INFO') {}

export class Protocol_S2C_DraftInfo extends ppclass('S_2_C_DRAFT_INFO') {
  free_num = char();
}

export class Protocol_C2S_DraftSoldier extends ppclass('C_2_S_DRAFT_SOLDIER') {
  num = int();
}

export class Protocol_S2C_DraftSoldier extends ppclass('S_2_C_DRAFT_SOLDIER') {
  result = char(); // 0 success
  num = int();
}

export class Protocol_C2S_DraftFree extends ppclass('C_2_S_DRAFT_FREE') {}

export class Protocol_S2C_DraftFree extends ppclass('S_2_C_DRAFT_FREE') {
  result = char(); // 0 success
  free_num = char();
}
