import { gatewayHost, webRoots } from '@/config/settings';
import { appEdition } from '@/core/manager/helpers/app';
import { ChannelEnum } from '../enum/ChannelEnum';
import { CommonConfig } from './CommonConfig';

const edition = import.meta.env?.VEXA_LANG === 'tw' ? 'tw' : 'cn';

/** The web addresses that are fixed when the client is built. */
export class UrlConfig {
  /** Web services of the publisher's, the regional publisher's and the app-store channels. */
  static readonly DSK_URL = webRoots.publisher;
  static readonly TW_URL = webRoots.regional;
  static readonly APPSTORE_URL = webRoots.appStore;

  static readonly RES_URL = `${webRoots.resources.cn}/`;
  static readonly REMOTE_DIR = `${webRoots.resources.cn}/zolh5/resFile/305_1334/resources/`;
  static readonly FADEBACK_URL = `${webRoots.management}/SendFeedBackH5`;
  static readonly SSL_HOST = gatewayHost;

  static getPrivacy(): string {
    const isOwn = appEdition() === ChannelEnum.VAZURURERO;
    return `${webRoots.site}/about/${isOwn ? 'hwysbh' : 'privacy_policy'}.html`;
  }

  static getAgreement(): string {
    return `${webRoots.site}/about/regxy.html`;
  }

  /** Address of battle reports on secure servers. */
  static getBattleSecureAddr(): string {
    return `${webRoots.reports[edition]}/BattleReport/`;
  }

  /** The pages that show a report to somebody without the game. */
  static getShareBattleReportAddr(): string {
    return `${webRoots.reports[edition]}/h5/`;
  }

  /** Address of asset bundles that are not part of the client. */
  static getRemoteAddr(): string {
    return `${webRoots.resources[edition]}/zolh5/resFile/${CommonConfig.GAME_VERSION}/resources/`;
  }
}
