/*
 * Defines the layouts of the messages that put stamps on equipment, take them off, mix, decompose,
 * upgrade, degrade and combine them, and those for casting and the caravan. Message classes bind
 * their fields to a message name through ppclass; an empty body means that the request sends no
 * fields. EtchedInfo has no message name, because it only travels inside the mix and caravan
 * results. The two bulk loads carry counted text instead of typed records.
 */
import { count, int, object, objects, ppclass, short, text, uint } from './ProtocolBase';

// The etched house: stamps on equipment.

export class Protocol_C2S_EtchedHouseInfo extends ppclass('C_2_S_ETCHED_HOUSE_INFO') {}

export class Protocol_C2S_EtchedHouseBrand extends ppclass('C_2_S_ETCHED_HOUSE_BRAND') {
  epId = int();
  etchedType = int();
  level = int();
}

export class Packet_S2C_EtchedHouseBrand extends ppclass('S_2_C_ETCHED_HOUSE_BRAND') {
  epId = int();
  etchedType = int();
  level = int();
}

export class Protocol_C2S_EtchedHouseUnBrand extends ppclass('C_2_S_ETCHED_HOUSE_UNBRAND') {
  epId = int();
  etchedType = int();
}

export class Packet_S2C_EtchedHouseUnBrand extends ppclass('S_2_C_ETCHED_HOUSE_UNBRAND') {
  epId = int();
  etchedType = int();
}

export class Protocol_C2S_EtchedHouseLoadAllEquipEtched extends ppclass(
  'C_2_S_ETCHED_HOUSE_LOAD_ALL_EQUIP_ETCHED',
) {}

export class Protocol_S2C_EtchedHouseLoadAllEquipEtched extends ppclass(
  'S_2_C_ETCHED_HOUSE_LOAD_ALL_EQUIP_ETCHED',
) {
  packetNum = int();
  /**
   * len is the count for the text in data and is declared ahead of it. As a signed short it can't
   * go beyond 32767. What the text contains is not described by this layout.
   */
  len = count(short());
  data = text();
}

export class Protocol_C2S_EtchedHouseMix extends ppclass('C_2_S_ETCHED_HOUSE_MIX') {
  etchedType = int();
  level = int();
}

export class EtchedInfo {
  type = int();
  level = int();
  num = int();
}

export class Packet_S2C_EtchedHouseMix extends ppclass('S_2_C_ETCHED_HOUSE_MIX') {
  /**
   * Inside the initialiser, count still means the imported function, because a class field is not
   * in scope as a bare name.
   */
  count = count(int());
  etchedInfo = objects(EtchedInfo);
}

export class Protocol_C2S_EtchedHouseDecompose extends ppclass('C_2_S_ETCHED_HOUSE_DECOMPOSE') {
  etchedType = int();
  level = int();
}

export class Protocol_C2S_EtchedHouseStampUpgrade extends ppclass(
  'C_2_S_ETCHED_HOUSE_STAMP_UPGRADE',
) {
  epId = int(); // the item that carries the stamp; 0 for the bag
  etched_type = int();
  id = int();
}

export class Packet_S2C_EtchedHouseStampUpgrade extends ppclass(
  'S_2_C_ETCHED_HOUSE_STAMP_UPGRADE',
) {
  epId = int();
  etched_type = int();
  new_id = int();
}

export class Protocol_C2S_EtchedHouseStampDegrade extends ppclass(
  'C_2_S_ETCHED_HOUSE_STAMP_DEGRADE',
) {
  etched_type = int();
  id = int();
}

/**
 * The answer has no etched_type although the request sends one, so a handler that needs the type
 * can't take it from here.
 */
export class Packet_S2C_EtchedHouseStampDegrade extends ppclass(
  'S_2_C_ETCHED_HOUSE_STAMP_DEGRADE',
) {
  epId = int();
  new_id = int();
  add_num = int();
}

export class Protocol_C2S_EtchedHouseAutoUpgrade extends ppclass(
  'C_2_S_ETCHED_HOUSE_AUTO_UPGRADE',
) {
  quality = int(); // the stamps' quality, an ETCH_QUALITY value
}

/**
 * Repeats the quality and nothing else: the ids of the upgraded stamps are not in this packet.
 */
export class Packet_S2C_EtchedHouseAutoUpgrade extends ppclass('S_2_C_ETCHED_HOUSE_AUTO_UPGRADE') {
  quality = int();
}

export class Protocol_C2S_EtchedHouseStampCombine extends ppclass(
  'C_2_S_ETCHED_HOUSE_STAMP_COMBINE',
) {
  etchedType = int();
  quality = int();
  id = int();
}

export class Packet_S2C_EtchedHouseStampCombine extends ppclass(
  'S_2_C_ETCHED_HOUSE_STAMP_COMBINE',
) {
  etched_type = int();
  quality = int();
  new_id = int();
}

export class Protocol_C2S_EtchedHouseCasting extends ppclass('C_2_S_ETCHED_HOUSE_CASTING') {
  srcEqid = int();
  materialId1 = int();
  materialId2 = int();
}

export class Packet_S2C_EtchedHouseCasting extends ppclass('S_2_C_ETCHED_HOUSE_CASTING') {
  srcEqid = int();
  materialId1 = int();
  materialId2 = int();
  /**
   * Unsigned here, while the stamp messages above use int for epId; the two readings agree up to
   * 2147483647.
   */
  epId = uint();
  epTemplateId = uint();
  epLevel = short();
}

export class Protocol_C2S_EtchedHouseCaravanDispathcInfo extends ppclass(
  'C_2_S_ETCHED_HOUSE_CARAVAN_DISPATCH_INFO',
) {}

export class Protocol_C2S_EtchedHouseCaravanInfoRefresh extends ppclass(
  'C_2_S_ETCHED_HOUSE_CARAVAN_REFRESH',
) {}

export class Packet_S2C_EtchedHouseCaravanInfo extends ppclass('S_2_C_ETCHED_HOUSE_CARAVAN_INFO') {
  /**
   * Test single bits, not the whole number: 5 is binary 101, so businessmen 0 and 2 are present
   * and businessman 1 is not.
   */
  caravanInfo = int(); // bit i set: businessman i is present
  refreshNum = int(); // refreshes made so far; 0: the next one is free
  dispatchNum = int();
  buyNum = int();
}

export class Protocol_C2S_EtchedHouseCaravanDispatch extends ppclass(
  'C_2_S_ETCHED_HOUSE_CARAVAN_DISPATCH',
) {}

export class Packet_S2C_EtchedHouseCaravanDispatch extends ppclass(
  'S_2_C_ETCHED_HOUSE_CARAVAN_DISPATCH',
) {
  etchedInfo = object(EtchedInfo);
}

export class Packet_C2S_EtchedHouseCaravanDispatchBuy extends ppclass(
  'C_2_S_ETCHED_HOUSE_CARAVAN_DISPATCH_BUY',
) {}

export class Protocol_C2S_LoadResourceWareHouse extends ppclass('C_2_S_LOAD_RESOURCE_WAREHOUSE') {}

export class Packet_S2C_LoadResourceWareHouse extends ppclass('S_2_C_LOAD_RESOURCE_WAREHOUSE') {
  len = count(short());
  data = text();
}
