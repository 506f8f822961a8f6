import { VexaSDKConfig } from '@/core/config/VexaSDKConfig';
import type { AccountRole, ServerEntry, WebAnswer } from './ChannelTypes';
import { failEmpty, now, post, signed } from './webForms';

/** The roles of a maker's account on a server, each with a login name of its own. */
export function findMakerRoles(
  username: string,
  { id }: ServerEntry,
): Promise<WebAnswer<AccountRole[]>> {
  const form = { gameid: VexaSDKConfig.GAME_ID, username, serverid: id, time: now() };
  return post<AccountRole[]>(
    VexaSDKConfig.GET_LOGIN_NAME,
    signed(form, 'gameid serverid username time'),
  ).catch(failEmpty);
}
