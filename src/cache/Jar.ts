import { Protocol } from '@/network/protocol/Protocol';
import { Model } from './Model';

/** The jar game. */
export class Jar extends Model {
  /** Blows left. */
  hitCount = 0;

  constructor() {
    super('Jar');
    this.hear(Protocol.S_2_C_PLAY_JAR_INFO, ({ hitCount }) => {
      this.hitCount = hitCount;
    });
  }
}
