import { count, int, object, objects, ppclass, short, uint, ushort } from './ProtocolBase';
import { GeneralInfo } from './ProtocolGeneral';

// The appointment stage, which hands powers down to generals.

export class Protocol_C2S_GeneralAppointmentStage extends ppclass(
  'C_2_S_GENERAL_EXTRA_APPOINTMENT_STAGE_ENTRY',
) {}

export class ProtocolBaseGeneralCell {
  pos = uint();
  general_id = uint();
}

export class ProtocolInheritGeneralCell {
  type = uint(); // post type: 1 is a main-general post
  pos = uint(); // post index within its type, from 0
  general_id = uint(); // general seated on the post; 0 when the post is empty
  cd_time = uint();
  old_general_id = uint();
  old_level = uint();
}

export class Protocol_S2C_GeneralAppointmentStage extends ppclass(
  'S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_ENTRY',
) {
  /** Fixed number of records for the base generals. */
  static readonly MAX_GENERAL_APPOINT = 5;

  quality = uint();
  level = uint();
  reincarnation_times = uint();
  tavern_soldiers = uint();
  leader = ushort();
  attack = ushort();
  mental = ushort();
  pur_gen_num = uint(); // number of purple generals counted for the stage level
  stage_lvl = int(); // current stage level (maximum 10)
  navl_lvl = uint();
  base_general_num = short();
  base_general_cell = objects(
    ProtocolBaseGeneralCell,
    Protocol_S2C_GeneralAppointmentStage.MAX_GENERAL_APPOINT,
  );
  inherit_cell_num = count(short());
  inherit_cell = objects(ProtocolInheritGeneralCell);
}

export class Protocol_C2S_GeneralAppointStageUp extends ppclass(
  'C_2_S_GENERAL_EXTRA_APPOINTMENT_STAGE_UP',
) {
  type = int();
  pos = int(); // the post, counted from 0
  general_id = int();
}

export class Protocol_S2C_GeneralAppointStageUp extends ppclass(
  'S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_UP',
) {
  inherit_cell = object(ProtocolInheritGeneralCell);
  general_info = object(GeneralInfo);
}

export class Protocol_C2S_GeneralAppointStageDown extends ppclass(
  'C_2_S_GENERAL_EXTRA_APPOINTMENT_STAGE_DOWN',
) {
  type = int();
  pos = int(); // the post, counted from 0
}

export class Protocol_S2C_GeneralAppointStageDown extends ppclass(
  'S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_DOWN',
) {
  pos_type = int();
  pos = int();
  cd_time = int();
  old_general_id = int();
  general_info = object(GeneralInfo);
}

export class Protocol_C2S_GeneralAppointStageUpgrade extends ppclass(
  'C_2_S_GENERAL_EXTRA_APPOINTMENT_STAGE_UPGRADE',
) {}

export class Protocol_S2C_GeneralAppointStageUpgrade extends ppclass(
  'S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_UPGRADE',
) {
  level = int();
  ret = int(); // a GeneralAppointStageEnum; ITEM_NOT_ENOUGH: materials short
}

export class Protocol_C2S_GeneralAppointStageCd extends ppclass(
  'C_2_S_GENERAL_EXTRA_APPOINTMENT_STAGE_CD',
) {
  pos_type = int();
  pos = int(); // the post, counted from 0
}

export class Protocol_S2C_GeneralAppointStageCd extends ppclass(
  'S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_CD',
) {
  pos_type = int();
  pos = int(); // the post, counted from 0
  cd_time = int();
}
