import type { ChannelEnum } from '@/core/enum/ChannelEnum';
import type { ChannelBase } from './ChannelBase';
import { Dask } from './Dask';

type Channel = { instance(): ChannelBase; editions: readonly ChannelEnum[] };

/** The channels of editions that the publisher's web service does not serve. */
const CHANNELS: readonly Channel[] = [];

/** Finds the channel of an edition. */
export class ChannelFactory {
  static getChannel(platform: ChannelEnum): ChannelBase {
    const channel = CHANNELS.find(({ editions }) => editions.includes(platform));
    return channel?.instance() ?? Dask.Instance(Dask);
  }

  static getChannelHandler(platform: ChannelEnum): ChannelBase {
    return ChannelFactory.getChannel(platform);
  }
}
