import { limits } from '@/config/settings';
import { Connection } from '@/network/Connection';
import { Anchor, type DataBuffer } from '@/network/DataBuffer';
import { OfficerInfo } from '@/network/protocol/ProtocolNation';
import { NationOfficerData } from '@/static_data/NationOfficerData';

const RECORD_BYTES = 14 + limits.MAX_ACCOUNT_NAME_LEN;

/**
 * Reads the officials of a message that gives only the offset of its end, counted from its first
 * byte. An incomplete last record is left out.
 */
export function readOfficials(pp: DataBuffer): NationOfficerData[] {
  const end = pp.readUShort();
  if (end < pp.readPos + pp.readAvailable) {
    pp.seekWrite(end, Anchor.BEGIN);
  }
  const officials: NationOfficerData[] = [];
  while (pp.readAvailable >= RECORD_BYTES) {
    const { playerName, officer, feat, rank } = Connection.get().parsePacket(OfficerInfo, pp);
    const official = new NationOfficerData();
    Object.assign(official, { name: playerName, officeId: officer, achievement: feat, rank });
    officials.push(official);
  }
  return officials;
}
