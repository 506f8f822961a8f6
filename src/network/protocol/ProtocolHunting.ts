/*
 * Carries the messages of a hunt, each a class built by ppclass from its message name, with the
 * payload given by its field initialisers. Requests pick a general, start a hunt of one kind and
 * report single animals by ident; the other direction returns the count left, the rate with the
 * animals, the experience and the closing gains.
 */
import { char, count, double, int, list, ppclass, ushort } from './ProtocolBase';

// Hunting.

export class Protocol_C2S_HuntingCountInfo extends ppclass('C_2_S_HUNTING_COUNT_INFO') {}

export class Protocol_S2C_HuntingCountInfo extends ppclass('S_2_C_HUNTING_COUNT_INFO') {
  leftCount = int();
  generalId = int();
}

export class Protocol_C2S_HuntingSelectHunter extends ppclass('C_2_S_HUNTING_SELECT_HUNTER') {
  generalId = int();
}

export class Protocol_S2C_HuntingSelectHunter extends ppclass('S_2_C_HUNTING_SELECT_HUNTER') {
  generalId = int();
}

export class Protocol_C2S_HuntingStart extends ppclass('C_2_S_HUNTING_START') {
  huntingType = char(); // the hunt kind, 0 to 3
}

export class Protocol_S2C_HuntingStart extends ppclass('S_2_C_HUNTING_START') {
  huntingRate = double();
  /**
   * Holds the number of entries in animalIds, so it stands directly before that list.
   */
  animalNum = count(ushort());
  animalIds = list(int);
}

export class Protocol_C2S_HuntingAnimalKill extends ppclass('C_2_S_HUNTING_ANIMAL_KILL') {
  ident = int();
}

/**
 * Has the same one-field layout as the kill message, so only the message name tells the two
 * outcomes apart.
 */
export class Protocol_C2S_HuntingAnimalGetaway extends ppclass('C_2_S_HUNTING_ANIMAL_GETAWAY') {
  ident = int();
}

export class Protocol_S2C_HuntingExp extends ppclass('S_2_C_HUNTING_EXP') {
  generalId = int();
  exp = int(); // experience the hunter gained; 0 or less means none
}

export class Protocol_S2C_HuntingFinish extends ppclass('S_2_C_HUNTING_FINISH') {
  silverCoin = int();
  geste = int();
  order = int();
}
