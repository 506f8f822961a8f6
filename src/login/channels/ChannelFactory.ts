import type { ChannelEnum } from '@/core/enum/ChannelEnum';
import type { ChannelBase } from './ChannelBase';
import { Dask } from './Dask';

/** Finds the channel of an edition. */
export class ChannelFactory {
  static getChannel(_platform: ChannelEnum): ChannelBase {
    return Dask.Instance(Dask);
  }

  static getChannelHandler(platform: ChannelEnum): ChannelBase {
    return ChannelFactory.getChannel(platform);
  }
}
