/*
 * Lays out the messages that load technologies as a counted list, change the level of one, and
 * level up the navy.
 */
import { count, int, objects, ppclass, short } from './ProtocolBase';

// Technology.

export class Protocol_C2S_TechnologyLoad extends ppclass('C_2_S_TECHNOLOGY_LOAD') {}

export class TechnologyInfo {
  id = int();
  level = short();
}

export class Protocol_S2C_TechnologyLoad extends ppclass('S_2_C_TECHNOLOGY_LOAD') {
  /**
   * The count being called is the imported helper, not this field, and it sizes techs below.
   */
  count = count(short());
  techs = objects(TechnologyInfo);
}

export class Protocol_C2S_TechnologyIntersify extends ppclass('C_2_S_TECHNOLOGY_INTERSIFY') {
  id = int();
  level = short();
}

export class Protocol_S2C_TechnologyIntersify extends ppclass('S_2_C_TECHNOLOGY_INTERSIFY') {
  id = int();
  level = short();
  tech_time = int();
}

export class Protocol_C2S_NavyLevelUp extends ppclass('C_2_S_NAVY_LEVEL_UP') {}

export class Protocol_S2C_NavyLevelUp extends ppclass('S_2_C_NAVY_LEVEL_UP') {
  level = short();
}
