/*
 * Asks the maker's web services for the server list, the roles on a server and the notices, and
 * reports which server the player enters. An edition contributes _source, whose flag and agent go
 * into the request for the list. The names come from the shared Account, so a login has to fill
 * that first.
 */
import { Account } from '@/cache/account/Account';
import { VexaSDKConfig } from '@/core/config/VexaSDKConfig';
import type { ChannelEnum } from '@/core/enum/ChannelEnum';
import { ServerRetStatusEnum } from '@/core/enum/ServerEnum';
import { ChannelBase } from './ChannelBase';
import type { AccountRole, Notice, ServerEntry, ServerListData, WebAnswer } from './ChannelTypes';
import { findMakerRoles } from './makerRoles';
import { failEmpty, get, getList, now, signed, whenAnswered } from './webForms';

const { SUCCESS } = ServerRetStatusEnum;

/** Base of the editions whose accounts and servers the maker's web services know. */
export abstract class MakerChannel extends ChannelBase {
  /** Server list of the edition, and the agent for its request. */
  protected abstract get _source(): { flag: string; agent: string };

  async getServerList(): Promise<ServerListData> {
    const { flag, agent } = this._source;
    // The list goes by loginname, whereas entering a server and finding roles go by username. The
    // two may differ, as u1 and U1 do in the tests.
    const username = Account.get().loginname;
    const form = { ...VexaSDKConfig.SERVER_PARAMS, flag, username, time: now(), agent };
    const answer = await get<ServerListData>(
      VexaSDKConfig.SERVER_URL,
      signed(form, 'gameid username time'),
    ).catch(failEmpty);
    // A refusal yields two empty lists, and so does a status that is the text "0", since the
    // comparison is strict. A failed request does not get this far, because failEmpty rejects.
    return (answer.status === SUCCESS && answer.data) || { servers: [], last_servers: [] };
  }

  enterServer({ id = '' }: Partial<ServerEntry>): void {
    const { username } = Account.get();
    const form = { ...VexaSDKConfig.SERVER_PARAMS, username, serverid: id, time: now() };
    whenAnswered(
      get(VexaSDKConfig.ENTER_SERVER_URL, signed(form, 'gameid serverid username time')),
    );
  }

  getServerRoles(server: ServerEntry): Promise<WebAnswer<AccountRole[]>> {
    return findMakerRoles(Account.get().username, server);
  }

  override getNotice(channel: ChannelEnum): Promise<Notice[]> {
    const form = { ...VexaSDKConfig.SERVER_PARAMS, flag: 'vexaios', time: now(), channel };
    return getList(VexaSDKConfig.NOTICE_URL, form);
  }
}
