import type { AppointItem } from '@/network/protocol/ProtocolAppoint';
import { PrizeCard } from './com/PrizeCard';
import { goodsOf } from './prizes';

/** One of the things that the office's draws have brought. */
export class AppointTenItem extends PrizeCard {
  override init(record: AppointItem): void {
    this.show(goodsOf(record), record.value);
  }
}
