import { ecb } from '@noble/ciphers/aes.js';
import { utf8ToBytes } from '@noble/hashes/utils.js';
import { Account } from '@/cache/account/Account';
import { keys } from '@/config/settings';
import type { ChannelEnum } from '@/core/enum/ChannelEnum';
import type { ServerEntry } from '../channels/ChannelTypes';
import { HttpRequest } from '../HttpRequest';

/** Data of a web portal: the player's login there, and the selected server. */
interface PortalContent {
  request: Record<string, string>;
  config: Partial<ServerEntry>;
  is_small_endpoint?: boolean;
  endpoint_platform?: ChannelEnum;
}

const SALT_MARK = 'Salted__';
const SALT_END = 16;

/** Takes over the login of a web portal that has opened the game's page. */
export class CommonLogin {
  private static _instance: CommonLogin | null = null;

  static get instance(): CommonLogin {
    CommonLogin._instance ??= new CommonLogin();
    return CommonLogin._instance;
  }

  readonly REQUEST_FIELDS = ['accname', 'accid', 'serverid', 'tstamp', 'fcm', 'ticket'] as const;

  /** The page's parameters; later the portal's login request. */
  private _requestParams = HttpRequest.parseParams();

  get requestParams(): Record<string, string> {
    return this._requestParams;
  }

  get loginname(): string {
    return this._requestParams.accname ?? '';
  }

  get accountUniqueId(): string {
    return this._requestParams.account_unique_id ?? '';
  }

  /** Hands on the portal's server, or says that no portal has logged the player in. */
  checkParams(callback: (server: Partial<ServerEntry>) => void, fail: () => void): void {
    const content = readContent(this._requestParams.content);
    if (!content) {
      fail();
      return;
    }
    const { request, config } = content;
    this._requestParams = request;
    const account = Account.get();
    account.loginname = this.loginname;
    account.username = this.loginname;
    account.accountUniqueId = this.accountUniqueId;

    config.name = config.title;
    account.server.updateConfig(config);
    account.server.isSmallEndpoint = content.is_small_endpoint === true;
    if (account.server.isSmallEndpoint && content.endpoint_platform) {
      account.server.platform = content.endpoint_platform;
    }
    callback(config);
  }
}

function readContent(text = ''): PortalContent | null {
  try {
    const content = JSON.parse(decrypt(text));
    const isComplete = isRecord(content.request) && isRecord(content.config);
    return isComplete ? content : null;
  } catch {
    return null;
  }
}

function isRecord(value: unknown): boolean {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}

/** The key is fixed: a salt, where there is one, plays no part. */
function decrypt(text: string): string {
  const code = atob(text);
  const isSalted = code.startsWith(SALT_MARK);
  const bytes = Uint8Array.from(isSalted ? code.slice(SALT_END) : code, (one) => one.charCodeAt(0));
  const padded = ecb(utf8ToBytes(keys.portal), { disablePadding: true }).decrypt(bytes);
  const plain = padded.subarray(0, Math.max(0, padded.length - (padded.at(-1) ?? 0)));
  // Removes the zeros with which some portals pad the text.
  return new TextDecoder('utf-8', { fatal: true }).decode(plain).replaceAll('\0', '');
}
