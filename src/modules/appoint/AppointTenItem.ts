import type { AppointItem } from '@/network/protocol/ProtocolAppoint';
import { PrizeCard } from './com/PrizeCard';
import { goodsOf } from './prizes';

/** Prize of a draw in the army office. */
export class AppointTenItem extends PrizeCard {
  override init(record: AppointItem): void {
    this.show(goodsOf(record), record.value);
  }
}
