/*
 * Declares two server messages about peers, where the length of a text sits in the count field
 * just above it.
 */
import { limits } from '@/config/settings';
import { char, count, ppclass, short, text } from './ProtocolBase';

// The servers that play together, and where their battle reports are kept.

export class Protocol_S2C_PeerState extends ppclass('S_2_C_PEER_STATE') {
  msg_type = char();
  id_len = count(short());
  id = text(limits.MAX_PEER_ID_LEN);
  name_len = count(short());
  name = text(limits.MAX_PEER_NAME_LEN);
  report_address_len = count(short());
  report_address = text(limits.MAX_REPORT_ADDRESS_LEN);
}

export class Protocol_S2C_PeerLocalServerId extends ppclass('S_2_C_PEER_LOCAL_SERVERID') {
  id_len = count(short());
  /**
   * Unlike the id in the peer state message, the three texts of this message are declared without
   * a maximum length.
   */
  id = text();
  name_len = count(short());
  name = text();
  peer_name_len = count(short());
  peer_name = text();
}
