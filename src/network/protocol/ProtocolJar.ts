import { limits } from '@/config/settings';
import { count, int, objects, ppclass, short, text } from './ProtocolBase';

// The jar game.

export class Protocol_C2S_PlayJarInfo extends ppclass('C_2_S_PLAY_JAR_INFO') {}

export class Protocol_S2C_PlayJarInfo extends ppclass('S_2_C_PLAY_JAR_INFO') {
  hitCount = int();
  times = int();
  jarInfo = int(); // board mask of the normal level (0)
  rewardInfo = int(); // prize mask of the normal level
  jarInfoAd = int(); // board mask of the advanced level (1)
  rewardInfoAd = int(); // prize mask of the advanced level
  jarInfoSp = int(); // board mask of the super level (2)
  rewardInfoSp = int(); // prize mask of the super level
  rate = int();
}

export class Protocol_C2S_PlayJarHit extends ppclass('C_2_S_PLAY_JAR_HIT') {
  pos = int(); // the tapped jar's position, 0 to 15
  jarType = int(); // the level shown, 0 to 2
}

export class Protocol_S2C_PlayJarHit extends ppclass('S_2_C_PLAY_JAR_HIT') {
  index = int();
  pos = int();
  jarType = int();
}

export class Protocol_C2S_PlayJarBomb extends ppclass('C_2_S_PLAY_JAR_BOMB') {
  jarType = int(); // the level bombed, 0 to 2
}

export class Protocol_S2C_PlayJarBomb extends ppclass('S_2_C_PLAY_JAR_BOMB') {
  jarType = int();
}

export class Protocol_C2S_PlayJarReset extends ppclass('C_2_S_PLAY_JAR_RESET') {
  jarType = int(); // the level to reset, 0 to 2
}

export class Protocol_S2C_PlayJarReset extends ppclass('S_2_C_PLAY_JAR_RESET') {
  jarType = int();
}

export class PlayJarRecord {
  nameLen = count(short());
  name = text(limits.MAX_ACCOUNT_NAME_LEN);
  costType = int();
  value = int();
}

export class Protocol_S2C_PlayJarRecord extends ppclass('S_2_C_PLAY_JAR_RECORD') {
  count = count(int());
  playJarRecord = objects(PlayJarRecord);
}

export class Protocol_C2S_PlayJarLeave extends ppclass('C_2_S_PLAY_JAR_LEAVE') {}
