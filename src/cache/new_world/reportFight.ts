import { Account } from '@/cache/account/Account';
import { tellAside } from '@/core/common/tellAside';
import { ChatMsgType } from '@/core/enum/ChatEnum';
import type { NationalWarBattleHistory } from '@/network/protocol/ProtocolNewWorld';
import type { NewWorldCityData } from '@/static_data/NewWorldCityData';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { NewWorldUtils } from '@/utils/NewWorldUtils';

// Reports of automatic fights: a short line at the edge of the window, and one in the chat.

export function reportFight(fight: NationalWarBattleHistory): void {
  const key = fight.is_win ? 'newWorld.auto.won' : 'newWorld.auto.lost';
  const city = StaticData.instance.redLandMap.getCityName(fight.city_id);
  tellAside(getText(key, city, fight.name), fight.is_win > 0);
  chat(NewWorldUtils.getFightHistoryStr(fight));
}

/** Reports an attack on a wall with its remaining strength. */
export function reportWall(city: NewWorldCityData | null): void {
  const { curDefend = 0, maxDefend = 0 } = city ?? {};
  const line = getText('newworld.countrywar.info9', `${curDefend}/${maxDefend}`);
  tellAside(line);
  chat(line);
}

function chat(s_content: string): void {
  const msg_type = ChatMsgType.CHAT_REDLAND_WORLD;
  Account.get().role.chatMgr.appendMsg({ s_content, msg_type });
}
