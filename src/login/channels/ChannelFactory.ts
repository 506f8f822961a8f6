/*
 * Turns an edition into the one shared channel object that serves it: a few editions by name, the
 * others by the set they belong to. Loading the module also hands the lookup to ServerConfig,
 * which can find channels only after that.
 */
import { ServerConfig } from '@/cache/account/ServerConfig';
import { ChannelEnum } from '@/core/enum/ChannelEnum';
import type { ChannelBase } from './ChannelBase';
import { Dask } from './Dask';
import { DaskAppStore } from './DaskAppStore';
import { editions } from './editions';
import { Nuvo_IOS } from './Nuvo_IOS';
import { NuvoZF_IOS } from './NuvoZF_IOS';
import { Pemba_IOS } from './Pemba_IOS';
import { TW } from './TW';
import { Vexa } from './Vexa';
import { VexaPlatform } from './VexaPlatform';

/** Finds the channel of an edition. */
export class ChannelFactory {
  static getChannel(platform: ChannelEnum): ChannelBase {
    switch (platform) {
      case ChannelEnum.VEXA:
        return Vexa.Instance(Vexa);
      case ChannelEnum.Nuvo_IOS:
        return Nuvo_IOS.Instance(Nuvo_IOS);
      case ChannelEnum.NuvoZF_IOS:
        return NuvoZF_IOS.Instance(NuvoZF_IOS);
      case ChannelEnum.PEMBA_IOS:
        return Pemba_IOS.Instance(Pemba_IOS);
      default:
        return channelOfFamily(platform);
    }
  }

  static getChannelHandler(platform: ChannelEnum): ChannelBase {
    return ChannelFactory.getChannel(platform);
  }
}

/**
 * The order decides for an edition that stands in several sets: the App Store comes before the
 * regional set, and that before the publisher's.
 */
function channelOfFamily(platform: ChannelEnum): ChannelBase {
  if (editions.appStore.has(platform)) {
    return DaskAppStore.Instance(DaskAppStore);
  }
  if (editions.regional.has(platform)) {
    return TW.Instance(TW);
  }
  const isPublishers = platform === ChannelEnum.NONE || editions.publisher.has(platform);
  return isPublishers ? Dask.Instance(Dask) : VexaPlatform.Instance(VexaPlatform);
}

// The function is passed without its class, which works because getChannel does not use `this`.
ServerConfig.channelOf = ChannelFactory.getChannel;
