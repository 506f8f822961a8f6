import { char, count, double, int, longlong, objects, ppclass, short } from './ProtocolBase';

// Rebuilding equipment, and attribute stones.

export class Protocol_C2S_RebuildEquipmentLoadInfo extends ppclass(
  'C_2_S_REBUILD_EQUIPMENT_LOAD_INFO',
) {}

export class Protocol_S2C_RebuildEquipmentLoadInfo extends ppclass(
  'S_2_C_REBUILD_EQUIPMENT_LOAD_INFO',
) {
  epid = longlong();
  rebuild_type = char(); // the slot's current RebuildType
  oblation_epid = longlong();
  epcritrate = double(); // proposed change of crit; -100 = none
  epbeatbackrate = double(); // proposed change of beat-back; -100 = none
  epdecinjurerate = double(); // proposed change of injury reduction; -100 = none
  rate = int();
  goldRebuildNum = int();
}

export class Protocol_C2S_RebuildEquipmentPut extends ppclass('C_2_S_REBUILD_EQUIPMENT_PUT') {
  epid = longlong();
  type = char(); // 1: the place of the item that is rebuilt
}

export class Protocol_S2C_RebuildEquipmentPutRet extends ppclass(
  'S_2_C_REBUILD_EQUIPMENT_PUT_RET',
) {
  ret = char(); // 0 success
}

export class Protocol_C2S_RebuildEquipmentUnload extends ppclass('C_2_S_REBUILD_EQUIPMENT_UNLOAD') {
  type = char(); // the place to empty: 1 of the item, 2 of what is sacrificed for it
}

export class Protocol_S2C_RebuildEquipmentUnloadRet extends ppclass(
  'S_2_C_REBUILD_EQUIPMENT_UNLOAD_RET',
) {
  ret = char(); // 0 success
}

export class Protocol_C2S_RebuildEquipmentChangeType extends ppclass(
  'C_2_S_REBUILD_EQUIPMENT_CHANGE_TYPE',
) {
  type = char();
}

export class Protocol_S2C_RebuildEquipmentChangeTypeRet extends ppclass(
  'S_2_C_REBUILD_EQUIPMENT_CHANGE_TYPE_RET',
) {
  ret = char(); // 0 success
}

export class Protocol_C2S_RebuildEquipmentRebuild extends ppclass(
  'C_2_S_REBUILD_EQUIPMENT_REBUILD',
) {
  epid = longlong();
  rebuild_type = char();
  oblation_epid = longlong();
  lockAttri1 = int();
  lockAttri2 = int();
}

export class Protocol_S2C_RebuildEquipmentRebuildRet extends ppclass(
  'S_2_C_REBUILD_EQUIPMENT_REBUILD_RET',
) {
  ret = char(); // 0 success
  epcritrate = double();
  epbeatbackrate = double();
  epdecinjurerate = double();
  lockAttri1 = int();
  lockAttri2 = int();
  goldRebuildNum = int();
}

export class Protocol_C2S_RebuildEquipmentUpdate extends ppclass(
  'C_2_S_REBUILD_EQUIPMENT_UPDATE',
) {}

export class Protocol_S2C_RebuildEquipmentUpdateRet extends ppclass(
  'S_2_C_REBUILD_EQUIPMENT_UPDATE_RET',
) {
  ret = char(); // 0 success
}

export class Protocol_C2S_RebuildEquipmentReset extends ppclass('C_2_S_REBUILD_EQUIPMENT_RESET') {}

export class Protocol_S2C_RebuildEquipmentResetRet extends ppclass(
  'S_2_C_REBUILD_EQUIPMENT_RESET_RET',
) {
  ret = char(); // 0 success
}

export class Protocol_C2S_RebuildEquipmentNormalRebuild extends ppclass(
  'C_2_S_REBUILD_EQUIPMENT_NORMAL_REBUILD',
) {
  epid = longlong();
  rebuild_type = char(); // the raised rate, an ATTACK_TYPE
  count = int(); // points added to that rate (1 or more)
}

export class Protocol_S2C_RebuildEquipmentNormalRebuildRet extends ppclass(
  'S_2_C_REBUILD_EQUIPMENT_NORMAL_REBUILD_RET',
) {
  ret = char();
  epcritresult = double();
  epbeatbackresult = double();
  epdecinjureresult = double();
}

export class Protocol_C2S_RebuildEquipmentAttStone extends ppclass(
  'C_2_S_REBUILD_EQUIPMENT_ATT_STONE',
) {
  stoneId = int(); // attribute-stone table id of the stone to inject into the slot-1 item
}

export class Protocol_S2C_RebuildEquipmentAttStone extends ppclass(
  'S_2_C_REBUILD_EQUIPMENT_ATT_STONE',
) {
  eqId = int();
  stoneId = int();
}

export class Protocol_C2S_AttStoneInfo extends ppclass('C_2_S_ATT_STONE_INFO') {
  id = int();
  num = int();
}

export class AttStone {
  ident = int();
  count = int();
}

export class Protocol_S2C_AttStoneInfo extends ppclass('S_2_C_ATT_STONE_INFO') {
  count = count(short());
  attStone = objects(AttStone); // one record per stone kind: ident, count
}

export class Protocol_C2S_AttStoneMix extends ppclass('C_2_S_ATT_STONE_MIX') {
  id = int();
  num = int();
}
